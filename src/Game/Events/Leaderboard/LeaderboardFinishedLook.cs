/*
 * Makes the closing popups of the ranking events, one for each ranking kind. Popups maps the path
 * of each popup to a function, so nothing is built until that function is called. Make creates the
 * parts first and then places the same objects in the scene, so what LeaderboardFinishedPopup
 * later changes on them is what the player sees.
 */
using static Game.Events.RankingArt;

namespace Game.Events;

internal static class LeaderboardFinishedLook
{
    /// <summary>
    /// Each ranking kind needs an Ending of its own, as ToDictionary throws on a repeated key.
    /// </summary>
    [TemplateFamily]
    public static Dictionary<string, Func<SceneObject>> Popups() =>
        EventKinds.Rankings.ToDictionary<RankingKind, string, Func<SceneObject>>(kind => PopupManager.POPUP_RES_DIR + kind.Ending, kind => () => Make(kind));

    private static SceneObject Make(RankingKind kind)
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
        // The second confetti goes behind the popup and the first into its art; ShowPlace switches
        // both through the list.
        return new PopupBuilder()
            .Behind(popup.Confetti[1])
            .Art(
                new Panel(),
                440,
                new SceneObject("Ground", Box.At(0, -128, 616, 1096)) { new Picture { Name = kind.Ground, Fit = PictureFit.Cover, TakesHits = false } },
                popup.Confetti[0],
                Thing(kind.Emblem, 100, 356, 104, 10),
                Thing(kind.Emblem, 518, 356, 104, -10),
                new SceneObject("Title", Box.At(24, 14, 568, 76)) { popup.Title },
                new SceneObject("Badge", Box.Around(new(308, 246), 250))
                {
                    // Both badges share this spot. ShowPlace activates the plain one only where
                    // the place has no metal picture.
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
