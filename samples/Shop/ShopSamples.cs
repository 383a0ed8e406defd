/*
 * Walks through the shop: its top, further down, with an offer, with everything collected, and
 * through gifts, purchases and the ad-free popups. Samples that need special state write it before
 * OpenShop, so that the shop is built from it. StoreDone continues where Store ends.
 */
namespace Samples;

internal static class ShopSamples
{
    [Sample("Shop", Scene = SceneNames.Home, Level = 3)]
    public static void Top(Player robin) => robin.OpenShop();

    [Sample("ShopWithOffer", Scene = SceneNames.Home, Level = 12)]
    public static void WithOffer(Player robin)
    {
        // The campaign has to be running before the shop opens, or it would offer nothing.
        CampaignSamples.EndingSoon("lagoon_bundle");
        // Starts the second gift box with the first item on the right and one video already
        // watched; that list must not be empty.
        UserStateUtil.Data.RewardedVideoGiftboxes.Giftbox2 = new() { Giftbox = ShopGiftboxController.GetShopItems()!.Right![0], Watches = 1 };
        robin.OpenShop();
    }

    [Sample("ShopFurtherDown", Scene = SceneNames.Home, Level = 12)]
    public static void FurtherDown(Player robin)
    {
        robin.OpenShop();
        robin.Scroll(3000);
        robin.Tap("Stacks/Stack/Buy");
    }

    [Sample("ShopAllCollected", Scene = SceneNames.Home, Level = 60)]
    public static void AllCollected(Player robin)
    {
        var data = UserStateUtil.Data;
        // Walks over a copy of the keys while the dictionary itself is written. The tile buckets
        // are validated afterwards, so that they take account of the new flags.
        data.Unlockables.Keys.ToList().ForEach(style => data.Unlockables[style] = true);
        TileRewardUtil.ValidateGenericTileBuckets(data);
        robin.OpenShop();
        robin.Scroll(900);
    }

    [Sample("ShopGiftOpened", Scene = SceneNames.Home, Ready = 3)]
    public static void GiftOpened(Player robin)
    {
        robin.OpenShop();
        robin.Tap("LeftGift/Watch");
        // The advert can be watched once the tap on the gift has started it.
        robin.WatchAdvert();
    }

    /// <summary>
    /// Four gems instead of the usual 240, so that Robin is short of them.
    /// </summary>
    [Sample("ShopMini", Scene = SceneNames.Home, Gems = 4)]
    public static void Mini() => PopupManager.Instance!.ShowShopPopup();

    [Sample("ShopStore", Scene = SceneNames.Home)]
    public static void Store(Player robin)
    {
        robin.OpenShop();
        robin.Tap("GemPack3/Buy");
    }

    [Sample("ShopStoreDone", Scene = SceneNames.Home, Ready = 0.6f)]
    public static void StoreDone(Player robin)
    {
        Store(robin);
        // Store ends with the tap on a gem pack; the practice store needs a moment to appear
        // before its own button can be tapped.
        robin.Wait(0.4f);
        robin.Tap("PracticeStore/Buy");
    }

    [Sample("ShopRenewAdFree", Scene = SceneNames.Home)]
    public static void Renew()
    {
        // 126 minutes are 2 hours and 6 minutes of remaining time.
        UserStateUtil.Data.AdFreeEndTime = ServerTimeUtil.GetServerTime().AddMinutes(126);
        PopupManager.Instance!.ShowRenewAdFreePopup();
    }

    [Sample("ShopAdFreeBonus")]
    public static void Bonus() => PopupManager.Instance!.ShowAdFreeAfterPurchasePopup(AdFreeState.FirstPurchaseNoAdFree, 3);
}
