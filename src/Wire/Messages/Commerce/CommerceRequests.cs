/*
 * Describes the calls a client makes about products, wallets and purchases. The type argument of
 * each base class is the reply that the call gets, and the API attribute gives its path and its
 * queue. Every one names the queue "commerce", even the purchase history, whose path lies under
 * crosspromo. Only the plain purchase and the wallet sync are marked persisted. The two ways of
 * buying take their common fields from PurchaseRequest<T>, so a field added there goes out with
 * both.
 */
namespace MorlenConnector;

[API("commerce/readDetails", queueId = "commerce", description = "Gets the available products from the server.")]
public sealed class RequestCommerceDetails : Request<CommerceDetails>
{
    public string? currency { get; set; }
}

/// <summary>
/// A plain Request, not a CacheableRequest: the copy that the client holds is reported for the
/// product list alone, through productListCacheEntry, and not for the reply as a whole.
/// </summary>
[API("commerce/cacheableReadDetails", queueId = "commerce",
    description = "Gets the available products from the server.")]
public sealed class RequestCacheableCommerceDetails : Request<CachableCommerceDetails>
{
    public string? currency { get; set; }

    public string? productListGroupName { get; set; }

    /// <summary>Says which copy of the product list the client holds.</summary>
    public CacheableRequest<CommerceListProductsResponse>? productListCacheEntry { get; set; }
}

/// <summary>
/// Its base is the very type of productListCacheEntry in RequestCacheableCommerceDetails, so an
/// instance can be sent by itself or inside that request.
/// </summary>
[API("commerce/cacheableListProducts", queueId = "commerce",
    description = "Gets the available products from the server.")]
public sealed class RequestCacheableListProducts : CacheableRequest<CommerceListProductsResponse>
{
    public string? productListGroupName { get; set; }
}

[API("commerce/getBalance", queueId = "commerce",
    description = "Get the logged in user's wallet for the chosen currency.")]
public sealed class RequestGetBalance : Request<CommerceWallet>
{
    /// <summary>The currency's number.</summary>
    public string? currency { get; set; }

    /// <summary>What the client believes; information only.</summary>
    public int localAmount { get; set; }
}

[API("commerce/getMultipleBalances", queueId = "commerce",
    description = "Get multiple wallets for the  logged in user.")]
public sealed class RequestGetMultipleBalances : Request<GetMultipleBalancesResponse>
{
    /// <summary>
    /// Numbers here, while RequestGetBalance takes its one currency as text.
    /// CommerceWallet.currency is a number too, so the wallets in the reply can be matched to this
    /// list without parsing.
    /// </summary>
    public List<int>? currencies { get; set; }
}

[API("commerce/exchangeRate", queueId = "commerce", description = "returns exchange rate for currency")]
public sealed class RequestExchangeRate : Request<ExchangeRate>
{
    public string? purchaseCurrency { get; set; }
}

[API("commerce/consumeProduct", queueId = "commerce",
    description = "Consumed a product that the user owns. "
        + "If the product have a sell price it can be requested to be consumed for currency")]
public sealed class RequestConsumeProduct : Request<WalletAndInventoryUpdateResponse>
{
    public string? productName { get; set; }

    /// <summary>
    /// Starts at 0, so consuming a single product still takes an explicit 1.
    /// </summary>
    public int numberOfProducts { get; set; }

    /// <summary>What to be paid out in, when the product can be sold.</summary>
    public int currency { get; set; }
}

/// <summary>
/// An error does not mean that nothing happened: of three entries the first may have been consumed
/// before the second failed, and sending the same list again could consume the first twice. The
/// reply type has unsuccessfulCommerceRequests to name the products that failed.
/// </summary>
[API("commerce/consumeProductBatch", queueId = "commerce",
    description = "Sends multiple consumeProduct request at once. THIS REQUEST DOES NOT GUARANTEE THAT THE REQUEST IS "
        + "TRANSACTIONAL.IF ONE REQUEST FAILS (THIS REQUEST WILL RETURN ERROR) THEN SOME REQUEST MIGHT HAVE BEEN "
        + "EXECUTED WHILE SOME HAVE NOT.")]
public sealed class RequestConsumeProductBatch : Request<CommerceConsumeProductBatchResponse>
{
    public List<RequestConsumeProduct>? commerceRequests { get; set; }
}

[API("commerce/consumeBundleProduct", queueId = "commerce",
    description = "Consumed a bundle product that the user owns.")]
public sealed class RequestConsumeBundleProduct : Request<CommerceConsumeBundleResponse>
{
    public string? productName { get; set; }

    /// <summary>Products that the opening must not award.</summary>
    public List<string>? productBlacklist { get; set; }
}

/// <summary>What both ways of buying say.</summary>
public abstract class PurchaseRequest<T> : Request<T> where T : class, new()
{
    public CommerceProduct? product { get; set; }

    /// <summary>The number of the currency paid with.</summary>
    public string? currency { get; set; }

    /// <summary>
    /// Starts at 0, not 1, when the caller leaves it alone.
    /// </summary>
    public float currencyMultiplier { get; set; }

    /// <summary>The currencies whose wallets the answer is to carry.</summary>
    public List<int>? currencies { get; set; }

    public int level { get; set; }

    public string? purchaseIntent { get; set; }

    /// <summary>The offer in which the product is sold.</summary>
    public string? campaignKey { get; set; }

    public int numberOfProducts { get; set; }
}

/// <summary>
/// Adds no fields to the base; the reply type and the persisted mark are what set it apart. Its
/// reply brings the user and the wallets but has no inventory.
/// </summary>
[API("commerce/purchase2", queueId = "commerce", persisted = true)]
public sealed class RequestPurchase2 : PurchaseRequest<Purchase2Response>;

/// <summary>
/// Does in one call what otherwise takes a purchase and then RequestConsumeBundleProduct, and gets
/// the same reply type as the latter. Unlike RequestPurchase2 it is not marked persisted.
/// </summary>
[API("commerce/purchaseAndConsumeBundleProduct", queueId = "commerce",
    description = "Purchase and consume a bundle product.")]
public sealed class RequestPurchaseAndConsumeBundleProduct : PurchaseRequest<CommerceConsumeBundleResponse>
{
    public List<string>? productBlacklist { get; set; }
}

[API("commerce/syncWallets", queueId = "commerce", persisted = true,
    description = "Moves the wallets of the source user, the device's account, to the logged in user, "
        + "who should be the account with a social login.")]
public sealed class SyncWalletsRequest : Request<CommerceWallet>
{
    /// <summary>
    /// Null says that no source was named, which a plain long could not tell from a user numbered
    /// 0.
    /// </summary>
    public long? syncSourceUserId { get; set; }
}

[API("crosspromo/purchaseHistory", queueId = "commerce", description = "Retrieves purchase history for a player")]
public sealed class RequestPurchaseHistory : Request<PurchaseHistory>;
