/*
 * Builds the bubble's body and status text and hands both to the ThinkingBubble that controls
 * them.
 */
using MatchMain;

namespace Game.Match.Header;

/// <summary>A speech bubble below the opponent's face.</summary>
internal static class ThinkingBubbleLook
{
    public static ThinkingBubble Make()
    {
        var status = new Text { Font = Fonts.Subheading };
        var body = new Bubble
        {
            Fill = Colours.Pale,
            Border = SKColors.White,
            BorderWidth = 4,
            Shadow = Shadows.Pill,
            TakesHits = false,
        };
        var bubble = new ThinkingBubble { Status = status, Body = body };
        // This box is provisional: Fit replaces it, with the right edge at 716 and a width that
        // follows the words.
        _ = new SceneObject("ThinkingBubble", Box.At(546, 138, 172, 56)) { body, new SceneObject("Status") { status }, bubble };
        return bubble;
    }
}
