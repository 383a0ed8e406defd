/*
 * Answers questions about what is on sale by searching its lists from the start at each call. No
 * index is kept, so changes to the lists show at once. Missing lists count as empty: checks give
 * false and searches give null.
 */
using System.Text.Json.Serialization;

namespace MorlenConnector;

/// <summary>Everything that can be bought.</summary>
public sealed class CommerceDetails : CachedResponse
{
    public List<CommerceProduct>? products { get; set; }

    public List<CommerceAward>? awards { get; set; }

    public List<CommerceProductOffer>? offers { get; set; }

    [JsonIgnore]
    public override object CacheIdentifier => "commerceDetails";

    [JsonIgnore]
    public bool HasProducts => products is { Count: > 0 };

    [JsonIgnore]
    public bool HasOffers => offers is { Count: > 0 };

    [JsonIgnore]
    public bool HasTimeLimitedOffer => offers != null && offers.Exists(offer => offer.HasEndDate);

    public bool HasOfferForProduct(CommerceProduct product) => HasOfferForProduct(product.name);

    public bool HasOfferForProduct(string? productName) => offers != null && offers.Exists(offer => offer.Sells(productName));

    /// <summary>
    /// Takes the first match in list order when several offers sell the product.
    /// </summary>
    public CommerceProductOffer? GetOfferForProduct(CommerceProduct product) =>
        offers?.Find(offer => offer.Sells(product.name));

    public CommerceProductOffer? GetOfferWithCampainKey(string campaignKey) =>
        offers?.Find(offer => offer.campaignKey == campaignKey);

    /// <summary>By its name or by its id in a store outside the game.</summary>
    public CommerceProduct? GetProduct(string name) =>
        products?.Find(product => product.name == name || product.foreignId == name);

    /// <summary>
    /// A product without a bundle or entries yields null here, and comparing with true turns that
    /// into no match.
    /// </summary>
    public bool HasBundleForProduct(CommerceProduct product) =>
        products != null && products.Exists(bundle =>
            bundle.bundleConfig?.bundleEntries?.Exists(entry => entry.productName == product.name) == true);

    /// <summary>
    /// The cast to a nullable date makes Max give null instead of throwing when no offer has an
    /// end. Offers without one are left out, so ends in 2 and 5 days give the later, even beside an
    /// endless offer.
    /// </summary>
    public DateTime? GetFurthestOfferEndDate() =>
        offers?.Where(offer => offer.HasEndDate).Select(offer => (DateTime?)offer.GetEndDate()).Max();
}

public sealed class CommerceAward
{
    public string? awardId { get; set; }

    public CommercePrice? awardPrice { get; set; }

    public string? name { get; set; }
}
