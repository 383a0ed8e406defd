/*
 * Builds the tips shown around a match and for finding friends. Most are pages from PagedLook,
 * with pictures laid out by hand on art 616 wide; the one for a whole card is a single notice.
 * Tips for use during play pass through Beside, which confines them to a strip of the screen and
 * lets the game beside them be used, and then through OfTheMatch, which ties them to the scene.
 */
namespace Game.Popups;

/// <summary>Hints, each with the thing it speaks of.</summary>
internal static class HintLook
{
    /// <summary>
    /// MakeWords reads the letters at 5 and 6, so the word needs at least seven. An eighth would
    /// start at 32 + 7 × 66 = 494 in SubmitWords and run into the points block at 500.
    /// </summary>
    private const string Word = "QUINTLE";
    private const float Height = 216;

    /// <summary>
    /// The first five letters lie in the rack, from x 28 in steps of 80, and the last ends at 424.
    /// The other two are tilted and stand higher, as if on their way in.
    /// </summary>
    [Template("Prefabs/Popups/HintMakeWords")]
    public static SceneObject MakeWords() => OverTheCard(PagedLook.Make(Height, PagedLook.Page("hint_make_words",
    [
        new SceneObject("Rack", Box.At(20, 108, 576, 92)) { new Panel { Fill = Colours.Mat, Radius = Radii.MatchCard } },
        .. Tiles(Word[..5], 28, 112, 76),
        Tile(Word[5], 436, 42, 76, -9),
        Tile(Word[6], 520, 16, 76, 7),
    ])));

    /// <summary>
    /// Seven tiles of 62 with gaps of 4 run from 32 to 490, just short of the points at 500.
    /// </summary>
    [Template("Prefabs/Popups/HintSubmitWords")]
    public static SceneObject SubmitWords() => OverTheTray(PagedLook.Make(128, PagedLook.Page("hint_submit_words",
    [
        new SceneObject("Line", Box.At(20, 14, 576, 96)) { new Panel { Radius = Radii.MatchCard, Shadow = Shadows.Card } },
        .. Tiles(Word, 32, 28, 62),
        new SceneObject("Points", Box.At(500, 22, 84, 74))
        {
            new Button { Kind = ButtonKind.Primary, Label = "24", Font = Fonts.Points, Radius = Radii.PointsBlock, TakesHits = false },
        },
    ])));

    [Template("Prefabs/Popups/HintMakeSwaps")]
    public static SceneObject MakeSwaps() => OverTheCard(PagedLook.Make(Height, PagedLook.Page(
        "hint_make_swaps",
        Tile('Q', 130, 58, 96, -7),
        House.Picture("signs/arrows-clockwise-bold", Box.At(258, 58, 100, 100)),
        Tile('E', 390, 58, 96, 6))));

    /// <summary>
    /// Has two pages, so Make adds dots and a close button. It skips Beside and OfTheMatch: the dim
    /// stays, and a change of scene doesn't close it.
    /// </summary>
    [Template("Prefabs/Popups/HintFindFriend")]
    public static SceneObject FindFriend() => PagedLook.Make(
        Height,
        PagedLook.Page(
            "hint_find_friend",
            Face("fox", 90),
            House.Picture("objects/waving-hand", Box.At(253, 50, 110, 110)),
            Face("panda", 386)),
        PagedLook.Page(
            "hint_challenge_friend",
            Face("fox", 90),
            House.Picture("objects/crossed-swords", Box.At(253, 54, 110, 110)),
            Face("panda", 386)));

    [Template("Prefabs/Popups/HintQuintle")]
    public static SceneObject Quintle()
    {
        var (text, ok) = (new Text(), Buttons.Primary("popup_got_it"));
        // Read once while the popup is built, so the text and the badge show the same number; a
        // later change isn't picked up.
        var bonus = MatchModel.getInstance().roldeeBonus;
        text.Translate("hint_quintle_desc", bonus);
        return OfTheMatch(new PopupBuilder()
            .Art("own/head-quintle", 300, new SceneObject("Bonus", Box.Around(new(308, 150), 96))
            {
                new Text { Content = $"+{bonus}", Font = Fonts.Heading with { Size = 38 } },
            })
            .Title("hint_quintle")
            .Body(text)
            .Button(ok)
            .Build(new NoticePopup { ContinueButton = ok }));
    }

    /// <summary>For tips that come while the player looks for a word: rack and tray stay in view and in reach.</summary>
    private static SceneObject OverTheCard(SceneObject popup) => Beside(Box.At(0, 126, Stage.Width, 560), popup);

    /// <summary>For the tip that comes when the word is there: the card with its points stays so.</summary>
    private static SceneObject OverTheTray(SceneObject popup) => Beside(Box.At(0, 846, Stage.Width, 480), popup);

    /// <summary>
    /// Expects a popup from PopupBuilder, which names the children "Dim" and "Sheet". The dim is
    /// switched off so that it neither darkens nor covers the game; YieldsToHand then takes over
    /// closing on a press outside the sheet.
    /// </summary>
    private static SceneObject Beside(Box place, SceneObject popup)
    {
        popup.Box.CopyFrom(place);
        popup.Find("Dim")!.Active = false;
        popup.Add(new YieldsToHand { Sheet = popup.Find("Sheet")! });
        return OfTheMatch(popup);
    }

    /// <summary>
    /// StaysInScene notes the active scene when it wakes and dismisses the popup once another is
    /// active.
    /// </summary>
    private static SceneObject OfTheMatch(SceneObject popup)
    {
        popup.Add(new StaysInScene());
        return popup;
    }

    private static SceneObject Face(string name, float x) =>
        new("Face", Box.At(x, 38, 140, 140)) { new Portrait { Name = name, Ring = 7, Shadow = Shadows.Toast } };

    /// <summary>
    /// Each tile starts its own size plus 4 after the one before: with size 76 and x 28, at 28,
    /// 108, 188.
    /// </summary>
    private static IEnumerable<SceneObject> Tiles(string letters, float x, float y, float size) =>
        letters.Select((letter, i) => Tile(letter, x + (size + 4) * i, y, size, 0));

    private static SceneObject Tile(char letter, float x, float y, float size, float angle) =>
        ShownTile.Make(letter, Box.At(x, y, size, size), angle);
}
