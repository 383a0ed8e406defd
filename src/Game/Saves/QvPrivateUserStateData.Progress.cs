using System.Text.Json.Serialization;
using LuneroCommon;
using static Tally;

/// <summary>How far the player has come.</summary>
public sealed partial class QvPrivateUserStateData
{
    public const int NotOnTheRoad = 1;
    public const int OnTheRoad = 2;

    [JsonPropertyName("_currentLevel")]
    public int CurrentLevel { get; set; } = 1;

    /// <summary>Experience within the level.</summary>
    [JsonPropertyName("_currentExp")]
    public int CurrentExp { get; set; }

    [JsonPropertyName("_totalExp")]
    public int TotalExp { get; set; }

    /// <summary>The highest level that the player was told of.</summary>
    [JsonPropertyName("_lastLevelCashedOut"), Apart(Highest)]
    public int LastLevelCashedOut { get; set; } = 1;

    /// <summary>The player knows of the new level, but hasn't read what it opens.</summary>
    [JsonPropertyName("_hasUntoldUnlocks")]
    public bool HasUntoldUnlocks { get; set; }

    /// <summary>Levels of the progression road whose rewards were claimed.</summary>
    [JsonPropertyName("_cashedOutLevels")]
    public List<int> CashedOutLevels { get; set; } = [];

    /// <summary><see cref="OnTheRoad"/>, or <see cref="NotOnTheRoad"/> with the plain level table.</summary>
    [JsonPropertyName("_progressionRoadStatus")]
    public int ProgressionRoadStatus { get; set; } = OnTheRoad;

    [JsonPropertyName("_progressionMigrationUserstate")]
    public ProgressionMigrationUserstate ProgressionMigrationUserstate { get; set; } = new();

    [JsonPropertyName("_claimedProgressionRoadReward")]
    public bool ClaimedProgressionRoadReward { get; set; }

    /// <summary>Earned, but not yet handed out.</summary>
    [JsonPropertyName("_unclaimedMatchRewards")]
    public List<EventReward> UnclaimedMatchRewards { get; set; } = [];

    /// <summary>The newest matches whose results are in this document.</summary>
    [JsonPropertyName("_bookedMatches")]
    public List<string> BookedMatches { get; set; } = [];

    /// <summary>The older form of the next one.</summary>
    [JsonPropertyName("_trackedStats")]
    public Dictionary<string, Dictionary<string, long>> TrackedStats { get; set; } = [];

    [JsonPropertyName("_trackedStatsUserstates")]
    public Dictionary<string, TrackedStatUserstate> TrackedStatsUserstates { get; set; } = [];

    /// <summary>The day's goal among people.</summary>
    [JsonPropertyName("_timedSocial")]
    public string TimedGoalSocial { get; set; } = "";

    /// <summary>The day's goal in matches.</summary>
    [JsonPropertyName("_timedGoalGameplay")]
    public string TimedGoalGameplay { get; set; } = "";

    [JsonPropertyName("_totalGamesPlayed"), Apart(Adds)]
    public int TotalGamesPlayed { get; set; }

    [JsonPropertyName("_totalInstantGamesPlayed"), Apart(Adds)]
    public int TotalInstantGamesPlayed { get; set; }

    /// <summary>What the player made against an easy opponent: all that is known of them until there are recent scores.</summary>
    [JsonPropertyName("_scoreAgainstEasyOpponent")]
    public int ScoreAgainstEasyOpponent { get; set; }

    [JsonPropertyName("_totalClassicGamesPlayed"), Apart(Adds)]
    public int TotalClassicGamesPlayed { get; set; }

    [JsonPropertyName("_totalJourneysEventsCompleted"), Apart(Adds)]
    public int TotalJourneysEventsCompleted { get; set; }

    [JsonPropertyName("_eventMatchesWon"), Apart(Adds)]
    public int EventMatchesWon { get; set; }

    [JsonPropertyName("_currentWinStreak")]
    public int CurrentWinStreak { get; set; }

    /// <summary>The newest scores against people.</summary>
    [JsonPropertyName("_recentPvPScores")]
    public List<int> RecentPvPScores { get; set; } = [];

    /// <summary>The most points in a match of each kind.</summary>
    [JsonPropertyName("_bestScores"), Apart(Highest)]
    public Dictionary<EventGameType, int> BestScores { get; set; } = [];

    [JsonPropertyName("_totalTimesVisitedRewardsTab"), Apart(Adds)]
    public int TotalTimesVisitedRewardsTab { get; set; }

    /// <summary>By their ids; in older documents by name.</summary>
    [JsonPropertyName("_uniqueFriendsMade")]
    public List<string> UniqueFriendsMade { get; set; } = [];

    [JsonPropertyName("_justForYouSnoozeEnd")]
    public SerializableDateTime? JustForYouSnoozeEnd { get; set; }

    [JsonPropertyName("_consecutiveJFYRejections")]
    public int ConsecutiveJFYRejections { get; set; }

    /// <summary>Matches given up lately; too many close the random match for a while.</summary>
    [JsonPropertyName("_resignationDates")]
    public List<SerializableDateTime> ResignationDates { get; set; } = [];

    [JsonIgnore]
    public int TotalPvpGamesPlayed => TotalClassicGamesPlayed + TotalInstantGamesPlayed;
}
