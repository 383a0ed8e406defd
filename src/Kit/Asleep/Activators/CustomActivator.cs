namespace LuneroCommon;

public delegate void ActivatorCallback();

/// <summary>Shows and hides its object with an animation.</summary>
public abstract class CustomActivator : SceneComponent
{
    private bool active;

    /// <summary>Shows the object each time it appears in the scene.</summary>
    public bool ActivateOnEnable { get; init; }

    /// <summary>Whether hidden objects can't be touched by areas.</summary>
    protected virtual bool SwitchesAreas => true;

    /// <summary>Calls back when the object has come.</summary>
    public abstract void Show(float? delay = null, ActivatorCallback? callback = null);

    /// <summary>Calls back when the object has gone, and deactivates it.</summary>
    public abstract void Hide(ActivatorCallback? callback = null);

    public bool IsActive() => active;

    protected override void Enable()
    {
        if (ActivateOnEnable)
        {
            Show();
        }
    }

    protected override void Disable() => active = false;

    protected void Settle(bool shown)
    {
        active = shown;
        foreach (var area in SwitchesAreas ? Object.FindAll<Area>(inactive: true).ToArray() : [])
        {
            area.Enabled = shown;
        }
    }

    protected void Finish(bool shown, ActivatorCallback? callback)
    {
        callback?.Invoke();
        if (!shown)
        {
            Object.Active = false;
        }
    }
}

public static class Activation
{
    /// <summary>Shows or hides an object, with its animation where it has one.</summary>
    public static void CustomActivate(this SceneObject scene, bool active, float? delay = null, ActivatorCallback? callback = null)
    {
        var activator = scene.Get<CustomActivator>();
        if (activator != null && !active)
        {
            activator.Hide(callback);
            return;
        }

        scene.Active = active;
        if (activator != null)
        {
            activator.Show(delay, callback);
        }
        else
        {
            callback?.Invoke();
        }
    }

    public static bool IsActivated(this SceneObject scene) =>
        scene.Get<CustomActivator>()?.IsActive() ?? scene.ActiveInScene;
}
