/*
 * Finds a leaderboard room for the player through matchmaking and lists the rooms already known.
 * Both ways of joining build the same parameters, send them to one matchmaker through the
 * inherited Client and let WithRoom adapt the callback to the answer. They differ in whether the
 * player's state goes along.
 */
using MorlenMultiplayer.Matchmaking;
using MorlenMultiplayer.MultiplayerEvent;

namespace MorlenMultiplayer.Happenings;

/// <summary>Gets the player into the leaderboard rooms of happenings, and lists them.</summary>
public class HappeningsBackend<TPlayerState, TRoomObject, TBytePayload> : SharedRoomsBackend<TRoomObject>
    where TPlayerState : notnull
    where TRoomObject : HappeningsRoom<TPlayerState, TRoomObject, TBytePayload>
{
    private const string Matchmaker = "happenings_matchmaker_template";

    /// <summary>
    /// Registers the prediction engine for this game type, so the backend has to be made before
    /// moves in such rooms can be predicted with it.
    /// </summary>
    public HappeningsBackend(MultiplayerMethods multiplayerMethods) : base(multiplayerMethods) =>
        PredictionMultiplayerEngine.RegisterEngine<HappeningsPredictionEngine>(GameType.Happening);

    public List<TRoomObject> getAllConnectedHappeningRooms(Predicate<IRoom> predicate) => Rooms(predicate);

    /// <param name="callback">Gets no room outside the time of registration.</param>
    public void JoinHappening(
        string happeningInstanceId,
        string languageCode,
        string happeningNamespace,
        Dictionary<string, string>? extraParameters,
        Action<MorlenResult<TRoomObject?>>? callback) =>
        Client.StartMatchmaking(
            StartMatchmakingParameters.Of(Matchmaker, Parameters(happeningInstanceId, languageCode, happeningNamespace, extraParameters)),
            WithRoom(callback));

    /// <summary>
    /// The state goes out as an update command within the matchmaking request, so no second call is
    /// needed to bring it into the room that is found. Without a state to send, JoinHappening does.
    /// </summary>
    public void JoinHappeningWithPlayerState(
        string happeningInstanceId,
        string languageCode,
        string happeningNamespace,
        TPlayerState state,
        Dictionary<string, string>? extraParameters,
        Action<MorlenResult<TRoomObject?>>? callback) =>
        Client.StartMatchmaking(
            StartMatchmakingParameters.Of(
                Matchmaker,
                Parameters(happeningInstanceId, languageCode, happeningNamespace, extraParameters),
                HappeningsCommands.CreatePlayerUpdateCommand(state)),
            WithRoom(callback));

    private static Dictionary<string, string> Parameters(
        string instanceId, string locale, string name, Dictionary<string, string>? extra)
    {
        // Always a new dictionary, so nothing is written into the caller's. The happening's
        // namespace arrives here as name and the language code as locale; all of these are
        // strings, so a swapped argument would still compile.
        var parameters = new Dictionary<string, string>
        {
            [RoomParameter.HappeningsInstanceId] = instanceId,
            [RoomParameter.Namespace] = name,
            [RoomParameter.Locale] = locale,
        };
        // The extra parameters are handed on as the caller gave them, which includes null.
        return Together(parameters, extra);
    }
}
