/*
 * Converts a price between the service's CommercePrice and a form that can be stored as JSON, with
 * the currency as an enumeration member.
 */
using System.Text.Json.Serialization;
using MorlenConnector;

namespace BrastelApi;

/// <summary>A price, or what a product puts into a wallet.</summary>
public sealed class PriceData
{
    /// <summary>
    /// The serializer uses this constructor and then fills the private setters, which JsonInclude
    /// opens to it.
    /// </summary>
    public PriceData()
    {
    }

    public PriceData(CommercePrice price)
    {
        CurrencyId = (BrastelConfig.CurrencyId)price.currency;
        Amount = price.amount;
    }

    [JsonPropertyName("_currencyId"), JsonInclude]
    public BrastelConfig.CurrencyId CurrencyId { get; private set; }

    [JsonPropertyName("_amount"), JsonInclude]
    public long Amount { get; private set; }

    public CommercePrice ToCommercePrice() => new() { currency = (int)CurrencyId, amount = Amount };
}
