namespace MatchMain;

/// <summary>How cheers and other short messages come and go. The match waits for them: longer ones would overlap.</summary>
internal static class CheerClips
{
    private const float In = 0.3f;
    private const float Out = 0.25f;

    public static readonly Clip Cheer = Message("Cheer", 1.2f);

    /// <summary>For messages without a celebration.</summary>
    public static readonly Clip Notice = Message("Notice", 2.4f);

    /// <summary>The opponent's turn is over sooner than the player's.</summary>
    public static readonly Clip ShortNotice = Message("ShortNotice", 1.6f);

    public static readonly Clip OpponentBonus = Bonus("OpponentBonus", 1.7f, 145, nameof(OpponentBonusScript.BonusAnimFinished));

    private static Clip Message(string name, float length) => new(name, length)
    {
        Dim(length),
        ClipTrack.Scale("Message", (0, 0.3f), (In, 1, Ease.OutBack), (length - Out, 1), (length, 0.8f, Ease.InCubic)),
        ClipTrack.Opacity("Message", (0, 0), (0.1f, 1), (length - Out, 1), (length, 0, Ease.InCubic)),
        ClipTrack.Angle("Dim/Rays", (0, 0), (length, 6 * length)),
    };

    /// <summary>The words shrink into the bare points, and these fly into the score.</summary>
    private static Clip Bonus(string name, float length, float toScore, string landed)
    {
        const float flight = 0.5f;
        var leave = length - flight - 0.1f;
        return new Clip(name, length)
        {
            Dim(length),
            ClipTrack.Scale("Message", (0, 0.3f), (In, 1, Ease.OutBack), (leave, 1), (leave + 0.15f, 0.5f, Ease.InCubic)),
            ClipTrack.Opacity("Message", (0, 0), (0.1f, 1), (leave, 1), (leave + 0.15f, 0)),
            ClipTrack.Opacity("Whoosh", (0, 0), (leave, 0), (leave + 0.1f, 1), (leave + flight - 0.08f, 1), (leave + flight, 0)),
            ClipTrack.ShiftX("Whoosh", (leave, 0), (leave + flight, toScore, Ease.InOutQuart)),
            ClipTrack.ShiftY("Whoosh", (leave, 0), (leave + flight, 429, Ease.InCubic)),
            ClipTrack.Scale("Whoosh", (leave, 1), (leave + flight, 0.4f, Ease.InCubic)),
            { leave + flight, landed },
        };
    }

    private static ClipTrack Dim(float length) =>
        ClipTrack.Opacity("Dim", (0, 0), (0.15f, 1), (length - Out, 1), (length, 0));
}
