namespace BrastelApi;

/// <summary>Asks for the statistics of a class derived from <see cref="Stats"/>.</summary>
public sealed class GetUserStatsParameters
{
    public StatisticSuffix Suffix { get; init; } = StatisticSuffix.DefaultSuffix;

    public StatisticAggregationPeriod AggregationPeriod { get; init; } = StatisticAggregationPeriod.AllTime;

    public int AggregationOffset { get; init; }

    public StatisticTimeType TimeType { get; init; }

    public StatisticOwner? StatisticOwner { get; init; }

    /// <summary>The other owner of what is kept between two.</summary>
    public StatisticOwner? Rival { get; init; }

    public bool IncludeLeaderboard { get; init; }
}

/// <summary>Asks for the leaderboards of a class derived from <see cref="Stats"/>.</summary>
public sealed class GetUserStatisticLeaderboardParameters
{
    public string? OwnerId { get; init; }

    public string? OwnerType { get; init; }

    public StatisticAggregationPeriod Retention { get; init; }

    public StatisticSuffix Suffix { get; init; } = StatisticSuffix.DefaultSuffix;

    public int TopEntriesLimit { get; init; }

    public int AboveEntriesLimit { get; init; }

    public int BelowEntriesLimit { get; init; }
}

/// <summary>Says whose statistics a transaction changes.</summary>
public sealed class UpdateStatisticsParameters
{
    public StatisticSuffix? Suffix { get; init; } = StatisticSuffix.DefaultSuffix;

    /// <summary>Not sent: the service changes those of the player who is logged in.</summary>
    public StatisticOwner? StatisticOwner { get; init; }

    public StatisticOwner? Rival { get; init; }
}
