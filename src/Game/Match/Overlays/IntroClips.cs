namespace Game.Match.Overlays;

/// <summary>
/// How a match opens. The match's scene comes in below while these play, and then waits for their calls. Nothing moves
/// at the moment when it comes, one second after the start: making it takes longer than a frame.
/// </summary>
internal static class IntroClips
{
    private const float Half = 820;
    private const float Out = FaceFlight.Seconds;

    /// <summary>Two halves meet, both players appear, and the halves part again.</summary>
    public static readonly Clip Versus = MakeVersus(leaves: 1.35f);

    public static readonly Clip Event = MakeSolo("EventIntro", leaves: 1.5f, hasFace: true);

    /// <summary>The match's scene is let in later here.</summary>
    public static readonly Clip DailyChallenge = MakeSolo("DCIntro", leaves: 2.3f, hasFace: false);

    private static Clip MakeVersus(float leaves)
    {
        var clip = new Clip("IntroScreenDiagonal", leaves + Out + 0.05f)
        {
            ClipTrack.ShiftY("Above", (0, Half), (0.4f, 0, Ease.OutQuart), (leaves, 0), (leaves + Out, Half, Ease.InOutQuart)),
            ClipTrack.ShiftY("Below", (0, -Half), (0.4f, 0, Ease.OutQuart), (leaves, 0), (leaves + Out, -Half, Ease.InOutQuart)),
            Pop("Player", 0.3f),
            Pop("Opponent", 0.4f),
            Pop("PlayerLevel", 0.5f, leaves),
            Pop("OpponentLevel", 0.6f, leaves),
            Drop("Below/Name", 0.5f, 70),
            Appear("Below/Name", 0.5f),
            Drop("Above/Name", 0.6f, 70),
            Appear("Above/Name", 0.6f),
            Pop("Above/Wins", 0.62f),
            Pop("Below/Wins", 0.62f),
        };
        AddLetter(clip, "V", 0.5f, leaves);
        AddLetter(clip, "S", 0.62f, leaves);
        AddCalls(clip, leaves);
        return clip;
    }

    private static Clip MakeSolo(string name, float leaves, bool hasFace)
    {
        var clip = new Clip(name, leaves + Out + 0.05f)
        {
            ClipTrack.ShiftY(
                "Ground", (0, -Stage.Height), (0.4f, 0, Ease.OutQuart), (leaves, 0),
                (leaves + Out, -Stage.Height, Ease.InOutQuart)),
            ClipTrack.Angle("Ground/Rays", (0, 0), (leaves + Out, 6 * (leaves + Out))),
            Pop("Title", 0.35f, leaves),
            Pop("Words", 0.6f, leaves),
        };
        if (hasFace)
        {
            clip.Add(Pop("Player", 0.5f));
        }
        else
        {
            // The sun rises, and goes on into the header, where it stays for the match.
            const float header = 0.36f;
            clip.Add(ClipTrack.ShiftY("Sun", (0.2f, -900), (0.8f, 0, Ease.OutBack), (leaves, 0), (leaves + Out, 442, Ease.InOutQuart)));
            clip.Add(ClipTrack.ShiftX("Sun", (leaves, 0), (leaves + Out, -69, Ease.InOutQuart)));
            clip.Add(ClipTrack.Scale("Sun", (leaves, 1), (leaves + Out, header, Ease.InOutQuart)));
            clip.Add(0.2f, nameof(AnimationAudioPlayer.PlaySound), "RoundSwooshIn");
        }

        AddCalls(clip, leaves);
        return clip;
    }

    /// <summary>Falls onto the middle, as a tile onto the table.</summary>
    private static void AddLetter(Clip clip, string letter, float at, float leaves)
    {
        clip.Add(ClipTrack.Scale(letter, (at, 2.2f), (at + 0.25f, 1, Ease.InCubic), (leaves, 1), (leaves + 0.2f, 0, Ease.InCubic)));
        clip.Add(Appear(letter, at));
        clip.Add(at + 0.25f, nameof(AnimationAudioPlayer.PlaySound), "AddToRack");
    }

    private static void AddCalls(Clip clip, float leaves)
    {
        clip.Add(leaves - 0.05f, nameof(IntroScreen.HideAvatars));
        clip.Add(leaves, nameof(IntroScreen.FlyAvatars));
        clip.Add(leaves + Out, nameof(IntroScreen.AvatarPlaced));
        clip.Add(leaves + Out + 0.02f, nameof(IntroScreen.AnimationComplete));
    }

    private static ClipTrack Pop(string child, float at, float? leaves = null) => leaves is { } end
        ? ClipTrack.Scale(child, (at, 0), (at + 0.35f, 1, Ease.OutBack), (end - 0.15f, 1), (end, 0, Ease.InCubic))
        : ClipTrack.Scale(child, (at, 0), (at + 0.35f, 1, Ease.OutBack));

    private static ClipTrack Drop(string child, float at, float from) =>
        ClipTrack.ShiftY(child, (at, from), (at + 0.35f, 0, Ease.OutBack));

    private static ClipTrack Appear(string child, float at) => ClipTrack.Opacity(child, (at, 0), (at + 0.12f, 1));
}
