namespace Engine;

/// <summary>
/// The listeners of one component. An event can't be handed on to be left later, so each listener is reached through a
/// small holder, which lets go of it when the component ends.
/// </summary>
internal sealed class Subscriptions(SceneComponent component)
{
    private readonly List<Delegate> listeners = [];
    private SceneComponent? owner = component;

    public Held<T> Hold<T>(T listener) where T : Delegate
    {
        listeners.Add(listener);
        return new Held<T>(this, listeners.Count - 1);
    }

    public void End()
    {
        owner = null;
        listeners.Clear();
    }

    public readonly struct Held<T>(Subscriptions all, int place) where T : Delegate
    {
        /// <summary>Null from the moment of destruction, though the last hooks run only at the end of that frame.</summary>
        public T? Listener => all.owner.Alive() ? (T)all.listeners[place] : null;
    }
}
