/// <summary>Closes a match that counts for an event's leaderboard.</summary>
[Awaits(Feature.Events, "HomeButtonShown is empty; shows the match's score, not the event's")]
public sealed class NewOutroScreenLeaderboards : NewOutroScreenSingleplayer
{
    public required Text StandingTitle { get; init; }

    public required Text Standing { get; init; }

    public override void OutroSequence()
    {
        if (Report.EventGameType == EventGameType.Leaderboard)
        {
            StandingTitle.Key = Report.LeaderBoardType == LeaderBoardTypes.AdditiveScore ? "total_score_today" : "outro_best_score";
            Standing.Content = $"{Report.TotalScore1}";
            Global.Controller.getInstance().IncrementEventPermissionAskCount();
        }

        base.OutroSequence();
    }

    public override void HomeButtonShown()
    {
    }
}
