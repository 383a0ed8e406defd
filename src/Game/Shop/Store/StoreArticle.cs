using BrastelApi;

/// <summary>A product as the store's sheet shows it.</summary>
/// <param name="Pieces">How many of the picture lie on a heap.</param>
public sealed record StoreArticle(string Name, string Picture, int Pieces = 1)
{
    public static StoreArticle Of(ProductData product, string? title)
    {
        if (title == null && product.WalletData is { } deposit && Purse.Of(deposit.CurrencyId) is { } purse)
        {
            return new(RewardWords.Of(new EventReward(purse.Currency, (int)deposit.Amount)), purse.Picture, Pieces: 3);
        }

        return PracticeStore.IsAdFree(product)
            ? new(Texts.Get("shop_ad_free", (int)ShopProductConfig.Of(product).AdFreeDays), "objects/television")
            : new(string.IsNullOrEmpty(title) ? Texts.Get("shop_special_offer") : title, "objects/wrapped-gift");
    }
}
