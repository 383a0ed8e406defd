/// <summary>A row for each of the campaign's offers; taking one closes the popup.</summary>
public class CampaignMultiOfferPopup : CampaignOfferBase
{
    public required SceneObject SubOffersContainer { get; init; }

    protected List<CampaignOfferBase> SubOfferItems { get; } = [];

    public override void InitializeWithAnalytics(
        CampaignConfig campaign, CampaignConfig.CampaignVariant variant, CampaignAnalyticsParameters.ShowReason showReason)
    {
        base.InitializeWithAnalytics(campaign, variant, showReason);
        var rows = campaign.GetActiveSubCampaigns().Select(child => MakeRow<CampaignOfferBase>(child, SubOffersContainer));
        // MakeRow gives null for a campaign that has no row asset, and OfType drops those nulls,
        // so the list holds only rows that were made. The query is lazy: the rows come into being
        // while AddRange reads it.
        SubOfferItems.AddRange(rows.OfType<CampaignOfferBase>());
    }
}
