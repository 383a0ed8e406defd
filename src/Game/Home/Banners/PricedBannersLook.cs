/*
 * Builds the cards whose button carries a price, each on the frame that Priced sets up. The
 * button's own text goes to the component as CurrentPrice, so the price appears on the button
 * itself. Where there is an old price, it takes the note's line and is crossed out.
 */
namespace Game.Home;

/// <summary>Banners with a price on their button.</summary>
internal static class PricedBannersLook
{
    [Template(BannerLook.Folder + "AdFree")]
    public static SceneObject AdFree()
    {
        var look = Priced("own/banner-no-adverts", "banner_no_adverts");
        return look.Build(
            new AdFreeBanner { CurrentPrice = look.Action.Text },
            House.Picture("objects/television", Box.At(84, 38, 96, 96)),
            new SceneObject("No", Box.At(46, 3, 172, 172)) { new Picture { Name = "signs/prohibit-bold", Tint = Colours.FireOrange } });
    }

    [Template(BannerLook.Folder + "Sale")]
    public static SceneObject Sale()
    {
        // No term is passed, because the note carries the old price and only the title needs a
        // key.
        var look = Priced("own/banner-sale", null);
        var amount = new Chip { Kind = ChipKind.White, Font = Fonts.Subheading };
        look.Title.Key = "banner_sale";
        var banner = look.Build(
            new SaleBanner { CurrentPrice = look.Action.Text, OldPrice = look.Note, GemAmount = amount.Text },
            House.Picture("own/gem", Box.At(40, 52, 76, 76)),
            House.Picture("own/gem", Box.At(148, 52, 76, 76)),
            House.Picture("own/gem", Box.At(76, 12, 112, 112)),
            new SceneObject("Amount", Box.At(86, 126, 92, 42)) { amount });
        // Added after Build has placed the note, to the object that holds it.
        look.Note.Object.Add(new StrikeThrough());
        return banner;
    }

    [Template(BannerLook.Folder + "Upsell")]
    public static SceneObject Upsell()
    {
        // This ground is also the sprite of the pink theme, and it stays when an offer names no
        // known theme.
        var look = Priced("own/banner-sale", null);
        var pills = new CurrencyDisplaysLook(Fonts.Name, () => Box.At(8, 5, 32, 32), () => Box.At(40, 0, 72, 42));
        // The single pill is centred on 132, and so is the pair, which runs from 8 to 256;
        // UpsellBanner shows one or the other in this row.
        var single = pills.Single(Box.At(72, 126, 120, 42));
        var dual = pills.Dual(Box.At(8, 126, 120, 42), Box.At(136, 126, 120, 42));
        // UpsellBanner compares these names with the one in the offer; until then the happy bag is
        // on show.
        SceneObject[] figures = [Figure("happy", "own/letter-bag-happy", true), Figure("gift", "objects/wrapped-gift", false)];
        look.Title.Key = "banner_upsell";
        var banner = look.Build(
            new UpsellBanner
            {
                Title = look.Title,
                CurrentPrice = look.Action.Text,
                OldPrice = look.Note,
                Bottom = look.Ground,
                SingleCurrencyDisplay = single,
                DualCurrencyDisplay = dual,
                Tobiros = figures,
                Themes =
                [
                    new("pink", Colours.Surface, "own/banner-sale"),
                    new("gold", Colours.Cream, "own/banner-invite"),
                    new("blue", Colours.SurfaceQuiet, "own/banner-no-adverts"),
                ],
            },
            [.. figures, single.Object, dual.Object]);
        look.Note.Object.Add(new StrikeThrough());
        return banner;
    }

    private static BannerLook Priced(string ground, string? term) =>
        new(ground, term, new Button { Kind = ButtonKind.Quiet, Font = Fonts.Name, Text = { ShrinkTo = 0.6f } }) { ActionWidth = 100 };

    private static SceneObject Figure(string name, string picture, bool isShown)
    {
        // Figures stand in the same box, so they would cover each other if more than one were
        // active.
        var figure = House.Picture(picture, Box.At(72, 4, 120, 120));
        (figure.Name, figure.Active) = (name, isShown);
        return figure;
    }
}
