using System.Numerics;
using Base;
using SkiaSharp;

namespace Engine;

/// <summary>
/// A place that a person can write in: with the mouse, the keyboard, the clipboard and an input method. It shows the
/// words in a <see cref="Engine.Text"/> that lies in a masked child of its object. They stay on one line and move below
/// the caret, unless the text wraps.
/// </summary>
public sealed class TextField : Drawable, ITakesKeys, ITakesEscape, ITakesPress, ITakesDrag
{
    private const double DoubleClick = 0.4;
    private const double Blink = 0.5;

    private readonly TextEditing editing = new();
    private readonly SKPaint paint = new() { IsAntialias = true };
    private string composed = "";
    private int composedCaret;
    private double lastPress = double.NegativeInfinity;
    private double caretSince;
    private bool isCaretShown;
    private bool interactable = true;
    private bool isCancelled;

    public TextField() => editing.Changed += () => Changed?.Invoke(Value);

    /// <summary>Shows the words; its box is as wide as the room for them.</summary>
    public required Text Text { get; init; }

    /// <summary>Shown while there are no words.</summary>
    public Text? Placeholder { get; init; }

    public SKColor CaretColour { get; set; } = SKColors.Black;

    public SKColor SelectionColour { get; set; } = new(0x40000000);

    /// <summary>What is written. Setting it by code raises no event.</summary>
    public string Value
    {
        get => editing.Text;
        set
        {
            editing.Text = value;
            Compose("", 0);
            Refresh();
        }
    }

    /// <summary>The most characters; 0 allows any number.</summary>
    public int Limit { get => editing.Limit; set => editing.Limit = value; }

    /// <summary>Gets the text, the place and the character typed there, and returns what to write, or '\0' for nothing.</summary>
    public Func<string, int, char, char>? Filter { get => editing.Filter; set => editing.Filter = value; }

    /// <summary>The words can be selected and copied only.</summary>
    public bool IsReadOnly { get => editing.IsReadOnly; set => editing.IsReadOnly = value; }

    public bool Interactable
    {
        get => interactable;
        set
        {
            interactable = value;
            if (!value)
            {
                Leave();
            }
        }
    }

    /// <summary>For a field that is all its screen is about: Escape leaves the screen, not just the field.</summary>
    public bool PassesEscape { get; set; }

    public bool HasKeyboard { get; private set; }

    /// <summary>Seen from the pivot of the words' box.</summary>
    public Vector2 CaretPlace => Text.PlaceOf(editing.Caret + composedCaret);

    /// <summary>The person changed the words.</summary>
    public event Action<string>? Changed;

    /// <summary>The person has finished: with Enter, or by going elsewhere. Escape only lets go of the words.</summary>
    public event Action<string>? Ended;

    /// <summary>Enter was pressed.</summary>
    public event Action<string>? Submitted;

    public event Action? FocusChanged;

    bool ITakesKeys.WantsText => interactable;

    bool ITakesKeys.IsTabStop => interactable;

    /// <summary>Gives the field the keyboard, with the caret at the end.</summary>
    public void Focus()
    {
        if (interactable)
        {
            Stage.Keys.Give(this);
            editing.MoveTo(Value.Length, select: false);
            Refresh();
        }
    }

    public void Leave()
    {
        if (HasKeyboard)
        {
            Stage.Keys.Give(null);
        }
    }

    void ITakesPress.Pressed(Pointer pointer)
    {
        if (!interactable)
        {
            return;
        }

        // Getting the keyboard may move the words, so the place comes first.
        var place = Text.CharacterAt(pointer.Place);
        Stage.Keys.Give(this);
        var now = Clock.Current.RealTime;
        if (now - lastPress < DoubleClick && Value != "")
        {
            editing.SelectWord(place);
        }
        else
        {
            editing.MoveTo(place, select: false);
        }

        lastPress = now;
        Refresh();
    }

    bool ITakesDrag.WantsDrag(Vector2 towards) => Math.Abs(towards.X) >= Math.Abs(towards.Y);

    void ITakesDrag.Dragged(Pointer pointer)
    {
        if (HasKeyboard)
        {
            editing.MoveTo(Text.CharacterAt(pointer.Place), select: true);
            Refresh();
        }
    }

    void ITakesKeys.KeyboardGained()
    {
        HasKeyboard = true;
        editing.SelectAll();
        Refresh();
        FocusChanged?.Invoke();
    }

    void ITakesKeys.KeyboardLost()
    {
        HasKeyboard = false;
        Compose("", 0);
        editing.MoveTo(editing.Caret, select: false);
        Refresh();
        FocusChanged?.Invoke();
        if (!isCancelled)
        {
            Ended?.Invoke(Value);
        }
    }

    bool ITakesEscape.Escaped()
    {
        if (!HasKeyboard || (PassesEscape && composed == ""))
        {
            return false;
        }

        // An input method takes Escape for itself.
        if (composed == "")
        {
            isCancelled = true;
            Leave();
            isCancelled = false;
        }

        return true;
    }

    void ITakesKeys.Typed(string text)
    {
        Compose("", 0);
        editing.Write(text);
        Refresh();
    }

