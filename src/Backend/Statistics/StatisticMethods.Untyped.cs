/*
 * Reads and changes statistics whose names the caller supplies at run time. Both reading methods
 * go through Get, which turns each query into an entry of one request and each window of the reply
 * into a StatisticGetResponse. Answers carry no link to their query here, so they are matched by
 * position alone. Updates go out as they are given, with no rival and no request for changes in
 * the reply.
 */
using Base;
using MorlenConnector;

namespace BrastelApi;

/// <summary>Statistics by name, without a class that declares them.</summary>
public sealed partial class StatisticMethods
{
    /// <summary>
    /// Sends a batch of one and takes its only answer, so a reply without entries fails at the
    /// index.
    /// </summary>
    public Promise<List<StatisticGetResponse>> GetUserStatistics(UserStatisticsParameters parameters) =>
        Get([parameters]).Select(answers => answers[0]);

    /// <summary>Sends all queries in one request. Each hands out a promise of its own answer at once.</summary>
    public Promise<List<List<StatisticGetResponse>>> GetUserStatisticsBatch(params List<UserStatisticsParametersInBatch> parameters)
    {
        // No request is sent for an empty list; the caller gets an empty result that is already
        // resolved.
        if (parameters.Count == 0)
        {
            Log.Warning("got GetUserStatisticsBatch call with no GetUserStatisticsParameters, will not do anything.");
            return Promise<List<List<StatisticGetResponse>>>.Resolved([]);
        }

        // ConvertAll runs at once, so each ResultAction has its promise before the request is
        // made, and the promises stand in the order of the queries.
        var promises = parameters.ConvertAll(query =>
        {
            var promise = new Promise<List<StatisticGetResponse>>();
            query.ResultAction(promise);
            return promise;
        });
        // Zip stops at the shorter list, so the count is checked first: with three queries and two
        // answers, the third promise would otherwise stay pending. An error that reaches Then
        // rejects every promise handed out above.
        return Get(parameters)
            .Select(answers => answers.Count == promises.Count
                ? answers
                : throw new InvalidDataException("promises and result list does not match, server error?"))
            .Then(
                answers => promises.Zip(answers).ToList().ForEach(pair => pair.First.Resolve(pair.Second)),
                error => promises.ForEach(promise => promise.Reject(error)));
    }

    /// <summary>Sends the changes; nobody learns whether they arrived.</summary>
    public void UpdateMyStatistics(params MyStatisticUpdate[] updates) =>
        Requests.UpdateStatistics([.. updates.Select(update => new UpdateStatisticEntry
        {
            name = update.Name.ToString(),
            value = update.Value,
            metadata = MorlenConnector.Utils.ToKeyValueArray(update.Metadata),
        })]);

    /// <summary>
    /// Missing lists in the reply become empty ones, so a query without windows keeps its place in
    /// the result.
    /// </summary>
    private Promise<List<List<StatisticGetResponse>>> Get(IEnumerable<UserStatisticsParameters> parameters) =>
        Requests.GetStatistics([.. parameters.Select(ToQuery)])
            .Select(reply => (reply.entries ?? []).ConvertAll(
                answer => (answer.result ?? []).ConvertAll(window => new StatisticGetResponse(window))));

    private static GetStatisticsRequestEntry ToQuery(UserStatisticsParameters parameters)
    {
        // Without a UserId both owner fields stay null; UserId 42 is sent as type "user" and id
        // "42".
        var owner = parameters.UserId is { } userId ? StatisticOwner.FromUserId(userId) : null;
        return new GetStatisticsRequestEntry
        {
            ownerType = owner?.Type,
            ownerId = owner?.Id,
            timeType = EnumUtils.GetId(parameters.TimeType),
            statisticNames = parameters.StatisticNames.ConvertAll(name => name.ToString()),
            aggregation = EnumUtils.GetId(parameters.AggregationPeriod),
            aggregationOffset = parameters.AggregationPeriodOffset,
        };
    }
}

public class UserStatisticsParameters
{
    public long? UserId { get; init; }

    public StatisticAggregationPeriod AggregationPeriod { get; init; } = StatisticAggregationPeriod.AllTime;

    public int AggregationPeriodOffset { get; init; }

    /// <summary>
    /// This default differs from GetUserStatsParameters, whose TimeType has no initializer and so
    /// starts as Utc.
    /// </summary>
    public StatisticTimeType TimeType { get; init; } = StatisticTimeType.StickyLocal;

    public List<StatisticName> StatisticNames { get; init; } = [];
}

/// <summary>
/// Deriving from the plain query lets a list of these go to Get unchanged, because IEnumerable is
/// covariant.
/// </summary>
public sealed class UserStatisticsParametersInBatch : UserStatisticsParameters
{
    /// <summary>Called before anything is sent.</summary>
    public Action<Promise<List<StatisticGetResponse>>> ResultAction { get; init; } = _ => { };
}

/// <summary>Statistics within one window of time, whose bounds are on this device's wall clock.</summary>
public sealed class StatisticGetResponse(GetStatisticsAggregation window)
{
    public int Offset { get; } = window.offset;

    public DateTime UtcFrom { get; } = Utils.ToDateTime(window.from);

    public DateTime UtcTo { get; } = Utils.ToDateTime(window.to);

    /// <summary>
    /// Keys are parsed names, so "wins" and "wins:default" are the same key, and a window with both
    /// makes ToDictionary throw.
    /// </summary>
    public Dictionary<StatisticName, StatisticEntry> Entries { get; } = window.entries!.Select(ToEntry).ToDictionary(entry => entry.Name!);

    /// <summary>
    /// No aggregate rule is set, because a bare name does not tell it; such an entry cannot be the
    /// left side of an addition of two real values. Missing metadata becomes an empty dictionary.
    /// </summary>
    private static StatisticEntry ToEntry(GetStatisticsEntry entry) => new()
    {
        Name = StatisticName.FromName(entry.name),
        Value = unchecked((int)entry.value),
        Updates = entry.updates,
        LastUpdate = Utils.ToDateTime(entry.lastUpdate),
        Metadata = MorlenConnector.Utils.ToDictionary(entry.metadata) ?? [],
        Null = entry.updates < 1,
    };
}

/// <summary>
/// Two updates of the same name are sent as two entries; nothing merges them here.
/// </summary>
public sealed record MyStatisticUpdate(StatisticName Name, int Value, Dictionary<string, string?>? Metadata = null);
