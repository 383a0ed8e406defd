using Global;

namespace Journeys;

/// <summary>What a player does with shops and offers.</summary>
public static class Shopper
{
    public static void OpenShop(this Player player)
    {
        player.Tap("areaShopTab");
        player.Until("the shop is open", () => player.Sees("ShopList/GemPack1") != null);
        player.Wait(0.5f);
    }

    /// <summary>Says yes on the store's sheet, and waits until that has left.</summary>
    public static void BuyInStore(this Player player)
    {
        player.Wait(0.4f);
        player.Tap("PracticeStore/Buy");
        player.Until("the store's sheet has left", () => player.Sees("PracticeStore") == null);
    }

    /// <summary>Comes home as from a match: offers never pop up on the first arrival.</summary>
    public static void ComeHomeAgain(this Player player)
    {
        player.Enter();
        GameModel.getInstance().FreshStart = false;
        player.Stage.Scenes.Load(SceneNames.Home);
        player.Wait(0.2f);
        player.Until("the offers had their turn", () => CampaignsController.Instance.ReadyForPopupsTriggered);
    }

    /// <summary>Leaves only these campaigns in the service's settings, for every level and day.</summary>
    public static void RunOnly(this Table table, params string[] ids) => table.EditSetting("Campaigns", settings =>
    {
        foreach (var campaign in settings["CampaignList"]!.AsArray())
        {
            campaign!["Enabled"] = ids.Any(id => $"{campaign["Id"]}".StartsWith(id, StringComparison.Ordinal));
            campaign["MinLevel"] = 0;
            campaign.AsObject().Remove("ActiveDaysOfWeek");
        }
    });

    /// <summary>Escape takes whatever a popup hands over.</summary>
    public static void CollectUntil(this Player player, string what, Func<bool> isSo) =>
        player.CloseAllUntil(what, isSo, spared: PopupTypes.CampaignPopup);
}
