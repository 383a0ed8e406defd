/// <summary>
/// Sees to it that what was won or paid for is received, once. It is written down before the service hears of it, asked
/// about again after a restart and whenever the connection returns, and struck out in the write that acts on the answer.
/// </summary>
/// <remarks>
/// Which prize goes which way:
/// <list type="table">
/// <item><term><see cref="MoneyGift"/></term><description>tickets, gems and coins, when they are given</description></item>
/// <item><term><see cref="OpenPurchase"/></term><description>what is bought, also in the store</description></item>
/// <item><term><see cref="PrizeClaim"/></term><description>a journey's nodes and goal, a chapter of a mini-game, a tier of a
/// collection, the world's leaderboard</description></item>
/// <item><term><see cref="PlaceClaim"/></term><description>a place in an event's room</description></item>
/// <item><term><see cref="WaitingPrize"/></term><description>chests, packs, cards and the daily reward. The service isn't
/// asked: their popup hands them over. A tile back that was won waits here only until it was shown</description></item>
/// <item><term><see cref="QvPrivateUserStateData.UnclaimedMatchRewards"/></term><description>what a match has brought, and
/// claimed prizes, until they fly to their balance</description></item>
/// </list>
/// </remarks>
public sealed class OwedBook
{
    private readonly Dictionary<string, (Owed Owed, Promise<bool> Answer)> awaited = [];
    private readonly HashSet<string> underWay = [];

    public static OwedBook Instance => World.Current.Get<OwedBook>();

    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    /// <summary>Writes it down together with what the caller has changed, and then asks. It may stand there already.</summary>
    /// <returns>The service's answer, however late it comes.</returns>
    public Promise<bool> Enter(Owed owed)
    {
        var answer = new Promise<bool>(owed.GetType().Name);
        awaited[owed.Id] = (owed, answer);
        UserStateUtil.InOneWrite(() =>
        {
            if (!Data.Owed.Contains(owed))
            {
                Data.Owed.Add(owed);
            }

            UserStateUtil.WriteDataToDiskAndServer(Data);
            UserStateUtil.OnceWritten(() => Ask(owed));
        });
        return answer;
    }

    /// <summary>Asks about everything that has no answer yet. Before a merge that would be about what another device may have settled.</summary>
    public void AskAgain()
    {
        var open = UserStateUtil.AreUserStatesMergedAndValidated ? Data.Owed.ToList() : [];
        foreach (var stored in open)
        {
            Ask(awaited.TryGetValue(stored.Id, out var known) ? known.Owed : stored);
        }
    }

    internal static void Join(GameEvents game)
    {
        game.DocumentsMerged += Instance.AskAgain;
        ConnectionManager.getInstance().AppReConnected += Instance.AskAgain;
        game.Started += () => PracticeStore.Instance.ProductsReady += Instance.AskAgain;
    }

    private void Ask(Owed owed)
    {
        if (!underWay.Contains(owed.Id) && owed.Ask() is { } answer)
        {
            underWay.Add(owed.Id);
            answer.Finally(() => underWay.Remove(owed.Id));
            answer.Then(isGranted => Settle(owed, isGranted), error => Log.Warning($"[OwedBook] {owed.GetType().Name} {owed.Id} has to wait. {error.Message}"));
        }
    }

    private void Settle(Owed owed, bool isGranted)
    {
        var isOpen = false;
        UserStateUtil.InOneWrite(() =>
        {
            // The account may have changed meanwhile, or another device has struck it out.
            isOpen = Data.Owed.RemoveAll(open => open.Id == owed.Id) > 0;
            if (isOpen)
            {
                UserStateUtil.WriteDataToDisk(Data);
                owed.Settle(isGranted);
            }
        });

        if (awaited.Remove(owed.Id, out var waiting))
        {
            waiting.Answer.Resolve(isGranted);
        }
        else if (isOpen)
        {
            owed.ArriveUnawaited(isGranted);
        }
    }
}
