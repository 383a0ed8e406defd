/*
 * Shows the one element of its model, with no offset, and can be clicked only while topmost and
 * off the match board.
 */
using BoardEngine;

namespace RuruVeze;

/// <summary>A single tile, on whichever board.</summary>
public sealed class RegularTileView : TileView
{
    public override void InitializeSprites(TileModel tile) => AddElement(tile.TileElements[0], Vector2.Zero, tile.IsTopmost);

    public override void RefreshVisuals(TileModel tile)
    {
        Elements[0].RefreshVisuals(tile.IsTopmost);
        EnableCollider(tile.IsTopmost && BoardId != Level.MatchBoard);
    }
}
