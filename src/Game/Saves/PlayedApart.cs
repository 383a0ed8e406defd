/// <summary>
/// What an account has once it was played on two machines that knew nothing of each other, as without a connection. Here is what
/// takes more thought than a count that is marked as <see cref="ApartAttribute"/>.
/// </summary>
/// <param name="before">The last copy that both knew.</param>
internal sealed partial class PlayedApart(QvPrivateUserStateData before, QvPrivateUserStateData ours, QvPrivateUserStateData theirs)
{
    /// <summary>Goals whose value is set and not counted: the longest streak, and that the player was there.</summary>
    private static readonly string[] SetGoals = ["achievement_winstreak", "gameplay_login"];

    /// <param name="whole">Made by <see cref="Reunion"/>, which can't know what a member means.</param>
    public void AddUpIn(QvPrivateUserStateData whole)
    {
        AddExperience(whole);
        AddCards(whole);
        JoinDraws(whole);
        AddInventory(whole);
        whole.AdFreeEndTime = Later(data => data.AdFreeEndTime).AdFreeEndTime;
        foreach (var (name, stat) in whole.TrackedStatsUserstates)
        {
            AddStatistic(name, stat);
        }

        AddDay(whole);
        AddEvents(whole);
    }

    private int Sum(Func<QvPrivateUserStateData, int> of) => of(ours) + of(theirs) - of(before);

    /// <summary>The same for a count that begins anew with its day or event. Of two that began apart the later one stays.</summary>
    private int SumSince<T>(Func<QvPrivateUserStateData, T> beginning, Func<QvPrivateUserStateData, int> of)
    {
        var (mine, others) = (beginning(ours), beginning(theirs));
        return !Equals(mine, others) ? of(Later(beginning))
            : Equals(mine, beginning(before)) ? Sum(of)
            : of(ours) + of(theirs);
    }

    /// <summary>The service's, unless ours comes later.</summary>
    private QvPrivateUserStateData Later<T>(Func<QvPrivateUserStateData, T> moment) =>
        Comparer<T>.Default.Compare(moment(ours), moment(theirs)) > 0 ? ours : theirs;

    private void AddExperience(QvPrivateUserStateData whole)
    {
        var further = Later(data => data.TotalExp);
        (whole.TotalExp, whole.CurrentLevel, whole.CurrentExp) = (further.TotalExp, further.CurrentLevel, further.CurrentExp);
        var gain = HandedOut(whole, new(EventCurrencies.XP, further.TotalExp, null), data => data.TotalExp) - further.TotalExp;
        whole.TotalExp += gain;
        ProgressionManager.Climb(gain, whole);
    }

    /// <summary>
    /// What matches and the road's levels give waits until it is handed out, perhaps on both. So only the sum of what is there and
    /// what waits can be trusted, and what is too much no longer waits.
    /// </summary>
    /// <param name="least">The player has that much in any case.</param>
    private int HandedOut(QvPrivateUserStateData whole, InventoryCurrencyData least, Func<QvPrivateUserStateData, int> held)
    {
        var levelsOnBoth = ours.CashedOutLevels.Intersect(theirs.CashedOutLevels).Except(before.CashedOutLevels);
        var due = Sum(data => held(data) + Of(data.UnclaimedMatchRewards))
            - Of(levelsOnBoth.SelectMany(GameData.Instance.ProgressionRoadTable.GetLevelRewards));
        var rest = Math.Max(0, due - least.Amount);
        foreach (var reward in whole.UnclaimedMatchRewards.Where(IsSuch))
        {
            reward.Amount = Math.Min(reward.Amount, rest);
            rest -= reward.Amount;
        }

        whole.UnclaimedMatchRewards.RemoveAll(reward => IsSuch(reward) && reward.Amount == 0);
        return least.Amount + rest;

        int Of(IEnumerable<EventReward> rewards) => rewards.Where(IsSuch).Sum(reward => reward.Amount);

        bool IsSuch(EventReward reward) =>
            reward.Currency == least.Currency && least.ItemId.EndsWith(reward.ItemId, StringComparison.Ordinal);
    }

    private void AddCards(QvPrivateUserStateData whole)
    {
        foreach (var card in whole.Shards.Keys.ToList())
        {
            // -1 says that there are enough of them.
            whole.Shards[card] = Held(ours) < 0 || Held(theirs) < 0 ? -1 : Sum(Held);

            int Held(QvPrivateUserStateData data) => data.Shards.GetValueOrDefault(card);
        }
    }

    /// <summary>Both may have drawn new ones, and the same among them. The shop has room for as many as it usually offers.</summary>
    private void JoinDraws(QvPrivateUserStateData whole)
    {
        whole.GenericTileBuckets = [.. whole.GenericTileBuckets.DistinctBy(bucket => bucket.TileCollectedID)];
        var offers = Math.Max(ours.CardStacks.Count, theirs.CardStacks.Count);
        whole.CardStacks = [.. whole.CardStacks.DistinctBy(stack => stack.CardID).Take(offers)];
    }

    private void AddInventory(QvPrivateUserStateData whole)
    {
        whole.CurrencyInventory =
        [
            .. ours.CurrencyInventory.Concat(theirs.CurrencyInventory)
                .DistinctBy(item => (item.Currency, item.ItemId))
                .Select(item => new InventoryCurrencyData(item.Currency, 0, item.ItemId)),
        ];
        whole.CurrencyInventory.ForEach(item => item.Amount = HandedOut(whole, item, data => Held(data, item)));

        static int Held(QvPrivateUserStateData data, InventoryCurrencyData item) =>
            data.CurrencyInventory.Find(held => held.Currency == item.Currency && held.ItemId == item.ItemId)?.Amount ?? 0;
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
            if (SetGoals.Contains(name))
            {
                whole.CurrentValue = Math.Max(mine.CurrentValue, others.CurrentValue);
            }
            else if (mine.ResetDate == others.ResetDate)
            {
                var known = start?.ResetDate == mine.ResetDate ? start.CurrentValue : 0;
                whole.CurrentValue = Math.Max(0, mine.CurrentValue + others.CurrentValue - known);
            }
        }

        TrackedStatUserstate? Of(QvPrivateUserStateData data) => data.TrackedStatsUserstates.GetValueOrDefault(name);

        void Take(TrackedStatUserstate stat) => (whole.ResetDate, whole.CurrentLevel, whole.LastLevelClaimed, whole.CurrentValue) = Figures(stat)!.Value;

        static (DateTime, int, int) Place(TrackedStatUserstate stat) => (stat.ResetDate, stat.CurrentLevel, stat.LastLevelClaimed);

        static (DateTime, int, int, int)? Figures(TrackedStatUserstate? stat) =>
            stat == null ? null : (stat.ResetDate, stat.CurrentLevel, stat.LastLevelClaimed, stat.CurrentValue);
    }
}
