/*
 * Opens and closes a panel of suggestions, with a button that shows while the panel is closed. The
 * flag poppedUp tells whether the panel is open, and Leave clears it as soon as closing begins,
 * not when the clip ends. The hint and the end of closing share one timer, pending, so starting
 * either cancels the other.
 */
namespace MatchMain;

/// <summary>Suggests another match while the opponent is awaited.</summary>
public sealed class MoreGamesScript : SceneComponent, ITakesDrag
{
    private const float BeforeHint = 1;
    /// <summary>
    /// As long as the Off clip; if shorter, the panel would vanish before it has slid out.
    /// </summary>
    private const float Closing = 0.33f;

    private bool poppedUp;
    private Tween? pending;

    public required Button ShowButton { get; init; }

    public required SceneObject Suggestions { get; init; }

    /// <summary>Beside the panel: a click there closes it.</summary>
    public required ClickArea Beside { get; init; }

    /// <summary>Promises a call when it is the player's turn, which needs a line.</summary>
    public required SceneObject MayLeave { get; init; }

    public required Button StartButton { get; init; }

    public required ClipPlayer Clips { get; init; }

    /// <summary>The panel opens with a click: the bag sleeps undisturbed.</summary>
    public void HideAndActivate()
    {
        ShowButton.Object.Active = true;
        // HideAndDeactivate switches off only the whole object, so the panel may still be active
        // from last time.
        Suggestions.Active = poppedUp = false;
        Wait(BeforeHint, () =>
        {
            // Checked when the second is over, not when it starts, since a chat, a cover or
            // another hint may have come up meanwhile.
            if (SlidesScript.getInstance() is { ChatIsVisible: false, isEmpty: true }
                && !TopCanvasScript.getInstance().IsBoardCovered
                && !TutorialManager.Instance.IsHandyHintRunning)
            {
                TutorialManager.Instance.UpdateHandyHint(TutorialTerms.HINT_MORE_GAMES, 1, false, true, UserStateUtil.Data);
            }
        });
    }

    protected override void Frame() => MayLeave.Active = !LineNote.IsLost;

    public void ShowButtonClick()
    {
        // Stops the hint, but also a closing still under way: its callback would otherwise hide
        // the panel just reopened.
        pending?.Stop();
        ShowButton.Object.Active = false;
        Suggestions.Active = true;
        poppedUp = true;
        Clips.Play(MoreGamesClips.On);
    }

    public void HideButtonClick()
    {
        if (poppedUp)
        {
            ShowButton.Object.Active = true;
            Leave(() => Suggestions.Active = false);
        }
    }

    public void HideAndDeactivate()
    {
        if (poppedUp)
        {
            Leave(() => Object.Active = false);
        }
        else
        {
            // Also reached while the panel is still sliding out, as poppedUp is false by then; the
            // rest of the slide is cut off.
            pending?.Stop();
            Object.Active = false;
        }
    }

    public void StartRandomAsyncMatchClick()
    {
        if (ConnectionManager.HasConnectionElsePopup())
        {
            BeforeMatch.Advertise(
                InterstitialGameType.Classic,
                _ => MatchController.getInstance().StartRandomAsyncMatch(StartLocation.MoreGamesPopup, StartState.Random));
        }
    }

    /// <summary>
    /// Takes only drags with a negative Y, the sign by which the Off clip shifts the panel away.
    /// The panel closes once such a drag begins, however short it is.
    /// </summary>
    bool ITakesDrag.WantsDrag(Vector2 towards) => towards.Y < 0;

    void ITakesDrag.DragBegun(Pointer pointer) => HideButtonClick();

    void ITakesDrag.Dragged(Pointer pointer) { }

    protected override void Wake()
    {
        ShowButton.Clicked += ShowButtonClick;
        Beside.Clicked += HideButtonClick;
        StartButton.Clicked += StartRandomAsyncMatchClick;
    }

    private void Leave(Action then)
    {
        poppedUp = false;
        Clips.Play(MoreGamesClips.Off);
        Wait(Closing, then);
    }

    private void Wait(float seconds, Action then)
    {
        pending?.Stop();
        pending = After(seconds, then);
    }
}
