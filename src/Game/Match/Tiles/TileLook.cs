using Engine;
using Game.Widgets;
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

    // On the card, where tiles are 74 wide, it lies as it does on an empty slot.
    private static Box MarkBox => Box.At(45 * Size / 74, -9 * Size / 74, 36 * Size / 74, 28 * Size / 74);

    private static Button Arrow(string sign) => new() { Icon = sign, IconSize = 34, Side = 5 };
}
