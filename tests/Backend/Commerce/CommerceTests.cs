/*
 * Checks the catalogue, the wallets, purchases and consumption of products. The constructor builds
 * the module over two wallets, Coin and Gem, and writes its events to the list raised, where tests
 * compare their order. Its scripted answers hold three products, one offer and three balances, the
 * last for a currency without a wallet. Most tests log in first, since Buy takes its product from
 * the catalogue that the login brings.
 */
using BrastelApi;
using MorlenConnector;

namespace Backend.Tests;

public class CommerceTests : BackendTest
{
    private const BrastelConfig.CurrencyId Gem = BrastelConfig.CurrencyId.Gem;

    private readonly CommercePersistedData catalogue;
    private readonly WalletPersistedData tickets;
    private readonly WalletPersistedData gems;
    private readonly CommerceMethods commerce;
    private readonly List<string> raised = [];

    public CommerceTests()
    {
        catalogue = new CommercePersistedData(Files);
        tickets = new WalletPersistedData(Files, BrastelConfig.CurrencyId.Coin);
        gems = new WalletPersistedData(Files, Gem);
        commerce = new CommerceMethods(catalogue, [tickets, gems], User.InventoryData, new PurchaseHistoryPersistedData(Files));
        commerce.OnCommerceDataFirstInitialized += () => raised.Add("first catalogue");
        commerce.OnCommerceDataUpdated += () => raised.Add("catalogue");
        commerce.OnWalletDataUpdated += id => raised.Add($"{id} changed");
        commerce.OnWalletBalanceFetched += id => raised.Add($"{id} fetched");
        commerce.OnProduct2Purchased += product => raised.Add($"{product.Name} bought");

        Answers["commerce/readDetails"] = new CommerceDetails
        {
            products =
            [
                Product("hat", ProductType.Consumable, (10, 5)),
                Deposit("tickets", 1, 20),
                Deposit("gems", 10, 3),
            ],
            offers = [new CommerceProductOffer { campaignKey = "spring:2", productNames = ["hat"], offerEnds = -1 }],
        };
        // Currency 30 has no wallet in this setup, which the login test uses to see how an
        // unexpected balance is treated.
        Answers["commerce/getMultipleBalances"] = Balances((1, 100), (10, 7), (30, 1));
    }

    /// <summary>
    /// The stored 99 gems give way to the service's 7, so the wallet reports a change before the
    /// fetch. Currency 30 raises the fetched event and an error line but no change. The request
    /// names just the currencies that have a wallet, 1 and 10, and a fresh reader of the files
    /// finds the 7 as well.
    /// </summary>
    [Fact]
    public void A_login_brings_catalogue_and_balances()
    {
        gems.SetAmount(99);

        LogIn(commerce);

        Assert.Equal(
            ["first catalogue", "catalogue", "Coin changed", "Coin fetched", "Gem changed", "Gem fetched", "CustomCurrency1 fetched"],
            raised);
        Assert.Equal((100, 7), (tickets.GetAmount(), gems.GetAmount()));
        Assert.Equal([1, 10], Sent("commerce/getMultipleBalances")["currencies"]!.AsArray().Select(id => (int)id!));
        Assert.Contains(Errors, line => line.Contains("Wallet for currency 30 not found!"));
        Assert.Equal(7, new WalletPersistedData(Files, Gem).GetAmount());
    }

    /// <summary>
    /// The limit is 30 minutes and must be exceeded: after exactly 1800 seconds nothing is fetched,
    /// one second later it is.
    /// </summary>
    [Fact]
    public void Coming_back_refreshes_only_what_is_older_than_the_interval()
    {
        LogIn(commerce);
        // Counts the balance requests since the login, whose own request is the one subtracted.
        // The waits add up from one call to the next.
        int FetchesAfter(double seconds)
        {
            Clock.Advance(seconds);
            Root.OnApplicationFocus(true);
            Run();
            return Paths.Count(path => path == "commerce/getMultipleBalances") - 1;
        }

        Assert.Equal(0, FetchesAfter(30 * 60));
        Assert.Equal(1, FetchesAfter(1));

        // The next request now stays open. Coming back a second later must not add another, so the
        // count stays at 2.
        Answers.Remove("commerce/getMultipleBalances");
        Assert.Equal(2, FetchesAfter(31 * 60));
        Assert.Equal(2, FetchesAfter(1));
        // After the logout even an hour away leads to no request, and the amount stays because the
        // persistence is not cleared.
        commerce.OnLogout(clearPersistence: false);
        Assert.Equal(2, FetchesAfter(60 * 60));
        Assert.Equal(7, gems.GetAmount());
    }

