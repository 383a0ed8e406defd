/*
 * Finds levels by trial and error. MakeAll asks Make for one level per step of difficulty, in
 * parallel. Make has PileUp lay a heap, deals motifs onto it and keeps the result once
 * CasualPlayer loses about as often as wanted and Solver can clear it. Each miss moves the number
 * of kinds by one and lays a new heap. The finished levels are sorted by measured hardness and
 * numbered after the lessons.
 */
using RuruVeze;

namespace TileLevels;

/// <summary>Makes all levels, the same ones at every run: the lessons, then ever larger heaps that are ever harder.</summary>
internal static class Generator
{
    public const int Chapters = 3;
    public const int LevelsInChapter = 30;

    private const int MostKinds = 20;
    private const double HardestLevel = 0.66;
    private const double Tolerance = 0.02;
    private const int QuickGames = 25;

    public static List<RuruVezeLevelConfig> MakeAll()
    {
        var count = Chapters * LevelsInChapter - Lessons.All.Length;
        var made = Enumerable.Range(0, count).AsParallel().AsOrdered()
            .Select(number => Make(number, number / (count - 1.0)))
            .ToList()
            .OrderBy(level => level.Hardness)
            .Select(level => level.Config);
        return [.. Lessons.All.Concat(made).Select((level, i) => level with { LevelIndex = i + 1 })];
    }

    /// <param name="way">How far through the game it comes, 0 to 1.</param>
    private static (RuruVezeLevelConfig Config, double Hardness) Make(int number, double way)
    {
        // Seeding by number keeps each level independent of the order in which the threads run.
        var random = new SubtractiveRandom(1000 + number);
        // Runs from aim 0 with 33 tiles at the start to aim 0.66 with 108 tiles at the end.
        var (aim, tiles) = (HardestLevel * Math.Pow(way, 1.2), (int)(33 + 75 * Math.Pow(way, 0.75)));
        var (kinds, mostKinds) = ((int)(6 + 8 * way), (int)Math.Min(MostKinds, 8 + 16 * way));
        for (var tries = 0; ; tries++)
        {
            var (name, heap) = PileUp(number * 7 + tries / 40, tiles, random);
            kinds = Math.Clamp(kinds, 4, Math.Min(mostKinds, heap.Count * 2 / 9));
            var config = heap.Deal(kinds, random.Next(100_000)) with { Name = name };
            var level = LevelLoader.Load(config)!;
            var hardness = CasualPlayer.Hardness(level, QuickGames);
            // 25 games weed out clear misses before 300 are spent. At aim 0 the margin is 0.004,
            // so one loss in 300 (0.0033) passes and two don't. The finer figure then also steers
            // the kinds below.
            if (Math.Abs(hardness - aim) < 0.15
                && Math.Abs((hardness = CasualPlayer.Hardness(level)) - aim) <= Math.Min(Tolerance, 0.004 + aim / 5)
                && Solver.Solve(level) != null)
            {
                return (config, hardness);
            }

            // More kinds fill the rack sooner.
            kinds += hardness < aim ? 1 : -1;
        }
    }

    private static (string Name, Heap Heap) PileUp(int turn, int tiles, SubtractiveRandom random)
    {
        var fitting = Array.FindAll(Outlines.All, outline => outline.Rows.Count('#') is var size && size >= tiles * 0.34 && size <= tiles * 0.62);
        for (var tries = 0; ; tries++)
        {
            var (name, rows) = fitting[(turn + tries / 20) % fitting.Length];
            var hasStacks = rows.Count(' ') < Outlines.MostRowsWithStacks && random.Next(3) > 0;
            var (outer, inner) = (2 + random.Next(2) + tiles / 30, 2 + random.Next(3) + tiles / 40);
            int[] stacks = !hasStacks ? [] : tiles < 55 ? [outer, 0, outer] : [outer, 0, inner, 0, outer];
            var heap = new Heap(rows, tiles, stacks, random);
            // Tiles leave the rack only in threes, so any other count could not be cleared.
            if (heap.Count % Level.Trio == 0 && heap.Count >= tiles * 0.85)
            {
                return (name, heap);
            }
        }
    }
}
