/*
 * Answers the game's requests about products, balances, purchases and the use of goods. Map ties
 * each request type to its method. Reading methods work inside database.Read; changing ones pass
 * their steps to database.Change and hand its tables on to the till, wallets and offers, so that
 * money and goods move together. A purchase first becomes an Order, which takes its product from
 * the catalogue by name, so what the client says about prices has no effect. Requests are turned
 * down by throwing Refused, which must leave the change to undo it.
 */
using System.Globalization;
using MorlenConnector;
using Service.Files;
using Service.Http;
using Service.Players;
using Service.Store;

namespace Service.Money;

/// <summary>Shows what there is to buy and what the player owns, and sells. Prices are the service's own.</summary>
public sealed class Shop(Database database, ContentFile<Catalogue> catalogue, Wallets wallets, Offers offers, Till till)
{
    /// <summary>The tracking variable that tells a purchase sent again from another one of the same kind.</summary>
    private const string PurchaseId = "purchaseId";

    public void Map(Routes routes)
    {
        routes.Add<RequestCommerceDetails, CommerceDetails>(ReadAll);
        routes.Add<RequestCacheableCommerceDetails, CachableCommerceDetails>(ReadDetails);
        // The list is the same for all players, so the caller isn't needed.
        routes.Add<RequestCacheableListProducts, CommerceListProductsResponse>((request, _) =>
            ListProducts(request.productListGroupName, request.cacheTimestamp));
        routes.Add<RequestGetBalance, CommerceWallet>(ReadBalance);
        routes.Add<RequestGetMultipleBalances, GetMultipleBalancesResponse>(ReadBalances);
        routes.Add<RequestExchangeRate, ExchangeRate>(RefuseExchange);
        routes.Add<RequestPurchase2, Purchase2Response>(Buy);
        routes.Add<RequestPurchaseAndConsumeBundleProduct, CommerceConsumeBundleResponse>(BuyAndOpen);
        routes.Add<RequestConsumeBundleProduct, CommerceConsumeBundleResponse>(Open);
        routes.Add<RequestConsumeProduct, WalletAndInventoryUpdateResponse>(Consume);
        routes.Add<RequestConsumeProductBatch, CommerceConsumeProductBatchResponse>(ConsumeMany);
        routes.Add<SyncWalletsRequest, CommerceWallet>(MoveWallets);
        routes.Add<RequestPurchaseHistory, PurchaseHistory>(ReadHistory);
        routes.Add<RequestStartFullPayout, StartPayoutResponse>(RefusePayout);
    }

    private static StartPayoutResponse RefusePayout(RequestStartFullPayout request, Caller caller) =>
        throw new Refused(Refused.NotOffered, "No real money is paid out here.");

    private static ExchangeRate RefuseExchange(RequestExchangeRate request, Caller caller) =>
        throw Refused.NotFound("No money is changed here.");

    private CommerceDetails ReadAll(RequestCommerceDetails request, Caller caller)
    {
        var all = catalogue.Current.Details;
        // A new object, because the offers are this player's: what is left of them depends on what
        // the player has bought. Setting them on the catalogue's own details would show them to
        // others.
        return Freshness.Whole(new CommerceDetails
        {
            cacheTimestamp = all.cacheTimestamp,
            products = all.products,
            awards = all.awards,
            offers = OffersFor(caller),
        });
    }

    private List<CommerceProductOffer> OffersFor(Caller caller) => database.Read(tables => offers.For(tables, caller.Id));

    /// <summary>
    /// Only the products are spared when the client's stamp is current. Offers are sent each time,
    /// because their remaining supply changes while the stamp stays the same.
    /// </summary>
    private CachableCommerceDetails ReadDetails(RequestCacheableCommerceDetails request, Caller caller) =>
        Freshness.Whole(new CachableCommerceDetails
        {
            products = ListProducts(request.productListGroupName, request.productListCacheEntry?.cacheTimestamp),
            offers = Freshness.Whole(new CommerceListOfferProductsResponse { offers = OffersFor(caller) }),
        });

