namespace Base;

public static class Deadlines
{
    /// <summary>
    /// Whether a stored date is still to come. One further off than it was ever set was stored while the clock ran ahead, and
    /// waiting for it could take years, so it counts as past.
    /// </summary>
    /// <param name="longest">From when the date is set until it comes.</param>
    public static bool IsBefore(this DateTime now, DateTime? date, TimeSpan longest) => now < date && date - now <= longest;
}
