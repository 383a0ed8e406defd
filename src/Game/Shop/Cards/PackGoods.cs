/*
 * Delivers bought packs or chests: it looks the box up by its IDs, awards it Count times with
 * opening and roll left for later, and then reports the whole purchase to analytics once.
 */
using Kov.Core.Tracking;

/// <summary>Packs or chests of one kind, each rolled when it is opened.</summary>
public sealed record PackGoods(string LootboxID, string? ThemedSetID, int Count) : Goods
{
    public override void Deliver(OpenPurchase purchase)
    {
        if (RewardUtil.GetLootboxAndSetFromID(LootboxID, ThemedSetID) is not { } box)
        {
            // An ID that leads to no box awards nothing and reports nothing.
            return;
        }

        for (var i = 0; i < Count; i++)
        {
            RewardManager.Instance.AwardVarious_RollLootBox(
                box, purchase.FromLocation, purchase.LinkID, autoOpen: false, delayAwardRoll: true);
        }

        AnalyticsInterface.Instance.OnCardPackPurchased(
            box, purchase.Currency, purchase.Amount, purchase.FromLocation, purchase.LinkID);
        if (purchase.FromLocation == ShopBundle.Source)
        {
            TrackingApi.Trackeconomy_engagement(
                null, "shop_bundle", $"{Count}", LootboxID, $"{purchase.Amount}", $"{purchase.Currency}", purchase.LinkID);
        }
    }
}
