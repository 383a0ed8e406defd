/*
 * Builds the table on which won cards are dealt, together with the clips that move its parts. Make
 * creates the CardTable with its widgets and clip players, then hangs them in a scene tree; the
 * clips find their targets by object name relative to the object that holds the player, so names
 * and tracks have to change together. Boxes measure downwards from the top, while a positive
 * ShiftY moves a thing up. Make leaves the table in its hidden starting pose, and the clips bring
 * it in.
 */
namespace Game.Collections;

/// <summary>A tile back and its row above, the mat with won cards below. All of it is placed on the whole canvas.</summary>
internal static class CardTableLook
{
    /// <summary>
    /// The mat's box begins this far above the bottom edge and MatAppear starts it this far below
    /// its place, so it enters from just outside the screen.
    /// </summary>
    private const float MatHeight = 531;

    /// <summary>Above the screen, with the words below the row.</summary>
    private const float AlbumAway = 860;

    /// <summary>
    /// The album's lowest part, the words, ends at 714 + 84 = 798, so a shift of 860 clears the top
    /// edge.
    /// </summary>
    public static readonly Clip AlbumLeave = new("Album_Leave", 0.3f) { ClipTrack.ShiftY("", (0, 0), (0.3f, AlbumAway, Ease.InCubic)) };

    private static readonly Clip MatAppear = new("Mat_Appear", 0.4f) { ClipTrack.ShiftY("", (0, -MatHeight), (0.4f, 0, Ease.OutQuart)) };

    /// <summary>
    /// The mat sinks by 270 of its 531 and leaves 261 in sight; the tray has faded out long before
    /// it arrives.
    /// </summary>
    private static readonly Clip MatRest = new("Mat_Rest", 0.5f)
    {
        ClipTrack.Opacity("Tray", (0, 1), (0.15f, 0)),
        ClipTrack.ShiftY("", (0, 0), (0.5f, -270, Ease.InOutQuart)),
    };

    private static readonly Clip AlbumAppear = new("Album_Appear", 0.55f) { ClipTrack.ShiftY("", (0, AlbumAway), (0.55f, 0, Ease.SoftBack)) };

    /// <summary>
    /// Shifts of children add to the album's own: the prize ends 230 - 70 = 160 lower and a quarter
    /// larger, the words 230 + 20 = 250 lower, which makes room for the grown tile.
    /// </summary>
    private static readonly Clip AlbumRest = new("Album_Rest", 0.5f)
    {
        ClipTrack.ShiftY("", (0, 0), (0.5f, -230, Ease.InOutQuart)),
        ClipTrack.ShiftY("Prize", (0, 0), (0.5f, 70, Ease.InOutQuart)),
        ClipTrack.Scale("Prize", (0, 1), (0.5f, 1.25f, Ease.InOutQuart)),
        ClipTrack.ShiftY("Purpose", (0, 0), (0.5f, -20, Ease.InOutQuart)),
    };

    /// <summary>
    /// The coins' box ends at 25 + 50 = 75, so a start 100 higher is out of sight.
    /// </summary>
    private static readonly Clip WalletAppear = new("Wallet_Appear", 0.35f) { ClipTrack.ShiftY("", (0, 100), (0.35f, 0, Ease.OutBack)) };

    public static SceneObject Ground() => new("Ground") { new Picture { Name = "own/card-pack-glow", Fit = PictureFit.Cover } };

    public static CardTable Make(CardPace pace)
    {
        var table = new CardTable
        {
            CurrentTile = TileLook.Tile(Box.Sized(250, 250), 4),
            Purpose = new SceneObject("Purpose", Box.At(60, 714, 630, 84)) { new Text { Key = "cards_purpose", Font = Fonts.Subheading, Wraps = true } },
            Row = TileCardLook.Row(Box.At(0, 22, 702, 170), 128, 174),
            LargeCards = [.. Enumerable.Range(0, WonCards.Places).Select(_ => TileCardLook.Large())],
            TweenRoot = new SceneObject("Flights"),
            MakeFlyingCard = TileCardLook.Flying,
            Coins = new Balance { Icon = "own/coin" },
            Dust = TileCardLook.Sparkles(new(20, 90)),
            Mat = new ClipPlayer(MatAppear, MatRest),
            Album = new ClipPlayer(AlbumAppear, AlbumLeave, AlbumRest),
            Wallet = new ClipPlayer(WalletAppear),
            Pace = pace,
        };
        _ = new SceneObject("Table")
        {
            new SceneObject("Album")
            {
                new SceneObject("Prize", Box.Around(new(375, 260), 380))
                {
                    Blossom.Cloud((190, 194, 190), 70),
                    TileLook.Stars((-36, 104, 46), (-14, 290, 28), (392, 320, 32), (400, 70, 24)),
                    table.CurrentTile.Object,
                },
                new SceneObject("Row", Box.At(24, 465, 702, 245)) { House.Card(), table.Row.Object },
                table.Purpose,
                table.Album,
            },
            new SceneObject("Mat", Box.At(0, Stage.Height - MatHeight, Stage.Width, MatHeight))
            {
                new TableTop(),
                ChestStage.Tray(Box.At(24, 27, 702, 282)),
                table.Mat,
            },
            // A card's badge reaches over its right neighbour.
            table.LargeCards.Reverse().Select(card => card.Object),
            new SceneObject("Coins", Box.At(498, 25, 158, 50)) { table.Coins, table.Wallet },
            new SceneObject("Dust", Box.At(540, 70, 150, 340)) { table.Dust },
            table.TweenRoot,
            table,
        };
        // Sampling each entrance at 0 puts mat, album and wallet at their places off the screen;
        // without it they would stand in their final places until their clips are played.
        table.Mat.Sample(MatAppear, 0);
        table.Album.Sample(AlbumAppear, 0);
        table.Wallet.Sample(WalletAppear, 0);
        table.LargeCards.ToList().ForEach(card => card.Object.Active = false);
        return table;
    }

    /// <summary>A white button below the tray.</summary>
    public static Button Lesser(string name, string term, float width)
    {
        var button = new Button { Kind = ButtonKind.OnBlue, Font = Fonts.Heading, Text = { Key = term, ShrinkTo = 0.7f } };
        // The button joins this object when it is built, so the caller gets the button back and
        // reaches its place in the scene through it.
        _ = new SceneObject(name, Box.Around(new(375, 1212), width, 78)) { button };
        return button;
    }
}
