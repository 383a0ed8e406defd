/*
 * Builds three banners in code and returns their components, whose Object the shop's list takes
 * in. Each method makes the texts and buttons, hands them to the banner, which keeps them as its
 * properties, and then lays out the same objects. The starter pack and the upsell use
 * WideOfferLook for this, while the advert-free banner is a plain row from ShopLook.
 */
namespace Game.Shop;

/// <summary>The banners of the carousel, as wide as the shop.</summary>
internal static class ShopBannersLook
{
    public static SaleBanner StarterPack()
    {
        var look = new WideOfferLook("shop_starter_pack");
        var oldPrice = new Text();
        var amount = new Chip { Kind = ChipKind.White, Font = Fonts.Answer, Icon = "own/gem", IconSize = 40 };
        var banner = new SaleBanner
        {
            CurrentPrice = look.Price.Text,
            OldPrice = oldPrice,
            GemAmount = amount.Text,
            Buttons = [look.Price],
        };
        // Size 5 is the fullest heap, with six pieces. The scale below enlarges them together, so
        // the front one of 58 comes out at about 78.
        var heap = new SceneObject("Heap", Box.Around(new(130, 136), 100)) { Heaps.Of("own/gem", 5) };
        heap.Box.Scale = new(1.35f);
        look.Build(
            banner,
            heap,
            new SceneObject("Amount", Box.At(240, 112, 170, 62)) { amount },
            WideOfferLook.OldPrice(oldPrice)).Name = "StarterPack";
        return banner;
    }

    public static UpsellBanner Upsell()
    {
        var (look, oldPrice) = (new WideOfferLook("banner_upsell"), new Text());
        var pills = new CurrencyDisplaysLook(Fonts.Heading, () => Box.At(12, 6, 42, 42), () => Box.At(56, 0, 124, 54));
        // The single pill stands at 108, midway between the two of the dual display at 76 and 140.
        // They overlap, so only one of the displays can be shown at a time.
        var single = pills.Single(Box.At(216, 108, 196, 54));
        var dual = pills.Dual(Box.At(216, 76, 196, 54), Box.At(216, 140, 196, 54));
        SceneObject[] figures = [Figure("happy", "own/letter-bag-happy"), Figure("gift", "objects/wrapped-gift")];
        // Both figures have the same box, so the second starts hidden.
        figures[1].Active = false;
        var banner = new UpsellBanner
        {
            Title = look.Title,
            CurrentPrice = look.Price.Text,
            OldPrice = oldPrice,
            Bottom = look.Ground,
            SingleCurrencyDisplay = single,
            DualCurrencyDisplay = dual,
            Tobiros = figures,
            Themes = [new("gold", Colours.Surface, "own/shop-offer"), new("pink", Colours.Surface, "own/head-steps")],
            Buttons = [look.Price],
        };
        look.Build(
            banner,
            [.. figures, single.Object, dual.Object, WideOfferLook.OldPrice(oldPrice)])
            .Name = "Upsell";
        return banner;

        static SceneObject Figure(string name, string picture) => new(name, Box.At(36, 62, 146, 146))
        {
            new Picture { Name = picture },
        };
    }

    /// <param name="words">Says for how many days.</param>
    public static AdFreeBanner AdFree(Text words)
    {
        var price = Buttons.Quiet();
        // The caller keeps the words and hands them to ShopContainer, which writes the days into
        // them; the banner itself gets only the price.
        var banner = new AdFreeBanner { CurrentPrice = price.Text, Buttons = [price] };
        (words.Font, words.Align, words.ShrinkTo) = (Fonts.Heading, Align.Left, 0.7f);
        // The banner is added to the row itself, so switching its Object off takes away the whole
        // row.
        ShopLook.Row(
            "AdFree",
            price,
            House.Picture("objects/television", Box.At(32, 18, 66, 66)),
            new("Words", Box.At(116, 26, 386, 48)) { words })
            .Add(banner);
        return banner;
    }
}
