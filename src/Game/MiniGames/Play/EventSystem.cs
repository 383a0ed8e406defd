namespace RuruVeze;

public delegate void HandleEventDelegate(RuruVezeEvent news);

/// <summary>The parts of a level talk through it. Listeners are called at once, in the order in which they came.</summary>
public sealed class EventSystem
{
    private readonly Dictionary<EventKey, List<HandleEventDelegate>> listeners = [];

    private static Dictionary<EventKey, List<HandleEventDelegate>> Listeners => World.Current.Get<EventSystem>().listeners;

    /// <summary>A second time changes nothing.</summary>
    public static void Subscribe(EventKey key, HandleEventDelegate listener)
    {
        Listeners.TryAdd(key, []);
        if (!Listeners[key].Contains(listener))
        {
            Listeners[key].Add(listener);
        }
    }

    public static void Unsubscribe(EventKey key, HandleEventDelegate listener) => Listeners.GetValueOrDefault(key)?.Remove(listener);

    /// <summary>Who begins to listen meanwhile, hears it too.</summary>
    public static void TriggerEvent(RuruVezeEvent news)
    {
        var waiting = Listeners.GetValueOrDefault(news.Key);
        for (var i = 0; i < waiting?.Count; i++)
        {
            waiting[i](news);
        }
    }

    public static void Dispose()
    {
        foreach (var waiting in Listeners.Values)
        {
            waiting.Clear();
        }

        World.Current.Remove<EventSystem>();
    }
}
