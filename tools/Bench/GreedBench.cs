/*
 * Shows whether the service's budgets shield one player from another's flood. Measure founds a
 * town, times an honest player's writes alone and again while thirty lanes send heavy requests
 * from a second account, and returns the ratio. Run does this without budgets and then with them,
 * and puts both ratios into one line; 1.0 would mean that the flood costs the honest player
 * nothing.
 */
using System.Diagnostics;
using System.Globalization;
using Base;
using MorlenConnector;

namespace Bench;

/// <summary>How long a player's write waits while another account sends the heaviest ones as fast as it can.</summary>
public static class GreedBench
{
    private const int Lanes = 30;

    private static readonly TimeSpan Writing = TimeSpan.FromSeconds(4);
    private static readonly string[] Languages = ["global", "en", "sv", "fr", "de", "it", "es", "da", "no", "nl"];

    public static IEnumerable<string> Run()
    {
        using var world = new World().Enter();
        // Result waits for the first measurement to end before the second starts, so the two towns
        // don't compete.
        var (without, with) = (Measure(keepsBudgets: false).Result, Measure(keepsBudgets: true).Result);
        return [string.Create(
            CultureInfo.InvariantCulture, $"a write beside a greedy account against one alone: {with:0.0} ({without:0.0} without budgets)")];
    }

    private static async Task<double> Measure(bool keepsBudgets)
    {
        await using var town = await Town.Found(1000, keepsBudgets);
        var (honest, greedy) = (await town.Join(), await town.Join());
        // This round isn't kept: it takes the costs of the first requests away from the one that
        // counts.
        await Write(honest);
        var alone = await Write(honest);
        var isOver = false;
        var flood = Enumerable.Range(0, Lanes).Select(_ => Task.Run(async () =>
        {
            // The lanes run on other threads, so the flag is read and written with Volatile to
            // make sure that they see it change.
            while (!Volatile.Read(ref isOver))
            {
                await greedy.Ask(Heaviest());
            }
        })).ToList();
        var beside = await Write(honest);
        Volatile.Write(ref isOver, true);
        await Task.WhenAll(flood);
        return beside / alone;
    }

    private static async Task<double> Write(BenchClient player)
    {
        var times = new List<double>();
        // Writes for four seconds, one at a time with a short pause between, and gives the median,
        // which a few outliers hardly move.
        for (var watch = Stopwatch.StartNew(); watch.Elapsed < Writing;)
        {
            times.Add(await GrowthBench.Time(() => player.Ask(GrowthBench.Save())));
            await Task.Delay(10);
        }

        return GrowthBench.Median(times);
    }

    /// <summary>
    /// Ten rivals in ten languages make 100 updates in a single request.
    /// </summary>
    private static RequestUpdateStatistics Heaviest() => new()
    {
        statisticUpdates =
        [
            .. from rival in Enumerable.Range(1, 10)
               from language in Languages
               select new UpdateStatisticEntry { name = $"rival_wins:{language}", value = 1, rivalType = "user", rivalId = $"{rival}" },
        ],
    };
}
