/// <summary>One piece of news. It counts as seen when the player closes it.</summary>
public sealed class WhatsNewPopup : PopUp
{
    public const string GENERIC_BANNER_PATH = "WhatsNewAssets/Generic";

    /// <summary>
    /// Null until Init has run; closing before that marks nothing as seen.
    /// </summary>
    private WhatsNewSettings? settings;

    public required Picture Banner { get; init; }

    public required Text Title { get; init; }

    public required Text Description { get; init; }

    public required Button ContinueButton { get; init; }

    public void Init(WhatsNewSettings entry)
    {
        settings = entry;
        // Takes off the file extension: "News/Spring.png" becomes "News/Spring", and null stays
        // null.
        var banner = Path.ChangeExtension(entry.BannerSpritePath, null);
        // A missing name or an unknown picture falls back on the generic banner.
        Banner.Name = banner is { Length: > 0 } && PictureFile.Has(banner) ? banner : GENERIC_BANNER_PATH;
        var own = entry.TryGetWhatsNewTextOverride();
        // Title and description fall back separately: an override with only a title still takes
        // its description from DescKey.
        Title.Content = own?.Title is { Length: > 0 } title ? title : Texts.Get(entry.TitleKey);
        Description.Content = own?.Desc is { Length: > 0 } description ? description : Texts.Get(entry.DescKey);
    }

    /// <summary>
    /// The button takes the same way out as the close control, so both mark the news as seen.
    /// </summary>
    protected override void Wake() => ContinueButton.Clicked += CloseClicked;

    protected override void CloseClicked()
    {
        if (settings != null)
        {
            WhatsNewController.Instance.SaveDisplayedWhatsNewSettings(settings);
        }

        DismissPopup();
    }
}
