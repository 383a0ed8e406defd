/*
 * Turns a match against the bot into a card with the opponent's portrait, name and total scores;
 * the BotMatchItem placed with it resumes the match on a click.
 */
using Game.Social;

namespace Game.Home;

internal static class BotMatchLook
{
    public static SceneObject Make(MatchReport report)
    {
        var opponent = LocalProfileManager.Instance.GetDisplayUserForMatch(report);
        var card = new MatchCard { Action = { Text = { Key = "start_your_move" } }, Name = { Content = opponent.DisplayName } };
        card.Portrait.Show(opponent);
        card.ShowScores(report.TotalScore1, report.TotalScore2);
        return CardLook.Place("RunningMatch", card, new BotMatchItem { Card = card, Report = report });
    }
}
