using System.Numerics;

namespace BoardEngine;

/// <summary>A grid of tiles. Cells outside of it are empty, and stay so.</summary>
public sealed class LayerModel(int id, int boardId, GridPosition dimensions, Vector2 offset, bool isCentered)
{
    private readonly Vector2 centerOffset;

    /// <param name="tiles">Row by row.</param>
    public LayerModel(
        int id, int boardId, GridPosition boardDimensions, IReadOnlyList<TileModel?> tiles, GridPosition dimensions, Vector2 offset, bool isCentered)
        : this(id, boardId, dimensions, offset, isCentered)
    {
        centerOffset = isCentered ? new Vector2(boardDimensions.X - Width, boardDimensions.Y - Height) / 2 : Vector2.Zero;
        foreach (var cell in Cells)
        {
            if (tiles[cell.X + Width * cell.Y] is { } tile)
            {
                AddTile(tile, cell);
            }
        }
    }

    /// <summary>Its place among the board's layers, from the bottom.</summary>
    public int Id => id;

    public int BoardId { get; set; } = boardId;

    public int Width => dimensions.X;

    public int Height => dimensions.Y;

    /// <summary>In cells.</summary>
    public Vector2 Offset => offset;

    public bool IsCentered => isCentered;

    /// <summary>Where its first cell lies on the board. Half cells let a tile rest on four others.</summary>
    public Vector2 GlobalOffset => centerOffset + Offset;

    public TileModel?[,] Tiles { get; } = new TileModel?[dimensions.X, dimensions.Y];

    /// <summary>Column by column.</summary>
    public IEnumerable<GridPosition> Cells =>
        from x in Enumerable.Range(0, Width) from y in Enumerable.Range(0, Height) select new GridPosition(x, y);

    public TileModel? GetTile(GridPosition position) => Contains(position) ? Tiles[position.X, position.Y] : null;

    public bool TileExistsAtPosition(GridPosition position) => GetTile(position) != null;

    /// <summary>False when the cell is taken.</summary>
    public bool AddTile(TileModel tile, GridPosition position)
    {
        if (!Contains(position) || TileExistsAtPosition(position))
        {
            return false;
        }

        Tiles[position.X, position.Y] = tile;
        tile.Position = position;
        return true;
    }

    public TileModel? RemoveTile(GridPosition position)
    {
        var tile = GetTile(position);
        if (tile != null)
        {
            Tiles[position.X, position.Y] = null;
        }

        return tile;
    }

    public bool RemoveTile(TileModel tile) => DestroyTile(tile.Position);

    public bool DestroyTile(GridPosition position) => RemoveTile(position) != null;

    public void SetTileIsTopmost(GridPosition position, bool isTopmost) => GetTile(position)?.IsTopmost = isTopmost;

    private bool Contains(GridPosition position) => position.X >= 0 && position.X < Width && position.Y >= 0 && position.Y < Height;
}
