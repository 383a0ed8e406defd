using BrastelApi;
using MorlenConnector;

public enum PurchaseOutcome
{
    Delivered,

    /// <summary>Nothing was charged.</summary>
    Refused,

    /// <summary>No answer so far. If the service says yes later, the goods come then.</summary>
    Delayed,
}

/// <summary>
/// Sees to it that what is paid is received, once. The order is written down before the service hears of it, struck out
/// in the same write that delivers it, and sent again after a restart. Only one is open at a time.
/// </summary>
public sealed class Purchases
{
    /// <summary>Seconds for which the player is kept waiting for an answer.</summary>
    public const float Patience = 10;

    private readonly HashSet<string> underWay = [];

    /// <summary>Raised when the goods are written down.</summary>
    public event Action<OpenPurchase>? Delivered;

    public static Purchases Instance => World.Current.Get<Purchases>();

    private static List<OpenPurchase> Open => UserStateUtil.Data.OpenPurchases;

    private static MoneyManager Money => MoneyManager.getInstance();

    private static PopupManager Popups => PopupManager.Instance!;

    private static CommerceMethods Commerce => Brastel.Instance!.Get<CommerceMethods>()!;

    internal static void Join(GameEvents game) => game.DocumentsMerged += Instance.SendOpenOnes;

    /// <summary>Buys for tickets, gems or coins, and tells the player whatever stands in the way.</summary>
    /// <param name="finished">Told once whether the goods are there.</param>
    public void Spend(
        BrastelConfig.CurrencyId currency, int price, string fromLocation, Goods goods, Action<bool>? finished = null)
    {
        if (!MaySpend(currency, price))
        {
            finished?.Invoke(false);
            return;
        }

        SpinnerCanvasScript.Instance?.ShowSpinner();
        Order(Money.GetSpendProductStringForBrastelCurrency(currency)!, price, fromLocation, goods, outcome =>
        {
            SpinnerCanvasScript.Instance?.HideSpinner();
            if (outcome != PurchaseOutcome.Delivered)
            {
                Say(outcome == PurchaseOutcome.Delayed ? "shop_purchase_delayed" : "unexpected_error");
            }

            finished?.Invoke(outcome == PurchaseOutcome.Delivered);
        });
    }

    /// <summary>Sends an order without showing anything. While another is open, this one is refused.</summary>
    public void Order(string product, int amount, string fromLocation, Goods goods, Action<PurchaseOutcome> finished)
    {
        if (Open.Count > 0 || Money.FindProduct(product) == null)
        {
            SendOpenOnes();
            finished(PurchaseOutcome.Refused);
            return;
        }

        var purchase = new OpenPurchase(
            Guid.NewGuid().ToString(), product, amount, fromLocation, AnalyticsInterface.GetNewLinkID(), goods);
        Open.Add(purchase);
        UserStateUtil.WriteDataToDisk(UserStateUtil.Data);

        var isTold = false;
        var patience = Popups.After(Patience, () => Tell(PurchaseOutcome.Delayed));
        Send(purchase, outcome =>
        {
            patience.Stop();
            Tell(outcome);
        });

        void Tell(PurchaseOutcome outcome)
        {
            if (!isTold)
            {
                isTold = true;
                finished.Raise("[Purchases] outcome", outcome);
            }
        }
    }

    private static void Say(string term) => Popups.ShowError(term, forceActive: true);

    private static bool MaySpend(BrastelConfig.CurrencyId currency, int price)
    {
        if (!ConnectionManager.HasConnectionElsePopup())
        {
            return false;
        }

        if (Purse.Of(currency) is not { } purse || price < 1)
        {
            Log.Error($"[Purchases] Nothing can cost {price} of {currency}.");
            Say("unexpected_error");
            return false;
        }

        if (purse.CanPay(price))
        {
            return true;
        }

        if (purse == Purse.Gems)
        {
            Popups.ShowInsufficientGemsPopup(forceActive: true);
        }
        else if (purse == Purse.Coins)
        {
            Popups.ShowInsufficientCoinsPopup(forceActive: true);
        }
        else
        {
            Say("shop_insufficient_tickets");
        }

        return false;
    }

    private static Promise Request(OpenPurchase purchase, ProductData product)
    {
        if (purchase.Currency != BrastelConfig.CurrencyId.IAP)
        {
            return Money.PurchaseProduct(
                spending: true, product, null, null, purchase.Amount, showSpinner: false,
                purchase.FromLocation, purchase.LinkID, purchase.Id);
        }

        var parameters = new RequestPurchaseProduct2Params
        {
            Product = product,
            CurrencyId = purchase.Currency,
            PurchaseId = purchase.Id,
        };
        return product.HasBundleData
            ? Commerce.RequestPurchaseAndConsumeBundleProduct(parameters)
            : Commerce.RequestPurchaseProduct2(parameters, updateAllLocalWallets: false);
    }

    private void SendOpenOnes()
    {
        foreach (var purchase in Open.ToList())
        {
            Send(purchase, _ => { });
        }
    }

    private void Send(OpenPurchase purchase, Action<PurchaseOutcome> finished)
    {
        if (Money.FindProduct(purchase.Product) is not { } product)
        {
            // A product that the service has withdrawn can't be asked about, and must not block all others.
            if (Commerce.CommerceData.HasProducts)
            {
                Close(purchase, isPaid: false);
            }
        }
        else if (underWay.Add(purchase.Id))
        {
            Request(purchase, product).Then(
                () => End(PurchaseOutcome.Delivered),
                error => End(error is BrastelRequestException { Error: ServerError } ? PurchaseOutcome.Refused : PurchaseOutcome.Delayed));
        }

        void End(PurchaseOutcome outcome)
        {
            underWay.Remove(purchase.Id);
            if (outcome != PurchaseOutcome.Delayed)
            {
                Close(purchase, outcome == PurchaseOutcome.Delivered);
            }

            finished(outcome);
        }
    }

    private void Close(OpenPurchase purchase, bool isPaid) => UserStateUtil.InOneWrite(() =>
    {
        // The account may have changed meanwhile.
        if (Open.RemoveAll(open => open.Id == purchase.Id) == 0)
        {
            return;
        }

        UserStateUtil.WriteDataToDiskAndServer(UserStateUtil.Data);
        if (isPaid)
        {
            purchase.Goods.Deliver(purchase);
            UserStateUtil.OnceWritten(RewardManager.Instance.TriggerRewardUiUpdate);
            UserStateUtil.OnceWritten(() => Delivered.Raise("[Purchases] delivered", purchase));
        }
    });
}
