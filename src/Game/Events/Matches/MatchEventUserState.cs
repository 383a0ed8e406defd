/// <summary>The player's progress in an event that is played in matches.</summary>
public abstract class MatchEventUserState
{
    /// <summary>For the log only.</summary>
    public string? EventName { get; set; }

    /// <summary>Matches finished in a leaderboard, rounds won on a map.</summary>
    public int RoundsCompleted { get; set; }

    /// <summary>Null while the service tells of the event.</summary>
    public DateTime? UnlistedSince { get; set; }
}

public sealed class LeaderboardEventUserState : MatchEventUserState
{
    /// <summary>The language of the leaderboard that the player joined, whatever language comes later.</summary>
    public string? JoinedDictionaryCode { get; set; }

    /// <summary>What the player's room shows, or will once it has arrived there; null before the first match.</summary>
    public int? Score { get; set; }
}