    private CommerceListProductsResponse ListProducts(string? group, string? heldStamp)
    {
        // Read once, so that the stamp and the products in the answer belong to the same
        // catalogue.
        var current = catalogue.Current;
        // A client that holds the current stamp gets StillGood and no products; one with an older
        // stamp, or none, gets Fresh and the full list. The group name is only sent back and
        // doesn't narrow the list.
        var known = heldStamp == current.Stamp;
        return new CommerceListProductsResponse
        {
            status = known ? CachedResponse.StillGood : CachedResponse.Fresh,
            cacheKey = group,
            cacheTimestamp = current.Stamp,
            groupName = group,
            products = known ? null : current.Details.products,
        };
    }

    /// <summary>
    /// The rule must be checked before Single: wallets.Of leaves out currencies without a rule, so
    /// an unknown number would give an empty list and an error that isn't a Refused.
    /// </summary>
    private CommerceWallet ReadBalance(RequestGetBalance request, Caller caller) =>
        int.TryParse(request.currency, CultureInfo.InvariantCulture, out var currency) && wallets.Rule(currency) != null
            ? database.Read(tables => wallets.Of(tables, caller.Id, [currency]).Single())
            : throw Refused.NotFound($"Currency {request.currency}");

    /// <summary>
    /// Currencies without a rule are left out of the answer, and a missing or empty list brings all
    /// wallets.
    /// </summary>
    private GetMultipleBalancesResponse ReadBalances(RequestGetMultipleBalances request, Caller caller) =>
        database.Read(tables => new GetMultipleBalancesResponse
        {
            status = CachedResponse.Fresh,
            wallet = wallets.Of(tables, caller.Id, request.currencies),
        });

    private Task<Purchase2Response> Buy(RequestPurchase2 request, Caller caller)
    {
        // Made before the change begins, so an unknown product or a count below 1 is refused
        // without starting one.
        var order = Order(request, request.product, request.currency, request.currencies, request.numberOfProducts, request.campaignKey);
        return database.Change(tables =>
        {
            var receipt = till.Once(tables, caller.Id, order, () =>
            {
                // Payment comes first, so that a product's own deposit can't cover its price: with
                // 5 coins, a pack that costs 10 and holds 20 is refused.
                till.Pay(tables, caller.Id, order);
                till.Deliver(tables, caller.Id, order);
                return [];
            });
            var user = People.Own(tables, caller);
            // For a repeated purchase the inventory is the one from the first answer, like the
            // wallets, while the rest of the user is read anew.
            user.inventory = receipt.Inventory;
            return new Purchase2Response { status = CachedResponse.Fresh, user = user, wallets = receipt.Wallets };
        });
    }

    private Task<CommerceConsumeBundleResponse> BuyAndOpen(RequestPurchaseAndConsumeBundleProduct request, Caller caller)
    {
        var order = Order(request, request.product, request.currency, request.currencies, request.numberOfProducts, request.campaignKey);
        return database.Change(tables => Opened(till.Once(tables, caller.Id, order, () =>
        {
            // The bundle is opened straight after payment and never enters the inventory. What was
            // drawn is kept in the receipt, so a request sent again gets the same goods and no
            // second draw.
            till.Pay(tables, caller.Id, order);
            return till.Open(tables, caller.Id, order.Product, order.Count, request.productBlacklist);
        })));
    }

    private Task<CommerceConsumeBundleResponse> Open(RequestConsumeBundleProduct request, Caller caller) => database.Change(tables =>
    {
        var bundle = Product(request.productName);
        // The bundle is taken before it is opened. If opening is refused, say because the product
        // is no bundle, the exception undoes the taking too.
        if (!tables.Items.TryTake(caller.Id, bundle.name!, 1))
        {
            throw Refused.NotFound($"The player owns no {bundle.name}.");
        }

        var awarded = till.Open(tables, caller.Id, bundle, 1, request.productBlacklist);
        return Opened(till.Write(tables, caller.Id, [], awarded));
    });

    private Task<WalletAndInventoryUpdateResponse> Consume(RequestConsumeProduct request, Caller caller) => database.Change(tables =>
    {
        till.Consume(tables, caller.Id, Product(request.productName), request.numberOfProducts, request.currency);
        // An empty list of currencies in the answer below stands for all wallets.
        return new WalletAndInventoryUpdateResponse
        {
            status = CachedResponse.Fresh,
            newInventory = People.Inventory(tables, caller.Id),
            newBalances = wallets.Of(tables, caller.Id, []),
        };
    });

