/// <summary>The player's way over the map of a journey.</summary>
public class MapProgressUserState : MatchEventUserState
{
    public int TotalMapCompletions { get; set; }

    public bool WasLastRoundCompleted { get; set; }

    /// <summary>The round of each match, won or lost.</summary>
    public List<int> EventRoundsPlayed { get; set; } = [];

    /// <summary>Rounds whose reward was handed out.</summary>
    public List<int> EventRoundsRewarded { get; set; } = [];

    public Dictionary<int, string> EventOpponents { get; set; } = [];

    /// <summary>By round: the player's points and the opponent's.</summary>
    public Dictionary<int, List<int>> RoundScores { get; set; } = [];

    public bool SeenTooltip { get; set; }

    /// <summary>In ticks of the service's clock; 0 when the event was never announced.</summary>
    public long LastPopupPushTime { get; set; }

    public bool SeenInitialMapScroll { get; set; }

    /// <summary>The number of a node, counted from 0.</summary>
    public virtual int GetRoundDisplayNumber(int round, int currentRound) => round;

    internal void ResetRounds() =>
        (RoundsCompleted, WasLastRoundCompleted, EventRoundsPlayed, EventRoundsRewarded, EventOpponents, RoundScores) =
        (0, false, [], [], [], []);
}
