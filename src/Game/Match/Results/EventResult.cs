/*
 * Passes a finished match on to the daily challenge and to the running event, where a leaderboard
 * and a journey are booked differently. Book is the way in and expects the final score and winner
 * in the report. It keeps no mark of its own that a match was booked, so a second call for a
 * leaderboard match would count the round twice.
 */
using BrastelApi.Happenings;

namespace MatchMain;

/// <summary>What a finished match means for the event that it belongs to.</summary>
internal sealed class EventResult(MatchModel model, MatchReport report)
{
    /// <summary>Nobody waits for the service: the score is in the player's document, and follows from there.</summary>
    public void Book()
    {
        // The challenge counts only when played to the end, with at least as many rounds as the
        // card has lines.
        if (report is { IsDailyChallenge: true, EndedEarly: false } && report.RoundData1.Count >= model.scoreLines1.Count)
        {
            DailyChallengeController.GetInstance().ChallengeAchieved();
        }

        if (!report.IsMatchTypeEvent || MatchController.getInstance().GetCurrentHappeningData() is not { } happening)
        {
            return;
        }

        if (report.EventGameType == EventGameType.Leaderboard)
        {
            SaveLeaderboardEventCompletion(happening);
        }
        else if (report.EventGameType == EventGameType.Journey)
        {
            SaveJourneysEventCompletion(happening, report.IsWon());
        }
    }

    /// <summary>A round that was won on another machine meanwhile leads no further.</summary>
    private void SaveJourneysEventCompletion(HappeningData happening, bool won)
    {
        var progress = JourneysMatchEventMethods.Get().GetCreateJourneysProgressUserState(happening, false);
        var round = progress.RoundsCompleted;
        // A match begun for round 2 is dropped if 3 rounds are completed by now. A report without
        // a JourneyRound skips this check.
        if (report.JourneyRound is { } played && played != round)
        {
            return;
        }

        progress.WasLastRoundCompleted = won;
        progress.EventRoundsPlayed.Add(round);
        if (won)
        {
            progress.RoundsCompleted++;
            // Score and opponent are filed under the number read before the increase, the round
            // just won. Matches with a goal store neither.
            if (!model.HasGoal)
            {
                progress.RoundScores[round] = [report.TotalScore1, report.TotalScore2];
                var opponent = LocalProfileManager.Instance.GetDisplayUserForCurrentMatch();
                progress.EventOpponents[round] = opponent.Username is { Length: > 0 } name ? name : opponent.DisplayName;
            }
        }
    }

    private void SaveLeaderboardEventCompletion(HappeningData happening)
    {
        var rankings = LeaderboardMatchEventMethods.Get();
        // Counts every match that gets here, won or lost.
        rankings.GetCreateLeaderboardEventUserState(happening, false).RoundsCompleted++;
        rankings.SubmitScoreToLeaderboardEvent(happening, report.TotalScore1, null);
        GameShell.getInstance().IncrementEventPermissionAskCount();
    }
}
