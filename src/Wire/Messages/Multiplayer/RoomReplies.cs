/*
 * Carries the answers to matchmaking and to the calls on a single room; matchmaking can bring
 * several changed rooms and matches at once, the others one room.
 */
namespace MorlenConnector;

public sealed class MatchmakingResponse : Response
{
    public string? roomId { get; set; }

    public string? matchId { get; set; }

    public List<Match>? updatedMatches { get; set; }

    public List<MultiplayerRoom>? updatedRooms { get; set; }
}

public sealed class Match
{
    public string? id { get; set; }

    public string? status { get; set; }

    public string? matchmakerName { get; set; }
}

public sealed class MultiplayerRoomResponse : Response
{
    public MultiplayerRoom? room { get; set; }
}
