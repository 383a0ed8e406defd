/// <summary>Leads to the anniversary's greeting.</summary>
public sealed class TenYrBanner : BaseBanner
{
    [Awaits(Feature.Adverts, "online: CrossPromoManager.ShowTenYrInterstitial")]
    public override void OnClick()
    {
        // The click counts only with a connection; otherwise nothing after this check runs.
        if (ConnectionManager.HasConnectionElsePopup())
        {
            SendClickAnalytics();
        }
    }
}
