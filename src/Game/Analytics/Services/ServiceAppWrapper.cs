namespace ServiceWrappers;

/// <summary>Says when analytics, crash reports, pushes and links are ready, which is shortly after the start.</summary>
public static class ServiceAppWrapper
{
    /// <summary>A handler that comes late runs at once.</summary>
    public static event Action OnAvailable
    {
        add
        {
            Now.Handlers += value;
            if (IsAvailable)
            {
                value.Raise("[ServiceAppWrapper] handler");
            }
        }

        remove => Now.Handlers -= value;
    }

    public static bool IsAvailable => Now.IsAvailable;

    private static State Now => World.Current.Get<State>();

    /// <summary>Nothing is missing on a desktop, so the check only takes its frame.</summary>
    public static void Init()
    {
        Log.Info("[ServiceAppWrapper] Init");
        Stage.Current.Tweens.After(Stage.Current.Root, 0, () =>
        {
            Now.IsAvailable = true;
            Now.Handlers.Raise("[ServiceAppWrapper] handler");
        });
    }

    /// <summary>Makes the calls that were kept. One that fails holds up no other.</summary>
    internal static void Replay(List<Action> calls)
    {
        calls.ForEach(call => call.Raise("[ServiceAppWrapper] kept call"));
        calls.Clear();
    }

    private sealed class State
    {
        public Action? Handlers { get; set; }

        public bool IsAvailable { get; set; }
    }
}
