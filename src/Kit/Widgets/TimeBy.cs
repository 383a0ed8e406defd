namespace Game.Widgets;

/// <summary>The clock that a moment is meant by.</summary>
public enum TimeBy
{
    /// <summary>The service's, in UTC: for all that the service or its settings decide.</summary>
    Server,

    /// <summary>The clock on the player's wall, for what comes at their midnight.</summary>
    Local,

    /// <summary>This machine's, in UTC.</summary>
    Machine,
}
