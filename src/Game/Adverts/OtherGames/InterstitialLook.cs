/*
 * Builds the object tree of the promotion screen in code. Make wraps the poster in a container
 * that is switched off and puts CrossPromoApi beside it, with a reference to that container.
 * Poster creates the pictures, texts and buttons first, because the same instances are placed in
 * the tree and handed to Interstitial, which fills and listens to them.
 */
using Kov.Core.CrossPromo;

namespace Game.Adverts;

internal static class InterstitialLook
{
    [Template("CrossPromoApi")]
    public static SceneObject Make()
    {
        var container = new SceneObject("Container") { new Layer { Level = Levels.Advert }, Poster() };
        container.Active = false;
        // CrossPromoApi is a sibling of the container and not a child, so switching the container
        // off does not switch it off too.
        return new SceneObject("CrossPromoApi") { container, new CrossPromoApi { Container = container } };
    }

    private static SceneObject Poster()
    {
        var creative = new Picture { Fit = PictureFit.Cover };
        // The same radius as the pale panel behind it, so the panel's corners do not show around
        // the picture.
        var overlay = new Picture { Fit = PictureFit.Cover, Radius = Radii.MatchCard };
        var title = new Text { Font = Fonts.Answer, Align = Align.Left, ShrinkTo = 0.7f };
        var description = new Text { Align = Align.Left, VerticalAlign = VerticalAlign.Top, Wraps = true, Fits = true, ShrinkTo = 0.75f };
        var (close, cta) = (AdvertLook.CloseButton(), Buttons.Primary());
        (cta.Font, cta.Text.ShrinkTo) = (Fonts.ButtonLarge, 0.6f);
        // The boxes line up by their numbers: the sheet ends at 24 + 702 = 726, and so does the
        // close button at 654 + 72. Inside the sheet the title ends at 168 + 510 = 678, which
        // leaves 24 as on the left, and the button has 121 on both sides, as 702 - 121 - 460 =
        // 121.
        return new SceneObject(nameof(UnitType.Interstitial))
        {
            new Panel { Fill = Colours.Sky },
            new SceneObject("Creative") { creative, new PosterSides(creative) },
            new SceneObject("Sheet", Box.At(24, 1000, 702, 310))
            {
                new Panel { Radius = Radii.Mat, Shadow = Shadows.Card },
                new SceneObject("Banner", Box.At(24, 22, 124, 124))
                {
                    new Panel { Fill = Colours.Pale, Radius = Radii.MatchCard },
                    new SceneObject("Blossom", Box.Sized(72, 72)) { new Blossom { Colour = SKColors.White } },
                    new SceneObject("Overlay") { overlay },
                },
                new SceneObject("Title", Box.At(168, 24, 510, 48)) { title },
                new SceneObject("Description", Box.At(168, 72, 510, 84)) { description },
                new SceneObject("TakeALook", Box.At(121, 168, 460, 116)) { cta },
            },
            new SceneObject("Close", Box.At(654, 18, 72, 78)) { close },
            new Interstitial
            {
                CreativeImage = creative,
                OverlayImage = overlay,
                CloseButton = close,
                CtaButton = cta,
                TitleText = title,
                DescriptionText = description,
            },
        };
    }
}
