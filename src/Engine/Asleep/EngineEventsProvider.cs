using Base;
using Engine;

namespace Kov.Core.Utils.Engine;

/// <summary>Lets plain classes hear the frame loop.</summary>
public interface IEngineEventsProvider
{
    event Action? OnUpdate;

    event Action? OnLateUpdate;

    event Action? OnFixedUpdate;

    event Action<bool>? OnApplicationPauseChanged;

    event Action<bool>? OnApplicationFocusChanged;
}

/// <summary>Passes a component's hooks on as events.</summary>
public sealed class EngineEventsProvider : SceneComponent, IEngineEventsProvider
{
    public event Action? OnUpdate;

    public event Action? OnLateUpdate;

    /// <summary>Frames here are of fixed length, so this comes with each of them.</summary>
    public event Action? OnFixedUpdate;

    public event Action<bool>? OnApplicationPauseChanged;

    public event Action<bool>? OnApplicationFocusChanged;

    protected internal override void Frame()
    {
        OnFixedUpdate.Raise("[EngineEvents] fixed update");
        OnUpdate.Raise("[EngineEvents] update");
    }

    protected internal override void LateFrame() => OnLateUpdate.Raise("[EngineEvents] late update");

    protected internal override void Paused(bool paused) => OnApplicationPauseChanged.Raise("[EngineEvents] pause", paused);

    protected internal override void Focused(bool focused) => OnApplicationFocusChanged.Raise("[EngineEvents] focus", focused);
}
