/*
 * Builds a LayerView for each layer of the model and passes work on to the one that a cell or tile
 * names. A tile's cell changes at once and its flight follows: Exchange and DestroyTile start that
 * flight themselves, while after AddTile the caller does, through MoveTileToTarget.
 */
using RuruVeze;

namespace BoardEngine;

/// <summary>Shows a board around the middle of its object: one child a layer.</summary>
public class BoardView : SceneComponent
{
    private readonly List<LayerView> layers = [];

    /// <summary>From one tile to the next.</summary>
    public float CellSize { get; init; } = Constants.Cell;

    protected TileAnimationSystem Animations { get; private set; } = null!;

    public void Initialize(BoardModel model, TileAnimationSystem animations)
    {
        Animations = animations;
        foreach (var layer in model.Layers)
        {
            var view = new LayerView();
            // The view needs its object before Initialize, which places that object and hangs the
            // tiles in it.
            Object.Add(new SceneObject($"Layer {layer.Id}", Box.Sized(0, 0)) { view });
            view.Initialize(layer, CellSize);
            layers.Add(view);
        }
    }

    /// <summary>
    /// An unknown layer gives null, but the position must lie within the layer's grid.
    /// </summary>
    public TileView? GetTileView(BoardCell cell) => layers.ElementAtOrDefault(cell.Layer)?.GetTileView(cell.Position);

    public List<TileView> GetTileViews() => [.. layers.SelectMany(layer => layer.GetAllTileViews())];

    public List<TileElementView> GetTileElementViews() => [.. GetTileViews().SelectMany(tile => tile.Elements)];

    public void RefreshBoardView() => layers.ForEach(layer => layer.RefreshVisuals());

    public void AddTile(TileView tile, BoardCell cell)
    {
        if (GetTileView(cell) == null)
        {
            layers[cell.Layer].AddTile(tile, cell.Position);
        }
    }

    /// <summary>
    /// LayerId is the layer's Id and serves as an index here, so ids must run 0, 1, 2 in the order
    /// of the model's layers.
    /// </summary>
    public void RemoveTile(TileView tile) => layers[tile.LayerId].RemoveTile(tile);

    /// <summary>The tile vanishes where it belongs, in a puff of blossoms.</summary>
    public virtual void DestroyTile(TileView tile)
    {
        // The cell is free from here on, though the tile keeps its parent and target for the
        // effect and the flight below.
        RemoveTile(tile);
        TileDestroyFx.Make(tile.Object.Parent!, tile.TargetPosition).Initialise();
        tile.Glow();
        MoveTileToTarget(tile, RuruVezeAnimationType.RackTileDestroy, tile.Object.Destroy);
    }

    public virtual void SwapTiles(BoardCell one, BoardCell other) => Exchange(one, other, RuruVezeAnimationType.RackShuffle);

    public void SwapShuffleTiles(BoardCell one, BoardCell other) => Exchange(one, other, RuruVezeAnimationType.ShuffleRegularBoard);

    public void MoveTileToTarget(TileView tile, RuruVezeAnimationType kind, Action? landed = null, float wait = 0) =>
        Animations.AnimateTileToTarget(tile, tile.TargetPosition, kind, landed, wait);

    public void ReplayInPlace(TileElementView element, RuruVezeAnimationType kind) =>
        Animations.AnimateTileElementToTarget(element, element.Position, kind);

    public bool IsMoving(TileView tile) => Animations.IsMoving(tile);

    public void Dispose() => layers.DestroyAll();

    protected void Exchange(BoardCell one, BoardCell other, RuruVezeAnimationType kind, float wait = 0)
    {
        // Closing the rack's gaps also swaps tiles with their own cell, which must not start a
        // flight.
        if (one == other)
        {
            return;
        }

        // Both views are read before either cell is written, or the second would be lost. With a
        // tile in column 2 and none in column 3, column 3 gets the tile and column 2 gets null.
        var (first, second) = (GetTileView(one), GetTileView(other));
        foreach (var (tile, cell) in new[] { (first, other), (second, one) })
        {
            layers[cell.Layer].ReplaceTile(cell.Position, tile);
            if (tile != null)
            {
                // ReplaceTile has just set the new target, which this flight reads.
                MoveTileToTarget(tile, kind, wait: wait);
            }
        }
    }
}
