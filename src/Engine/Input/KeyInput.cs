using Base;

namespace Engine;

public enum Key
{
    None,
    Escape,
    Enter,
    Tab,
    Space,
    Backspace,
    Delete,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    PageUp,
    PageDown,
    A,
    C,
    V,
    X,
    Z,
    Digit1,
    Digit2,
    Digit3,
    Digit4,
    Digit5,
    Digit6,
    Digit7,
    F1,
    F12,
    Other,
}

[Flags]
public enum KeyModifiers
{
    None = 0,
    Shift = 1,
    Control = 2,

    /// <summary>The key has been down for a while and repeats itself.</summary>
    Held = 4,
}

/// <summary>Can hold the keyboard: it hears keys and typed text while it does.</summary>
public interface ITakesKeys
{
    /// <summary>Off for what only wants keys, such as buttons: no input method opens for them.</summary>
    bool WantsText => true;

    /// <summary>Whether the Tab key stops here.</summary>
    bool IsTabStop => true;

    void KeyboardGained();

    void KeyboardLost();

    /// <summary>True when the key was used.</summary>
    bool KeyPressed(Key key, KeyModifiers modifiers);

    void Typed(string text) { }

    /// <summary>Text that the input method has not settled yet; empty when it has.</summary>
    void Composing(string text, int caret) { }
}

/// <summary>Hands keys to whoever holds the keyboard, and Escape to the frontmost taker.</summary>
public sealed class KeyInput
{
    private readonly Stage stage;
    private readonly Queue<Action> waiting = new();

    internal KeyInput(Stage stage) => this.stage = stage;

    /// <summary>Who hears the keys now.</summary>
    public SceneComponent? Holder { get; private set; }

    /// <summary>Keys that nobody used.</summary>
    public event Action<Key, KeyModifiers>? Unused;

    /// <summary>Letters that were typed while nobody writes.</summary>
    public event Action<string>? TypedFreely;

    /// <summary>The window opens and closes the input method with this.</summary>
    public bool WantsText => Holder.Alive() && Holder is ITakesKeys { WantsText: true };

    public void Press(Key key, KeyModifiers modifiers = KeyModifiers.None) => waiting.Enqueue(() => Pressed(key, modifiers));

    public void Release(Key key) => waiting.Enqueue(() => Released(key));

    public void Type(string text) => waiting.Enqueue(() => Typed(text));

    public void Compose(string text, int caret) => waiting.Enqueue(() => Send(taker => taker.Composing(text, caret)));

    /// <summary>Gives the keyboard to a component, or with null to nobody.</summary>
    public void Give(SceneComponent? holder)
    {
        if (Holder == holder)
        {
            return;
        }

        var old = Holder;
        Holder = null;
        if (old.Alive() && old is ITakesKeys loser)
        {
            old.Guard("KeyboardLost", loser.KeyboardLost);
        }

        Holder = holder;
        if (holder is ITakesKeys winner)
        {
            holder.Guard("KeyboardGained", winner.KeyboardGained);
        }
    }

    internal void Step()
    {
        if (Holder != null && !(Holder.Alive() && Holder.IsOn))
        {
            Give(null);
        }

        while (waiting.TryDequeue(out var action))
        {
            stage.Liveliness.Wake();
            action();
        }
    }

    /// <summary>A press elsewhere takes the keyboard away.</summary>
    internal void PointerPressed(SceneObject? over)
    {
        if (Holder != null && over?.IsWithin(Holder.Object) != true)
        {
            Give(null);
        }
    }

    /// <summary>What a popup covers hears no keys, as it feels no pointer.</summary>
    private void Send(Action<ITakesKeys> call)
    {
        if (Holder.Alive() && Holder is ITakesKeys taker && TabOrder.IsReachable(stage, Holder))
        {
            Holder.Guard("keys", () => call(taker));
        }
    }

    private void Pressed(Key key, KeyModifiers modifiers)
    {
        var used = false;
        Send(taker => used = taker.KeyPressed(key, modifiers));
        if (!used && (key == Key.Tab || (Holder != null && key is Key.Up or Key.Down)))
        {
            TabOrder.Move(stage, back: key == Key.Up || modifiers.HasFlag(KeyModifiers.Shift));
        }
        else if (!used && !stage.IsCovered)
        {
            Unused.Raise("[Keys] unused key", key, modifiers);
        }
    }

    private void Typed(string text)
    {
        if (WantsText)
        {
            Send(taker => taker.Typed(text));
        }
        else if (!stage.IsCovered)
        {
            TypedFreely.Raise("[Keys] typed freely", text);
        }
    }

    private void Released(Key key)
    {
        if (key != Key.Escape)
        {
            return;
        }

        foreach (var taker in stage.DrawList.FrontToBack<ITakesEscape>())
        {
            var taken = false;
            ((SceneComponent)taker).Guard("Escaped", () => taken = taker.Escaped());
            if (taken)
            {
                return;
            }
        }
    }
}
