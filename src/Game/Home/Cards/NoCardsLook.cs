/*
 * Draws the scene for a player without matches in two separate objects: Make gives the labels,
 * sparks and spelled word, Island the picture and the bag. They share one set of coordinates and
 * one rhythm of turning, so a change of either must suit the other.
 */
namespace Game.Home;

/// <summary>The letter bag on its island, below tiles that spell "Play" in the player's language.</summary>
internal static class NoCardsLook
{
    /// <summary>
    /// Delay from one tile's turn to the next. The bag waits four steps, 0.24, and so follows a
    /// word of four letters.
    /// </summary>
    private const float TurnStep = 0.06f;

    private static readonly (float X, float Y, float Size)[] Sparks = [(108, 640, 34), (648, 650, 40), (214, 806, 26), (548, 812, 22)];

    /// <summary>It leaves room for one row of cards.</summary>
    public static SceneObject Island() => new("Island")
    {
        House.Picture("own/home-first-match", Box.At(75, 842, 600, 200)),
        new SceneObject("Bag", Box.At(250, 710, 250, 250))
        {
            OpenBag.Make(250, new Picture { Name = OpenBag.Happy, TakesHits = false }, turnsAfter: 4 * TurnStep),
        },
    };

    public static SceneObject Make()
    {
        var word = new SceneObject("Word");
        word.Add(new SpelledWord { Term = "home_play_tiles", MakeTile = Tile });
        return new SceneObject("NoCards")
        {
            House.Label("home_no_matches_title", Box.At(90, 450, 570, 60), Fonts.PopupTitle),
            House.Label("home_no_matches_desc", Box.At(90, 510, 570, 36)),
            Sparks.Select(spark => new SceneObject("Spark", Box.Around(new(spark.X, spark.Y), spark.Size))
            {
                new Picture { Name = "signs/sparkle-fill", Tint = Colours.Claimable },
            }),
            word,
        };
    }

    /// <summary>The tiles stand on an arc, and hop in turn.</summary>
    private static SceneObject Tile(char letter, int place, int count)
    {
        var size = count > 4 ? 80 : 108;
        // Distance from the word's middle: four tiles of 108 stand at -177, -59, 59 and 177. The
        // arc then adds about 60 to the outer tiles' y and 7 to the inner ones'.
        var aside = (place - (count - 1) / 2f) * (size + 10);
        var box = Box.Around(new(375 + aside, 626 + aside * aside / 520), size);
        var tile = ShownTile.Make(letter, box, angle: -aside / 11, turnsAfter: place * TurnStep);
        // Each tile hops 0.12 after its neighbour.
        var at = 0.4f + 0.12f * place;
        var hop = new Clip("Hop", 3, loops: true)
        {
            ClipTrack.ShiftY("", (at, 0), (at + 0.16f, 18, Ease.OutQuad), (at + 0.4f, 0, Ease.OutBack)),
        };
        return tile.Playing(hop);
    }
}
