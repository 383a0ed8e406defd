/// <summary>So many of one thing that the player holds outside the wallets.</summary>
public sealed class InventoryCurrencyData(EventCurrencies currency, int amount, string? itemId)
{
    public EventCurrencies Currency { get; set; } = currency;

    public int Amount { get; set; } = amount;

    /// <summary>Which ticket or booster; empty for wildcards.</summary>
    public string ItemId { get; set; } = itemId ?? "";
}
