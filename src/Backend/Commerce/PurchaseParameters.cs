using MorlenConnector;

namespace BrastelApi;

/// <summary>What to buy, and with what.</summary>
public sealed class RequestPurchaseProduct2Params
{
    public required ProductData Product { get; init; }

    public BrastelConfig.CurrencyId CurrencyId { get; init; }

    /// <summary>Set by the module: the offer that sells the product.</summary>
    public string? CampaignKey { get; set; }

    public int AmountToPurchase { get; init; } = 1;

    public float CurrencyMultiplier { get; init; } = 1;

    /// <summary>The player's level.</summary>
    public int Level { get; init; }

    /// <summary>What a bundle opened by the purchase must not award.</summary>
    public List<string>? ProductBlacklist { get; init; }

    public TrackVars? TrackVars { get; init; }

    /// <summary>For callers that ask again themselves: the service counts each id once.</summary>
    public string? PurchaseId { get; init; }
}

/// <param name="CurrencyId">What to be paid out in, when the product can be sold.</param>
public readonly record struct ConsumeProductParams(ProductData Product, int Amount, int CurrencyId);

public readonly record struct ConsumeProductResult(ProductData Product, bool Success);

/// <summary>What the opening of a bundle gave.</summary>
public sealed record AwardedItemData(ProductData ProductData, int Count);
