/*
 * Assembles a row out of a button, a label, a sign at the right and, if one is named, a picture at
 * the left. The parts are open as properties, so callers can restyle them and hand them to an
 * element, which With then attaches to the row.
 */
namespace KovCenterTool;

/// <summary>A wide button: perhaps a picture, words from the left, and a sign at the end.</summary>
internal sealed class ButtonRow
{
    private readonly SceneObject row;

    public ButtonRow(string name, Vector2 size, string? icon, string action, float iconSize = 40)
    {
        Icon = icon == null ? null : new Picture { Name = icon, TakesHits = false };
        Action = new Picture { Name = action, TakesHits = false };
        // With a picture of 40 the words start at 88, which is 20 past its right edge; without one
        // they start at 28.
        row = new SceneObject(name, Box.Sized(size.X, size.Y))
        {
            Button,
            new SceneObject("Words", Box.Inset(icon == null ? 28 : iconSize + 48, 4, 72, 6)) { Label },
            new SceneObject("Action", Box.Pinned(new(1, 0.5f), offset: new(-42, 1), size: new(32))) { Action },
        };
        if (Icon != null)
        {
            // Centred and then raised by 1: in a row of 90 a picture of 40 sits at 24.
            row.Add(new SceneObject("Picture", Box.At(28, (size.Y - iconSize) / 2 - 1, iconSize, iconSize)) { Icon });
        }
    }

    public Button Button { get; } = new() { Radius = Radii.ActionButton };

    public Text Label { get; } = new() { Align = Align.Left, Wraps = true, ShrinkTo = 0.7f, LineHeight = 1.1f };

    public Picture? Icon { get; }

    public Picture Action { get; }

    public T With<T>(T element) where T : BaseElement
    {
        row.Add(element);
        return element;
    }
}
