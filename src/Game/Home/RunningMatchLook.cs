using Engine;
using Game.Look;
using Game.Widgets;
using Global;

namespace Game.Home;

/// <summary>A card that leads back into a match.</summary>
internal static class RunningMatchLook
{
    public static SceneObject Make(MatchReport report)
    {
        var isChallenge = report.EventGameType == EventGameType.DailyChallenge;
        var card = new Button { Radius = Radii.MatchCard, Side = 6, Shadow = Shadows.Card };
        card.Clicked += () => MatchController.getInstance().Resume(report);
        var portrait = new Portrait { Name = "sun-with-face" };
        var name = new Text { Font = Fonts.Chip with { Size = 24 }, Colour = Colours.Text, Fits = true };
        if (isChallenge)
        {
            name.Key = "start_daily_challenge";
        }
        else
        {
            var opponent = LocalProfileManager.Instance.GetDisplayUserForMatch(report);
            portrait.Show(opponent);
            name.Content = opponent.DisplayName;
        }

        return new SceneObject("RunningMatch", Box.Sized(182, 190))
        {
            card,
            new SceneObject("Face", Box.At(51, 10, 80, 80)) { portrait },
            new SceneObject("Name", Box.At(10, 88, 162, 30)) { name },
            new SceneObject("Score", Box.At(10, 114, 162, 26))
            {
                new Text
                {
                    Content = isChallenge ? "" : $"{report.TotalScore1} : {report.TotalScore2}",
                    Font = Fonts.Label,
                    Colour = Colours.Text,
                },
            },
            new SceneObject("Chip", Box.At(8, 142, 166, 40)) { new Chip { Kind = ChipKind.Now, Text = { Key = "start_your_move" } } },
        };
    }
}
