/*
 * Turns an award from the service into a form that can be stored as JSON under fixed property
 * names and read back through the private setters.
 */
using System.Text.Json.Serialization;
using MorlenConnector;

namespace BrastelApi;

public sealed class AwardData
{
    /// <summary>
    /// JsonSerializer uses this constructor when it reads stored data.
    /// </summary>
    public AwardData()
    {
    }

    public AwardData(CommerceAward award)
    {
        AwardId = award.awardId;
        AwardPrice = award.awardPrice == null ? null : new PriceData(award.awardPrice);
        Name = award.name;
    }

    [JsonPropertyName("_awardId"), JsonInclude]
    public string? AwardId { get; private set; }

    /// <summary>What it grants.</summary>
    [JsonPropertyName("_awardPrice"), JsonInclude]
    public PriceData? AwardPrice { get; private set; }

    [JsonPropertyName("_name"), JsonInclude]
    public string? Name { get; private set; }
}
