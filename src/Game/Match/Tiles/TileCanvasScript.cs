/*
 * Owns the sprites of the match's tiles and the places where they lie, and deals, hands over and
 * removes them. ConfigureTrayTiles and ConfigureRackTiles fill the place tables, so both must run
 * before tiles are placed. A sprite keeps its entry in TileSprites under its tile's tray position
 * even while it lies in the rack; the wildcard has a field of its own. The model decides where a
 * tile belongs, and SpriteOf and RackPlace turn that into a sprite and a place, for flights and
 * drags as well.
 */
using Game.Match.Tiles;

namespace MatchMain;

/// <summary>The tray, where tiles are dealt, and the rack, where the player builds a word.</summary>
public sealed partial class TileCanvasScript : MatchPiece<TileCanvasScript>
{
    public const int RackSize = 7;

    private const float BetweenDeals = 0.05f;
    private const float DealTime = 0.32f;
    /// <summary>
    /// As long as TileClips.Disintegrate, which destroys the sprite at its end; callers wait for
    /// this time, so change both together.
    /// </summary>
    private const float Disintegrating = 0.2f;

    private readonly List<TilePlace> trayPlaces = [];
    /// <summary>
    /// The key is the number of tiles in the rack, the array their places from left to right.
    /// </summary>
    private Dictionary<int, TilePlace[]> rackPlaces = [];
    private TileSprite? wildCardSprite;
    private Routine? deal;

    /// <summary>The places of the tray; the rack's slots give its places for seven tiles.</summary>
    public required IReadOnlyList<SceneObject> TraySlots { get; init; }

    public required IReadOnlyList<SceneObject> RackSlots { get; init; }

    /// <summary>By tray position; an entry is empty once its tile has left for the score card.</summary>
    public TileSprite?[] TileSprites { get; } = new TileSprite?[7];

    /// <summary>It holds the letters until they are dealt.</summary>
    public required LetterBag Bag { get; init; }

    private static MatchModel Match => MatchModel.getInstance();

    public void ConfigureTrayTiles()
    {
        trayPlaces.Clear();
        trayPlaces.AddRange(TraySlots.Select(TilePlace.Of));
    }

    public void ConfigureRackTiles()
    {
        var first = TilePlace.Of(RackSlots[0]);
        var slots = RackSlots.Select(slot => slot.Box.Position).ToList();
        gap = slots[1].X - slots[0].X;
        // Halfway between the rack and the tray's first slot; ChangeSides counts a tile above this
        // height as over the rack.
        rackReach = (slots[0].Y + TraySlots[0].Box.Y) / 2;
        // Scale and angle come from the first slot for every layout; only the position differs.
        rackPlaces = LayoutUtil.SetRackPositions(slots, gap).ToDictionary(
            layout => layout.Key,
            layout => layout.Value.Select(place => first with { Position = place }).ToArray());
    }

    /// <summary>Deals these tiles one after another, then tells the controller.</summary>
    public void AnimateTilesOn(IReadOnlyList<TileData> tiles)
    {
        DropHeldTile();
        // Two deals at once would fill the same tray positions, so the running one ends first.
        deal?.Stop();
        deal = Run(Deal(tiles));
    }

    public void UpdateWildCardSprite(TileData wildcard)
    {
        wildCardSprite?.SetTileData(wildcard);
        wildCardSprite?.SetRenderer();
    }

    public void AnimatHintEffect(TileData tile) => SpriteOf(tile)?.ShowHintEffect();

    public void AnimateRackGlint()
    {
        foreach (var sprite in RackSprites())
        {
            sprite.Clips.Play(TileClips.Glint);
        }
    }

    /// <summary>Lets the tray's tiles fall to dust, in the seconds returned.</summary>
    public float AnimateTilesOff() => TurnToDust(Match.GetTrayTiles());

    /// <summary>The same for a word that will not be laid.</summary>
    public float AnimateRackOff() => TurnToDust(Match.GetRackTiles());

    /// <summary>Hands the rack's tiles over to the score card, from left to right.</summary>
    public List<TileSprite> RemoveRackTileSprites()
    {
        DropHeldTile();
        // Collected before LetGo runs, because SpriteOf finds nothing once the entries are
        // cleared.
        var sprites = RackSprites();
        sprites.ForEach(LetGo);
        return sprites;
    }

    /// <summary>Hidden tiles for a word that goes straight to the score card.</summary>
    public List<TileSprite> QuickCreateTileSprites(IReadOnlyList<TileData> tiles, int playerNum)
    {
        var tileBack = playerNum == 1 ? Match.playerTileBack : Match.opponentTileback;
        return
        [
            .. tiles.Select(tile =>
            {
                tile.SetNewTileUnlockable(tileBack);
                // Not entered in TileSprites, so KillTileSprites doesn't reach it; the caller
                // holds the only list.
                var sprite = CreateTile(tile);
                sprite.PlaceAt(rackPlaces[1][0]);
                sprite.Object.Active = false;
                return sprite;
            }),
        ];
    }

    /// <summary>Puts every tile where the model says.</summary>
    public void ResetTiles()
    {
        DropHeldTile();
        foreach (var tile in Match.tiles)
        {
            if (SpriteOf(tile) is not { } sprite)
            {
                continue;
            }

            sprite.SetTileData(tile);
            switch (tile.location)
            {
                case TileData.Location.tray:
                    // SettleAt lets a tile that is already gliding to this place finish its
                    // flight.
                    sprite.SettleAt(trayPlaces[tile.trayPos]);
                    break;
                case TileData.Location.rack:
                    sprite.SettleAt(RackPlace(tile.rackPos, RackCount));
                    break;
                case TileData.Location.off:
                    sprite.Object.Active = false;
                    break;
            }
        }
    }

