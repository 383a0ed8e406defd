/*
 * Keeps the player's counts in step with the table of statistics and reports when a count reaches
 * its goal. The events wired in Join force a validation, which aligns the records, replaces goals
 * that are due and catches up on older progress. Counts are changed through Change, which finds
 * record and table entry with CheckTrackedStatValid; that lookup validates first if it hasn't
 * happened yet. Changing or claiming a count leaves the saving to the caller, while validation,
 * the login count and a new goal write the data themselves.
 */
using static TrackedStatType;

/// <summary>Counts what the player does towards achievements and the goals of the day. Callers write the document.</summary>
public sealed partial class StatsManager
{
    /// <summary>
    /// IsTrackedStatUnlocked holds these names back until MatchController is unlocked. A new
    /// statistic that needs another player has to be added here, or it may be drawn as a goal too
    /// early.
    /// </summary>
    private static readonly string[] WithOtherPeople =
    [
        "achievement_wonpvpmatches", "achievement_makefriends", "achievement_playfriendmatches", "social_invitefriend",
        "social_winfriends", "social_playfriends", "social_startfriends", "social_startclassic", "social_playclassic",
        "social_winclassic",
    ];

    /// <summary>A statistic has changed, or there is a new goal of the day.</summary>
    public event Action? TrackedStatUpdated;

    public static StatsManager Instance => World.Current.Get<StatsManager>();

    public TrackedStatsTable TrackedStatsTable => GameData.Instance.TrackedStatsTable;

    /// <summary>The player's records fit the table.</summary>
    public bool Validated { get; private set; }

    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    /// <summary>The level from which anything is counted.</summary>
    public static int GetUnlockLevel() => GameData.Instance.UnlockLevelOf(GetUnlockKey());

    public static string GetUnlockKey() => ClientProperties.Get("AchievementSettings", new AchievementSettings()).AchievementsUnlockKey;

    public static bool IsUnlocked() => Data.CurrentLevel >= GetUnlockLevel();

    public static FeaturePanelPair GetFeatureUnlockInfo() => new()
    {
        UnlockPopupTitleKey = "feature_level_unlocked_title_achievements",
        UnlockPopupDescKey = "feature_level_unlocked_desc_achievements",
        UnlockPopupImageName = "popupUnlock_achievements",
        RewardRoadTitleKey = "feature_level_unlocked_title_achievements",
        RewardRoadIconName = "icon_unlock_achievements",
        UnlockedView = HomeTab.rewards,
    };

    /// <summary>Fits the player's records to the table, and replaces the goals whose day is over.</summary>
    public void MigrateAndValidate(bool forceValidation)
    {
        // A forced run clears the flag and an unforced one leaves it as it was. With an empty
        // table it stays false, so the next lookup tries again.
        Validated &= !forceValidation;

        // An empty table is a missing setting, and must not cost the player all achievements.
        if (Validated || TrackedStatsTable.TrackedStats.Count == 0)
        {
            return;
        }

        var data = Data;
        // Must come before the goals are checked: IsDue reads a goal's record by name without
        // testing that it is there.
        TrackedStatRecords.Align(data, TrackedStatsTable);
        // Set before CatchUp, whose changes look up records through GetTrackedStatUserstate and so
        // call this method again; with the flag still false that would never end.
        Validated = true;
        foreach (var type in new[] { TimedGoalSocial, TimedGoalGameplay }.Where(new TimedGoals(TrackedStatsTable, data).IsDue))
        {
            SetNewTimedGoal(type, data);
        }

        CatchUp();
        UserStateUtil.WriteDataToDisk(data);
        RewardManager.Instance.SetTotalRewardBadgeLevel();
        Log.Info("[StatsManager]:<color=green> Validated tracked stats in UserStateData.</color>");
    }

    /// <summary>What the player has gathered counts, also what came before anything was counted.</summary>
    public void CatchUp()
    {
        RaiseTo("achievement_collectedtilebacks", RewardUtil.GetAllAcquiredUnlockables(Data).Count(id => !id.Contains("Classic", StringComparison.Ordinal)));
        RaiseTo("achievement_makefriends", Data.UniqueFriendsMade.Count);
    }

    public void TrackLoginStat()
    {
        Log.Info($"[{nameof(StatsManager)}]: Tracked login stat");
        // Sets 1 instead of adding, as Initialise runs again after a change of settings or a
        // merge: three runs still leave the count at 1.
        SetTrackedStat("gameplay_login", 1, Data);
        UserStateUtil.WriteDataToDisk(Data);
    }

