using BrastelApi;

namespace Global;

/// <summary>Tickets, gems or coins, called as the player calls them. What is spent or given shows at once.</summary>
public sealed class Purse
{
    private readonly WalletPersistedData wallet;
    private readonly string giftProduct;

    private Purse(EventCurrencies currency, WalletPersistedData wallet, string giftProduct)
    {
        Currency = currency;
        this.wallet = wallet;
        this.giftProduct = giftProduct;
        wallet.OnUpdated += _ => Changed.Raise($"[Purse] {currency}");
    }

    public event Action? Changed;

    public static IReadOnlyList<Purse> All => World.Current.Get<Purses>().All;

    public static Purse Tickets => All[0];

    public static Purse Gems => All[1];

    public static Purse Coins => All[2];

    public EventCurrencies Currency { get; }

    public long Amount => wallet.GetAmount();

    public string Picture => RewardPictures.NameOf(Currency);

    /// <summary>False until the service has once told what it pays out; it pays nobody whom it doesn't know.</summary>
    public bool CanBeGiven => Money.FindProduct(giftProduct) != null;

    private static MoneyManager Money => MoneyManager.getInstance();

    /// <summary>Null for what is kept in no purse.</summary>
    public static Purse? Of(EventCurrencies currency) => All.FirstOrDefault(purse => purse.Currency == currency);

    /// <summary>By the currency of a product's price.</summary>
    public static Purse? Of(BrastelConfig.CurrencyId currency) =>
        All.FirstOrDefault(purse => purse.wallet.GetCurrencyId() == currency);

    public bool CanPay(long price) => Amount >= price;

    /// <summary>Ask <see cref="CanPay"/> first. Resolves when the service has confirmed; a refusal is undone.</summary>
    /// <param name="fromLocation">For analytics, like the link id.</param>
    public Promise Spend(int amount, string fromLocation, string? linkID = null, bool showSpinner = false) =>
        Buy(spending: true, Money.GetSpendProductStringForEventCurrency(Currency)!, amount, fromLocation, linkID, showSpinner);

    /// <summary>Resolves when the service has confirmed; a refusal is undone.</summary>
    /// <param name="purchaseId">The service pays each id once. Rewards go through the reward manager, which sees to that.</param>
    public Promise Give(int amount, string fromLocation, string? linkID = null, string? purchaseId = null) =>
        Buy(spending: false, giftProduct, amount, fromLocation, linkID, showSpinner: false, purchaseId);

    private static Promise Buy(
        bool spending, string productName, int amount, string fromLocation, string? linkID, bool showSpinner, string? purchaseId = null)
    {
        if (amount == 0)
        {
            return Promise.Resolved();
        }

        var refusal = new InvalidOperationException($"{amount} of '{productName}' can't be had.");
        if (amount < 0 || Money.FindProduct(productName) is not { } product)
        {
            Log.Error("[Purse] " + refusal.Message);
            return Promise.Rejected(refusal);
        }

        var bought = new Promise(productName);
        linkID ??= AnalyticsInterface.GetNewLinkID();
        Money.PurchaseProduct(
            spending, product, _ => bought.Resolve(), _ => bought.Reject(refusal), amount, showSpinner, fromLocation, linkID, purchaseId);
        return bought;
    }

    private sealed class Purses
    {
        public Purse[] All { get; } =
        [
            new(EventCurrencies.Ticket, Money.CoinWalletData, "product_coins_1"),
            new(EventCurrencies.Gem, Money.DiamondWalletData, "product_gems_1"),
            new(EventCurrencies.CraftingDust, Money.DustWalletData, "product_dust_1"),
        ];
    }
}
