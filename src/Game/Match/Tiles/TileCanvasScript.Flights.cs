namespace MatchMain;

/// <summary>Flies tiles between tray and rack.</summary>
public sealed partial class TileCanvasScript
{
    private const float FlightSpeed = 1500;
    private const float MakingRoom = 0.2f;
    private const float ShuffleTime = 0.35f;

    /// <summary>To be called before the model puts the wildcard into the rack.</summary>
    public TileSprite AddWildCardSprite(TileData wildcard)
    {
        var count = RackCount;
        var sprite = CreateTile(wildcard);
        wildCardSprite = sprite;

        var button = Find.Tag(TutorialTerms.TAG_AREA_WILDCARD_BUTTON);
        sprite.PlaceAt(RackPlace(0, 1) with { Position = button?.Box.CanvasPosition ?? Bag.Mouth });
        Fly(sprite, RackPlace(count, count + 1));
        MakeRoom(count, count + 1);
        return sprite;
    }

    /// <summary>To be called before the model moves the tile. Returns the seconds of its flight.</summary>
    public float AnimateToRack(TileData tile)
    {
        var count = RackCount;
        var seconds = SpriteOf(tile) is { } sprite ? Fly(sprite, RackPlace(count, count + 1)) : 0;
        MakeRoom(count, count + 1);
        return seconds;
    }

    /// <summary>To be called after the model moved the tile. Returns the seconds of its flight.</summary>
    public float AnimateFromRack(TileData tile, bool nudgeRemaining)
    {
        var seconds = SpriteOf(tile) is { } sprite ? Fly(sprite, trayPlaces[tile.trayPos]) : 0;
        if (nudgeRemaining)
        {
            MakeRoom(RackCount, RackCount);
        }

        return seconds;
    }

    /// <summary>Moves the tray's tiles to their new places, in the seconds returned.</summary>
    public float ShuffleTiles()
    {
        // Tray positions have changed hands already.
        var sprites = TileSprites.OfType<TileSprite>().ToList();
        Array.Clear(TileSprites);
        foreach (var sprite in sprites)
        {
            TileSprites[sprite.tileData.trayPos] = sprite;
            if (sprite.tileData.location == TileData.Location.tray)
            {
                sprite.GlideTo(trayPlaces[sprite.tileData.trayPos], ShuffleTime, Ease.SoftBack);
            }
        }

        return ShuffleTime;
    }

    private static float Fly(TileSprite sprite, TilePlace place)
    {
        sprite.BringToFront();
        var seconds = LayoutUtil.GetDuration(sprite.Box.Position, place.Position, FlightSpeed);
        sprite.GlideTo(place, seconds);
        return seconds;
    }

    /// <summary>Moves the first tiles of the rack to where they lie among so many.</summary>
    private void MakeRoom(int tiles, int count)
    {
        for (var position = 0; position < tiles; position++)
        {
            GetTileSpriteAtRackPos(position)?.GlideTo(RackPlace(position, count), MakingRoom);
        }
    }
}
