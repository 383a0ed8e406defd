namespace MatchMain;

/// <summary>Ends the match, by points, by time or because the player gives up, and leads out of it.</summary>
public sealed partial class Controller
{
    /// <summary>Whether the player may leave now and go on later. Other events than the daily challenge are played to the end.</summary>
    public bool BackButtonAllowed =>
        !(report is { IsOfflineMatch: true, Opponent: OpponentType.Bot })
        && (!report.IsMatchTypeEvent || IsDailyChallenge);

    public void GameOver()
    {
        if (model.matchState == Model.MatchState.complete)
        {
            return;
        }

        EndInput();
        model.matchState = Model.MatchState.complete;
        model.ClearScoreLines();
        scoreCard.UpdateScoreLines();
        canvas.GameOver();
        tileCanvas.GameOver();
        topBar.GameOver();
        CountDailyChallenge();

        // The outcome isn't saved: a game that is killed before the results are booked shows and books them next time.
        UpdateMatchTimes();
        FinishMatchReport();
        matches.LearnFromBotMatch(report);
        ReportEnd();
        if (!BookEvent())
        {
            ShowOutro();
        }
    }

    public void MenuClick()
    {
        if (model.lockState == Model.LockState.unlocked)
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

    private static void ShowOutro() => MatchOverlayController.Instance?.SpawnOutro();

    private void ReturnToHomeScreen()
    {
        UpdateMatchTimes();
        Stage.Scenes.Load(SceneNames.Home);
    }

    private void FinishMatchReport()
    {
        UpdateMatchTotalScore(1);
        UpdateMatchTotalScore(2);
        (report.CompletionType, var hasWon) = Outcome();
        report.WinnerId = hasWon ? matches.MyUserId : -1;
        Log.Info($"Finish Match Report. matchReport.WinnerId: {report.WinnerId}  CompletionType: {report.CompletionType}");
    }

    private (CompletionType Completion, bool HasWon) Outcome()
    {
        if (report.CompletionType == CompletionType.resignation)
        {
            return (CompletionType.resignation, false);
        }

        if (report.TimeLimitType == TimeLimitTypes.Game && model.timeLeft <= 0)
        {
            return (CompletionType.serverTimeOut, false);
        }

        if (model.scoreTarget > 0)
        {
            return (report.CompletionType, report.TotalScore1 >= model.scoreTarget);
        }

        return report.TotalScore1 != report.TotalScore2
            ? (CompletionType.pointsVictory, report.TotalScore1 > report.TotalScore2)
            : (CompletionType.tiebreakerVictory, HasBetterLines());
    }

    /// <summary>On equal totals the best line decides, then the next.</summary>
    private bool HasBetterLines() =>
        model.GetDescendingScores(1)
            .Zip(model.GetDescendingScores(2))
            .Where(pair => pair.First != pair.Second)
            .Select(pair => pair.First > pair.Second)
            .FirstOrDefault();
}
