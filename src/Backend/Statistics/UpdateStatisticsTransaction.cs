/*
 * Gathers changes in a record of type T and turns them into one update request. The constructor
 * puts a blank entry into each statistic property, the game adds values to them, and Commit sends
 * those that got one. Promises for the results all derive from one inner promise that Commit
 * settles, so they can be taken before anything is sent. Convert then builds the records before
 * and after the update from the parts of the reply that belong to one period.
 */
using Base;
using MorlenConnector;

namespace BrastelApi;

/// <summary>
/// Collects changes of statistics and sends them in one request. Create it, add values to the properties of
/// <see cref="GetStatTransaction"/>, register for what the answer brings, then <see cref="Commit"/> once.
/// </summary>
public sealed class UpdateStatisticsTransaction<T> where T : StatTransaction, new()
{
    private readonly T instance = new();
    /// <summary>
    /// Read once and kept, because the constructor, the check of periods and Commit all go through
    /// it.
    /// </summary>
    private readonly List<StatisticAttributeUtil.StatEntry> stats = StatisticAttributeUtil.GetStatEntries<T>();
    /// <summary>
    /// Stays pending until the request of Commit succeeds or fails; without a Commit, nothing
    /// derived from it completes.
    /// </summary>
    private readonly Promise<UpdateStatisticsResponse> answer = new();
    private readonly StatisticRequests requests;
    /// <summary>
    /// Null means the default suffix and no rival.
    /// </summary>
    private readonly UpdateStatisticsParameters? parameters;

    internal UpdateStatisticsTransaction(StatisticRequests requests, UpdateStatisticsParameters? parameters)
    {
        this.requests = requests;
        this.parameters = parameters;
        foreach (var stat in stats)
        {
            // The blank entry lets the game write += on the property: being Null, it gives way to
            // the added value but passes on its name and rule. Without it, the first addition
            // would meet a null operand.
            stat.SetStatisticEntry(instance, new StatisticEntry
            {
                Name = NameOf(stat),
                AggregateTypeImpl = stat.AggregateType,
                LastUpdate = Clock.Current.UtcNow,
                Null = true,
            });
        }
    }

    public T GetStatTransaction() => instance;

    /// <summary>
    /// Like the four methods after it, this throws at once if no statistic of T asks for the
    /// period.
    /// </summary>
    public Promise<UpdateGetResponse<TS>> OnDailyUpdated<TS>() where TS : Stats, new() =>
        GetCompletionPromise<TS>(StatisticAggregationPeriod.Daily);

    public Promise<UpdateGetResponse<TS>> OnWeeklyUpdated<TS>() where TS : Stats, new() =>
        GetCompletionPromise<TS>(StatisticAggregationPeriod.Weekly);

    public Promise<UpdateGetResponse<TS>> OnMonthlyUpdated<TS>() where TS : Stats, new() =>
        GetCompletionPromise<TS>(StatisticAggregationPeriod.Monthly);

    public Promise<UpdateGetResponse<TS>> OnYearlyUpdated<TS>() where TS : Stats, new() =>
        GetCompletionPromise<TS>(StatisticAggregationPeriod.Yearly);

    public Promise<UpdateGetResponse<TS>> OnAllTimeUpdated<TS>() where TS : Stats, new() =>
        GetCompletionPromise<TS>(StatisticAggregationPeriod.AllTime);

    /// <summary>What the update changed in a period that one of the statistics asks for.</summary>
    public Promise<UpdateGetResponse<TS>> GetCompletionPromise<TS>(StatisticAggregationPeriod aggregationPeriod) where TS : Stats, new()
    {
        // The service is told which periods to report through the fetch options that ToUpdate
        // sends, so a period that none of them names is refused here. The options are those of T,
        // the class of the transaction, not those of TS.
        if (!stats.Exists(stat => stat.FetchOptions?.Aggregations.Contains(aggregationPeriod) == true))
        {
            throw new ArgumentException("There's no annotation to request this aggregation period.", nameof(aggregationPeriod));
        }

        // The conversion belongs to this registration, so TS may differ between calls on one
        // transaction.
        return answer.Select(reply => Convert<TS>(reply, aggregationPeriod));
    }

    /// <summary>What the update changed in every period that the answer tells of.</summary>
    public Promise<List<UpdateGetResponse<TS>>> OnUpdatesReceived<TS>() where TS : Stats, new() =>
        answer.Select(reply => reply.getUpdatedStatisticResponses!.ConvertAll(
            change => Convert<TS>(reply, EnumUtils.Parse<StatisticAggregationPeriod>(change.after?.retention))));

