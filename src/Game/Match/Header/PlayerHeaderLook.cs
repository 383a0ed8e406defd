/*
 * Builds a header's portrait, name, points and round marks under one scene object and returns the
 * PlayerHeader on it. Positions are written for the left player; any other side gets them mirrored
 * across the stage by the local function At.
 */
using MatchMain;

namespace Game.Match.Header;

/// <summary>A player's face, name, points and rounds on the tab of a score card.</summary>
internal static class PlayerHeaderLook
{
    public static readonly Font Names = Fonts.Name;
    public static readonly Font Scores = Fonts.Score;

    /// <summary>The opponent's is the player's in a mirror.</summary>
    public static PlayerHeader Make(string owner, Align side, SKColor colour)
    {
        var (portrait, name, points) = (new Portrait { TakesHits = false }, Line(Names, side), Line(Scores, side));
        var rounds = new RoundMarks { Colour = colour };
        var header = new PlayerHeader { Portrait = portrait, Name = name, Points = points, Rounds = rounds };
        // The object may be discarded here, because adding the header ties the two together and
        // callers reach the tree through header.Object.
        _ = new SceneObject(owner)
        {
            new SceneObject(owner + "Portrait", At(106, 38, 80, 80)) { portrait },
            new SceneObject("Name", At(198, 32, 116, 36)) { name },
            new SceneObject("Points", At(198, 60, 128, 52)) { points },
            new SceneObject("Rounds", At(198, 110, 96, 8)) { rounds },
            header,
        };
        return header;

        // The distance from the left edge becomes that from the right: on a stage 750 wide, x =
        // 106 with width 80 turns into 750 - 106 - 80 = 564.
        Box At(float x, float y, float width, float height) =>
            Box.At(side == Align.Left ? x : Stage.Width - x - width, y, width, height);
    }

    public static Text Line(Font font, Align align) => new() { Font = font, Align = align, ShrinkTo = 0.75f };
}
