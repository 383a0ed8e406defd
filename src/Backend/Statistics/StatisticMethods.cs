/*
 * Reads statistics and leaderboards into classes whose properties declare what to ask for. A
 * ToQuery method collects the names from the attributes of T, the inherited Requests sends them,
 * and a ToStats method builds the records with StatsBuilder. Answers repeat the request they
 * belong to, and that echo is used to find the query again or to rebuild its period and suffix.
 * Changes take another path: a transaction gets the same Requests object and sends its own update.
 */
using Base;
using MorlenConnector;

namespace BrastelApi;

/// <summary>
/// Counters that the service keeps for each player over days, weeks, months, years and all time, also between two
/// players, and ranks in leaderboards. The game declares them as properties of its own classes.
/// </summary>
public sealed partial class StatisticMethods : BrastelMethods<StatisticRequests>
{
    /// <summary>
    /// Shared by queries, which check for a rival before they are sent, and by Commit of a
    /// transaction.
    /// </summary>
    internal const string RivalMissing = "rival definitions found, but no rival statistic owner is set on parameters";

    /// <summary>The windows of one query, the newest first.</summary>
    public Promise<List<T>> GetUserStatistics<T>(GetUserStatsParameters parameters) where T : Stats, new() =>
        GetUserStatistics<T>([parameters]).Select(answers => answers[0]);

    /// <summary>Sends all queries in one request; the answers come in their order.</summary>
    public Promise<List<List<T>>> GetUserStatistics<T>(List<GetUserStatsParameters> parameters) where T : Stats, new() =>
        Requests.GetStatistics(parameters.ConvertAll(ToQuery<T>))
            .Select(reply => reply.entries!.Select((entry, i) => ToStats<T>(entry, Find(parameters, entry.request!, i))).ToList());

    /// <summary>
    /// Gives one record per answer and not one per window, so the list is passed on whole.
    /// </summary>
    public Promise<List<T>> GetLeaderboards<T>(GetUserStatisticLeaderboardParameters parameters) where T : Stats, new() =>
        GetLeaderboards<T>([parameters]);

    /// <summary>
    /// The records follow the order of the reply, and each is built from its own answer without a
    /// look at the parameters.
    /// </summary>
    public Promise<List<T>> GetLeaderboards<T>(List<GetUserStatisticLeaderboardParameters> parameters) where T : Stats, new() =>
        Requests.GetLeaderboardForStatistic(parameters.ConvertAll(ToQuery<T>))
            .Select(reply => reply.leaderboardEntries!.ConvertAll(ToStats<T>));

    /// <param name="fullLeaderboardId">As an earlier answer named it.</param>
    public Promise<GetLeaderboardPositionResponse> GetLeaderboardPosition(string fullLeaderboardId, string ownerId, string ownerType) =>
        Requests.GetLeaderboardPosition(fullLeaderboardId, ownerId, ownerType);

    /// <summary>Collects changes of the player's statistics, to be sent together.</summary>
    public UpdateStatisticsTransaction<T> CreateNewStatisticTransaction<T>(UpdateStatisticsParameters? parameters = null)
        where T : StatTransaction, new() => new(Requests, parameters);

    /// <summary>
    /// Runs before the request is made, so its exception leaves GetUserStatistics directly and not
    /// through the promise. One query that fails here stops the whole list.
    /// </summary>
    private static GetStatisticsRequestEntry ToQuery<T>(GetUserStatsParameters parameters)
    {
        // Splits the names by Rivalry. A lookup gives an empty sequence for a key it lacks, so a
        // class without rivalry statistics needs no special case. With suffix "eu", a property
        // with prefix "wins" and no suffix of its own becomes "wins:eu".
        var stats = StatisticAttributeUtil.GetStatEntries<T>().ToLookup(
            stat => stat.Rivalry, stat => stat.NameWith(parameters.Suffix.String).ToString());
        // The reverse is allowed: a rival without rivalry statistics is still sent, and
        // rivalryStatisticNames is then null.
        if (stats[true].Any() && parameters.Rival == null)
        {
            throw new InvalidOperationException(RivalMissing);
        }

        return new GetStatisticsRequestEntry
        {
            ownerType = parameters.StatisticOwner?.Type,
            ownerId = parameters.StatisticOwner?.Id,
            timeType = EnumUtils.GetId(parameters.TimeType),
            statisticNames = [.. stats[false]],
            aggregation = EnumUtils.GetId(parameters.AggregationPeriod),
            aggregationOffset = parameters.AggregationOffset,
            rivalType = parameters.Rival?.Type,
            rivalId = parameters.Rival?.Id,
            rivalryStatisticNames = stats[true].Any() ? [.. stats[true]] : null,
            includeLeaderboard = parameters.IncludeLeaderboard,
        };
    }

