/*
 * Tells the service how fresh the client's copy of a room is, by a timestamp for each participant
 * and two for the game.
 */
using System.Text.Json.Serialization;

namespace MorlenConnector;

/// <summary>Says which copy of a room the client holds.</summary>
public sealed class RoomCacheEntryMultiplayerRequest : CachedResponse
{
    public string? roomId { get; set; }

    public List<UserIdTimeStampPair>? cachedParticipants { get; set; }

    public GameDataCacheTimestamps? gameDataCacheTimestamps { get; set; }

    /// <summary>
    /// Gives the same text as MultiplayerRoom.CacheIdentifier does for the room with this id.
    /// </summary>
    [JsonIgnore]
    public override object CacheIdentifier => roomId ?? "";
}

public sealed class UserIdTimeStampPair(long userId, long timestamp)
{
    public long userId { get; } = userId;

    public long timestamp { get; } = timestamp;

    public override string ToString() => $"userId: {userId}, timestamp: {timestamp}";
}

/// <summary>
/// Both fields have the names of those in MultiplayerRoom, from which they can be copied unchanged.
/// </summary>
public sealed class GameDataCacheTimestamps
{
    public long gameStateUpdatedTimestamp { get; set; }

    public long latestCommandInvocationTimestamp { get; set; }
}
