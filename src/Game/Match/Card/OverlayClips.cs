namespace MatchMain;

/// <summary>How badges and collectibles over a slot come, go and are won.</summary>
internal static class OverlayClips
{
    public static readonly Clip ShowMultiplier = new("LetterSlotShowMultiplier", 0.2f)
    {
        ClipTrack.Active("", (0, 1)),
        ClipTrack.Scale("", (0, 0), (0.2f, 1, Ease.OutBack)),
    };

    public static readonly Clip HideMultiplier = new("LetterSlotHideMultiplier", 0.12f)
    {
        ClipTrack.Scale("", (0, 1), (0.12f, 0, Ease.InCubic)),
        ClipTrack.Active("", (0.119f, 1), (0.12f, 0)),
    };

    /// <summary>It swells, then gives way to the mark that the tile itself carries.</summary>
    public static readonly Clip CommitMultiplier = new("LetterSlotCommitMultiplier", 0.5f)
    {
        ClipTrack.Active("", (0.499f, 1), (0.5f, 0)),
        ClipTrack.Scale("", (0, 1), (0.16f, 1.6f, Ease.OutQuad), (0.5f, 1, Ease.OutBack)),
    };

    public static readonly Clip Collected = new("CollectiblesCollected", 0.6f)
    {
        ClipTrack.Opacity("", (0, 1), (0.4f, 1), (0.6f, 0)),
        ClipTrack.Scale("", (0, 1), (0.2f, 1.5f, Ease.OutBack), (0.6f, 1.2f)),
        ClipTrack.ShiftY("", (0, 0), (0.6f, 40, Ease.InCubic)),
    };
}
