/*
 * Lets a monkey act at random in a prepared game and then find its way home. A JourneyException on
 * the way fails the test with the trail of what was done, and the seed makes both fate and monkey
 * draw the same numbers again.
 */
namespace Journeys.Tests;

/// <summary>MONKEY=FIRST,COUNT,ACTS plays other seeds, and longer.</summary>
public class MonkeyTests
{
    private static readonly int[] Plan = [.. (Environment.GetEnvironmentVariable("MONKEY") ?? "1,4,300").Split(',').Select(int.Parse)];
    private static readonly int[] Levels = [2, 4, 8, 25];

    public static TheoryData<int> Seeds => new(Enumerable.Range(Plan[0], Plan[1]));

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Nothing_that_a_monkey_does_is_an_error_or_a_dead_end(int seed)
    {
        using var table = new QuickTable
        {
            PictureFolder = Path.Combine(AppContext.BaseDirectory, "pictures", $"Monkey{seed}"),
            Fate = new Random(seed),
            ShowsInterstitials = true,
            ShowsOffers = true,
            AnnouncesEvents = true,
        };
        // Seeds 1 to 4 give levels 4, 8, 25 and 2, so the default plan meets them all. Only seed 3
        // of these starts without the tips.
        var prepared = new Prepared { Level = Levels[seed % Levels.Length], Gems = 400, Coins = 3000, Tickets = 20, KnowsAllTips = seed % 3 > 0 };
        var monkey = new Monkey(table.Join("Robin", prepared), new Random(seed));
        try
        {
            for (var act = 0; act < Plan[2]; act++)
            {
                monkey.Act();
            }

            monkey.FindHome();
        }
        catch (JourneyException error)
        {
            Assert.Fail($"{error.Message}\nIt did: {monkey.Trail}");
        }
    }
}
