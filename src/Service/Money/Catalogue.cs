/*
 * Turns the catalogue's text into checked data and looks products up by name. Read is the way in:
 * it parses the text, throws BadContentException at the first fault, fills in what the service
 * itself decides, such as ids and the stamp, and only then calls the private constructor, which
 * builds the name index. Methods that use a Catalogue can therefore count on unique product names
 * and on amounts above 0.
 */
using MorlenConnector;
using Service.Files;
using Service.Http;
using Service.Players;

namespace Service.Money;

/// <summary>All that can be had: products, the offers that sell them for a time, and awards.</summary>
public sealed class Catalogue
{
    /// <summary>The currency number of prices in real money.</summary>
    public const int RealMoney = 3;

    private const int None = -1;

    private readonly Dictionary<string, CommerceProduct> products;

    private Catalogue(CommerceDetails details)
    {
        Details = details;
        // ToDictionary throws on a missing or repeated name, so Read has to rule out both before
        // it gets here.
        products = details.products!.ToDictionary(product => product.name!);
    }

    public CommerceDetails Details { get; }

    /// <summary>Changes with the content.</summary>
    public string Stamp => Details.cacheTimestamp!;

    public CommerceProduct? Find(string? name) => name == null ? null : products.GetValueOrDefault(name);

    public static Catalogue Read(string text)
    {
        var details = ContentJson.Read<CommerceDetails>(text);
        if (details.products is not { Count: > 0 })
        {
            throw new BadContentException(1, "There is no product, and games wait for some.");
        }

        var names = new HashSet<string>();
        foreach (var product in details.products)
        {
            var name = product.name ?? throw new BadContentException(1, "A product has no name.");
            if (!names.Add(name))
            {
                throw ContentJson.Bad(text, name, "There are two products of this name.");
            }

            // OfType drops a missing wallet amount, so one check covers prices, sell prices and
            // deposits. A price of 0 is refused: a free product is one without prices.
            var amounts = (product.prices ?? []).Concat(product.sellPrices ?? []).Append(product.walletAmount).OfType<CommercePrice>();
            if (amounts.Any(price => price.amount < 1 || price.currency < 1))
            {
                throw ContentJson.Bad(text, name, "A price or payment needs a currency and an amount above 0.");
            }

            if (product.type is < 1 or > 8)
            {
                throw ContentJson.Bad(text, name, "Its type must be a number from 1 to 8.");
            }

            if (product.bundleConfig is { } bundle && !CanBeOpened(bundle))
            {
                throw ContentJson.Bad(text, name, "A bundle needs entries with amounts, and how many of them to pick.");
            }

            product.applicationId = People.ApplicationId;
            // Ids follow the order in the text: the first product gets 1, the second 2. A product
            // put in between renumbers those after it.
            product.productId = names.Count;
        }

        // Building this query also replaces a missing offer list, which the loop below and Offers
        // read without a null check.
        var sold = details.products.SelectMany(product => product.bundleConfig?.bundleEntries ?? []).Select(entry => entry.productName)
            .Concat((details.offers ??= []).SelectMany(offer => offer.productNames ?? []));
        if (sold.FirstOrDefault(name => !names.Contains(name ?? "")) is { } unknown)
        {
            throw ContentJson.Bad(text, unknown, "There is no product of this name.");
        }

        foreach (var offer in details.offers)
        {
            offer.offerEnds = offer.offerEnds == 0 ? None : offer.offerEnds;
            offer.limitedSupply = offer.limitedSupply == 0 ? None : offer.limitedSupply;
        }

        details.awards ??= [];
        // Made from the text alone, so the same text gives the same stamp and lists that clients
        // hold stay good.
        details.cacheTimestamp = Secrets.KeyOf(text);
        return new Catalogue(Freshness.Whole(details));
    }

    /// <summary>
    /// More picks than entries are allowed; without duplicates, the till then hands out each entry
    /// once.
    /// </summary>
    private static bool CanBeOpened(CommerceBundleConfig bundle) =>
        bundle.numberOfEntriesToPick > 0 && bundle.bundleEntries is { Count: > 0 } entries && entries.TrueForAll(entry => entry.amount > 0);
}
