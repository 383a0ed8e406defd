/*
 * Moves the card area between the player's side and the opponent's. Calls from the match go
 * through SetView and ResetView, while drags and tab clicks go through Swipe, which checks whether
 * the player may look and tells the match screen. All end in TogglePosition, which runs SlideTo
 * from wherever the card is now.
 */
namespace MatchMain;

/// <summary>Slides from one player's card to the other's.</summary>
public sealed partial class ScoreCardCanvasScript
{
    /// <summary>From one card to the next.</summary>
    public const float CardStep = 726;

    private const float Quick = 0.3f;
    private const float Slow = 0.5f;

    /// <summary>
    /// The side being headed for: it flips when a slide starts, not when it ends.
    /// </summary>
    private bool isLeft = true;
    private bool isFirstMove;
    private Tween? slide;

    /// <summary>The player holds the card at the moment.</summary>
    public bool dragging { get; private set; }

    private static bool MaySwipe =>
        Match.roundStage == MatchModel.RoundStage.swapping
        || Match.amWaitingForOpponent
        || Match.matchState == MatchModel.MatchState.complete;

    /// <summary>Slides to the player's card or to the opponent's.</summary>
    public void SetView(bool watchMe, bool isSlow)
    {
        if (watchMe != isLeft)
        {
            TogglePosition(isSlow, skipAnim: false);
        }
    }

    /// <summary>Back to the player's card at once.</summary>
    public void ResetView()
    {
        if (!isLeft)
        {
            TogglePosition(isSlow: false, skipAnim: true);
        }
    }

    public void TogglePosition(bool isSlow, bool skipAnim)
    {
        var seconds = skipAnim ? 0 : isSlow ? Slow : Quick;
        var ease = isSlow ? Ease.InOutQuart : Ease.OutQuart;
        // Gets the side being left, so it must run before isLeft flips.
        QuintleMeterScript.getInstance()?.TogglePosition(isLeft, seconds, ease);
        AudioManager.instance?.PlaySound("BoardSwipe");
        isLeft = !isLeft;
        SlideMask.Enabled = true;
        slide?.Stop();
        // Starts from the present place: a slide stopped at X = -363 goes on from 0.5 without a
        // jump. The mask stays on afterwards only at the opponent's card.
        slide = Object.Count(-Sliding.Box.X / CardStep, isLeft ? 0 : 1, seconds, SlideTo)
            .With(ease)
            .Then(() => SlideMask.Enabled = !isLeft);
        if (skipAnim)
        {
            slide.Finish();
        }
    }

    void ITakesDrag.DragBegun(Pointer pointer) => dragging = isFirstMove = true;

    void ITakesDrag.Dragged(Pointer pointer)
    {
        // A purely vertical move doesn't use up the drag's one chance to swipe.
        if (!isFirstMove || pointer.Moved.X == 0)
        {
            return;
        }

        isFirstMove = false;
        // The comparison with 0 comes first: a drag to the left counts on the player's card, one
        // to the right on the opponent's.
        if (pointer.Moved.X < 0 == isLeft)
        {
            Swipe();
        }
    }

    void ITakesDrag.DragEnded(Pointer pointer) => dragging = false;

    private void TabClicked(bool watchMe)
    {
        if (watchMe != isLeft)
        {
            Swipe();
        }
    }

    private void Swipe()
    {
        // Without an opponent the only way allowed is back to the player's card.
        if (MaySwipe && (HasOpponent || !isLeft))
        {
            TogglePosition(isSlow: false, skipAnim: false);
            MatchScreen.getInstance().ScoreCardDrag();
        }
    }

    /// <summary>The other player's card waits beside the canvas, where a wide window would show it.</summary>
    private void ShowCards()
    {
        // Both cards show while Side lies between 0 and 1.
        PlayerCard.Opacity = Sheet.Side < 1 ? 1 : 0;
        OpponentCard.Opacity = Sheet.Side > 0 ? 1 : 0;
    }

    private void SlideTo(float part)
    {
        Sliding.Box.X = -CardStep * part;
        Sheet.Side = part;
        ShowCards();
    }
}
