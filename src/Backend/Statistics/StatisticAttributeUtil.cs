/*
 * Reads the attributes on a class's public properties by reflection and pairs each marked property
 * with what its attribute says. Unmarked properties are left out, so a class without marks gives
 * an empty list. The pairs hold no instance: a caller passes its record in and reads or writes the
 * property through the pair, so one piece of code can fill records of different classes. Nothing
 * is cached here, and each call reflects anew.
 */
using System.Reflection;

namespace BrastelApi;

/// <summary>Finds the statistics that a class declares with its properties, in their order.</summary>
public static class StatisticAttributeUtil
{
    public static List<StatEntry> GetStatEntries<T>() => GetStatEntries(typeof(T));

    public static List<StatEntry> GetStatEntries(Type type) =>
    [
        .. from property in type.GetProperties()
           let stat = property.GetCustomAttribute<StatAttribute>()
           where stat != null
           select new StatEntry(property, stat, property.GetCustomAttribute<StatFetchOptionsAttribute>()),
    ];

    public static List<LeaderboardPosition> GetLeaderboardEntries<T>() =>
    [
        .. from property in typeof(T).GetProperties()
           let place = property.GetCustomAttribute<LeaderboardPosAttribute>()
           where place != null
           select new LeaderboardPosition(property, place.Prefix),
    ];

    public sealed class StatEntry(PropertyInfo property, StatAttribute stat, StatFetchOptionsAttribute? fetchOptions)
    {
        public string Prefix => stat.Prefix;

        /// <summary>
        /// A suffix fixed on the property wins in NameWith: with "eu" here, a call that brings
        /// "default" still gets "prefix:eu".
        /// </summary>
        public string? Suffix => stat.Suffix;

        public StatisticAggregateTypeImpl AggregateType { get; } = StatisticAggregateTypeImpl.GetImpl(stat.AggregateType);

        public bool Rivalry => stat.Rivalry;

        public StatFetchOptionsAttribute? FetchOptions => fetchOptions;

        /// <summary>The name under which it is read.</summary>
        public StatisticName NameWith(string? suffix) => new(Prefix, string.IsNullOrEmpty(Suffix) ? suffix : Suffix);

        /// <summary>
        /// A property that was never filled gives null here in spite of the signature;
        /// Stats.ToString allows for that.
        /// </summary>
        public StatisticEntry GetStatisticEntry(object instance) => (StatisticEntry)property.GetValue(instance)!;

        public void SetStatisticEntry(object instance, StatisticEntry entry) => property.SetValue(instance, entry);
    }

    public sealed class LeaderboardPosition(PropertyInfo property, string prefix)
    {
        public string Prefix => prefix;

        public void SetLeaderboardView(object instance, LeaderboardView view) => property.SetValue(instance, view);
    }
}
