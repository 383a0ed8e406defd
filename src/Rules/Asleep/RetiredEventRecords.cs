/*
 * Describes events as plain data for the JSON serializer, without logic or checks. A property that
 * a document leaves out keeps the default given here.
 */
using System.Text.Json.Serialization;

namespace Global;

// Kinds of events that nobody plays at present; documents that carry them must still be read.

public enum ShowdownDifficulty
{
    /// <summary>
    /// The numbers are written out, so reordering the names can't change what a stored number
    /// means.
    /// </summary>
    None = 0,
    VeryEasy = 1,
    Easy = 2,
    Medium = 3,
    Hard = 4,
    VeryHard = 5,
}

public sealed class ShowdownConfig
{
    public float VictoryWaitTimeInMinutes { get; set; } = 60;

    public float DefeatWaitTimeInMinutes { get; set; } = 10;

    public float AIDifficulty { get; set; } = 0.5f;

    public ShowdownDifficulty DifficultyTag { get; set; }

    /// <summary>
    /// Documents hold this path under another name than the property's; without the attribute the
    /// serializer would look for RewardSpritePath and leave this null.
    /// </summary>
    [JsonPropertyName("BackgroundSpritePath")]
    public string? RewardSpritePath { get; set; }

    public List<EventReward> Rewards { get; set; } = [];
}

public sealed class SoloConfig
{
    public int ScoreTarget { get; set; } = 100;

    public List<EventReward> Rewards { get; set; } = [];

    public List<EventEntryCost> EntryCost { get; set; } = [];

    public List<EventEntryCost> PurchaseReEntryCost { get; set; } = [];

    public bool IsCheckpoint { get; set; }
}

public sealed class LeaderboardReward
{
    public int LeaderboardPosition { get; set; }

    public List<EventReward> Rewards { get; set; } = [];

    public bool PayoutAllBelow { get; set; }
}

public sealed class EventsConfig
{
    public List<EventConfigurationBase> EventData { get; set; } = [];
}
