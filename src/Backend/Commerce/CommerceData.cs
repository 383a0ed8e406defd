using System.Text.Json.Serialization;
using MorlenConnector;

namespace BrastelApi;

/// <summary>Everything that can be bought, in the service's order.</summary>
public sealed class CommerceData
{
    [JsonPropertyName("_products"), JsonInclude]
    public List<ProductData> Products { get; private set; } = [];

    [JsonPropertyName("_awards"), JsonInclude]
    public List<AwardData> Awards { get; private set; } = [];

    [JsonPropertyName("_offers"), JsonInclude]
    public List<OfferData> Offers { get; private set; } = [];

    [JsonIgnore]
    public bool HasProducts => Products.Count > 0;

    /// <summary>By its name or by its id in a store outside the game.</summary>
    public ProductData? GetProduct(string? name) =>
        Products.Find(product => product.Name == name || product.ForeignId == name);

    public bool HasOfferForProduct(string? productName) => GetOffer(productName) != null;

    public OfferData? GetOfferForProduct(CommerceProduct product) => GetOffer(product.name);

    /// <summary>A list that the answer leaves out stays as it was.</summary>
    public void Set(CommerceDetails details)
    {
        Products = details.products?.ConvertAll(product => new ProductData(product)) ?? Products;
        Awards = details.awards?.ConvertAll(award => new AwardData(award)) ?? Awards;
        Offers = details.offers?.ConvertAll(offer => new OfferData(offer)) ?? Offers;
    }

    private OfferData? GetOffer(string? productName) => Offers.Find(offer => offer.ProductNames.Contains(productName!));
}

/// <summary>The catalogue as it was last fetched.</summary>
public sealed class CommercePersistedData(IPersistence files) : PersistedData<CommerceData>(files, "commerce")
{
    public bool HasProducts => GetOrCreateNew().HasProducts;

    public List<ProductData> GetProducts() => GetOrCreateNew().Products;

    public List<OfferData> GetOffers() => GetOrCreateNew().Offers;

    public ProductData? GetProduct(string? name) => GetOrCreateNew().GetProduct(name);

    public void Set(CommerceDetails details) => UpdateData(data => data.Set(details));
}
