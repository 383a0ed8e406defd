/*
 * Reports how a campaign popup ended: what was offered, what was bought if anything, and how often
 * it has been shown. A parent campaign offers one product for each child, any other campaign only
 * the product of its shown variant. ConvertedIndex picks from that offer, and a negative index
 * means that nothing was bought.
 */
using MorlenConnector;

public sealed partial class AnalyticsInterface
{
    public void OnLogCampaignAnalytics(CampaignAnalytics shown) => Send("CampaignPopupClosed", data =>
    {
        var (campaign, index) = (shown.Campaign, shown.ConvertedIndex);
        var isParent = campaign.Type == CampaignConfig.CampaignPurchaseType.CampaignParent;
        var children = isParent ? shown.SubCampaigns : [];
        // A child without variants still yields an empty string, which keeps products in step with
        // children so that one index fits both.
        var products = isParent
            ? children.ConvertAll(child => child.CampaignVariants.FirstOrDefault()?.Product ?? "")
            : [shown.Variant.Product];
        // Index 1 of a parent picks its second child. A campaign that is no parent has no children
        // here, so it counts as the one bought itself.
        var bought = index < 0 ? null : children.ElementAtOrDefault(index) ?? campaign;
        var item = campaign.GetCampaignUserStateItem();
        return data
            .With("CampaignId", campaign.Id)
            .With("CampaignType", campaign.Type)
            .With("PopupType", campaign.PopupType)
            .With("VariantIndex", campaign.CampaignVariants.IndexOf(shown.Variant))
            .With("SubCampaignIds", WireJson.Write(children.ConvertAll(child => child.Id)))
            .With("ProductIds", WireJson.Write(products))
            .With("Converted", bought != null)
            .With("ConvertedCampaignId", bought?.Id ?? "")
            .With("ConvertedProductId", products.ElementAtOrDefault(index) ?? "")
            .With("ButtonPressed", shown.PopupInput)
            .With("PurchasesCurrentPeriod", (bought ?? campaign).GetCampaignUserStateItem().PurchasesCurrentPeriod + 1)
            .With("TimesShownGlobally", item.TimesShownGlobally)
            .With("TimesShownCurrentPeriod", item.TimesShownCurrentPeriod)
            .With("SecondsRemainingCurrentPeriod", campaign.SecondsUntilCampaignEnds())
            .With("ShownFrom", shown.ShowReason)
            .Each(bought?.CustomRewards, (all, reward, i) => all
                .With($"RewardCurrency{i}", reward.Currency).With($"RewardAmount{i}", reward.Amount).With($"RewardID{i}", reward.ItemId));
    });
}
