/*
 * Shows an offer's bundle: Init finds the product, picks the display for one or two currencies,
 * applies the offer's configuration and sets the prices. The base class starts the purchase on a
 * click and reports back through Finished. A successful one raises OnProductPurchased and then
 * requests the products again.
 */
using System.Globalization;
using BrastelApi;
using MorlenConnector;

/// <summary>Offers a bundle of one or two currencies at half its price, dressed as the offer asks.</summary>
public sealed class UpsellBanner : PricedBanner
{
    public event Action? OnProductPurchased;

    public required Text Title { get; init; }

    public required Text OldPrice { get; init; }

    public required Picture Bottom { get; init; }

    public required SingleCurrencyDisplay SingleCurrencyDisplay { get; init; }

    public required DualCurrencyDisplay DualCurrencyDisplay { get; init; }

    public required IReadOnlyList<Theme> Themes { get; init; }

    /// <summary>Figures of which the offer chooses by name.</summary>
    public required IReadOnlyList<SceneObject> Tobiros { get; init; }

    /// <summary>As the first country that has this money writes it.</summary>
    public static string FormatCurrency(decimal amount, string currencyCode)
    {
        // The empty name is skipped because RegionInfo does not accept the invariant culture. A
        // code that no culture has falls back to a bare number: 4.5 becomes "4.50".
        var culture = CultureInfo.GetCultures(CultureTypes.SpecificCultures).FirstOrDefault(known =>
            known.Name != ""
            && string.Equals(new RegionInfo(known.Name).ISOCurrencySymbol, currencyCode, StringComparison.OrdinalIgnoreCase));
        return culture == null ? amount.ToString("0.00", CultureInfo.InvariantCulture) : amount.ToString("C", culture);
    }

    /// <param name="findInStore">Gives the store's entry for an id.</param>
    public void Init(OfferData offer, IReadOnlyList<ProductData>? products, Func<string, StoreEntry?> findInStore)
    {
        // The first product name must lead to a bundle with at least one entry; anything else is
        // logged and leaves the card untouched.
        if (Named(offer.ProductNames.FirstOrDefault()) is not { BundleData.Entries: [var first, ..] entries } product)
        {
            Log.Error("Upsell offer must be a bundle with products!");
            return;
        }

        SingleCurrencyDisplay.Object.Active = entries.Count == 1;
        DualCurrencyDisplay.Object.Active = entries.Count > 1;
        // Of three or more entries, the first two are shown.
        if (entries is [_, var second, ..])
        {
            // The setter passed here belongs to the display in use, so the theme colours only that
            // one.
            InitFromConfig(offer.Config, DualCurrencyDisplay.SetColor);
            DualCurrencyDisplay.SetPriceData(
                Named(first.ProductName)?.WalletData, first.Amount, Named(second.ProductName)?.WalletData, second.Amount);
        }
        else
        {
            InitFromConfig(offer.Config, SingleCurrencyDisplay.SetColor);
            SingleCurrencyDisplay.SetPriceData(Named(first.ProductName)?.WalletData, first.Amount);
        }

        ShowPrice(findInStore((product.HasForeignId ? product.ForeignId : product.Name) ?? ""));
        // The old price is twice the current one, so 4.99 gives 9.98. It is empty when the store
        // has no entry.
        OldPrice.Content = IAPProduct == null ? ""
            : IAPProduct.CurrencyCode == PracticeStore.CurrencyCode ? PracticeStore.PriceText(2 * IAPProduct.Price)
            : FormatCurrency(2 * IAPProduct.Price, IAPProduct.CurrencyCode);
        // Outside the carousel, clicks send no banner analytics and the purchase is started as
        // coming from "Shop".
        Init(inCarousel: false);

        ProductData? Named(string? name) => products?.FirstOrDefault(known => known.Name == name);
    }

    public void PurchaseCallback(string storeId)
    {
        OnProductPurchased.Raise("[UpsellBanner] bought");
        Brastel.Instance?.Get<CommerceMethods>()?.RequestGetProducts();
    }

    protected override void Finished(bool isBought)
    {
        if (isBought)
        {
            PurchaseCallback(IAPProduct!.StoreId);
        }
    }

    /// <summary>
    /// Each part of the configuration is optional: a theme that is missing or unknown, or a blank
    /// title or figure, keeps what the look has set.
    /// </summary>
    private void InitFromConfig(string? configuration, Action<SKColor> colourDisplay)
    {
        if (string.IsNullOrEmpty(configuration) || WireJson.Read<UpsellConfig>(configuration) is not { } config)
        {
            return;
        }

        if (Themes.FirstOrDefault(known => known.Name == config.Theme) is { } theme)
        {
            Bottom.Name = theme.Sprite;
            colourDisplay(theme.Colour);
        }

        if (!string.IsNullOrWhiteSpace(config.Title))
        {
            Title.Key = config.Title;
        }

        // With a name given, only the figure that bears it stays active; a blank name skips the
        // loop.
        foreach (var figure in string.IsNullOrWhiteSpace(config.Tobiro) ? [] : Tobiros)
        {
            figure.Active = figure.Name == config.Tobiro;
        }
    }

    public sealed record Theme(string Name, SKColor Colour, string Sprite);

    private sealed record UpsellConfig(string? Theme, string? Title, string? Tobiro);
}
