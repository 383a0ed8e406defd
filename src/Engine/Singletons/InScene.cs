using Base;

namespace Engine;

/// <summary>The one component of a kind that a scene has. It puts itself here as it wakes, and is gone with its scene.</summary>
public static class InScene<T> where T : SceneComponent
{
    public static T? Instance
    {
        get => World.Current.Get<Slot>().Held is var held && held.Alive() ? held : null;
        set => World.Current.Get<Slot>().Held = value;
    }

    private sealed class Slot
    {
        public T? Held { get; set; }
    }
}
