namespace Global;

/// <summary>Days without adverts that come with a product, by its id in the store.</summary>
public sealed class AdFreeAfterPurchase
{
    public Dictionary<string, float>? ProductAdFreeLength { get; set; } = [];
}

/// <summary>What the shop shows when it comes as a popup.</summary>
public sealed record MiniShopSettings(bool ShowUpsellOffer = false, bool ShowStarterPackOffer = false);

/// <summary>Names the service's offer that the mini shop shows first.</summary>
public sealed record MyUpsellOffer(string? CampaignName = null);
