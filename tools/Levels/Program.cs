/*
 * Command line entry for making and checking the level file. With "build", Generator's levels are
 * first written to it; both commands then read the file back and pass it to Check, so a fresh
 * build is tested as it was saved. The exit code is 0 if all levels were solved, 1 if not and 2
 * for wrong arguments.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Base;
using RuruVeze;

namespace TileLevels;

internal static class Program
{
    /// <summary>
    /// Leaves out zeros, nulls and false, which come back as defaults only while the config's
    /// properties have no other initial value.
    /// </summary>
    private static readonly JsonSerializerOptions Lean = new() { DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault };

    private static int Main(string[] args)
    {
        if (args is not (["build"] or ["check"]))
        {
            Console.Error.WriteLine("build: makes the tile-match levels anew. check: solves and measures those that are there.");
            return 2;
        }

        var file = Path.Combine(Content.Folder, LevelLibrary.FileName);
        if (args is ["build"])
        {
            // One level to a line, so a changed level shows as one changed line.
            var lines = Generator.MakeAll().Select(level => "  " + JsonSerializer.Serialize(level, Lean));
            File.WriteAllText(file, $"{{\"Levels\": [\n{string.Join(",\n", lines)}\n]}}\n");
        }

        return Check(JsonSerializer.Deserialize<LevelLibrary>(File.ReadAllText(file))!.Levels) ? 0 : 1;
    }

    private static bool Check(List<RuruVezeLevelConfig> configs)
    {
        Console.WriteLine($"Hardness: how many of {CasualPlayer.Games} games a casual player loses without boosters.");
        Console.WriteLine("level  name             tiles  kinds  layers  hardness  solved");
        var allSolved = true;
        foreach (var config in configs)
        {
            var level = LevelLoader.Load(config)!;
            var isSolved = Solver.Solve(level) != null;
            // Goes on after a failure, so that the table lists every level.
            allSolved &= isSolved;
            Console.WriteLine($"{config.LevelIndex,5}  {config.Name,-15}  {config.GetShuffledMotifs().Count,5}  {config.TileMotifAmount,5}"
                + $"  {config.TileLayers.Count,6}  {CasualPlayer.Hardness(level),8:P1}  {(isSolved ? "yes" : "NO")}");
        }

        return allSolved;
    }
}
