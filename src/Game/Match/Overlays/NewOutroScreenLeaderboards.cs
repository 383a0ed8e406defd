/// <summary>Closes a match that counts for an event's leaderboard.</summary>
public sealed class NewOutroScreenLeaderboards : NewOutroScreenSingleplayer
{
    public required Text StandingTitle { get; init; }

    public required Text Standing { get; init; }

    public override void OutroSequence()
    {
        if (Report.EventGameType == EventGameType.Leaderboard)
        {
            // The key becomes null when no ranking scores in this match's way.
            StandingTitle.Key = EventKinds.Rankings.FirstOrDefault(kind => kind.Scoring == Report.LeaderBoardType)?.StandingTitle;
            var score = GameModel.getInstance().CurrentHappeningData is { } happening
                ? LeaderboardMatchEventMethods.Get().GetScore(happening)
                : 0;
            // The larger number is shown: a stored 120 and a match of 150 give 150. Without a
            // current happening the stored side is 0.
            Standing.Content = $"{Math.Max(score, Report.TotalScore1)}";
        }

        base.OutroSequence();
    }
}
