/*
 * Does the work of a sale and of using goods. Once surrounds a purchase: it answers a repeated one
 * from the stored receipt, or else takes from the offer, runs the steps it is given and records
 * the result. Those steps are Pay, then Deliver or Open, and both of the latter end in the private
 * Deliver, which leaves deposits to Credit. Credit decides whether money falls under the gift
 * limits by the price of what was ordered. Steps may already have changed tables when a later one
 * refuses, so callers must let the exception leave their change.
 */
using MorlenConnector;
using Service.Files;
using Service.Http;
using Service.Players;
using Service.Store;

namespace Service.Money;

/// <summary>Takes money and hands out goods. All of it happens inside the caller's change, so it happens whole or not at all.</summary>
public sealed class Till(Wallets wallets, ContentFile<Catalogue> catalogue, Offers offers)
{
    private const int OneTime = 1;
    private const int WalletDeposit = 3;
    private const int ClientDefined = 4;

    // Of a day's gifts. Who has shopped to the limit must still get what they win.
    private const double StoreShare = 0.8;

    /// <summary>A purchase counts once, however often it arrives: later ones get the first answer.</summary>
    public Receipt Once(Tables tables, long playerId, Order order, Func<List<ItemWithProduct>> sell)
    {
        // Looked up before offers.Take, so that a repeat neither uses up supply nor fails because
        // the offer has ended. Without an id a purchase can't be recognised and is sold each time
        // it arrives.
        if (order.Id != null && tables.Purchases.Find(playerId, order.Id) is var (product, told))
        {
            return product == order.Product.name
                ? WireJson.Read<Receipt>(told)!
                : throw Refused.Bad("That purchase was of another product.");
        }

        offers.Take(tables, playerId, order);
        // The argument sell() runs before Write reads anything, so the receipt shows wallets and
        // inventory as they are after the sale.
        var receipt = Write(tables, playerId, order.Currencies, sell());
        // Stored in the same change as the sale: either both are kept or neither, and a failed
        // attempt may be tried again under its id.
        tables.Purchases.Add(
            playerId, order.Id, order.Product.name!, order.Count, Utils.GetEpochTimestamp(), WireJson.Write(receipt));
        return receipt;
    }

    public Receipt Write(Tables tables, long playerId, List<int> currencies, List<ItemWithProduct> awarded) =>
        new(wallets.Of(tables, playerId, currencies), People.Inventory(tables, playerId), awarded);

    public void Pay(Tables tables, long playerId, Order order)
    {
        if (IsGift(order.Product))
        {
            return;
        }

        // Prices can't be null here, because a product without them is a gift and has returned
        // above.
        var price = order.Product.prices!.Find(price => price.currency == order.Currency)
            ?? throw Refused.Bad($"{order.Product.name} can't be paid in currency {order.Currency}.");
        // A price of 30 and a count of 4 take 120. On overflow, checked throws where the product
        // would otherwise wrap to a wrong, perhaps negative, price.
        if (!tables.Wallets.TrySpend(playerId, price.currency, checked(price.amount * order.Count)))
        {
            throw new Refused(Refused.Overdraft);
        }
    }

    public void Deliver(Tables tables, long playerId, Order order) =>
        Deliver(tables, playerId, order.Product, order.Count, order.Product);

    /// <summary>Draws what lies in a bundle and hands it out.</summary>
    public List<ItemWithProduct> Open(Tables tables, long playerId, CommerceProduct bundle, int count, List<string>? unwanted)
    {
        var config = bundle.bundleConfig ?? throw Refused.Bad($"{bundle.name} is no bundle.");
        if (count > Limits.BundlesAtOnce)
        {
            throw Refused.Bad("Those are too many bundles at once.");
        }

        // Leaves out what the client doesn't want; without a list all entries stay.
        var entries = config.bundleEntries!.Where(entry => unwanted?.Contains(entry.productName!) != true).ToArray();
        // Each bundle is drawn on its own, so the rule against duplicates holds within one bundle
        // and not across several.
        var drawn = Enumerable.Range(0, count).SelectMany(_ => Draw(entries, config)).ToList();
        return drawn.ConvertAll(entry =>
        {
            var product = catalogue.Current.Find(entry.productName)!;
            // The bundle is passed as the thing ordered, so its price, not that of the product
            // inside, decides whether a deposit is a gift.
            Deliver(tables, playerId, product, entry.amount, bundle);
            return new ItemWithProduct { product = product, count = entry.amount, parent = bundle };
        });
    }

    public void Consume(Tables tables, long playerId, CommerceProduct product, int count, int currency)
    {
        if (count < 1)
        {
            throw Refused.Bad("At least one must be used.");
        }

        // Settled before anything is taken. A product without sell prices is just used up, and the
        // currency is ignored.
        var worth = product.sellPrices is { Count: > 0 } prices
            ? prices.Find(price => price.currency == currency) ?? throw Refused.Bad($"{product.name} isn't worth currency {currency}.")
            : null;
        if (!tables.Items.TryTake(playerId, product.name!, count))
        {
            throw Refused.NotFound($"The player doesn't own that many of {product.name}.");
        }

        if (worth != null)
        {
            Credit(tables, playerId, worth, count, product);
        }
    }

    /// <summary>Real money is paid to a store that this service can't ask, so such products count as gifts like any other.</summary>
    private static bool IsGift(CommerceProduct product) =>
        product.prices?.Exists(price => price.currency != Catalogue.RealMoney && price.amount > 0) != true;

    /// <param name="ordered">The product itself, or the bundle that held it.</param>
    private void Deliver(Tables tables, long playerId, CommerceProduct product, int count, CommerceProduct ordered)
    {
        // The count multiplies the deposit: 3 of a product that holds 100 credit 300.
        if (product.walletAmount is { } deposit)
        {
            Credit(tables, playerId, deposit, count, ordered);
        }

        // The count includes goods added earlier in this change. A refusal here also undoes the
        // deposit credited above.
        if (product.type == OneTime && (count > 1 || tables.Items.Count(playerId, product.name!) > 0))
        {
            throw Refused.Bad($"{product.name} can be owned only once.");
        }

        // These two types leave nothing in the inventory; a wallet deposit has done its work
        // above.
        if (product.type is not (WalletDeposit or ClientDefined))
        {
            tables.Items.Add(playerId, product.name!, count);
        }
    }

    private void Credit(Tables tables, long playerId, CommercePrice each, int count, CommerceProduct ordered)
    {
        var amount = checked(each.amount * count);
        if (IsGift(ordered))
        {
            // With a daily limit of 1000, gifts from products with a real price are refused once
            // the day's total would pass 800, which leaves 200 for winnings.
            var isFromStore = ordered.prices?.Exists(price => price.currency == Catalogue.RealMoney && price.amount > 0) == true;
            wallets.Give(tables, playerId, each.currency, amount, isFromStore ? StoreShare : 1);
        }
        else
        {
            tables.Wallets.Add(playerId, each.currency, amount);
        }
    }

    private static IEnumerable<CommerceBundleConfigEntry> Draw(CommerceBundleConfigEntry[] entries, CommerceBundleConfig config)
    {
        // GetItems throws on an empty array, which is what remains when the client wants none of
        // the entries.
        if (entries.Length == 0)
        {
            return [];
        }

        // GetItems may pick an entry repeatedly. The shuffle takes each at most once, so 3 picks
        // from 2 entries give 2.
        return config.allowDuplicates
            ? Random.Shared.GetItems(entries, config.numberOfEntriesToPick)
            : entries.OrderBy(_ => Random.Shared.Next()).Take(config.numberOfEntriesToPick);
    }
}
