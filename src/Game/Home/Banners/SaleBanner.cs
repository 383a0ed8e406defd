/*
 * Fills a card with a gem amount, the usual price and the sale's price, whose store entry a click
 * then buys.
 */
using BrastelApi;

/// <summary>Offers gems for less than they usually cost.</summary>
public sealed class SaleBanner : PricedBanner
{
    public required Text GemAmount { get; init; }

    public required Text OldPrice { get; init; }

    public void Init(ProductData saleProduct, StoreEntry? sale, StoreEntry? fullPrice, bool inCarousel)
    {
        // Rounded to whole gems; without wallet data the text is empty.
        GemAmount.Content = $"{saleProduct.WalletData?.Amount:F0}";
        OldPrice.Content = fullPrice?.PriceText ?? "";
        ShowPrice(sale);
        Init(inCarousel);
    }
}
