/*
 * Builds the pill with its sign and words and hands all three to LineNote, which fills, shows and
 * hides them.
 */
using MatchMain;

namespace Game.Match.Messages;

/// <summary>A white pill on the seam of card and table, where it covers nothing.</summary>
internal static class LineNoteLook
{
    public static SceneObject Make()
    {
        var sign = new Picture { Tint = Colours.Text, TakesHits = false };
        var words = new Text { Font = Fonts.Name };
        // Reaches from 649 to 705, across the card's lower edge at 148 + 520 = 668.
        var pill = new SceneObject("LineNotePill", Box.At(145, 649, 460, 56))
        {
            new Panel { Fill = SKColors.White, Radius = Radii.Pill, Shadow = Shadows.Pill, TakesHits = false },
            new Row { FitsWidth = true, Beside = Place.Middle, Spacing = 12, Padding = new Edges(8, 0, 24, 0) },
            new SceneObject("Disc", Box.Sized(42, 42))
            {
                new Ellipse { Fill = Colours.Pale, TakesHits = false },
                new SceneObject("Sign", Box.Sized(26, 26)) { sign },
            },
            new SceneObject("Words") { words },
        };
        // The script sits beside the pill and not in it, so that it isn't switched off along with
        // the pill.
        return new SceneObject("LineNote") { pill, new LineNote { Pill = pill, Sign = sign, Words = words } };
    }
}
