/*
 * Builds the header for a player alone: Make creates the parts, hands them to a SoloHeader and
 * places the same instances in a tree of scene objects.
 */
using MatchMain;
using static Game.Match.Header.PlayerHeaderLook;

namespace Game.Match.Header;

/// <summary>The player alone, on the way to a score.</summary>
internal static class SoloHeaderLook
{
    public static SoloHeader Make()
    {
        var (portrait, name, points) = (new Portrait { TakesHits = false }, Line(Names, Align.Left), Line(Scores, Align.Left));
        var target = Line(Fonts.Subheading, Align.Right);
        target.Colour = Colours.TextSoft;
        var progress = new Bar { Back = Colours.Unfilled, Shadow = null, TakesHits = false };
        // Its box ends at 498, as the target's does, so the two overlap. SoloHeader.Write switches
        // one on and the other off.
        var reached = new SceneObject("Reached", Box.At(464, 66, 34, 34))
        {
            new Picture { Name = "signs/check-fat-fill", Tint = Colours.Orange, TakesHits = false },
        };
        var header = new SoloHeader
        {
            Portrait = portrait,
            Name = name,
            Points = points,
            Target = target,
            Progress = progress,
            Reached = reached,
        };
        // The tree needs no variable: the header is a part of it, so the caller reaches it through
        // the header's Object.
        _ = new SceneObject("Solo")
        {
            new SceneObject("Portrait", Box.At(256, 38, 80, 80)) { portrait },
            new SceneObject("Name", Box.At(350, 30, 148, 34)) { name },
            new SceneObject("Points", Box.At(350, 56, 110, 50)) { points },
            new SceneObject("Target", Box.At(400, 66, 98, 36)) { target },
            new SceneObject("Progress", Box.At(348, 104, 150, 20)) { progress },
            reached,
            header,
        };
        return header;
    }
}