    /// <summary>Each entry succeeds or fails on its own: one that fails must leave the goods where they are.</summary>
    private async Task<CommerceConsumeProductBatchResponse> ConsumeMany(RequestConsumeProductBatch request, Caller caller)
    {
        var failed = new List<string>();
        foreach (var entry in request.commerceRequests.AtMost(Limits.ProductsAtOnce))
        {
            try
            {
                // One change for each entry, not one around the loop, so that a refusal undoes
                // that entry alone. Of three entries whose second asks for goods the player lacks,
                // the first and third stay used and the second is listed as failed.
                await database.Change(tables =>
                    till.Consume(tables, caller.Id, Product(entry.productName), entry.numberOfProducts, entry.currency));
            }
            catch (Refused)
            {
                failed.Add(entry.productName ?? "");
            }
        }

        // Read after the loop, so the answer shows the goods and money that all successful entries
        // left behind.
        return database.Read(tables => new CommerceConsumeProductBatchResponse
        {
            status = CachedResponse.Fresh,
            newInventory = People.Inventory(tables, caller.Id),
            newBalances = wallets.Of(tables, caller.Id, []),
            unsuccessfulCommerceRequests = failed,
        });
    }

    /// <summary>
    /// Moves the money of an account that was used on this very device; nothing of it stays behind. Accounts cost nothing,
    /// so it counts as a gift.
    /// </summary>
    private Task<CommerceWallet> MoveWallets(SyncWalletsRequest request, Caller caller) => database.Change(tables =>
    {
        // Without a source, the caller's own account stands in. Nothing is moved then, and the
        // answer is simply the wallet.
        var source = request.syncSourceUserId ?? caller.Id;
        // The claim to another account rests on the device: the source must have been used on the
        // one the caller sends.
        if (source != caller.Id && !tables.Credentials.WasUsedOn(source, Secrets.KeyOf(caller.DeviceId ?? "")))
        {
            throw new Refused(ServerError.WRONG_USER);
        }

        // The caller's own account is skipped, since moving money to itself would still use up the
        // day's gifts. Of returns a finished list, so spending inside the loop doesn't disturb it.
        foreach (var wallet in wallets.Of(tables, source, []).Where(wallet => source != caller.Id && wallet.amount > 0))
        {
            tables.Wallets.TrySpend(source, wallet.currency, wallet.amount);
            // The limit for a single gift doesn't apply here, but the daily one does. Passing it
            // in one currency refuses the whole move, and the source keeps everything.
            wallets.GiveSavings(tables, caller.Id, wallet.currency, wallet.amount);
        }

        // There is a first wallet because Wallets.Read refuses content without rules; it is that
        // of the first rule.
        return wallets.Of(tables, caller.Id, [])[0];
    });

    private PurchaseHistory ReadHistory(RequestPurchaseHistory request, Caller caller) => database.Read(tables => new PurchaseHistory
    {
        IsOrganicUser = true,
        HistoricPurchases = tables.Purchases.History(caller.Id)
            .Select(bought => new PurchaseData { ProductName = bought.Product, NumProductPurchases = bought.Count })
            .ToList(),
    });

    private Order Order(Request request, CommerceProduct? product, string? currency, List<int>? currencies, int count, string? campaignKey)
    {
        // A missing or unreadable currency becomes 0. The catalogue allows no currency below 1, so
        // 0 matches no price: Pay refuses it for a product with a price in game money and ignores
        // it for a gift.
        _ = int.TryParse(currency, CultureInfo.InvariantCulture, out var number);
        return count >= 1
            ? new Order(request.Track(PurchaseId), Product(product?.name), count, number, currencies ?? [], campaignKey)
            : throw Refused.Bad("At least one must be bought.");
    }

    /// <summary>
    /// Find gives null for a missing name as well as an unknown one, so both end in the same
    /// refusal.
    /// </summary>
    private CommerceProduct Product(string? name) =>
        catalogue.Current.Find(name) ?? throw Refused.NotFound($"Product {name}");

    private static CommerceConsumeBundleResponse Opened(Receipt receipt) => new()
    {
        status = CachedResponse.Fresh,
        newInventory = receipt.Inventory,
        newBalances = receipt.Wallets,
        awardedProducts = receipt.Awarded,
    };
}
