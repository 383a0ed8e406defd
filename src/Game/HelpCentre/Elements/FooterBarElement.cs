/*
 * Invites the player to write to support and slides in whenever it is enabled. Whether it may be
 * hidden is kept in the current World and not in the element, so all footers share one answer.
 * Show sets that answer and Hide obeys it.
 */
namespace KovCenterTool;

/// <summary>The way to support, for whoever found no answer.</summary>
public sealed class FooterBarElement : BaseElement
{
    private const float SecondsToRise = 0.3f;

    public required TitleElement TitleText { get; init; }

    public required TextElement BodyText { get; init; }

    public required SocialBarElement SocialBar { get; init; }

    public required ContactButtonElement ContactButton { get; init; }

    private static Wish Shared => World.Current.Get<Wish>();

    /// <param name="alwaysVisible">No screen hides it then, until one shows it without this.</param>
    public void Show(bool alwaysVisible)
    {
        Shared.AlwaysVisible = alwaysVisible;
        base.Show();
    }

    /// <summary>
    /// A plain Show also takes back an earlier wish to stay visible, so the next Hide works again.
    /// </summary>
    public override void Show() => Show(alwaysVisible: false);

    public override void Hide()
    {
        if (!Shared.AlwaysVisible)
        {
            base.Hide();
        }
    }

    public override void ApplyTheme() => BackgroundColor = Theme.GenericElementBackgroundColor;

    protected override void Enable()
    {
        TitleText.Text = Localisation.GetString("still_stuck").ConvertHtmlTags();
        BodyText.Text = Localisation.GetString("contact_us_description").ConvertHtmlTags();
        // Starts shifted by its own height and ends at no shift: a bar of height 120 goes from
        // -120 to 0.
        Object.Count(-Box.Height, 0, SecondsToRise, below => Box.Shift = new Vector2(0, below)).With(Ease.OutQuart);
    }

    private sealed class Wish
    {
        public bool AlwaysVisible { get; set; }
    }
}
