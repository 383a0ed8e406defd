using Base;

namespace Journeys.Tests;

/// <summary>Each week leaves a file beside the test's program that tells how it went.</summary>
public class ShippedEventsTests
{
    // A Monday. Each of the next thirteen has another journey.
    private static readonly DateTime FirstWeek = new(2026, 6, 15, 10, 0, 0, DateTimeKind.Utc);

    public static TheoryData<int> Weeks => new(Enumerable.Range(1, 13));

    [Theory]
    [MemberData(nameof(Weeks))]
    public void Every_event_of_the_week_keeps_what_its_page_promises(int week)
    {
        using var diary = new StreamWriter(Path.Combine(AppContext.BaseDirectory, $"week{week}.txt")) { AutoFlush = true };
        using var table = new QuickTable(new ManualClock(FirstWeek.AddDays(7 * (week - 1))))
        {
            PictureFolder = Path.Combine(AppContext.BaseDirectory, "pictures", $"Week{week}"),
            Fate = new Random(week),
            AnnouncesEvents = true,
        };
        new ShippedWeek(table, week, diary).Play();
    }
}
