/*
 * Builds the two progress popups, one with a scrollable row of prizes and one with a compact bar
 * and a ranking. Both fill in the same scene, timer, text and buttons, and Top then lays out the
 * part they share. What is particular to each is added below that, with the continue button last.
 */
namespace Game.Events;

internal static class CollectionProgressLook
{
    private const float Head = 440;

    [Template("Collection/Progress")]
    public static SceneObject Plain()
    {
        var popup = new CollectionProgressPopup
        {
            Scene = CollectionScene.Make(Head),
            Timer = Time(),
            Where = Where(),
            InfoButton = Buttons.Sign("info-bold"),
            YesButton = Buttons.Primary("button_continue"),
            RewardBar = CollectionRewardBarScrollable.Make(),
        };
        return Top(popup).Button(popup.YesButton, width: 420).Build(popup);
    }

    [Template("Collection/LeaderboardProgress")]
    public static SceneObject WithRanking()
    {
        // The compact bar is needed here because the popup calls SetupForLeaderboardReward on it,
        // and its cast to that type would otherwise give null and skip the step.
        var popup = new CollectionLeaderboardProgressPopup
        {
            Scene = CollectionScene.Make(Head),
            Timer = Time(),
            Where = Where(),
            InfoButton = Buttons.Sign("info-bold"),
            YesButton = Buttons.Primary("button_continue"),
            RewardBar = CollectionRewardBarCompact.Make(),
            Leaderboard = CollectionLeaderboard.Make(540),
            NoLeaderboard = new SceneObject("NoLeaderboard", Box.Sized(CollectionLeaderboard.Width, 206))
            {
                new Panel { Fill = Colours.Locked, Radius = Radii.Panel },
                RankingArt.Medals(114, 94),
                House.Label("collection_join_title", Box.At(224, 46, 350, 46), Fonts.Heading, Align.Left),
                new SceneObject("Text", Box.At(224, 92, 340, 100))
                {
                    new Text { Key = "collection_join_desc", Align = Align.Left, VerticalAlign = VerticalAlign.Top, Wraps = true },
                },
            },
        };
        // Starts with the invitation showing and the ranking hidden. FirstShown of the popup sets
        // both again once it knows whether the player has a room.
        popup.Leaderboard.Object.Active = false;
        return Top(popup).Add(popup.NoLeaderboard).Add(popup.Leaderboard.Object).Button(popup.YesButton, width: 420).Build(popup);
    }

    private static Countdown Time() => EventTimer.Make(Box.Around(new(308, 108), 206, 44), "event_ends_in").Countdown;

    /// <summary>
    /// The scene object is not kept in a variable, because Top gets it back through the text's
    /// Object.
    /// </summary>
    private static Text Where()
    {
        var text = new Text { Font = Fonts.Label, ShrinkTo = 0.8f };
        _ = new SceneObject("Where", Box.At(126, 132, 358, 40)) { text };
        return text;
    }

    /// <summary>
    /// Reads the popup's parts, so they have to be set before this is called.
    /// </summary>
    private static PopupBuilder Top(CollectionProgressPopup popup) => new PopupBuilder()
        .Close()
        .Art(new Panel(), Head, popup.Scene.Object, popup.Timer.Object, popup.Where.Object, RankingArt.Info(popup.InfoButton, 18, 18))
        .Add(popup.RewardBar.Object);
}
