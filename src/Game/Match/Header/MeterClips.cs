/*
 * Defines the clips that MeterLook gives to the meter, the darkener and the glow. Hide,
 * DarkenerOff and Glow also call a method by name at a set time, and these calls carry the
 * sequence on: without them the faded meter would stay active and no trail would leave the line.
 */
namespace MatchMain;

/// <summary>How the meter of the full card, the dimmed board and the shining line move.</summary>
internal static class MeterClips
{
    /// <summary>
    /// Sets both the number of fill clips and the angle between petals in Meter.PlaceOf, 360 / 5 =
    /// 72 degrees.
    /// </summary>
    public const int Sections = 5;

    public static readonly Clip Show = new("quintleMeter_Show", 0.35f)
    {
        ClipTrack.Scale("", (0, 0.4f), (0.35f, 1, Ease.OutBack)),
        ClipTrack.Opacity("", (0, 0), (0.15f, 1)),
    };

    public static readonly Clip Hide = new("quintleMeter_Hide", 0.4f)
    {
        ClipTrack.Scale("", (0, 1), (0.4f, 0.7f, Ease.InCubic)),
        ClipTrack.Opacity("", (0, 1), (0.4f, 0, Ease.InCubic)),
        { 0.38f, nameof(Meter.DeactivateAnimFinished) },
    };

    public static readonly Clip[] Fill = [.. Enumerable.Range(1, Sections).Select(MakeFill)];

    public static readonly Clip DarkenerOn = new("QuintleBoardDarkener_ON", 0.25f)
    {
        ClipTrack.Opacity("", (0, 0), (0.25f, 1, Ease.OutQuad)),
    };

    public static readonly Clip DarkenerOff = new("QuintleBoardDarkener_OFF", 0.25f)
    {
        ClipTrack.Opacity("", (0, 1), (0.05f, 1), (0.23f, 0)),
        { 0.23f, nameof(Darkener.FadeOutAnimFinished) },
    };

    /// <summary>
    /// The trail starts at 0.25 s, once the line shines fully, and flies 0.85 s at the longest, so
    /// it lands by 1.1 s, before the glow fades from 1.55 s.
    /// </summary>
    public static readonly Clip Glow = new("ScoreLineGlow", 1.8f)
    {
        ClipTrack.Opacity("", (0, 0), (0.2f, 1), (1.55f, 1), (1.8f, 0)),
        { 0.25f, nameof(ScoreLineGlow.GlowAnimFinished) },
    };

    /// <summary>
    /// Meter finds the clip by this name, so both formats must agree: section 3 is
    /// "quintleMeterFill_03". The only key of Filled is at 0, so the petal counts as filled from
    /// the start of the swell.
    /// </summary>
    private static Clip MakeFill(int section) => new($"quintleMeterFill_{section:D2}", 0.45f)
    {
        ClipTrack.Of("Filled", "", (scene, value) => scene.Get<BlossomMeter>()!.Filled = (int)value, (0, section)),
        ClipTrack.Scale("", (0, 1), (0.15f, 1.12f, Ease.OutQuad), (0.45f, 1, Ease.OutBack)),
    };
}
