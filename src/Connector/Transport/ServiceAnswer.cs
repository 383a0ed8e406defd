namespace MorlenConnector;

/// <summary>What came of looking for the service at its address.</summary>
public enum ServiceAnswer
{
    /// <summary>Nobody has looked yet.</summary>
    Awaited,

    /// <summary>It is there, and knows the secrets.</summary>
    Right,

    /// <summary>Somebody answers who doesn't know them.</summary>
    WrongSecrets,

    NoSuchAddress,

    /// <summary>The machine is there, but nothing runs on it that would answer.</summary>
    NothingRuns,

    /// <summary>This machine's own can't run any more: a newer game has played here.</summary>
    NeedsNewerGame,

    /// <summary>No way leads there from this machine.</summary>
    OutOfReach,

    Silence,
}
