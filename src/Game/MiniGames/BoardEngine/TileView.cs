using RuruVeze;

namespace BoardEngine;

/// <summary>Where a tile lies in its layer.</summary>
public readonly record struct TileSettings(GridPosition Coordinates, float CellSize, GridPosition LayerDimensions, bool IsLayerCentered);

/// <summary>What lies in a cell: one element, or a stack of them. The topmost answers to the pointer.</summary>
public abstract class TileView : SceneComponent, ITakesHover
{
    // Lower rows lie in front, since a tile's side reaches into the row below.
    private const float RowDepth = 0.01f;

    private bool isLifted;

    public required HitArea Collider { get; init; }

    /// <summary>Off while the tile lies in the order of its board.</summary>
    public required Layer Sorting { get; init; }

    /// <summary>From the bottom up.</summary>
    public List<TileElementView> Elements { get; } = [];

    public int BoardId { get; private set; }

    public int LayerId { get; private set; }

    public GridPosition BoardPosition { get; private set; }

    public BoardCell Cell => new(BoardPosition.X, BoardPosition.Y, LayerId);

    /// <summary>Its place of rest in its parent.</summary>
    public Vector2 TargetPosition { get; set; }

    private TileElementView? Top => Elements.LastOrDefault();

    public abstract void InitializeSprites(TileModel tile);

    public abstract void RefreshVisuals(TileModel tile);

    public void InitializeTransform(TileSettings settings)
    {
        var (x, y) = BoardPosition = settings.Coordinates;
        var middle = settings.IsLayerCentered ? new Vector2(settings.LayerDimensions.X - 1, settings.LayerDimensions.Y - 1) / 2 : default;
        TargetPosition = new Vector2(x - middle.X, middle.Y - y) * settings.CellSize;
        Box.Depth = -y * RowDepth;
        Object.Name = $"Tile {x}, {y}";
    }

    public void ReParent(int boardId, int layerId, SceneObject parent)
    {
        (BoardId, LayerId) = (boardId, layerId);
        Object.MoveTo(parent);
    }

    /// <summary>A tile in the rack never takes clicks.</summary>
    public void EnableCollider(bool isEnabled) => Collider.Enabled = isEnabled && BoardId != Level.RackBoard;

    public void Tap() => Top?.NudgeElementDown();

    public void Select() => Top?.NudgeElementUp();

    public void Glow() => Top?.Glow();

    /// <summary>A tile that the tutorial has lifted goes back up there after each flight, until it is lowered.</summary>
    public void SetSortingOrder(AnimationTileLayer layer)
    {
        isLifted |= layer == AnimationTileLayer.Tutorial;
        Sorting.Level = layer == AnimationTileLayer.Rack ? Constants.RackTileLayerId : Constants.TutorialTileLayerId;
        Sorting.Enabled = isLifted || layer != AnimationTileLayer.Default;
    }

    public void Lower()
    {
        isLifted = false;
        Sorting.Enabled &= Sorting.Level == Constants.RackTileLayerId;
    }

    void ITakesHover.Entered() => Top?.Hover(true);

    void ITakesHover.Left() => Elements.ForEach(element => element.Hover(false));

    protected TileElementView AddElement(TileElementModel element, Vector2 place, bool isTopmost)
    {
        var view = TileProvider.GetTileElement(element.Id, Object);
        view.Initialize(place, isTopmost);
        Elements.Add(view);
        return view;
    }
}
