using static Game.Events.RankingArt;

namespace Game.Events;

internal static class LeaderboardFinishedLook
{
    [Template("Prefabs/Popups/LeaderboardBestScoreComplete")]
    public static SceneObject CrownCup() => Make("own/ground-crown-cup", "objects/crown");

    [Template("Prefabs/Popups/LeaderboardTotaliserScoreComplete")]
    public static SceneObject LuckyWeek() => Make("own/ground-lucky-week", "objects/four-leaf-clover");

    private static SceneObject Make(string ground, string emblem)
    {
        var popup = new LeaderboardFinishedPopup
        {
            Title = new Text { Font = Fonts.Title, ShrinkTo = 0.6f },
            Description = new Text { Font = Fonts.Body with { Size = 30 }, Marks = true },
            Badge = new Picture(),
            PlainBadge = new SceneObject("Plain", Box.Sized(226, 226)) { new Blossom { Side = Colours.SidePurple, SideHeight = 10 } },
            Place = new Text { Font = Fonts.BigNumber },
            Confetti = [Sprinkles((60, 120), (36, 250), (120, 200), (550, 130), (500, 206), (580, 256)), Confetti.Make()],
            ClaimButton = Buttons.Primary("event_complete_claim"),
        };
        return new PopupBuilder()
            .Behind(popup.Confetti[1])
            .Art(
                new Panel(),
                440,
                House.Picture(ground, Box.At(0, -128, 616, 1096)),
                popup.Confetti[0],
                Thing(emblem, 100, 356, 104, 10),
                Thing(emblem, 518, 356, 104, -10),
                new SceneObject("Title", Box.At(24, 14, 568, 76)) { popup.Title },
                new SceneObject("Badge", Box.Around(new(308, 246), 250))
                {
                    popup.Badge,
                    popup.PlainBadge,
                    new SceneObject("Place", Box.Sized(150, 130, 0, 4)) { popup.Place },
                })
            .Title("ranking_well_played")
            .Body(popup.Description)
            .Button(popup.ClaimButton, "Claim", 420)
            .Build(popup);
    }
}
