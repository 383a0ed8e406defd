/*
 * Answers requests to read and to update player statistics, whose rows are found by player, rival,
 * window and name, with rival 0 standing for none. Reading turns each query into one or more
 * windows and takes their values and leaderboards from one view of the store. Updating notes the
 * asked values and places, applies the updates in one change on the writer, then reads again to
 * reply with before and after. Limits are checked before the reads begin; the rules of the single
 * updates are checked inside the change, so a refusal there undoes the whole request.
 */
using System.Globalization;
using MorlenConnector;
using Service.Files;
using Service.Http;
using Service.Store;

namespace Service.Statistics;

/// <summary>
/// Gathers what players achieve. Games send changes only; how a change counts is this service's own knowledge. Every reply
/// holds every statistic that was asked for, an empty one where there is nothing yet.
/// </summary>
public sealed class PlayerStatistics(Database database, ContentFile<StatisticRules> rules, Leaderboards leaderboards)
{
    /// <summary>
    /// Owner accepts ids of this type alone and refuses others.
    /// </summary>
    private const string UserType = "user";

    public void Map(Routes routes)
    {
        routes.Add<RequestGetStatistics, GetStatisticsResponse>(Read);
        routes.Add<RequestUpdateStatistics, UpdateStatisticsResponse>(Update);
    }

    /// <summary>A player's values in the running window.</summary>
    public static List<GetStatisticsEntry> Current(Tables tables, long playerId, string? period, List<string>? names) =>
        Entries(tables, playerId, 0, StatisticCalendar.Window(period, "utc", TimeZoneInfo.Utc, 0), names);

    /// <summary>The names that a client sent. Replies repeat them, so none may be long.</summary>
    public static List<string> Names(List<string>? names) => names?.Exists(name => name?.Length > Limits.StatisticNameLength) == true
        ? throw Refused.Bad("No statistic has such a long name.")
        : names.AtMost(Limits.StatisticNames);

    /// <summary>
    /// A count equal to the limit still passes. Read calls it with the sum over its queries, before
    /// the store is asked.
    /// </summary>
    public static void BoundValues(long count)
    {
        if (count > Limits.StatisticValues)
        {
            throw Refused.Bad($"No more than {Limits.StatisticValues} values at once.");
        }
    }

    /// <summary>
    /// The running window plus the earlier ones asked for: an offset of 3 gives 4 windows, a
    /// negative one gives 1. The 60 matches the oldest offset that StatisticCalendar allows; a
    /// higher bound here alone would repeat the oldest window.
    /// </summary>
    private static int Windows(GetStatisticsRequestEntry asked) =>
        asked.aggregation == StatisticCalendar.AllTime ? 1 : Math.Clamp(asked.aggregationOffset, 0, 60) + 1;

    /// <summary>
    /// An estimate made before reading: 4 windows with 2 own and 1 rivalry name cost 12. Repeated
    /// names count each time, though Entries later merges them.
    /// </summary>
    private static int Values(GetStatisticsRequestEntry asked) =>
        Windows(asked) * ((asked.statisticNames?.Count ?? 0) + (asked.rivalryStatisticNames?.Count ?? 0));

    private GetStatisticsResponse Read(RequestGetStatistics request, Caller caller)
    {
        var queries = request.entries.AtMost(Limits.StatisticQueries);
        BoundValues(queries.Sum(Values));
        leaderboards.Bound(queries.Where(asked => asked.includeLeaderboard).SelectMany(asked => asked.statisticNames ?? []));
        // One call to Read, so that the windows and leaderboards of a reply belong to the same
        // moment.
        return database.Read(tables => new GetStatisticsResponse
        {
            status = CachedResponse.Fresh,
            entries = queries.ConvertAll(asked => new GetStatisticsResponseEntry
            {
                request = asked,
                result = [.. Enumerable.Range(0, Windows(asked)).Select(offset => Window(tables, caller, asked, offset))],
                leaderboardEntries = asked.includeLeaderboard
                    ? leaderboards.Of(tables, caller, Owner(asked.ownerType, asked.ownerId) ?? caller.Id, asked.aggregation, asked.statisticNames)
                    : null,
            }),
        });
    }