    void ITakesKeys.Composing(string text, int caret)
    {
        if (text != "" && editing.Start != editing.End)
        {
            editing.Remove(forward: true, word: false);
        }

        Compose(text, caret);
        Refresh();
    }

    bool ITakesKeys.KeyPressed(Key key, KeyModifiers modifiers)
    {
        if (composed != "")
        {
            // The input method is using the keys.
            return true;
        }

        var (word, select) = (modifiers.HasFlag(KeyModifiers.Control), modifiers.HasFlag(KeyModifiers.Shift));
        var used = (word && Command(key)) || Edit(key, word, select);
        Refresh();
        return used;
    }

    protected internal override void Enable() => Refresh();

    protected internal override void Frame()
    {
        if (!HasKeyboard)
        {
            return;
        }

        var shown = !Stage.Liveliness.IsAwake || (Clock.Current.RealTime - caretSince) % (2 * Blink) < Blink;
        if (shown != isCaretShown)
        {
            isCaretShown = shown;
            Object.Redraw();
        }
    }

    /// <summary>Selection, caret and the line under what isn't settled yet, below the words.</summary>
    protected internal override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        if (!HasKeyboard)
        {
            return;
        }

        var half = Text.Font.Size * 0.6f;
        foreach (var (from, to) in Text.PlacesOf(editing.Start, editing.End + composed.Length))
        {
            var (start, end) = (ToPainter(from), ToPainter(to));
            if (composed == "")
            {
                canvas.DrawRoundRect(new SKRect(start.X, start.Y - half, end.X, start.Y + half), 6, 6, paint.In(SelectionColour, opacity));
            }
            else
            {
                canvas.DrawRect(new SKRect(start.X, start.Y + half - 4, end.X, start.Y + half - 2), paint.In(CaretColour, opacity));
            }
        }

        if (isCaretShown)
        {
            var caret = ToPainter(CaretPlace);
            canvas.DrawRoundRect(SKRect.Create(caret.X - 1.5f, caret.Y - half, 3, 2 * half), 1.5f, 1.5f, paint.In(CaretColour, opacity));
        }
    }

    /// <summary>A place in the text, in the painter's coordinates.</summary>
    private SKPoint ToPainter(Vector2 inText)
    {
        var place = Box.FromCanvas(Text.Box.ToCanvas(inText));
        return new SKPoint(place.X, -place.Y);
    }

    private bool Edit(Key key, bool word, bool select)
    {
        switch (key)
        {
            case Key.Left or Key.Right:
                editing.Move(key == Key.Right, word, select);
                return true;
            case Key.Up or Key.Down when Text.Wraps:
                var line = new Vector2(0, Text.LineHeight * Text.Font.Size * (key == Key.Up ? 1 : -1));
                editing.MoveTo(Text.CharacterAt(Text.Box.ToCanvas(Text.PlaceOf(editing.Caret) + line)), select);
                return true;
            case Key.Home or Key.Up:
                editing.MoveTo(0, select);
                return true;
            case Key.End or Key.Down:
                editing.MoveTo(Value.Length, select);
                return true;
            case Key.Backspace or Key.Delete:
                editing.Remove(key == Key.Delete, word);
                return true;
            case Key.Enter:
                Submitted?.Invoke(Value);
                Leave();
                return true;
            default:
                return key is not (Key.Tab or Key.Escape or Key.F1 or Key.F12);
        }
    }

    private bool Command(Key key)
    {
        switch (key)
        {
            case Key.A:
                editing.SelectAll();
                return true;
            case Key.C or Key.X when editing.Selected != "":
                Clipboard.Current.Text = editing.Selected;
                if (key == Key.X)
                {
                    editing.Write("");
                }

                return true;
            case Key.V:
                editing.Write(Clipboard.Current.Text);
                return true;
            case Key.Z:
                editing.Undo();
                return true;
            default:
                return false;
        }
    }

    private void Compose(string text, int caret) => (composed, composedCaret) = (text, Math.Clamp(caret, 0, text.Length));

    private void Refresh()
    {
        Text.Content = Value.Insert(editing.Caret, composed);
        Text.Fits = !HasKeyboard || IsReadOnly;
        caretSince = Clock.Current.RealTime;
        isCaretShown = HasKeyboard;
        if (Placeholder != null)
        {
            Placeholder.Enabled = Text.Content == "";
        }

        if (Object?.Stage != null)
        {
            KeepCaretInSight();
            Object.Redraw();
        }
    }

    /// <summary>A text that is longer than its room moves under the caret.</summary>
    private void KeepCaretInSight()
    {
        if (Text.Wraps || IsReadOnly)
        {
            return;
        }

        var room = Text.Object.Parent!.Box;
        var caret = Text.PlaceOf(HasKeyboard ? editing.Caret + composedCaret : 0).X + Text.Box.X;
        var (left, right) = (room.Rect.Left + 3, room.Rect.Right - 3);
        var shift = caret > right ? right - caret : caret < left ? left - caret : 0;
        var most = Math.Min(0, room.Width - Text.Measure().X - 6);
        Text.Box.X = Math.Clamp(Text.Box.X + shift, most, 0);
    }
}
