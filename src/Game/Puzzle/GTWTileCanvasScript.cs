using Game.Puzzle;
using MatchMain;

namespace GuessTheWord;

/// <summary>Shows the tiles where the model says they lie, and the places of the word.</summary>
public sealed class GTWTileCanvasScript : SceneComponent
{
    private const float BetweenTiles = 0.05f;

    private readonly List<GTWTileSprite> sprites = [];
    private readonly List<Text> hints = [];

    /// <summary>A held tile joins the word over it.</summary>
    public required SceneObject Rack { get; init; }

    public required SceneObject Places { get; init; }

    public bool HasSlots => hints.Count > 0;

    private static GTWModel Puzzle => GTWModel.getInstance();

    private static int Length => Puzzle.tiles.Count;

    /// <summary>Lays out a place for each letter in tray and rack.</summary>
    public void UpdateRackSlots()
    {
        foreach (var (index, letter) in Puzzle.GetCurrentPuzzle().Letters.ToUpperInvariant().Index())
        {
            hints.Add(PuzzleTilesLook.Hint(letter));
            Places.Add(PuzzleTilesLook.Places(index, Length, hints[^1]));
        }
    }

    public void ShowRackSlotHint(int index)
    {
        hints[index].Object.Active = true;
        hints[index].Object.PopIn(seconds: Motion.Page);
    }

    /// <summary>Deals; says how many seconds that takes.</summary>
    public float AnimateTilesOn()
    {
        foreach (var tile in Puzzle.tiles)
        {
            var sprite = PuzzleTilesLook.Tile(tile);
            sprites.Add(sprite);
            After(BetweenTiles * tile.trayPos, () =>
            {
                Object.Add(sprite.Object);
                sprite.Deal(PlaceOf(tile));
            });
        }

        return BetweenTiles * Length;
    }

    /// <summary>Sends each tile that isn't held to its place; says how many seconds the longest way takes.</summary>
    public float Arrange() =>
        sprites.Where(sprite => !sprite.IsDragging).Select(sprite => sprite.FlyTo(PlaceOf(sprite.Tile))).DefaultIfEmpty().Max();

    /// <summary>The word makes room for a tile that is held over the rack, and closes when it is taken away.</summary>
    public void TileDrag(GTWTileSprite held)
    {
        var place = held.Box.Position;
        var isOverRack = place.Y > Rack.Box.CanvasBounds().Min.Y - Rack.Box.Height / 4;
        var index = Enumerable.Range(0, Length).MinBy(i => Math.Abs(PuzzleTilesLook.InRack(i, Length).Position.X - place.X));
        Puzzle.ChangeTileLoc(held.Tile, isOverRack ? TileData.Location.rack : TileData.Location.tray, index);
        Arrange();
    }

    public void Celebrate()
    {
        Places.Active = false;
        sprites.ForEach(sprite => sprite.Hop(delay: 0.07f * sprite.Tile.rackPos));
    }

    public void KillTileSprites()
    {
        sprites.DestroyAll();
        hints.Clear();
        Places.DestroyChildren();
        Places.Active = true;
    }

    private static TilePlace PlaceOf(TileData tile) => tile.location == TileData.Location.rack
        ? PuzzleTilesLook.InRack(tile.rackPos, Length)
        : PuzzleTilesLook.InTray(tile.trayPos, Length);
}
