/*
 * Builds a sample page that shows four kinds of button, one to a row, in four states, one to a
 * column. Buttons yields a caption and then the buttons of each column, and gives every button a
 * Pose. The pose waits until its object starts and then calls the button's own input handlers, so
 * that hover and press look as they do in play.
 */
using Engine;
using Game.Look;
using Game.Widgets;
using static Game.Gallery.Captions;

namespace Game.Gallery;

/// <summary>Type, buttons in all states, chips, badges, bars and list rows.</summary>
internal static class GalleryControls
{
    [Template("Scenes/GalleryControls")]
    public static SceneObject Make() => new("GalleryControls")
    {
        new Panel { Fill = Colours.Page },
        Buttons(),
    };

    private static IEnumerable<SceneObject> Buttons()
    {
        (string Label, string Icon, ButtonKind Kind)[] rows =
        [
            ("Play", "", ButtonKind.Primary),
            ("10", "own/gem", ButtonKind.Price),
            ("Home", "", ButtonKind.Secondary),
            ("Later", "", ButtonKind.Quiet),
        ];
        string[] states = ["Rest", "Hover", "Pressed", "Disabled"];
        for (var column = 0; column < 4; column++)
        {
            // 107 is the middle of the button below it: 24 + 166 / 2. Both step by 179 a column.
            yield return Write(states[column], Note, 107 + 179 * column, 402, Align.Centre);
            for (var row = 0; row < 4; row++)
            {
                var (label, icon, kind) = rows[row];
                // The last column, Disabled, needs no pose: it comes from Interactable being
                // false.
                var button = new Button { Label = label, Icon = icon, Kind = kind, Interactable = column < 3 };
                yield return new SceneObject($"{label}{states[column]}", Box.At(24 + 179 * column, 414 + 96 * row, 166, 74))
                {
                    button,
                    new Pose(button, column),
                };
            }
        }
    }

    /// <summary>Holds a button in a state as a hand would.</summary>
    private sealed class Pose(Button button, int state) : SceneComponent
    {
        protected override void Start()
        {
            // States 0 and 3 fall through, as rest and disabled need no input. The handlers are
            // reached through casts to the interfaces that declare them.
            if (state == 1)
            {
                ((ITakesHover)button).Entered();
            }
            else if (state == 2)
            {
                ((ITakesPress)button).Pressed(default);
            }
        }
    }
}
