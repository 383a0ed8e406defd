namespace KovCenterTool;

/// <summary>An article's title, which opens its text and a rating below it.</summary>
public sealed class ArticleToggleElement : ButtonElement
{
    private TextElement? body;
    private RatingElement? rating;

    public bool IsActive { get; private set; }

    /// <summary>Made when first needed, like the rating.</summary>
    public TextElement BodyTextElement => body ??= Below<TextElement>(1);

    public RatingElement RatingElement
    {
        get
        {
            if (rating == null)
            {
                _ = BodyTextElement;
                rating = Below<RatingElement>(2);
                rating.ArticleTitleText = Text;
            }

            return rating;
        }
    }

    public void SetBodyText(string text) => BodyTextElement.Text = text;

    public void ToggleBody(bool forceActive = false)
    {
        IsActive = forceActive || !IsActive;
        KovCenter.Report($"Article_{Text}", IsActive ? KovCenterEventType.ToggleOn : KovCenterEventType.ToggleOff);
        ShowBody();
    }

    public void HideBody()
    {
        IsActive = false;
        ShowBody();
    }

    public override void ApplyTheme()
    {
        Style(Theme.ForButtons, Theme.ArticleForegroundColor, IsActive ? Colours.OwnRow : Theme.ArticleBackgroundColor);
        Label.Font = Label.Font with { Size = Fonts.Subheading.Size };
    }

    protected override void OnStart()
    {
        ShowCaret();
        OnClick += () => ToggleBody();
    }

    private void ShowBody()
    {
        BodyTextElement.Object.Active = RatingElement.Object.Active = IsActive;
        ShowCaret();
        Init();
    }

    private void ShowCaret() => ActionIcon?.Name = IsActive ? "signs/caret-up-bold" : "signs/caret-down-bold";

    private T Below<T>(int places) where T : BaseElement
    {
        var made = new ElementFactory(KovCenter.HelpCenter.ElementSource).AddElement<T>(Object.Parent!, Object.Place + places)!;
        made.Hide();
        return made;
    }
}
