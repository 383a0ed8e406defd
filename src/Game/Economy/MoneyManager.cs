using BrastelApi;

namespace Global;

/// <summary>
/// Tickets, gems and coins. A purchase changes the wallet at once; the service confirms it, and its balances win.
/// Screens use the <see cref="Purse"/>.
/// </summary>
public sealed class MoneyManager
{
    public const string SWAP_TILES_PRODUCT_ID = "swap_tiles_level_4";
    public const string SPEND_ONE_GEM_PRODUCT_ID = "spend_one_gem";
    public const string SPEND_ONE_COIN_PRODUCT_ID = "spend_one_dust";
    public const string SPEND_ONE_TICKET_PRODUCT_ID = "spend_one_coin";

    /// <summary>Takes the id that the product has in a store outside the game.</summary>
    public delegate void CallbackDelegate(string? foreignId);

    public static MoneyManager getInstance() => World.Current.Get<MoneyManager>();

    /// <summary>What players call tickets.</summary>
    public WalletPersistedData CoinWalletData => Wallet(BrastelConfig.CurrencyId.Coin);

    /// <summary>What players call gems.</summary>
    public WalletPersistedData DiamondWalletData => Wallet(BrastelConfig.CurrencyId.Gem);

    /// <summary>What players call coins.</summary>
    public WalletPersistedData DustWalletData => Wallet(BrastelConfig.CurrencyId.CustomCurrency1);

    private static CommerceMethods Commerce => Brastel.Instance!.Get<CommerceMethods>()!;

    public List<ProductData> GetProducts() => Commerce.CommerceData.GetProducts();

    public ProductData? FindProduct(string productName) => Commerce.CommerceData.GetProduct(productName);

    /// <summary>Null for money that is kept in no wallet.</summary>
    public WalletPersistedData? GetWalletByCurrencyID(BrastelConfig.CurrencyId id) => id switch
    {
        BrastelConfig.CurrencyId.Gem => DiamondWalletData,
        BrastelConfig.CurrencyId.Coin => CoinWalletData,
        BrastelConfig.CurrencyId.CustomCurrency1 => DustWalletData,
        _ => null,
    };

    /// <summary>What one unit of a product puts into a wallet.</summary>
    public static EventReward GetEventRewardForProductData(ProductData product) =>
        product.WalletData is { } deposit && Purse.Of(deposit.CurrencyId) is { } purse
            ? new EventReward(purse.Currency, (int)deposit.Amount)
            : new EventReward(EventCurrencies.None, 0);

    public string? GetSpendProductStringForBrastelCurrency(BrastelConfig.CurrencyId currency) =>
        Purse.Of(currency) is { } purse ? GetSpendProductStringForEventCurrency(purse.Currency) : null;

    public string? GetSpendProductStringForEventCurrency(EventCurrencies currency) => currency switch
    {
        EventCurrencies.Ticket => SPEND_ONE_TICKET_PRODUCT_ID,
        EventCurrencies.Gem => SPEND_ONE_GEM_PRODUCT_ID,
        EventCurrencies.CraftingDust => SPEND_ONE_COIN_PRODUCT_ID,
        _ => null,
    };

    /// <summary>On this machine only: the service's next balance replaces it.</summary>
    public void AddCurrency(BrastelConfig.CurrencyId currency, long amount) => GetWalletByCurrencyID(currency)?.AddAmount(amount);

    /// <summary>The next change of each wallet refreshes the screens that show what the player owns.</summary>
    public void UpdateUiOnWalletUpdate()
    {
        DiamondWalletData.OnUpdated += DiamondWalletUIUpdate;
        CoinWalletData.OnUpdated += CoinWalletUIUpdate;
        DustWalletData.OnUpdated += DustWalletUIUpdate;
    }

    /// <param name="spending">True to pay the product's first price, false to be given what it holds.</param>
    /// <param name="fromLocation">For analytics, like the link id.</param>
    /// <param name="purchaseId">The service counts each id once; none makes a new one.</param>
    /// <returns>The request, for callers that must know why it failed.</returns>
    public Promise PurchaseProduct(
        bool spending,
        ProductData product,
        CallbackDelegate? callback,
        CallbackDelegate? errorCallback,
        int amountToPurchase,
        bool showSpinner,
        string fromLocation,
        string? linkID,
        string? purchaseId = null)
    {
        if (showSpinner)
        {
            SpinnerCanvasScript.Instance?.ShowSpinner();
        }

        if (spending)
        {
            AnalyticsInterface.Instance.OnStartSpendCurrency(product, amountToPurchase, fromLocation, linkID);
        }
        else
        {
            AnalyticsInterface.Instance.OnStartGiveCurrency(product, amountToPurchase, fromLocation, linkID);
        }

        var price = product.Prices.FirstOrDefault();
        var moved = spending ? price : product.WalletData;
        var change = (spending ? -1 : 1) * amountToPurchase * (moved?.Amount ?? 0);
        var wallet = moved == null ? null : GetWalletByCurrencyID(moved.CurrencyId);
        wallet?.AddAmount(change);

        var parameters = new RequestPurchaseProduct2Params
        {
            Product = product,
            CurrencyId = price?.CurrencyId ?? 0,
            AmountToPurchase = amountToPurchase,
            PurchaseId = purchaseId,
        };
        var request = Commerce.RequestPurchaseProduct2(parameters, updateAllLocalWallets: false);
        request.Then(_ => Complete(), Undo);
        return request;

        // What is paid is delivered, whatever becomes of the balances.
        void Complete()
        {
            PurchaseProductComplete(product);
            Commerce.RequestGetAllBalancesBatch().Catch(_ => Commerce.RequestGetAllBalancesBatch());
            if (showSpinner)
            {
                SpinnerCanvasScript.Instance?.HideSpinner();
            }

            callback?.Invoke(product.ForeignId);
            AnalyticsInterface.Instance.OnSpendCurrencyComplete(spending, product, amountToPurchase, parameters, fromLocation, linkID);
        }

        void Undo(Exception error)
        {
            try
            {
                errorCallback?.Invoke(product.ForeignId);
            }
            finally
            {
                // Too little money: what the wallet showed was wrong, and the balances correct it.
                if (!spending || !error.Message.Contains("overdraft", StringComparison.Ordinal))
                {
                    wallet?.AddAmount(-change);
                }

                Commerce.RequestGetAllBalancesBatch();
                PurchaseProductError(error);
            }
        }
    }

    public void PurchaseProductComplete(ProductData product) => Log.Info("Purchase Complete!");

    public void PurchaseProductError(Exception error)
    {
        SpinnerCanvasScript.Instance?.HideSpinner();
        Log.Error("ERROR - MoneyManager" + error.Message);
        Log.Error(error.Message);
        Log.Error(error.StackTrace ?? "");
    }

    private static void RefreshOnce(WalletPersistedData wallet, Action<WalletData> listener)
    {
        wallet.OnUpdated -= listener;
        RewardManager.Instance.TriggerRewardUiUpdate();
    }

    private void DiamondWalletUIUpdate(WalletData changed) => RefreshOnce(DiamondWalletData, DiamondWalletUIUpdate);

    private void CoinWalletUIUpdate(WalletData changed) => RefreshOnce(CoinWalletData, CoinWalletUIUpdate);

    private void DustWalletUIUpdate(WalletData changed) => RefreshOnce(DustWalletData, DustWalletUIUpdate);

    private static WalletPersistedData Wallet(BrastelConfig.CurrencyId id) => Commerce.GetPersistedWalletData(id)!;
}