    /// <summary>
    /// Adds as long, so a count near the limit of int stops at 2147483647 instead of wrapping
    /// round. Change then cuts off below zero: 3 with a modifier of -5 gives 0.
    /// </summary>
    public void UpdateTrackedStat(string statName, int modifier, QvPrivateUserStateData privateData) =>
        Change(statName, value => int.CreateSaturating((long)value + modifier), privateData, "validating tracked stat");

    public void SetTrackedStat(string statName, int newValue, QvPrivateUserStateData privateData) =>
        Change(statName, _ => newValue, privateData, "setting tracked stat");

    /// <summary>
    /// Also puts ResetDate back to the largest date, which IsDue takes for a broken one, so a
    /// current goal of the day that is reset here is replaced at the next full validation.
    /// </summary>
    public void ResetStat(string statName, QvPrivateUserStateData privateData) =>
        CheckTrackedStatValid(statName, privateData, "resetting tracked stat")?.Stat.ResetState();

    /// <summary>The level's reward was handed out, and work on the next begins.</summary>
    public void IncrementLastLevelClaimed(string statName, QvPrivateUserStateData privateData)
    {
        // Nothing here tests that the goal was reached; IsStatClaimable answers that.
        if (CheckTrackedStatValid(statName, privateData, "resetting tracked stat") is var (info, stat))
        {
            // With three levels the pair goes from 0 and -1 to 1 and 0, then 2 and 1, and stops at
            // 3 and 2. CurrentValue is kept, so thresholds are totals from the start and not
            // steps.
            stat.CurrentLevel = Math.Clamp(stat.CurrentLevel + 1, 0, info.Levels.Length);
            stat.LastLevelClaimed = Math.Clamp(stat.LastLevelClaimed + 1, 0, info.MaxLevel);
        }
    }

    /// <summary>
    /// With thresholds 5 and 10 and CurrentLevel 1, a value of 12 can be claimed and 7 can't. Once
    /// all levels are claimed, Reaches gives false.
    /// </summary>
    public bool IsStatClaimable(string statName, QvPrivateUserStateData privateData) =>
        CheckTrackedStatValid(statName, privateData) is var (info, stat)
        && stat.LastLevelClaimed < stat.CurrentLevel
        && info.Reaches(stat.CurrentLevel, stat.CurrentValue);

    /// <summary>Every level was claimed.</summary>
    public bool IsStatComplete(string statName, QvPrivateUserStateData privateData) =>
        CheckTrackedStatValid(statName, privateData) is var (info, stat) && stat.CurrentLevel > info.MaxLevel;

    public TrackedStatInfo? GetTrackedStatInfo(string statName) => CheckTrackedStatValid(statName, Data)?.Info;

    public TrackedStatUserstate? GetTrackedStatUserstate(string statName, QvPrivateUserStateData privateData)
    {
        MigrateAndValidate(forceValidation: false);
        return privateData.TrackedStatsUserstates.GetValueOrDefault(statName);
    }

    /// <summary>The name of the statistic's picture.</summary>
    public string GetStatIcon(string? statName) => StatIcons.Of(TrackedStatsTable.GetTrackedStatInfo(statName)?.OverrideIconKey);

    /// <summary>Goals that take other people wait until the player may meet them.</summary>
    public bool IsTrackedStatUnlocked(string trackedStatID) => !WithOtherPeople.Contains(trackedStatID) || MatchController.IsUnlocked();

    /// <summary>Once packs have no new card, none is left to collect.</summary>
    public bool IsOutOfReach(string trackedStatID) => trackedStatID == "gameplay_collectshards"
        && TileRewardUtil.AllGenericTilesWithShardsAcquired(Data)
        && TileRewardUtil.GetSetInPacks(Data) == null;

    /// <summary>How many rewards wait on the rewards tab.</summary>
    public int GetClaimableTrackedStatAmount()
    {
        var goals = new TimedGoals(TrackedStatsTable, Data);
        var hasDailyTasks = DailyTasksController.Settings.Enabled;
        // A record counts once, even if its value is enough for several levels. With daily tasks
        // on, only achievements count.
        return Data.TrackedStatsUserstates.Count(record =>
            TrackedStatsTable.GetTrackedStatInfo(record.Key) is { Usable: true } info
            && (info.Type == Achievement || (!hasDailyTasks && (goals[info.Type] == "" || goals[info.Type] == record.Key)))
            && IsTrackedStatUnlocked(record.Key)
            && info.Reaches(record.Value.CurrentLevel, record.Value.CurrentValue));
    }

