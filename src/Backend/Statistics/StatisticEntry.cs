/*
 * Holds one value of a statistic with its update count, time and metadata, and merges two of them
 * with the + operator. An entry from Create has neither name nor rule; it takes both from the
 * entry it is added to, such as those a transaction puts into its record. The merged entry then
 * carries the rule for the next addition.
 */
using Base;

namespace BrastelApi;

/// <summary>A value of a statistic. Adding two merges them by the rule of their statistic.</summary>
public sealed class StatisticEntry : IEquatable<StatisticEntry>
{
    public StatisticName? Name { get; set; }

    public StatisticAggregateTypeImpl? AggregateTypeImpl { get; set; }

    public int Value { get; set; }

    public DateTime LastUpdate { get; set; }

    /// <summary>How many updates the value combines.</summary>
    public long Updates { get; set; }

    public Dictionary<string, string?>? Metadata { get; set; }

    /// <summary>Holds nothing yet.</summary>
    public bool Null { get; set; }

    private object Identity => (Name, AggregateTypeImpl, Value, LastUpdate, Updates, Metadata);

    public static StatisticEntry operator +(StatisticEntry a, StatisticEntry b)
    {
        // A Null operand gives way to the other, which is returned itself and not as a copy, so
        // the next two lines complete that same object. With two real values, the left one must
        // carry a rule.
        var sum = a.Null ? b : b.Null ? a : a.AggregateTypeImpl!.Aggregate(a, b);
        sum.Name ??= a.Name ?? b.Name;
        sum.AggregateTypeImpl ??= a.AggregateTypeImpl ?? b.AggregateTypeImpl;
        return sum;
    }

    /// <summary>A new value, to be added to the entry of a transaction.</summary>
    public static StatisticEntry Create(int value, Dictionary<string, string?>? metadata = null) =>
        new() { Value = value, Metadata = metadata, LastUpdate = Clock.Current.UtcNow, Updates = 1 };

    /// <summary>
    /// Zero still counts as a value: Null stays false and Updates is 1, so a transaction sends it,
    /// unlike a property left alone.
    /// </summary>
    public static StatisticEntry CreateZero(Dictionary<string, string?>? metadata = null) => Create(0, metadata);

    public static StatisticEntry CreateOne(Dictionary<string, string?>? metadata = null) => Create(1, metadata);

    public bool Equals(StatisticEntry? other) => other != null && Identity.Equals(other.Identity);

    public override bool Equals(object? obj) => Equals(obj as StatisticEntry);

    public override int GetHashCode() => Identity.GetHashCode();

    public override string ToString()
    {
        var metadata = Metadata == null ? "null" : string.Join(';', Metadata.Select(pair => $"{pair.Key}={pair.Value}"));
        return $"Name: {Name}, Value: {Value}, LastUpdate: {LastUpdate}, Updates: {Updates}, Metadata: {metadata})}}";
    }
}
