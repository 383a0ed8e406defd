/*
 * Checks that gems are neither lost, doubled nor made from nothing when purchases are repeated,
 * refused or interrupted, or when wallets move between accounts. xUnit calls InitializeAsync
 * before each test, so each one has a fresh service and a client that has already taken 40 gems,
 * which count towards the limit of the day. Buy builds the purchases, and most tests compare
 * balances taken before and after.
 */
using Microsoft.Data.Sqlite;
using MorlenConnector;

namespace Service.Tests;

public sealed class MoneyTests : IAsyncLifetime
{
    private const int Gems = 10;

    private TestService service = null!;
    private TestClient client = null!;

    public async Task InitializeAsync()
    {
        service = await TestService.Start();
        client = await service.Join();
        // These 40 gems are part of the sums below: the daily limit test relies on exactly this
        // number.
        await client.Ask(Buy("product_gems_1", 40));
    }

    public async Task DisposeAsync()
    {
        client.Dispose();
        await service.DisposeAsync();
    }

    /// <summary>
    /// A purchase that can't be stored must end without an answer, because a refusal would tell the
    /// client that it is settled.
    /// </summary>
    [Fact]
    public async Task AStoreThatIsLockedGivesNoAnswerSoThatThePurchaseComesAgain()
    {
        var before = await client.Balance(Gems);
        var purchase = Buy("spend_one_gem", 5, "kept");
        // A second connection begins a transaction, which in Microsoft.Data.Sqlite takes the write
        // lock at once. Without pooling, disposing it really closes the file, so the lock is gone
        // before the purchase is sent again.
        using (var other = new SqliteConnection($"Data Source={service.StorePath};Pooling=False"))
        {
            other.Open();
            using var held = other.BeginTransaction();
            await Assert.ThrowsAsync<HttpRequestException>(() => client.Ask(purchase));
        }

        // The same purchase, with the same purchaseId, now goes through and takes its 5 gems once.
        Assert.Equal(before - 5, (await client.Ask(purchase)).wallets!.Single().amount);
    }

    [Fact]
    public async Task APurchaseSentTwiceCountsOnce()
    {
        var before = await client.Balance(Gems);
        var purchase = Buy("spend_one_gem", 5, "the same");
        var first = await client.Ask(purchase);
        await client.Ask(Buy("spend_one_gem", 1, "another"));
        // Built anew, so only the purchaseId ties it to the first purchase.
        var again = await client.Ask(Buy("spend_one_gem", 5, "the same"));

        Assert.Equal(before - 5, first.wallets!.Single().amount);
        // The repeat gets the answer of the first purchase and not the balance of now. Starting
        // from 100 gems, the answers say 95, 94 and again 95, while the wallet holds 94.
        Assert.Equal(before - 5, again.wallets!.Single().amount);
        Assert.Equal(before - 6, await client.Balance(Gems));
        var history = await client.Ask(new RequestPurchaseHistory());
        // Five from the first purchase and one from the other; the repeat adds nothing.
        Assert.Equal(6, history.HistoricPurchases!.Single(bought => bought.ProductName == "spend_one_gem").NumProductPurchases);
    }

    /// <summary>
    /// The rows cover too little money, negative and zero counts, more gifts than a day allows, a
    /// count that would overflow an int when added to the 40 gems already taken, and an unknown
    /// product. The balance must be the same after each refusal.
    /// </summary>
    [Theory]
    [InlineData("spend_one_gem", 1_000_000, "overdraft")]
    [InlineData("spend_one_gem", -5, "bad request")]
    [InlineData("spend_one_gem", 0, "bad request")]
    [InlineData("product_gems_1", 1_000_000, "bad request")]
    [InlineData("product_gems_1", int.MaxValue, "bad request")]
    [InlineData("no_such_product", 1, "entity not found")]
    public async Task RefusedPurchasesChangeNothing(string product, int count, string refusal)
    {
        var before = await client.Balance(Gems);
        Assert.Equal(refusal, await client.RefusalOf(Buy(product, count)));
        Assert.Equal(before, await client.Balance(Gems));
    }

    [Fact]
    public async Task ThePriceIsTheServicesOwn()
    {
        var before = await client.Balance(Gems);
        var cheap = Buy("spend_one_gem", 3);
        // The client claims a negative price and a wallet of 500. Both must be ignored: three
        // pieces cost three gems, as the service's own price says.
        cheap.product!.prices = [new CommercePrice { currency = Gems, amount = -100 }];
        cheap.product.walletAmount = new CommercePrice { currency = Gems, amount = 500 };
        await client.Ask(cheap);
        Assert.Equal(before - 3, await client.Balance(Gems));
        // Naming a currency in which the product isn't sold is refused instead of being corrected.
        Assert.Equal("bad request", await client.RefusalOf(Buy("spend_one_gem", 1, currency: 1)));
    }

    [Fact]
    public async Task GiftsHaveALimitADay()
    {
        for (var i = 0; i < 2; i++)
        {
            // With the 40 gems from InitializeAsync this makes 40 + 5000 + 4960 = 10,000, exactly
            // the limit, so both pass and a single gem more is refused.
            await client.Ask(Buy("product_gems_1", i == 0 ? 5000 : 4960));
        }

        Assert.Equal("bad request", await client.RefusalOf(Buy("product_gems_1", 1)));
        // After a full day the earlier gifts no longer count.
        service.Clock.Advance(24 * 60 * 60);
        await client.Ask(Buy("product_gems_1", 1));
    }

