/*
 * Registers the two carousel cards for cross-promotion as templates and builds both in the same
 * way. First and Second differ in the banner component that they create; Make passes it the
 * picture and the title that are also in the look, so that the component fills what is on view.
 */
using Game.Home;

namespace Game.Adverts;

internal static class CrossPromoBannerLook
{
    [Template(BannerLook.Folder + "KOVTenYear")]
    public static SceneObject First() => Make((art, name) => new TenYrBanner { Art = art, Name = name });

    [Template(BannerLook.Folder + "DUZECrossPromo")]
    public static SceneObject Second() => Make((art, name) => new DUZECrossPromoBanner { Art = art, Name = name });

    private static SceneObject Make(Func<Picture, Text, CrossPromoBanner> banner)
    {
        var look = new BannerLook("", null, BannerLook.Play());
        var art = new Picture { Fit = PictureFit.Cover, TakesHits = false };
        look.Note.Key = "ad_mark";
        return look.Build(
            banner(art, look.Title),
            new SceneObject("Waiting") { new Panel { Fill = Colours.Pale, TakesHits = false } },
            new SceneObject("Blossom", Box.Sized(96, 96)) { new Blossom { Colour = SKColors.White, TakesHits = false } },
            new SceneObject("Game", Box.At(0, 0, 264, 264)) { art });
    }
}
