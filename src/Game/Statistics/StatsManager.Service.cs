using BrastelApi;

/// <summary>The statistics that the service keeps.</summary>
public sealed partial class StatsManager
{
    private static StatisticMethods? Service => Brastel.Instance?.Get<StatisticMethods>();

    /// <summary>Collects changes of the player's statistics; null while there is no client of the service.</summary>
    /// <param name="rivalId">For statistics between two players.</param>
    public UpdateStatisticsTransaction<T>? TransactionToUpdateStats<T>(long? rivalId = null) where T : StatTransaction, new() =>
        Service?.CreateNewStatisticTransaction<T>(new UpdateStatisticsParameters
        {
            StatisticOwner = StatisticOwner.FromUserId(Brastel.Instance!.QueueExecutor.UserId),
            Rival = rivalId is { } id ? StatisticOwner.FromUserId(id) : null,
        });

    /// <summary>Fills a transaction and sends it; nobody waits for the answer.</summary>
    public void Send<T>(Action<T> fill, long? rivalId = null) where T : StatTransaction, new()
    {
        if (TransactionToUpdateStats<T>(rivalId) is { } transaction)
        {
            fill(transaction.GetStatTransaction());
            transaction.Commit();
        }
    }

    /// <summary>Fetches a player's statistics of all time and of the last three periods.</summary>
    /// <returns>Tells of a failure, for which the callback stays silent.</returns>
    public Promise GetRegularStatsBundle(long userId, StatisticAggregationPeriod overTimePeriod, Action<RegularStatsBundle>? callback) =>
        Fetch<RegularStats>("regular", Queries(userId, null, overTimePeriod, 2)).Then(lists =>
            callback?.Invoke(new RegularStatsBundle { RegularStats = lists[0], RegularStatsOverTime = lists[1] }));

    /// <summary>Fetches both sides of a rivalry, of all time and of the last four periods.</summary>
    /// <returns>Tells of a failure, for which the callback stays silent.</returns>
    public Promise GetRivalStatsBundle(
        long userId, long rivalId, StatisticAggregationPeriod overTimePeriod, Action<RivalStatsBundle>? callback) =>
        Fetch<RivalStats>("rival", [.. Queries(userId, rivalId, overTimePeriod, 3), .. Queries(rivalId, userId, overTimePeriod, 3)])
            .Then(lists => callback?.Invoke(new RivalStatsBundle
            {
                YourRivalStats = lists[0],
                YourRivalStatsOverTime = lists[1],
                TheirRivalStats = lists[2],
                TheirRivalStatsOverTime = lists[3],
            }));

    /// <summary>Fetches both sides of several rivalries, of all time, in the order of the rivals.</summary>
    /// <returns>Tells of a failure, for which the callback stays silent.</returns>
    public Promise GetRivalStats(long userId, IEnumerable<long> rivalIds, Action<IEnumerable<(RivalStats Yours, RivalStats Theirs)>> callback) =>
        Fetch<RivalStats>("rival", [.. rivalIds.SelectMany(rival => new[] { OfAllTime(userId, rival), OfAllTime(rival, userId) })])
            .Then(lists => callback(lists.Chunk(2).Select(sides => (sides[0][0], sides[1][0]))));

    private static List<GetUserStatsParameters> Queries(long ownerId, long? rivalId, StatisticAggregationPeriod period, int offset)
    {
        var all = OfAllTime(ownerId, rivalId);
        return [all, new() { StatisticOwner = all.StatisticOwner, Rival = all.Rival, AggregationPeriod = period, AggregationOffset = offset }];
    }

    private static GetUserStatsParameters OfAllTime(long ownerId, long? rivalId) => new()
    {
        StatisticOwner = StatisticOwner.FromUserId(ownerId),
        Rival = rivalId is { } id ? StatisticOwner.FromUserId(id) : null,
        AggregationPeriod = StatisticAggregationPeriod.AllTime,
    };

    private static Promise<List<List<T>>> Fetch<T>(string kind, List<GetUserStatsParameters> queries) where T : Stats, new() =>
        Service?.GetUserStatistics<T>(queries)
            .Catch(error => Log.Error($"[StatsManager]: <color=red>Error retrieving {kind} stats -\n{error} </color>"))
        ?? Promise<List<List<T>>>.Rejected(new InvalidOperationException("The game plays without a service."));
}
