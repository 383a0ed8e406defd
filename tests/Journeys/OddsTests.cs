/*
 * Estimates the chance to win each round of the shipped journeys, for a casual and a good player,
 * and holds it against limits. Each map is judged twice, for a newcomer and for somebody further
 * on, by setting the shared user state before the odds are asked. The chances are also written
 * down for reading.
 */
using System.Text.Json;
using Base;
using Global;

namespace Journeys.Tests;

/// <summary>Leaves odds.txt beside the test's program: how often each round of each shipped journey is won.</summary>
public class OddsTests
{
    private const int Matches = 200;

    /// <summary>
    /// The settings may contain comments, on which the reader would otherwise throw.
    /// </summary>
    private static readonly JsonSerializerOptions AsSettings = new() { ReadCommentHandling = JsonCommentHandling.Skip };

    [Fact]
    public void Everybody_can_finish_every_journey_and_loses_on_the_way()
    {
        using var table = new QuickTable();
        var robin = table.Join(prepared: new Prepared { Level = 20 });
        robin.UntilEventsAreKnown();
        using var pages = new StreamWriter(Path.Combine(AppContext.BaseDirectory, "odds.txt"));
        foreach (var skill in new[] { Skill.Casual, Skill.Good })
        {
            var odds = new Odds(skill, Matches);
            odds.Remember();
            foreach (var (name, map) in ShippedMaps())
            {
                var first = In(map, level: 10, finished: 0);
                var later = In(map, level: 20, finished: 4);
                Assert.All(later, chance => Assert.InRange(chance, 0.3, 1));
                Assert.InRange(later[^1], 0.3, 0.7);

                // Of a map with nine rounds that is some twelve matches.
                Assert.InRange(Length(first) / first.Count, 1.05, 1.4);
                // A chance p takes 1 / p matches on average: 0.8 and 0.5 make 1.25 + 2 = 3.25, or
                // about 1.63 a round. Later journeys may not be shorter than the first.
                Assert.InRange(Length(later) / later.Count, Length(first) / first.Count, 1.8);

                void Print(string when, List<double> chances) => pages.WriteLine(
                    $"{skill.Name,-6} {when,-5} {name,-20} {Length(chances),4:F1} matches: {string.Join(' ', chances.Select(chance => $"{chance,5:P0}"))}");
                Print("first", first);
                Print("later", later);
            }

            List<double> In(MapEventConfiguration map, int level, int finished)
            {
                (UserStateUtil.Data.CurrentLevel, UserStateUtil.Data.TotalJourneysEventsCompleted) = (level, finished);
                // The list is filled before returning, while the state set above still holds. A
                // lazy query would be counted under whatever state came last.
                return [.. map.RoundConfigurations.SkipLast(1).Select(odds.Of)];
            }
        }
    }

    /// <summary>How many matches it takes on average.</summary>
    private static double Length(List<double> chances) => chances.Sum(chance => 1 / chance);

    private static IEnumerable<(string Name, MapEventConfiguration Map)> ShippedMaps() =>
        from name in Content.ReadJson<Dictionary<string, JsonElement>>("service/settings/journeys.json", AsSettings)!.Keys
        let map = ClientProperties.Get(name, new MapEventConfiguration())
        where map.EventGameType == EventGameType.Journey
        select (name, map);
}