    private static GetStatisticsAggregation Window(Tables tables, Caller caller, GetStatisticsRequestEntry asked, int offset)
    {
        // Without an owner id the caller's own values are meant.
        var owner = Owner(asked.ownerType, asked.ownerId) ?? caller.Id;
        // Windows are cut in the caller's zone even when another player's values are read. A local
        // window is known by its starting date, so it finds what that player gathered under the
        // same date.
        var window = StatisticCalendar.Window(asked.aggregation, asked.timeType, caller.Zone, offset);
        var (from, to) = StatisticCalendar.Bounds(window, caller.Zone);
        return new GetStatisticsAggregation
        {
            offset = offset,
            retention = asked.aggregation,
            from = from,
            to = to,
            entries = Entries(tables, owner, 0, window, asked.statisticNames),
            rivalryEntries = asked.rivalryStatisticNames == null
                ? null
                : Entries(tables, owner, Owner(asked.rivalType, asked.rivalId) ?? 0, window, asked.rivalryStatisticNames),
        };
    }

    /// <summary>
    /// The reply compares two reads around the change. The change must be awaited before the second
    /// one, since only then is it committed and visible to readers.
    /// </summary>
    private async Task<UpdateStatisticsResponse> Update(RequestUpdateStatistics request, Caller caller)
    {
        var updates = request.statisticUpdates.AtMost(Limits.StatisticNames);
        var windows = Asked(updates).ToList().AtMost(Limits.StatisticQueries);
        // Pairs of statistic and period, each once, so that no place is looked up twice for the
        // same reply.
        var boards = updates.Where(update => update.responseQuery?.leaderboardChangesInResponse == true)
            .SelectMany(update => (update.responseQuery!.aggregations ?? []).Select(period => (update.name, period)))
            .Distinct()
            .ToList();
        leaderboards.Bound(boards.Select(board => board.name));

        // The writer does only the change: everybody's would have to wait while values and places are read.
        var (valuesBefore, placesBefore) = database.Read(tables => (
            windows.ConvertAll(asked => Window(tables, caller, asked, 0)),
            boards.ConvertAll(board => leaderboards.Place(tables, caller, board.name, board.period))));
        await database.Change(tables =>
        {
            // The attempt is recorded in the same change as the values: if Apply refuses, both are
            // undone and the request may come again. A repeated request skips Apply but still gets
            // a full reply.
            if (tables.Attempts.IsFirst(caller.Id, request))
            {
                Apply(tables, caller, updates);
            }
        });
        // Zip pairs by position, so the lists of windows and boards must keep the order in which
        // their earlier values were read.
        return database.Read(tables => new UpdateStatisticsResponse
        {
            status = CachedResponse.Fresh,
            getUpdatedStatisticResponses = windows.Zip(valuesBefore, (asked, before) => new GetUpdatedStatisticResponse
            {
                before = before,
                after = Window(tables, caller, asked, 0),
            }).ToList(),
            getUpdatedLeaderboardPositionResponses = boards.Zip(placesBefore, (board, before) =>
                leaderboards.Change(tables, caller, board.name, board.period, before)).ToList(),
        });
    }

    /// <summary>
    /// Runs inside a change. An exception from any group also undoes the groups already written.
    /// </summary>
    private void Apply(Tables tables, Caller caller, List<UpdateStatisticEntry> updates)
    {
        var now = Utils.GetEpochTimestamp();
        // Updates without a rival gather under 0, which is one group like the others and counts
        // towards the limit of groups.
        var byRival = updates.ToLookup(update => Owner(update.rivalType, update.rivalId) ?? 0);
        foreach (var group in byRival.ToList().AtMost(Limits.Rivals))
        {
            // ToList makes RuleOf check the whole group now, before anything of it is written.
            // Even updates against a rival who has left are checked and can refuse the request.
            var changes = group.Select(update => (Update: update, Rule: RuleOf(update, group.Key))).ToList();

            // A rival who has left meanwhile must not cost the player the rest of the match's statistics.
            if (group.Key != 0 && tables.Players.Find(group.Key) == null)
            {
                continue;
            }

            // Each update counts in nine windows: four periods in both UTC and local time, and all
            // time once.
            foreach (var window in StatisticCalendar.Now(caller.Zone))
            {
                var rows = tables.Statistics.Read(caller.Id, group.Key, window, changes.Select(change => change.Update.name!))
                    .ToDictionary(row => row.Name);
                foreach (var (update, rule) in changes)
                {
                    // Local windows are not ranked, as they begin at different moments for
                    // different players.
                    var ranked = rule.Ranked && StatisticCalendar.IsShared(window);
                    // The result goes back into the dictionary, so a second update of the same
                    // name in this request builds on the first. A name without a row yet passes
                    // null as the value so far.
                    rows[update.name!] = Aggregation.Apply(rule.Rule, rows.GetValueOrDefault(update.name!), update, now, ranked);
                }

                tables.Statistics.Write(caller.Id, group.Key, window, rows.Values);
            }
        }
    }

