/*
 * Relays the messages that the service pushes to the handlers registered here. Handlers are held
 * in the current World's state, and Init, called through OnAvailable, connects them to the
 * messaging module.
 */
using BrastelApi;
using MorlenConnector;

namespace ServiceWrappers;

/// <summary>What the service says by itself, as it arrives. Handlers may come before the channel is ready.</summary>
public static class PushMessagingWrapper
{
    public static event Action<PushMessage> OnMessageReceived
    {
        add => Now.Handlers += value;
        remove => Now.Handlers -= value;
    }

    public static bool IsAvailable => Now.IsAvailable;

    private static State Now => World.Current.Get<State>();

    public static void ListenForInit() => ServiceAppWrapper.OnAvailable += Init;

    public static void Init()
    {
        Log.Info("[PushMessagingWrapper] Init");
        var state = Now;
        // The lambda reads the handlers anew for each message, so those added after Init are
        // reached too.
        Brastel.Instance?.Get<FirebaseMessagingModule>()?.MessageReceived +=
            message => state.Handlers.Raise("[PushMessagingWrapper] handler", message);
        state.IsAvailable = true;
    }

    private sealed class State
    {
        public Action<PushMessage>? Handlers { get; set; }

        public bool IsAvailable { get; set; }
    }
}