    /// <summary>
    /// Currency 10 comes from the prices, named once although two prices and the gems entry lead to
    /// it, and 1 comes from the tickets entry. The currencies 3, 11 and 30 have no wallet here and
    /// are left out, and the entry "nothing" is in no catalogue and is passed over.
    /// </summary>
    [Fact]
    public void A_purchase_names_the_wallets_it_can_change_and_its_offer()
    {
        LogIn(commerce);
        var bundle = Product("box", ProductType.Bundle, (10, 5), (3, 99), (10, 7), (30, 0));
        bundle.walletAmount = new CommercePrice { currency = 11, amount = 1 };
        bundle.bundleConfig = new CommerceBundleConfig
        {
            bundleEntries = [new() { productName = "tickets" }, new() { productName = "gems" }, new() { productName = "nothing" }],
        };

        Assert.Equal([10, 1], commerce.GetAllCurrencyIdsFromProduct(new ProductData(bundle)));

        Buy("hat", updateAllLocalWallets: false);
        var sent = Sent("commerce/purchase2");
        // Buy passes the campaign key "made up", but the key of the catalogue's offer for the hat
        // is what goes out.
        Assert.Equal(("10", "spring:2", 1, 1f), ((string?)sent["currency"], (string?)sent["campaignKey"], (int)sent["numberOfProducts"]!, (float)sent["currencyMultiplier"]!));
        Assert.Equal("""[{"currency":10,"amount":5}]""", sent["product"]!["prices"]!.ToJsonString());
    }

    /// <summary>
    /// The answer says 2 gems, the 7 from the login less the price of 5. With the flag the wallet
    /// takes that amount over; without it the 7 stay. The inventory is updated in both cases, and
    /// its two hat entries of 1 and 2 become one of 3.
    /// </summary>
    [Theory]
    [InlineData(true, 2)]
    [InlineData(false, 7)]
    public void A_bought_product_is_owned_at_once(bool updateAllLocalWallets, long gemsAfterwards)
    {
        Answers["commerce/purchase2"] = new Purchase2Response
        {
            user = new SessionUser { inventory = [new Item { name = "hat", count = 1 }, new Item { name = "hat", count = 2 }] },
            wallets = [new CommerceWallet { currency = 10, amount = 2 }],
        };
        LogIn(commerce);

        Buy("hat", updateAllLocalWallets);
        Run();

        Assert.Equal(gemsAfterwards, gems.GetAmount());
        Assert.Equal([("hat", 3)], User.InventoryData.GetItems().Select(item => (item.Name, item.Quantity)));
        Assert.Equal("hat bought", raised[^1]);
    }

    /// <summary>
    /// The login's events are cleared first, so that the empty list proves that the refusal raised
    /// none. The service's message reaches the caller through the promise's error.
    /// </summary>
    [Fact]
    public void A_refused_purchase_changes_nothing_and_says_why()
    {
        Answers["commerce/purchase2"] = new ServerError.ServerErrorResponse { message = "overdraft" };
        LogIn(commerce);
        raised.Clear();

        var purchase = Buy("hat", updateAllLocalWallets: true);
        Run();

        var refusal = Assert.IsType<BrastelRequestException>(purchase.Error);
        // The namespace is written out because BrastelApi has a Utils too.
        Assert.True(MorlenConnector.Utils.IsServerError(refusal.Error, "overdraft"));
        Assert.Equal(7, gems.GetAmount());
        Assert.Empty(raised);
    }

