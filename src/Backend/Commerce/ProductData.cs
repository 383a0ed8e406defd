/*
 * Holds a product in a form that can be stored as JSON, and maps it from and to the service's
 * CommerceProduct. One constructor wraps the nested prices, wallet amount and bundle in their own
 * data classes, and ToCommerceProduct unwraps them again. Both list the members by hand, so a new
 * member has to be added to both or it is lost on the way through.
 */
using System.Text.Json.Serialization;
using MorlenConnector;

namespace BrastelApi;

/// <summary>One thing that can be bought.</summary>
public sealed class ProductData
{
    /// <summary>
    /// Needed by the serializer, which has no CommerceProduct to pass to the other constructor.
    /// </summary>
    public ProductData()
    {
    }

    public ProductData(CommerceProduct product)
    {
        ProductId = product.productId;
        ApplicationId = product.applicationId;
        Type = (ProductType)product.type;
        Name = product.name;
        ForeignId = product.foreignId;
        Config = product.config;
        // A missing amount must stay null, since HasWalletData tells by it whether buying pays
        // into a wallet. The bundle below follows the same rule.
        WalletData = product.walletAmount == null ? null : new PriceData(product.walletAmount);
        BundleData = product.bundleConfig == null ? null : new BundleData(product.bundleConfig);
        // A missing list becomes an empty one, so readers of Prices and SellPrices need no null
        // check.
        Prices = [.. (product.prices ?? []).Select(price => new PriceData(price))];
        SellPrices = [.. (product.sellPrices ?? []).Select(price => new PriceData(price))];
    }

    [JsonPropertyName("_productId"), JsonInclude]
    public long ProductId { get; private set; }

    [JsonPropertyName("_applicationId"), JsonInclude]
    public int ApplicationId { get; private set; }

    [JsonPropertyName("_type"), JsonInclude]
    public ProductType Type { get; private set; }

    /// <summary>One entry for each currency in which it can be bought.</summary>
    [JsonPropertyName("_prices"), JsonInclude]
    public List<PriceData> Prices { get; private set; } = [];

    /// <summary>What consuming it pays out.</summary>
    [JsonPropertyName("_sellPrices"), JsonInclude]
    public List<PriceData> SellPrices { get; private set; } = [];

    /// <summary>Its key in requests, bundles and offers.</summary>
    [JsonPropertyName("_name"), JsonInclude]
    public string? Name { get; private set; }

    /// <summary>Its id in a store outside the game.</summary>
    [JsonPropertyName("_foreignId"), JsonInclude]
    public string? ForeignId { get; private set; }

    /// <summary>What buying it puts into a wallet.</summary>
    [JsonPropertyName("_walletData"), JsonInclude]
    public PriceData? WalletData { get; private set; }

    [JsonPropertyName("_config"), JsonInclude]
    public string? Config { get; private set; }

    [JsonPropertyName("_bundleData"), JsonInclude]
    public BundleData? BundleData { get; private set; }

    [JsonIgnore]
    public bool HasForeignId => !string.IsNullOrEmpty(ForeignId);

    [JsonIgnore]
    public bool HasWalletData => WalletData != null;

    /// <summary>
    /// Null and an empty text both count as no settings; ask this before GetConfig, which reads the
    /// text without checking it.
    /// </summary>
    [JsonIgnore]
    public bool HasConfig => !string.IsNullOrEmpty(Config);

    [JsonIgnore]
    public bool HasBundleData => BundleData != null;

    /// <summary>The game's own settings of this product; there must be some.</summary>
    public T? GetConfig<T>() => WireJson.Read<T>(Config!);

    public CommerceProduct ToCommerceProduct() => new()
    {
        name = Name,
        foreignId = ForeignId,
        productId = ProductId,
        applicationId = ApplicationId,
        type = (int)Type,
        config = Config,
        bundleConfig = BundleData?.ToCommerceBundleConfig(),
        walletAmount = WalletData?.ToCommercePrice(),
        prices = ToCommercePrices(Prices),
        sellPrices = ToCommercePrices(SellPrices),
    };

    /// <summary>
    /// Turns an empty list back into null, the reverse of the constructor. A product that came with
    /// an empty list therefore also leaves with null.
    /// </summary>
    private static List<CommercePrice>? ToCommercePrices(List<PriceData> prices) =>
        prices.Count == 0 ? null : [.. prices.Select(price => price.ToCommercePrice())];
}
