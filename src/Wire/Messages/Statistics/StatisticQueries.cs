namespace MorlenConnector;

/// <summary>Asks for some statistics of one owner in one window of time. The answer repeats it.</summary>
public sealed class GetStatisticsRequestEntry
{
    public string? ownerType { get; set; }

    public string? ownerId { get; set; }

    /// <summary>"utc", "sticky_local" or "current_local".</summary>
    public string? timeType { get; set; }

    public List<string>? statisticNames { get; set; }

    /// <summary>"daily", "weekly", "monthly", "yearly" or "all_time".</summary>
    public string? aggregation { get; set; }

    public int aggregationOffset { get; set; }

    public string? rivalType { get; set; }

    public string? rivalId { get; set; }

    /// <summary>Those kept between owner and rival.</summary>
    public List<string>? rivalryStatisticNames { get; set; }

    public bool includeLeaderboard { get; set; }
}

/// <summary>Asks for the top of a leaderboard and for the places around an owner. The answer repeats it.</summary>
public sealed class GetLeaderboardRequestEntry
{
    public List<string>? statisticNames { get; set; }

    public string? retention { get; set; }

    public string? ownerType { get; set; }

    public string? ownerId { get; set; }

    public int topEntriesLimit { get; set; }

    public int aboveEntriesLimit { get; set; }

    public int belowEntriesLimit { get; set; }
}

public sealed class UpdateStatisticEntry
{
    public string? name { get; set; }

    public long value { get; set; }

    public string? rivalType { get; set; }

    public string? rivalId { get; set; }

    public List<KeyValue>? metadata { get; set; }

    public UpdateStatisticsResponseQuery? responseQuery { get; set; }
}

/// <summary>What the answer to an update should say about the statistic.</summary>
public sealed class UpdateStatisticsResponseQuery
{
    public string? timeType { get; set; }

    public List<string>? aggregations { get; set; }

    public bool statisticChangesInResponse { get; set; }

    public bool leaderboardChangesInResponse { get; set; }
}
