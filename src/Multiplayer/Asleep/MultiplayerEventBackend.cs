/*
 * Joins, peeks at and lists event rooms, with the event's id as a matchmaking parameter. Joining
 * gives back either the room's id or, when a state is sent along, the room itself; extra
 * parameters are merged in only by the first of these.
 */
using System.Globalization;
using MorlenMultiplayer.Matchmaking;

namespace MorlenMultiplayer.MultiplayerEvent;

/// <summary>Lists the rooms of events and gets the player into them.</summary>
public class MultiplayerEventBackend<TPlayerState, TRoomObject, TBytePayload> : SharedRoomsBackend<TRoomObject>
    where TPlayerState : notnull
    where TRoomObject : MultiplayerEventRoom<TPlayerState, TRoomObject, TBytePayload>
{
    /// <summary>
    /// Runs for derived backends too, so the engine for plain events is registered along with
    /// theirs.
    /// </summary>
    public MultiplayerEventBackend(MultiplayerMethods multiplayerMethods) : base(multiplayerMethods) =>
        PredictionMultiplayerEngine.RegisterEngine<MultiplayerEventPredictionMultiplayerEngine>(GameType.Event);

    /// <summary>
    /// Filters by the virtual check below, so overriding that changes this list as well.
    /// </summary>
    public List<TRoomObject> GetAllEvents() => Rooms(IsEventBased);

    public virtual bool IsEventBased(IRoom room) => room.GameType == GameType.Event;

    /// <param name="callback">Gets the room's id.</param>
    public void CustomJoinMultiplayerEvent(
        string matchmakerTemplateName,
        string eventId,
        long maxParticipants,
        Action<MorlenResult<string?>>? callback,
        Dictionary<string, string>? extraParameters = null) =>
        Client.StartMatchmaking(
            StartMatchmakingParameters.Of(matchmakerTemplateName, Together(Parameters(eventId, maxParticipants), extraParameters)),
            answer => callback?.Invoke(answer.Select(result => result.RoomId)));

    /// <summary>
    /// The player's state goes out as a command within the matchmaking request, so joining and the
    /// first update take one call rather than two.
    /// </summary>
    public void CustomJoinMultiplayerEventAndUpdateState(
        string matchmakerTemplateName,
        string eventId,
        long maxParticipants,
        TPlayerState state,
        Action<MorlenResult<TRoomObject?>>? callback) =>
        Client.StartMatchmaking(
            StartMatchmakingParameters.Of(
                matchmakerTemplateName, Parameters(eventId, maxParticipants), MultiplayerEventCommands.CreatePlayerUpdateCommand(state)),
            WithRoom(callback));

    /// <summary>
    /// Passes the event's id alone, without a limit on participants, and calls PeekMatchmaking
    /// where the joining methods call StartMatchmaking.
    /// </summary>
    public void CustomPeekMultiplayerEvent(string matchmakerTemplateName, string eventId, Action<MorlenResult<TRoomObject?>>? callback) =>
        Client.PeekMatchmaking(
            StartMatchmakingParameters.Of(matchmakerTemplateName, new() { [RoomParameter.EventId] = eventId }), WithRoom(callback));

    /// <summary>
    /// Parameters are text, so the limit is written in the invariant culture and reads the same
    /// whatever the player's language: 50 becomes "50". Each call makes a new dictionary.
    /// </summary>
    protected static Dictionary<string, string> Parameters(string eventId, long maxParticipants) => new()
    {
        [RoomParameter.EventId] = eventId,
        [RoomParameter.MaxParticipants] = maxParticipants.ToString(CultureInfo.InvariantCulture),
    };
}
