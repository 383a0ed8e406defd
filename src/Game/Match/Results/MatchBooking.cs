using Backend;

namespace MatchMain;

/// <summary>
/// Books a finished match: all that it counts for and all that it gives, once and in one write of the player's document.
/// What it gave stays in its report until the player has seen it, so a game that is killed shows it at the next start.
/// </summary>
internal sealed class MatchBooking(MatchModel board, MatchReport report, QvRoom? room)
{
    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    /// <summary>Against somebody who isn't there any more: the opponent answers at once, as the bot does.</summary>
    private bool IsRecording => report.Opponent == OpponentType.Bot || room?.IsRecordedGame() == true;

    private bool PlayerGaveUp => report.EndedEarly && !report.IsWon();

    private bool IsPlayedOut => report.CompletionType is CompletionType.pointsVictory or CompletionType.tiebreakerVictory;

    /// <returns>False when it was booked before.</returns>
    public bool Book()
    {
        var isNew = !BookedMatches.Has(report, room);
        UserStateUtil.InOneWrite(() =>
        {
            BookedMatches.Add(report, room);
            if (isNew)
            {
                BookAll();
            }

            // The first match counts too, though its lesson goes on until the player is home.
            UserStateUtil.WriteDataToDiskAndServer(Data, force: true);
        });
        return isNew;
    }

    private void BookAll()
    {
        new EventResult(board, report).Book();
        CountGame();
        report.UnseenResult = new MatchWinnings(board, report).Give() with { IsRecord = BestScores.Take(report) };
        new MatchStatistics(report, IsRecording).UpdateStats();
        if (report.Opponent == OpponentType.None)
        {
            CountSolo();
        }
        else
        {
            CountOpponent();
        }

        TutorialManager.Instance.LastMatchWon = report.IsWon();
        TutorialManager.Instance.SetFastForwardCurrentHint();
        MagicMoments.DoMagicOnMatchReport(report);

        // Before the document: what is stored there as booked can also be shown.
        SaveDataManager.Instance.SaveActiveMatches(GameModel.getInstance().activeMatchReports);
    }

    private void CountGame()
    {
        Data.TotalGamesPlayed++;
        if (Data.TotalGamesPlayed > 4 && ServerTimeUtil.IsHourZero())
        {
            AttributionManager.Instance.PostUniqueEvent("Plays over 5 games in first hour");
        }

        if (Data.CompletedGameTutorial && report.HasRoldo1 && Data.TotalGamesPlayed <= 5)
        {
            AttributionManager.Instance.PostUniqueEvent("Gets one Quintle in 5 games played");
        }
    }

    private void CountSolo()
    {
        if (!report.IsDailyChallenge && !PlayerGaveUp)
        {
            Data.EventMatchesWon++;
        }
    }

    private void CountOpponent()
    {
        if (IsPlayedOut)
        {
            CountScore();
        }

        if (room?.OtherPlayer() is { } person)
        {
            SaveDataManager.Instance.CheckValidateUserVersusEntry(
                LocalProfileManager.Instance.GetDisplayUserFromRoomParticipant(person));
        }

        if (report.StatUpdateConditions && room?.LiveOpponent() is { } rival)
        {
            var duel = FinishedDuel.Of(report, rival);
            UserStateUtil.OnceWritten(() => Rivalries.Current.Add(duel));
        }

        // The first matches against people may be what brings suggestions about.
        if (room != null && Data.TotalPvpGamesPlayed < 4)
        {
            UserStateUtil.OnceWritten(JustForYouController.GetInstance().RefreshAll);
        }

        if (report.EventGameType == EventGameType.Journey)
        {
            AttributionManager.Instance.PostEventToAttributionAndAppEvents("Played journey event");
        }
    }

    private void CountScore()
    {
        if (IsRecording)
        {
            Data.TotalInstantGamesPlayed++;
        }
        else
        {
            Data.TotalClassicGamesPlayed++;
        }

        if (IsEasy())
        {
            Data.ScoreAgainstEasyOpponent = report.TotalScore1;
        }
        else if (GameModel.getInstance().CurrentEventConfig is not MapEventConfiguration { EventGameType: EventGameType.Journey, UpdateAverageScore: false })
        {
            MatchController.getInstance().AddScoreToAverages(report.IsWon() ? report.TotalScore1 : -report.TotalScore1);
        }
    }

    /// <summary>A win over an opponent who was there to be beaten is no part of a streak. This match is counted already.</summary>
    private bool IsEasy() =>
        IsRecording && report.EventGameType != EventGameType.Journey && OpponentStrength.EasyAim(Data.TotalInstantGamesPlayed - 1) > 0;
}
