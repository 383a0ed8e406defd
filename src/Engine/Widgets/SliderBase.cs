/*
 * Turns a pointer's place along a box, or an arrow key, into a number between two limits. Presses
 * and drags go through Follow and keys through the Value setter, and both end in Choose, which
 * also serves SetQuietly. Choose snaps, limits and stores the number, then calls Moved and, unless
 * the change is quiet, raises Changed. A derived class supplies Margin, which Follow needs to work
 * out the place.
 */
using System.Numerics;

namespace Engine;

/// <summary>A number chosen by moving something along a line, in steps if you like.</summary>
public abstract class SliderBase : Drawable, ITakesPress, ITakesDrag, ITakesKeys
{
    private float value;
    private bool isInteractable = true;

    public float Least { get; set; }

    public float Most { get; set; } = 1;

    /// <summary>0 allows every value.</summary>
    public float Step { get; set; }

    public bool Interactable
    {
        get => isInteractable;
        set
        {
            Set(ref isInteractable, value);
            if (!value && HasKeyboard)
            {
                Stage.Keys.Give(null);
            }
        }
    }

    public float Value { get => value; set => Choose(value, tell: true); }

    /// <summary>From 0 to 1.</summary>
    public float Part => Most > Least ? (value - Least) / (Most - Least) : 0;

    public bool HasKeyboard { get; private set; }

    public event Action<float>? Changed;

    bool ITakesKeys.WantsText => false;

    bool ITakesKeys.IsTabStop => Interactable;

    /// <summary>Sets the value without raising the event.</summary>
    public void SetQuietly(float next) => Choose(next, tell: false);

    /// <summary>What the knob keeps free at both ends of the box.</summary>
    protected abstract float Margin { get; }

    /// <summary>
    /// A drag at exactly 45 degrees still counts as sideways.
    /// </summary>
    bool ITakesDrag.WantsDrag(Vector2 towards) => Math.Abs(towards.X) >= Math.Abs(towards.Y);

    void ITakesPress.Pressed(Pointer pointer) => Follow(pointer);

    void ITakesDrag.Dragged(Pointer pointer) => Follow(pointer);

    void ITakesKeys.KeyboardGained() => ShowKeyboard(true);

    void ITakesKeys.KeyboardLost() => ShowKeyboard(false);

    bool ITakesKeys.KeyPressed(Key key, KeyModifiers modifiers)
    {
        // Without a Step, twenty key presses cross the whole range: from 0 to 1 each one adds
        // 0.05.
        var by = Step > 0 ? Step : (Most - Least) / 20;
        switch (key)
        {
            case Key.Left or Key.Down:
                Value -= by;
                return true;
            case Key.Right or Key.Up:
                Value += by;
                return true;
            default:
                return false;
        }
    }

    /// <summary>Called when there is a new value to show.</summary>
    protected virtual void Moved() => Object?.Redraw();

    private void Follow(Pointer pointer)
    {
        if (Interactable)
        {
            var room = Box.Rect;
            // With a room 220 wide and a margin of 10, a pointer 60 from the left edge gives (60 -
            // 10) / 200 = 0.25. Beyond the ends the clamp below holds it at 0 or 1.
            var part = (Box.FromCanvas(pointer.Place).X - room.Left - Margin) / (room.Width - 2 * Margin);
            Value = Least + Math.Clamp(part, 0, 1) * (Most - Least);
        }
    }

    private void Choose(float next, bool tell)
    {
        // Steps count from Least, not from 0. Rounding can overshoot, so the clamp comes second:
        // from 0 to 11 in steps of 3, 11 becomes 12 and then 11 again. Math.Clamp throws when
        // Least is above Most.
        next = Step > 0 ? Least + MathF.Round((next - Least) / Step) * Step : next;
        next = Math.Clamp(next, Least, Most);
        if (next != value)
        {
            // Stored before Moved and Changed run, so that both read the new value.
            value = next;
            Moved();
            if (tell)
            {
                Changed?.Invoke(value);
            }
        }
    }

    private void ShowKeyboard(bool here)
    {
        HasKeyboard = here;
        Object.Redraw();
    }
}
