/*
 * Turns a chosen campaign variant into rewards by one of four ways of paying. Each way first
 * checks that the offer can still be had, then fixes what it promises as CampaignGoods. Game money
 * and the store pass those goods on together with the caller's callback, while the video and free
 * ways call Grant themselves. Grant comes back here, to AwardCustomRewards for the handing out and
 * to TrackEconomyEngagement for the report.
 */
using System.Text.Json;
using BrastelApi;
using static CampaignConfig;

/// <summary>Taking an offer: for game money, in the store, for a video or for nothing. Each way tells whether it was had.</summary>
public static class CampaignPurchases
{
    private static readonly JsonSerializerOptions Indented = new() { WriteIndented = true };

    private static PopupManager Popups => PopupManager.Instance!;

    public static void PurchaseCampaignVariantGameCurrency(
        this CampaignConfig campaign, CampaignVariant variant, Action<bool> finished)
    {
        if (!ConnectionManager.HasConnectionElsePopup() || !campaign.Sells(variant, CampaignPurchaseType.GameCurrency))
        {
            finished(false);
        }
        else if (Purse.Of(variant.GameCurrency) == null)
        {
            Log.Error($"ERROR: The brastel currency ID {variant.GameCurrency} set for this campaign isn't valid for quintle!!");
            // Each branch that gives up still has to answer through finished, since the caller
            // gets no other result.
            finished(false);
        }
        else if (variant.GameCurrency == BrastelConfig.CurrencyId.Gem && !Purse.Gems.CanPay(variant.GameCurrencyAmount)
            && Popups.CurrentPopupType != PopupTypes.MiniShop)
        {
            // Too few gems open the shop and end this attempt as not bought. When the mini shop is
            // already the current popup, the case goes on to Spend instead.
            Popups.ShowShopPopup(forceActive: true);
            finished(false);
        }
        else
        {
            // The goods are made here, before payment, and finished is handed over, so Spend has
            // to report the outcome.
            Purchases.Instance.Spend(
                variant.GameCurrency, variant.GameCurrencyAmount, "GenericShopOffer_" + campaign.Id, CampaignGoods.Of(campaign), finished);
        }
    }

    public static void PurchaseCampaignVariantInStore(
        this CampaignConfig campaign, CampaignVariant variant, Action<bool> finished)
    {
        if (!campaign.Sells(variant, CampaignPurchaseType.IAP))
        {
            finished(false);
            return;
        }

        // An empty key stands for no title and isn't looked up.
        var title = variant.TitleKey == "" ? "" : Texts.Get(variant.TitleKey);
        PracticeStore.Instance.Buy(
            campaign.GetProductDataFromVariant(variant),
            campaign.FromLocationID(),
            finished,
            (CampaignGoods.Of(campaign), title));
    }

    public static void PurchaseCampaignVariantRewardedVideo(
        this CampaignConfig campaign, CampaignVariant variant, Action<bool> finished)
    {
        if (!campaign.HasSomeLeft())
        {
            finished(false);
            return;
        }

        CampaignsController.Instance.RaisePreAward(campaign);
        // Goods and link id are fixed before the video starts, so the ad call and the later grant
        // in Ended use the same ones.
        var (goods, linkID) = (CampaignGoods.Of(campaign), AnalyticsInterface.GetNewLinkID());
        var rewards = goods.Rewards.Count > 0 ? JsonSerializer.Serialize(goods.Rewards, Indented) : "Unknown";
        AdManager.Instance.PlayRewardedVideo(
            "OfferCampaignRV", rewards, goods.Rewards.Count, RewardedAdType.CampaignOffer, Ended, variant.AdPlacementSuffix, linkID);

        void Ended(bool isWatched)
        {
            // An unfinished video grants nothing, but the caller still hears about it below.
            if (isWatched)
            {
                goods.Grant(linkID, "1", "rv");
            }

            finished(isWatched);
        }
    }

    public static bool PurchaseCampaignVariantFree(this CampaignConfig campaign, CampaignVariant variant)
    {
        Log.Info("[CampaignConfigHelper] PurchaseCampaignVariantFree flow started");
        if (!campaign.Sells(variant, CampaignPurchaseType.Free))
        {
            return false;
        }

        // With announce off, Grant skips the pre-award event; the post-award event is still
        // raised.
        CampaignGoods.Of(campaign).Grant(AnalyticsInterface.GetNewLinkID(), "1", "free", announce: false);
        return true;
    }

    public static void AwardCustomRewards(this CampaignConfig campaign, string? linkID) => UserStateUtil.InOneWrite(() =>
    {
        if (campaign.CustomRewards.Count == 0)
        {
            return;
        }

        // Grant passes its own link id, which ties the rewards to the purchase report; a null one
        // is replaced by a new id.
        var (data, manager, link) = (UserStateUtil.Data, RewardManager.Instance, linkID ?? AnalyticsInterface.GetNewLinkID());
        List<EventReward> others = [];
        foreach (var reward in campaign.CustomRewards.Select(reward => reward.Clone()))
        {
            if (reward.Currency == EventCurrencies.TileBack)
            {
                manager.AwardSingleTileback(reward, campaign.FromLocationID(), link, showPopup: true);
            }
            else
            {
                (RewardUtil.IsRewardTopBarCurrency(reward.Currency) ? data.UnclaimedMatchRewards : others).Add(reward);
            }
        }

        // The top bar rewards must be in data by now, because AwardCurrencyBarRewards is given
        // only data and no list. The others go to AwardVarious, and tile backs were awarded one by
        // one in the loop.
        UserStateUtil.WriteDataToDiskAndServer(data);
        manager.AwardCurrencyBarRewards(data);
        manager.AwardVarious(others, campaign.FromLocationID(), link, data, triggerUiUpdate: false, awardShardsWithPopup: true);
    });

    public static void TrackEconomyEngagement(
        this CampaignConfig campaign, string spentAmount, string spentUnit, string linkID, EventReward? extra = null)
    {
        // The extra reward goes into a new list, so it is reported without being added to the
        // campaign's own rewards.
        var received = extra == null ? campaign.CustomRewards : [.. campaign.CustomRewards, extra];
        QvTrackingHelpers.TrackRewards("campaign:" + campaign.Id, received, spentAmount, spentUnit, linkID);
    }

    /// <summary>
    /// The variant must belong to this campaign, and the campaign must be a product offer of the
    /// payment type asked for with something left.
    /// </summary>
    private static bool Sells(this CampaignConfig campaign, CampaignVariant variant, CampaignPurchaseType type) =>
        campaign.CampaignVariants.Contains(variant) && campaign.PopupType == CampaignPopupType.ProductOffer
            && campaign.Type == type
        && campaign.HasSomeLeft();

    /// <summary>An offer can stay on the screen after its last piece is gone.</summary>
    private static bool HasSomeLeft(this CampaignConfig campaign) =>
        campaign.ProductPurchasesRemaining() > 0 && campaign.AreAllUnlockableRewardsUnacquired()
            && campaign.Step?.IsNext != false;
}
