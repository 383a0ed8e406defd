/*
 * Holds the clips as keys of time and value, with an easing where the pace changes; a looping clip
 * has to end on the value or angle it began with, or the object would jump at each round.
 */
namespace Game.Rewards;

/// <summary>How prizes move. Each clip moves the object that plays it.</summary>
public static class PrizeClips
{
    public static readonly Clip Turn = new("PrizeTurn", 60, loops: true) { ClipTrack.Angle("", (0, 0), (60, -360)) };

    public static readonly Clip Rock = new("PrizeRock", 1.2f, loops: true)
    {
        ClipTrack.Angle(
            "", (0, 0), (0.15f, 3, Ease.OutSine), (0.4f, -3, Ease.InOutSine), (0.65f, 2, Ease.InOutSine),
            (0.85f, 0, Ease.InOutSine)),
    };

    public static readonly Clip Sway = new("PrizeSway", 3, loops: true)
    {
        ClipTrack.Angle("", (0, 4), (1.5f, -4, Ease.InOutSine), (3, 4, Ease.InOutSine)),
    };

    public static readonly Clip Pop = new("PrizePop", 0.35f) { ClipTrack.Scale("", (0, 0), (0.35f, 1, Ease.OutBack)) };

    /// <summary>
    /// The last key is at 0.64 of 1.4, so the object rests for 0.76 before it hops again.
    /// </summary>
    public static readonly Clip Hop = new("PrizeHop", 1.4f, loops: true)
    {
        ClipTrack.ShiftY("", (0, 0), (0.2f, 14, Ease.OutQuad), (0.4f, 0, Ease.InSine), (0.52f, 5, Ease.OutQuad), (0.64f, 0, Ease.InSine)),
    };

    public static SceneObject TurningRays(Box box) => Rays.Make(box).Playing(Turn);
}
