using System.Numerics;

namespace BoardEngine;

/// <summary>Layers of tiles, from the bottom up. A tile is free when no higher one lies on any of its corners.</summary>
public sealed class BoardModel : IDisposable
{
    // A little less than half a cell, so that neighbours that only touch don't count.
    private const float Half = 0.49f;
    private static readonly Vector2[] Corners = [new(-Half, Half), new(Half, Half), new(-Half, -Half), new(Half, -Half)];

    public BoardModel(int id, List<LayerModel> layers)
    {
        (Id, Layers, Width, Height) = (id, layers, layers[0].Width, layers[0].Height);
        RecalculateTopmostTiles();
    }

    /// <param name="tileType">With one, every cell gets a tile of it that has no elements yet.</param>
    public BoardModel(int id, GridPosition dimensions, int numberOfLayers, bool isCentered, TileTypeBase? tileType = null)
    {
        (Id, Width, Height) = (id, dimensions.X, dimensions.Y);
        Layers = [.. Enumerable.Range(0, numberOfLayers).Select(layer => new LayerModel(layer, id, dimensions, Vector2.Zero, isCentered))];
        foreach (var layer in tileType == null ? [] : Layers)
        {
            foreach (var cell in layer.Cells)
            {
                layer.AddTile(new TileModel(tileType!, [], layer.Id, id), cell);
            }
        }
    }

    public int Id { get; }

    public int Width { get; }

    public int Height { get; }

    public List<LayerModel> Layers { get; }

    public TileModel? GetTile(int x, int y, int layerIndex) => Layers.ElementAtOrDefault(layerIndex)?.GetTile(new(x, y));

    public TileModel? GetTile(BoardCell cell) => GetTile(cell.X, cell.Y, cell.Layer);

    /// <summary>Layer by layer from the bottom, in each column by column.</summary>
    public List<TileModel> GetTiles() => [.. Layers.SelectMany(layer => layer.Tiles.OfType<TileModel>())];

    /// <summary>False when the cell is taken, or is none of this board.</summary>
    public bool AddTile(TileModel tile, BoardCell cell)
    {
        if (Layers.ElementAtOrDefault(cell.Layer)?.AddTile(tile, cell.Position) != true)
        {
            return false;
        }

        tile.Reparent(Id, cell.Layer);
        return true;
    }

    /// <summary>False when the tile doesn't lie on this board; another one in its cell stays.</summary>
    public bool RemoveTile(TileModel tile) => GetTile(tile.Cell) == tile && Layers[tile.LayerId].RemoveTile(tile);

    public bool DestroyTile(TileModel tile) => RemoveTile(tile);

    /// <summary>Either cell may be empty.</summary>
    public void SwapTiles(BoardCell one, BoardCell other)
    {
        var first = Layers[one.Layer].RemoveTile(one.Position);
        if (Layers[other.Layer].RemoveTile(other.Position) is { } second)
        {
            AddTile(second, one);
        }

        if (first != null)
        {
            AddTile(first, other);
        }
    }

    public bool IsTopmostTile(GridPosition position, int layerIndex)
    {
        var middle = new Vector2(position.X, position.Y) + Layers[layerIndex].GlobalOffset;
        return !Layers.Skip(layerIndex + 1).Any(above => Corners.Any(corner =>
            above.TileExistsAtPosition(Nearest(middle + corner - above.GlobalOffset))));
    }

    public void RecalculateTopmostTiles()
    {
        foreach (var layer in Layers)
        {
            foreach (var cell in layer.Cells.Where(layer.TileExistsAtPosition))
            {
                layer.SetTileIsTopmost(cell, IsTopmostTile(cell, layer.Id));
            }
        }
    }

    public void Dispose() => Layers.Clear();

    private static GridPosition Nearest(Vector2 place) => new((int)MathF.Round(place.X), (int)MathF.Round(place.Y));
}
