using MorlenConnector;
using Service.Files;
using Service.Http;
using Service.Store;

namespace Service.Money;

/// <summary>A product that offers name is sold only while one of them runs, and to each player only as often as it says.</summary>
public sealed class Offers(ContentFile<Catalogue> catalogue)
{
    /// <summary>Those that haven't ended, each with what is left of it for this player.</summary>
    public List<CommerceProductOffer> For(Tables tables, long playerId)
    {
        var now = Utils.GetEpochTimestamp();
        return [.. catalogue.Current.Details.offers!.Where(offer => !offer.HasEndDate || now < offer.offerEnds).Select(offer =>
            new CommerceProductOffer
            {
                campaignKey = offer.campaignKey,
                productNames = offer.productNames,
                offerEnds = offer.offerEnds,
                limitedSupply = offer.limitedSupply,
                config = offer.config,
                availableItems = offer.HasLimitedSupply
                    ? Math.Max(0, offer.limitedSupply - tables.Purchases.FromOffer(playerId, offer.campaignKey ?? ""))
                    : int.MaxValue,
            })];
    }

    /// <summary>Part of the purchase itself.</summary>
    public void Take(Tables tables, long playerId, Order order)
    {
        if (!catalogue.Current.Details.offers!.Exists(offer => offer.HasOfferForProduct(order.Product)))
        {
            return;
        }

        var offer = For(tables, playerId)
            .Where(offer => offer.HasOfferForProduct(order.Product) && offer.availableItems >= order.Count)
            .OrderByDescending(offer => offer.campaignKey == order.CampaignKey)
            .FirstOrDefault() ?? throw Refused.NotFound($"No offer of {order.Product.name} is left.");
        if (offer.HasLimitedSupply)
        {
            tables.Purchases.CountFromOffer(playerId, offer.campaignKey ?? "", order.Count);
        }
    }
}
