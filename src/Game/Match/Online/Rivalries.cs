using BrastelApi;

namespace MatchMain;

/// <summary>
/// Booking a duel takes an answer of the service, so duels wait on the disk until it has come. The badges that they raise
/// wait for the result or the home screen.
/// </summary>
internal sealed class Rivalries
{
    private readonly Queue<(RivalryBadgeInfo Badge, string Opponent)> newBadges = new();
    private bool isAsking;

    /// <summary>With the record that holds the duel now.</summary>
    public event Action<FinishedDuel, UserVersusInfo>? Booked;

    public static Rivalries Current => World.Current.Get<Rivalries>();

    private static SaveDataManager Saved => SaveDataManager.Instance;

    public static void Join(GameEvents game)
    {
        game.DocumentsMerged += Current.UpdateRivalries;
        game.ArrivedHome += Current.UpdateRivalries;
    }

    public void Add(FinishedDuel duel)
    {
        Saved.SaveUnbookedDuels([.. Saved.UnbookedDuels, duel]);
        UpdateRivalries();
    }

    /// <summary>Their record that holds the duel; null while the duel waits.</summary>
    public UserVersusInfo? RecordWith(FinishedDuel duel) =>
        Saved.UnbookedDuels.Contains(duel) ? null : Saved.UserVersusInfos.GetValueOrDefault(duel.OpponentId);

    public void ShowNewBadges()
    {
        while (newBadges.TryDequeue(out var next))
        {
            PopupManager.Instance?.ShowRivalryBadgePopup(next.Badge, next.Opponent);
        }
    }

    /// <summary>One at a time: each builds on what the one before has counted.</summary>
    private void UpdateRivalries()
    {
        if (isAsking || !MatchController.getInstance().Initialized || Saved.UnbookedDuels is not [var duel, ..])
        {
            return;
        }

        isAsking = true;
        StatsManager.Instance
            .GetRivalStatsBundle(MatchController.getInstance().MyUserId, duel.OpponentId, StatisticAggregationPeriod.Weekly, Received)
            .Catch(_ => isAsking = false);

        void Received(RivalStatsBundle bundle)
        {
            isAsking = false;
            if (bundle is { YourRivalStats: [var yours, ..], TheirRivalStats: [var theirs, ..] } && Saved.UnbookedDuels.Contains(duel))
            {
                Book(duel, new Rivalry(duel, yours, theirs));
                UpdateRivalries();
            }
        }
    }

    private void Book(FinishedDuel duel, Rivalry rivalry)
    {
        Saved.SaveUnbookedDuels([.. Saved.UnbookedDuels.Skip(1)]);
        var record = rivalry.RivalStatsReceived();
        var name = LocalProfileManager.Instance.GetDisplayUserFromUserVersusInfo(record).DisplayName;
        rivalry.RaisedBadges(record.YourWins).ForEach(badge => newBadges.Enqueue((badge, name)));
        Booked.Raise("[Rivalries] booked", duel, record);
    }
}
