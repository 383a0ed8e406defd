/*
 * Builds the objects for the shop's two card sections and hands their parts to the components that
 * run them. Packs makes three fixed places and a ShopBundleController to fill them; Stacks makes
 * an empty grid and gives ShopCardStackController the method Stack, which builds a row whenever
 * the controller asks. Pack and Stack both put their parts on the same Card, and the notices come
 * from Pale. What shows at a given moment is decided by those components, so parts that take turns
 * may share a spot here.
 */
namespace Game.Shop;

/// <summary>The shop's packs and stacks: white cards, three in a line.</summary>
internal static class ShopCardsLook
{
    /// <summary>
    /// Three cards and their two gaps take 3 × 222 + 2 × 18 = 702. Fixed positions on the card,
    /// such as the centre at 111, follow from this width too.
    /// </summary>
    private const float CardWidth = 222;

    /// <summary>
    /// It begins and ends at -3, so the loop closes without a jump.
    /// </summary>
    private static readonly Clip Sway = new("CardPack_IdleSpin", 4, loops: true)
    {
        ClipTrack.Angle("", (0, -3), (2, 3, Ease.InOutSine), (4, -3, Ease.InOutSine)),
    };

    public static SceneObject Packs()
    {
        ShopBundle[] places = [Pack(1), Pack(2), Pack(3)];
        var line = Line("Places");
        line.Add(places.Select(place => place.Object));
        var allCollected = Pale("AllCollected", "shop_cards_become_coins", 640);
        var section = ShopLook.Section("Packs", "shop_card_packs", line, allCollected);

        line.Tag = TutorialTerms.TAG_AREA_CARD_PACK_SHOP_PANEL;

        // The finest stands on the right.
        section.Add(new ShopBundleController { ShopBundles = [.. places.Reverse()], AllCollected = allCollected });
        return section;
    }

    public static SceneObject Stacks()
    {
        var (line, timer, refresh) = (Line("Places"), new CountdownChip(TimeBy.Server), Buttons.Gems());
        line.Tag = TutorialTerms.TAG_AREA_CARD_STACK_SHOP_PANEL;
        var loading = Pale("Loading", "unavailable_offline", 640);
        // After the controller's Init exactly one of loading, offer and none is switched on. The
        // label ends at 32 + 480 = 512, which leaves the button at 546 clear.
        var offer = Pale(
            "Refresh", "shop_card_stacks_refresh", 480, new SceneObject("Buy", Box.At(546, 12, 140, 70)) { refresh });
        var none = Pale("Refreshed", "shop_card_stacks_refreshed", 640);
        var section = ShopLook.Section("Stacks", "shop_tile_cards", loading, line, offer, none);
        // Puts the timer inside the section's first child, so it depends on the order in which
        // ShopLook.Section adds its children.
        section.Children[0].Add(new SceneObject("Corner", Box.At(394, 3, 300, 40))
        {
            new Row { Along = Place.End },
            new SceneObject("Timer", Box.Sized(208, 40)) { timer },
        });
        section.Add(new ShopCardStackController
        {
            MakeRow = Stack,
            Layout = line,
            LoadingTile = loading,
            RefreshTimer = timer.Countdown,
            RefreshPurchase = offer,
            RefreshButton = refresh,
            RefreshedAlready = none,
        });
        return section;
    }

    /// <summary>
    /// The height starts at 0 and the grid fits it to its rows. Cells have the size that Card uses,
    /// so the two must change together. A fourth stack would stand centred in a second row.
    /// </summary>
    private static SceneObject Line(string name) => new(name, Box.Sized(ShopLook.Width, 0))
    {
        new Grid
        {
            Cell = new(CardWidth, 332),
            Columns = 3,
            Spacing = 18,
            RowSpacing = 18,
            FitsHeight = true,
            CentresLastRow = true,
        },
    };

    private static SceneObject Pale(
        string name, string term, float width, params SceneObject[] things) => new(name, Box.Sized(ShopLook.Width, 100))
    {
        new LayoutPart { GapBefore = 10 },
        new Panel { Fill = Colours.SurfaceQuiet, Radius = Radii.Mat },
        House.Label(term, Box.At(32, 24, width, 48), Fonts.Subheading, Align.Left),
        things,
    };

