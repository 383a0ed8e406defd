using Base;
using Engine;

namespace Kov.Core.Utils.Singleton;

/// <summary>
/// The base of packages' services that exist once. Each is made from the template named like it, is found by its
/// tag, and never returns once destroyed. A second copy destroys itself as it wakes.
/// </summary>
public abstract class Singleton<T> : SceneComponent where T : Singleton<T>
{
    public static readonly string LogTag = typeof(T).Name;

    public static readonly string GoTag = "Core-" + typeof(T).Name;

    public static T? Instance
    {
        get
        {
            var state = World.Current.Get<State>();
            if (state.IsDestroyed)
            {
                return null;
            }

            if (!state.Live.Alive())
            {
                state.Live = FindOrMake();
            }

            SetUp(state);
            return state.Live;
        }
    }

    protected internal override void Wake()
    {
        DisableGO();
        var state = World.Current.Get<State>();
        if (state.Live.Alive() && state.Live.Object != Object)
        {
            Object.DestroyNow();
            return;
        }

        state.Live = (T)this;
        SetUp(state);
    }

    protected internal override void Destroyed()
    {
        var live = World.Current.Get<State>().Live;
        if (live == null || live.Object == Object)
        {
            DisposeOriginal();
        }
    }

    /// <summary>Runs when the one copy goes; deriving classes call this first, then let go of what they hold.</summary>
    protected virtual void DisposeOriginal()
    {
        var state = World.Current.Get<State>();
        state.IsDestroyed = true;
        state.Live = null;
    }

    protected virtual void EnableGO() { }

    protected virtual void DisableGO() { }

    private static T FindOrMake()
    {
        var scene = Find.Tag(GoTag);
        if (scene == null)
        {
            scene = SingletonParts.Make<T>(templateOnly: true)
                ?? throw new SingletonException("The prefab could not be found. The module can not run.");
            Stage.Current.Scenes.Keep(scene);
        }

        if (scene.Get<T>() is { } found)
        {
            return found;
        }

        var message = $"The '{typeof(T).Name}' component script is missing from the prefab,"
            + " make sure you have not modified the prefab";
        CoreLogger.LogError(message);
        throw new SingletonException(message);
    }

    private static void SetUp(State state)
    {
        if (state.Live is { } live && live.Object.Tag != GoTag)
        {
            live.Object.Tag = live.Object.Name = GoTag;
            Stage.Current.Scenes.Keep(live.Object);
        }
    }

    private sealed class State
    {
        public T? Live { get; set; }

        public bool IsDestroyed { get; set; }
    }
}

public sealed class SingletonException(string message) : Exception(message);
