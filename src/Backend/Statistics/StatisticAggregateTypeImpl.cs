/*
 * Merges two statistic entries into one by the rule of their aggregate type. GetImpl hands out the
 * shared rule object for a type, and Aggregate picks the arithmetic. Most rules build a new entry
 * through Merge, which adds up the updates and keeps the later time, while Max and Min return one
 * of the two entries as it is. Streaks also keep their state in the metadata, under the keys "r"
 * and "max".
 */
using System.Globalization;

namespace BrastelApi;

/// <summary>
/// The rule that makes one value of two, the earlier and the later one. The service merges by the same rules, so a
/// transaction can send the sum of its changes.
/// </summary>
public sealed class StatisticAggregateTypeImpl
{
    private const string ResetKey = "r";
    private const string MaxKey = "max";

    private static readonly StatisticAggregateTypeImpl[] All =
        [.. Enum.GetValues<StatisticAggregateType>().Select(type => new StatisticAggregateTypeImpl(type))];

    private readonly StatisticAggregateType type;

    private StatisticAggregateTypeImpl(StatisticAggregateType type) => this.type = type;

    public static StatisticAggregateTypeImpl GetImpl(StatisticAggregateType type) =>
        Array.Find(All, rule => rule.type == type)
        ?? throw new ArgumentException($"could not find implementation for {type}");

    public StatisticEntry Aggregate(StatisticEntry e1, StatisticEntry e2)
    {
        switch (type)
        {
            case StatisticAggregateType.Add:
                return Merge(e1, e2, unchecked(e1.Value + e2.Value));
            case StatisticAggregateType.Set:
                // Goes by time, not by the order of the arguments; at equal times e1 wins.
                var later = e2.LastUpdate > e1.LastUpdate ? e2 : e1;
                var merged = Merge(e1, e2, later.Value, later.Metadata);
                merged.Name = later.Name;
                return merged;
            case StatisticAggregateType.Max:
                // The winner keeps its own time, updates and metadata, and nothing of the other is
                // added. A tie gives e1.
                return e1.Value >= e2.Value ? e1 : e2;
            case StatisticAggregateType.Min:
                return e1.Value <= e2.Value ? e1 : e2;
            case StatisticAggregateType.Avg:
                var updates = e1.Updates + e2.Updates;
                // Weighs each value by its updates: 4 from 3 updates and 9 from 1 give 21 / 4 =
                // 5.25, stored as 5. Halves go to the even number, so 2.5 becomes 2. The doubles
                // keep the products from overflowing an int.
                var sum = (double)e1.Value * e1.Updates + (double)e2.Value * e2.Updates;
                return Merge(e1, e2, updates == 0 ? 0 : (int)Math.Round(sum / updates, MidpointRounding.ToEven));
            default:
                return Streak(e1, e2);
        }
    }

    /// <summary>Whether the run starts again within the value.</summary>
    public static bool IsResetState(Dictionary<string, string?>? metadata) =>
        metadata != null && metadata.TryGetValue(ResetKey, out var reset) && reset == "1";

    /// <summary>The longest run within the value.</summary>
    public static int GetMax(Dictionary<string, string?>? metadata) =>
        metadata != null && metadata.TryGetValue(MaxKey, out var max)
            ? int.Parse(max!, CultureInfo.InvariantCulture)
            : int.MinValue;

    /// <summary>A 0 ends the run, anything else goes on with it.</summary>
    private StatisticEntry Streak(StatisticEntry e1, StatisticEntry e2)
    {
        // At equal times the order can't be told, so a 0 on either side ends the run.
        if (e2.Value == 0 || (e1.LastUpdate == e2.LastUpdate && e1.Value == 0))
        {
            return Run(value: 0, reset: true);
        }

        // If the run starts again within e2, e1's value no longer counts: 7 and then a reset 2
        // give 2. Otherwise the values add up, 3 and 2 to 5, and the reset mark is kept if e1 had
        // it or stood at 0.
        return IsResetState(e2.Metadata)
            ? Run(e2.Value, reset: true)
            : Run(unchecked(e1.Value + e2.Value), reset: IsResetState(e1.Metadata) || e1.Value == 0);

        StatisticEntry Run(int value, bool reset) => Merge(e1, e2, value, SetResetState(e1.Metadata, e2.Metadata, reset, value));
    }

    private static Dictionary<string, string?> SetResetState(
        Dictionary<string, string?>? metadata1, Dictionary<string, string?>? metadata2, bool reset, int newValue)
    {
        var marks = new Dictionary<string, string?>();
        if (reset)
        {
            marks[ResetKey] = "1";
        }

        // GetMax gives int.MinValue when there is no mark, so the new value wins then. A run of 3
        // ended by a 0 keeps its "max" of 3.
        var max = Math.Max(newValue, Math.Max(GetMax(metadata1), GetMax(metadata2)));
        marks[MaxKey] = max.ToString(CultureInfo.InvariantCulture);
        return marks;
    }

    /// <summary>
    /// Metadata that isn't passed in is dropped, as with Add and Avg.
    /// </summary>
    private StatisticEntry Merge(StatisticEntry e1, StatisticEntry e2, int value, Dictionary<string, string?>? metadata = null) => new()
    {
        Name = e1.Name,
        AggregateTypeImpl = this,
        Value = value,
        LastUpdate = e2.LastUpdate > e1.LastUpdate ? e2.LastUpdate : e1.LastUpdate,
        Updates = e1.Updates + e2.Updates,
        Metadata = metadata,
    };
}
