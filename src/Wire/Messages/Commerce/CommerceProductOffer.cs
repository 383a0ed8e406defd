using System.Text.Json.Serialization;
using Base;

namespace MorlenConnector;

/// <summary>Products on sale for a while or in a limited number.</summary>
public sealed class CommerceProductOffer
{
    private const int None = -1;

    /// <summary>The campaign's name, a colon and a version.</summary>
    public string? campaignKey { get; set; }

    public List<string>? productNames { get; set; }

    public int availableItems { get; set; }

    /// <summary>Milliseconds since 1970 in UTC; -1 when it never ends.</summary>
    public long offerEnds { get; set; }

    /// <summary>-1 when there is no limit.</summary>
    public int limitedSupply { get; set; }

    /// <summary>JSON text for the game.</summary>
    public string? config { get; set; }

    [JsonIgnore]
    public string? CampaignName => string.IsNullOrEmpty(campaignKey) ? null : GetCampaignKeyNoVersion();

    [JsonIgnore]
    public bool HasAvailableItems => availableItems > 0;

    [JsonIgnore]
    public bool HasLimitedSupply => limitedSupply != None;

    [JsonIgnore]
    public bool HasEndDate => offerEnds != None;

    public string GetCampaignKeyNoVersion() => campaignKey!.Split(':')[0];

    public bool HasOfferForProduct(CommerceProduct product) => Sells(product.name);

    /// <summary>The end on this device's wall clock.</summary>
    public DateTime GetEndDate() => Clock.Current.ToLocal(DateTime.UnixEpoch.AddMilliseconds(offerEnds));

    public override string ToString() =>
        $"[CommerceProductOffer: campaignKey={campaignKey}, productNames={productNames}, "
        + $"availableItems={availableItems}, offerEnds={offerEnds}, limitedSupply={limitedSupply}]";

    internal bool Sells(string? productName) => productNames != null && productNames.Contains(productName!);
}
