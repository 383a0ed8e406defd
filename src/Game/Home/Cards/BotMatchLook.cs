namespace Game.Home;

internal static class BotMatchLook
{
    public static SceneObject Make(MatchReport report)
    {
        var opponent = LocalProfileManager.Instance.GetDisplayUserForMatch(report);
        var card = new MatchCard { Action = { Key = "start_your_move" }, Name = { Content = opponent.DisplayName } };
        card.Portrait.Show(opponent);
        card.ShowScores(report.TotalScore1, report.TotalScore2);
        return new SceneObject("RunningMatch", Box.Sized(182, 190)) { card };
    }
}
