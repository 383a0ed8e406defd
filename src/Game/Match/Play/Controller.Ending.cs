using Backend;
using MorlenConnector;

namespace MatchMain;

/// <summary>Ends the match, by points, by time or because the player gives up, and leads out of it.</summary>
public sealed partial class Controller
{
    /// <summary>Seconds after which a match that was given up ends without the room's answer.</summary>
    private const float LongestAnswer = 2;

    /// <summary>Then the end is reported when the service has it.</summary>
    private bool hasResignedOnline;

    private bool isBooked;

    /// <summary>Whether the player may leave now and go on later. Other events than the daily challenge are played to the end.</summary>
    public bool BackButtonAllowed =>
        !(report is { IsOfflineMatch: true, Opponent: OpponentType.Bot })
        && (!report.IsMatchTypeEvent || report.IsDailyChallenge);

    public void GameOver()
    {
        if (model.matchState == MatchModel.MatchState.complete)
        {
            return;
        }

        input.Close();
        model.matchState = MatchModel.MatchState.complete;
        model.Step = MatchStep.Over;
        model.ClearScoreLines();
        ShowScoreLines();
        canvas.GameOver();
        tileCanvas.GameOver();
        topBar.GameOver();
        Book();
        var room = Room;
        MatchOverlayController.Instance?.SpawnOutro(whenSeen: () => PutAway(room));
    }

    /// <summary>For testers.</summary>
    public void AutoWinEventMatch() => EndWith((1, "XYZ", 999));

    /// <summary>For testers.</summary>
    public void AutoLoseEventMatch() => EndWith((1, "ABC", 3), (2, "XYZ", 999));

    public void MenuClick()
    {
        if (input.IsOpen)
        {
            topBar.ShowMenu();
        }
    }

    public void MenuOverlayClick() => topBar.HideMenu();

    public void ResignClicked(bool alsoReport)
    {
        topBar.HideMenu();
        var room = Room;
        if (model.matchState != MatchModel.MatchState.complete && room?.IsFinished() != true)
        {
            AnalyticsInterface.Instance.OnResigned(globalModel.CurrentEventConfig!);
            report.CompletionType = CompletionType.resignation;
            StopWaitingForOpponent();
            AbortAnimationsAndResetScorecard();
            if (room?.CanBeLost() == false)
            {
                model.matchState = MatchModel.MatchState.complete;
                matches.ResignBeforeOpponentJoined();
                BookedMatches.Close(room);
                AbandonMatch();
                return;
            }

            hasResignedOnline = room != null;
            matches.ResignDuringActiveGame(analytics.SendGameFinishedAnalytics);
            if (room?.IsRecordedGame() == false)
            {
                matches.LogResignationNow();
            }

            if (room?.LiveOpponent() != null && ConnectionManager.HasConnection)
            {
                // They may have given up first. The room's answer tells, and ends the match.
                After(LongestAnswer, GameOver);
            }
            else
            {
                GameOver();
            }
        }

        if (alsoReport && room?.LiveOpponent() is { } opponent)
        {
            ReportAndBlock(opponent.UserId);
        }
    }

    public void PlayerStatsClicked() => ShowStats(LocalProfileManager.Instance.GetLocalDisplayUser());

    public void OpponentStatsClicked()
    {
        if (Room?.OtherPlayer() is { } opponent)
        {
            ShowStats(LocalProfileManager.Instance.GetDisplayUserFromRoomParticipant(opponent));
        }
    }

    public void ResultsButtonClick() => MatchOverlayController.Instance?.RestoreOutro();

    public void HomeButtonClick() => ReturnToHomeScreen();

    /// <summary>Leads home, or to the menu of a match that is played to its end.</summary>
    public void BackButtonClick()
    {
        // Escape may come before the match has begun.
        var hasBegun = report != null;
        if (!hasBegun || model.matchState == MatchModel.MatchState.complete || WatchingVideo)
        {
            return;
        }

        if (Room?.IsRecordedGame() == false)
        {
            GameShell.getInstance().IncrementPvPPermissionAskCount();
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

    private static void ShowStats(DisplayUser user)
    {
        if (ConnectionManager.HasConnectionElsePopup())
        {
            SlidesScript.getInstance().ShowStats(user, "InMatch");
        }
    }

    private static void ReportAndBlock(long opponentId)
    {
        Log.Info($"[{nameof(Controller)}]: Resign & Report (id: {opponentId})");
        Complaints.Report(opponentId, ReportContext.createGenericReport("Resign & Report")).Catch(ChatController.TellOfFailure);
        Complaints.Block(opponentId).Catch(ChatController.TellOfFailure);
    }

    private void AbandonMatch()
    {
        matches.DeleteActiveReport();
        ReturnToHomeScreen();
    }

    private void ReturnToHomeScreen()
    {
        record.UpdateMatchTimes();
        Stage.Scenes.Load(SceneNames.Home);
    }

    private void PutAway(QvRoom? room)
    {
        matches.CloseMatch(report);

        // The journey keeps what the round brought; its room is of no more use.
        if (report.EventGameType == EventGameType.Journey && room?.IsFinished() == true)
        {
            room.LeaveRoom();
        }
    }

    /// <summary>Called as soon as nothing can change the result any more.</summary>
    private void Book()
    {
        if (isBooked)
        {
            return;
        }

        isBooked = true;
        record.UpdateMatchTimes();
        FinishMatchReport();
        var room = Room;
        if (new MatchBooking(model, report, room).Book() && !hasResignedOnline)
        {
            analytics.SendGameFinishedAnalytics(room);
        }
    }

    private void FinishMatchReport()
    {
        record.UpdateMatchTotalScore(1);
        record.UpdateMatchTotalScore(2);
        new MatchOutcome(model, report, Room).WriteIntoReport();
        Log.Info($"Finish Match Report. matchReport.WinnerId: {report.WinnerId}  CompletionType: {report.CompletionType}");
    }

    private void EndWith(params (int Player, string Word, int Points)[] words)
    {
        if (model.matchState != MatchModel.MatchState.active)
        {
            return;
        }

        AbortAnimationsAndResetScorecard();
        foreach (var (player, word, points) in words)
        {
            playedWords.Invent(player, word, points, record);
        }

        GameOver();
    }
}
