using BrastelApi;

/// <summary>A pack or chest that the shop sells; the setting "ShopItems" is a list of them.</summary>
public sealed class ShopItem
{
    public EventReward? SaleItem { get; set; }

    public BrastelConfig.CurrencyId PurchaseCurrency { get; set; }

    public int Cost { get; set; }

    /// <summary>The pack holds cards of a running journey's set.</summary>
    public bool DynamicSets { get; set; }
}
