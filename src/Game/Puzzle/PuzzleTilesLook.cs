/*
 * Works out where tiles lie from their index and the length of the word, and builds the slots and
 * the tiles themselves. GTWTileCanvasScript uses InRack and InTray for its tiles, and Places uses
 * them for the slots, so a change there moves both alike. Rows are centred on an x of 0.
 */
using Game.Match.Tiles;
using GuessTheWord;
using MatchMain;

namespace Game.Puzzle;

/// <summary>The puzzle's tiles and their places, which depend on the length of the word.</summary>
internal static class PuzzleTilesLook
{
    private const float RackTile = 94;
    private const float RackStep = 99;
    private const float TrayStep = 142;

    private static readonly SKColor HintInk = SKColor.Parse("#FFE48F");

    /// <summary>
    /// Lifts only the child "Face", so it doesn't disturb the tile's own box, which FlyTo and
    /// dragging write to.
    /// </summary>
    private static readonly Clip Hop = new("Hop", 0.4f)
    {
        ClipTrack.ShiftY("Face", (0, 0), (0.18f, 42, Ease.OutQuad), (0.4f, 0, Ease.InCubic)),
    };

    /// <summary>
    /// With five letters the first lies at 99 * (0 - 2) = -198 and the third at 0. Dividing by 2f
    /// keeps the half step that an even length needs: the first of four lies at -148.5.
    /// </summary>
    public static TilePlace InRack(int index, int length) =>
        new(new(RackStep * (index - (length - 1) / 2f), -96), RackTile / TileLook.Size, 0);

    /// <summary>Up to four lie in one row; more in two, the upper one the longer.</summary>
    public static TilePlace InTray(int index, int length)
    {
        // Five is split into 3 and 2, because the general rule would leave one tile alone below
        // four.
        var above = length == 5 ? 3 : Math.Min(length, 4);
        // In a word of five, index 3 begins the lower row: place 0 of 2, so x is 142 * (0 - 0.5) =
        // -71 and y is -400.
        var (place, row, y) = index < above ? (index, above, length > 4 ? -252 : -326) : (index - above, length - above, -400);
        return new(new(TrayStep * (place - (row - 1) / 2f), y), 1, index % 2 == 0 ? 1.6f : -1.4f);
    }

    public static Text Hint(char letter) => new() { Content = $"{letter}", Font = Fonts.Title, Colour = HintInk };

    public static IEnumerable<SceneObject> Places(int index, int length, Text hint)
    {
        var (rack, tray) = (InRack(index, length).Position, InTray(index, length).Position);
        var letter = new SceneObject("Hint") { hint };
        // Hidden until GTWTileCanvasScript.ShowRackSlotHint reveals the letter.
        letter.Active = false;
        yield return new SceneObject("RackSlot", Box.Sized(RackTile - 4, RackTile - 4, rack.X, rack.Y - 4))
        {
            new Panel { Fill = SKColors.White.WithAlpha(0x30), Radius = Radii.PointsBlock },
            letter,
        };
        yield return new SceneObject("TraySlot", Box.Sized(122, 122, tray.X, tray.Y - 2))
        {
            MatchColours.TileWell(),
        };
    }

    public static GTWTileSprite Tile(TileData tile)
    {
        // The sprite gets this same face, since it changes its hold and stops it taking clicks in
        // flight.
        var face = new LetterTile { Letter = tile.letter, Style = TileStyle.Named(tile.TileBack) };
        var clips = new ClipPlayer(TileClips.DealtFast, Hop);
        return new SceneObject("Tile", Box.Sized(TileLook.Size, TileLook.Size))
        {
            new SceneObject("Face") { face },
            clips,
            new GTWTileSprite { Tile = tile, Face = face, Clips = clips },
        }.Get<GTWTileSprite>()!;
    }
}
