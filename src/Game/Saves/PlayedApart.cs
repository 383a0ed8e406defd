/// <summary>
/// What an account has once it was played on two machines that knew nothing of each other, as without a connection. Here is what
/// takes more thought than a count that is marked as <see cref="ApartAttribute"/>.
/// </summary>
/// <param name="before">The last copy that both knew.</param>
internal sealed class PlayedApart(QvPrivateUserStateData before, QvPrivateUserStateData ours, QvPrivateUserStateData theirs)
{
    private readonly bool isSameDay = ours.DailyTasksUserstate.ResetDateTime == theirs.DailyTasksUserstate.ResetDateTime;

    /// <param name="whole">Made by <see cref="Reunion"/>, which can't know what a member means.</param>
    public void AddUpIn(QvPrivateUserStateData whole)
    {
        AddExperience(whole);
        AddCards(whole);
        AddInventory(whole);
        TakeGift(whole);
        TakeChallenge(whole);
        AddTasks(whole.DailyTasksUserstate);
        AddChest(whole);
        AddCollection(whole);
        foreach (var (name, stat) in whole.TrackedStatsUserstates)
        {
            AddStatistic(name, stat);
        }

        TakeFurther(whole, data => data.JourneysProgressUserStates, way => (way.TotalMapCompletions, way.RoundsCompleted));
        TakeFurther(whole, data => data.MiniGamesProgressUserStates, way => (way.Chapter, way.Level));
    }

    private int Sum(Func<QvPrivateUserStateData, int> of) => of(ours) + of(theirs) - of(before);

    /// <summary>The service's, unless ours comes later.</summary>
    private QvPrivateUserStateData Later<T>(Func<QvPrivateUserStateData, T> moment) =>
        Comparer<T>.Default.Compare(moment(ours), moment(theirs)) > 0 ? ours : theirs;

