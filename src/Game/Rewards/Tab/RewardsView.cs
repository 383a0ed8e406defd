/// <summary>The tab with the days of the streak, the day's goals and the achievements.</summary>
public sealed class RewardsView : View
{
    private const int VisitsOfAKeenPlayer = 5;

    public required SceneObject Content { get; init; }

    public required IReadOnlyList<DailyRewardDayItem> DayItems { get; init; }

    public required SceneObject DailyGoalsRoot { get; init; }

    public required SceneObject Achievements { get; init; }

    public required SceneObject AllAchievementsCompleted { get; init; }

    public required SceneObject OfflinePanel { get; init; }

    public required LockedTabOverlay LockedOverlay { get; init; }

    /// <summary>Promises the daily goals.</summary>
    public required SceneObject LockedGoals { get; init; }

    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    /// <summary>
    /// Rebuilds the cards from nothing, so it can be called again. Claimable achievements come
    /// first, and the sort is stable, so the rest keep the order of the table.
    /// </summary>
    public void InitializeAchievements()
    {
        var stats = StatsManager.Instance;
        Achievements.DestroyChildren();
        foreach (var (name, info) in stats.TrackedStatsTable.TrackedStats.OrderByDescending(stat => IsClaimable(stat.Key)))
        {
            // An achievement without a user state is left out too, because a comparison with null
            // is false.
            if (info is { Type: TrackedStatType.Achievement, Usable: true }
                && stats.GetTrackedStatUserstate(name, Data)?.LastLevelClaimed < info.MaxLevel
                && stats.IsTrackedStatUnlocked(name))
            {
                var card = Templates.Make(GoalLook.Achievement, Achievements)!.Get<TrackedStatRewardController>()!;
                card.InitialiseTrackedStat(name);
                // A card hides itself before it raises this, so the count of active cards no
                // longer includes it.
                card.Finished += ShowIfAllDone;
            }
        }
        // Also needed here, for when no achievement passes the filter and no card will ever raise
        // Finished.
        ShowIfAllDone();

        bool IsClaimable(string name) => Data.TrackedStatsUserstates.ContainsKey(name) && stats.IsStatClaimable(name, Data);
    }

    public void InitializeDailyRewards()
    {
        // The streak counts from 0 and may run past the table. With five days, a streak of 7 gives
        // index 4, so the last day stays today and all are ticked.
        var today = Math.Min(Data.DailyRewardStreak, DailyRewardTable.Days - 1);
        foreach (var (i, day) in DayItems.Index())
        {
            var reward = GameData.Instance.DailyRewardTable.GetRewardForStreak(i);
            // Only today's amount is doubled; the condition as a whole chooses between 2 and 1.
            reward.Amount *= i == today && Data.DailyRewardDoubled ? 2 : 1;
            day.Initialize(reward, i <= today, i == today, i == today + 1, awardMode: true);
        }
    }

    public void OnLostConnection() => ShowCover(isOffline: true);

    /// <summary>
    /// The event itself tells of the connection, so only the data is asked about. When settings
    /// arrive it is the other way round.
    /// </summary>
    public void OnReconnected() => ShowCover(isOffline: !GameData.Instance.DataImported);

    public void OnSettingsReceived()
    {
        Log.Info($"On settings received, connected: {ConnectionManager.HasConnection}");
        ShowCover(isOffline: !ConnectionManager.HasConnection);
        // Start may have run before there was a table to read. Cards that exist are kept, as a
        // rebuild would cut off a claim in progress; finished ones still count, being hidden and
        // not destroyed.
        if (Achievements.Children.Count == 0)
        {
            InitializeAchievements();
        }
    }

    protected override void Start()
    {
        LockedOverlay.Init(StatsManager.GetUnlockLevel(), HomeTab.rewards);
        ShowCover(isOffline: !ConnectionManager.HasConnection || !GameData.Instance.DataImported);
        InitializeAchievements();
        InitializeDailyRewards();
        RewardManager.Instance.SetTotalRewardBadgeLevel();
        // Counts each start of the view, even one that shows a cover. From the fifth on, the event
        // below is posted at every start while it is still day zero.
        Data.TotalTimesVisitedRewardsTab++;
        UserStateUtil.WriteDataToDisk(Data);
        if (Data.TotalTimesVisitedRewardsTab >= VisitsOfAKeenPlayer && ServerTimeUtil.IsDayZero())
        {
            AttributionManager.Instance.PostUniqueEvent("Visit reward tab 5 times in 24 hours");
        }
        AnalyticsInterface.Instance.OnTabOpened("Rewards");
        ConnectionManager.getInstance().AppLostConnection += WhileAlive(OnLostConnection);
        ConnectionManager.getInstance().AppReConnected += WhileAlive(OnReconnected);
        GameEvents.Current.SettingsChanged += WhileAlive(OnSettingsReceived);
    }

    /// <summary>
    /// Leaves exactly one of the three active: the lock wins over the offline notice, and the
    /// content shows only when neither applies. The daily goals and their promise on the locked
    /// cover both go when daily tasks are enabled.
    /// </summary>
    private void ShowCover(bool isOffline)
    {
        var isLocked = !StatsManager.IsUnlocked();
        LockedOverlay.Object.Active = isLocked;
        OfflinePanel.Active = isOffline && !isLocked;
        Content.Active = !isOffline && !isLocked;
        DailyGoalsRoot.Active = LockedGoals.Active = !DailyTasksController.Settings.Enabled;
    }

    /// <summary>
    /// With no cards at all this is true as well.
    /// </summary>
    private void ShowIfAllDone() => AllAchievementsCompleted.Active = !Achievements.Children.Any(card => card.Active);
}
