/*
 * Builds the offers that lie inside a popup or in the shop, registered by Template paths for rows
 * and shop offers. Parts makes an accept button and a goods container with the function that fills
 * it, and Row sets both on a ground, together with the offer component that drives them. CardPack
 * and InShop put such pieces into frames of their own. The goods are arranged only when the offer
 * is initialised, so the layouts are passed as functions of the reward list.
 */
using Game.Shop;

namespace Game.Campaigns;

/// <summary>Offers that lie in a popup or in the shop.</summary>
internal static class OfferRowsLook
{
    /// <summary>
    /// The same sum as the container's width in OfferLook.Rows, so that a row fills its line; the
    /// two must change together.
    /// </summary>
    public const float Width = PopupBuilder.TextWidth + 24;

    [Template(CampaignFolders.Rows + "Offer")]
    public static SceneObject Offer()
    {
        // Goods puts three rewards at x 74, 192 and 310, and four at 56, 142, 228 and 314.
        var parts = Parts(rewards => Goods(rewards, 58));
        return Row(new Panel { Fill = Colours.OpenStep, Radius = Radii.Panel }, 150, new CampaignOfferBase { Parts = parts });
    }

    [Template(CampaignFolders.Rows + "Bundle")]
    public static SceneObject Bundle()
    {
        var ground = new Panel { Fill = Colours.OpenStep, Radius = Radii.Panel };
        var palettes = GenericOfferLook.Palettes(ground, ("#FFF3D0", "#FFE09A"), ("#FFEAF3", "#FBC8DF"), ("#E9F7FF", "#BFE5FB"));
        // With five rewards MainAndMore puts the main one at x 70 and the others at 156, 216, 276
        // and 336.
        var row = Row(
            ground, 150, new CampaignGenericShopBundleItem { Parts = Parts(MainAndMore), PaletteCollection = palettes });
        // The palettes are handed to the item and also belong in the row's tree.
        row.Add(palettes);
        return row;
    }

    [Template(CampaignFolders.Rows + "CardPack")]
    public static SceneObject CardPack()
    {
        // A pack shows its first reward only, in the middle of its width: 188 / 2 = 94.
        var parts = Parts(rewards => RewardRows.Line(rewards.Take(1), 94, 76, 116, 0, AmountPlace.Below));
        parts.Accept!.Font = Fonts.Heading;
        parts.Accept.IconSize = 36;
        return new SceneObject("CardPack", Box.Sized(188, 276))
        {
            House.QuietRow(),
            parts.RewardsContainer!,
            new SceneObject("Accept", Box.At(14, 180, 160, 74)) { parts.Accept },
            new CampaignGenericShopCardPackItem { Parts = parts, CollapseToSingleRow = true },
        };
    }

    [Template(CampaignFolders.ShopOffers + "Offer")]
    public static SceneObject InShop()
    {
        var (look, timer) = (new WideOfferLook(), new CountdownChip(TimeBy.Server));
        // Subtitle, Description and Reject stay null here, and the offer passes over parts that
        // are null.
        var parts = new OfferParts
        {
            Title = look.Title,
            Accept = look.Price,
            Timer = timer.Countdown,
            RewardsContainer = new SceneObject("Rewards"),
            ArrangeRewards = rewards => RewardRows.Line(rewards.Take(4), 76, 114, 82, 108, AmountPlace.Pill),
        };
        var corner = new SceneObject("Corner", Box.At(400, 18, 258, 42))
        {
            new Row { Along = Place.End },
            new SceneObject("Timer", Box.Sized(136, 42)) { timer },
        };
        return look.Build(
            new CampaignOfferBase { Parts = parts, AutoDismissPopupOnPurchase = false }, parts.RewardsContainer, corner);
    }

    /// <summary>
    /// Nothing made here is in a tree yet: the caller has to place both the button and the
    /// container, or they won't be seen.
    /// </summary>
    public static OfferParts Parts(Func<IReadOnlyList<EventReward>, IEnumerable<SceneObject>> arrange) => new()
    {
        Accept = new Button { Font = Fonts.Answer, IconSize = 44, Side = 10, Text = { ShrinkTo = 0.6f } },
        RewardsContainer = new SceneObject("Rewards"),
        ArrangeRewards = arrange,
    };

    /// <summary>Up to four, on the left of a row.</summary>
    public static IEnumerable<SceneObject> Goods(IReadOnlyList<EventReward> rewards, float y) => rewards.Count > 3
        ? RewardRows.Line(rewards.Take(4), 56, y, 62, 86, AmountPlace.Below)
        : RewardRows.Line(rewards, 74, y, 74, 118, AmountPlace.Below);

    /// <summary>
    /// The offer's Parts must have Accept and RewardsContainer. The button ends 218 - 194 = 24
    /// before the right edge, and in a row 150 high it spans 21 to 119.
    /// </summary>
    public static SceneObject Row(Panel ground, float height, CampaignOfferBase offer, params SceneObject[] things) =>
        new("Offer", Box.Sized(Width, height))
        {
            ground,
            offer.Parts.RewardsContainer!,
            new SceneObject("Accept", Box.At(Width - 218, height / 2 - 54, 194, 98)) { offer.Parts.Accept! },
            things,
            offer,
        };

    /// <summary>The first large, and up to four others beside it.</summary>
    private static IEnumerable<SceneObject> MainAndMore(IReadOnlyList<EventReward> rewards) =>
    [
        .. RewardRows.Line(rewards.Take(1), 70, 56, 88, 0, AmountPlace.Below),
        .. RewardRows.Line(
            rewards.Skip(1).Take(4),
            rewards.Count > 3 ? 156 : 186,
            rewards.Count > 3 ? 78 : 72,
            rewards.Count > 3 ? 48 : 62,
            rewards.Count switch { > 4 => 60, 4 => 80, _ => 104 },
            AmountPlace.Below),
    ];
}
