/*
 * Carries the score of the finished match across the change of scene and into the home screen's
 * toast. FirstShown reads the points and puts the number over the match's own score, then
 * AwardSequenceRoutine waits until the match scene is left, raises the toast, flies the number to
 * it and settles. Destroyed puts the toast back, wherever the routine had got to.
 */
using Game.Events;

/// <summary>Takes a match's score from its results to the home screen, and flies it into the leaderboard's toast.</summary>
public sealed class GlobalLeaderboardScoreAwardPopup : PopUp
{
    private const float FadeDuration = 0.2f;
    private const float WaitForToastDuration = 0.3f;
    private const float FlyToToastDuration = 0.6f;
    private const float PreFadeOutWaitDuration = 0.5f;
    private const float DropAmount = 60;

    private ToastControllerBase? toast;
    private int points;

    public required Text Score { get; init; }

    public override void EscapeClicked()
    {
        // Until home is reached the popup stays, or the flight would be lost.
        if (Stage.Scenes.Active == SceneNames.Home)
        {
            DismissPopup();
        }
    }

    /// <summary>These points need no popup of their own any more.</summary>
    protected override void PayOut() =>
        RewardManager.Instance.PayUnclaimed(new EventReward(EventCurrencies.GlobalLeaderboardPoint, points));

    protected override void FirstShown()
    {
        if (!GlobalLeaderboardEventMethods.Get().HasActiveHappening()
            || Find.Tag(TutorialTerms.TAG_AREA_OUTRO_PLAYER_SCORE) is not { } outro)
        {
            DismissPopup();
            return;
        }

        // The number starts unseen at the middle of the outro's score and fades in there; points
        // is kept for PayOut.
        points = GameModel.getInstance().currentMatchReport!.TotalScore1;
        (Score.Content, Score.Box.CanvasPosition, Object.Opacity) = ($"{points}", outro.Box.CanvasMiddle, 0);
        Object.FadeTo(1, FadeDuration);
        Run(AwardSequenceRoutine(Stage.Scenes.Active));
    }

    protected override void Destroyed()
    {
        // The popup may go in mid-flight, and the toast would then stay raised and deaf to clicks.
        if (toast.Alive())
        {
            toast.SetCanvasSettings(Levels.Toasts, interactable: true);
        }
    }

    private IEnumerable<Wait?> AwardSequenceRoutine(string matchScene)
    {
        yield return Wait.Seconds(FadeDuration);
        // The name of the match scene was taken when the routine began, so this waits for whatever
        // scene comes next.
        yield return Wait.While(() => Stage.Scenes.Active == matchScene);
        yield return null;
        if ((toast = EventToasts.GlobalLeaderboard()) != null)
        {
            toast.SetCanvasSettings(Levels.Flights, interactable: false);
            yield return Wait.Seconds(WaitForToastDuration);
            FlyTo(toast.Box.CanvasMiddle);
            yield return Wait.Seconds(FlyToToastDuration);
            Score.Object.Active = false;
            toast.PlayPopAnimation();
            Settle();
            yield return Wait.Seconds(PreFadeOutWaitDuration);
        }

        // The match's other rewards go on over the same dark ground.
        if (!PopupManager.Instance!.IsPopupQueued(PopupTypes.UnclaimedRewardPopup))
        {
            Object.FadeTo(0, FadeDuration);
            yield return Wait.Seconds(FadeDuration);
        }

        DismissPopup();
    }

    private void FlyTo(Vector2 end)
    {
        // The start is read once, since the steps below overwrite CanvasPosition.
        var start = Score.Box.CanvasPosition;
        Score.Object.Count(0, 1, FlyToToastDuration, part =>
        {
            var way = Ease.InOutQuart.At(part);
            // The sine is 0 at both ends and 1 halfway, where the number is off the straight line
            // by 60 and has a scale of 0.625.
            Score.Box.CanvasPosition = Vector2.Lerp(start, end, way) - new Vector2(0, DropAmount * MathF.Sin(part * MathF.PI));
            Score.Box.Scale = new(float.Lerp(1, 0.25f, way));
        });
    }
}
