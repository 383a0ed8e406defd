/*
 * Builds the tile that TileCanvasScript.CreateTile asks for by template name. The parts are made
 * first, because the scene tree and the TileSprite component that controls them need the same
 * instances. TileClips addresses children by the names Face and Face/Glint, so renaming those
 * objects means changing the clips too.
 */
using Game.Match.Card;
using MatchMain;

namespace Game.Match.Tiles;

internal static class TileLook
{
    /// <summary>The width of a tile in the tray; elsewhere it is scaled down.</summary>
    public const float Size = 130;

    [Template("Match/Tile")]
    public static SceneObject Make()
    {
        var face = new LetterTile();
        var mark = new BonusMark();
        var burst = new PetalBurst();
        var clips = new ClipPlayer(TileClips.Dealt, TileClips.DealtFast, TileClips.Disintegrate, TileClips.Glint, TileClips.Land);
        var up = Arrow("signs/caret-up-bold");
        var down = Arrow("signs/caret-down-bold");
        var marked = new SceneObject("Mark", MarkBox) { mark };
        // Hidden until ShowMultiplierIndicator finds a bonus to show.
        marked.Active = false;
        return new SceneObject("Tile", Box.Sized(Size, Size))
        {
            new SceneObject("Burst") { burst },
            new SceneObject("Face") { face, new SceneObject("Glint") { new TileGlint() } },
            marked,
            new SceneObject("Up", Box.Sized(62, 62, 0, 80)) { up },
            new SceneObject("Down", Box.Sized(62, 62, 0, -88)) { down },
            clips,
            new TileSprite
            {
                Face = face, Clips = clips, Mark = mark, HintEffect = burst, UpArrow = up, DownArrow = down,
            },
        };
    }

    /// <summary>On the card it lies where the empty slot had it.</summary>
    private static Box MarkBox => ScoreLineLook.MarkBox(1 / ScoreLineLook.TileScale);

    /// <summary>
    /// TileSprite.SetTileData shows the arrows only for a wildcard with more than one possible
    /// letter.
    /// </summary>
    private static Button Arrow(string sign) => new() { Icon = sign, IconSize = 34, Side = 5 };
}
