/*
 * Plays one week for each different journey that the shipped plan holds within a year from Start.
 * The plan is read once to find the Mondays, the theory numbers them, and ShippedWeek plays the
 * chosen one at a table whose clock is set to it.
 */
using Base;
using Service.Documents;

namespace Journeys.Tests;

/// <summary>Each week leaves a file beside the test's program that tells how it went.</summary>
public class ShippedEventsTests
{
    private static readonly DateTime Start = new(2026, 6, 15, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>For each journey, the Monday on which it next begins.</summary>
    private static readonly List<DateTime> Mondays =
    [
        .. HappeningPlan.Read(File.ReadAllText(Path.Combine(Content.Folder, "service", "happenings.json")))
            .Single(plan => plan.Name == "Journey of the week")
            .Between(Start, Start.AddYears(1), Start)
            .Where(week => week.MsUntilStart >= 0)
            .DistinctBy(week => week.CustomJson)
            .Select(week => Start.AddMilliseconds(week.MsUntilStart)),
    ];

    /// <summary>
    /// Weeks count from 1, so the test takes one off to find its Monday.
    /// </summary>
    public static TheoryData<int> Weeks => new(Enumerable.Range(1, Mondays.Count));

    [Theory]
    [MemberData(nameof(Weeks))]
    public void Every_event_of_the_week_keeps_what_its_page_promises(int week)
    {
        using var diary = new StreamWriter(Path.Combine(AppContext.BaseDirectory, $"week{week}.txt")) { AutoFlush = true };
        // Ten hours into the Monday the journey has already begun.
        using var table = new QuickTable(new ManualClock(Mondays[week - 1].AddHours(10)))
        {
            PictureFolder = Path.Combine(AppContext.BaseDirectory, "pictures", $"Week{week}"),
            Fate = new Random(week),
            AnnouncesEvents = true,
        };
        new ShippedWeek(table, week, diary).Play();
    }
}
