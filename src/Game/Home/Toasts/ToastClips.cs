/*
 * Holds the movements of a toast, each made by Move from keys of time, value and optional easing;
 * ToastParts loads them into its ClipPlayer, and ToastControllerBase starts them.
 */
namespace Game.Home;

internal static class ToastClips
{
    public static readonly Clip Tapped = Move("TriggerTapped", 0.25f, [(0, 0.88f), (0.25f, 1, Ease.OutBack)], [(0, 0)]);

    public static readonly Clip Pop = Move("TriggerPop", 0.3f, [(0, 1), (0.08f, 1.35f), (0.3f, 1, Ease.OutBack)], [(0, 0)]);

    public static readonly Clip ImpactShake =
        Move("TriggerImpactShake", 0.3f, [(0, 1.15f), (0.3f, 1)], [(0, 0), (0.06f, 10), (0.14f, -8), (0.22f, 4), (0.3f, 0)]);

    public static readonly Clip Idle =
        Move("TriggerIdle", 0.6f, [(0, 1)], [(0, 0), (0.15f, 8, Ease.OutQuad), (0.35f, -8, Ease.InOutSine), (0.6f, 0, Ease.SoftBack)]);

    /// <summary>
    /// The only clip that ends at scale 0. It is over well before the controller's 0.9 seconds to
    /// OnToastExpired and 1 second to destruction.
    /// </summary>
    public static readonly Clip Disappear = Move("TriggerDisappear", 0.25f, [(0, 1), (0.25f, 0, Ease.InCubic)], [(0, 0)]);

    /// <summary>Each sets both, so that one can cut another short.</summary>
    private static Clip Move(string name, float seconds, ClipKey[] scale, ClipKey[] angle) =>
        new(name, seconds) { ClipTrack.Scale("", scale), ClipTrack.Angle("", angle) };
}
