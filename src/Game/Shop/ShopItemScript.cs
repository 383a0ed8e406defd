/*
 * Fills one row of the gem list from a product and sends its button's clicks to the store.
 */
using BrastelApi;

/// <summary>One pack of gems in the shop's list.</summary>
public sealed class ShopItemScript : SceneComponent
{
    public required Text Description { get; init; }

    public required Button BuyButton { get; init; }

    public required Chip Badge { get; init; }

    public decimal Price { get; private set; }

    /// <summary>
    /// Call it once for each row, as every call adds another click handler. The product needs an
    /// entry in the store, which all of GemPacks have.
    /// </summary>
    public void Setup(ProductData product, string fromLocation)
    {
        var (config, entry) = (ShopProductConfig.Of(product), PracticeStore.EntryOf(product)!);
        Log.Info("PRODUCT FOUND: " + config.ShopName);
        // A description that is a whole number is formatted like one, other text stays as it is,
        // and without any the gem amount is used.
        Description.Content = long.TryParse(config.ShopDescription ?? $"{product.WalletData?.Amount}", out var amount)
            ? Texts.Number(amount)
            : config.ShopDescription ?? "";
        (Price, BuyButton.Label) = (entry.Price, entry.PriceText);
        Badge.Text.Key = product.Name switch
        {
            "qx_gem_pack_3" => "shop_most_popular",
            "qx_gem_pack_5" => "shop_best_value",
            _ => null,
        };
        Badge.Object.Active = Badge.Text.Key != null;
        BuyButton.Clicked += () => PracticeStore.Instance.Buy(product, fromLocation);
    }
}
