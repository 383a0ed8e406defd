using System.Text.Json.Serialization;

namespace MorlenConnector;

public sealed class CommerceProduct : Response
{
    public long productId { get; set; }

    public int applicationId { get; set; }

    public int type { get; set; }

    /// <summary>One entry a currency in which it can be bought.</summary>
    public List<CommercePrice>? prices { get; set; }

    /// <summary>What consuming it pays out.</summary>
    public List<CommercePrice>? sellPrices { get; set; }

    public string? name { get; set; }

    /// <summary>Its id in a store outside the game.</summary>
    public string? foreignId { get; set; }

    /// <summary>What a purchase puts into a wallet.</summary>
    public CommercePrice? walletAmount { get; set; }

    /// <summary>JSON text for the game.</summary>
    public string? config { get; set; }

    public CommerceBundleConfig? bundleConfig { get; set; }

    [JsonIgnore]
    public bool IsBundle => bundleConfig != null;

    [JsonIgnore]
    public bool HasAmount => walletAmount != null;

    [JsonIgnore]
    public long Amount => walletAmount!.amount;

    [JsonIgnore]
    public bool HasForeignId => !string.IsNullOrEmpty(foreignId);

    [JsonIgnore]
    public bool HasConfig => !string.IsNullOrEmpty(config);

    [JsonIgnore]
    public bool IsOneTimePurchase => type == 1;

    [JsonIgnore]
    public bool IsSubscription => type == 8;

    public T? GetConfig<T>() => WireJson.Read<T>(config!);
}

public sealed class CommercePrice
{
    public int currency { get; set; }

    public long amount { get; set; }
}

/// <summary>What comes out when the product is opened.</summary>
public sealed class CommerceBundleConfig
{
    public int numberOfEntriesToPick { get; set; }

    public bool allowDuplicates { get; set; }

    public List<CommerceBundleConfigEntry>? bundleEntries { get; set; }
}

public sealed class CommerceBundleConfigEntry
{
    public string? productName { get; set; }

    public int amount { get; set; }
}
