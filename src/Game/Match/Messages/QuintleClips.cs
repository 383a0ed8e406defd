/*
 * Builds the timelines of the full card's celebration, one for each kind of match, which differ
 * only in name and in how far "Whoosh" travels sideways. Make lays out the tracks on a few shared
 * moments, so moving one constant moves all that hangs on it. The tracks find their objects by the
 * names that QuintleLook gives them, and the entries at the end call methods of QuintleBurst and
 * CheerScript by name.
 */
using Game.Match.Messages;

namespace MatchMain;

/// <summary>The greatest moment of a match: five lines light up, the blossom bursts, its points fly into the score.</summary>
internal static class QuintleClips
{
    /// <summary>
    /// The flash hides a swap here: "Card" and "Blossom" vanish and "Hub" appears. It must stay
    /// later than Flies + 0.1, where "Rays" begin, or their key times would run backwards.
    /// </summary>
    public const float Bursts = 1.2f;
    public const float Speaks = 1.45f;

    /// <summary>
    /// From here to Bursts, 0.4 seconds, the blossom flies to the middle while it grows to 1.82.
    /// </summary>
    private const float Flies = 0.8f;
    /// <summary>
    /// The decoration fades from here, while "Whoosh" stays visible until it reaches the score.
    /// </summary>
    private const float Ends = 3;
    /// <summary>
    /// The clip runs 0.05 seconds longer, to 3.55, so that the call to BonusAnimFinished lies
    /// before its end.
    /// </summary>
    private const float Lands = 3.5f;

    // The score stands on the left where there is an opponent, else in the middle.
    public static readonly Clip Pvp = Make("PvpQuintle", -150);
    public static readonly Clip SinglePlayer = Make("SinglePlayerQuintle", 20);
    public static readonly Clip SoloJourneys = Make("SoloJourneysQuintle", 0);

    /// <summary>
    /// The distance counts from the middle of "Whoosh" at 375: -150 takes it to 225, and 20 to 395.
    /// </summary>
    private static Clip Make(string name, float toScore) => new(name, Lands + 0.05f)
    {
        ClipTrack.Opacity("Card", (0, 0), (0.15f, 1), (Bursts - 0.1f, 1), (Bursts, 0)),
        ClipTrack.Opacity("Blossom", (0.45f, 0), (0.55f, 1), (Bursts, 1), (Bursts + 0.02f, 0)),
        ClipTrack.Scale("Blossom", (0.45f, 0.9f), (0.7f, 1, Ease.OutBack), (Flies, 1), (Bursts, 1.82f, Ease.InOutQuart)),
        ClipTrack.ShiftX("Blossom", (Flies, 0), (Bursts, -235, Ease.InOutQuart)),
        ClipTrack.ShiftY("Blossom", (Flies, 0), (Bursts, -236, Ease.InOutQuart)),
        ClipTrack.Of("Opening", "Gold", (scene, value) => scene.Get<GoldenGround>()!.Opening = value, (Flies, 0), (Flies + 0.35f, 1, Ease.OutQuart)),
        ClipTrack.Opacity("Gold", (Ends, 1), (Ends + 0.3f, 0)),
        ClipTrack.Opacity("Rays", (Flies + 0.1f, 0), (Bursts, 1), (Ends, 1), (Ends + 0.3f, 0)),
        ClipTrack.Opacity("Hub", (Bursts, 0), (Bursts + 0.01f, 1)),
        ClipTrack.Scale("Hub", (Bursts, 1), (Speaks, 1), (Speaks + 0.2f, 0, Ease.InCubic)),
        ClipTrack.Opacity("Flash", (Bursts - 0.04f, 0), (Bursts, 1), (Bursts + 0.08f, 1), (Bursts + 0.25f, 0)),
        ClipTrack.Opacity("Petals", (Ends, 1), (Ends + 0.3f, 0)),
        ClipTrack.Opacity("Confetti", (Ends, 1), (Ends + 0.3f, 0)),
        ClipTrack.Opacity("Bag", (Flies, 0), (Flies + 0.2f, 1), (Ends, 1), (Ends + 0.3f, 0)),
        ClipTrack.Opacity("Message", (Speaks, 0), (Speaks + 0.06f, 1), (Ends, 1), (Ends + 0.2f, 0)),
        ClipTrack.Scale("Message", (Speaks, 0.4f), (Speaks + 0.45f, 1, Ease.OutBack)),
        ClipTrack.Angle("Message", (Speaks, 16), (Speaks + 0.45f, 4, Ease.OutBack)),
        ClipTrack.Opacity("Whoosh", (Speaks + 0.2f, 0), (Speaks + 0.25f, 1), (Lands - 0.05f, 1), (Lands, 0)),
        ClipTrack.Scale("Whoosh", (Speaks + 0.2f, 0), (Speaks + 0.55f, 1, Ease.OutBack), (Ends, 1), (Lands, 0.25f, Ease.InOutQuart)),
        ClipTrack.ShiftX("Whoosh", (Ends, 0), (Lands, toScore, Ease.InOutQuart)),
        ClipTrack.ShiftY("Whoosh", (Ends, 0), (Lands, 699, Ease.InOutQuart)),
        { 0.35f, nameof(QuintleBurst.TurnLastPetalGold) },
        { Bursts, nameof(QuintleBurst.Burst) },
        { Lands, nameof(CheerScript.BonusAnimFinished) },
    };
}
