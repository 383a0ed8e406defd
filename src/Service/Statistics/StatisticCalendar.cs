/*
 * Turns a period, a kind of time and an offset into a window, which is known by its zone kind,
 * period and starting day number. Window and Now cut windows from the current time, and Bounds
 * turns one back into moments. A local window doesn't hold its time zone, so Bounds must get the
 * zone it was cut in.
 */
using Base;
using Service.Http;
using Service.Store;

namespace Service.Statistics;

/// <summary>Divides time into the windows over which statistics are gathered.</summary>
public static class StatisticCalendar
{
    public const string Daily = "daily";
    public const string Weekly = "weekly";
    public const string Monthly = "monthly";
    public const string Yearly = "yearly";
    public const string AllTime = "all_time";

    private const string Utc = "utc";
    private const string Local = "local";
    private const int OldestOffset = 60;

    /// <summary>
    /// All time is left out, as it has no start and exists only once, not in UTC and local form.
    /// </summary>
    private static readonly string[] Periods = [Daily, Weekly, Monthly, Yearly];

    /// <summary>All windows in which something counts that happens now.</summary>
    public static IEnumerable<StatisticWindow> Now(TimeZoneInfo zone) =>
        from period in Periods.Append(AllTime)
        from timeType in period == AllTime ? [Utc] : new[] { Utc, Local }
        select Window(period, timeType, zone, 0);

    /// <param name="offset">How many windows back; 0 is the running one.</param>
    public static StatisticWindow Window(string? period, string? timeType, TimeZoneInfo zone, int offset)
    {
        // Anything but "utc", null included, counts as local.
        var isUtc = timeType == Utc;
        var now = Clock.Current.UtcNow;
        // The date depends on the zone: at 23:30 UTC it is already tomorrow two hours further
        // east.
        var today = DateOnly.FromDateTime(isUtc ? now : TimeZoneInfo.ConvertTimeFromUtc(now, zone));
        var back = Math.Clamp(offset, 0, OldestOffset);
        // Weeks begin on Monday: Wednesday is 3, so (3 + 6) % 7 goes back 2 days, and Sunday, 0,
        // goes back 6. Months and years step back from their first day, which exists in each of
        // them.
        return period switch
        {
            Daily => New(today.AddDays(-back)),
            Weekly => New(today.AddDays(-(((int)today.DayOfWeek + 6) % 7) - (7 * back))),
            Monthly => New(new DateOnly(today.Year, today.Month, 1).AddMonths(-back)),
            Yearly => New(new DateOnly(today.Year, 1, 1).AddYears(-back)),
            AllTime => new StatisticWindow("", AllTime, 0),
            _ => throw Refused.Bad("No such period is known."),
        };

        StatisticWindow New(DateOnly start) => new(isUtc ? Utc : Local, period, start.DayNumber);
    }

    /// <summary>Whether the window is the same for players everywhere, so that they can be compared.</summary>
    public static bool IsShared(StatisticWindow window) => window.Zone != Local;

    /// <summary>First and last moment in milliseconds since 1970.</summary>
    public static (long From, long To) Bounds(StatisticWindow window, TimeZoneInfo zone)
    {
        // All time ends at the next midnight in UTC, so its end moves on daily.
        if (window.Period == AllTime)
        {
            return (0, Moment(DateOnly.FromDateTime(Clock.Current.UtcNow).AddDays(1), TimeZoneInfo.Utc));
        }

        var start = DateOnly.FromDayNumber(window.Start);
        // The end is the start of the following window. Calendar steps give months and years their
        // true length.
        var end = window.Period switch
        {
            Daily => start.AddDays(1),
            Weekly => start.AddDays(7),
            Monthly => start.AddMonths(1),
            _ => start.AddYears(1),
        };
        var clock = window.Zone == Utc ? TimeZoneInfo.Utc : zone;
        return (Moment(start, clock), Moment(end, clock));
    }

    /// <summary>
    /// Takes the offset that holds at that midnight, so a local day on which the clocks change may
    /// last 23 or 25 hours.
    /// </summary>
    private static long Moment(DateOnly day, TimeZoneInfo zone)
    {
        var midnight = day.ToDateTime(TimeOnly.MinValue);
        return new DateTimeOffset(midnight, zone.GetUtcOffset(midnight)).ToUnixTimeMilliseconds();
    }
}
