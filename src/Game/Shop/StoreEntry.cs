/// <summary>What the store says of a product that costs money.</summary>
/// <param name="CurrencyCode">As in "EUR".</param>
public sealed record StoreEntry(string StoreId, string PriceText, decimal Price, string CurrencyCode);
