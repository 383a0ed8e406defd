namespace Global;

/// <summary>One row of the score card, from left to right.</summary>
public sealed class BoardRow
{
    public List<TileType> TileTypes { get; set; } = [];

    /// <summary>Collectible items on each square.</summary>
    public int[]? Collectibles { get; set; }

    public BoardRow Copy() => new() { TileTypes = [.. TileTypes], Collectibles = Collectibles?.ToArray() };
}