    public void SetNewTimedGoal(TrackedStatType type, QvPrivateUserStateData privateData)
    {
        if (IsTimed(type))
        {
            new TimedGoals(TrackedStatsTable, privateData).Replace(type);
            UserStateUtil.WriteDataToDiskAndServer(privateData);
            TrackedStatUpdated.Raise("[StatsManager] new goal");
        }
    }

    /// <summary>
    /// Null is for Achievement alone; a timed kind without a goal gives an empty string.
    /// </summary>
    public string? GetCurrentTimedGoal(TrackedStatType type) => IsTimed(type) ? new TimedGoals(TrackedStatsTable, Data)[type] : null;

    internal static void Join(GameEvents game)
    {
        game.Started += Initialise;
        game.SettingsChanged += Initialise;
        game.DocumentsMerged += Initialise;

        static void Initialise()
        {
            // Validation goes first: replacing a goal can reset its record, and a login counted
            // before that could be wiped.
            Instance.MigrateAndValidate(forceValidation: true);
            Instance.TrackLoginStat();
        }
    }

    private static bool IsTimed(TrackedStatType type)
    {
        if (type == Achievement)
        {
            Log.Error("[StatsManager]: <color=red>Can't set a timed tracked stat with type 'Achievement'.</color>");
        }

        return type != Achievement;
    }

    /// <summary>Much is counted that is no task or goal today.</summary>
    private bool IsRewarded(string statName, TrackedStatType type, QvPrivateUserStateData privateData) =>
        type == Achievement || (DailyTasksController.Settings.Enabled
            ? DailyTasksController.Instance?.GetActiveTasks().Exists(task => task.TaskStatName == statName) == true
            : new TimedGoals(TrackedStatsTable, privateData)[type] == statName);

    private void Change(string statName, Func<int, int> change, QvPrivateUserStateData privateData, string doing)
    {
        if (!IsUnlocked() || CheckTrackedStatValid(statName, privateData, doing) is not var (info, stat))
        {
            return;
        }

        var before = stat.CurrentValue;
        stat.CurrentValue = Math.Max(0, change(before));
        // Only the change that crosses the threshold is reported: with 10 to reach, going from 8
        // to 12 is, and from 12 to 15 isn't.
        if (info.Reaches(stat.CurrentLevel, stat.CurrentValue) && !info.Reaches(stat.CurrentLevel, before))
        {
            // Reaches has just held, so the index is within the array; it uses the same lower
            // bound of 0. A level without a reward is reported with no currency and amount 0.
            var reward = info.Levels[Math.Max(stat.CurrentLevel, 0)].Reward;
            AnalyticsInterface.Instance.OnAchievementComplete(
                statName, stat.CurrentLevel + 1, reward?.Currency ?? EventCurrencies.None, reward?.Amount ?? 0);
            if (info.ShowNotification && IsRewarded(statName, info.Type, privateData))
            {
                MatchOverlayController.Instance?.ShowTrackedStatNotification(statName, before, stat.CurrentValue);
            }
        }

        // Raised even if the value came out the same, as when the login is set to 1 again.
        TrackedStatUpdated.Raise("[StatsManager] tracked statistic");
    }

    /// <summary>
    /// Gives null unless both the record and the table entry exist; the callers' patterns then
    /// fail, so an unknown name ends in a log line and no change. The record is fetched first
    /// because that may run the validation that creates it.
    /// </summary>
    private (TrackedStatInfo Info, TrackedStatUserstate Stat)? CheckTrackedStatValid(
        string statName, QvPrivateUserStateData privateData, string doing = "retrieving tracked stat objects")
    {
        if (GetTrackedStatUserstate(statName, privateData) is { } stat && TrackedStatsTable.HasTrackedStatInfo(statName, out var info))
        {
            return (info, stat);
        }

        Log.Error($"[StatsManager]: <color=red>Error {doing} - {statName}</color>");
        return null;
    }

    /// <summary>Tile backs that came before anything was counted count too.</summary>
    private void RaiseTo(string statName, int value)
    {
        // Reads the record directly, so a name the table lacks is passed over without an error.
        // With 9 counted and 12 gathered it adds 3; a count of 15 stays.
        if (Data.TrackedStatsUserstates.TryGetValue(statName, out var stat) && stat.CurrentValue < value)
        {
            UpdateTrackedStat(statName, value - stat.CurrentValue, Data);
            Log.Info($"<color=yellow>[StatsManager](VALIDATION): Updated '{statName}' tracked stat!</color>");
        }
    }
}
