/*
 * Takes over a matchmaking result's status and ids and turns its rooms into the caller's own round
 * type. The mapper runs once per room, during construction.
 */
using MorlenMultiplayer.Matchmaking;

namespace MorlenMultiplayer.RoundBased;

/// <summary>A matchmaker's answer with its rooms as duels.</summary>
public sealed class RoundBasedMatchmakingResult<TRoundObject>(
    MatchmakingResult result, RoundBasedMatchmakingResult<TRoundObject>.MatchmakingResponseRoomMapper mapper)
{
    public delegate TRoundObject MatchmakingResponseRoomMapper(IRoom room, RoomParticipant? inviterOrInvitee);

    public string? Status { get; set; } = result.Status;

    public string? RoomId { get; set; } = result.RoomId;

    public string? MatchId { get; set; } = result.MatchId;

    /// <summary>
    /// The mapper gets null as participant, so it has to cope without an inviter or invitee.
    /// </summary>
    public List<TRoundObject> UpdatedRooms { get; set; } = result.UpdatedRooms.ConvertAll(room => mapper(room, null));
}
