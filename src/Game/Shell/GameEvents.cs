using Game.Start;

namespace Global;

/// <summary>
/// The moments of a running game that its areas care about. They join in <see cref="GameAreas"/>. <see cref="Started"/>
/// comes first: what has happened behind the loading screen is told right after it.
/// </summary>
public sealed class GameEvents
{
    private readonly Queue<Action> untold = new();
    private DateTime today;

    /// <summary>New remote settings are there. Whoever keeps some reads them when it is made, and again now.</summary>
    public event Action? SettingsChanged;

    /// <summary>After each login. The player's documents are not yet merged.</summary>
    public event Action? LoggedIn;

    /// <summary>The service's copies of the player's documents were taken in: anything in them may have changed.</summary>
    public event Action? DocumentsMerged;

    /// <summary>Once, when loading is over. Without the service it comes too, with what was stored.</summary>
    public event Action? Started;

    /// <summary>The home scene has loaded.</summary>
    public event Action? ArrivedHome;

    /// <summary>Midnight by the service's clock has passed while the game runs.</summary>
    public event Action? DayTurned;

    /// <summary>Before each step of the scenes, also while the window is hidden.</summary>
    public event Action? Frame;

    public static GameEvents Current => World.Current.Get<GameEvents>();

    public bool HasStarted { get; private set; }

    internal void RaiseSettingsChanged() => Tell(() => SettingsChanged.Raise("[GameEvents] new settings"));

    internal void RaiseLoggedIn() => Tell(() => LoggedIn.Raise("[GameEvents] login"));

    internal void RaiseDocumentsMerged() => Tell(() => DocumentsMerged.Raise("[GameEvents] merged documents"));

    internal void RaiseArrivedHome() => ArrivedHome.Raise("[GameEvents] arrival at home");

    internal void RaiseStarted()
    {
        HasStarted = true;
        today = ServerTimeUtil.GetServerTime().Date;
        Started.Raise("[GameEvents] start");
        while (untold.TryDequeue(out var tell))
        {
            tell();
        }
    }

    internal void RaiseFrame()
    {
        if (!HasStarted || StandingAside.Lasts)
        {
            return;
        }

        Frame.Raise("[GameEvents] frame");
        if (ServerTimeUtil.GetServerTime().Date is var now && now != today)
        {
            today = now;
            DayTurned.Raise("[GameEvents] new day");
        }
    }

    private void Tell(Action tell)
    {
        if (HasStarted)
        {
            tell();
        }
        else
        {
            untold.Enqueue(tell);
        }
    }
}
