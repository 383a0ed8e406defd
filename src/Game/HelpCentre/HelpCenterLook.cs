/*
 * Puts the articles' page together and returns its wrapper. The parts are made first, because the
 * NavigationController needs the elements on them and the wrapper needs the navigation. The logo
 * is the first item in the scrolling list, and the navigation gets it as well.
 */
namespace KovCenterTool;

/// <summary>The articles' page: bar, search and contact bar stay, the screens scroll between them.</summary>
internal static class HelpCenterLook
{
    public static HelpCenterWrapper Make()
    {
        var list = new ScrollList(new Column { Padding = new Edges(0, 12, 0, 50), Spacing = 36, Beside = Place.Middle });
        var logo = ElementLooks.Logo(Box.Sized(52, 52));
        list.Content.Add(logo);
        var (bar, search, footer, preloader) = (BarLooks.NavBar(), BarLooks.Search(), BarLooks.Footer(), BarLooks.Preloader());
        // Both start hidden, until something shows them.
        footer.Active = preloader.Active = false;
        // The footer has two switches: the wrapper turns this holder on once the player may write
        // to support, and FooterBarElement shows or hides itself within it. It is seen only when
        // both are on.
        var wayToSupport = new SceneObject("WayToSupport") { footer };
        var navigation = new NavigationController
        {
            List = list,
            NavBar = bar.Get<NavBarElement>()!,
            Search = search.Get<SearchElement>()!,
            LogoElement = logo.Get<LogoElement>()!,
            FooterBar = footer.Get<FooterBarElement>()!,
            Preloader = preloader.Get<PreloaderElement>()!,
        };
        return new SceneObject("HelpCenter")
        {
            PageLook.Ground(),
            new SceneObject("Screens", Box.At(0, 206, 750, 1128).HeldAt(0.5f, 1)) { list },
            bar,
            search,
            wayToSupport,
            preloader,
            new SlidesIn(),
            navigation,
            new HelpCenterWrapper { ElementSource = ElementLooks.Source, Navigation = navigation, WayToSupport = wayToSupport },
        }.Get<HelpCenterWrapper>()!;
    }
}
