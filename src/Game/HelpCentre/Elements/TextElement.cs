namespace KovCenterTool;

public class TextElement : BaseElement
{
    public required Text Label { get; init; }

    public virtual string Text { get => Label.Content; set => Label.Content = value; }

    public virtual SKColor TextColor { get => Label.Colour; set => Label.Colour = value; }

    /// <summary>Shows one of the help centre's own texts.</summary>
    public void Localise(string key) => Text = Localisation.GetString(key);

    /// <summary>Shows a text of the remote settings in its colour.</summary>
    public void Show(TextConfig config, Language language, string fallbackKey) =>
        (Text, TextColor) = (config.GetText(language, Language.EN_US, fallbackKey), config.GetColor());

    public override void ApplyTheme() => Style(Theme.ForBodies, Theme.TextForegroundColor, Theme.TextBackgroundColor);

    protected virtual void Style(Font font, SKColor foreground, SKColor background) =>
        (Label.Font, TextColor, BackgroundColor) = (font, foreground, background);
}

public class TitleElement : TextElement
{
    public override void ApplyTheme() => Style(Theme.ForTitles, Theme.TitleForegroundColor, Theme.TitleBackgroundColor);
}

/// <summary>The title of the first screen, on a picture.</summary>
public sealed class HeadElement : TitleElement;

/// <summary>A line in the middle that leads over to what follows.</summary>
public sealed class CentredTextElement : TextElement;

/// <summary>The title of a screen that has nothing to show, below a sad face.</summary>
public sealed class NothingElement : TitleElement;
