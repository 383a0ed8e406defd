/*
 * Shows campaign offers as popups and as toasts. Show does the common work: it has EndingSoon make
 * the campaign current, picks its first variant, closes open popups and shows the new one.
 * EndingSoon is also used by the shop samples, which need a running campaign without its popup.
 */
namespace Samples;

internal static class CampaignSamples
{
    [Sample("OfferGift", Scene = SceneNames.Home, Level = 13)]
    public static void Gift() => Show("weekly_gift");

    [Sample("OfferDiscounted", Scene = SceneNames.Home, Level = 13)]
    public static void Discounted() => Show("sunset_bundle");

    [Sample("OfferChest", Scene = SceneNames.Home, Level = 13)]
    public static void Chest(Player robin)
    {
        // Waits for a video before the offer opens, so that the popup finds one available.
        robin.Until("a video is at hand", () => AdManager.Instance.RewardedAdAvailable);
        Show("treasure_chest");
    }

    [Sample("OfferSeveral", Scene = SceneNames.Home, Level = 13)]
    public static void Several() => Show("picnic");

    [Sample("OfferForest", Level = 13)]
    public static void Forest() => Show("picnic", "Forest");

    [Sample("OfferMarket", Scene = SceneNames.Home, Level = 13)]
    public static void Market() => Show("card_market");

    [Sample("OfferRolling", Scene = SceneNames.Home, Level = 13, Ready = 0.45f)]
    public static void Rolling()
    {
        // Marks the first step as bought before the popup is built, so that the unlocking of the
        // next step can play. Show calls EndingSoon again, which leaves this index alone.
        EndingSoon("flower_steps").GetRollingOfferUserStateItem().LastTierPurchasedIndex = 0;
        ((CampaignRollingOfferPopup)Show("flower_steps")).StartUnlockNextOfferSequence();
    }

    [Sample("OfferRollingWinter", Level = 13)]
    public static void Winter() => Show("flower_steps", "RollingOfferWinter");

    [Sample("OfferToasts", Scene = SceneNames.Home, Level = 15)]
    public static void Toasts()
    {
        // Counts every campaign's popup as shown before the controller is told to go ahead, which
        // leaves the toasts to appear.
        CampaignsController.Instance.CampaignsCollection.CampaignList.ForEach(CampaignCounters.PopupShown);
        CampaignsController.Instance.ReadyForPopups();
    }

    /// <summary>
    /// Changes the loaded campaign in place: no weekday limit, and an end 23 hours and 15 minutes
    /// from now. An unknown id throws.
    /// </summary>
    public static CampaignConfig EndingSoon(string id)
    {
        var campaign = CampaignsController.Instance.CampaignsCollection.GetCampaignById(id)!;
        (campaign.ActiveDaysOfWeek, campaign.IgnoreEndTime) = ([], false);
        campaign.EndTime = new() { Date = ServerTimeUtil.GetServerTime().AddHours(23.25) };
        return campaign;
    }

    private static CampaignOfferBase Show(string id, string? popup = null)
    {
        var campaign = EndingSoon(id);
        var variant = campaign.CampaignVariants[0];
        // Without a popup name the variant keeps its own prefab; a given name is written into the
        // variant.
        variant.PopupPrefabResource = popup ?? variant.PopupPrefabResource;
        PopupManager.Instance!.DismissAllPopups();
        return PopupManager.Instance.ShowCampaignPopup(campaign, variant, CampaignAnalyticsParameters.ShowReason.Manual);
    }
}
