using Base;

namespace Global;

/// <summary>Seeds, letters and board facts that match reports are made from.</summary>
public static partial class MatchReportUtil
{
    /// <summary>A seed from the clock, never negative but for the one number that has no opposite.</summary>
    public static int GetSimpleSeed() => GetSimpleSeed(Clock.Current.LocalNow);

    /// <summary>The seed that belongs to a moment, such as the making of a room.</summary>
    public static int GetSimpleSeed(DateTime moment)
    {
        var seed = unchecked((int)moment.Ticks);
        return seed < 0 ? unchecked(-seed) : seed;
    }

    /// <summary>The seed that everybody has on the same day (UTC).</summary>
    /// <param name="timestamp">Milliseconds since 1970.</param>
    public static int GetDailySeed(long timestamp)
    {
        var date = DateTimeOffset.FromUnixTimeMilliseconds(timestamp);
        var (day, year) = (date.DayOfYear, date.Year);
        Log.Info($"timestamp: {timestamp} {date:u}.  unixEpoch.DayOfYear: {day}   unixEpoch.Year: {year}");
        return day * year;
    }

    /// <summary>A shuffled bag of the current board language, letter by letter.</summary>
    public static List<string> GeneratePot() => DictionaryManager.getInstance().GetShuffledLetterPot();

    public static int GetBonusTileTotal(IEnumerable<TileType> row) => row.Count(tile => tile != TileType.NB);

    public static int GetSpecificBonusTileTotal(IEnumerable<TileType> row, IReadOnlyCollection<TileType> types) =>
        row.Count(types.Contains);
}
