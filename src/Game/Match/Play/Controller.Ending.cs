namespace MatchMain;

/// <summary>Ends the match, by points, by time or because the player gives up, and leads out of it.</summary>
public sealed partial class Controller
{
    private const float LongestSubmission = 5;

    /// <summary>Whether the player may leave now and go on later. Other events than the daily challenge are played to the end.</summary>
    public bool BackButtonAllowed =>
        !(report is { IsOfflineMatch: true, Opponent: OpponentType.Bot })
        && (!report.IsMatchTypeEvent || report.IsDailyChallenge);

    public void GameOver()
    {
        if (model.matchState == Model.MatchState.complete)
        {
            return;
        }

        input.Close();
        model.matchState = Model.MatchState.complete;
        model.ClearScoreLines();
        scoreCard.UpdateScoreLines();
        canvas.GameOver();
        tileCanvas.GameOver();
        topBar.GameOver();
        eventResult.CountDailyChallenge();

        // The outcome isn't saved: a game that is killed before the results are booked shows and books them next time.
        record.UpdateMatchTimes();
        FinishMatchReport();
        matches.LearnFromBotMatch(report);
        analytics.ReportEnd();

        // A score arrives in its own time: nobody waits for it for long, and by then the match may be gone.
        After(LongestSubmission, ShowOutro);
        eventResult.Book(ShowOutro);
    }

    public void MenuClick()
    {
        if (input.IsOpen)
        {
            topBar.ShowMenu();
        }
    }

    public void MenuOverlayClick() => topBar.HideMenu();

    [Awaits(Feature.Rooms, "alsoReport is ignored, as is canResignAndBlock in the header and the menu")]
    public void ResignClicked(bool alsoReport)
    {
        topBar.HideMenu();
        if (model.matchState == Model.MatchState.complete)
        {
            return;
        }

        AnalyticsInterface.Instance.OnResigned(globalModel.CurrentEventConfig!);
        report.CompletionType = CompletionType.resignation;
        AbortAnimationsAndResetScorecard();
        GameOver();
    }

    public void ResultsButtonClick() => MatchOverlayController.Instance?.RestoreOutro();

    public void HomeButtonClick() => ReturnToHomeScreen();

    /// <summary>Leads home, or to the menu of a match that is played to its end.</summary>
    public void BackButtonClick()
    {
        // Escape may come before the match has begun.
        var hasBegun = report != null;
        if (!hasBegun || model.matchState == Model.MatchState.complete || WatchingVideo)
        {
            return;
        }

        if (BackButtonAllowed)
        {
            ReturnToHomeScreen();
        }
        else
        {
            MenuClick();
        }
    }

    private void ShowOutro()
    {
        if (this.Alive())
        {
            MatchOverlayController.Instance?.SpawnOutro();
        }
    }

    private void ReturnToHomeScreen()
    {
        record.UpdateMatchTimes();
        Stage.Scenes.Load(SceneNames.Home);
    }

    private void FinishMatchReport()
    {
        record.UpdateMatchTotalScore(1);
        record.UpdateMatchTotalScore(2);
        (report.CompletionType, var hasWon) = new MatchOutcome(model, report).Decide();
        report.WinnerId = hasWon ? matches.MyUserId : -1;
        Log.Info($"Finish Match Report. matchReport.WinnerId: {report.WinnerId}  CompletionType: {report.CompletionType}");
    }
}
