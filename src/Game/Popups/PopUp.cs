/// <summary>
/// The component on top of every popup. Entrance, close button, the click beside it and the shield against double
/// clicks are looked after here, so no override needs to call its base.
/// </summary>
public abstract class PopUp : SceneComponent
{
    private bool hasArrived;
    private bool isSettled;
    private bool hasLeft;

    /// <summary>The player has seen it, and it goes. One that is thrown out of the queue, or that the game ends with, isn't.</summary>
    public event Action? Seen;

    /// <summary>Runs <see cref="CloseClicked"/>, and so does a click beside the popup while this can be pressed.</summary>
    public Clickable? CloseButton { get; set; }

    /// <summary>It is on its way out, and answers to nothing any more.</summary>
    public bool IsClosing { get; private set; }

    private bool CanClose => !IsClosing && CloseButton is { Interactable: true, Object.ActiveInScene: true };

    /// <summary>Escape was pressed while the popup is in front. By default it is the close button.</summary>
    public virtual void EscapeClicked()
    {
        if (CloseButton == null)
        {
            Log.Warning("Empty 'EscapeClicked' method in PopUp. Please implement properly.");
        }
        else if (CanClose)
        {
            CloseClicked();
        }
    }

    /// <summary>The popup is in front now; again each time it comes back from below a forced one.</summary>
    public virtual void PopupActivated() { }

    /// <summary>Asked when its turn comes; a popup that has nothing to say any more is skipped.</summary>
    public virtual bool CanBeShown() => true;

    /// <summary>Closes this popup and no other, also while it waits. A second call does nothing.</summary>
    public virtual void DismissPopup() => PopupManager.Instance?.Dismiss(Object);

    internal void Activate()
    {
        if (!hasArrived)
        {
            hasArrived = true;
            Arrive();
            FirstShown();
        }

        if (this.Alive() && !IsClosing)
        {
            PopupActivated();
        }
    }

    /// <summary>Shrinks away and is destroyed; at once when nobody sees it.</summary>
    internal void Leave()
    {
        if (hasLeft)
        {
            return;
        }

        hasLeft = true;
        Seen.Raise($"[{GetType().Name}] seen");
        if (!IsClosing && hasArrived && Object.Find<PopupFrame>() is { } frame)
        {
            StopAnswering();
            Object.FadeTo(0, Motion.PopupOut).With(Ease.InCubic);
            frame.Leave(Object.Destroy);
        }
        else
        {
            IsClosing = true;
            Object.Destroy();
        }
    }

    /// <summary>Runs <see cref="PayOut"/> unless that has happened. Call it where the player claims.</summary>
    protected internal void Settle()
    {
        if (!isSettled)
        {
            isSettled = true;
            ((Action)PayOut).Raise($"[{GetType().Name}] paying out");
        }
    }

    /// <summary>
    /// Credits what the popup holds, without showing anything. It runs exactly once: at <see cref="Settle"/>, or else
    /// when the popup is closed or thrown out of the queue unseen. Not when the game quits: until then it lies in the
    /// player's document, and comes again.
    /// </summary>
    protected virtual void PayOut() { }

    /// <summary>Once, before the first <see cref="PopupActivated"/>.</summary>
    protected virtual void FirstShown() { }

    protected virtual void CloseClicked() => DismissPopup();

    /// <summary>For a popup that leaves by a movement of its own: it is destroyed as it stands when it is dismissed.</summary>
    protected void StopAnswering()
    {
        IsClosing = true;
        Shield();
    }

    private void Arrive()
    {
        // Whoever clicks twice shall not answer what has only just come up.
        After(Motion.PopupIn, Shield().Destroy);
        CloseButton?.Clicked += CloseClicked;
        Object.Find<Dim>()?.Clicked += ClickedBeside;
        if (Object.Find<PopupFrame>() is { } frame)
        {
            frame.Object.Get<Layout>()?.Apply();
            frame.Appear();
        }
    }

    private void ClickedBeside()
    {
        if (CanClose)
        {
            CloseButton!.Click();
        }
    }

    /// <summary>Keeps clicks away from the popup and from what lies behind it.</summary>
    private SceneObject Shield()
    {
        var shield = new SceneObject("Shield") { new HitArea() };
        Object.Add(shield);
        return shield;
    }
}
