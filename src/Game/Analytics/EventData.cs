using System.Globalization;

namespace Game.Analytics;

/// <summary>The values of one event. Their order is part of its format: the analytics service takes only the first.</summary>
public sealed class EventData : OrderedDictionary<string, object>
{
    /// <summary>What is missing is left out. Counts under the same key add up; of other values the last one holds.</summary>
    public EventData With(string key, object? value)
    {
        if (value != null)
        {
            this[key] = value is int more && TryGetValue(key, out var known) && known is int count ? count + more : value;
        }

        return this;
    }

    public EventData If(bool condition, Func<EventData, EventData> add) => condition ? add(this) : this;

    /// <summary>Adds the values of each item, which gets its place counted from 0.</summary>
    public EventData Each<T>(IEnumerable<T>? items, Func<EventData, T, int, EventData> add) =>
        (items ?? []).Index().Aggregate(this, (data, next) => add(data, next.Item, next.Index));

    internal static string TextOf(object value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
}
