/*
 * Keeps an event's configuration in a field of its concrete class, so the serializer knows which
 * properties to read and write. For kinds with their own class, the setter picks the field by the
 * configuration's game type and remembers that type, and the getter uses it to find the field
 * again. The two switches must therefore agree on the slot of each kind.
 */
using System.Text.Json.Serialization;

namespace Global;

/// <summary>Holds the configuration of one event, in the slot of its kind.</summary>
public sealed class PelvaneEvent
{
    [JsonInclude, JsonPropertyName("EventDataBase")]
    private EventConfigurationBase? other = new();

    [JsonInclude, JsonPropertyName("EventDataStandard")]
    private StandardEventConfiguration? standard;

    [JsonInclude, JsonPropertyName("EventDataLeaderboard")]
    private LeaderboardEventConfiguration? leaderboard;

    [JsonInclude, JsonPropertyName("EventDataJourneys")]
    private MapEventConfiguration? map;

    [JsonInclude, JsonPropertyName("EventDataDailyChallenge")]
    private DailyChallengeEventConfiguration? dailyChallenge;

    /// <summary>
    /// Starts as Standard, the zero value, and changes only when EventConfig is set.
    /// </summary>
    [JsonIgnore]
    public EventGameType GameType { get; private set; }

    /// <summary>Null after a configuration was set whose class doesn't fit its own game type.</summary>
    [JsonIgnore, System.Diagnostics.CodeAnalysis.DisallowNull]
    public EventConfigurationBase? EventConfig
    {
        get => GameType switch
        {
            EventGameType.Standard => standard,
            EventGameType.Leaderboard => leaderboard,
            EventGameType.Journey or EventGameType.MiniGames => map,
            EventGameType.DailyChallenge => dailyChallenge,
            _ => other,
        };
        set
        {
            // Must come first, because the switch below reads the new type.
            GameType = value.EventGameType;
            // A class that doesn't fit makes the cast null and empties the slot: a plain
            // EventConfigurationBase, whose type is Leaderboard by default, leaves the leaderboard
            // slot null. The other slots keep what they held.
            _ = GameType switch
            {
                EventGameType.Standard => standard = value as StandardEventConfiguration,
                EventGameType.Leaderboard => leaderboard = value as LeaderboardEventConfiguration,
                EventGameType.Journey or EventGameType.MiniGames => map = value as MapEventConfiguration,
                EventGameType.DailyChallenge => dailyChallenge = value as DailyChallengeEventConfiguration,
                _ => other,
            };
        }
    }
}

/// <summary>Several events that are edited together.</summary>
public sealed class PelvaneEventBuilder
{
    public List<PelvaneEvent> EventData { get; set; } = [];
}
