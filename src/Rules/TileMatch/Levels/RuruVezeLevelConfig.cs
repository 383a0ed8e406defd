namespace RuruVeze;

/// <summary>A level as it is stored.</summary>
public sealed record RuruVezeLevelConfig
{
    /// <summary>The number by which the play order names it.</summary>
    public int LevelIndex { get; init; }

    /// <summary>For testers.</summary>
    public string Name { get; init; } = "";

    public int RandomSeed { get; init; }

    /// <summary>The motifs lie as they are written; else they are dealt anew with <see cref="RandomSeed"/>.</summary>
    public bool FixedSeed { get; init; }

    /// <summary>How many kinds of tiles it has.</summary>
    public int TileMotifAmount { get; init; }

    /// <summary>The grid in which all layers are centred.</summary>
    public int GridRows { get; init; }

    public int GridColumns { get; init; }

    /// <summary>The bottom one first.</summary>
    public List<TileLayerConfig> TileLayers { get; init; } = [];

    public StackTileLayerConfig StackTiles { get; init; } = new();

    /// <summary>The motifs of all layers and then of all stacks, as this level's seed deals them.</summary>
    public List<int> GetShuffledMotifs() => ShuffleMotifs(
    [
        .. TileLayers.SelectMany(layer => layer.Tiles ?? [])
            .Concat(StackTiles.StackTiles.SelectMany(stack => stack.Tiles))
            .Where(motif => motif != 0),
    ]);

    /// <summary>Shuffles the list itself.</summary>
    public List<int> ShuffleMotifs(List<int> motifs)
    {
        var random = new SubtractiveRandom(RandomSeed);
        for (var left = motifs.Count; left > 1; left--)
        {
            var drawn = random.Next(left);
            (motifs[drawn], motifs[left - 1]) = (motifs[left - 1], motifs[drawn]);
        }

        return motifs;
    }
}

public sealed record TileLayerConfig
{
    public int Rows { get; init; }

    public int Cols { get; init; }

    /// <summary>How much of an offset makes one cell.</summary>
    public float TileSize { get; init; }

    public float OffsetX { get; init; }

    public float OffsetY { get; init; }

    /// <summary>Motifs row by row from the top; 0 is an empty cell.</summary>
    public List<int>? Tiles { get; init; }
}

public sealed record StackTileLayerConfig
{
    public int Rows { get; init; }

    public int Cols { get; init; }

    /// <summary>Row by row.</summary>
    public List<StackTileItem> StackTiles { get; init; } = [];
}

/// <summary>The motifs of a stack from the bottom up; none is an empty cell.</summary>
public sealed record StackTileItem(List<int> Tiles);
