/*
 * Brings the catalogue, wallets, inventory and purchase history up to date from the service and
 * stores them in the persisted data objects it is given. Login asks for products and balances, and
 * TryRefreshData asks again once the balances are old enough. Purchases and consumption send a
 * request, write the wallets and inventory of the reply into the stores, and only then hand a
 * result to the caller. Wallets from the service pass through UpdateLocalWalletData, which also
 * tells the listeners.
 */
using Base;
using MorlenConnector;

namespace BrastelApi;

/// <summary>
/// The player's money and belongings. What the service says replaces what is stored here; nothing else changes it but
/// <see cref="AddToLocalWallet"/> and <see cref="SubtractFromLocalWallet"/>.
/// </summary>
public sealed class CommerceMethods(
    CommercePersistedData commerceData,
    List<WalletPersistedData> walletDatas,
    InventoryPersistedData inventoryData,
    PurchaseHistoryPersistedData purchaseHistoryData) : BrastelMethods<CommerceRequests>
{
    private const string Tag = "Commerce";

    /// <summary>
    /// When the last batch of balances arrived, on the clock's RealTime. Null before the first one
    /// and after a logout, and with FetchWallets off it isn't set.
    /// </summary>
    private double? lastFetched;

    public event Action? OnCommerceDataFirstInitialized;

    public event Action? OnCommerceDataUpdated;

    /// <summary>A wallet was replaced by what the service said.</summary>
    public event Action<BrastelConfig.CurrencyId>? OnWalletDataUpdated;

    /// <summary>The answer to a question for this balance has arrived.</summary>
    public event Action<BrastelConfig.CurrencyId>? OnWalletBalanceFetched;

    public event Action<ProductData>? OnProduct2Purchased;

    public bool FetchProducts { get; init; } = true;

    public bool FetchWallets { get; init; } = true;

    public int CommerceRefreshIntervalMinutes { get; init; } = 30;

    public CommercePersistedData CommerceData => commerceData;

    public InventoryPersistedData InventoryData => inventoryData;

    public PurchaseHistoryPersistedData PurchaseHistoryData => purchaseHistoryData;

    public override void OnLogin(LoginResult loginResult) => RequestServerData();

    public override void OnLogout(bool clearPersistence)
    {
        // Without clearPersistence the stored data stays and can be shown again before the next
        // answers arrive.
        if (clearPersistence)
        {
            inventoryData.ClearMemoryAndFile();
            commerceData.ClearMemoryAndFile();
            walletDatas.ForEach(wallet => wallet.ClearMemoryAndFile());
            purchaseHistoryData.ClearMemoryAndFile();
        }

        lastFetched = null;
    }

    public override void TryRefreshData()
    {
        // lastFetched moves only when an answer arrives, so without the IsAsking check each call
        // made in the meantime would send the requests again.
        if (IsTimeToRefresh() && !QueueExecutor.IsAsking<RequestGetMultipleBalances>())
        {
            RequestServerData();
        }
    }

    /// <summary>
    /// RealTime is in seconds. With 30 minutes, 1800 seconds give 30 &gt; 30, which is false, and
    /// 1860 give 31, which is true. While lastFetched is null the comparison is false, so the first
    /// fetch has to come from RequestServerData.
    /// </summary>
    public bool IsTimeToRefresh() => (Clock.Current.RealTime - lastFetched) / 60 > CommerceRefreshIntervalMinutes;

    public void RequestServerData()
    {
        if (FetchProducts)
        {
            RequestGetProducts();
        }

        if (FetchWallets)
        {
            // Set only on success, so after a failed refresh the data still counts as old and the
            // next TryRefreshData asks again.
            RequestGetAllBalancesBatch().Then(_ => lastFetched = Clock.Current.RealTime);
        }
    }

    /// <summary>
    /// Stores the reply first and then resolves with the stored catalogue, which keeps any list
    /// that the reply left out.
    /// </summary>
    public Promise<CommerceData> RequestGetProducts() =>
        Requests.GetProducts().Then(UpdateLocalCommerceData).Select(_ => commerceData.GetOrCreateNew());

    public void UpdateLocalCommerceData(CommerceDetails details)
    {
        // Must be read before Set, which stores the first catalogue.
        var isFirst = !commerceData.IsSet();
        commerceData.Set(details);
        if (isFirst)
        {
            OnCommerceDataFirstInitialized.Raise("[CommerceMethods] first products");
        }

        OnCommerceDataUpdated.Raise("[CommerceMethods] products");
    }

    /// <summary>The first offer that sells the product.</summary>
    public string? TryGetCampaignKey(CommerceProduct product) =>
        commerceData.GetOrCreateNew().GetOfferForProduct(product)?.CampaignKey;

    /// <summary>Asks for all wallets at once.</summary>
    public Promise<List<WalletData>> RequestGetAllBalancesBatch() =>
        Requests.GetBalances([.. walletDatas.Select(wallet => (int)wallet.GetCurrencyId())])
            .Then(wallets => wallets.ForEach(wallet =>
            {
                // A currency without a local wallet is only logged there. Its fetched event is
                // still raised, but the result below leaves it out.
                UpdateLocalWalletData(wallet);
                OnWalletBalanceFetched.Raise("[CommerceMethods] balance", (BrastelConfig.CurrencyId)wallet.currency);
            }))
            .Select(wallets => wallets
                .Select(wallet => GetPersistedWalletData((BrastelConfig.CurrencyId)wallet.currency)?.GetOrCreateNew())
                .OfType<WalletData>()
                .ToList());

    [Obsolete("Please use the batch version of this method.")]
    public Promise<List<WalletData>> RequestGetAllBalances()
    {
        var each = walletDatas.ConvertAll(wallet => RequestGetBalance(wallet.GetCurrencyId()));
        var all = new Promise<List<WalletData>>();
        // The values are read only once all balances are in, and they come in the order of
        // walletDatas, not of arrival.
        Promise.All(each).Then(() => all.Resolve(each.ConvertAll(balance => balance.Value)), all.Reject);
        return all;
    }

    public void RaiseOnProduct2Purchased(ProductData product) => OnProduct2Purchased.Raise("[CommerceMethods] purchase", product);

    public Promise<WalletData> RequestGetBalance(BrastelConfig.CurrencyId currencyId)
    {
        // Rejects before anything is sent, since there would be nowhere to store the answer.
        if (GetPersistedWalletData(currencyId) is not { } local)
        {
            return Promise<WalletData>.Rejected(new ArgumentException($"There is no wallet for {currencyId}."));
        }

        // The service also gets the balance shown here. The unchecked cast keeps an amount too
        // large for an int from throwing, so the number sent can then differ from the stored one.
        return Requests.GetBalance((int)currencyId, unchecked((int)local.GetAmount()))
            .Then(wallet =>
            {
                UpdateLocalWalletData(wallet);
                // Raised after the wallet has been stored, so listeners can read the new balance.
                OnWalletBalanceFetched.Raise("[CommerceMethods] balance", (BrastelConfig.CurrencyId)local.GetOrCreateNew().Currency);
            })
            .Select(_ => local.GetOrCreateNew());
    }

    public WalletPersistedData? GetPersistedWalletData(BrastelConfig.CurrencyId currencyId) => walletDatas.Get(currencyId);

    public List<WalletPersistedData> GetAllPersistedWalletData() => walletDatas;

    /// <summary>Shows money that the service is about to confirm.</summary>
    public void AddToLocalWallet(BrastelConfig.CurrencyId currencyId, int amount) =>
        GetPersistedWalletData(currencyId)?.AddAmount(amount);

    /// <summary>
    /// Changes only the stored amount, until the next wallet from the service replaces it.
    /// OnWalletDataUpdated isn't raised here, and an unknown currency is ignored.
    /// </summary>
    public void SubtractFromLocalWallet(BrastelConfig.CurrencyId currencyId, int amount) =>
        GetPersistedWalletData(currencyId)?.SubtractAmount(amount);

    public void UpdateLocalWalletData(CommerceWallet wallet)
    {
        var currencyId = (BrastelConfig.CurrencyId)wallet.currency;
        // Returns instead of throwing, so that one unknown currency doesn't stop the other wallets
        // of the same reply.
        if (GetPersistedWalletData(currencyId) is not { } local)
        {
            Utils.LogError(Tag, $"Wallet for currency {wallet.currency} not found!");
            return;
        }

        Utils.Log(Tag, $"Setting wallet: {currencyId}({wallet.currency}) with amount: {wallet.amount}");
        local.Set(wallet);
        OnWalletDataUpdated.Raise("[CommerceMethods] wallet", currencyId);
    }

    public void TryUpdateAllLocalWalletData(List<CommerceWallet>? wallets) => wallets?.ForEach(UpdateLocalWalletData);

    /// <summary>
    /// Null means that the reply says nothing about the inventory, and the stored one stays. An
    /// empty list is passed on as the new inventory.
    /// </summary>
    public void TryUpdateLocalInventoryData(List<Item>? items)
    {
        if (items != null)
        {
            inventoryData.Set(items);
        }
    }

    /// <summary>Moves the wallets of another account of this player to the one that is logged in.</summary>
    public Promise<CommerceWallet> RequestSyncWallets(long sourceUserId) => Requests.SyncWallets(sourceUserId);

    public Promise<ExchangeRate> RequestGetExchangeRate(string purchaseCurrency) => Requests.GetExchangeRate(purchaseCurrency);

    /// <param name="updateAllLocalWallets">False when the caller has changed the wallets itself already.</param>
    public Promise<ProductData> RequestPurchaseProduct2(RequestPurchaseProduct2Params parameters, bool updateAllLocalWallets)
    {
        // Replaces whatever key the caller has set. It is null when no stored offer contains the
        // product.
        parameters.CampaignKey = TryGetCampaignKey(parameters.Product.ToCommerceProduct());
        return Requests.PurchaseProduct2(parameters, GetAllCurrencyIdsFromProduct(parameters.Product))
            .Then(reply =>
            {
                // When false, the wallets in the reply are ignored, but the inventory is still
                // taken over.
                if (updateAllLocalWallets)
                {
                    TryUpdateAllLocalWalletData(reply.wallets);
                }

                TryUpdateLocalInventoryData(reply.user?.inventory);
                // Comes last, so that listeners find wallets and inventory up to date.
                RaiseOnProduct2Purchased(parameters.Product);
            })
            .Select(_ => parameters.Product);
    }

    /// <summary>Buys a bundle and opens it.</summary>
    public Promise<List<AwardedItemData>> RequestPurchaseAndConsumeBundleProduct(RequestPurchaseProduct2Params parameters)
    {
        // The key comes from the stored offers, as in RequestPurchaseProduct2, but this way of
        // buying doesn't raise OnProduct2Purchased.
        parameters.CampaignKey = TryGetCampaignKey(parameters.Product.ToCommerceProduct());
        return Requests.PurchaseAndConsumeBundleProduct(parameters, GetAllCurrencyIdsFromProduct(parameters.Product))
            .Then(Apply)
            .Select(reply => CreateAwardedItems(reply.awardedProducts));
    }

    /// <summary>Opens a bundle that the player owns.</summary>
    public Promise<List<AwardedItemData>> RequestConsumeBundleProduct(ProductData product) =>
        Requests.ConsumeBundleProduct(product).Then(Apply).Select(reply => CreateAwardedItems(reply.awardedProducts));

    /// <summary>
    /// The promise gives back the product that was passed in; what changed is in the wallets and
    /// the inventory, stored before it resolves.
    /// </summary>
    public Promise<ProductData> RequestConsumeProduct(ProductData product, int numberOfProducts, int currencyId) =>
        Requests.ConsumeProduct(product, numberOfProducts, currencyId).Then(Apply).Select(_ => product);

    /// <summary>Some may be consumed and others not; after an error nobody knows until the next balances.</summary>
    public Promise<List<ConsumeProductResult>> RequestConsumeProductBatch(List<ConsumeProductParams> parameters) =>
        Requests.ConsumeProductBatch(parameters)
            .Then(Apply)
            .Select(reply => parameters.ConvertAll(consumed => new ConsumeProductResult(
                consumed.Product, reply.unsuccessfulCommerceRequests?.Contains(consumed.Product.Name!) != true)));

    /// <summary>
    /// A failure is logged and leaves the stored history as it was.
    /// </summary>
    public Promise<PurchaseHistoryData> RequestGetPurchaseHistory() =>
        Requests.GetPurchaseHistory()
            .Then(purchaseHistoryData.Set)
            .Select(_ => purchaseHistoryData.GetOrCreateNew())
            .Catch(error => Utils.LogError(Tag, error));

    /// <summary>The wallets that buying the product can change.</summary>
    public List<int> GetAllCurrencyIdsFromProduct(ProductData product)
    {
        // A bundle pays out through its entries, so each is looked up by name in the stored
        // catalogue. An entry that isn't found gives null, which OfType drops below.
        var deposits = product is { Type: ProductType.Bundle, BundleData: { } bundle }
            ? bundle.Entries.Select(entry => commerceData.GetProduct(entry.ProductName)?.WalletData)
            : [product.WalletData];
        // A bundle that costs 100 of currency 3, with entries paying 50 of currency 5 and 10 of
        // currency 3, gives 3 and 5, if neither is IAP. Amounts of zero are left out, as they
        // change no wallet.
        return
        [
            .. product.Prices.Concat(deposits)
                .OfType<PriceData>()
                .Where(price => price.Amount != 0 && price.CurrencyId != BrastelConfig.CurrencyId.IAP)
                .Select(price => (int)price.CurrencyId)
                .Distinct(),
        ];
    }

    /// <summary>
    /// A null list gives an empty one, so a reply without awards needs no special case in the
    /// callers.
    /// </summary>
    public static List<AwardedItemData> CreateAwardedItems(List<ItemWithProduct>? items) =>
        [.. (items ?? []).Select(item => new AwardedItemData(new ProductData(item.product!), item.count))];

    /// <summary>
    /// Shared by the replies to consuming and to opening bundles. A part that is null leaves the
    /// stored data untouched.
    /// </summary>
    private void Apply(WalletAndInventoryUpdateResponse reply)
    {
        TryUpdateAllLocalWalletData(reply.newBalances);
        TryUpdateLocalInventoryData(reply.newInventory);
    }
}
