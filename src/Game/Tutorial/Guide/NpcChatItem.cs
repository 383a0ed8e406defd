/*
 * Shows, rewords and hides one guide bubble, and brings in the line that asks for a tap after a
 * delay. Showing and rewording both pass through Begin, which cancels what an earlier call left
 * waiting before the new clip and timers start. IsActive turns true in ShowChat and false in
 * HideChat; rewording leaves it as it is.
 */
using Game.Tutorial;

/// <summary>The guide with a speech bubble, at one place of the screen.</summary>
public sealed class NpcChatItem : SceneComponent
{
    public required SpeechBubble Bubble { get; init; }
    public required ClipPlayer Clips { get; init; }
    public required SceneObject TapContinueText { get; init; }
    public required Picture Portrait { get; init; }

    public bool IsActive { get; private set; }

    public void ShowChat(string content, bool showTapContinue = false, bool showTourTobiro = false, string word = "")
    {
        IsActive = Object.Active = true;
        Begin("NpcChatItemAppear", showTourTobiro);
        // Room for the last line is kept at once, so the bubble doesn't change size when that line
        // fades in a second later.
        Bubble.Say(content, word, showTapContinue);
        Run(OfferToContinue(1, showTapContinue));
    }

    /// <summary>Changes the words of a bubble that is on the screen.</summary>
    public void ReshowChat(string content, bool showTapContinue = false, bool showTourTobiro = false, string word = "")
    {
        Begin("NpcChatItemReshow", showTourTobiro);
        AudioManager.instance?.PlaySound("LootBoxItemFallBack");
        Run(ReshowChatSequence(content, showTapContinue, word));
    }

    public void HideChat(bool instant = false)
    {
        // A pending change of words or tap line would otherwise turn up on a bubble that is going
        // away.
        StopAll();
        HideContinue();
        if (instant)
        {
            Object.Active = false;
        }
        else if (IsActive)
        {
            Clips.Play("NpcChatItemDisappear");
        }

        IsActive = false;
    }

    public void HideContinue() => TapContinueText.Active = false;

    private void Begin(string clip, bool isOnTour)
    {
        StopAll();
        HideContinue();
        Portrait.Name = isOnTour ? GuideLook.OnTour : GuideLook.Glad;
        Clips.Play(clip);
    }

    private IEnumerable<Wait?> ReshowChatSequence(string content, bool showTapContinue, string word)
    {
        // The clip runs for a quarter of a second before the words change; with the 0.75 below,
        // the tap line again comes one second after the call.
        yield return Wait.Seconds(0.25f);
        Bubble.Say(content, word, showTapContinue);
        Run(OfferToContinue(0.75f, showTapContinue));
    }

    private IEnumerable<Wait?> OfferToContinue(float after, bool isWanted)
    {
        yield return Wait.Seconds(after);
        TapContinueText.Active = isWanted;
        TapContinueText.Opacity = 0;
        TapContinueText.FadeTo(1, Motion.Dim);
    }
}
