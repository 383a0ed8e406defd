using BrastelApi;

namespace Game.Statistics;

/// <summary>The sums behind the page.</summary>
public static class Figures
{
    /// <summary>The first one's part of both; a half where there is nothing to share.</summary>
    public static float Share(int first, int second) => first == second ? 0.5f : Math.Clamp(first / ((float)first + second), 0, 1);

    public static string QuintleRate(int quintles, long matches) =>
        matches > 0 && quintles >= 0 ? Texts.Percent(100.0 * quintles / matches, decimals: 1) : Texts.Percent(0);

    /// <summary>Null where nothing was counted.</summary>
    public static int? Counted(StatisticEntry? entry) => entry is { Null: false } ? entry.Value : null;

    /// <summary>So many points from the oldest to the newest.</summary>
    public static int?[] Points(IEnumerable<StatisticEntry> newestFirst, int count)
    {
        var entries = newestFirst.ToList();
        return [.. Enumerable.Range(1, count).Select(x => Counted(entries.ElementAtOrDefault(count - x)))];
    }

    /// <summary>What a chart shows from its foot to its top, with air around its values.</summary>
    public static (float Start, float Span) View(IReadOnlyCollection<int> values)
    {
        var (least, most) = (values.DefaultIfEmpty().Min(), values.DefaultIfEmpty().Max());
        var margin = Math.Max(50, least * 0.4f);
        return (Math.Max(0, least - margin), 2 * margin + most - least);
    }
}
