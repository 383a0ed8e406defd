/*
 * Asks for a campaign's popup under the common CampaignPopup type; the variant picks the template,
 * and InitializeWithAnalytics is passed along to fill the popup made from it.
 */
namespace Global;

public sealed partial class PopupManager
{
    public CampaignOfferBase ShowCampaignPopup(
        CampaignConfig campaign, CampaignConfig.CampaignVariant campaignVariant, CampaignAnalyticsParameters.ShowReason showReason)
    {
        Log("Enqueue campaign popup " + campaign.Id);
        return Show<CampaignOfferBase>(
            PopupTypes.CampaignPopup,
            popup => popup.InitializeWithAnalytics(campaign, campaignVariant, showReason),
            template: campaign.GetPopupAssetFromVariant(campaignVariant));
    }
}
