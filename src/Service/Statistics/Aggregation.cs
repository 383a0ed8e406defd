/*
 * Works out the next row of a player's statistic from the row before, the change and the rule. It
 * stores nothing itself; Apply returns a new row and leaves the old one as it was. Metadata
 * travels as JSON text in the row, and Read turns it back into a dictionary.
 */
using System.Globalization;
using MorlenConnector;
using Service.Store;

namespace Service.Statistics;

/// <summary>Adds a change to the value so far.</summary>
public static class Aggregation
{
    /// <summary>Marks a streak that was broken before it reached the value that comes with it.</summary>
    private const string Reset = "r";
    private const string Highest = "max";

    public static StatisticRow Apply(StatisticRule rule, StatisticRow? before, UpdateStatisticEntry change, long now, bool ranked)
    {
        var (value, metadata) = (change.value, change.metadata);
        // Total and Updates run on under every rule, even when Max or Min keeps the old value.
        var total = (before?.Total ?? 0) + value;
        var updates = (before?.Updates ?? 0) + 1;
        var sent = metadata is { Count: > 0 } ? WireJson.Write(metadata) : null;
        // An equal value keeps the old row's metadata and time, so LastUpdate says when a record
        // was first reached. Without a row before, the comparisons with null are false and the
        // change is taken as it is. Avg rounds halves to even: 5 over 2 updates gives 2, 7 over 2
        // gives 4.
        return rule switch
        {
            StatisticRule.Add => Row(total, null),
            StatisticRule.Avg => Row((long)Math.Round((decimal)total / updates, MidpointRounding.ToEven), null),
            StatisticRule.Max when before?.Value >= value => Row(before.Value, before.Metadata, before.LastUpdate),
            StatisticRule.Min when before?.Value <= value => Row(before.Value, before.Metadata, before.LastUpdate),
            StatisticRule.Streak => Streak(),
            _ => Row(value, sent),
        };

        StatisticRow Row(long newValue, string? newMetadata, long? reached = null) => new()
        {
            Name = change.name!,
            Value = newValue,
            Total = total,
            Updates = updates,
            LastUpdate = reached ?? now,
            Metadata = newMetadata,
            Ranked = ranked,
        };

        // Value is the running streak, and the best one is kept in the metadata. From 4 with a
        // best of 6, a change of 3 gives 7 and 7; a change of 2 marked as reset then gives 2, with
        // the best still 7.
        StatisticRow Streak()
        {
            var marks = Utils.ToDictionary(metadata) ?? [];
            var broken = value == 0 || marks.GetValueOrDefault(Reset) == "1";
            var length = broken ? value : (before?.Value ?? 0) + value;
            // The client's own mark counts too, so a best reached before the streak broke isn't
            // lost.
            var highest = Math.Max(Math.Max(HighestOf(marks), HighestOf(Read(before?.Metadata))), length);
            return Row(length, WireJson.Write(new[] { new KeyValue(Highest, highest.ToString(CultureInfo.InvariantCulture)) }));
        }
    }

    public static Dictionary<string, string?> Read(string? metadata) =>
        metadata == null ? [] : Utils.ToDictionary(WireJson.Read<List<KeyValue>>(metadata)) ?? [];

    /// <summary>
    /// A missing or unreadable mark counts as 0 and so never lowers the best.
    /// </summary>
    private static long HighestOf(Dictionary<string, string?> marks) =>
        long.TryParse(marks.GetValueOrDefault(Highest), CultureInfo.InvariantCulture, out var highest) ? highest : 0;
}