    /// <summary>
    /// The number sets the name and the start of the sway: 0.3, 0.6 and 0.9 for places 1 to 3.
    /// </summary>
    private static ShopBundle Pack(int number)
    {
        var foil = new Picture();
        var sticker = new Picture();
        var chest = new Picture();
        var player = new ClipPlayer(Sway);
        var info = new ButtonArea();
        // The player sits on the pack itself, so foil and sticker tilt together while words and
        // price keep still.
        var pack = new SceneObject("Pack", Box.Around(new(111, 100), 170))
        {
            foil,
            player,
            new SceneObject("Sticker", Box.Sized(74, 74)) { sticker },
        };
        var (words, price) = (Words(), Price());
        var bundle = new ShopBundle
        {
            CardPackHolder = pack,
            Foil = foil,
            Sticker = sticker,
            BundleImage = chest,
            Description = words,
            InfoButton = info,
            Price = price,
            Animator = player,
            SpinStartOffset = number * 0.3f,
        };
        // Pack and chest share the centre (111, 100), as ShopBundle.Init shows one or the other.
        // Adding the bundle to the card gives it the Object that Packs lays out.
        Card(
            $"Pack{number}",
            words,
            price,
            pack,
            new("Chest", Box.Around(new(111, 100), 160)) { chest },
            new("Info", Box.At(158, 4, 60, 60)) { info, House.Picture("signs/info-bold", Box.Sized(34, 34)) }).Add(bundle);
        return bundle;
    }

    private static ShopItemCardStack Stack()
    {
        Picture[] frames = [new(), new(), new()];
        var (tile, symbol, words, price) = (new LetterTile { Letter = "A", Points = 1 }, new Picture(), Words(), Price());
        var progress = new Bar { Back = Colours.Locked, Shadow = null, Text = { Font = Fonts.Small } };
        // Covers much the same area as the price; ShopItemCardStack.ShowProgress shows one or the
        // other.
        var gotIt = new SceneObject("GotIt", Box.At(14, 250, 194, 52))
        {
            new Row { Along = Place.Middle, Spacing = 6 },
            House.Tick(Box.Sized(44, 44)),
            new SceneObject("Words") { new Text { Key = "shop_got_it", Font = Fonts.Subheading, ShrinkTo = 0.7f } },
        };
        var stack = new ShopItemCardStack
        {
            Frames = frames,
            CardImage = symbol,
            RelatedTile = tile,
            Progress = progress,
            Amount = words,
            PurchasedTick = gotIt,
            Price = price,
        };
        Card(
            "Stack",
            words,
            price,
            Frame(frames[0], -8, 9),
            Frame(frames[1], 8, -9),
            Frame(frames[2], 0, 0),
            new("Tile", Box.Around(new(111, 72), 66)) { tile },
            new("Disc", Box.Around(new(172, 42), 56))
            {
                new Ellipse { Fill = Colours.SurfaceQuiet },
                new SceneObject("Symbol", Box.Sized(42, 42)) { symbol },
            },
            new("Progress", Box.At(46, 128, 130, 34)) { progress },
            gotIt).Add(stack);
        return stack;

        static SceneObject Frame(Picture picture, float x, float angle)
        {
            // The shift counts from the card's centre, so -8, 8 and 0 put the frames at 103, 119
            // and 111; the unturned one comes last and lies on top.
            var box = Box.Around(new(111 + x, 92), 152);
            box.Angle = angle;
            return new SceneObject("Frame", box)
            {
                new SceneObject("Shadow", Box.Inset(20, 2, 20, 2)) { new Panel { Radius = 18, Shadow = Shadows.Toast, TakesHits = false } },
                new SceneObject("Face") { picture },
            };
        }
    }

    private static Text Words() => new() { Font = Fonts.Name, ShrinkTo = 0.65f };

    private static GameCurrencyButton Price() => new() { Button = new Button { Font = Fonts.Heading, IconSize = 36 } };

    private static SceneObject Card(
        string name, Text words, GameCurrencyButton price, params SceneObject[] things) => new(name, Box.Sized(CardWidth, 332))
    {
        House.Card(),
        things,
        new SceneObject("Words", Box.At(18, 188, 186, 38)) { words },
        new SceneObject("Buy", Box.At(21, 236, 180, 74)) { price.Button, price },
    };
}
