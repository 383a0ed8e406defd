/*
 * Reads a league's ranking out of the participants' states in the room, and sends the player's own
 * new score together with their state as one command.
 */
using MorlenMultiplayer.MultiplayerEvent;

namespace MorlenMultiplayer.League;

public sealed record LeagueLeaderboardEntry(long UserId, long Score);

/// <summary>An event's room in which the service keeps a score for everybody.</summary>
public abstract class LeagueRoom<TPlayerState, TSelf, TBytePayload>(MultiplayerMethods multiplayerMethods, IRoom room)
    : MultiplayerEventRoom<TPlayerState, TSelf, TBytePayload>(multiplayerMethods, room)
    where TPlayerState : notnull
    where TSelf : LeagueRoom<TPlayerState, TSelf, TBytePayload>
{
    /// <summary>
    /// Participants with an empty generic state have no score to read and are left out, so the list
    /// can be shorter than the room. Equal scores keep the order in which the room lists them.
    /// </summary>
    public List<LeagueLeaderboardEntry> GetAllPlayerScoresInLeagueDescendingScore() =>
    [
        .. Room.Game.ParticipantStates.GetAllParticipantState()
            .Where(player => !player.GenericState.Empty)
            .Select(player => new LeagueLeaderboardEntry(player.UserId, player.GenericState.GetPayload<LeagueScoreReport>().Score))
            .OrderByDescending(entry => entry.Score),
    ];

    public void UpdateMyLeagueScore(
        LeagueScoreUpdate update, TPlayerState state, Action<MorlenResult<TSelf>>? callback, bool updateRoomWithResult) =>
        Send(LeagueCommands.UpdateLeagueWithScore(update, state), callback, updateRoomWithResult);
}
