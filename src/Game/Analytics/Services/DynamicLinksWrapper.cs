namespace ServiceWrappers;

/// <summary>Links that the game was opened with. One that nobody can take yet waits for the first handler.</summary>
public static class DynamicLinksWrapper
{
    public static event Action<string> OnDynamicLinkReceived
    {
        add
        {
            Now.Handlers += value;
            Deliver();
        }

        remove => Now.Handlers -= value;
    }

    public static bool IsAvailable => Now.IsAvailable;

    private static State Now => World.Current.Get<State>();

    public static void ListenForInit() => ServiceAppWrapper.OnAvailable += Init;

    public static void Init()
    {
        Log.Info("[DynamicLinksWrapper] Init");
        Now.IsAvailable = true;
        Deliver();
    }

    /// <summary>Takes a link from the desktop, unchecked as it came.</summary>
    public static void Receive(string link)
    {
        Now.Waiting.Enqueue(link);
        Deliver();
    }

    private static void Deliver()
    {
        var state = Now;
        while (state is { IsAvailable: true, Handlers: not null } && state.Waiting.TryDequeue(out var link))
        {
            state.Handlers.Raise("[DynamicLinksWrapper] handler", link);
        }
    }

    private sealed class State
    {
        public Action<string>? Handlers { get; set; }

        public bool IsAvailable { get; set; }

        public Queue<string> Waiting { get; } = new();
    }
}
