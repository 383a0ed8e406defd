using Base;
using BrastelApi;
using Global;

/// <summary>Counts what players do: towards goals that are kept here, and for the statistics that the service keeps.</summary>
public sealed class StatsManager
{
    /// <summary>A statistic with goals has changed.</summary>
    public event Action? TrackedStatUpdated;

    public static StatsManager Instance => World.Current.Get<StatsManager>();

    private static TrackedStatsTable Table => GameData.Instance.TrackedStatsTable;

    /// <summary>Adds to a statistic. The caller writes the document.</summary>
    public void UpdateTrackedStat(string statName, int modifier, QvPrivateUserStateData privateData)
    {
        if (Find(statName, privateData) is { } stat)
        {
            Change(statName, stat, stat.CurrentValue + modifier);
        }
        else
        {
            Log.Error($"[StatsManager]: <color=red>Error validating tracked stat - {statName}</color>");
        }
    }

    /// <summary>Sets a statistic. The caller writes the document.</summary>
    public void SetTrackedStat(string statName, int newValue, QvPrivateUserStateData privateData)
    {
        if (Find(statName, privateData) is { } stat)
        {
            Change(statName, stat, newValue);
        }
        else
        {
            Log.Error($"[StatsManager]: <color=red>Error setting tracked stat - {statName}</color>");
        }
    }

    public TrackedStatInfo? GetTrackedStatInfo(string statName) => Table.TrackedStats.GetValueOrDefault(statName);

    /// <summary>Collects values for the service's statistics; null while there is no client of the service.</summary>
    /// <param name="rivalId">For statistics between two players.</param>
    public UpdateStatisticsTransaction<T>? TransactionToUpdateStats<T>(long? rivalId = null) where T : StatTransaction, new() =>
        Brastel.Instance?.Get<StatisticMethods>()?.CreateNewStatisticTransaction<T>(
            new UpdateStatisticsParameters { Rival = rivalId is { } id ? StatisticOwner.FromUserId(id) : null });

    private static TrackedStatUserstate? Find(string statName, QvPrivateUserStateData privateData)
    {
        if (!Table.TrackedStats.ContainsKey(statName))
        {
            return null;
        }

        if (!privateData.TrackedStatsUserstates.TryGetValue(statName, out var stat))
        {
            privateData.TrackedStatsUserstates[statName] = stat = new TrackedStatUserstate();
        }

        return stat;
    }

    private void Change(string statName, TrackedStatUserstate stat, int newValue)
    {
        var levels = Table.TrackedStats[statName].Levels;
        var before = stat.CurrentValue;
        stat.CurrentValue = Math.Max(0, newValue);
        if (stat.CurrentLevel < levels.Length
            && levels[stat.CurrentLevel] is var level
            && before < level.Threshold && stat.CurrentValue >= level.Threshold)
        {
            AnalyticsInterface.Instance.OnAchievementComplete(
                statName, stat.CurrentLevel + 1, level.Reward?.Currency ?? EventCurrencies.None, level.Reward?.Amount ?? 0);
        }

        TrackedStatUpdated?.Invoke();
    }
}
