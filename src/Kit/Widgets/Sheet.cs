namespace Game.Widgets;

/// <summary>Something that opens over a screen on a sheet of its own, and grows in and out.</summary>
public abstract class Sheet : SceneComponent
{
    public required PopupFrame Paper { get; init; }

    public required Dim Ground { get; init; }

    protected bool IsLeaving { get; private set; }

    /// <summary>Also while it is on its way out.</summary>
    public void Open()
    {
        Object.Active = false;
        Object.Active = true;
    }

    /// <summary>Shrinks away; nothing on it can be pressed from now on.</summary>
    public void Close()
    {
        if (!Object.Active || IsLeaving)
        {
            return;
        }

        IsLeaving = true;
        Object.Get<Layer>()?.TakesInput = false;
        Ground.Leave();
        Paper.Leave(() => Object.Active = false);
    }

    protected override void Enable()
    {
        IsLeaving = false;
        Object.Get<Layer>()?.TakesInput = true;
        AudioManager.instance?.PlaySound("PopupAppear");
        Paper.Appear();
    }
}
