/*
 * Builds four hint popups, each a message sheet with a small picture in place of the blossom. The
 * templates describe the picture as groups of scene objects; Art gathers them on one ground, and
 * Hint joins it with a button and a HintPopup. That popup fills in title and text when it wakes,
 * from the term given here.
 */
namespace Game.Popups;

/// <summary>Hints, each with the thing it speaks of.</summary>
internal static class HintLook
{
    private const string Word = "QUINTLE";

    /// <summary>
    /// Five tiles of 76 lie in the rack at 28, 108, 188, 268 and 348; the word's last two, L and E,
    /// lie higher and tilted.
    /// </summary>
    [Template("Prefabs/Popups/HintMakeWords")]
    public static SceneObject MakeWords() => Hint("HintMakeWords", "hint_make_words", Art(
        [new SceneObject("Rack", Box.At(20, 108, 576, 92)) { new Panel { Fill = Colours.Mat, Radius = Radii.MatchCard } }],
        Tiles(Word[..5], 28, 112, 76),
        Tile(Word[5], 436, 42, 76, -9),
        Tile(Word[6], 520, 16, 76, 7)));

    [Template("Prefabs/Popups/HintSubmitWords")]
    public static SceneObject SubmitWords()
    {
        // A real button used as a picture: it takes no hits, and its 24 is fixed rather than
        // counted from the tiles.
        var points = new Button { Kind = ButtonKind.Primary, Label = "24", Font = Fonts.Points, Radius = Radii.PointsBlock, TakesHits = false };
        return Hint("HintSubmitWords", "hint_submit_words", Art(
            [new SceneObject("Line", Box.At(20, 60, 576, 96)) { new Panel { Radius = Radii.MatchCard, Shadow = Shadows.Card } }],
            Tiles(Word, 32, 74, 62),
            [new SceneObject("Points", Box.At(500, 68, 84, 74)) { points }]));
    }

    [Template("Prefabs/Popups/HintMakeSwaps")]
    public static SceneObject MakeSwaps() => Hint("HintMakeSwaps", "hint_make_swaps", Art(
        Tile('Q', 130, 58, 96, -7),
        [new SceneObject("Sign", Box.At(258, 58, 100, 100)) { new Picture { Name = "signs/arrows-clockwise-bold", Tint = Colours.DarkBlue } }],
        Tile('E', 390, 58, 96, 6)));

    [Template("Prefabs/Popups/HintQuintle")]
    public static SceneObject Quintle() => Hint("HintQuintle", "hint_quintle", Art(
        [new SceneObject("Meter", Box.At(218, 18, 180, 180)) { new BlossomMeter { Filled = 5 } }]));

    /// <summary>
    /// The term is the title's; HintPopup adds "_desc" for the text, so a new hint needs both.
    /// </summary>
    private static SceneObject Hint(string name, string term, SceneObject art)
    {
        var button = MessageLook.Continue("popup_got_it");
        var sheet = MessageLook.Sheet(MessageLook.Foot(button), art: art);
        return MessageLook.Popup(name, sheet, new HintPopup { Message = sheet, ContinueButton = button, Term = term });
    }

    private static SceneObject Art(params IEnumerable<SceneObject>[] things)
    {
        var art = new SceneObject("Art", Box.At(12, 12, 616, 216))
        {
            new Panel { Fill = Colours.Sky, Radius = Radii.MatchCard },
            new Mask { Radius = Radii.MatchCard },
        };
        foreach (var thing in things)
        {
            art.Add(thing);
        }

        return art;
    }

    private static IEnumerable<SceneObject> Tiles(string letters, float x, float y, float size) =>
        letters.SelectMany((letter, i) => Tile(letter, x + (size + 4) * i, y, size, 0));

    /// <summary>
    /// Gives a sequence of one, so that a single tile can stand beside whole groups in Art's
    /// arguments.
    /// </summary>
    private static IEnumerable<SceneObject> Tile(char letter, float x, float y, float size, float angle)
    {
        var box = Box.At(x, y, size, size);
        box.Angle = angle;
        // Enough for the letters of Word: Q is 10, U is 2, and I, N, T, L and E fall to 1.
        var points = letter switch { 'Q' => 10, 'U' => 2, _ => 1 };
        return [new SceneObject($"{letter}", box) { new LetterTile { Letter = $"{letter}", Points = points } }];
    }
}
