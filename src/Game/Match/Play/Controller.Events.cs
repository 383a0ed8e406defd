using BrastelApi.Happenings;

namespace MatchMain;

/// <summary>What a finished match means for the event that it belongs to.</summary>
public sealed partial class Controller
{
    private const float LongestSubmission = 5;

    /// <summary>As soon as the last word lies, whether or not the player waits for the result. A second time counts nothing.</summary>
    private void CountDailyChallenge()
    {
        if (IsDailyChallenge && AreAllRoundsPlayed())
        {
            DailyChallengeController.GetInstance().ChallengeAchieved();
        }
    }

    /// <summary>Gives true when the end screen comes later, with the score's arrival.</summary>
    private bool BookEvent()
    {
        if (!report.IsMatchTypeEvent || matches.GetCurrentHappeningData() is not { } happening)
        {
            return false;
        }

        if (report.EventGameType == EventGameType.Journey)
        {
            SaveJourneysEventCompletion(happening, HasWon);
        }
        else if (report.EventGameType == EventGameType.Leaderboard)
        {
            SaveLeaderboardEventCompletion(happening);

            // The score arrives in its own time: nobody waits for it for long, and by then the match may be gone.
            After(LongestSubmission, ShowOutro);
            LeaderboardMatchEventMethods.Get().SubmitScoreToLeaderboardEvent(happening, report.TotalScore1, () =>
            {
                if (this.Alive())
                {
                    ShowOutro();
                }
            });
            return true;
        }

        return false;
    }

    private void SaveJourneysEventCompletion(HappeningData happening, bool won)
    {
        var progress = JourneysMatchEventMethods.Get().GetCreateJourneysProgressUserState(happening, false);
        var round = progress.RoundsCompleted;
        progress.WasLastRoundCompleted = won;
        progress.EventRoundsPlayed.Add(round);
        if (won)
        {
            progress.RoundsCompleted++;
            if (model.scoreTarget == 0)
            {
                progress.RoundScores[round] = [report.TotalScore1, report.TotalScore2];
            }
        }

        UserStateUtil.WriteDataToDiskAndServer(UserStateUtil.Data);
    }

    private static void SaveLeaderboardEventCompletion(HappeningData happening)
    {
        LeaderboardMatchEventMethods.Get().GetCreateLeaderboardEventUserState(happening, false).RoundsCompleted++;
        UserStateUtil.WriteDataToDiskAndServer(UserStateUtil.Data);
    }
}
