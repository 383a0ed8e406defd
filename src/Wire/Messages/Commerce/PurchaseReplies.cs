/*
 * Carries what the service answers to purchases, consumption, exchange rates and the purchase
 * history. Replies that change what a player owns build on WalletAndInventoryUpdateResponse, so
 * one handler can take the inventory and balances from any of them and then look at the extra
 * fields of the derived type. Purchase2Response stands apart from that base and brings the user
 * and wallets instead.
 */
using System.Text.Json.Serialization;

namespace MorlenConnector;

public sealed class ExchangeRate : Response
{
    public float rate { get; set; }
}

public class WalletAndInventoryUpdateResponse : Response
{
    /// <summary>The whole inventory after the change.</summary>
    public List<Item>? newInventory { get; set; } = [];

    /// <summary>
    /// Unlike newInventory this starts as null, so a reply without balances has to be checked for
    /// before looping.
    /// </summary>
    public List<CommerceWallet>? newBalances { get; set; }
}

/// <summary>
/// Answers both RequestConsumeBundleProduct and RequestPurchaseAndConsumeBundleProduct.
/// </summary>
public sealed class CommerceConsumeBundleResponse : WalletAndInventoryUpdateResponse
{
    public List<ItemWithProduct>? awardedProducts { get; set; }
}

public sealed class ItemWithProduct
{
    public CommerceProduct? product { get; set; }

    public int count { get; set; }

    public CommerceProduct? parent { get; set; }
}

public sealed class CommerceConsumeProductBatchResponse : WalletAndInventoryUpdateResponse
{
    /// <summary>The names of the products that could not be consumed.</summary>
    public List<string>? unsuccessfulCommerceRequests { get; set; }
}

public sealed class Purchase2Response : Response
{
    public SessionUser? user { get; set; }

    public List<CommerceWallet>? wallets { get; set; }
}

public sealed class PurchaseHistory : Response
{
    [JsonPropertyName("organicUser")]
    public bool IsOrganicUser { get; set; }

    [JsonPropertyName("historicUserPurchases")]
    public List<PurchaseData>? HistoricPurchases { get; set; }

    /// <summary>
    /// False for a missing list as well as for an empty one; when true, HistoricPurchases can be
    /// read without a null check.
    /// </summary>
    [JsonIgnore]
    public bool HasHistoricPurchases => HistoricPurchases is { Count: > 0 };
}

public sealed class PurchaseData
{
    [JsonPropertyName("productName")]
    public string? ProductName { get; set; }

    [JsonPropertyName("noOfProductPurchases")]
    public int NumProductPurchases { get; set; }
}
