using System.Text.Json.Serialization;
using MorlenConnector;

namespace BrastelApi;

/// <summary>Products that a campaign sells, for a while or in a limited number.</summary>
public sealed class OfferData
{
    public OfferData()
    {
    }

    public OfferData(CommerceProductOffer offer)
    {
        CampaignKey = offer.campaignKey;
        ProductNames = [.. offer.productNames ?? []];
        AvailableItems = offer.availableItems;
        OfferEnds = offer.offerEnds;
        LimitedSupply = offer.limitedSupply;
        Config = offer.config;
    }

    /// <summary>The campaign's name, a colon and a version.</summary>
    [JsonPropertyName("_campaignKey"), JsonInclude]
    public string? CampaignKey { get; private set; }

    [JsonPropertyName("_productNames"), JsonInclude]
    public List<string> ProductNames { get; private set; } = [];

    [JsonPropertyName("_availableItems"), JsonInclude]
    public int AvailableItems { get; private set; }

    /// <summary>Milliseconds since 1970 in UTC; 0 or less when it never ends.</summary>
    [JsonPropertyName("_offerEnds"), JsonInclude]
    public long OfferEnds { get; private set; }

    [JsonPropertyName("_limitedSupply"), JsonInclude]
    public int LimitedSupply { get; private set; }

    [JsonPropertyName("_config"), JsonInclude]
    public string? Config { get; private set; }

    [JsonIgnore]
    public string? CampaignName => string.IsNullOrEmpty(CampaignKey) ? null : CampaignKey.Split(':')[0];

    [JsonIgnore]
    public bool HasEndDate => OfferEnds > 0;

    /// <summary>The end on this device's wall clock.</summary>
    public DateTime GetEndDate() => Utils.ToDateTime(OfferEnds);
}
