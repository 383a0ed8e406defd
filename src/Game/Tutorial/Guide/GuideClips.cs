/*
 * Describes the movements of the guide's bubble, hand, hint, dim and highlight as lists of timed
 * keys, each with a value and sometimes an easing. GuideLook hands the chat, hand and hint clips
 * to the ClipPlayers of the objects it builds. Track names such as Bubble, Guide, Finger and Ring
 * must match the children made there. Clips that end with Off deactivate their object, and looping
 * ones return to their first value.
 */
using static Engine.ClipTrack;

namespace Game.Tutorial;

/// <summary>How the guide and its tools move. What disappears switches itself off at the end.</summary>
internal static class GuideClips
{
    public static readonly Clip DimAppear = new("BackgroundDimAppear", Motion.Dim) { Opacity("", (0, 0), (Motion.Dim, 1)) };

    public static readonly Clip DimDisappear = FadeOut("BackgroundDimDisappear", Motion.Dim);

    public static readonly Clip HighlightAppear = new("HighlightAppear", 0.3f)
    {
        Opacity("Window", (0, 0), (0.15f, 1)),
        Scale("Window", (0, 1.25f), (0.3f, 1, Ease.OutBack)),
    };

    /// <summary>
    /// Both ways out fade the window while it grows, here by a twentieth and in the big one to 1.6
    /// times its size.
    /// </summary>
    public static readonly Clip HighlightDisappear = HighlightOut("HighlightDisappear", 1.05f);

    public static readonly Clip HighlightDisappearBig = HighlightOut("HighlightDisappearBig", 1.6f);

    /// <summary>
    /// Starts and ends at 1 with the low point of 0.25 halfway, so the loop shows no jump.
    /// </summary>
    public static readonly Clip Glow = new("HighlightGlow", 1.2f, loops: true)
    {
        Opacity("", (0, 1), (0.6f, 0.25f, Ease.InOutSine), (1.2f, 1, Ease.InOutSine)),
    };

    public static readonly Clip ChatAppear = new("NpcChatItemAppear", 0.45f)
    {
        Opacity("", (0, 1)),
        ShiftX("Guide", (0, -250), (Motion.PopupIn, 0, Ease.SoftBack)),
        Scale("Bubble", (0.13f, 0), (0.45f, 1, Ease.SoftBack)),
    };

    /// <summary>
    /// The guide's shift is held at 0 and only the bubble dips to 0.92 and back, so a new text does
    /// not make the guide walk in again.
    /// </summary>
    public static readonly Clip ChatReshow = new("NpcChatItemReshow", 0.5f)
    {
        ShiftX("Guide", (0, 0)),
        Scale("Bubble", (0, 1), (0.25f, 0.92f, Ease.InOutSine), (0.5f, 1, Ease.OutBack)),
    };

    /// <summary>
    /// Begins at the values where ChatAppear ends, shift 0 and scale 1, and runs back to where that
    /// one began.
    /// </summary>
    public static readonly Clip ChatDisappear = new("NpcChatItemDisappear", Motion.PopupOut)
    {
        ShiftX("Guide", (0, 0), (Motion.PopupOut, -250, Ease.InCubic)),
        Scale("Bubble", (0, 1), (Motion.PopupOut, 0, Ease.InCubic)),
        Off(Motion.PopupOut),
    };

    /// <summary>
    /// The swing from 2 to -2 covers twice the angle of the outer parts and gets 1.2 seconds
    /// against their 0.6, which keeps the pace even.
    /// </summary>
    public static readonly Clip Sway = new("GuideSway", 2.4f, loops: true)
    {
        Angle("", (0, 0), (0.6f, 2, Ease.OutSine), (1.8f, -2, Ease.InOutSine), (2.4f, 0, Ease.InSine)),
    };

    /// <summary>
    /// The single keys at time 0 put back what HandClick and HandReorder change, in case one of
    /// them was cut off halfway.
    /// </summary>
    public static readonly Clip HandAppear = new("GuideHandAppear", 0.25f)
    {
        Opacity("", (0, 0), (0.12f, 1)),
        Opacity("Ring", (0, 0)),
        Scale("Finger", (0, 1)),
        ShiftX("Finger", (0, 0)),
        ShiftY("Finger", (0, -60), (0.25f, 0, Ease.OutBack)),
    };

    public static readonly Clip HandDisappear = FadeOut("GuideHandDisappear", Motion.PopupOut);

    /// <summary>
    /// The ring shows up just as the finger is pressed down at 0.12 and fades from 0.3 on.
    /// SpellWithHand waits 0.5 seconds after a click, a little longer than this clip.
    /// </summary>
    public static readonly Clip HandClick = new("GuideHandClick", 0.45f)
    {
        Scale("Finger", (0, 1), (0.12f, 0.9f, Ease.OutQuad), (0.3f, 1, Ease.OutQuad)),
        Scale("Ring", (0.1f, 0.2f), (0.45f, 1, Ease.OutQuad)),
        Opacity("Ring", (0.1f, 0), (0.12f, 1), (0.3f, 1), (0.45f, 0)),
    };

    /// <summary>
    /// The finger is down from 0.15 to 1.05, exactly while it moves 99 to the left and back, so it
    /// reads as a drag.
    /// </summary>
    public static readonly Clip HandReorder = new("GuideHandReorder", 1.2f)
    {
        Scale("Finger", (0, 1), (0.15f, 0.9f), (1.05f, 0.9f), (1.2f, 1)),
        ShiftX("Finger", (0.15f, 0), (0.6f, -99, Ease.InOutQuad), (1.05f, 0, Ease.InOutQuad)),
    };

    public static readonly Clip HintAppear = new("miniHandyHintAppear", Motion.PopupIn)
    {
        Opacity("", (0, 0), (0.12f, 1)),
        Scale("Bubble", (0, 0.8f), (Motion.PopupIn, 1, Ease.OutBack)),
    };

    public static readonly Clip HintDisappear = FadeOut("miniHandyHintDisappear", Motion.PopupOut);

    public static readonly Clip Bob = new("ArrowBob", 0.8f, loops: true)
    {
        ShiftY("", (0, 0), (0.4f, 12, Ease.InOutSine), (0.8f, 0, Ease.InOutSine)),
    };

    private static Clip FadeOut(string name, float seconds) => new(name, seconds) { Opacity("", (0, 1), (seconds, 0)), Off(seconds) };

    private static Clip HighlightOut(string name, float scale) => new(name, Motion.PopupOut)
    {
        Opacity("Window", (0, 1), (Motion.PopupOut, 0)),
        Scale("Window", (0, 1), (Motion.PopupOut, scale)),
        Off(Motion.PopupOut),
    };

    /// <summary>
    /// Two keys a thousandth of a second apart make a switch and not a slope. Both lie just before
    /// the given time: for 0.3 they are at 0.298 and 0.299, so the switch falls inside the clip and
    /// not on its very end.
    /// </summary>
    private static ClipTrack Off(float at) => Active("", (at - 0.002f, 1), (at - 0.001f, 0));
}
