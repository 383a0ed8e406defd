namespace BrastelApi;

/// <summary>Makes a property of type <see cref="StatisticEntry"/> a statistic.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class StatAttribute : Attribute
{
    public required string Prefix { get; init; }

    /// <summary>Takes the place of the call's own suffix.</summary>
    public string? Suffix { get; init; }

    public StatisticAggregateType AggregateType { get; init; }

    /// <summary>Kept between two players.</summary>
    public bool Rivalry { get; init; }
}

/// <summary>What the service is to say after an update of the statistic.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class StatFetchOptionsAttribute(
    bool fetchStatisticUpdates,
    bool fetchLeaderboardUpdates,
    StatisticTimeType timeType,
    params StatisticAggregationPeriod[] aggregations) : Attribute
{
    public bool FetchStatisticUpdates { get; } = fetchStatisticUpdates;

    public bool FetchLeaderboardUpdates { get; } = fetchLeaderboardUpdates;

    public StatisticTimeType TimeType { get; } = timeType;

    public StatisticAggregationPeriod[] Aggregations { get; } = aggregations;
}

/// <summary>Makes a property of type <see cref="LeaderboardView"/> the leaderboard of a statistic.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class LeaderboardPosAttribute : Attribute
{
    public required string Prefix { get; init; }
}
