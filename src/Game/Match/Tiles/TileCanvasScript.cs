using Base;
using Engine;

namespace MatchMain;

/// <summary>The tray, where tiles are dealt, and the rack, where the player builds a word.</summary>
public sealed class TileCanvasScript : SceneComponent
{
    /// <summary>By tray position; an entry is empty once its tile has left for the score card.</summary>
    public TileSprite?[] TileSprites { get; } = new TileSprite?[7];

    public static TileCanvasScript getInstance() => World.Current.Find<TileCanvasScript>()!;

    protected override void Wake() => World.Current.Set(this);

    public void ConfigureTrayTiles()
    {
    }

    public void ConfigureRackTiles()
    {
    }

    /// <summary>Deals these tiles one after another, then tells the controller.</summary>
    public void AnimateTilesOn(IReadOnlyList<TileData> tiles) =>
        After(tiles.Count * 0.05f, () => Controller.getInstance().TrayTilesAnimationComplete());

    /// <summary>To be called before the model puts the wildcard into the rack.</summary>
    public TileSprite AddWildCardSprite(TileData wildcard) => CreateTile(wildcard);

    public void UpdateWildCardSprite(TileData wildcard)
    {
    }

    /// <summary>To be called before the model moves the tile. Returns the seconds of its flight.</summary>
    public float AnimateToRack(TileData tile) => 0.2f;

    /// <summary>To be called after the model moved the tile. Returns the seconds of its flight.</summary>
    public float AnimateFromRack(TileData tile, bool nudgeRemaining) => 0.2f;

    /// <summary>Moves the tray's tiles to their new places, in the seconds returned.</summary>
    public float ShuffleTiles() => 0.3f;

    public void AnimatHintEffect(TileData tile)
    {
    }

    public void AnimateRackGlint()
    {
    }

    /// <summary>Lets the tray's tiles fall to dust, in the seconds returned.</summary>
    public float AnimateTilesOff() => 0.2f;

    /// <summary>Hands the rack's tiles over to the score card, from left to right.</summary>
    public List<TileSprite> RemoveRackTileSprites() => [];

    /// <summary>Hidden tiles for a word that goes straight to the score card.</summary>
    public List<TileSprite> QuickCreateTileSprites(IReadOnlyList<TileData> tiles, int playerNum) =>
        [.. tiles.Select(CreateTile)];

    /// <summary>Puts every tile where the model says.</summary>
    public void ResetTiles()
    {
    }

    public void KillTileSprites()
    {
    }

    public void GameOver()
    {
    }

    public TileSprite? GetTileSpriteAtRackPos(int rackPos) => null;

    public int GetTileSpriteIndex(TileSprite sprite) => Array.IndexOf(TileSprites, sprite);

    public void PositionTileSpriteInTray(TileSprite sprite)
    {
    }

    public void PositionTileSpriteInRack(TileSprite sprite)
    {
    }

    public TileSprite CreateTile(TileData tile)
    {
        var sprite = new TileSprite();
        Object.Add(new SceneObject("Tile") { sprite });
        sprite.SetTileData(tile);
        return sprite;
    }
}