    /// <summary>The query that an answer belongs to: the one at its place, if the answer repeats it, else the first that fits.</summary>
    private static GetUserStatsParameters Find(List<GetUserStatsParameters> parameters, GetStatisticsRequestEntry echo, int place)
    {
        // The place is tried first because two queries can both fit, for example two daily ones
        // for the same owner that differ in suffix. First throws if no query fits.
        return place < parameters.Count && Fits(parameters[place]) ? parameters[place] : parameters.First(Fits);

        // A query without an owner fits only an echo whose owner fields are null too.
        bool Fits(GetUserStatsParameters query) =>
            EnumUtils.GetId(query.AggregationPeriod) == echo.aggregation
            && query.StatisticOwner?.Id == echo.ownerId
            && query.StatisticOwner?.Type == echo.ownerType;
    }

    private static List<T> ToStats<T>(GetStatisticsResponseEntry answer, GetUserStatsParameters query) where T : Stats, new() =>
        answer.result!.ConvertAll(window =>
        {
            // The period and suffix come from the query, the offset from the window itself, since
            // one query can bring several windows.
            var instance = StatsBuilder.Make<T>(query.AggregationPeriod, query.Suffix.String, window, window.offset);
            if (query.IncludeLeaderboard)
            {
                // The leaderboards belong to the answer as a whole, so the retention of the window
                // picks the right ones. The record must already be made, because its Suffix is
                // part of the names looked for.
                SetLeaderboards(instance, answer.leaderboardEntries!, window.retention);
            }

            return instance;
        });

    /// <summary>
    /// The names come from the properties with a leaderboard attribute, not from those with a
    /// statistic attribute, and all get the suffix of the call.
    /// </summary>
    private static GetLeaderboardRequestEntry ToQuery<T>(GetUserStatisticLeaderboardParameters parameters) => new()
    {
        statisticNames = StatisticAttributeUtil.GetLeaderboardEntries<T>()
            .ConvertAll(place => StatisticName.Of(place.Prefix, parameters.Suffix.String).ToString()),
        retention = EnumUtils.GetId(parameters.Retention),
        ownerId = parameters.OwnerId,
        ownerType = parameters.OwnerType,
        topEntriesLimit = parameters.TopEntriesLimit,
        aboveEntriesLimit = parameters.AboveEntriesLimit,
        belowEntriesLimit = parameters.BelowEntriesLimit,
    };

    private static T ToStats<T>(GetLeaderboardResponseEntry answer) where T : Stats, new()
    {
        var echo = answer.request!;
        // ToQuery gave all names the same suffix, so the first one is enough: "wins:eu" yields
        // "eu". The echo must hold at least one name. The statistics and the window bounds are not
        // filled from the answer, which is about places only.
        var instance = StatsBuilder.MakeEmpty<T>(
            EnumUtils.Parse<StatisticAggregationPeriod>(echo.retention), StatisticName.FromName(echo.statisticNames![0]).Suffix);
        SetLeaderboards(instance, answer.leaderboards!, echo.retention);
        return instance;
    }

    private static void SetLeaderboards<T>(T instance, List<StatisticLeaderboard> leaderboards, string? retention) where T : Stats
    {
        foreach (var place in StatisticAttributeUtil.GetLeaderboardEntries<T>())
        {
            var name = StatisticName.Of(place.Prefix, instance.Suffix);
            // Both retention and name must match, and names are compared after parsing, so "wins"
            // finds "wins:default". A declared leaderboard that the answer lacks makes First
            // throw.
            place.SetLeaderboardView(instance, StatsBuilder.ToView(leaderboards.First(leaderboard =>
                leaderboard.leaderboardInfo?.retention == retention
                && StatisticName.FromName(leaderboard.leaderboardInfo?.name) == name)));
        }
    }
}
