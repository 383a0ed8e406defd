/// <summary>Opens a page in the player's browser.</summary>
public sealed class UrlBanner : BaseBanner
{
    public string Url { get; init; } = "";

    public override void OnClick()
    {
        Links.Current.Open(Url);
        SendClickAnalytics();
    }
}