    [Fact]
    public async Task TheStoreLeavesRoomForWhatIsWon()
    {
        await client.Ask(Buy("qx_gem_pack_5", 1));
        await client.Ask(Buy("qx_gem_pack_5", 1));
        // Packs from the store stop before the limit of the day is reached. The 2000 gems taken
        // next still pass, which shows that the rest is kept for gifts of the other kind.
        Assert.Equal("bad request", await client.RefusalOf(Buy("qx_gem_pack_4", 1)));
        await client.Ask(Buy("product_gems_1", 2000));
    }

    [Fact]
    public async Task WalletsMoveOnlyWithinADevice()
    {
        using var stranger = await service.Join();
        // Knowing another player's id isn't enough to take their wallet.
        Assert.Equal("wrong user", await client.RefusalOf(new SyncWalletsRequest { syncSourceUserId = stranger.Id }));

        var owned = await client.Balance(Gems);
        var theirs = await stranger.Balance(Gems);
        // The token lets this client log in to the stranger's account, which makes both accounts
        // ones that the same device has held. The former id must be noted first, because Login
        // changes client.Id.
        var token = await stranger.Ask(new RequestGenerateAccountToken());
        var formerId = client.Id;
        await client.Login(await client.Ask(new RequestReadUserWithAccountToken(token.token)));
        // The second round must add nothing: the wallet was emptied into this one the first time,
        // so the sum stays owned + theirs.
        for (var i = 0; i < 2; i++)
        {
            await client.Ask(new SyncWalletsRequest { syncSourceUserId = formerId });
            Assert.Equal(owned + theirs, await client.Balance(Gems));
        }
    }

    [Fact]
    public async Task MovedWalletsCountAsGifts()
    {
        var formerId = client.Id;
        // One more than the 10,000 gems that a day allows, written straight into the store because
        // no purchase could get there.
        service.InStore($"update wallets set amount = 10001 where currency = {Gems}");
        using var other = await service.Join();
        var token = await other.Ask(new RequestGenerateAccountToken());
        await client.Login(await client.Ask(new RequestReadUserWithAccountToken(token.token)));
        Assert.Equal("bad request", await client.RefusalOf(new SyncWalletsRequest { syncSourceUserId = formerId }));
        // The refused move must leave the source wallet whole, or the gems would be lost on the
        // way.
        Assert.Equal(10001, service.InStore($"select amount from wallets where playerId = {formerId} and currency = {Gems}"));
    }

    /// <summary>
    /// A purchaseId belongs to the product it was first used for. Otherwise the second request
    /// would be taken for a repeat and answered as if the gems had been given.
    /// </summary>
    [Fact]
    public async Task AKnownPurchaseOfAnotherProductIsRefused()
    {
        await client.Ask(Buy("spend_one_gem", 1, "the same"));
        Assert.Equal("bad request", await client.RefusalOf(Buy("product_gems_1", 1, "the same")));
    }

    [Fact]
    public async Task AnOfferEndsAndRunsOutForEachPlayer()
    {
        // Copies the top-level content files and then writes products.json over the copy, so the
        // shop differs from the normal content only in what it sells. The order matters, as
        // copying later would meet a file that already exists.
        var content = Directory.CreateDirectory(Path.Combine(service.Folder, "content", "settings")).Parent!.FullName;
        Array.ForEach(Directory.GetFiles(service.Content), file => File.Copy(file, Path.Combine(content, Path.GetFileName(file))));
        // Taken from the clock of the first service, in milliseconds. The shop's clock must start
        // less than an hour past it for the offer to be open.
        var end = new DateTimeOffset(service.Clock.UtcNow.AddHours(1)).ToUnixTimeMilliseconds();
        await File.WriteAllTextAsync(Path.Combine(content, "products.json"), $$"""
            {
              "products": [{ "name": "hat", "type": 2 }],
              "offers": [{ "campaignKey": "hats:1", "productNames": ["hat"], "limitedSupply": 2, "offerEnds": {{end}} }]
            }
            """);
        await using var shop = await TestService.Start(content);
        using var anna = await shop.Join();
        using var bert = await shop.Join();
        await anna.Ask(Buy("hat", 1));
        // Of two hats Anna has one left, so asking for two is refused as a whole. Bert can still
        // buy two, because the supply is counted for each player.
        Assert.Equal(1, (await anna.Ask(new RequestCommerceDetails())).offers!.Single().availableItems);
        Assert.Equal("entity not found", await anna.RefusalOf(Buy("hat", 2)));
        await bert.Ask(Buy("hat", 2));

        shop.Clock.Advance(3600);
        // Anna's last hat is still unsold, so it is the end of the offer that refuses it now.
        Assert.Equal("entity not found", await anna.RefusalOf(Buy("hat", 1)));
        Assert.Empty((await anna.Ask(new RequestCommerceDetails())).offers!);
    }

    /// <summary>
    /// Without a purchaseId this method leaves the variable out, so tests about repeats have to
    /// name one.
    /// </summary>
    private static RequestPurchase2 Buy(string product, int count, string? purchaseId = null, int currency = Gems)
    {
        var request = new RequestPurchase2
        {
            product = new CommerceProduct { name = product },
            numberOfProducts = count,
            currency = currency.ToString(),
            currencies = [Gems],
        };
        if (purchaseId != null)
        {
            request.TrackVar("purchaseId", purchaseId);
        }

        return request;
    }
}
