/*
 * Builds tile backs for display, with the sway, stars and round colour ground that go with them.
 * Tile makes one face and Spinnable two, and both wrap them in a RewardTileItem, whose Initialize
 * later replaces the classic style they start with. The clips are static and shared by the objects
 * that play them.
 */
using KOV.Quintle.UI;

namespace Game.Collections;

/// <summary>Tile backs on show, and what stands around them.</summary>
internal static class TileLook
{
    /// <summary>Plays on the tile's own object.</summary>
    public static readonly Clip IdleSpin = new("TilePack_IdleSpin", 4, loops: true)
    {
        ClipTrack.Of(
            "TurnY",
            "",
            (tile, by) => tile.Box.Turn = tile.Box.Turn with { Y = by },
            (0, -15),
            (2, 15, Ease.InOutSine),
            (4, -15, Ease.InOutSine)),
    };

    private static readonly Clip Twinkle = new("Twinkle", 2, loops: true)
    {
        ClipTrack.Scale("", (0, 1), (1, 0.55f, Ease.InOutSine), (2, 1, Ease.InOutSine)),
    };

    /// <summary>
    /// Twinkle's opposite: after one second this is at its largest, 1.15, while Twinkle is at its
    /// smallest, 0.55.
    /// </summary>
    private static readonly Clip Counterpart = new("TwinkleLate", 2, loops: true)
    {
        ClipTrack.Scale("", (0, 0.7f), (1, 1.15f, Ease.InOutSine), (2, 0.7f, Ease.InOutSine)),
    };

    public static RewardTileItem Tile(Box box, float angle = 0, char letter = 'A')
    {
        var made = ShownTile.Make(letter, box, angle, TileStyle.Classic);
        var item = new RewardTileItem { Faces = [made.Get<LetterTile>()!] };
        made.Add(item);
        return item;
    }

    /// <summary>One that the player can spin.</summary>
    public static RewardTileItem Spinnable(Box box, float angle)
    {
        // The sides sit in an inner object that the rotator turns about Y, so the tilt given to
        // the outer box stays untouched by spinning.
        var (front, back) = (Side(), Side());
        var turned = new SceneObject("Turned") { front, back, new TwoSided { Front = front, Back = back } };
        var item = new RewardTileItem { Faces = [front.Get<LetterTile>()!, back.Get<LetterTile>()!] };
        box.Angle = angle;
        new SceneObject("Tile", box) { turned, new TransformRotator { Target = turned }, item }.Tag = "areaRotationInteractionTarget";
        return item;

        static SceneObject Side() => ShownTile.Make('A', Box.Fill, style: TileStyle.Classic);
    }

    /// <summary>
    /// Spreads the colours from 0 to 1, with the inner ones pushed outwards: three land at 0, about
    /// 0.59 and 1. The Max keeps a single colour from dividing by zero and puts it at 0.
    /// </summary>
    public static Fill Ground(IReadOnlyList<SKColor> colours) =>
        Fill.Round([.. colours.Select((colour, i) => (MathF.Pow(i / Math.Max(1f, colours.Count - 1), 0.75f), colour))]);

    public static SceneObject Stars(params (float X, float Y, float Size)[] stars) =>
        new("Stars") { stars.Select((star, i) => House.Star(star.X, star.Y, star.Size).Playing(i % 2 == 0 ? Twinkle : Counterpart)) };
}
