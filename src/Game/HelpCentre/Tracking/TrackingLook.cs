/*
 * Builds the scene objects for asking about tracking. Make puts the overlay, the popup and the
 * plate into one tree, together with the TrackingWrapper that switches between them. Popup and
 * Plate return their containers rather than scene objects, because the wrapper needs the component
 * and the tree needs its Object. Prompt builds the separate layer in which TrackingPrompt puts its
 * question.
 */
namespace KovCenterTool;

/// <summary>Its colours come with the remote settings.</summary>
internal static class TrackingLook
{
    public static SceneObject Make(PrivacyManager privacy)
    {
        // Made ahead of the tree because each is used twice, as a child in it and as a reference
        // in the wrapper.
        var (overlay, popup, plate) = (new OverlayBackground(), Popup(), Plate());
        return new SceneObject("Tracking")
        {
            new Panel(),
            overlay,
            popup.Object,
            plate.Object,
            new TrackingWrapper { PrivacyManager = privacy, Overlay = overlay, Popup = popup, Plate = plate },
        };
    }

    /// <summary>Both answers look alike, so that the choice is free.</summary>
    /// <param name="question">In place of the usual one.</param>
    public static SceneObject Prompt(string? question, Button deny, Button allow)
    {
        // Without a question the text goes by its key; a given one is shown as it stands.
        var body = question == null ? new Text { Key = "ad_question_desc" } : new Text { Content = question };
        // One level above the help centre's, so that the question lies over the plate or popup
        // that led to it.
        return new SceneObject("TrackingPrompt")
        {
            new Layer { Level = Levels.HelpCentre + 1 },
            new SceneObject("Dim") { new Dim() },
            new OverlaySheet(new PopupBuilder()
                .Art("own/head-adverts-question", 300)
                .Title("ad_question_title")
                .Body(body)
                .Buttons(deny, allow)),
        };
    }

    private static TrackingPopupContainer Popup()
    {
        var (logo, ok) = (Logo(200), Buttons.Quiet());
        var (title, description) = (Words(Box.At(55, 440, 640, 90), Fonts.Title), Words(Box.At(75, 540, 600, 380), Fonts.Heading));
        var button = new SceneObject("Acknowledge", Box.At(185, 960, 380, 104)) { ok };
        ok.Font = Fonts.ButtonLarge;
        // The container is fetched back from the finished object; it was added just above, so the
        // lookup finds it.
        return new SceneObject("TrackingPopup")
        {
            logo.Object,
            title.Object,
            description.Object,
            button,
            new TrackingPopupContainer
            {
                Logo = logo,
                Title = title,
                Description = description,
                AcknowledgeButton = SheetParts.Element(ok),
            },
        }.Get<TrackingPopupContainer>()!;
    }

    private static TrackingPlateContainer Plate()
    {
        var (logo, arrow) = (Logo(110), new Picture { Name = "signs/arrow-fat-up-fill" });
        // The title ends at 430 and the description starts at 1060, which leaves the middle free
        // for the question. The arrow, from 880 to 970, stands just above the description and
        // points up at it.
        var (title, description) = (Words(Box.At(55, 340, 640, 90), Fonts.Title), Words(Box.At(75, 1060, 600, 240), Fonts.Heading));
        return new SceneObject("TrackingPlate")
        {
            logo.Object,
            title.Object,
            new SceneObject("Arrow", Box.At(330, 880, 90, 90)) { arrow },
            description.Object,
            new TrackingPlateContainer { Logo = logo, Title = title, Description = description, Arrow = arrow },
        }.Get<TrackingPlateContainer>()!;
    }

    /// <summary>
    /// Not themed, since both containers set the logo's colour from the settings.
    /// </summary>
    private static LogoElement Logo(float top) => ElementLooks.Logo(Box.At(275, top, 200, 200), isThemed: false).Get<LogoElement>()!;

    private static TextElement Words(Box box, Font font)
    {
        // Remote texts can be of any length, so they wrap and may shrink to 0.6 of their size to
        // fit the box.
        var text = new Text { Font = font, Wraps = true, ShrinkTo = 0.6f, VerticalAlign = VerticalAlign.Top };
        return new SceneObject("Words", box) { text, new TextElement { Label = text, AutoApplyTheme = false } }.Get<TextElement>()!;
    }
}
