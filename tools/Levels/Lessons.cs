/*
 * Turns small text drawings into level configs. Lay reads each layer as rows parted by spaces and
 * each stack as one string, and Motifs turns their characters into motif numbers. Grid size and
 * number of kinds follow from the drawing.
 */
using RuruVeze;

namespace TileLevels;

/// <summary>The first levels, laid by hand. The tutorial names their tiles by place, so change both together.</summary>
internal static class Lessons
{
    public static readonly RuruVezeLevelConfig[] All =
    [
        Lay("Three of a kind", ["2..3..2 ..111.. 3..2..3"]),
        Lay("Covered tiles", ["12..31 23..24 ..14.. ..43..", "5...5 ..... ..5.."]),
        Lay("Stacks", [".123. 41.32 .314.", "2..1 .32."], stacks: ["1445", "", "23345", "", "2145"]),
        Lay("Match", [".1234. 561234 561234 .5656.", ".243. 1.4.5 26.13", "...... .2346. ..15.. ......"]),
    ];

    private static RuruVezeLevelConfig Lay(string name, string[] layers, string[]? stacks = null)
    {
        // Cols comes from the first row alone, so all rows of a layer must be equally long for the
        // flat tile list to fit.
        var laid = layers.Select(layer => layer.Split(' ')).Select(rows => new TileLayerConfig
        {
            Cols = rows[0].Length,
            Rows = rows.Length,
            Tiles = Motifs(string.Concat(rows)),
        }).ToList();
        var piled = (stacks ?? []).Select(stack => new StackTileItem(Motifs(stack))).ToList();
        return new RuruVezeLevelConfig
        {
            Name = name,
            FixedSeed = true,
            TileMotifAmount = laid.Max(layer => layer.Tiles!.Max()),
            GridColumns = laid[0].Cols,
            GridRows = laid[0].Rows,
            TileLayers = laid,
            StackTiles = new() { Cols = piled.Count, Rows = Math.Min(1, piled.Count), StackTiles = piled },
        };
    }

    /// <summary>
    /// A dot is a gap, stored as 0: "2..3" gives 2, 0, 0, 3. An empty string gives an empty stack,
    /// which still takes up a column.
    /// </summary>
    private static List<int> Motifs(string digits) => [.. digits.Select(digit => digit == '.' ? 0 : digit - '0')];
}
