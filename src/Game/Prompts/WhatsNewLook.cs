/*
 * Builds the news popup: a banner, a title, a scrolling description and a button. The texts start
 * without words, and WhatsNewPopup.Init fills them in from an entry.
 */
namespace Game.Prompts;

internal static class WhatsNewLook
{
    /// <summary>
    /// Ten times 34, the height the description's box starts with.
    /// </summary>
    private const float TenLines = 340;

    [Template("Prefabs/Popups/WhatsNewPopup")]
    public static SceneObject Make()
    {
        var popup = new WhatsNewPopup
        {
            Banner = new Picture { Name = WhatsNewPopup.GENERIC_BANNER_PATH, Fit = PictureFit.Cover },
            Title = new Text(),
            Description = new Text { Wraps = true },
            ContinueButton = Buttons.Primary("button_continue"),
        };
        var words = new ScrollList { MostHeight = TenLines };
        // The description wraps, so it is given the width of the popup's text to wrap at.
        words.Content.Add(new SceneObject("Words") { popup.Description, new LayoutPart { Width = PopupBuilder.TextWidth } });
        return new PopupBuilder().Close().Art(popup.Banner, 320).Title(popup.Title)
            .Add(new SceneObject("Description", Box.Sized(PopupBuilder.TextWidth, 34)) { words }, gap: 3)
            .Button(popup.ContinueButton, width: 380).Build(popup);
    }
}
