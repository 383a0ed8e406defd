/// <summary>Opens its offer, and counts down to the end of the offer or of its turn.</summary>
public sealed class CampaignToastController : ToastControllerBase
{
    public CampaignConfig Campaign { get; private set; } = new();

    public void Initialize(CampaignConfig campaign)
    {
        Campaign = campaign;
        var (turnEnds, ends) = (campaign.ActiveToastPeriodEndDateTime(), campaign.GetNextEndDateTime());
        var expiry = !CampaignsController.Instance.IsOnlyActiveToastOnTrack(campaign) ? (turnEnds < ends ? turnEnds : ends)
            : campaign.HasEndTime() ? ends
            : turnEnds;
        campaign.SetToastExpiration(expiry);
        Initialise(campaign.Id, expiry);
    }

    public override void OnClickHandler()
    {
        // A purchase whose answer came late has left its toast behind.
        if (!CampaignsController.Instance.IsOnOffer(Campaign))
        {
            PlayDisappearAnimation();
            return;
        }

        base.OnClickHandler();
        PopupManager.Instance?.ShowCampaignPopup(
            Campaign, Campaign.GetWeightedRandomVariant(), CampaignAnalyticsParameters.ShowReason.Toast);
    }

    public override void OnToastExpired() => CampaignsController.Instance.RemoveCampaignFromCache(Campaign);
}
