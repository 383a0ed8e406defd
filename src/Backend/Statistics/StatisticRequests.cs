/*
 * Wraps the arguments of each call in a request object and hands it to the inherited Send, which
 * returns the promise of the reply. Nothing is checked or reordered here; callers prepare the
 * entries and interpret the reply.
 */
using Base;
using MorlenConnector;

namespace BrastelApi;

/// <summary>The requests about statistics and leaderboards.</summary>
public sealed class StatisticRequests(QueueExecutor queueExecutor, Utils utils) : BrastelRequests(queueExecutor, utils)
{
    /// <summary>
    /// The order of the entries matters to callers, which match answers to queries by position.
    /// </summary>
    public Promise<GetStatisticsResponse> GetStatistics(List<GetStatisticsRequestEntry> entries) =>
        Send(new RequestGetStatistics { entries = entries });

    /// <summary>
    /// Updates by name and the Commit of a transaction both end here. An empty list is sent as
    /// well.
    /// </summary>
    public Promise<UpdateStatisticsResponse> UpdateStatistics(List<UpdateStatisticEntry> updates) =>
        Send(new RequestUpdateStatistics { statisticUpdates = updates }.CountOnce());

    public Promise<GetStatisticLeaderboardResponse> GetLeaderboardForStatistic(List<GetLeaderboardRequestEntry> entries) =>
        Send(new RequestGetLeaderboardForStatistic { leaderboardRequestEntries = entries });

    public Promise<GetLeaderboardPositionResponse> GetLeaderboardPosition(string fullLeaderboardId, string ownerId, string ownerType) =>
        Send(new LeaderboardRequests.RequestGetLeaderboardPosition
        {
            fullLeaderboardId = fullLeaderboardId,
            ownerId = ownerId,
            ownerType = ownerType,
        });
}
