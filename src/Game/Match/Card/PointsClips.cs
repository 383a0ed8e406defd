/*
 * Holds the two ways a line's score appears, animated or at once.
 */
namespace MatchMain;

/// <summary>How a line's points arrive at its end.</summary>
internal static class PointsClips
{
    /// <summary>
    /// The landing is called at 0.25 of 0.35 seconds, while the score is still growing.
    /// </summary>
    public static readonly Clip Scored = new("PointsScored", 0.35f)
    {
        ClipTrack.Active("Used", (0, 1)),
        ClipTrack.Scale("Used", (0, 0.4f), (0.35f, 1, Ease.OutBack)),
        { 0.25f, nameof(PointsBlockSprite.BlockLanded) },
    };

    /// <summary>
    /// Has no landing call, so scores shown this way don't report to the match screen.
    /// </summary>
    public static readonly Clip Static = new("PointsScored_Static", 0)
    {
        ClipTrack.Active("Used", (0, 1)),
        ClipTrack.Scale("Used", (0, 1)),
    };
}
