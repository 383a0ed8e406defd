/// <summary>One card of a carousel or of the shop.</summary>
public class BaseBanner : SceneComponent
{
    /// <summary>Lies over the card, and shows more the farther that stands from the middle.</summary>
    public SceneObject? Tint { get; set; }

    /// <summary>What a click on the card and on its button both run.</summary>
    public IReadOnlyList<Clickable> Buttons { get; set; } = [];

    public string SortOrderTag { get; set; } = "";

    public int AnalyticsPosition { get; set; }

    public string AnalyticsName { get; protected set; } = "";

    public bool IsInCarousel { get; private set; }

    public void Init(bool inCarousel) => IsInCarousel = inCarousel;

    public void SetTint(float alpha) => Tint?.Opacity = alpha;

    public virtual void OnClick() => SendClickAnalytics();

    public void SendClickAnalytics()
    {
        if (IsInCarousel)
        {
            AnalyticsInterface.Instance.OnCarouselBannerClicked(AnalyticsPosition, SortOrderTag, AnalyticsName);
        }
    }

    protected override void Added()
    {
        foreach (var button in Buttons)
        {
            button.Clicked += OnClick;
        }
    }
}
