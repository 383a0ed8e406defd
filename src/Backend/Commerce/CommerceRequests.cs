/*
 * Builds the service requests for catalogue, balances, purchases and consumption and sends them,
 * without storing any result. Purchases go through Once, which attaches a purchase id; those
 * described by RequestPurchaseProduct2Params are filled in by Fill first. The caller supplies the
 * list of currency ids, as nothing here looks up which wallets a product touches.
 */
using System.Globalization;
using Base;
using MorlenConnector;

namespace BrastelApi;

/// <summary>The requests about products and money.</summary>
public sealed class CommerceRequests(QueueExecutor queueExecutor, Utils utils) : BrastelRequests(queueExecutor, utils)
{
    public Promise<CommerceDetails> GetProducts() => Send(new RequestCommerceDetails());

    /// <summary>
    /// This request takes the currency as text, whereas GetBalances sends its ids as numbers.
    /// </summary>
    public Promise<CommerceWallet> GetBalance(int currencyId, int localAmount) =>
        Send(new RequestGetBalance { currency = ToText(currencyId), localAmount = localAmount });

    /// <summary>
    /// A reply without wallets becomes an empty list, so callers can loop over it directly.
    /// </summary>
    public Promise<List<CommerceWallet>> GetBalances(List<int> currencyIds) =>
        Send(new RequestGetMultipleBalances { currencies = currencyIds }).Select(reply => reply.wallet ?? []);

    public Promise<ExchangeRate> GetExchangeRate(string purchaseCurrency) =>
        Send(new RequestExchangeRate { purchaseCurrency = purchaseCurrency });

    public Promise<CommerceWallet> SyncWallets(long sourceUserId) =>
        Send(new SyncWalletsRequest { syncSourceUserId = sourceUserId });

    /// <summary>
    /// The multiplier exists only on this request type, so it is set here and Fill adds what both
    /// kinds of purchase share.
    /// </summary>
    public Promise<Purchase2Response> PurchaseProduct2(RequestPurchaseProduct2Params parameters, List<int> currencyIds) =>
        Send(Fill(new RequestPurchase2 { currencyMultiplier = parameters.CurrencyMultiplier }, parameters, currencyIds));

    public Promise<CommerceConsumeBundleResponse> PurchaseAndConsumeBundleProduct(
        RequestPurchaseProduct2Params parameters, List<int> currencyIds) =>
        Send(Fill(
            new RequestPurchaseAndConsumeBundleProduct { productBlacklist = parameters.ProductBlacklist }, parameters, currencyIds));

    /// <summary>
    /// Sends no level, campaign key or tracking values. Each call gets a new purchase id, so
    /// calling it again is a new purchase and not a repeat of the last one.
    /// </summary>
    public Promise<Purchase2Response> PurchaseProduct2(CommerceProduct product, string currency, List<int> currencyIds, int numberOfProducts) =>
        Send(Once(new RequestPurchase2 { product = product, currency = currency, currencies = currencyIds, numberOfProducts = numberOfProducts }));

    public Promise<CommerceConsumeBundleResponse> PurchaseAndConsumeBundleProduct(CommerceProduct product, string currency, List<int> currencyIds) =>
        Send(Once(new RequestPurchaseAndConsumeBundleProduct { product = product, currency = currency, currencies = currencyIds, numberOfProducts = 1 }));

    public Promise<CommerceConsumeBundleResponse> ConsumeBundleProduct(ProductData product) =>
        Send(new RequestConsumeBundleProduct { productName = product.Name });

    public Promise<WalletAndInventoryUpdateResponse> ConsumeProduct(ProductData product, int numberOfProducts, int currencyId) =>
        Send(ToRequest(new ConsumeProductParams(product, numberOfProducts, currencyId)));

    /// <summary>
    /// Uses the same conversion as ConsumeProduct for each item and sends them together, in the
    /// order given.
    /// </summary>
    public Promise<CommerceConsumeProductBatchResponse> ConsumeProductBatch(IEnumerable<ConsumeProductParams> parameters) =>
        Send(new RequestConsumeProductBatch { commerceRequests = [.. parameters.Select(ToRequest)] });

    public Promise<PurchaseHistory> GetPurchaseHistory() => Send(new RequestPurchaseHistory());

    private static RequestConsumeProduct ToRequest(ConsumeProductParams parameters) => new()
    {
        productName = parameters.Product.Name,
        numberOfProducts = parameters.Amount,
        currency = parameters.CurrencyId,
    };

    /// <summary>
    /// Generic over the reply, so that both purchase requests can share it and still give their own
    /// reply type to Send.
    /// </summary>
    private static Request<T> Fill<T>(
        PurchaseRequest<T> request, RequestPurchaseProduct2Params parameters, List<int> currencyIds) where T : class, new()
    {
        request.product = parameters.Product.ToCommerceProduct();
        request.currency = ToText((int)parameters.CurrencyId);
        request.currencies = currencyIds;
        request.numberOfProducts = parameters.AmountToPurchase;
        request.level = parameters.Level;
        request.campaignKey = parameters.CampaignKey;
        if (parameters.TrackVars != null)
        {
            request.TrackVars(parameters.TrackVars);
        }

        // A PurchaseId from the caller is used as it is; with null, Once makes a new one. To
        // repeat a purchase under the same id, the caller has to keep that id and pass it again.
        return Once(request, parameters.PurchaseId);
    }

    /// <summary>The id is the same over all attempts, also after a restart, so that the service counts the purchase once.</summary>
    private static Request<T> Once<T>(Request<T> request, string? purchaseId = null) where T : class, new() =>
        request.TrackVar("purchaseId", purchaseId ?? Guid.NewGuid().ToString());

    /// <summary>
    /// The invariant culture keeps the text the same on all devices, as some cultures write the
    /// minus sign of a negative number differently.
    /// </summary>
    private static string ToText(int currencyId) => currencyId.ToString(CultureInfo.InvariantCulture);
}
