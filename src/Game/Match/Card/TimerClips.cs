namespace MatchMain;

internal static class TimerClips
{
    /// <summary>Plays again and again while little time is left.</summary>
    public static readonly Clip Flash = new("TimerFlash", 1)
    {
        ClipTrack.Opacity("", (0, 1), (0.5f, 0.45f), (1, 1)),
    };
}
