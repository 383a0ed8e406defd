namespace Global;

/// <summary>What a finished match gave the player, as its end screen shows it.</summary>
public sealed record MatchResult
{
    /// <summary>The player's level when it ended.</summary>
    public int Level { get; init; }

    /// <summary>Within that level, before this match.</summary>
    public int Experience { get; init; }

    /// <summary>No match before has brought the player so many points.</summary>
    public bool IsRecord { get; init; }

    public List<EventReward> Rewards { get; init; } = [];

    /// <summary>What a defeat would have given.</summary>
    public List<EventReward> Consolation { get; init; } = [];

    /// <summary>Things collected on the board; null while nothing is collected.</summary>
    public int? Collected { get; init; }

    /// <summary>What the win added to them.</summary>
    public int CollectedForWinning { get; init; }

    public int LeaguePoints { get; init; }

    /// <summary>The next tile back for a streak in the daily challenge.</summary>
    public string? StreakTileBack { get; init; }

    /// <summary>0 when it was won today.</summary>
    public int DaysUntilTileBack { get; init; }
}
