namespace Global;

/// <summary>The moments of a running game that its areas care about. They join in <see cref="GameAreas"/>.</summary>
public sealed class GameEvents
{
    /// <summary>New remote settings are there. Whoever keeps some reads them when it is made, and again now.</summary>
    public event Action? SettingsChanged;

    /// <summary>After each login. The player's documents are not yet merged.</summary>
    public event Action? LoggedIn;

    /// <summary>The service's copies of the player's documents were taken in: anything in them may have changed.</summary>
    public event Action? DocumentsMerged;

    /// <summary>Once, before the first scene. Without the service it comes too, with what was stored.</summary>
    public event Action? Started;

    /// <summary>The home scene has loaded.</summary>
    public event Action? ArrivedHome;

    /// <summary>Before each step of the scenes, also while the window is hidden.</summary>
    public event Action? Frame;

    public static GameEvents Current => World.Current.Get<GameEvents>();

    internal void RaiseSettingsChanged() => SettingsChanged.Raise("[GameEvents] new settings");

    internal void RaiseLoggedIn() => LoggedIn.Raise("[GameEvents] login");

    internal void RaiseDocumentsMerged() => DocumentsMerged.Raise("[GameEvents] merged documents");

    internal void RaiseStarted() => Started.Raise("[GameEvents] start");

    internal void RaiseArrivedHome() => ArrivedHome.Raise("[GameEvents] arrival at home");

    internal void RaiseFrame() => Frame.Raise("[GameEvents] frame");
}
