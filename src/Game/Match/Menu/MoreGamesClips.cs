/*
 * Slides the object named Suggestions up from 470 below its place in 0.35 seconds, and back down
 * in 0.33.
 */
namespace MatchMain;

internal static class MoreGamesClips
{
    private const float Below = -470;

    public static readonly Clip On = new("GameSuggestions_ON", 0.35f)
    {
        ClipTrack.ShiftY("Suggestions", (0, Below), (0.35f, 0, Ease.OutQuart)),
    };

    public static readonly Clip Off = new("GameSuggestions_OFF", 0.33f)
    {
        ClipTrack.ShiftY("Suggestions", (0, 0), (0.33f, Below, Ease.InCubic)),
    };
}
