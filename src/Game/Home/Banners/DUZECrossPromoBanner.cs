/// <summary>Leads to our other games.</summary>
public sealed class DUZECrossPromoBanner : BaseBanner
{
    [Awaits(Feature.Adverts, "online: CrossPromoManager.ShowDUZEInterstitial")]
    public override void OnClick()
    {
        // Without a connection the method ends here, so the click is not reported to analytics
        // either.
        if (ConnectionManager.HasConnectionElsePopup())
        {
            SendClickAnalytics();
        }
    }
}
