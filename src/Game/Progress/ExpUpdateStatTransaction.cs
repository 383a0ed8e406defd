using BrastelApi;

/// <summary>The player's level and experience as others see them.</summary>
public sealed class ExpUpdateStatTransaction : StatTransaction
{
    [Stat(Prefix = "level", AggregateType = StatisticAggregateType.Set)]
    public StatisticEntry Level { get; set; } = null!;

    [Stat(Prefix = "xp", AggregateType = StatisticAggregateType.Set)]
    public StatisticEntry Xp { get; set; } = null!;
}
