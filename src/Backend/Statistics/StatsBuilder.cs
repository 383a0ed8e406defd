/*
 * Builds the game's records from the service's replies, for queries and for the answer to an
 * update. Make starts with MakeEmpty, indexes the entries of the window by name, and then fills
 * each property that declares a statistic. Leaderboard properties are left to the caller, which
 * gets their values from ToView and sets them afterwards.
 */
using MorlenConnector;

namespace BrastelApi;

/// <summary>Turns what the service says about statistics into the game's own records.</summary>
internal static class StatsBuilder
{
    /// <summary>Makes a record of one window of time and fills its statistics.</summary>
    public static T Make<T>(StatisticAggregationPeriod period, string? suffix, GetStatisticsAggregation window, int offset)
        where T : Stats, new()
    {
        var instance = MakeEmpty<T>(period, suffix, window.from, window.to, offset);
        var own = Index(window.entries);
        var rivalry = Index(window.rivalryEntries);
        foreach (var stat in StatisticAttributeUtil.GetStatEntries<T>())
        {
            // A missing list is an error only if the class declares a statistic of that kind; a
            // single missing name is milder and ends in MakeEntry.
            var entries = (stat.Rivalry ? rivalry : own) ?? throw new InvalidDataException($"The answer lacks the kind of {stat.Prefix}.");
            stat.SetStatisticEntry(instance, MakeEntry(stat, stat.NameWith(suffix), entries));
        }

        return instance;
    }

    /// <summary>
    /// Queries for leaderboards alone use this without bounds, as they have no window to tell of.
    /// </summary>
    public static T MakeEmpty<T>(StatisticAggregationPeriod period, string? suffix, long from = 0, long to = 0, int offset = 0)
        where T : Stats, new() => new()
        {
            AggregationPeriod = period,
            Suffix = suffix,
            From = Utils.ToUtcDateTime(from),
            To = Utils.ToUtcDateTime(to),
            Offset = offset,
        };

    /// <summary>
    /// Places are passed on only for a board that is online and exists. Otherwise the view gets
    /// just two flags, never both true: online but absent gives true and false, offline but
    /// existing gives false and true.
    /// </summary>
    public static LeaderboardView ToView(StatisticLeaderboard leaderboard) =>
        leaderboard is { online: true, exists: true }
            ? new LeaderboardView(leaderboard.leaderboardInfo, leaderboard.position, online: true, exists: true, changed: false)
            : new LeaderboardView(leaderboard.online, !leaderboard.online && leaderboard.exists);

    /// <param name="answer">What an update did to the leaderboard.</param>
    /// <param name="positions">The places before or after it.</param>
    public static LeaderboardView ToView(GetUpdatedLeaderboardPositionResponse answer, LeaderboardPositionResponse? positions) =>
        answer is { online: true, exists: true }
            ? new LeaderboardView(answer.leaderboardInfo, positions ?? answer.after, online: true, exists: true, answer.changed)
            : new LeaderboardView(answer.online, !answer.online && answer.exists);

    /// <summary>
    /// Null stays null so that Make can tell a missing list from an empty one. Two entries whose
    /// names parse alike make ToDictionary throw.
    /// </summary>
    private static Dictionary<StatisticName, GetStatisticsEntry>? Index(List<GetStatisticsEntry>? entries) =>
        entries?.ToDictionary(entry => StatisticName.FromName(entry.name));

    private static StatisticEntry MakeEntry(
        StatisticAttributeUtil.StatEntry stat, StatisticName name, Dictionary<StatisticName, GetStatisticsEntry> entries)
    {
        if (!entries.TryGetValue(name, out var entry))
        {
            Base.Log.Warning($"could not get statistic {name}, this should not happen, the server should always return something...");
            // The blank entry has no updates, so the result below is marked Null and the property
            // still gets an object.
            entry = new GetStatisticsEntry();
        }

        // The cast wraps instead of throwing: 2147483648 becomes -2147483648. The rule comes from
        // the attribute, so these entries can be added to others.
        return new StatisticEntry
        {
            Name = name,
            AggregateTypeImpl = stat.AggregateType,
            Value = unchecked((int)entry.value),
            LastUpdate = Utils.ToUtcDateTime(entry.lastUpdate),
            Updates = entry.updates,
            Metadata = MorlenConnector.Utils.ToDictionary(entry.metadata),
            Null = entry.updates < 1,
        };
    }
}