    /// <summary>
    /// The second purchase waits while the first is open. Breaking the first makes the client send
    /// it again with the same id, and only its answer lets the second go out. That gives three
    /// calls, the first two with one id and the third with another.
    /// </summary>
    [Fact]
    public void Each_purchase_has_an_id_that_it_keeps_when_the_connection_breaks()
    {
        LogIn(commerce);
        Buy("hat", updateAllLocalWallets: true);
        Buy("hat", updateAllLocalWallets: true);
        Run();
        // This relies on the last call being the open purchase.
        Service.Calls[^1].Break();
        Run();
        Answers["commerce/purchase2"] = new Purchase2Response();
        Run();

        var ids = Service.Calls.Where(call => call.Url.EndsWith("purchase2"))
            .Select(call => (string?)call.Message["tracks"]!.AsArray().Single(track => (string?)track!["key"] == "purchaseId")!["value"])
            .ToArray();
        Assert.Equal(3, ids.Length);
        Assert.Equal(ids[0], ids[1]);
        Assert.NotEqual(ids[0], ids[2]);
    }

    /// <summary>
    /// The answer names only what failed. Products it doesn't mention count as consumed, so "gems"
    /// alone is false, and the new balance goes to the wallet.
    /// </summary>
    [Fact]
    public void Consuming_a_batch_tells_what_failed()
    {
        Answers["commerce/consumeProductBatch"] = new CommerceConsumeProductBatchResponse
        {
            unsuccessfulCommerceRequests = ["gems"],
            newBalances = [new CommerceWallet { currency = 10, amount = 1 }],
        };
        LogIn(commerce);

        var results = commerce.RequestConsumeProductBatch(
            [.. catalogue.GetProducts().Select(product => new ConsumeProductParams(product, 1, 10))]);
        Run();

        Assert.Equal([("hat", true), ("tickets", true), ("gems", false)], results.Value.Select(result => (result.Product.Name, result.Success)));
        Assert.Equal(1, gems.GetAmount());
    }

    [Fact]
    public void The_stored_catalogue_keeps_what_an_answer_leaves_out()
    {
        LogIn(commerce);

        // The products are left null and the offers are an empty list: null keeps what is stored,
        // empty clears it.
        commerce.UpdateLocalCommerceData(new CommerceDetails { offers = [] });

        var stored = new CommercePersistedData(Files);
        Assert.Equal(["hat", "tickets", "gems"], stored.GetProducts().Select(product => product.Name));
        Assert.Empty(stored.GetOffers());
        // Fixes the names and the order of the stored fields, so that renaming one can't pass
        // unnoticed. A byte order mark at the start is ignored.
        Assert.StartsWith(
            """{"_products":[{"_productId":0,"_applicationId":0,"_type":2,"_prices":[{"_currencyId":10,"_amount":5}],""",
            stored.GetRaw()!.TrimStart('\uFEFF'));
    }

    /// <summary>
    /// The product must be in the catalogue, so this needs a login before it. The request goes out
    /// with the next frames.
    /// </summary>
    private Base.Promise<ProductData> Buy(string name, bool updateAllLocalWallets) =>
        commerce.RequestPurchaseProduct2(
            new RequestPurchaseProduct2Params { Product = catalogue.GetProduct(name)!, CurrencyId = Gem, CampaignKey = "made up" },
            updateAllLocalWallets);

    private static CommerceProduct Product(string name, ProductType type, params (int Currency, long Amount)[] prices) => new()
    {
        name = name,
        type = (int)type,
        prices = [.. prices.Select(price => new CommercePrice { currency = price.Currency, amount = price.Amount })],
    };

    /// <summary>
    /// Has no prices; what it pays in stands in walletAmount.
    /// </summary>
    private static CommerceProduct Deposit(string name, int currency, long amount) => new()
    {
        name = name,
        type = (int)ProductType.WalletDeposit,
        walletAmount = new CommercePrice { currency = currency, amount = amount },
    };

    private static GetMultipleBalancesResponse Balances(params (int Currency, long Amount)[] wallets) => new()
    {
        wallet = [.. wallets.Select(wallet => new CommerceWallet { currency = wallet.Currency, amount = wallet.Amount })],
    };
}
