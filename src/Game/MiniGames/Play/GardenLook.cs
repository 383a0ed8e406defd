/*
 * Builds the object tree of a level's screen and connects its parts. Make first creates what
 * several others need, such as the lawn, the shelf, the boosters and the input, then places each
 * in the tree and hands the same instances to the RuruVezeController and the helpers. Balances and
 * Shelf build two of those parts. Play does not begin here: MiniGamesController calls the
 * controller's Init once the scene is in place.
 */
using BoardEngine;

namespace RuruVeze;

/// <summary>The screen of a level: the lawn, the mat below it, and the balances above.</summary>
internal static class GardenLook
{
    /// <summary>
    /// Drawn in the shelf's own 366 by 170 units: the sides flare out at the bottom, and the flat
    /// top runs from 70 to 296.
    /// </summary>
    private const string ShelfOutline = "M0 128Q30 128 30 98V40Q30 0 70 0H296Q336 0 336 40V98Q336 128 366 128V170H0Z";
    /// <summary>
    /// The same shape drawn 6 units further in, which leaves a rim of the outline's colour. A
    /// change to one path needs the same change in the other.
    /// </summary>
    private const string ShelfTop = "M0 134Q36 134 36 98V40Q36 6 70 6H296Q330 6 330 40V98Q330 134 366 134V170H0Z";

    [Template(SceneNames.Folder + SceneNames.TileMatch)]
    public static SceneObject Make()
    {
        var lawn = new SceneObject("Lawn", Box.Sized(0, 0)) { new Layer { Level = Constants.DefaultLayerId, ByDepth = true } };
        var (shelf, boosters, balances, popups) = (Shelf(), BoostersLook.Make(), Balances(), TrioPopupsLook.Make());
        // The builder gets the same lawn and shelf that are placed in the tree below, so what it
        // does to them shows on the screen.
        var (input, boards) = (new InputController(), new BoardBuilder { Lawn = lawn, Shelf = shelf });
        var menu = Buttons.Sign("list-bold", 36);
        menu.Side = 0;
        var menuObject = new SceneObject("Menu", Box.At(24, 22, 60, 60)) { menu };
        // Takes the boosters, the balances and the menu as arguments, so these have to exist by
        // now.
        var tutorial = TrioTutorialLook.Make(boosters, balances, menuObject);
        var debug = new Text { Font = Fonts.Small };
        var testing = House.Picture("signs/robot-fill", Box.At(100, 28, 48, 48));
        // Hidden at first; TestTileInputHelper receives this picture as its Canvas.
        testing.Active = false;
        // The controller's parts are fetched from the finished objects with Get, so each of those
        // must keep its component: without the RuruVezeCanvasScript that Balances adds, for
        // instance, Canvas would have nothing to hold.
        return new SceneObject(SceneNames.TileMatch)
        {
            new Picture { Name = "own/trio-ground", Fit = PictureFit.Cover },
            new SceneObject("Mat", Box.At(0, 1010, 750, 324))
            {
                new Layer { Level = Constants.MatLayerId },
                new TableTop(),
                shelf,

                // The shelf rises out of the mat.
                new SceneObject("Foot", Box.At(192, 6, 366, 318)) { new Panel { Fill = Colours.Mat } },
            },
            new SceneObject("Boards") { lawn, input, boards },
            new SceneObject("Controls")
            {
                new Layer { Level = Constants.MatLayerId },
                menuObject,
                balances,
                boosters,
                testing,
                new SceneObject("DebugLevel", Box.At(24, 84, 702, 30)) { debug },
            },
            tutorial,
            popups,
            new TestTileInputHelper { Input = input, Boards = boards, Canvas = testing },
            new RuruVezeController
            {
                DebugLevelText = debug,
                Input = input,
                Popups = popups.Get<RuruVezePopupController>()!,
                Boosters = boosters.Get<BoostersController>()!,
                Tutorial = tutorial.Get<RuruVezeTutorialController>()!,
                Canvas = balances.Get<RuruVezeCanvasScript>()!,
                Boards = boards,
                MenuButton = menu,
            },
        };
    }

    private static SceneObject Balances()
    {
        // The shop's click area belongs to the whole GemShop object, 184 wide, and not just to the
        // plus.
        var (tickets, gems, shop) = (new Balance { Icon = "own/trio-ticket" }, new Balance { Icon = "own/gem" }, new ButtonArea());
        // The Even panel reaches from 118 to 184, so it covers the last 28 units of the 146 wide
        // gem balance and joins it to the plus in one pill.
        return new SceneObject("Balances")
        {
            new SceneObject("Tickets", Box.At(381, 27, 146, 50)) { tickets },
            new SceneObject("GemShop", Box.At(542, 27, 184, 50))
            {
                new Panel { Radius = Radii.Pill, Shadow = Shadows.Pill },
                shop,
                new SceneObject("Gems", Box.At(0, 0, 146, 50)) { gems },
                new SceneObject("Even", Box.At(118, 0, 66, 50)) { new Panel { Radius = Radii.Pill } },
                new SceneObject("Plus", Box.At(139, 5, 40, 40))
                {
                    new Panel { Fill = Colours.Pale, Radius = Radii.Pill },
                    House.Picture("signs/plus-bold", Box.Sized(24, 24)),
                },
            },
            new RuruVezeCanvasScript { Tickets = tickets, Gems = gems, GemShopButton = shop },
        };
    }

    private static SceneObject Shelf()
    {
        // Placed 128 above the mat's top edge, so 42 of its 170 units lie on the mat, where the
        // Foot of equal width meets it. The wells are 84 wide and 92 apart: the first three start
        // at 49, 141 and 233, and the third ends at 317, which leaves 49 on the right as on the
        // left.
        var shelf = new SceneObject("Shelf", Box.At(192, -128, 366, 170))
        {
            new PathShape { Path = ShelfOutline, Fill = MatchColours.MatEdge },
            new SceneObject("Top") { new PathShape { Path = ShelfTop, Fill = MatchColours.Day.Top } },
            Enumerable.Range(0, Level.Trio).Select(column => new SceneObject("Place", Box.At(49 + column * 92, 34, 84, 88))
            {
                MatchColours.TileWell(19),
            }),
        };
        // Unseen until other code switches it on.
        shelf.Active = false;
        return shelf;
    }
}
