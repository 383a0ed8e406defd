/*
 * Lays out a specimen page of text styles, buttons, chips, bars and ranking rows at fixed
 * coordinates. Make puts the page colour first and then the sections from top to bottom, each made
 * by a method that returns its SceneObjects. Captions come from Captions.Write, rows from
 * GalleryRows.Make. Button states are not drawn specially: a Pose beside each button sends it
 * hover and press calls once the scene starts. No section measures another, so a change of height
 * means moving those below it by hand.
 */
using static Game.Gallery.Captions;

namespace Game.Gallery;

/// <summary>Type, buttons in all states, chips, badges, bars and list rows.</summary>
internal static class GalleryControls
{
    /// <summary>
    /// One lower shadow shared by the sample buttons; it takes its colour from Shadows.Button, so
    /// it follows a change there.
    /// </summary>
    private static readonly Shadow Low = new(14, 8, Shadows.Button.Colour);

    [Sample("GalleryControls")]
    [Template("Scenes/GalleryControls")]
    public static SceneObject Make() => new("GalleryControls")
    {
        new Panel { Fill = Colours.Page },
        Type(),
        Buttons(),
        Write("Chips, badges, pills, bars", Heading, 32, 834),
        Chips(),
        Bars(),
        Write("List rows", Heading, 32, 1002),
        Rows(),
    };

    private static IEnumerable<SceneObject> Type()
    {
        // The with expression makes a resized copy, so the shared font in Fonts keeps its own
        // size.
        yield return Write("Type and controls", Fonts.Title with { Size = 46 }, 32, 59.4f);
        yield return Write("Top three shown smaller", Note, 718, 56, Align.Right);
        (string Name, string Text, Font Font, float Y)[] lines =
        [
            ("Headline 800 / 116", "You won!", Fonts.Title with { Size = 52 }, 126),
            ("Title 800 / 58", "Sunset Bundle", Fonts.Title with { Size = 46 }, 181),
            ("Button 800 / 48 · 34", "New game", Fonts.Button with { Size = 38 }, 230),
            ("Heading 800 / 32", "Best word", Fonts.Heading, 274),
            ("Body 600 / 26", "Fill all 25 places to win 100 points.", Fonts.Body, 315),
            ("Label 700 / 22", "2d 6h left · the smallest text is 20", Fonts.Label, 352),
        ];
        foreach (var (name, text, font, y) in lines)
        {
            // Write centres its box at y − 0.3 × size, so the small name needs a higher baseline
            // to be level with a larger sample. For size 52 at y 126 the name gets 116.8; its
            // middle is then 110.2, beside the sample's 110.4.
            yield return Write(name, Note with { Size = 22 }, 32, y - 0.3f * (font.Size - 22) - 0.2f);
            yield return Write(text, font, 262, y);
        }
    }

    private static IEnumerable<SceneObject> Buttons()
    {
        (string Label, string Icon, ButtonKind Kind)[] rows =
        [
            ("Play", "", ButtonKind.Primary),
            ("10", "own/gem", ButtonKind.Price),
            ("Home", "", ButtonKind.Secondary),
            ("Later", "", ButtonKind.Quiet),
        ];
        // The order matters: the column index is also the state given to Pose, and column 3 is the
        // one that is not interactable.
        string[] states = ["Rest", "Hover", "Pressed", "Disabled"];
        for (var column = 0; column < 4; column++)
        {
            // 107 is the left edge 24 plus half of the button's width of 166, so caption and
            // button share a middle in each column.
            yield return Write(states[column], Note, 107 + 179 * column, 402, Align.Centre);
            for (var row = 0; row < 4; row++)
            {
                var (label, icon, kind) = rows[row];
                var button = new Button { Label = label, Icon = icon, Kind = kind, IconSize = 38, IconGap = 8, Interactable = column < 3, Shadow = Low };
                // Label and state together give each object its own name, such as PlayHover. Pose
                // gets the very button that stands beside it.
                yield return new SceneObject($"{label}{states[column]}", Box.At(24 + 179 * column, 414 + 96 * row, 166, 74))
                {
                    button,
                    new Pose(button, column),
                };
            }
        }
    }

    /// <summary>
    /// Places are worked out by hand: neighbours are 11 apart, and the differing heights share the
    /// middle line y 877 (857 + 20, 860 + 17, 852 + 25). A wider chip means moving all to its
    /// right.
    /// </summary>
    private static IEnumerable<SceneObject> Chips() =>
    [
        new("Now", Box.At(24, 857, 141, 40)) { new Chip { Kind = ChipKind.Now, Label = "Your move" } },
        new("Invite", Box.At(176, 857, 134, 40)) { new Chip { Kind = ChipKind.Invite, Label = "Challenge" } },
        new("Info", Box.At(321, 857, 158, 40)) { new Chip { Label = "Round 3 of 5" } },
        new("Alert", Box.At(490, 860, 34, 34)) { new Badge { Number = 2 } },
        new("Owned", Box.At(535, 860, 34, 34)) { new Badge { Number = 3, Kind = ChipKind.Owned } },
        new("Coins", Box.At(580, 852, 138, 50)) { new Balance { Icon = "own/coin", Amount = 1850 } },
    ];

    /// <summary>
    /// Value and Label are set separately and must be kept in step: 340 / 500 is 0.68.
    /// </summary>
    private static IEnumerable<SceneObject> Bars() =>
    [
        new("Level", Box.At(24, 922, 344, 36)) { new Bar { Value = 0.68f, Label = "340 / 500" } },
        new("Time", Box.At(382, 922, 344, 36)) { new Bar { Value = 0.18f, Label = "0:12", Fill = Colours.Hurry } },
    ];

    /// <summary>
    /// The width of 702 matches the one GalleryRows.Make gives its row parts; change both together.
    /// </summary>
    private static IEnumerable<SceneObject> Rows() =>
    [
        new("Léa", Box.At(24, 1020, 702, 90)) { GalleryRows.Make(3, "Léa", "rabbit-face", 13020) },
        new("Kofi", Box.At(24, 1120, 702, 90)) { GalleryRows.Make(4, "Kofi", "koala", 12480) },
        new("Robin", Box.At(24, 1220, 702, 90)) { GalleryRows.Make(5, "Robin", "fox", 11905, isMine: true) },
    ];

    /// <summary>Holds a button in a state as a hand would.</summary>
    private sealed class Pose(Button button, int state) : SceneComponent
    {
        protected override void Start()
        {
            // A pressed button is also hovered, so state 2 gets both calls, Entered before
            // Pressed. States 0 and 3 get none: rest needs nothing, and disabled comes from
            // Interactable.
            if (state is 1 or 2)
            {
                ((ITakesHover)button).Entered();
            }

            if (state == 2)
            {
                ((ITakesPress)button).Pressed(default);
            }
        }
    }
}
