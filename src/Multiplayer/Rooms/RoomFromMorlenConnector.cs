/*
 * Gives the service's room data the shape of an IRoom. Times and participant lists are converted
 * in the constructor, simple values are read straight from the source, and the game state is
 * parsed on demand and kept. Dispose only drops that parsed state, and the next read parses it
 * again.
 */
using MorlenConnector;

namespace MorlenMultiplayer;

/// <summary>A room as the service sent it. Its game state is parsed when it is first asked for.</summary>
public sealed class RoomFromMorlenConnector : IRoom
{
    private readonly MultiplayerRoom source;
    private IMultiplayerGameState? loaded;

    public RoomFromMorlenConnector(MultiplayerRoom room)
    {
        source = room;
        LastUpdated = Utils.ToDateTime(room.lastUpdatedInUtc);
        Created = Utils.ToDateTime(room.createdInUtc);
        // A missing list becomes an empty one, so readers needn't test for null.
        Participants = room.participants?.ConvertAll(participant => new RoomParticipant(participant)) ?? [];
        ParticipantHistory = room.participantHistory?.ConvertAll(participant => new RoomParticipant(participant)) ?? [];
        // Has to come after the two lists are set, since Everybody is handed this half-built room
        // to read from.
        AllParticipants = RoomUtils.Everybody(this);
    }

    public string Id => source.id ?? "";

    public string? Type => source.type;

    public string? Status => source.roomStatus;

    public string? Visibility => source.visibility;

    public DateTime LastUpdated { get; }

    public DateTime Created { get; }

    public List<RoomParticipant> Participants { get; }

    public List<RoomParticipant> ParticipantHistory { get; }

    public List<RoomParticipant> AllParticipants { get; }

    public string? GameId => source.gameId;

    public string? GameType => source.gameType;

    public long? ChatThreadId => source.chatThreadId;

    /// <summary>
    /// Repeated reads give the same object until Dispose. If Load gives null, nothing is kept and
    /// the next read tries again.
    /// </summary>
    public IMultiplayerGameState? GameState => loaded ??= MultiplayerGameStateUtils.Load(source.gameState);

    public long GameStateUpdatedTimestamp => source.gameStateUpdatedTimestamp;

    public long LatestCommandInvocationTimestamp => source.latestCommandInvocationTimestamp;

    /// <summary>Lets go of the parsed state; the room can still be read.</summary>
    public void Dispose() => loaded = null;
}
