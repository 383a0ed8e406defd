using Base;

namespace Engine;

/// <summary>
/// A part of a scene object that does something. All hooks are optional, and a failure in one is logged and
/// stops nothing else.
/// </summary>
public abstract class SceneComponent
{
    private bool enabled = true;
    private Subscriptions? subscriptions;

    /// <summary>The object that this component belongs to.</summary>
    public SceneObject Object { get; internal set; } = null!;

    public Box Box => Object.Box;

    /// <summary>The component's own switch; it also rests while its object is not active.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled != value)
            {
                enabled = value;
                Object?.Refresh();
                Object?.Redraw();
            }
        }
    }

    /// <summary>Among components, lower numbers wake, start and step earlier.</summary>
    protected internal virtual int Order => 0;

    /// <summary>Woken, switched on and not destroyed.</summary>
    public bool IsOn { get; internal set; }

    internal bool IsWoken { get; set; }

    internal bool IsStarted { get; set; }

    internal bool IsDestroyed { get; set; }

    protected Stage Stage => Object.Stage ?? throw new InvalidOperationException($"{GetType().Name} is on no stage.");

    /// <summary>Once, when it is put into its object, which needn't live yet.</summary>
    protected internal virtual void Added() { }

    /// <summary>Once, inside the call that made or first activated the object.</summary>
    protected internal virtual void Wake() { }

    /// <summary>Each time the component begins to work.</summary>
    protected internal virtual void Enable() { }

    /// <summary>Once, before the first frame, after everything made with it has woken.</summary>
    protected internal virtual void Start() { }

    /// <summary>Sixty times a second.</summary>
    protected internal virtual void Frame() { }

    /// <summary>After all frame hooks, routines and animations of this step.</summary>
    protected internal virtual void LateFrame() { }

    /// <summary>Each time the component stops working.</summary>
    protected internal virtual void Disable() { }

    /// <summary>Once, at the end of the frame in which the object was destroyed.</summary>
    protected internal virtual void Destroyed() { }

    /// <summary>The window was hidden or shown again; it also pauses before it closes.</summary>
    protected internal virtual void Paused(bool paused) { }

    /// <summary>The window gained or lost the keyboard.</summary>
    protected internal virtual void Focused(bool focused) { }

    protected internal virtual void Quitting() { }

    /// <summary>Starts a routine; its first step runs inside this call. It ends when the object is deactivated.</summary>
    public Routine Run(IEnumerable<Wait?> steps, string name = "") => Stage.Routines.Run(this, steps, name);

    /// <summary>Stops this component's routines of that name.</summary>
    public void Stop(string name) => Object.Stage?.Routines.Stop(this, name);

    public void StopAll() => Object?.Stage?.Routines.Stop(this);

    /// <summary>Calls back after some game time, also while the object is inactive, but not once it is destroyed.</summary>
    public Tween After(float seconds, Action action, bool realTime = false) =>
        Stage.Tweens.After(Object, seconds, action, realTime);

    /// <summary>
    /// A listener for an event that outlives this component: <c>purse.Changed += WhileAlive(Show);</c>. Once the
    /// component is destroyed it hears nothing more, and the event no longer holds on to it.
    /// </summary>
    public Action WhileAlive(Action listener)
    {
        var held = Hold(listener);
        return () => held.Listener?.Invoke();
    }

    public Action<T> WhileAlive<T>(Action<T> listener)
    {
        var held = Hold(listener);
        return value => held.Listener?.Invoke(value);
    }

    public Action<T1, T2> WhileAlive<T1, T2>(Action<T1, T2> listener)
    {
        var held = Hold(listener);
        return (one, two) => held.Listener?.Invoke(one, two);
    }

    /// <summary>Stores a value and has the window drawn again when it differs.</summary>
    protected void Set<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            Object?.Redraw();
        }
    }

    internal void EndSubscriptions() => subscriptions?.End();

    private Subscriptions.Held<T> Hold<T>(T listener) where T : Delegate => (subscriptions ??= new(this)).Hold(listener);

    internal void Guard(string hook, Action action)
    {
        try
        {
            action();
        }
        catch (Exception error)
        {
            Log.Exception($"[{GetType().Name}] {hook} of '{Object?.Name}'", error);
        }
    }
}

public static class Existence
{
    /// <summary>False for null and for what was destroyed.</summary>
    public static bool Alive([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] this SceneObject? scene) =>
        scene is { IsDestroyed: false };

    /// <summary>False for null and for what was destroyed.</summary>
    public static bool Alive([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] this SceneComponent? component) =>
        component is { IsDestroyed: false } && component.Object.Alive();

    /// <summary>Destroys the objects of all these, and empties the list.</summary>
    public static void DestroyAll<T>(this List<T> components) where T : SceneComponent
    {
        components.ForEach(component => component.Object.Destroy());
        components.Clear();
    }
}
