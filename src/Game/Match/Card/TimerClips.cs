using Engine;

namespace MatchMain;

internal static class TimerClips
{
    /// <summary>Little time is left.</summary>
    public static readonly Clip Flash = MakeFlash();

    private static Clip MakeFlash()
    {
        var clip = new Clip("TimerFlash", 1) { Loops = true };
        clip.Add(ClipTrack.Opacity("", (0, 1), (0.5f, 0.45f), (1, 1)));
        return clip;
    }
}
