using BrastelApi;
using BrastelApi.Happenings;

/// <summary>A prize that was claimed, in the player's document until the service has said whether this claim was the first.</summary>
/// <param name="Prize">Its name, the same on all of the player's devices.</param>
public sealed record PrizeClaim(string Prize, string Id, List<EventReward> Rewards);

/// <summary>
/// For prizes that no room keeps: two devices may both find them unclaimed, so the service decides. A claim is written
/// down before it is sent, and sent again until it has an answer.
/// </summary>
internal sealed class PrizeClaims
{
    private readonly HashSet<string> underWay = [];

    public static PrizeClaims Instance => World.Current.Get<PrizeClaims>();

    private static List<PrizeClaim> Open => UserStateUtil.Data.OpenPrizeClaims;

    public static void Join(GameEvents game)
    {
        game.DocumentsMerged += Instance.SendOpenOnes;
        ConnectionManager.getInstance().AppReConnected += Instance.SendOpenOnes;
    }

    /// <summary>Writes the player's document, in which the caller has just marked the prize as taken.</summary>
    /// <returns>What was added to the unclaimed rewards. After a failure they come by themselves, later.</returns>
    public Promise<List<EventReward>> Claim(string prize, List<EventReward> rewards)
    {
        var claim = new PrizeClaim(prize, Guid.NewGuid().ToString(), rewards);
        Open.Add(claim);
        UserStateUtil.WriteDataToDiskAndServer(UserStateUtil.Data);
        return Send(claim);
    }

    /// <summary>
    /// For a prize on the player's way, in the write that marks it. Only money needs the service's word: all else lies in
    /// the document, of which one lasts. Without a connection it is given at once, and the service hears of it later.
    /// </summary>
    /// <param name="give">Isn't called when another device was first, or in another scene: a late prize comes at home.</param>
    public Promise ClaimOnTheWay(string prize, EventReward reward, Action give)
    {
        var isMoney = Purse.Of(reward.Currency) != null || RewardUtil.IsRewardCurrencyChestType(reward);
        if (isMoney && ConnectionManager.HasConnection)
        {
            var scene = Stage.Current.Scenes.Active;
            return Claim(prize, [reward]).Then(won => Answered(won, scene), error => Postponed(prize, error));
        }

        give();
        if (isMoney)
        {
            Claim(prize, []).Catch(error => Postponed(prize, error));
        }

        return Promise.Resolved();

        void Answered(List<EventReward> won, string scene)
        {
            if (won.Count > 0 && scene == Stage.Current.Scenes.Active)
            {
                EventPrizes.Take(won, give);
            }
            else
            {
                EventPrizes.OfferAtHome(won);
            }
        }
    }

    private static void Postponed(string prize, Exception error) =>
        Log.Warning($"[{nameof(PrizeClaims)}]: {prize} has to wait. {error.Message}");

    private static List<EventReward> Settle(PrizeClaim claim, bool isFirst)
    {
        // The account may have changed meanwhile.
        if (Open.RemoveAll(open => open.Id == claim.Id) == 0)
        {
            return [];
        }

        // Of the two devices' documents only one will last, and a tile back can't be had twice: it goes into both.
        var rewards = claim.Rewards.FindAll(reward => isFirst || reward.Currency == EventCurrencies.TileBack);
        EventPrizes.Keep(rewards);
        return rewards;
    }

    private void SendOpenOnes()
    {
        foreach (var claim in Open.FindAll(open => !underWay.Contains(open.Id)))
        {
            Send(claim).Then(EventPrizes.OfferAtHome, error => Postponed(claim.Prize, error));
        }
    }

    private Promise<List<EventReward>> Send(PrizeClaim claim)
    {
        underWay.Add(claim.Id);
        var answer = Brastel.Instance!.Get<HappeningsMethods>()!.ClaimPrize(claim.Prize, claim.Id);
        answer.Finally(() => underWay.Remove(claim.Id));
        return answer.Select(isFirst => Settle(claim, isFirst));
    }
}