    /// <summary>
    /// Checks one update and returns its rule. Find gives null for a missing name too, so once this
    /// has passed, Apply may rely on the name being there.
    /// </summary>
    private StatisticEntry RuleOf(UpdateStatisticEntry update, long rival)
    {
        var rule = rules.Current.Find(update.name) ?? throw Refused.NotFound($"Statistic {update.name}");
        // Both must agree: a rivalry statistic with rival 0 is refused, and so is a plain one with
        // a rival.
        if (rule.Rivalry != (rival != 0))
        {
            throw Refused.Bad(rule.Rivalry ? $"{update.name} needs a rival." : $"{update.name} knows no rivals.");
        }

        // The limit is on the length of the metadata as JSON text, not on its number of entries.
        if (update.metadata != null && WireJson.Write(update.metadata).Length > Limits.StatisticMetadata)
        {
            throw Refused.Bad("The metadata is too long.");
        }

        // Both 0 and the highest score are still allowed. Statistics without leaderboards may be
        // negative.
        if (rule.Ranked && update.value is < 0 or > Limits.MatchScore)
        {
            throw Refused.Bad("No match gives such a score.");
        }

        // Values must fit 32 bits with sign, whatever the rule.
        return update.value is >= int.MinValue and <= int.MaxValue ? rule : throw Refused.Bad("The value is too large.");
    }

    /// <summary>The windows that a reply to these updates must show, each once, with all statistics that asked for it.</summary>
    private static IEnumerable<GetStatisticsRequestEntry> Asked(List<UpdateStatisticEntry> updates) =>
        from update in updates
        let query = update.responseQuery
        where query is { statisticChangesInResponse: true }
        from period in query.aggregations ?? []
        group update by (period, query.timeType) into asked
        let rivalry = asked.Where(update => update.rivalId != null).ToList()
        select new GetStatisticsRequestEntry
        {
            // Two updates that both ask for daily in UTC share one entry with both names, while
            // one that asks for weekly gets its own. Names with a rival id go into the separate
            // rivalry list.
            aggregation = asked.Key.period,
            timeType = asked.Key.timeType,
            statisticNames = asked.Except(rivalry).Select(update => update.name!).Distinct().ToList(),
            rivalryStatisticNames = rivalry.Select(update => update.name!).Distinct().ToList(),
            rivalType = rivalry.FirstOrDefault()?.rivalType,
            rivalId = rivalry.FirstOrDefault()?.rivalId,
        };

    /// <summary>
    /// Gives one entry for each distinct name, in the order asked. Rival 0 selects the values the
    /// player has alone.
    /// </summary>
    private static List<GetStatisticsEntry> Entries(
        Tables tables, long playerId, long rivalId, StatisticWindow window, List<string>? names)
    {
        // Names refuses long names before they reach the query; repeated ones are merged.
        var asked = Names(names).Distinct().ToList();
        var rows = tables.Statistics.Read(playerId, rivalId, window, asked).ToDictionary(row => row.Name);
        // A name without a row still gets an entry, with empty metadata, so the client finds what
        // it asked for.
        return asked.ConvertAll(name => rows.GetValueOrDefault(name) is { } row
            ? new GetStatisticsEntry
            {
                name = name,
                value = row.Value,
                lastUpdate = row.LastUpdate,
                updates = row.Updates,
                metadata = Utils.ToKeyValueArray(Aggregation.Read(row.Metadata)),
            }
            : new GetStatisticsEntry { name = name, metadata = [] });
    }

    /// <summary>
    /// Without an id it gives null whatever the type, and the calling method picks the meaning: the
    /// caller for an owner, 0 for a rival. Another type, or an id that is no number, is refused.
    /// </summary>
    private static long? Owner(string? type, string? id)
    {
        if (id == null)
        {
            return null;
        }

        return type == UserType && long.TryParse(id, CultureInfo.InvariantCulture, out var playerId)
            ? playerId
            : throw Refused.Bad("Only players have statistics.");
    }
}
