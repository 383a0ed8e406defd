/*
 * Lets a mini-game spend gems without knowing the game's own money classes. CoreServicesFacade
 * looks the resource type up in a fixed table, checks the balance that the storage reads from
 * Purse, and buys the product named by the resource through MoneyManager.
 */
using Game.Systems.CoreServices;

namespace RuruVeze;

public static class ResourceType
{
    public static IResourceType BoosterCurrency { get; } = new ResourceTypeBase("BoosterCurrency");
}

public sealed record BoosterCurrency() : Resource(ResourceType.BoosterCurrency, "spend_one_gem");

public sealed class BoosterCurrencyStorage : ResourceStorage
{
    public override long AvailableAmount => Purse.Gems.Amount;
}

/// <summary>The tile-match game knows one resource, which is paid in gems.</summary>
public sealed class CoreServicesFacade : ICoreServicesFacade
{
    /// <summary>
    /// Keys compare by name, so another ResourceTypeBase called BoosterCurrency finds the same
    /// entry. Any other name makes the lookups below throw KeyNotFoundException.
    /// </summary>
    private readonly Dictionary<IResourceType, (Resource Resource, ResourceStorage Storage)> known = new()
    {
        [ResourceType.BoosterCurrency] = (new BoosterCurrency(), new BoosterCurrencyStorage()),
    };

    public Resource GetResource(IResourceType type) => known[type].Resource;

    public ResourceStorage GetResourceStorage(IResourceType type) => known[type].Storage;

    /// <summary>False, with nothing spent, when the player has too little or the service sells no such thing.</summary>
    public bool PurchaseResource(IResourceType type, int amountToPurchase, bool showSpinner, string fromLocation, bool trackPurchase)
    {
        var money = MoneyManager.getInstance();
        // One unit counts as one gem: with 5 gems, an amount of 6 ends here before a product is
        // looked up.
        if (GetResourceStorage(type).AvailableAmount < amountToPurchase || money.FindProduct(GetResource(type).Name) is not { } product)
        {
            return false;
        }

        var linkID = trackPurchase ? AnalyticsInterface.GetNewLinkID() : null;
        money.PurchaseProduct(true, product, null, null, amountToPurchase, showSpinner, fromLocation, linkID);
        RewardManager.Instance.TriggerRewardUiUpdate();
        return true;
    }
}
