using Engine;

namespace MatchMain;

internal static class TimerClips
{
    /// <summary>Little time is left.</summary>
    public static readonly Clip Flash = new("TimerFlash", 1, loops: true)
    {
        ClipTrack.Opacity("", (0, 1), (0.5f, 0.45f), (1, 1)),
    };
}
