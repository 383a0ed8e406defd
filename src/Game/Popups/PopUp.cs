/// <summary>
/// The component on top of every popup. The popup manager shows it when its turn comes; it closes itself through
/// the manager.
/// </summary>
public abstract class PopUp : SceneComponent
{
    private bool hasArrived;
    private bool isLeaving;

    /// <summary>Escape was pressed while the popup is in front.</summary>
    public virtual void EscapeClicked() =>
        Log.Warning("Empty 'EscapeClicked' method in PopUp. Please implement properly.");

    /// <summary>The popup is in front now; again each time it comes back.</summary>
    public virtual void PopupActivated()
    {
        if (hasArrived)
        {
            return;
        }

        // Whoever clicks twice shall not answer what has only just come up.
        hasArrived = true;
        var shield = Shield();
        After(Game.Look.Motion.PopupIn, shield.Destroy);

        // A click beside a popup means the same as Escape.
        Object.Find<Dim>()?.Clicked += EscapeClicked;
        Object.Find<PopupFrame>()?.Appear();
    }

    /// <summary>Asked when its turn comes; a popup that has nothing to say any more is skipped.</summary>
    public virtual bool CanBeShown() => true;

    /// <summary>Shrinks away and is destroyed. Nothing on it can be pressed from now on.</summary>
    internal void Leave()
    {
        if (isLeaving)
        {
            return;
        }

        isLeaving = true;
        Shield();
        Object.Find<Dim>()?.Leave();
        if (Object.Find<PopupFrame>() is { } frame)
        {
            frame.Leave(Object.Destroy);
        }
        else
        {
            Object.Destroy();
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
