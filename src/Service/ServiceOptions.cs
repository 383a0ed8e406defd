using Base;
using MorlenConnector;

namespace Service;

/// <summary>How the service is started.</summary>
public sealed record ServiceOptions(string DataFolder)
{
    /// <summary>Where players can reach it. Only this machine can, unless told otherwise.</summary>
    public string Listen { get; init; } = "127.0.0.1";

    /// <summary>Also on loopback; beyond it the service speaks nothing else.</summary>
    public bool Https { get; init; }

    /// <summary>0 takes the port of last time while it is free, so that clients find the service again.</summary>
    public int Port { get; init; }

    /// <summary>The settings, products and other data that people edit.</summary>
    public string ContentFolder { get; init; } = Path.Combine(Content.Folder, "service");

    /// <summary>Ends the service when no client has said anything for that long.</summary>
    public TimeSpan? EndsWhenAlone { get; init; }

    /// <summary>Other than usual only where a test plays an update.</summary>
    public int OldestProtocol { get; init; } = Envelope.OldestProtocol;

    /// <summary>Off only where the service itself is measured or tried with a flood.</summary>
    public bool KeepsBudgets { get; init; } = true;

    public Clock Clock { get; init; } = new SystemClock();

    public Luck Luck { get; init; } = new();
}
