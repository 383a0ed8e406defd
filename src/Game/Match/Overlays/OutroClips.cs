/*
 * Holds the timed motions of the results as shared, ready-made clips. The look classes put them
 * into ClipPlayers; their tracks then shift, turn, scale or fade an object, and timed entries call
 * a method by its name. Those names come from nameof on PlayerResult, BestWordPanel and
 * NewOutroScreenBase, so a handler that is moved or renamed has to be followed here. Rise builds
 * the clips that differ only in name and calls.
 */
namespace Game.Match.Overlays;

/// <summary>How results come onto the screen: what is new springs up a little, and the buttons come last.</summary>
internal static class OutroClips
{
    private const float Step = 0.35f;

    public static readonly Clip Ground = new("OutroGround", 0.5f)
    {
        ClipTrack.ShiftY("", (0, -Stage.Height), (0.5f, 0, Ease.OutQuart)),
        { 0.05f, nameof(NewOutroScreenBase.PlayWinDependentOutroMusic) },
    };

    /// <summary>
    /// Sixty seconds for 360 degrees is 6 degrees a second, and the loop ends at the angle where it
    /// began, so no jump shows.
    /// </summary>
    public static readonly Clip Rays = new("OutroRays", 60, loops: true)
    {
        ClipTrack.Angle("", (0, 0), (60, 360)),
    };

    public static readonly Clip Headline = new("OutroHeadline", Step)
    {
        ClipTrack.Scale("", (0, 0.3f), (Step, 1, Ease.OutBack)),
        ClipTrack.Opacity("", (0, 0), (0.1f, 1)),
    };

    public static readonly Clip Points = Rise("OutroPoints", (0.1f, nameof(PlayerResult.CountPoints)));

    /// <summary>
    /// The crown is in place after 0.35 seconds; the clip runs on to 1 so that the badge calls at
    /// 0.45 and 0.6 still lie within it.
    /// </summary>
    public static readonly Clip Crown = new("OutroCrown", 1)
    {
        ClipTrack.ShiftY("", (0, 190), (Step, 0, Ease.SoftBack)),
        ClipTrack.Opacity("", (0, 0), (0.1f, 1)),
        { 0.25f, nameof(PlayerResult.TakeCrown) },
        { 0.45f, nameof(NewOutroScreenBase.ActivateWinnersQuintleBadge) },
        { 0.6f, nameof(NewOutroScreenBase.ActivateLosersQuintleBadge) },
    };

    public static readonly Clip Panel = Rise("OutroPanel");

    public static readonly Clip Word = Rise("OutroWord", (0.15f, nameof(BestWordPanel.DealTiles)));

    public static readonly Clip Rewards = Rise("OutroRewards", (0.2f, nameof(NewOutroScreenBase.PlayIndividualRewardAnimations)));

    /// <summary>
    /// Step - 0.02 is 0.33, just before the shift comes to rest at 0.35.
    /// </summary>
    public static readonly Clip Buttons = Rise("OutroButtons", (Step - 0.02f, nameof(NewOutroScreenBase.HomeButtonShown)));

    public static readonly Clip Pop = new("OutroPop", Step)
    {
        ClipTrack.Scale("", (0, 0), (Step, 1, Ease.OutBack)),
    };

    public static readonly Clip Sunrise = new("OutroSunrise", 0.6f)
    {
        ClipTrack.ShiftY("", (0, -1200), (0.6f, 0, Ease.OutBack)),
    };

    public static readonly Clip SlideIn = new("OutroSlideIn", Step)
    {
        ClipTrack.ShiftX("", (0, 320), (Step, 0, Ease.OutQuart)),
    };

    private static Clip Rise(string name, params (float Time, string Handler)[] calls)
    {
        // 0.4 seconds long, which leaves 0.05 after the shift has ended.
        var clip = new Clip(name, Step + 0.05f)
        {
            ClipTrack.ShiftY("", (0, -70), (Step, 0, Ease.OutBack)),
            ClipTrack.Opacity("", (0, 0), (0.15f, 1)),
        };
        foreach (var (time, handler) in calls)
        {
            clip.Add(time, handler);
        }

        return clip;
    }
}
