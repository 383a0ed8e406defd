/*
 * Makes the card of one running match, and a click on it resumes the report it was made from. The
 * scores are read once, here, so a changed report needs a new card.
 */
namespace Game.Home;

/// <summary>A card that leads back into a match.</summary>
internal static class RunningMatchLook
{
    public static SceneObject Make(MatchReport report)
    {
        var card = new MatchCard { Action = { Key = "start_your_move" } };
        card.Clicked += () => MatchController.getInstance().Resume(report);
        // The daily challenge gets a fixed picture and its name alone, with no opponent looked up.
        if (report.EventGameType == EventGameType.DailyChallenge)
        {
            card.Portrait.Name = "sun-with-face";
            card.ShowNameAlone("start_daily_challenge");
        }
        else
        {
            var opponent = LocalProfileManager.Instance.GetDisplayUserForMatch(report);
            card.Portrait.Show(opponent);
            card.Name.Content = opponent.DisplayName;
            card.ShowScores(report.TotalScore1, report.TotalScore2);
        }

        return new SceneObject("RunningMatch", Box.Sized(182, 190)) { card };
    }
}
