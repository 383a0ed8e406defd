/*
 * Builds the scene of the popup for a finished journey: the goal in the journey's theme with the
 * prize before it, falling confetti, a headline, the text and the claim button. The popup fills in
 * theme, prize and text when it is initialised.
 */
namespace Game.Maps;

internal static class JourneysCompletedLook
{
    [Template(PopupManager.POPUP_RES_DIR + nameof(PopupTypes.JourneyChallengeComplete))]
    public static SceneObject Make()
    {
        // The same button is the popup's ContinueButton and the one placed at the bottom.
        var collect = Buttons.Primary("button_claim");
        var popup = new JourneysCompletedPopup
        {
            DescriptionText = new Text { Marks = true },
            ContinueButton = collect,
            Art = ThemedArt.Make(scenery =>
            [
                scenery.Sky(20),
                .. scenery.Clouds(PopupBuilder.ArtWidth, 506, 0.8f),
                Scenery.Spot("Goal", 308, 372, [scenery.Shape("goal", 0, 0), .. scenery.GoalThings()]),
            ]),
            Prize = MapPrize.Make(308, 368, 160),
        };
        // Copies the shared headline font with another size, leaving the shared one as it is.
        var headline = House.Headline("journey_complete_headline", Fonts.Headline with { Size = 88 });
        // Set to emit at a rate of 5.
        var confetti = Confetti.Falling();
        (confetti.Emits, confetti.Rate) = (true, 5);
        return new PopupBuilder()
            .Art(
                new Panel(),
                500,
                popup.Art.Object,
                popup.Prize.Object,
                new("Confetti", Box.At(0, -40, PopupBuilder.ArtWidth, 20)) { confetti },
                new("Headline", Box.At(24, 18, 568, 120)) { headline })
            .Title("journey_complete_title")
            .Body(popup.DescriptionText)
            .Button(collect, width: 420)
            .Build(popup);
    }
}
