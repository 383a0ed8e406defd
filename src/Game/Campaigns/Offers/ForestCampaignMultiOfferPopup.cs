/// <summary>Offers of which two plant trees.</summary>
public sealed class ForestCampaignMultiOfferPopup : CampaignMultiOfferPopup
{
    public required string SingleTreeCampaignID { get; init; }

    public required string MultiTreeCampaignID { get; init; }

    protected override void FirstShown() => CampaignsController.Instance.OnCampaignPreAward += WhileAlive<CampaignConfig>(Plant);

    protected override void Destroyed() { }

    private void Plant(CampaignConfig campaign)
    {
        // The event isn't limited to this popup's rows, so the campaign's id decides: the
        // single-tree one announces 1 tree, the multi-tree one 5, and others show nothing.
        if (campaign.Id == SingleTreeCampaignID || campaign.Id == MultiTreeCampaignID)
        {
            PopupManager.Instance?.ShowTreePlantedPopup(campaign.Id == SingleTreeCampaignID ? 1 : 5);
        }
    }
}
