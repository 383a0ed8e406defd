using System.Numerics;
using Base;
using Engine;

/// <summary>
/// The component on top of every popup. The popup manager shows it when its turn comes; it closes itself through
/// the manager.
/// </summary>
public abstract class PopUp : SceneComponent
{
    private const float SecondsIn = 0.32f;
    private const float SecondsOut = 0.18f;

    private bool hasArrived;
    private bool isLeaving;

    /// <summary>The sheet, without the dimmed ground.</summary>
    protected virtual SceneObject Sheet => Object.Find("Sheet") ?? Object;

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
        After(SecondsIn, shield.Destroy);

        Object.Opacity = 0;
        Object.FadeTo(1, SecondsIn / 2);
        Sheet.Box.Scale = new Vector2(0.8f);
        Sheet.ScaleTo(1, SecondsIn).With(Ease.OutBack);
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
        Sheet.ScaleTo(0.9f, SecondsOut).With(Ease.InCubic);
        Object.FadeTo(0, SecondsOut).With(Ease.InCubic).Then(Object.Destroy);
    }

    /// <summary>Keeps clicks away from the popup and from what lies behind it.</summary>
    private SceneObject Shield()
    {
        var shield = new SceneObject("Shield") { new HitArea() };
        Object.Add(shield);
        return shield;
    }
}
