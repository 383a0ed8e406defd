/*
 * Holds the timed movements of the puzzle card: the clue coming in, breathing while the player
 * thinks, and its reveal. The tracks find their targets by the names that ClueLook gives its scene
 * objects, so the names must agree. GTWClueCanvasScript plays the clips and uses their lengths for
 * its own timing.
 */
namespace Game.Puzzle;

internal static class ClueClips
{
    /// <summary>
    /// ClueLook gives the rays behind the solved picture this same angle, so they don't jump when
    /// one picture takes over from the other.
    /// </summary>
    public const float RaysEndAt = -14;

    private const string Ground = "Window/Ground";
    private const string Clue = "Window/Clue";

    public static readonly Clip FirstIntro = new("ClueFirstIntro", 0.45f) { Drop(0) };

    /// <summary>
    /// The new ground slides in over the window's width of 678 while the old picture is still
    /// there. The clue follows at 0.2 seconds and lands at 0.65, the clip's end.
    /// </summary>
    public static readonly Clip Intro = new("ClueIntro", 0.65f)
    {
        ClipTrack.ShiftX(Ground, (0, 678), (0.35f, 0, Ease.OutQuart)),
        Drop(0.2f),
    };

    /// <summary>
    /// Ends at the scale it starts with, so the loop has no jump.
    /// </summary>
    public static readonly Clip Breathe = new("ClueBreathe", 2.4f, loops: true)
    {
        ClipTrack.Scale(Clue, (0, 1), (1.2f, 1.02f, Ease.InOutSine), (2.4f, 1, Ease.InOutSine)),
    };

    /// <summary>
    /// Nothing happens to the clue before 0.4 seconds; then its tint fades until 1.4 and shows the
    /// colours. The cheerer takes the thinker's place, jumps twice and is gone again when the clip
    /// ends.
    /// </summary>
    public static readonly Clip Reveal = new("ClueReveal", 2.4f)
    {
        ClipTrack.Of(
            "Silhouette", Clue + "/Picture", (picture, strength) => picture.Get<Picture>()!.TintStrength = strength,
            (0.4f, 1), (1.4f, 0, Ease.OutQuad)),
        ClipTrack.Scale(Clue + "/Mark", (0.4f, 1), (0.6f, 0, Ease.InCubic)),
        ClipTrack.Scale(Clue, (0.4f, 1), (1.4f, 1.1f, Ease.OutQuad)),
        ClipTrack.Angle(Clue, (0.4f, 0), (1.4f, 4, Ease.OutQuad)),
        ClipTrack.Opacity("Window/Rays", (0.4f, 0), (0.9f, 1)),
        ClipTrack.Angle("Window/Rays", (0, 0), (2.4f, RaysEndAt)),
        ClipTrack.Opacity("GoldenRack", (0, 0), (0.25f, 1)),
        ClipTrack.Scale("Thinker", (0, 1), (0.2f, 0, Ease.InCubic)),
        ClipTrack.Scale("Cheerer", (0.15f, 0), (0.55f, 1, Ease.OutBack), (2.15f, 1), (2.4f, 0, Ease.InCubic)),
        ClipTrack.ShiftY(
            "Cheerer", (0.55f, 0), (0.8f, 36, Ease.OutQuad), (1.05f, 0, Ease.InCubic), (1.3f, 24, Ease.OutQuad),
            (1.55f, 0, Ease.InCubic)),
    };

    /// <summary>
    /// Starts 540 away, more than the window's height of 526, and takes 0.45 seconds from the given
    /// start.
    /// </summary>
    private static ClipTrack Drop(float at) => ClipTrack.ShiftY(Clue, (at, 540), (at + 0.45f, 0, Ease.OutBack));
}
