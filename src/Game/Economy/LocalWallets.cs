/*
 * Hands out wallets by currency, each created over the local store when it is first asked for, and
 * looks up products by name in a fixed table. Every product moves a single unit, so the number
 * purchased decides how much money changes hands.
 */
using BrastelApi;
using MorlenConnector;

namespace Global;

/// <summary>Wallets and the plainest products for a game without the service's client.</summary>
internal sealed class LocalWallets
{
    /// <summary>
    /// The names have to match those that MoneyManager and Purse ask for. Two equal names would
    /// make ToDictionary throw when the class is first used.
    /// </summary>
    private static readonly Dictionary<string, ProductData> Products = new[]
    {
        Spend(MoneyManager.SPEND_ONE_TICKET_PRODUCT_ID, BrastelConfig.CurrencyId.Coin),
        Spend(MoneyManager.SPEND_ONE_GEM_PRODUCT_ID, BrastelConfig.CurrencyId.Gem),
        Spend(MoneyManager.SPEND_ONE_COIN_PRODUCT_ID, BrastelConfig.CurrencyId.CustomCurrency1),
        Give("product_coins_1", BrastelConfig.CurrencyId.Coin),
        Give("product_gems_1", BrastelConfig.CurrencyId.Gem),
        Give("product_dust_1", BrastelConfig.CurrencyId.CustomCurrency1),
    }.ToDictionary(product => product.Name!);

    private readonly Dictionary<BrastelConfig.CurrencyId, WalletPersistedData> wallets = [];

    public static ProductData? FindProduct(string name) => Products.GetValueOrDefault(name);

    public WalletPersistedData Get(BrastelConfig.CurrencyId id)
    {
        if (!wallets.TryGetValue(id, out var wallet))
        {
            // Kept for later calls, so everyone who asks for a currency shares one wallet and its
            // listeners.
            wallets[id] = wallet = new WalletPersistedData(LocalStore.Current, id);
        }

        return wallet;
    }

    /// <summary>
    /// Has only a price, whereas a product made by Give has only a deposit.
    /// </summary>
    private static ProductData Spend(string name, BrastelConfig.CurrencyId currency) =>
        new(new CommerceProduct { name = name, prices = [One(currency)] });

    private static ProductData Give(string name, BrastelConfig.CurrencyId currency) =>
        new(new CommerceProduct { name = name, walletAmount = One(currency) });

    private static CommercePrice One(BrastelConfig.CurrencyId currency) => new() { currency = (int)currency, amount = 1 };
}
