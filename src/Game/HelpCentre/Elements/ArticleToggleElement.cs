/*
 * Opens and closes an article in a list. A click flips IsActive and starts a glide, which calls
 * Unfold with a part between 0 and 1, and Unfold sets the heights of text, rating and sheet from
 * it. Text and rating are made as siblings after this row when they are first asked for, and stay
 * hidden until they unfold.
 */
namespace KovCenterTool;

/// <summary>An article's title, which opens its text and a rating below it.</summary>
public sealed class ArticleToggleElement : ButtonElement
{
    private const float SecondsToOpen = 0.25f;

    private readonly Glide open;
    private TextElement? body;
    private RatingElement? rating;

    public ArticleToggleElement() => open = new Glide(this, Unfold);

    /// <summary>Lies behind the title, and reaches down behind text and rating.</summary>
    public required SceneObject Sheet { get; init; }

    public bool IsActive { get; private set; }

    public override string Text
    {
        get => base.Text;
        set
        {
            base.Text = value;
            // A title that is wider than its label on one line gets the row of 124, any other the
            // row of 90.
            Box.Height = Label.Measure().X > Label.Box.Width ? ArticleLook.TwoLines : ArticleLook.OneLine;
        }
    }

    /// <summary>Made when first needed, like the rating.</summary>
    public TextElement BodyTextElement => body ??= Below<TextElement>(1);

    public RatingElement RatingElement
    {
        get
        {
            if (rating == null)
            {
                // The text must exist first: it takes the place after the row, and the rating the
                // second place after it.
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
        // With forceActive an open article stays open; without it, each call flips the state.
        IsActive = forceActive || !IsActive;
        KovCenter.Report($"Article_{Text}", IsActive ? KovCenterEventType.ToggleOn : KovCenterEventType.ToggleOff);
        KovCenter.HelpCenter.Reach(SupportChatConfig.ContactUsMode.AfterViewingFaqs);
        open.To(IsActive ? 1 : 0, SecondsToOpen, Ease.OutQuart);
        // Applies the colours again, since they depend on IsActive.
        Init();
    }

    public void HideBody()
    {
        // Closes at once, without the glide and without a report.
        IsActive = false;
        open.Jump(0);
        Init();
    }

    public override void ApplyTheme()
    {
        Style(Label.Font, Theme.ArticleForegroundColor, IsActive ? Colours.OwnRow : Theme.ArticleBackgroundColor);
        Button.Kind = Button.Kind with { Side = IsActive ? ArticleLook.OpenSide : Colours.SideLight };
    }

    /// <summary>
    /// The lambda is needed because ToggleBody has a parameter, even if an optional one, and
    /// doesn't fit the event's type.
    /// </summary>
    protected override void OnStart() => OnClick += () => ToggleBody();

    private void Unfold(float part)
    {
        ActionIcon?.Box.Angle = 180 * part;
        Sheet.Active = part > 0;
        // Half open, with a row of 90, a text of 300 and a rating of 110, the sheet is 90 + 150 +
        // 55 = 295 high.
        Sheet.Box.Height = Box.Height + Unfold(BodyTextElement, part) + Unfold(RatingElement, part);
        // Only an opening article scrolls the list. The layout is applied first, so that Reveal
        // works with the new heights.
        if (IsActive && IsOn && Object.FindAbove<ScrollList>() is { } list)
        {
            list.Layout.Apply();
            list.View.Reveal(Sheet);
        }
    }

    /// <summary>Shows so much of an element's content, and says how high that is.</summary>
    private static float Unfold(BaseElement element, float part)
    {
        var content = element.Object.Children[0];
        // The content is laid out before its height is read, or a text that was just set would
        // unfold to its old height.
        content.Get<Layout>()?.Apply();
        element.Object.Active = part > 0;
        return element.Box.Height = content.Box.Height * part;
    }

    /// <summary>
    /// Puts the new element the given number of places after this row under the same parent, and
    /// hides it until Unfold shows it.
    /// </summary>
    private T Below<T>(int places) where T : BaseElement
    {
        var made = new ElementFactory(KovCenter.HelpCenter.ElementSource).AddElement<T>(Object.Parent!, Object.Place + places)!;
        made.Hide();
        return made;
    }
}
