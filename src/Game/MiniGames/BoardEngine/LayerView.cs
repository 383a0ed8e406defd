/*
 * Keeps the views of one layer in a grid indexed by column and row. Initialize fills it from the
 * model; later AddTile, RemoveTile and ReplaceTile change it, without starting a flight or
 * destroying an object.
 */
namespace BoardEngine;

/// <summary>The tiles of one layer. A cell has a view exactly when the model has a tile there.</summary>
public sealed class LayerView : SceneComponent
{
    private const float Rise = 4;

    private LayerModel model = null!;
    private TileView?[,] tiles = null!;
    private float cellSize;

    public void Initialize(LayerModel layer, float cell)
    {
        (model, cellSize, tiles) = (layer, cell, new TileView?[layer.Width, layer.Height]);
        // Rows count downwards while y points up, hence the minus. Layer 2 with offset (1, 1) and
        // cells of 88 lies at (88, 2 * 4 - 88) = (88, -80).
        Box.Position = new Vector2(layer.Offset.X * cell, layer.Id * Rise - layer.Offset.Y * cell);
        Box.Depth = -layer.Id;
        foreach (var tile in layer.Tiles.OfType<TileModel>())
        {
            var view = TileProvider.GetTile(tile.Type, Object);
            view.InitializeSprites(tile);
            AddTile(view, tile.Position);
            // AddTile sets just the target, and no flight brings a new tile there.
            view.Box.Position = view.TargetPosition;
        }
    }

    public IEnumerable<TileView> GetAllTileViews() => tiles.OfType<TileView>();

    public TileView? GetTileView(GridPosition position) => tiles[position.X, position.Y];

    public void RefreshVisuals()
    {
        foreach (var view in GetAllTileViews())
        {
            // The model must have a tile here, so don't refresh between its change and the view's.
            view.RefreshVisuals(model.GetTile(view.BoardPosition)!);
        }
    }

    /// <summary>The tile stays where it is seen, until somebody moves it to its target.</summary>
    public void AddTile(TileView tile, GridPosition position)
    {
        tile.ReParent(model.BoardId, model.Id, Object);
        tile.InitializeTransform(new TileSettings(position, cellSize, new(model.Width, model.Height), model.IsCentered));
        tiles[position.X, position.Y] = tile;
    }

    public bool RemoveTile(TileView tile)
    {
        // A tile that has already left can't clear the cell of its successor.
        if (GetTileView(tile.BoardPosition) != tile)
        {
            return false;
        }

        tile.EnableCollider(false);
        ReplaceTile(tile.BoardPosition, null);
        return true;
    }

    public void ReplaceTile(GridPosition position, TileView? replacement)
    {
        // The former view keeps its object and ids, so the caller must place or dispose of it.
        tiles[position.X, position.Y] = null;
        if (replacement != null)
        {
            AddTile(replacement, position);
        }
    }
}