    /// <summary>Sends the statistics that got a value.</summary>
    public Promise Commit()
    {
        // Checked for the declared statistics even if the rivalry ones got no value, and before
        // anything is sent. ToUpdate relies on it when it reads the rival without a null check.
        if (parameters?.Rival == null && stats.Exists(stat => stat.Rivalry))
        {
            throw new InvalidOperationException(StatisticMethods.RivalMissing);
        }

        // Entries that are still Null are skipped, while one with the value 0 is sent. ToList
        // reads the values now, so later changes to the record do not reach this request.
        var updates = stats.Where(stat => !stat.GetStatisticEntry(instance).Null).Select(ToUpdate).ToList();
        return requests.UpdateStatistics(updates).Then(answer.Resolve, error =>
        {
            // Nobody waits for the answer, and one unknown name costs the whole match.
            Log.Error($"[Statistics] Refused: {error.Message}");
            // Passes the failure to all promises taken from this transaction, which would
            // otherwise stay pending.
            answer.Reject(error);
        });
    }

    private StatisticName NameOf(StatisticAttributeUtil.StatEntry stat) => new(stat.Prefix, parameters?.Suffix?.String);

    private UpdateStatisticEntry ToUpdate(StatisticAttributeUtil.StatEntry stat)
    {
        var entry = stat.GetStatisticEntry(instance);
        // The rival is named only for rivalry statistics. A statistic without fetch options has no
        // responseQuery and so asks for no report of its changes.
        return new UpdateStatisticEntry
        {
            name = NameOf(stat).ToString(),
            value = entry.Value,
            rivalType = stat.Rivalry ? parameters!.Rival!.Type : null,
            rivalId = stat.Rivalry ? parameters!.Rival!.Id : null,
            metadata = MorlenConnector.Utils.ToKeyValueArray(entry.Metadata),
            responseQuery = stat.FetchOptions is not { } options ? null : new UpdateStatisticsResponseQuery
            {
                timeType = EnumUtils.GetId(options.TimeType),
                aggregations = [.. options.Aggregations.Select(EnumUtils.GetId)],
                statisticChangesInResponse = options.FetchStatisticUpdates,
                leaderboardChangesInResponse = options.FetchLeaderboardUpdates,
            },
        };
    }

    private UpdateGetResponse<TS> Convert<TS>(UpdateStatisticsResponse reply, StatisticAggregationPeriod period) where TS : Stats, new()
    {
        var retention = EnumUtils.GetId(period);
        // The period is matched by its id, so Weekly looks for "weekly" in the state after the
        // update. First throws if the reply has no change for that period.
        var change = reply.getUpdatedStatisticResponses!.First(change => change.after?.retention == retention);
        // Both states must be present in the reply. Each record gets offset 0, whatever its window
        // says.
        var before = StatsBuilder.Make<TS>(period, parameters?.Suffix?.String, change.before!, offset: 0);
        var after = StatsBuilder.Make<TS>(period, parameters?.Suffix?.String, change.after!, offset: 0);
        foreach (var place in StatisticAttributeUtil.GetLeaderboardEntries<TS>())
        {
            // Tested inside the loop, so a class without leaderboards logs nothing. If the list is
            // missing, the views stay unset and the statistics are still returned.
            if (reply.getUpdatedLeaderboardPositionResponses is not { } moves)
            {
                Log.Warning($"unable to find leaderboard prefix/retention: {place.Prefix}/{retention} in the response");
                continue;
            }

            // Unlike a missing list, a list without a fitting board makes First throw.
            var move = moves.First(move =>
                move.leaderboardInfo?.retention == retention
                && StatisticName.FromName(move.leaderboardInfo?.name).Prefix == place.Prefix);
            // One move gives two views with the same board and flags but different places. If the
            // places before the update are null, ToView takes those after it.
            place.SetLeaderboardView(before, StatsBuilder.ToView(move, move.before));
            place.SetLeaderboardView(after, StatsBuilder.ToView(move, move.after));
        }

        return new UpdateGetResponse<TS>(period, before, after);
    }
}

/// <summary>The statistics of a period before and after an update.</summary>
public sealed record UpdateGetResponse<TS>(StatisticAggregationPeriod AggregationPeriod, TS Before, TS After) where TS : Stats;
