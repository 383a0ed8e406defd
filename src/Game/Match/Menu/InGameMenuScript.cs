/*
 * Offers to resign, skip the round, leave or play on, beside the current standing.
 * TopCanvasScript.ShowMenu calls UpdateButtons, which sets what can be clicked, the sheet's height
 * and the standing, and then opens the sheet. Enable shields the rows for a moment, and Frame
 * keeps the clock current. The clicks are passed on to MatchScreen, which decides what follows.
 */
namespace MatchMain;

/// <summary>Give up, skip the round, or go on.</summary>
public sealed class InGameMenuScript : Sheet
{
    private const float RowStep = 130;
    private const float HeightWithoutRows = 566;
    private const float ClockRoom = 29;
    private const float AsideWhenAlone = 73;
    private const float Guarded = 0.8f;

    /// <summary>
    /// Kept so that a quick reopening can stop the earlier timer, which would otherwise lift the
    /// new shield too soon.
    /// </summary>
    private Tween? guard;

    public required Button KeepPlayingButton { get; init; }

    public required Button SkipButton { get; init; }

    public required Text SkipNote { get; init; }

    public required Button ResignButton { get; init; }

    /// <summary>Only where the match can be left and goes on later.</summary>
    public required Button LeaveButton { get; init; }

    /// <summary>Lies over the rows for a moment: they open where the tiles are, and a click may be on its way.</summary>
    public required SceneObject Shield { get; init; }

    public required Text ResignNote { get; init; }

    /// <summary>Faces and score; without a clock they stand in the middle of the sky.</summary>
    public required SceneObject Standing { get; init; }

    public required Portrait Player { get; init; }

    public required Portrait Opponent { get; init; }

    public required Text Score { get; init; }

    /// <summary>The clock runs on while the menu is open.</summary>
    public required Chip Clock { get; init; }

    private static MatchModel Match => MatchModel.getInstance();

    private static MatchScreen Screen => MatchScreen.getInstance();

    public void UpdateButtons(bool canResign, bool canSkipRound)
    {
        ResignButton.Interactable = canResign;
        SkipButton.Interactable = canSkipRound;
        SkipNote.Key = Match.IsLastRound ? "match_skip_note_last" : "match_skip_note";
        LeaveButton.Object.Active = Screen.BackButtonAllowed && UserStateUtil.Data.CompletedTobiroChallengeTutorial;
        // Two rows make 566 + 2 * 130 = 826, and the row for leaving brings it to 956.
        Paper.Box.Height = HeightWithoutRows + RowStep * (LeaveButton.Object.Active ? 3 : 2);
        ShowStanding();
    }

    protected override void Wake()
    {
        ResignButton.Clicked += () => Screen.ResignClicked(false);
        SkipButton.Clicked += () => Screen.SkipThisRoundClicked();
        LeaveButton.Clicked += () => Screen.BackButtonClick();
        // This button, the close button and the ground beside the sheet all mean the same: go on
        // playing.
        KeepPlayingButton.Clicked += () => Screen.MenuOverlayClick();
        Paper.Close.Clicked += () => Screen.MenuOverlayClick();
        Ground.Clicked += () => Screen.MenuOverlayClick();
    }

    protected override void Enable()
    {
        base.Enable();
        guard?.Stop();
        Shield.Active = true;
        guard = After(Guarded, () => Shield.Active = false);
    }

    /// <summary>
    /// The label is copied from the score card's timer, so the menu does not count time itself and
    /// cannot drift from it.
    /// </summary>
    protected override void Frame() => Clock.Label = ScoreCardCanvasScript.getInstance().Timer.Label;

    private void ShowStanding()
    {
        // Without a report the pattern fails, and the match counts as one played alone.
        var isMultiplayer = CurrentMatch.Report is { IsMultiPlayerMatch: true };
        var (mine, theirs) = (MainCanvasScript.getInstance().ShownScore(1), MainCanvasScript.getInstance().ShownScore(2));
        var opponent = LocalProfileManager.Instance.GetDisplayUserForCurrentMatch();
        Clock.Object.Active = Match.totalTime > 0;
        Standing.Box.X = isMultiplayer ? 0 : AsideWhenAlone;
        // Without a clock the standing moves up by 29, into the room that the clock would take.
        Standing.Box.Y = Clock.Object.Active ? 0 : -ClockRoom;
        Player.Show(LocalProfileManager.Instance.GetLocalDisplayUser());
        Opponent.Object.Active = isMultiplayer;
        Score.Content = isMultiplayer ? $"{mine} : {theirs}" : Texts.Get("outro_best_word_points", mine);
        if (isMultiplayer)
        {
            Opponent.Show(opponent);
        }

        // Comparing with false lets a missing room count as one that can be lost. Only a room that
        // denies it, or a match alone, gets the note without the opponent's name.
        if (isMultiplayer && MatchController.getInstance().GetCurrentRoom()?.CanBeLost() != false)
        {
            ResignNote.Translate("match_give_up_note", opponent.DisplayName);
        }
        else
        {
            ResignNote.Translate("match_give_up_note_alone");
        }
    }
}
