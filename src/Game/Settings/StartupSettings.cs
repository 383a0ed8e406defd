namespace Global;

/// <summary>The settings document "StartupSettings".</summary>
public sealed class StartupSettings
{
    /// <summary>Players who come back press a button before they get home.</summary>
    public bool WaitForButtonPress { get; set; }

    /// <summary>The first scene waits until suggestions, offers and events are known.</summary>
    public bool WaitForEventView { get; set; }
}
