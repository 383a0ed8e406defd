/// <summary>What adds up when an account was played on two machines that knew nothing of each other, as without a connection.</summary>
/// <param name="before">The last copy that both knew.</param>
internal sealed class PlayedApart(QvPrivateUserStateData before, QvPrivateUserStateData ours, QvPrivateUserStateData theirs)
{
    /// <param name="whole">Made by <see cref="Reunion"/>, which can't know what a member means.</param>
    public void AddUpIn(QvPrivateUserStateData whole)
    {
        whole.TotalGamesPlayed = Sum(data => data.TotalGamesPlayed);
        whole.TotalInstantGamesPlayed = Sum(data => data.TotalInstantGamesPlayed);
        whole.TotalClassicGamesPlayed = Sum(data => data.TotalClassicGamesPlayed);
        whole.TotalJourneysEventsCompleted = Sum(data => data.TotalJourneysEventsCompleted);
        whole.EventMatchesWon = Sum(data => data.EventMatchesWon);
        whole.TotalGemsSpent = Sum(data => data.TotalGemsSpent);
        whole.GemsPurchased = Sum(data => data.GemsPurchased);
        AddExperience(whole);
        AddCards(whole);
        AddInventory(whole);
        AddToday(whole);
        AddStatistics(whole);
        TakeFurther(data => data.JourneysProgressUserStates, whole, way => (way.TotalMapCompletions, way.RoundsCompleted));
        TakeFurther(data => data.MiniGamesProgressUserStates, whole, way => (way.Chapter, way.Level));
    }

    private int Sum(Func<QvPrivateUserStateData, int> of) => of(ours) + of(theirs) - of(before);

    private QvPrivateUserStateData Later(Func<QvPrivateUserStateData, DateTime?> of) => Nullable.Compare(of(ours), of(theirs)) > 0 ? ours : theirs;

    private void AddExperience(QvPrivateUserStateData whole)
    {
        var (further, other) = ours.TotalExp > theirs.TotalExp ? (ours, theirs) : (theirs, ours);
        (whole.TotalExp, whole.CurrentLevel, whole.CurrentExp) = (further.TotalExp, further.CurrentLevel, further.CurrentExp);
        whole.LastLevelCashedOut = Math.Max(ours.LastLevelCashedOut, theirs.LastLevelCashedOut);

        // What a match had left to hand out may have been handed out on both.
        var twice = before.UnclaimedMatchRewards.FindAll(reward =>
            !ours.UnclaimedMatchRewards.Exists(reward.ContentEquals) && !theirs.UnclaimedMatchRewards.Exists(reward.ContentEquals));
        var gain = Math.Max(0, other.TotalExp - before.TotalExp - twice.AmountOf(EventCurrencies.XP));
        whole.TotalExp += gain;
        ProgressionManager.Climb(gain, whole);
    }

    /// <summary>-1 says that there are enough of them.</summary>
    private void AddCards(QvPrivateUserStateData whole)
    {
        foreach (var card in whole.Shards.Keys.ToList())
        {
            whole.Shards[card] = Held(ours) < 0 || Held(theirs) < 0 ? -1 : Sum(Held);

            int Held(QvPrivateUserStateData data) => data.Shards.GetValueOrDefault(card);
        }
    }

    private void AddInventory(QvPrivateUserStateData whole)
    {
        whole.CurrencyInventory =
        [
            .. ours.CurrencyInventory.Concat(theirs.CurrencyInventory)
                .DistinctBy(item => (item.Currency, item.ItemId))
                .Select(item => new InventoryCurrencyData(item.Currency, Math.Max(0, Sum(data => Held(data, item))), item.ItemId)),
        ];

        static int Held(QvPrivateUserStateData data, InventoryCurrencyData item) =>
            data.CurrencyInventory.Find(held => held.Currency == item.Currency && held.ItemId == item.ItemId)?.Amount ?? 0;
    }

    /// <summary>What begins anew each day is that of the later day, and of the same day what was done on both.</summary>
    private void AddToday(QvPrivateUserStateData whole)
    {
        var gift = Later(data => data.DailyRewardLastClaimDate?.Date);
        (whole.DailyRewardLastClaimDate, whole.DailyRewardNextClaimDate) = (gift.DailyRewardLastClaimDate, gift.DailyRewardNextClaimDate);
        (whole.DailyRewardStreak, whole.DailyRewardDoubled) = (gift.DailyRewardStreak, gift.DailyRewardDoubled);

        var challenge = Later(data => data.DailyChallengeLastCompletedDate?.Date);
        whole.DailyChallengeLastCompletedDate = challenge.DailyChallengeLastCompletedDate;
        (whole.DailyChallengeStreak, whole.DailyChallengeOldStreak) = (challenge.DailyChallengeStreak, challenge.DailyChallengeOldStreak);

        if (ours.DailyTasksUserstate.ResetDateTime != theirs.DailyTasksUserstate.ResetDateTime)
        {
            whole.DailyTasksUserstate = Later(data => data.DailyTasksUserstate.ResetDateTime).DailyTasksUserstate;
        }
        else if (before.DailyTasksUserstate.ResetDateTime == ours.DailyTasksUserstate.ResetDateTime)
        {
            whole.DailyTasksUserstate.TaskTokensCollected = Sum(data => data.DailyTasksUserstate.TaskTokensCollected);
        }

        var chest = Later(data => data.PvPChestResetDate?.Date);
        (whole.PvPChestResetDate, whole.PvPChestLevel, whole.PvPChestValue) = (chest.PvPChestResetDate, chest.PvPChestLevel, chest.PvPChestValue);
        if (IsSameChest(ours, theirs) && IsSameChest(ours, before))
        {
            whole.PvPChestValue = Sum(data => data.PvPChestValue);
        }

        static bool IsSameChest(QvPrivateUserStateData one, QvPrivateUserStateData other) =>
            (one.PvPChestResetDate?.Date, one.PvPChestLevel) == (other.PvPChestResetDate?.Date, other.PvPChestLevel);
    }

    private void AddStatistics(QvPrivateUserStateData whole)
    {
        foreach (var (name, stat) in whole.TrackedStatsUserstates)
        {
            if (ours.TrackedStatsUserstates.TryGetValue(name, out var mine) && theirs.TrackedStatsUserstates.TryGetValue(name, out var others))
            {
                var start = before.TrackedStatsUserstates.GetValueOrDefault(name);
                var further = Place(mine).CompareTo(Place(others)) > 0 ? mine : others;
                (stat.ResetDate, stat.CurrentLevel, stat.LastLevelClaimed) = Place(further);
                stat.CurrentValue = Place(mine) != Place(others) ? further.CurrentValue
                    : mine.CurrentValue + others.CurrentValue - (start != null && Place(start) == Place(mine) ? start.CurrentValue : 0);
            }
        }

        static (DateTime, int, int) Place(TrackedStatUserstate stat) => (stat.ResetDate, stat.CurrentLevel, stat.LastLevelClaimed);
    }

    private void TakeFurther<T>(Func<QvPrivateUserStateData, Dictionary<string, T>> of, QvPrivateUserStateData whole, Func<T, (int, int)> place)
    {
        foreach (var (id, way) in of(ours))
        {
            if (!of(theirs).TryGetValue(id, out var other) || place(way).CompareTo(place(other)) > 0)
            {
                of(whole)[id] = way;
            }
        }
    }
}
