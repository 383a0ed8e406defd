/*
 * Holds a room with its participants and the state of its game, and names the key under which a
 * cache keeps it. The participants' timestamps and the two timestamps of the game are what a
 * RoomCacheEntryMultiplayerRequest has fields for, so they must be kept as received.
 */
using System.Text.Json.Serialization;

namespace MorlenConnector;

/// <summary>A place where a game is played.</summary>
public sealed class MultiplayerRoom : CachedResponse
{
    public string? id { get; set; }

    public string? type { get; set; }

    public string? roomStatus { get; set; }

    public string? visibility { get; set; }

    public long lastUpdatedInUtc { get; set; }

    public long createdInUtc { get; set; }

    public List<MultiplayerRoomParticipant>? participants { get; set; }

    /// <summary>Everyone who has been in the room.</summary>
    public List<MultiplayerRoomParticipant>? participantHistory { get; set; }

    public string? gameId { get; set; }

    public string? gameType { get; set; }

    public MultiplayerGameState? gameState { get; set; }

    public long gameStateUpdatedTimestamp { get; set; }

    public long latestCommandInvocationTimestamp { get; set; }

    /// <summary>
    /// Null when the reply names no chat thread, as distinct from a thread numbered 0.
    /// </summary>
    public long? chatThreadId { get; set; }

    /// <summary>
    /// Rooms without an id all fall back to the empty key and so cannot be told apart by it.
    /// </summary>
    [JsonIgnore]
    public override object CacheIdentifier => id ?? "";

    public override string ToString() =>
        $"[MultiplayerRoom] id:{id} type:{type} roomStatus:{roomStatus} "
        + $"participants:{participants?.Count.ToString() ?? "NULL"}, gameState:{gameState?.ToString() ?? "NULL"}";
}

public sealed class MultiplayerGameState
{
    /// <summary>The whole game as JSON text.</summary>
    public string? json { get; set; }

    /// <summary>Tells whether two states are the same.</summary>
    public string? md5Hex { get; set; }

    /// <summary>
    /// Prints the whole game, and the room's ToString includes it, so logging a room can give a
    /// very long line.
    /// </summary>
    public override string ToString() => $"[MultiplayerGameState] json:{json} md5Hex:{md5Hex}";
}
