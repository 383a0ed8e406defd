/*
 * Builds the scene of the journey popup: the themed art with name and timer on top, then a label,
 * the progress bar leading to the prize, and the button. The parts are created once, set on the
 * JourneyPopup and placed in the scene, so what the popup later changes is what the player sees.
 */
namespace Game.Maps;

internal static class JourneyPopupLook
{
    /// <summary>
    /// The path ends in the name of the popup type; nameof makes it follow when that member is
    /// renamed.
    /// </summary>
    [Template(PopupManager.POPUP_RES_DIR + nameof(PopupTypes.JourneyPopup))]
    public static SceneObject Make()
    {
        // Centre of the prize, the landmark and the glow, measured inside "Way". The bar starts at
        // 12 and is 470 wide, so it ends at 482, just short of this 490, and its middle height is
        // 34 + 26 = 60.
        var end = new SKPoint(490, 60);
        var popup = new JourneyPopup
        {
            MainButton = Buttons.Primary("journey_popup_go"),
            Art = ThemedArt.Make(scenery =>
            [
                scenery.Sky(22),
                scenery.Shape("far", 70, 248, 0.26f, opacity: 0.5f),
                .. scenery.Clouds(PopupBuilder.ArtWidth, 506, 0.8f),
                scenery.Shape("pebble", 66, 400, 0.65f).Bobbing(3.6f),
                scenery.Shape("pebble", 552, 420, 0.85f).Bobbing(4.6f),
                scenery.Emblem(308, 326, 1).Bobbing(4),
                scenery.Flyer(536, 212, 84),
            ]),
            Title = new Text { Font = Fonts.ArtTitle, ShrinkTo = 0.7f },
            Timer = EventTimer.Make(Box.Around(new(308, 110), 200, 44), "event_ends_in"),
            Progress = new Bar { Back = Colours.Track, Shadow = null },
            Prize = GenericRewardItem.Make(Box.Around(end, 136), place: AmountPlace.Pill),
            Landmark = new Picture(),
        };
        // Prize and landmark lie on the same spot, and PopupActivated makes just one of them
        // active.
        var way = new SceneObject("Way", Box.Sized(PopupBuilder.TextWidth, 120))
        {
            new SceneObject("Progress", Box.At(12, 34, 470, 52)) { popup.Progress },
            new SceneObject("Glow", Box.Around(end, 200))
            {
                new Ellipse { Fill = Fill.Round((0.4f, Colours.OwnRow), (1, Colours.OwnRow.WithAlpha(0))), TakesHits = false },
            },
            popup.Prize.Object.Playing(PrizeClips.Sway),
            new SceneObject("Landmark", Box.Around(end, 120)) { popup.Landmark },
        };
        return new PopupBuilder()
            .Close()
            .Art(new Panel(), 500, popup.Art.Object, new("Name", Box.At(56, 14, 504, 72)) { popup.Title }, popup.Timer.Object)
            .Add(House.Label("journey_popup_prize", Box.Sized(PopupBuilder.TextWidth, 56), Fonts.Answer))
            .Add(way, gap: 18)
            .Button(popup.MainButton, "GoToJourney", 420)
            .Build(popup);
    }
}
