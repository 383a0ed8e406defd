using System.Text.Json.Serialization;

namespace Global;

/// <summary>Size and prizes of a leaderboard, for several events to share.</summary>
public sealed class PelvaneLeaderboard
{
    public int MaxPeople { get; set; }

    [JsonPropertyName("LeaderboardConfig")]
    public List<LeaderboardBucket> LeaderboardConfigs { get; set; } = [];
}
