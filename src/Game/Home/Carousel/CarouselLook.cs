/*
 * Builds the carousel's scene object from the row, the parent of its banners, a cover with a
 * spinner and the view that fills the row, all sharing the same content and cover.
 */
namespace Game.Home;

internal static class CarouselLook
{
    public static SceneObject Make()
    {
        var content = new SceneObject("Banners");
        var carousel = new ScrollSnapNew { ContentHolder = content };
        var cover = new SceneObject("Cover", BannerLook.Size)
        {
            new Panel { Fill = Colours.SurfaceQuiet, Radius = Radii.EventCard },
            Spinner.Make(Box.Sized(64, 64)),
        };
        return new SceneObject("Carousel", Box.At(0, 152, 750, 270))
        {
            carousel,
            content,
            cover,
            new HomePageEventView { Carousel = carousel, LoadingCover = cover },
        };
    }
}
