using System.Text.Json.Serialization;
using LuneroCommon;

/// <summary>What comes anew each day, and timed events.</summary>
public sealed partial class QvPrivateUserStateData
{
    [JsonPropertyName("_dailyRewardLastClaimDate")]
    public SerializableDateTime? DailyRewardLastClaimDate { get; set; }

    [JsonPropertyName("_dailyRewardNextClaimDate")]
    public SerializableDateTime? DailyRewardNextClaimDate { get; set; }

    [JsonPropertyName("_dailyRewardStreak")]
    public int DailyRewardStreak { get; set; }

    /// <summary>A video has doubled today's.</summary>
    [JsonPropertyName("_dailyRewardDoubled")]
    public bool DailyRewardDoubled { get; set; }

    [JsonPropertyName("_dailyChallengeStreak")]
    public int DailyChallengeStreak { get; set; }

    /// <summary>The lost streak while it can still be bought back.</summary>
    [JsonPropertyName("_dailyChallengeOldStreak")]
    public int DailyChallengeOldStreak { get; set; }

    /// <summary>Streaks bought back in a row.</summary>
    [JsonPropertyName("_dailyChallengeRePurchaseCount")]
    public int DailyChallengeRePurchaseCount { get; set; }

    /// <summary>Goes up with every change of the daily challenge.</summary>
    [JsonPropertyName("_dailyChallengeEditCounter")]
    public int DailyChallengeEditCounter { get; set; }

    /// <summary>By the clock on the wall.</summary>
    [JsonPropertyName("_dailyChallengeLastCompletedDate")]
    public SerializableDateTime? DailyChallengeLastCompletedDate { get; set; }

    /// <summary>The midnight that ends the current day, by the clock on the wall.</summary>
    [JsonPropertyName("_dailyChallengeResetDate")]
    public SerializableDateTime? DailyChallengeResetDate { get; set; }

    [JsonPropertyName("_dailyTasksUserstate")]
    public DailyTasksUserstate DailyTasksUserstate { get; set; } = new();

    [JsonPropertyName("_pvpChestValue")]
    public int PvPChestValue { get; set; }

    /// <summary>The place in the day's ladder of chests; -1 when they are all won.</summary>
    [JsonPropertyName("_pvpChestLevel")]
    public int PvPChestLevel { get; set; } = -1;

    /// <summary>The midnight at which the ladder begins again, by the clock on the wall.</summary>
    [JsonPropertyName("_pvpChestResetDate")]
    public SerializableDateTime? PvPChestResetDate { get; set; }

    [JsonPropertyName("_returnGiftDate")]
    public DateTime ReturnGiftDate { get; set; }

    [JsonPropertyName("_collectionUserState")]
    public CollectionUserState CollectionUserState { get; set; } = new();

    [JsonPropertyName("_leaderboardEventUserStates")]
    public Dictionary<string, LeaderboardEventUserState> LeaderboardEventUserStates { get; set; } = [];

    [JsonPropertyName("_journeysProgressUserStates")]
    public Dictionary<string, MapProgressUserState> JourneysProgressUserStates { get; set; } = [];

    [JsonPropertyName("_miniGamesProgressUserStates")]
    public Dictionary<string, MiniGameProgressUserState> MiniGamesProgressUserStates { get; set; } = [];

    [JsonPropertyName("_globalLeaderboardUserState")]
    public GlobalLeaderboardUserState GlobalLeaderboardUserState { get; set; } = new();

    [JsonPropertyName("_gtwProgressUserState")]
    public GTWProgressUserState GtwProgressUserState { get; set; } = new();
}
