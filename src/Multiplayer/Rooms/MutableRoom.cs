/*
 * Takes over the values of a source room once, when it is made, and can then be changed without
 * touching that room's own properties and lists. Prediction engines change its game state through
 * MutableGameState, and readers see the same object through GameState.
 */
namespace MorlenMultiplayer;

/// <summary>A copy of a room for predictions to change.</summary>
public sealed class MutableRoom(IRoom source) : IRoom
{
    public string Id { get; set; } = source.Id;

    public string? Type { get; set; } = source.Type;

    public string? Status { get; set; } = source.Status;

    public string? Visibility { get; set; } = source.Visibility;

    public DateTime LastUpdated { get; set; } = source.LastUpdated;

    public DateTime Created { get; set; } = source.Created;

    /// <summary>
    /// The list is new but the participants in it are shared with the source, which works because
    /// RoomParticipant has no setters.
    /// </summary>
    public List<RoomParticipant> Participants { get; set; } = [.. source.Participants];

    public List<RoomParticipant> ParticipantHistory { get; set; } = [.. source.ParticipantHistory];

    /// <summary>
    /// Worked out at each read, so it follows later changes to the two lists.
    /// </summary>
    public List<RoomParticipant> AllParticipants => RoomUtils.Everybody(this);

    public string? GameId { get; set; } = source.GameId;

    public string? GameType { get; set; } = source.GameType;

    public long? ChatThreadId { get; set; } = source.ChatThreadId;

    public MutableMultiplayerGameState MutableGameState { get; set; } = new(source.Game);

    public IMultiplayerGameState GameState => MutableGameState;

    public long GameStateUpdatedTimestamp { get; set; }

    public long LatestCommandInvocationTimestamp { get; set; }
}
