using Base;
using Engine;

namespace Kov.Core.Utils;

/// <summary>
/// Runs routines for code that is no component, also across scenes. A key names a routine, so that a later one
/// replaces it.
/// </summary>
public sealed class CoroutineRunner : SceneComponent
{
    private const string Tag = "Core-CoroutineRunner";

    /// <summary>Starts a routine; null once the runner has been destroyed.</summary>
    public static new Routine? Run(IEnumerable<Wait?> routine, string key = "")
    {
        var state = World.Current.Get<State>();
        if (state.Runner() is not { } runner)
        {
            return null;
        }

        if (key.Length == 0)
        {
            return ((SceneComponent)runner).Run(routine);
        }

        Stop(key);
        return state.Running[key] = ((SceneComponent)runner).Run(routine);
    }

    public static new void Stop(string key)
    {
        if (World.Current.Get<State>().Running.Remove(key, out var routine))
        {
            routine.Stop();
        }
    }

    /// <summary>Whether a routine was started under the key and neither stopped nor replaced, even if it has ended.</summary>
    public static bool IsRunning(string key) => World.Current.Get<State>().Running.ContainsKey(key);

    public static new void StopAll()
    {
        var state = World.Current.Get<State>();
        ((SceneComponent?)state.Live)?.StopAll();
        state.Running.Clear();
    }

    public static void Log(string message) => Base.Log.Info("[CoroutineRunner] " + message);

    public static void LogWarning(string message) => Base.Log.Warning("⚠️ [CoroutineRunner] " + message);

    public static void LogError(string message) => CoreLogger.LogError(message, nameof(CoroutineRunner));

    protected internal override void Wake()
    {
        var state = World.Current.Get<State>();
        if (state.Live.Alive() && state.Live.Object != Object)
        {
            Object.DestroyNow();
            return;
        }

        state.Live = this;
        Object.Name = Object.Tag = Tag;
        Stage.Current.Scenes.Keep(Object);
    }

    protected internal override void Destroyed()
    {
        var state = World.Current.Get<State>();
        if (state.Live == null || state.Live == this)
        {
            state.IsDisposed = true;
            state.Running.Clear();
            state.Live = null;
        }
    }

    private sealed class State
    {
        public CoroutineRunner? Live { get; set; }

        public bool IsDisposed { get; set; }

        public Dictionary<string, Routine> Running { get; } = [];

        public CoroutineRunner? Runner()
        {
            if (!IsDisposed && !Live.Alive())
            {
                Stage.Current.Scenes.Keep(new SceneObject(Tag) { new CoroutineRunner() });
            }

            return Live;
        }
    }
}
