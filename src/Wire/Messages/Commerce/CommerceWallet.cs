/*
 * Holds one currency's balance as the service reports it, and names the key under which a cache
 * keeps it, one key for each currency.
 */
using System.Globalization;
using System.Text.Json.Serialization;

namespace MorlenConnector;

/// <summary>The balance of one currency.</summary>
public sealed class CommerceWallet : CachedResponse
{
    public long userId { get; set; }

    public int applicationId { get; set; }

    public int currency { get; set; }

    public long amount { get; set; }

    public long autoRefillTimestamp { get; set; }

    /// <summary>
    /// Currency 3 gives "CommerceWallet_3". The user is not part of the key, so wallets of two
    /// users in the same currency share it. The invariant culture keeps the key the same whatever
    /// the device's language settings.
    /// </summary>
    [JsonIgnore]
    public override object CacheIdentifier => "CommerceWallet_" + currency.ToString(CultureInfo.InvariantCulture);

    public override string ToString() =>
        $"[CommerceWallet: userId={userId}, applicationId={applicationId}, currency={currency}, amount={amount}, "
        + $"autoRefillTimestamp={autoRefillTimestamp}, CacheIdentifier={CacheIdentifier}]";
}

public sealed class GetMultipleBalancesResponse : Response
{
    public List<CommerceWallet>? wallet { get; set; }
}
