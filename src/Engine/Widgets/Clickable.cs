using Base;

namespace Engine;

public enum ClickState
{
    Normal,
    Highlighted,
    Pressed,
    Selected,
    Disabled,
}

/// <summary>Can be clicked with the mouse, a finger or the keyboard. What it looks like is up to who derives from it.</summary>
public abstract class Clickable : Drawable, ITakesPress, ITakesClick, ITakesHover, ITakesKeys
{
    private bool isInteractable = true;
    private bool isHovered;
    private bool isHeld;

    /// <summary>Listeners can come and go at any time; each click reaches those that are there when it happens.</summary>
    public event Action? Clicked;

    public event Action? StateChanged;

    /// <summary>Off: shows itself as disabled and answers to nothing.</summary>
    public bool Interactable
    {
        get => isInteractable;
        set
        {
            isInteractable = value;
            if (!value && HasKeyboard)
            {
                Object.Stage?.Keys.Give(null);
            }

            Refresh();
        }
    }

    public ClickState State { get; private set; }

    /// <summary>Whether the keyboard is here, so that a ring has to show it.</summary>
    public bool HasKeyboard { get; private set; }

    bool ITakesKeys.WantsText => false;

    bool ITakesKeys.IsTabStop => isInteractable && IsTabStop;

    /// <summary>Off for what the keyboard needn't reach, as the pointer doesn't.</summary>
    protected virtual bool IsTabStop => TakesHits;

    /// <summary>On for what answers as soon as it is pressed, and not when it is let go.</summary>
    protected virtual bool ClicksOnPress => false;

    /// <summary>Removes all listeners, as before giving a reused button another task.</summary>
    public void ForgetListeners() => Clicked = null;

    /// <summary>What a click does; nothing while the button is disabled.</summary>
    public void Click()
    {
        if (!isInteractable)
        {
            return;
        }

        OnClick();
        Clicked.Raise($"[{GetType().Name}] click on '{Object?.Name}'");
    }

    void ITakesPress.Pressed(Pointer pointer)
    {
        isHeld = true;
        Refresh();
        if (ClicksOnPress)
        {
            Click();
        }
    }

    void ITakesPress.Released(Pointer pointer)
    {
        isHeld = false;
        Refresh();
    }

    void ITakesPress.TakenOver() => ((ITakesPress)this).Released(default);

    void ITakesClick.Clicked(Pointer pointer)
    {
        if (!ClicksOnPress)
        {
            Click();
        }
    }

    void ITakesHover.Entered()
    {
        isHovered = true;
        Refresh();
    }

    void ITakesHover.Left()
    {
        isHovered = false;
        Refresh();
    }

    void ITakesKeys.KeyboardGained()
    {
        HasKeyboard = true;
        Refresh();
        Object.Redraw();
    }

    void ITakesKeys.KeyboardLost()
    {
        HasKeyboard = false;
        Refresh();
        Object.Redraw();
    }

    bool ITakesKeys.KeyPressed(Key key, KeyModifiers modifiers)
    {
        if (key is not (Key.Enter or Key.Space))
        {
            return false;
        }

        if (modifiers.HasFlag(KeyModifiers.Held))
        {
            return true;
        }

        (isHeld, isHovered, var wasHovered) = (true, true, isHovered);
        Refresh();
        Click();
        (isHeld, isHovered) = (false, wasHovered);
        Refresh();
        return true;
    }

    /// <summary>What the thing itself does with a click, before anybody else hears of it.</summary>
    protected virtual void OnClick() { }

    /// <summary>Called whenever the state changed, to show it.</summary>
    protected virtual void Show(ClickState state) { }

    private void Refresh()
    {
        var next = !isInteractable ? ClickState.Disabled
            : isHeld && isHovered ? ClickState.Pressed
            : isHovered ? ClickState.Highlighted
            : HasKeyboard ? ClickState.Selected
            : ClickState.Normal;
        if (next != State)
        {
            State = next;
            if (Paints)
            {
                Object?.Redraw();
            }

            Show(next);
            StateChanged?.Invoke();
        }
    }
}

/// <summary>A clickable place that draws nothing itself.</summary>
public sealed class ClickArea : Clickable
{
    protected override bool IsTabStop => false;
}
