/// <summary>What an offer promised when it was taken; the campaign itself may be gone by the time it is paid.</summary>
public sealed record CampaignGoods(string CampaignId, List<EventReward> Rewards, RollingStep? Step) : Goods
{
    public static CampaignGoods Of(CampaignConfig campaign) =>
        new(campaign.Id, campaign.CustomRewards.ConvertAll(reward => reward.Clone()), campaign.Step);

    /// <summary>Whether an order is for that campaign's offer.</summary>
    public static bool IsFor(CampaignConfig campaign, Order order) =>
        (order.Purchase.Goods as CampaignGoods ?? (order.Purchase.Goods as StoreGoods)?.Campaign)?.CampaignId == campaign.Id;

    public override void Deliver(OpenPurchase purchase) => Grant(purchase.LinkID, $"{purchase.Amount}", $"{purchase.Currency}");

    /// <summary>Counts the purchase and gives the rewards, in one write.</summary>
    /// <param name="extra">What the service has given beside them, for the report.</param>
    public void Grant(string linkID, string spentAmount, string spentUnit, EventReward? extra = null, bool announce = true) =>
        UserStateUtil.InOneWrite(() =>
        {
            var campaign = new CampaignConfig { Id = CampaignId, CustomRewards = Rewards };
            campaign.LogPurchase();
            if (announce)
            {
                CampaignsController.Instance.RaisePreAward(campaign);
            }

            campaign.AwardCustomRewards(linkID);
            Step?.Take();
            CampaignsController.Instance.RaisePostAward(campaign);
            campaign.TrackEconomyEngagement(spentAmount, spentUnit, linkID, extra is { Amount: > 0 } ? extra : null);
        });
}
