/*
 * Holds the answers to RequestGetStatistics and RequestUpdateStatistics. A read gives one entry
 * per repeated request, with windows of time that hold the statistics; an update gives pairs of
 * states before and after. All lists and nested objects are nullable, so readers must check each
 * level.
 */
namespace MorlenConnector;

public sealed class GetStatisticsResponse : Response
{
    public List<GetStatisticsResponseEntry>? entries { get; set; }
}

public sealed class GetStatisticsResponseEntry
{
    /// <summary>
    /// The query as the service repeats it; match an answer by this rather than by its place in the
    /// list.
    /// </summary>
    public GetStatisticsRequestEntry? request { get; set; }

    public List<GetStatisticsAggregation>? result { get; set; }

    public List<StatisticLeaderboard>? leaderboardEntries { get; set; }
}

/// <summary>Statistics within one window of time.</summary>
public sealed class GetStatisticsAggregation
{
    public int offset { get; set; }

    public string? retention { get; set; }

    public long from { get; set; }

    public long to { get; set; }

    public List<GetStatisticsEntry>? entries { get; set; }

    /// <summary>
    /// Kept apart from entries because these values count between owner and rival, as asked for in
    /// rivalryStatisticNames.
    /// </summary>
    public List<GetStatisticsEntry>? rivalryEntries { get; set; }
}

public sealed class GetStatisticsEntry
{
    public string? name { get; set; }

    public long value { get; set; }

    public long lastUpdate { get; set; }

    /// <summary>How many updates the value combines; below 1 there is none.</summary>
    public long updates { get; set; }

    public List<KeyValue>? metadata { get; set; }
}

/// <summary>
/// The statisticChangesInResponse and leaderboardChangesInResponse flags of an update's
/// responseQuery ask for these two kinds of change.
/// </summary>
public sealed class UpdateStatisticsResponse : Response
{
    public List<GetUpdatedStatisticResponse>? getUpdatedStatisticResponses { get; set; }

    public List<GetUpdatedLeaderboardPositionResponse>? getUpdatedLeaderboardPositionResponses { get; set; }
}

public sealed class GetUpdatedStatisticResponse
{
    public GetStatisticsAggregation? before { get; set; }

    public GetStatisticsAggregation? after { get; set; }
}

public sealed class GetUpdatedLeaderboardPositionResponse
{
    public bool exists { get; set; }

    public bool changed { get; set; }

    public bool online { get; set; }

    public LeaderboardInfo? leaderboardInfo { get; set; }

    public LeaderboardPositionResponse? before { get; set; }

    public LeaderboardPositionResponse? after { get; set; }
}
