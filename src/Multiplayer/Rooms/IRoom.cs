namespace MorlenMultiplayer;

/// <summary>A room at one moment.</summary>
public interface IRoom
{
    string Id { get; }

    string? Type { get; }

    string? Status { get; }

    string? Visibility { get; }

    /// <summary>In local time.</summary>
    DateTime LastUpdated { get; }

    /// <summary>In local time.</summary>
    DateTime Created { get; }

    List<RoomParticipant> Participants { get; }

    List<RoomParticipant> ParticipantHistory { get; }

    /// <summary>Those who are in the room, then those who only have been.</summary>
    List<RoomParticipant> AllParticipants { get; }

    string? GameId { get; }

    string? GameType { get; }

    long? ChatThreadId { get; }

    IMultiplayerGameState? GameState { get; }

    long GameStateUpdatedTimestamp { get; }

    long LatestCommandInvocationTimestamp { get; }
}

/// <summary>Names a kind of room that the service can make.</summary>
public sealed record RoomTemplateName(string Identifier);
