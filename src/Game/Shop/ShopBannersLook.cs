namespace Game.Shop;

/// <summary>The banners of the carousel, as wide as the shop.</summary>
internal static class ShopBannersLook
{
    private static readonly ChipKind White = new(Colours.Surface, Colours.Text);

    public static SaleBanner StarterPack()
    {
        var look = new WideOfferLook("shop_starter_pack");
        var oldPrice = new Text();
        var amount = new Chip { Kind = White, Font = Fonts.Answer, Icon = "own/gem", IconSize = 40 };
        var banner = new SaleBanner
        {
            CurrentPrice = look.Price.Text,
            OldPrice = oldPrice,
            GemAmount = amount.Text,
            Buttons = [look.Price],
        };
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
        var (one, upper, lower) = (Amount(108), Amount(76), Amount(140));
        var single = new SingleCurrencyDisplay { CurrencyIcon = one.Icon, Display = one.Ground, GemAmount = one.Number };
        var dual = new DualCurrencyDisplay
        {
            Currency1 = upper.Icon,
            Display1 = upper.Ground,
            Amount1 = upper.Number,
            Currency2 = lower.Icon,
            Display2 = lower.Ground,
            Amount2 = lower.Number,
        };
        SceneObject[] figures = [Figure("happy", "own/letter-bag-happy"), Figure("gift", "objects/wrapped-gift")];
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
            [.. figures, new("Single") { one.Made, single }, new("Dual") { upper.Made, lower.Made, dual }, WideOfferLook.OldPrice(oldPrice)])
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
        var banner = new AdFreeBanner { CurrentPrice = price.Text, Buttons = [price] };
        (words.Font, words.Align, words.ShrinkTo) = (Fonts.Heading, Align.Left, 0.7f);
        ShopLook.Row(
            "AdFree",
            price,
            House.Picture("objects/television", Box.At(32, 18, 66, 66)),
            new("Words", Box.At(116, 26, 386, 48)) { words })
            .Add(banner);
        return banner;
    }

    private static (SceneObject Made, Panel Ground, Picture Icon, Text Number) Amount(float y)
    {
        var (ground, icon, number) = (new Panel { Radius = Radii.Pill }, new Picture(), new Text { Font = Fonts.Heading });
        var made = new SceneObject("Amount", Box.At(216, y, 196, 54))
        {
            ground,
            new SceneObject("Icon", Box.At(12, 6, 42, 42)) { icon },
            new SceneObject("Number", Box.At(56, 0, 124, 54)) { number },
        };
        return (made, ground, icon, number);
    }
}
