/*
 * Carries the shop's products and offers as two separately cacheable answers and joins them into
 * one CommerceDetails for use.
 */
using System.Text.Json.Serialization;

namespace MorlenConnector;

/// <summary>Products and offers apart, so that the long list of products travels only when it changed.</summary>
public sealed class CachableCommerceDetails : CachedResponse
{
    public CommerceListProductsResponse? products { get; set; }

    public CommerceListOfferProductsResponse? offers { get; set; }

    [JsonIgnore]
    public override object CacheIdentifier => "cachableCommerceDetails";

    /// <summary>
    /// Puts the product list through the cache under its own key and keeps what the cache returns.
    /// Without products it does nothing.
    /// </summary>
    public override void ExtraCache(IResponseCache cache)
    {
        if (products != null)
        {
            products = cache.DoCache<CommerceListProductsResponse>(products);
        }
    }

    /// <summary>
    /// Passes on the same list objects, not copies. Awards stay null, and so does either list whose
    /// part is missing.
    /// </summary>
    public CommerceDetails ToCommerceDetails() => new() { products = products?.products, offers = offers?.offers };
}

public sealed class CommerceListProductsResponse : CachedResponse
{
    public string? groupName { get; set; }

    public List<CommerceProduct>? products { get; set; }

    /// <summary>
    /// Lists of different groups get different keys; those without a group name share one.
    /// </summary>
    [JsonIgnore]
    public override object CacheIdentifier => groupName ?? "";
}

public sealed class CommerceListOfferProductsResponse : CachedResponse
{
    public List<CommerceProductOffer>? offers { get; set; }

    [JsonIgnore]
    public override object CacheIdentifier => "commerceOfferProductsResponse";
}
