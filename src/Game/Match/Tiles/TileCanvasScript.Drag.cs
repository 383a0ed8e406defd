namespace MatchMain;

/// <summary>Takes a held tile into the rack, out of it and along it.</summary>
public sealed partial class TileCanvasScript
{
    // A tile that is let go just above its place still needs a moment to lie down.
    private const float LeastDrop = 0.12f;

    private readonly List<TileSprite> dragSprites = [];
    private TileSprite? held;
    private int dragTileIndex;
    private float gap;

    /// <summary>Below this height a held tile belongs to the tray.</summary>
    private float rackReach;

    internal void TileBeginDrag(TileSprite sprite)
    {
        MatchScreen.getInstance().DragBegin();
        held = sprite;
        AudioManager.instance?.PlaySound("TileLift");
        ResetDragSprites();
    }

    internal void TileDrag(TileSprite sprite)
    {
        var hasOrderChanged = !sprite.tileData.IsWildcard && ChangeSides(sprite);
        if (dragTileIndex >= 0)
        {
            // A quick hand may leave the rack's last place behind at once.
            var places = rackPlaces[dragSprites.Count];
            var index = Array.FindIndex(places, place => place.Position.X + gap * 0.5f > sprite.Box.X);
            index = index < 0 ? places.Length - 1 : index;
            if (index != dragTileIndex)
            {
                dragSprites.RemoveAt(dragTileIndex);
                dragSprites.Insert(index, sprite);
                dragTileIndex = index;
                hasOrderChanged = true;
            }
        }

        if (hasOrderChanged)
        {
            MoveRackApart();
        }
    }

    internal void TileEndDrag(TileSprite sprite)
    {
        held = null;
        var isInTray = sprite.tileData.location == TileData.Location.tray;
        var place = isInTray ? trayPlaces[sprite.tileData.trayPos] : RackPlace(dragTileIndex, dragSprites.Count);
        AudioManager.instance?.PlaySound(isInTray ? "RemoveFromRack" : "AddToRack");
        var seconds = LayoutUtil.GetDuration(sprite.Box.Position, place.Position, FlightSpeed);
        var order = dragSprites.ToList();
        sprite.GlideTo(place, Math.Max(LeastDrop, seconds))
            .Then(() => MatchScreen.getInstance().DragComplete([.. order.Select(other => other.tileData)]));
    }

    /// <summary>What began as a drag was a click: everything lies as before.</summary>
    internal void TileSlipped()
    {
        held = null;
        MatchScreen.getInstance().DragComplete(Match.GetRackTiles());
    }

    /// <summary>Ends a drag that has lost its sense, as when the round ends meanwhile.</summary>
    private void DropHeldTile()
    {
        held?.EndDrag();
        held = null;
    }

    /// <summary>Tells the controller when the held tile enters or leaves the rack. An eighth tile never enters.</summary>
    private bool ChangeSides(TileSprite sprite)
    {
        var tile = sprite.tileData;
        var isOverRack = sprite.Box.Y > rackReach;
        if (isOverRack && tile.location == TileData.Location.tray && RackCount < RackSize)
        {
            MatchScreen.getInstance().DragEnterRack(tile);
        }
        else if (!isOverRack && tile.location == TileData.Location.rack)
        {
            MatchScreen.getInstance().DragExitRack(tile);
        }
        else
        {
            return false;
        }

        ResetDragSprites();
        return true;
    }

    private void ResetDragSprites()
    {
        dragSprites.Clear();
        dragSprites.AddRange(RackSprites());
        dragTileIndex = held == null ? -1 : dragSprites.IndexOf(held);
    }

    private void MoveRackApart()
    {
        for (var i = 0; i < dragSprites.Count; i++)
        {
            if (dragSprites[i] != held)
            {
                dragSprites[i].GlideTo(RackPlace(i, dragSprites.Count), MakingRoom);
            }
        }
    }
}
