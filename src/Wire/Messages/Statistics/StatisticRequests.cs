/*
 * Reads statistics and leaderboards and reports new values, each request taking a list so that
 * several queries or updates travel together. Only the update is persisted.
 */
namespace MorlenConnector;

[API("statistic/getStatistics")]
public sealed class RequestGetStatistics : Request<GetStatisticsResponse>
{
    public List<GetStatisticsRequestEntry>? entries { get; set; }
}

/// <summary>
/// Being persisted, an update may be sent again after a restart; CountOnce gives it an id that
/// stays the same over all attempts.
/// </summary>
[API("statistic/updateStatistics", persisted = true)]
public sealed class RequestUpdateStatistics : Request<UpdateStatisticsResponse>
{
    public List<UpdateStatisticEntry>? statisticUpdates { get; set; }
}

[API("statistic/getLeaderboardForStatistic")]
public sealed class RequestGetLeaderboardForStatistic : Request<GetStatisticLeaderboardResponse>
{
    public List<GetLeaderboardRequestEntry>? leaderboardRequestEntries { get; set; }
}

public static class LeaderboardRequests
{
    [API("leaderboard/position")]
    public sealed class RequestGetLeaderboardPosition : Request<GetLeaderboardPositionResponse>
    {
        public string? fullLeaderboardId { get; set; }

        public string? ownerType { get; set; }

        public string? ownerId { get; set; }
    }
}
