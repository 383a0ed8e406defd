namespace BrastelApi;

/// <summary>How two values of a statistic become one.</summary>
public enum StatisticAggregateType
{
    Add = 0,
    Set = 1,
    Max = 2,
    Min = 3,
    Avg = 4,
    Streak = 5,
}

public enum StatisticAggregationPeriod
{
    [EnumUtils.Id("daily")] Daily = 0,
    [EnumUtils.Id("weekly")] Weekly = 1,
    [EnumUtils.Id("monthly")] Monthly = 2,
    [EnumUtils.Id("yearly")] Yearly = 3,
    [EnumUtils.Id("all_time")] AllTime = 4,
}

/// <summary>Whose midnight begins a period.</summary>
public enum StatisticTimeType
{
    [EnumUtils.Id("utc")] Utc = 0,
    [EnumUtils.Id("sticky_local")] StickyLocal = 1,
    [EnumUtils.Id("current_local")] CurrentLocal = 2,
}
