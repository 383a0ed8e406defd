/*
 * Builds the object trees of the campaign popups, each registered by its Template path. A template
 * method creates a fresh OfferLook, lays art of its own on the shared frame, adds the buttons and
 * builds the tree around an offer component whose Parts come from that same look. Single offers
 * show their goods on the art and have an accept button. MultiOffer and Forest leave both to their
 * rows: they share Several, and pass one rows object to the layout and to SubOffersContainer, so
 * the rows made later land in the popup.
 */
namespace Game.Campaigns;

/// <summary>The popups that a campaign's variant may name; each is the shared frame on a ground of its own.</summary>
internal static class OfferPopupsLook
{
    /// <summary>
    /// RewardRows puts goods at fixed heights on this art. The name under the chest is centred at
    /// 446 and 50 high, so it reaches 471; a much lower art would cut it off.
    /// </summary>
    private const float ArtHeight = 490;

    [Template(CampaignFolders.Popups + "Offer")]
    public static SceneObject Offer()
    {
        var look = new OfferLook();
        var popup = look.Begin(
            new Panel { Fill = Glow("#F1FBFF", "#A1DAF8", "#62BAEF") }, ArtHeight, OfferLook.Rays(270), Halo());
        return look.WithButtons(popup).Build(new CampaignOfferBase { Parts = look.Parts(RewardRows.Showcase) });
    }

    [Template(CampaignFolders.Popups + "Discounted")]
    public static SceneObject Discounted()
    {
        var look = new OfferLook();
        var percent = new Text { Font = Fonts.Points, Colour = SKColors.White };
        var kind = new Text { Font = Fonts.Name, Colour = SKColors.White, ShrinkTo = 0.7f };
        var badge = new SceneObject("Badge", Box.At(-36, -54, 154, 154))
        {
            new Blossom { Colour = Colours.FireOrange, Side = ButtonKind.Primary.Side, SideHeight = 6 },
            new SceneObject("Percent", Box.Sized(120, 50, 0, 10)) { percent },
            new SceneObject("Kind", Box.Sized(100, 30, 0, -24)) { kind },
        };
        badge.Box.Angle = 9;
        var (oldPrice, oldQuantity) = (new Text { Font = Fonts.Heading }, new Text { Font = Fonts.Heading });
        // Centred on the art, as 228 + 160 / 2 = 308, and just below the names of Showcase, which
        // end at 421 + 25 = 446.
        var quantity = new SceneObject("OldQuantity", Box.At(228, 448, 160, 38)) { oldQuantity, new StrikeThrough() };
        var popup = look.WithButtons(
            look.Begin(new Panel { Fill = Colours.Glow }, ArtHeight, OfferLook.Rays(270), Halo(), quantity));

        // It stands in the button's own line, before the price.
        var struck = new SceneObject("OldPrice") { oldPrice, new StrikeThrough() };
        // The label must already have a parent, the line inside the button.
        look.Accept.Text.Object.Parent!.Add(struck);
        // Add puts the old price last, so it is moved to the front afterwards.
        struck.Place = 0;
        return popup.Over(badge).Build(new CampaignDiscountedOffer
        {
            Parts = look.Parts(RewardRows.Showcase),
            Badge = badge,
            BadgePercent = percent,
            BadgeType = kind,
            OldPrice = oldPrice,
            OldQuantity = oldQuantity,
        });
    }

    [Template(CampaignFolders.Popups + "TreasureChest")]
    public static SceneObject TreasureChest()
    {
        var look = new OfferLook();
        // RewardRows.InChest sets its prize at (308, 236), above the chest's middle at 280. Move
        // one and the other has to follow.
        var chest = House.Picture("own/chest-gold-open", Box.Around(new(308, 280), 320));
        var popup = look.Begin(new Panel { Fill = Glow("#FBF1FF", "#DDBDF0", "#B58AD8") }, ArtHeight, OfferLook.Rays(270), chest);
        return look.WithButtons(popup).Build(new TreasureChestOfferPopup { Parts = look.Parts(RewardRows.InChest) });
    }

    [Template(CampaignFolders.Popups + "MultiOffer")]
    public static SceneObject MultiOffer()
    {
        var (look, rows) = (new OfferLook(), OfferLook.Rows());
        return Several(
            look, rows, Glow("#FFF3D0", "#FFD9C2", "#F4ACCD"), "objects/strawberry", "objects/basket", "objects/croissant")
            .Build(new CampaignMultiOfferPopup { Parts = look.Parts(), SubOffersContainer = rows });
    }

    [Template(CampaignFolders.Popups + "Forest")]
    public static SceneObject Forest()
    {
        var (look, rows) = (new OfferLook(), OfferLook.Rows());
        return Several(
            look,
            rows,
            Glow("#F3FFE9", "#BFEBC0", "#86D08C"),
            "objects/seedling",
            "objects/deciduous-tree",
            "objects/evergreen-tree")
            .Build(new ForestCampaignMultiOfferPopup
            {
                Parts = look.Parts(),
                SubOffersContainer = rows,
                SingleTreeCampaignID = "one_tree",
                MultiTreeCampaignID = "five_trees",
            });
    }

    /// <summary>
    /// The art is 330 high instead of 490, since the rows need the room below it. Only the later
    /// button is added, because each row brings its own accept button.
    /// </summary>
    private static PopupBuilder Several(
        OfferLook look, SceneObject rows, Fill ground, string left, string middle, string right) => look
        .WithLater(look.Begin(
            new Panel { Fill = ground },
            330,
            OfferLook.Rays(230),
            House.Picture(left, Box.Around(new(158, 254), 100)),
            House.Picture(right, Box.Around(new(458, 254), 100)),
            House.Picture(middle, Box.Around(new(308, 232), 170))).Add(rows, gap: 20));

    /// <summary>
    /// Centred at (308, 264), where Showcase puts the middle prize when it is at its largest.
    /// </summary>
    private static SceneObject Halo() => Blossom.Cloud((308, 264, 140), 110);

    private static Fill Glow(string middle, string between, string edge) =>
        Fill.Round((0, SKColor.Parse(middle)), (0.55f, SKColor.Parse(between)), (1, SKColor.Parse(edge)));
}
