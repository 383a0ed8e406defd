/*
 * Builds two popups of the daily challenge, one for a challenge done and one that offers a lost
 * streak back. Both create their buttons first, then hand the same instances to the builder, which
 * places them, and to the popup component, which uses them. The numbers and the price are not
 * known here and come later through the popup's Init.
 */
namespace Game.Events;

internal static class DailyChallengePopupLook
{
    [Template("Prefabs/Popups/DailyChallengeCompletePopup")]
    public static SceneObject Complete()
    {
        var button = Buttons.Primary("button_continue");
        return new PopupBuilder().Spotlight(House.Picture("own/day-done", Box.Sized(180, 180)))
            .Title("daily_challenge_complete_title").Body("daily_challenge_complete_desc")
            .Button(button).Build(new NoticePopup { ContinueButton = button });
    }

    [Template("Prefabs/Popups/RecoverStreakPopup")]
    public static SceneObject RecoverStreak()
    {
        var popup = new RecoverStreakPopup
        {
            Days = new Text { Font = Fonts.BigNumber, ShrinkTo = 0.6f },
            ReclaimButton = Buttons.Primary("banner_streak_lost_desc"),
            DiscardButton = Buttons.Quiet("streak_lost_discard"),
        };
        // The seven days stand 85 apart from x = 19, so the last begins at 529 and ends at 597.
        // Days 0 to 3 carry the picture of a day done and the other three stay bare.
        return new PopupBuilder()
            .Art(
                "own/head-streak-lost",
                400,
                [House.Picture("objects/sun-behind-rain-cloud", Box.At(183, 30, 250, 250)), .. Enumerable.Range(0, 7).Select(Day)])
            .Add(new SceneObject("Days", Box.Sized(PopupBuilder.TextWidth, 110)) { popup.Days }, gap: 12)
            .Title("streak_lost_title").Body("streak_lost_description")
            .Button(popup.ReclaimButton, "Reclaim", 500).SmallButton(popup.DiscardButton, "Discard", 320).Build(popup);
    }

    /// <summary>The row of days is the same for every streak.</summary>
    private static SceneObject Day(int day) => new($"Day{day}", Box.At(19 + 85 * day, 300, 68, 68))
    {
        new Blossom { Colour = Colours.Unfilled, Border = SKColors.White, BorderWidth = 4 },
        day < 4 ? [House.Picture("own/day-done", Box.Fill)] : Array.Empty<SceneObject>(),
    };
}
