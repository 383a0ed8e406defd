using BrastelApi.Happenings;

namespace MatchMain;

/// <summary>What a finished match means for the event that it belongs to.</summary>
internal sealed class EventResult(Model model, MatchReport report)
{
    /// <summary>As soon as the last word lies, whether or not the player waits for the result. A second time counts nothing.</summary>
    public void CountDailyChallenge()
    {
        if (report.IsDailyChallenge && report.RoundData1.Count >= model.scoreLines1.Count)
        {
            DailyChallengeController.GetInstance().ChallengeAchieved();
        }
    }

    /// <summary>Calls back when the event knows the result: at once, or when the service has the score.</summary>
    public void Book(Action done)
    {
        var matches = MatchController.getInstance();
        var happening = report.IsMatchTypeEvent ? matches.GetCurrentHappeningData() : null;
        if (happening != null && report.EventGameType == EventGameType.Leaderboard)
        {
            SaveLeaderboardEventCompletion(happening);
            LeaderboardMatchEventMethods.Get().SubmitScoreToLeaderboardEvent(happening, report.TotalScore1, done);
            return;
        }

        if (happening != null && report.EventGameType == EventGameType.Journey)
        {
            SaveJourneysEventCompletion(happening, report.WinnerId == matches.MyUserId);
        }

        done();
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
