/*
 * Hands over what a purchase brings besides wallet money: it updates the player's state, grants
 * the campaign's goods if there are any, reports the purchase and leaves the announcement to run
 * once the state is written. Ad-free time comes from the product's own settings if it is an
 * ad-free pack, and otherwise from a bonus looked up by store id. Both ways extend the same end
 * time and return the popup as an action for later.
 */
using BrastelApi;

/// <summary>What comes with a product of the store, beside the money that the service has put into the wallets.</summary>
public sealed record StoreGoods(CampaignGoods? Campaign) : Goods
{
    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    public override void Deliver(OpenPurchase purchase)
    {
        var product = MoneyManager.getInstance().FindProduct(purchase.Product)!;
        var entry = PracticeStore.EntryOf(product)!;
        Data.PurchasedStarterPack |= PracticeStore.IsStarter(product);
        Data.GemsPurchased += product.WalletData is { CurrencyId: BrastelConfig.CurrencyId.Gem } gems ? (int)gems.Amount : 0;
        var thank = PracticeStore.IsAdFree(product) ? GiveAdFreePack(product) : GiveAdFreeBonus(entry.StoreId);
        Campaign?.Grant(
            purchase.LinkID,
            $"{product.Prices[0].Amount}",
            $"{purchase.Currency}",
            MoneyManager.GetEventRewardForProductData(product));

        // Nothing was charged, so nothing is reported as revenue.
        AnalyticsInterface.Instance.OnPurchaseComplete(
            product, 1, new StorePurchase(0, entry.CurrencyCode, purchase.Id), purchase.FromLocation);
        UserStateUtil.OnceWritten(() => PracticeStore.Instance.Announce(product, thank));
    }

    private static Action GiveAdFreePack(ProductData product)
    {
        AddAdFreeDays(ShopProductConfig.Of(product).AdFreeDays);
        Data.PurchasedAdFree = true;
        return () => PopupManager.Instance?.ShowGenericPopup(
            Texts.Get("purchased_ad_free_description"), Texts.Get("purchased_ad_free_title"), showError: false);
    }

    private static Action? GiveAdFreeBonus(string storeId)
    {
        // Zero when the property has no lengths or doesn't list this store id; then there is
        // neither bonus nor popup.
        var days = ClientProperties.Get("AdFreeAfterPurchase", new AdFreeAfterPurchase())
            .ProductAdFreeLength?.GetValueOrDefault(storeId) ?? 0;
        if (days <= 0)
        {
            return null;
        }

        // Has to be worked out before the days are added and the flag is set below, or a first
        // purchase would look like a later one.
        var state = Data.AdFreeEndTime <= ServerTimeUtil.GetServerTime() ? AdFreeState.FirstPurchaseNoAdFree
            : Data.ReceivedAdFreeViaGemPack ? AdFreeState.SubsequentPurchaseBoughtAdFree
            : AdFreeState.FirstPurchaseBoughtAdFree;
        AddAdFreeDays(days);
        Data.ReceivedAdFreeViaGemPack = true;
        AnalyticsInterface.Instance.OnPlayerAdFreeAfterPurchase(storeId, state, days);
        return () => PopupManager.Instance?.ShowAdFreeAfterPurchasePopup(state, days);
    }

    private static void AddAdFreeDays(float days)
    {
        var now = ServerTimeUtil.GetServerTime();
        // Counts from the later of the running end and now: with 2 days left, 3 more end in 5
        // days; after an end long past, they end in 3.
        Data.AdFreeEndTime = (Data.AdFreeEndTime >= now ? Data.AdFreeEndTime : now).AddDays(days);
    }
}
