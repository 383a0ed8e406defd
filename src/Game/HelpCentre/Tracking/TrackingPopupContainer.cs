/*
 * Fills the popup from the settings and passes on the press of its button. TrackingWrapper calls
 * UpdateUi, and answers OnApproved by requesting the permission.
 */
namespace KovCenterTool;

/// <summary>Says why the system is about to ask.</summary>
public sealed class TrackingPopupContainer : SceneComponent
{
    public event Action? OnApproved;

    public required LogoElement Logo { get; init; }

    public required TextElement Title { get; init; }

    public required TextElement Description { get; init; }

    public required ButtonElement AcknowledgeButton { get; init; }

    public void UpdateUi(IdfaOptInConfig config, Language language)
    {
        Logo.Color = config.logo.GetColor();
        Title.Show(config.title, language, IdfaOptInConfig.DefaultTitleKey);
        var paragraphs = config.description;
        // The second paragraph is fetched only when the settings hold one; otherwise the text ends
        // in the two line breaks.
        Description.Text = paragraphs.GetParagraphText(0, language, Language.EN_US, IdfaOptInConfig.DefaultDescAKey) + "\n\n"
            + (paragraphs.HasParagraph(1) ? paragraphs.GetParagraphText(1, language, Language.EN_US, IdfaOptInConfig.DefaultDescBKey) : "");
        Description.TextColor = paragraphs.GetColor();
        AcknowledgeButton.Show(config.buttonOk, language, IdfaOptInConfig.DefaultBtnOkKey);
        AcknowledgeButton.BackgroundColor = config.buttonOk.GetBackgroundColor();
    }

    /// <summary>
    /// The event is read at each click, so handlers added after Wake are called too, and a click
    /// without any does nothing.
    /// </summary>
    protected override void Wake() => AcknowledgeButton.OnClick += () => OnApproved?.Invoke();
}
