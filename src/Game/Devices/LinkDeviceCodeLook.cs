/*
 * Builds the page that shows a link code, and the parts that the page for typing one shares with
 * it. Make lays out the page and hands its code row, chip and timer to LinkDeviceCodeDisplay,
 * which later fills the row from Slots or Tiles. Typed does the same for letters being entered.
 * All three go through Spell, which turns each character of a grouped code into one object.
 */
namespace Game.Devices;

internal static class LinkDeviceCodeLook
{
    /// <summary>
    /// Nine tiles of 62, two gaps of 16 and ten spacings of 5 take 640, which fits the row's width
    /// of 702. Larger tiles or a longer code need that sum again.
    /// </summary>
    private const float TileSize = 62;

    [Template("Prefabs/Slides/LinkDeviceCodeDisplay")]
    public static SceneObject Make()
    {
        var code = new SceneObject("Code", Box.At(0, 432, 702, TileSize)) { new Row { Along = Place.Middle, Spacing = 5 } };
        var validity = new Chip { Kind = ChipKind.Info, Icon = "signs/clock-bold" };
        // The countdown writes into the chip's own text, so the chip has to be made first.
        var timer = new Countdown(TimeBy.Server) { Text = validity.Text, Term = "syncing_code_valid" };
        return PageLook.Make(
            new LinkDeviceCodeDisplay { Code = code, Validity = validity, Timer = timer },
            "syncing_code_title",
            PageLook.Hill(),
            new SceneObject("Card", Box.At(24, PageLook.Top, 702, 622))
            {
                House.Card(),
                Art(isComing: false),
                House.Label("syncing_code_type_it", Box.At(24, 376, 654, 40)),
                code,
                new SceneObject("Validity", Box.At(181, 542, 340, 46)) { validity, timer },
            },
            new SceneObject("Steps", Box.At(24, 836, 702, 272))
            {
                House.Card(),
                Step(1, "syncing_code_step_open"),
                Step(2, "syncing_code_step_settings"),
                Step(3, "syncing_code_step_type"),
            });
    }

    /// <summary>The player's face on its way from one device to another.</summary>
    /// <param name="isComing">The account comes to this device; else it goes from here.</param>
    public static SceneObject Art(bool isComing)
    {
        // Large stands for this device and small for the other. The one that the account is going
        // to is faded: large when it comes here, small when it leaves.
        var (here, there) = (new Portrait(), new Portrait());
        var large = new SceneObject("Here", Box.Around(new(206, 192), 124)) { here };
        var small = new SceneObject("There", Box.Around(new(552, 208), 84)) { there };
        (isComing ? large : small).Opacity = 0.45f;
        return new SceneObject("Art", Box.At(12, 12, 678, 348))
        {
            new Picture { Name = "own/link-devices", Radius = Radii.Sheet },
            large,
            small,
            ShownTile.Make('A', Box.Around(new(424, 58), 74), angle: 7),
            new OwnFaces { Faces = [here, there] },
        };
    }

    /// <summary>A tile for each letter so far, and slots for the rest; the next one has a ring.</summary>
    public static IEnumerable<SceneObject> Typed(string letters) =>
        Spell(LinkDeviceCodeDisplay.Group(Padded(letters)), (letter, _) => letter switch
        {
            '?' => new SceneObject("Slot", Size()) { new LetterSlot() },
            '!' => new SceneObject("Next", Size())
            {
                new Panel { Fill = Colours.SurfaceQuiet, Radius = Radii.Slot, Border = Colours.DarkBlue, BorderWidth = 4 },
            },
            _ => ShownTile.Make(letter, Size(), hasPoints: false),
        });

    /// <summary>
    /// The pattern is written out by hand, so it has to change along with
    /// LinkDeviceCodeInput.CodeLength and the grouping.
    /// </summary>
    public static IEnumerable<SceneObject> Slots() => Spell("??? ??? ???", (_, _) => new SceneObject("Slot", Size()) { new LetterSlot() });

    /// <summary>They are dealt one after the other.</summary>
    public static IEnumerable<SceneObject> Tiles(string code) => Spell(code, (letter, index) =>
    {
        // The index counts the gaps too, so a new group starts after a slightly longer pause: in
        // ABC DEF GHI the D has index 4 and starts at 0.2, while C started at 0.1.
        var (tile, at) = (ShownTile.Make(letter, Size(), hasPoints: false), 0.05f * index);
        // The clip lasts for the delay plus 0.32 of growth, and the scale of 0 at its start keeps
        // the tile hidden until its turn.
        var deal = new Clip("Deal", at + 0.32f) { ClipTrack.Scale("", (at, 0), (at + 0.32f, 1, Ease.OutBack)) };
        return tile.Playing(deal);
    });

    /// <summary>
    /// A space becomes a narrow gap and never reaches make. With AB typed, the text is "AB! ???
    /// ???", so make sees A, B, one '!' and six '?'. The objects are made while the result is
    /// enumerated, so going through it twice makes two sets.
    /// </summary>
    private static IEnumerable<SceneObject> Spell(string code, Func<char, int, SceneObject> make) =>
        code.Select((letter, index) => letter == ' ' ? new SceneObject("Gap", Box.Sized(16, 16)) : make(letter, index));

    private static Box Size() => Box.Sized(TileSize, TileSize);

    /// <summary>
    /// Steps 1, 2 and 3 start at 37, 103 and 169, which leaves 8 between them; the last ends at 227
    /// within the card's height of 272.
    /// </summary>
    private static SceneObject Step(int number, string term) => new("Step", Box.At(36, 66 * number - 29, 640, 58))
    {
        new SceneObject("Number", Box.At(0, 0, 58, 58))
        {
            new Blossom(),
            new Text { Content = $"{number}", Font = Fonts.Subheading, Colour = Colours.Surface },
        },
        House.Label(term, Box.Inset(74, 0, 0, 0), align: Align.Left),
    };

    /// <summary>To the code's length: '!' for the place that is typed next, '?' for those after it.</summary>
    private static string Padded(string letters) =>
        (letters + '!').PadRight(LinkDeviceCodeInput.CodeLength, '?')[..LinkDeviceCodeInput.CodeLength];
}
