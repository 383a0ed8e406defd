/// <summary>One button of the bar at the foot of the home screen.</summary>
public sealed class Tabs : Clickable
{
    public const float UsualWidth = 200;

    private const float HighlightedWidth = 280;
    private const float Seconds = 0.25f;

    private readonly Glide highlight;
    private readonly Glide hover;

    public Tabs()
    {
        highlight = new Glide(this, ShowHighlight);
        // The hover's own value is ignored here, because ShowHighlight reads both glides; passing
        // the current highlight keeps a chosen tab as it is while the pointer moves over it.
        hover = new Glide(this, _ => ShowHighlight(highlight.Value));
    }

    public required HomeTab View { get; init; }

    /// <summary>Its share of the bar.</summary>
    public required LayoutPart Layout { get; init; }

    public required SceneObject Ground { get; init; }

    /// <summary>With the badge on it.</summary>
    public required SceneObject Icon { get; init; }

    public required Text Label { get; init; }

    public bool IsHighlighted
    {
        get;
        set
        {
            field = value;
            // The font changes at once, while width, ground and icon glide there over a quarter of
            // a second.
            Label.Font = value ? Fonts.Name : Fonts.Label;
            highlight.To(value ? 1 : 0, Seconds, Ease.OutQuart);
        }
    }

    protected override void Wake() => ShowHighlight(0);

    protected override void OnClick() => AudioManager.instance?.PlaySound("UIClickForward");

    /// <summary>
    /// Every state but Normal counts as hovering, a press included.
    /// </summary>
    protected override void Show(ClickState state) => hover.To(state == ClickState.Normal ? 0 : 1, Motion.Hover, Ease.OutQuad);

    /// <summary>
    /// Draws the tab between resting (0) and chosen (1). Halfway, its share is 240, the label is 36
    /// narrower than the tab, and the icon stands at 1.11 of its size.
    /// </summary>
    private void ShowHighlight(float part)
    {
        Layout.Grows = float.Lerp(UsualWidth, HighlightedWidth, part);

        // A chosen tab's words keep clear of its ground's ends.
        Label.Box.Width = Box.Width - float.Lerp(16, 56, part);
        // Hovering brings an unchosen tab's ground to 0.4 at most; a chosen one stays at 1.
        Ground.Opacity = Math.Max(part, 0.4f * hover.Value);
        Icon.Box.Scale = new(float.Lerp(1, 1.22f, part));
        Icon.Box.Shift = new(0, 3 * part + 3 * hover.Value);
    }
}
