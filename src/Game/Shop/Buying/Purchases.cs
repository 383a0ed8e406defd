using BrastelApi;

/// <summary>Takes orders, one at a time, and tells how they go. The <see cref="OwedBook"/> sees to it that each arrives.</summary>
public sealed class Purchases
{
    /// <summary>Seconds for which the player is kept waiting: less than the spinner's, or both would speak of an outage.</summary>
    public const float Patience = SpinnerCanvasScript.LongestOutage - 1;

    private Order? current;
    private SceneObject? waitingNote;

    /// <summary>Raised with each new state of an order, which may come from another screen or an earlier run.</summary>
    public event Action<Order>? Changed;

    public static Purchases Instance => World.Current.Get<Purchases>();

    /// <summary>The order that has no answer yet.</summary>
    public Order? Current => UserStateUtil.Data.Owed.OfType<OpenPurchase>().FirstOrDefault() is { } open ? OrderOf(open) : null;

    private static MoneyManager Money => MoneyManager.getInstance();

    private static PopupManager Popups => PopupManager.Instance!;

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
        var isWaiting = true;
        Place(Money.GetSpendProductStringForBrastelCurrency(currency)!, price, fromLocation, goods, state =>
        {
            if (state == OrderState.Delayed)
            {
                SayThatItIsDelayed();
            }
            else if (state != OrderState.Delivered)
            {
                Say("unexpected_error");
            }

            if (isWaiting)
            {
                isWaiting = false;
                SpinnerCanvasScript.Instance?.HideSpinner();
                finished?.Invoke(state == OrderState.Delivered);
            }
        });
    }

    /// <summary>Sends an order without showing anything. While another is open, this one is refused.</summary>
    /// <param name="told">Hears how it goes: an order that is delayed may still be delivered.</param>
    public void Place(string product, int amount, string fromLocation, Goods goods, Action<OrderState> told)
    {
        if (Current != null || Money.FindProduct(product) == null)
        {
            OwedBook.Instance.AskAgain();
            told(OrderState.Refused);
            return;
        }

        var purchase = new OpenPurchase(
            Guid.NewGuid().ToString(), product, amount, fromLocation, AnalyticsInterface.GetNewLinkID(), goods);
        var order = current = new Order(purchase) { Told = told };
        OwedBook.Instance.Enter(purchase).Then(isPaid => End(purchase, isPaid));
        Popups.After(Patience, () =>
        {
            if (order.State == OrderState.Waiting)
            {
                Move(order, OrderState.Delayed);
            }
        });
    }

    internal void End(OpenPurchase purchase, bool isPaid) =>
        Move(OrderOf(purchase), isPaid ? OrderState.Delivered : OrderState.Refused);

    private static void Say(string term) => Popups.ShowError(term, forceActive: true);

    /// <summary>For as long as it is so.</summary>
    private void SayThatItIsDelayed()
    {
        Say("shop_purchase_delayed");
        waitingNote = Popups.CurrentPopup;
    }

    private bool MaySpend(BrastelConfig.CurrencyId currency, int price)
    {
        if (!ConnectionManager.HasConnectionElsePopup())
        {
            return false;
        }

        if (Current is { State: OrderState.Delayed })
        {
            OwedBook.Instance.AskAgain();
            SayThatItIsDelayed();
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

    /// <summary>One from an earlier run has kept the player waiting long enough.</summary>
    private Order OrderOf(OpenPurchase purchase) =>
        current?.Purchase.Id == purchase.Id ? current : current = new Order(purchase) { State = OrderState.Delayed };

    private void Move(Order order, OrderState state)
    {
        order.State = state;
        if (!order.IsOpen && waitingNote.Alive())
        {
            Popups.Dismiss(waitingNote);
        }

        Changed.Raise("[Purchases] order", order);
        order.Told.Raise("[Purchases] buyer", state);
    }
}
