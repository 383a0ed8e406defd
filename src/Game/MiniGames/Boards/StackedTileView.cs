using BoardEngine;

namespace RuruVeze;

/// <summary>A stack. A tile that flies to it is in its model at once, and becomes one of its elements as it lands.</summary>
public sealed class StackedTileView : TileView
{
    public const float Rise = 10.5f;

    private readonly List<TileView> arriving = [];

    public bool AwaitsTile => arriving.Count > 0;

    /// <summary>The place of the next element.</summary>
    public Vector2 LocalTargetPosition => PlaceOf(Elements.Count + arriving.Count);

    /// <summary>Shows the stack as its model has it. Flights to it end here.</summary>
    public override void InitializeSprites(TileModel tile)
    {
        arriving.DestroyAll();
        Elements.DestroyAll();
        foreach (var (i, element) in tile.TileElements.Index())
        {
            AddElement(element, PlaceOf(i), isTopmost: i == tile.TileElements.Count - 1).Tile.HasShadow = i == 0;
        }

        RefreshVisuals(tile);
    }

    public override void RefreshVisuals(TileModel tile)
    {
        Elements.ForEach(element => element.RefreshVisuals(element == Elements[^1]));
        Collider.Box.Position = PlaceOf(Elements.Count - 1);
        EnableCollider(Elements.Count > 0);
    }

    public void Expect(TileView tile)
    {
        tile.ReParent(BoardId, LayerId, Object);
        tile.TargetPosition = LocalTargetPosition;
        tile.EnableCollider(false);
        arriving.Add(tile);
    }

    /// <summary>The top element leaves as a tile of its own.</summary>
    public TileView DetachTop(TileModel taken)
    {
        var top = Elements[^1];
        var detached = TileProvider.GetTile(TileType.Regular, Object);
        detached.InitializeSprites(taken);
        detached.EnableCollider(false);
        detached.Box.Position = top.Position;
        Elements.Remove(top);
        top.Object.Destroy();
        return detached;
    }

    private static Vector2 PlaceOf(int element) => new(0, element * Rise);
}
