using RuruVeze;

namespace TileLevels;

/// <summary>Where the tiles of a level lie: layers on an outline, each on the gaps of the one below, and stacks.</summary>
internal sealed class Heap
{
    private const int MostLayers = 6;

    private readonly List<bool[,]> layers = [];
    private readonly int[] stacks;

    /// <summary>Builds up to about that many tiles; fewer where the outline carries no more.</summary>
    public Heap(string outline, int tiles, int[] stackHeights, SubtractiveRandom random)
    {
        stacks = stackHeights;
        var rows = outline.Split(' ');
        layers.Add(new bool[rows[0].Length, rows.Length]);
        foreach (var (x, y) in CellsOf(layers[0]))
        {
            layers[0][x, y] = rows[y][x] == '#';
        }

        while (Count < tiles && layers.Count < MostLayers && AddLayer(tiles - Count, random))
        {
        }
    }

    public int Count => layers.Sum(layer => layer.Cast<bool>().Count(lies => lies)) + stacks.Sum();

    /// <summary>The level, with as many trios of each kind as of the others, give or take one.</summary>
    public RuruVezeLevelConfig Deal(int kinds, int seed)
    {
        var dealt = 0;
        return new RuruVezeLevelConfig
        {
            RandomSeed = seed,
            TileMotifAmount = kinds,
            GridColumns = layers[0].GetLength(0),
            GridRows = layers[0].GetLength(1),
            TileLayers = layers.ConvertAll(layer => new TileLayerConfig
            {
                Cols = layer.GetLength(0),
                Rows = layer.GetLength(1),
                Tiles = [.. CellsOf(layer).Select(cell => layer[cell.X, cell.Y] ? NextMotif() : 0)],
            }),
            StackTiles = new StackTileLayerConfig
            {
                Cols = stacks.Length,
                Rows = Math.Min(1, stacks.Length),
                StackTiles = [.. stacks.Select(height => new StackTileItem([.. Enumerable.Range(0, height).Select(_ => NextMotif())]))],
            },
        };

        int NextMotif() => dealt++ / Level.Trio % kinds + 1;
    }

    private static IEnumerable<(int X, int Y)> CellsOf(bool[,] layer) =>
        from y in Enumerable.Range(0, layer.GetLength(1)) from x in Enumerable.Range(0, layer.GetLength(0)) select (x, y);

    /// <summary>A tile needs three of the four below it, and has its twin on the other side.</summary>
    private bool AddLayer(int most, SubtractiveRandom random)
    {
        var below = layers[^1];
        var step = layers.Count % 2 == 1 ? -1 : 1;
        var (width, height) = (below.GetLength(0) + step, below.GetLength(1) + step);
        var layer = new bool[width, height];
        var carried = CellsOf(layer).Where(cell => cell.X * 2 < width && Carriers(cell.X, cell.Y) >= 3).OrderBy(_ => random.Next()).ToList();
        var share = 70 + random.Next(31);
        foreach (var (x, y) in carried.Take(Math.Min((most + 1) / 2, (carried.Count * share + 99) / 100)))
        {
            layer[x, y] = layer[width - 1 - x, y] = true;
        }

        if (carried.Count > 0)
        {
            layers.Add(layer);
        }

        return carried.Count > 0;

        int Carriers(int x, int y) => new[] { (x, y), (x - step, y), (x, y - step), (x - step, y - step) }.Count(Lies);

        bool Lies((int X, int Y) cell) =>
            cell is { X: >= 0, Y: >= 0 } && cell.X < below.GetLength(0) && cell.Y < below.GetLength(1) && below[cell.X, cell.Y];
    }
}
