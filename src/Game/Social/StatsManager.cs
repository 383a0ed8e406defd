using BrastelApi;

/// <summary>Counts what players do: towards goals that are kept here, and for the statistics that the service keeps.</summary>
public sealed class StatsManager
{
    /// <summary>A statistic with goals has changed.</summary>
    public event Action? TrackedStatUpdated;

    public static StatsManager Instance => World.Current.Get<StatsManager>();

    private static TrackedStatsTable Table => GameData.Instance.TrackedStatsTable;

    /// <summary>The level from which goals count.</summary>
    public static int GetUnlockLevel() => GameData.Instance.UseProgressionRoad()
        ? GameData.Instance.ProgressionRoadTable.GetLevelUnlock(GetUnlockKey())
        : 0;

    public static string GetUnlockKey() => ClientProperties.Get("AchievementSettings", new AchievementSettings()).AchievementsUnlockKey;

    public static bool IsUnlocked() => UserStateUtil.Data.CurrentLevel >= GetUnlockLevel();

    /// <summary>Adds to a statistic. The caller writes the document.</summary>
    public void UpdateTrackedStat(string statName, int modifier, QvPrivateUserStateData privateData) =>
        Change(statName, value => value + modifier, privateData, "validating");

    /// <summary>Sets a statistic. The caller writes the document.</summary>
    public void SetTrackedStat(string statName, int newValue, QvPrivateUserStateData privateData) =>
        Change(statName, _ => newValue, privateData, "setting");

    public TrackedStatInfo? GetTrackedStatInfo(string statName) => Table.TrackedStats.GetValueOrDefault(statName);

    public TrackedStatUserstate? GetTrackedStatUserstate(string statName, QvPrivateUserStateData privateData) =>
        privateData.TrackedStatsUserstates.GetValueOrDefault(statName);

    /// <summary>Collects values for the service's statistics; null while there is no client of the service.</summary>
    /// <param name="rivalId">For statistics between two players.</param>
    public UpdateStatisticsTransaction<T>? TransactionToUpdateStats<T>(long? rivalId = null) where T : StatTransaction, new() =>
        Brastel.Instance?.Get<StatisticMethods>()?.CreateNewStatisticTransaction<T>(
            new UpdateStatisticsParameters { Rival = rivalId is { } id ? StatisticOwner.FromUserId(id) : null });

    private void Change(string statName, Func<int, int> change, QvPrivateUserStateData privateData, string doing)
    {
        if (!IsUnlocked())
        {
            return;
        }

        if (GetTrackedStatInfo(statName) is not { } info)
        {
            Log.Error($"[StatsManager]: <color=red>Error {doing} tracked stat - {statName}</color>");
            return;
        }

        if (!privateData.TrackedStatsUserstates.TryGetValue(statName, out var stat))
        {
            privateData.TrackedStatsUserstates[statName] = stat = new TrackedStatUserstate();
        }

        var before = stat.CurrentValue;
        stat.CurrentValue = Math.Max(0, change(before));
        if (stat.CurrentLevel <= info.MaxLevel
            && info.Levels[stat.CurrentLevel] is var level
            && before < level.Threshold && stat.CurrentValue >= level.Threshold)
        {
            AnalyticsInterface.Instance.OnAchievementComplete(
                statName, stat.CurrentLevel + 1, level.Reward?.Currency ?? EventCurrencies.None, level.Reward?.Amount ?? 0);
            if (info.ShowNotification)
            {
                MatchOverlayController.Instance?.ShowTrackedStatNotification(statName, before, stat.CurrentValue);
            }
        }

        TrackedStatUpdated.Raise("[StatsManager] tracked statistic");
    }
}

/// <summary>The settings document "AchievementSettings".</summary>
public sealed class AchievementSettings
{
    public string AchievementsUnlockKey { get; set; } = "UnlockAchievements";
}