    private void AddExperience(QvPrivateUserStateData whole)
    {
        var further = Later(data => data.TotalExp);
        (whole.TotalExp, whole.CurrentLevel, whole.CurrentExp) = (further.TotalExp, further.CurrentLevel, further.CurrentExp);

        // What a match had left to hand out may have been handed out on both.
        var twice = before.UnclaimedMatchRewards.FindAll(reward =>
            !ours.UnclaimedMatchRewards.Exists(reward.ContentEquals) && !theirs.UnclaimedMatchRewards.Exists(reward.ContentEquals));
        var gain = Math.Max(0, Math.Min(ours.TotalExp, theirs.TotalExp) - before.TotalExp - twice.AmountOf(EventCurrencies.XP));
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

    /// <summary>A machine that has slept for days wakes with a lost streak, and with a gift that may have been taken.</summary>
    private void TakeGift(QvPrivateUserStateData whole)
    {
        var latest = Later(data => (data.DailyRewardNextClaimDate?.Date, data.DailyRewardStreak));
        (whole.DailyRewardLastClaimDate, whole.DailyRewardNextClaimDate) = (latest.DailyRewardLastClaimDate, latest.DailyRewardNextClaimDate);
        (whole.DailyRewardStreak, whole.DailyRewardDoubled) = (latest.DailyRewardStreak, latest.DailyRewardDoubled);
        if (ours.DailyRewardNextClaimDate?.Date == theirs.DailyRewardNextClaimDate?.Date)
        {
            whole.WaitingPrizes.RemoveAll(prize => prize.Kind == PrizeKind.DailyReward && !theirs.WaitingPrizes.Exists(other => other.Id == prize.Id));
        }
    }

    private void TakeChallenge(QvPrivateUserStateData whole)
    {
        var latest = Later(data =>
            (data.DailyChallengeLastCompletedDate?.Date, data.DailyChallengeResetDate?.Date, data.DailyChallengeStreak));
        whole.DailyChallengeLastCompletedDate = latest.DailyChallengeLastCompletedDate;
        (whole.DailyChallengeStreak, whole.DailyChallengeOldStreak) = (latest.DailyChallengeStreak, latest.DailyChallengeOldStreak);
    }

    private void AddTasks(DailyTasksUserstate whole)
    {
        var (mine, others, start) = (ours.DailyTasksUserstate, theirs.DailyTasksUserstate, before.DailyTasksUserstate);
        var today = Later(data => data.DailyTasksUserstate.ResetDateTime).DailyTasksUserstate;
        (whole.ResetDateTime, whole.ActiveTaskStats) = (today.ResetDateTime, today.ActiveTaskStats);
        var isOfBefore = start.ResetDateTime == mine.ResetDateTime;
        whole.DailyRewardClaimed = today.DailyRewardClaimed || (isSameDay && mine.DailyRewardClaimed);
        whole.TaskTokensCollected = isSameDay
            ? mine.TaskTokensCollected + others.TaskTokensCollected - (isOfBefore ? start.TaskTokensCollected : 0) - TokensOfBoth()
            : today.TaskTokensCollected;

        int TokensOfBoth() => DailyTasksController.Settings.TasksAndRewards.Where(task => others.ActiveTaskStats.Contains(task.TaskStatName))
            .Sum(task => task.TokenRewardAmount
                * (Math.Min(Claimed(task, ours), Claimed(task, theirs)) - (isOfBefore ? Claimed(task, before) : -1)));

        static int Claimed(DailyTasksSettings.TaskRewards task, QvPrivateUserStateData data) =>
            data.TrackedStatsUserstates.GetValueOrDefault(task.TaskStatName)?.LastLevelClaimed ?? -1;
    }

    /// <summary>The chest that is further up the day's ladder; after the last one the level is -1.</summary>
    private void AddChest(QvPrivateUserStateData whole)
    {
        var further = Later(Place);
        (whole.PvPChestResetDate, whole.PvPChestLevel) = (further.PvPChestResetDate, further.PvPChestLevel);
        whole.PvPChestValue = Place(ours) != Place(theirs) ? further.PvPChestValue
            : ours.PvPChestValue + theirs.PvPChestValue - (Place(before) == Place(ours) ? before.PvPChestValue : 0);

        static (DateTime?, uint) Place(QvPrivateUserStateData data) => (data.PvPChestResetDate?.Date, (uint)data.PvPChestLevel);
    }

    private void AddCollection(QvPrivateUserStateData whole)
    {
        var (mine, others, start) = (ours.CollectionUserState, theirs.CollectionUserState, before.CollectionUserState);
        if (mine.LastSeenHappeningId != others.LastSeenHappeningId)
        {
            whole.CollectionUserState = mine.Former?.LastSeenHappeningId == others.LastSeenHappeningId ? mine : others;
            return;
        }

        var known = start.LastSeenHappeningId == mine.LastSeenHappeningId ? start.ObtainedCollectables : 0;
        whole.CollectionUserState.ObtainedCollectables = Math.Max(0, mine.ObtainedCollectables + others.ObtainedCollectables - known);
        whole.CollectionUserState.LastRewardTierCashedOut = Math.Max(mine.LastRewardTierCashedOut, others.LastRewardTierCashedOut);
    }

    private void AddStatistic(string name, TrackedStatUserstate whole)
    {
        if (Of(ours) is not { } mine || Of(theirs) is not { } others)
        {
            return;
        }

        // Tasks begin anew each day.
        var isTask = theirs.DailyTasksUserstate.ActiveTaskStats.Contains(name);
        var start = isTask && before.DailyTasksUserstate.ResetDateTime != ours.DailyTasksUserstate.ResetDateTime ? null : Of(before);
        if (isTask && !isSameDay)
        {
            Take(Of(Later(data => data.DailyTasksUserstate.ResetDateTime))!);
        }
        else if (Figures(mine) != Figures(start) && Figures(others) != Figures(start))
        {
            Take(Place(mine).CompareTo(Place(others)) > 0 ? mine : others);
            if (Place(mine) == Place(others))
            {
                whole.CurrentValue = mine.CurrentValue + others.CurrentValue - (start != null && Place(start) == Place(mine) ? start.CurrentValue : 0);
            }
        }

        TrackedStatUserstate? Of(QvPrivateUserStateData data) => data.TrackedStatsUserstates.GetValueOrDefault(name);

        void Take(TrackedStatUserstate stat) => (whole.ResetDate, whole.CurrentLevel, whole.LastLevelClaimed, whole.CurrentValue) = Figures(stat)!.Value;

        static (DateTime, int, int) Place(TrackedStatUserstate stat) => (stat.ResetDate, stat.CurrentLevel, stat.LastLevelClaimed);

        static (DateTime, int, int, int)? Figures(TrackedStatUserstate? stat) =>
            stat == null ? null : (stat.ResetDate, stat.CurrentLevel, stat.LastLevelClaimed, stat.CurrentValue);
    }

    private void TakeFurther<T>(QvPrivateUserStateData whole, Func<QvPrivateUserStateData, Dictionary<string, T>> of, Func<T, (int, int)> place)
    {
        foreach (var (id, way) in of(ours))
        {
            if (of(theirs).TryGetValue(id, out var other) && place(way).CompareTo(place(other)) > 0)
            {
                of(whole)[id] = way;
            }
        }
    }
}
