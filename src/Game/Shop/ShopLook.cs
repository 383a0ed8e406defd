/*
 * Puts the whole shop together in code, for the two templates Tab and Popup. Both call Make, which
 * builds the sections, places them in a scrolling list and hands the parts that change to a
 * ShopContainer. That component fills them later, calling GemRow for each pack. Section and Row
 * are the shared frames for groups and for single offers.
 */
using Game.Home;

namespace Game.Shop;

/// <summary>The shop as a tab and as a popup. Sections that are missing close up.</summary>
internal static class ShopLook
{
    public const float Width = 702;

    [Template("Views/Shop")]
    public static SceneObject Tab()
    {
        var shop = Make(ViewLook.Room, isPopup: false);
        // The availability banner stands beside the shop and not in its list, so it can be seen
        // while the sections are hidden.
        return new SceneObject("Shop") { shop.Object, shop.AvailabilityBanner, new View { ViewType = HomeTab.shop } };
    }

    [Template("Prefabs/Popups/MiniShop")]
    public static SceneObject Popup()
    {
        // The list is laid out 750 wide and shrunk or enlarged as a whole to the width of the
        // popup's art.
        const float scale = PopupBuilder.ArtWidth / 750;
        const float height = 930;
        // Dividing by the scale cancels the scaling below: at a scale of 0.8 the box is 1162.5
        // high and appears as 930.
        var shop = Make(Box.Sized(750, height / scale), isPopup: true);
        shop.Box.Scale = new(scale);
        // Make gives the banner a box for the tab, so the popup replaces it and applies the same
        // scale as to the shop.
        shop.AvailabilityBanner.Box.CopyFrom(Box.Sized(640, 400));
        shop.AvailabilityBanner.Box.Scale = new(scale);
        var head = new SceneObject("Head", Box.Sized(PopupBuilder.TextWidth, 60))
        {
            House.Label("tab_shop", Box.At(0, 0, 320, 60), Fonts.PopupTitle, Align.Left),
            new SceneObject("Gems", Box.At(340, 4, 180, 52)) { new Panel { Fill = Colours.SurfaceQuiet, Radius = Radii.Pill } },
        };
        var gems = new IconAmount(40) { Icon = Purse.Gems.Picture };
        // Picks the "Gems" pill by its position, so it must stay the second child of the head.
        head.Children[1].Add(gems);
        return new PopupBuilder().Close().Add(head)
            .Art(new Panel { Fill = Colours.HomeSky }, height, shop.Object, shop.AvailabilityBanner)
            .Build(new MiniShopPopup { Shop = shop, Gems = gems });
    }

    /// <summary>A heading above things that close up.</summary>
    public static SceneObject Section(
        string name, string term, params IEnumerable<SceneObject> things) => new(name, Box.Sized(Width, 0))
    {
        new Column { FitsHeight = true, Spacing = 10 },
        new SceneObject("Heading", Box.Sized(Width, 46)) { House.Label(term, Box.At(8, 0, 400, 46), Fonts.Heading, Align.Left) },
        things,
    };

    /// <summary>A white row with a price on its right.</summary>
    public static SceneObject Row(string name, Button price, params SceneObject[] things)
    {
        // Sets the font and the shrinking on the button it is given, so a caller's own choice for
        // these would be lost.
        price.Font = Fonts.Heading with { Size = 30 };
        price.Text.ShrinkTo = 0.7f;
        return new SceneObject(name, Box.Sized(Width, 104))
        {
            new Panel { Radius = Radii.Panel, Shadow = Shadows.Card },
            things,
            new SceneObject("Buy", Box.At(512, 13, 168, 72)) { price },
        };
    }

    /// <summary>
    /// The returned component's Object is the box with the list in it, while the banner is left for
    /// the caller to place.
    /// </summary>
    private static ShopContainer Make(Box box, bool isPopup)
    {
        var list = new ScrollList(new Column { Spacing = 16, Padding = new Edges(0, isPopup ? 20 : 8, 0, 28) });
        var (upsell, starter, adFreeWords) = (ShopBannersLook.Upsell(), ShopBannersLook.StarterPack(), new Text());
        var adFree = ShopBannersLook.AdFree(adFreeWords);
        var offer = new SceneObject("CampaignOffer", Box.Sized(Width, 236));
        // Starts with no height and grows with its rows, which ShopContainer adds and destroys.
        var gemRows = new SceneObject("GemRows", Box.Sized(Width, 0)) { new Column { FitsHeight = true, Spacing = 10 } };
        var (gems, gifts) = (Section("GemPacks", "shop_gems", gemRows), GiftboxLook.Section());
        list.Content.Add([upsell.Object, starter.Object, offer]);
        // The popup puts gems first and leaves out the cards for packs and stacks; the tab opens
        // with the gifts.
        list.Content.Add(
            isPopup ? [gems, gifts, adFree.Object] : [gifts, gems, ShopCardsLook.Packs(), ShopCardsLook.Stacks(), adFree.Object]);
        var shop = new ShopContainer
        {
            IsPopup = isPopup,
            Sections = list.Content,
            UpsellBanner = upsell,
            StarterPackBanner = starter,
            CampaignOfferHolder = offer,
            Giftboxes = gifts,
            GemContainer = gemRows,
            MakeGemRow = GemRow,
            AdFreeBanner = adFree,
            AdFreeWords = adFreeWords,
            AvailabilityBanner = ViewLook.Loading("NotYet", "objects/shopping-bags", "shop_not_ready"),
        };
        // The new object needs no variable, as it is reached through shop.Object once the shop has
        // been added to it.
        _ = new SceneObject("ShopList", box) { list, shop };
        return shop;
    }

    /// <summary>
    /// The place counts from 0 and also sets the heap: place 0 gives "GemPack1" with one gem. From
    /// place 4 on the heap stays at its largest, since Heaps limits the size to 5.
    /// </summary>
    private static ShopItemScript GemRow(int place)
    {
        var price = Buttons.Quiet();
        var amount = new Text { Font = Fonts.Answer with { Size = 40 } };
        var badge = new Chip { Font = Fonts.Small };
        var row = new ShopItemScript { BuyButton = price, Description = amount, Badge = badge };
        // The unit takes the width left between the amount and the badge. Adding the script to the
        // finished row makes the row its Object, which the container puts in the list.
        Row(
            $"GemPack{place + 1}",
            price,
            new("Heap", Box.At(20, 2, 104, 100)) { Heaps.Of("own/gem", place + 1) },
            new("Words", Box.At(140, 24, 358, 52))
            {
                new Row { Spacing = 10 },
                new SceneObject("Amount") { amount },
                new SceneObject("Unit", Box.Sized(0, 52)) { new Text { Key = "shop_gems_unit", Align = Align.Left, ShrinkTo = 0.7f }, new LayoutPart { Grows = 1 } },
                badge.Fitted("Badge", Box.Sized(144, 36)),
            }).Add(row);
        return row;
    }
}