    public void KillTileSprites()
    {
        DropHeldTile();
        // Rack tiles are covered too, since they keep their tray entry; only the wildcard needs
        // its own step.
        foreach (var sprite in TileSprites)
        {
            sprite?.Object.Destroy();
        }

        Array.Clear(TileSprites);
        wildCardSprite?.Object.Destroy();
        wildCardSprite = null;
    }

    public void GameOver()
    {
        deal?.Stop();
        // A stopped deal never reaches its own Bag.Close, so the bag is closed here.
        Bag.Close();
        TurnToDust(Match.tiles);
    }

    public TileSprite? GetTileSpriteAtRackPos(int rackPos) =>
        Match.GetRackTiles().Find(tile => tile.rackPos == rackPos) is { } tile ? SpriteOf(tile) : null;

    /// <summary>
    /// Gives -1 for the wildcard and for a sprite that has been let go.
    /// </summary>
    public int GetTileSpriteIndex(TileSprite sprite) => Array.IndexOf(TileSprites, sprite);

    public void PositionTileSpriteInTray(TileSprite sprite) => sprite.PlaceAt(trayPlaces[sprite.tileData.trayPos]);

    public void PositionTileSpriteInRack(TileSprite sprite) =>
        sprite.PlaceAt(RackPlace(sprite.tileData.rackPos, RackCount));

    /// <summary>
    /// Only makes the sprite; the caller must store and place it. The data is set first because
    /// SetRenderer picks the style from it.
    /// </summary>
    public TileSprite CreateTile(TileData tile)
    {
        var sprite = Templates.Make("Match/Tile", Object)!.Get<TileSprite>()!;
        sprite.SetTileData(tile);
        sprite.SetRenderer();
        return sprite;
    }

    private static int RackCount => Match.GetRackTiles().Count;

    private float TurnToDust(IEnumerable<TileData> tiles)
    {
        DropHeldTile();
        foreach (var sprite in tiles.Select(SpriteOf).OfType<TileSprite>())
        {
            // Forgotten now, destroyed only when the clip ends, so the position can take a new
            // tile meanwhile.
            LetGo(sprite);
            sprite.DisableRaycastTargets();
            sprite.Clips.Play(TileClips.Disintegrate);
        }

        return Disintegrating;
    }

    /// <summary>
    /// Forgets the sprite without destroying it. It must be the wildcard or still have its entry,
    /// as an index of -1 would throw.
    /// </summary>
    private void LetGo(TileSprite sprite)
    {
        if (sprite == wildCardSprite)
        {
            wildCardSprite = null;
        }
        else
        {
            TileSprites[GetTileSpriteIndex(sprite)] = null;
        }
    }

    private IEnumerable<Wait?> Deal(IReadOnlyList<TileData> tiles)
    {
        var isFromBag = Bag.Open();
        for (var position = 0; position < TileSprites.Length; position++)
        {
            // Positions without a tile from the list are passed over without a pause.
            if (Match.getTileAtTrayPos(position) is not { } tile || !tiles.Contains(tile))
            {
                continue;
            }

            tile.SetNewTileUnlockable(Match.playerTileBack);
            TileSprites[position]?.Object.Destroy();
            var sprite = CreateTile(tile);
            TileSprites[position] = sprite;
            PositionTileSpriteInTray(sprite);
            sprite.Clips.Play(isFromBag ? TileClips.Dealt : TileClips.DealtFast);
            if (isFromBag)
            {
                // Starts with the scale and angle of its tray place, so the flight changes only
                // the position.
                sprite.PlaceAt(trayPlaces[position] with { Position = Bag.Mouth });
                sprite.GlideTo(trayPlaces[position], DealTime, Ease.SoftBack);
            }

            // Spaces the starts and doesn't wait for landings: seven tiles start within about 0.3
            // s, while each flight from the bag takes 0.32 s.
            yield return Wait.Seconds(BetweenDeals);
        }

        Bag.Close();
        MatchScreen.getInstance().TrayTilesAnimationComplete();
    }

    /// <summary>
    /// Both arguments are clamped: an empty rack uses the layout for one tile, and a drag index of
    /// -1 gives the first place. With six tiles lying, a newcomer asks for (6, 7) and gets the last
    /// of seven places.
    /// </summary>
    private TilePlace RackPlace(int position, int count)
    {
        var places = rackPlaces[Math.Clamp(count, 1, RackSize)];
        return places[Math.Clamp(position, 0, places.Length - 1)];
    }

    /// <summary>
    /// Looks a tile up by tray position, wherever it lies now. Null means that it has no sprite, or
    /// a tray position outside the array; callers skip it.
    /// </summary>
    private TileSprite? SpriteOf(TileData tile)
    {
        if (tile.IsWildcard)
        {
            return wildCardSprite;
        }

        return tile.trayPos >= 0 && tile.trayPos < TileSprites.Length ? TileSprites[tile.trayPos] : null;
    }

    private List<TileSprite> RackSprites() => [.. Match.GetRackTiles().Select(SpriteOf).OfType<TileSprite>()];
}
