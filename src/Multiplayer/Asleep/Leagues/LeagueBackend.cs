/*
 * Finds the player a league, first among the rooms already listed and only then through
 * matchmaking. The league's id travels as the event id parameter, and the same parameter is what
 * identifies the room afterwards.
 */
using MorlenMultiplayer.Matchmaking;
using MorlenMultiplayer.MultiplayerEvent;

namespace MorlenMultiplayer.League;

public class LeagueBackend<TPlayerState, TRoomObject, TBytePayload> : MultiplayerEventBackend<TPlayerState, TRoomObject, TBytePayload>
    where TPlayerState : notnull
    where TRoomObject : LeagueRoom<TPlayerState, TRoomObject, TBytePayload>
{
    private readonly string matchmakerTemplateName;

    public LeagueBackend(MultiplayerMethods multiplayerMethods, string matchmakerTemplateName) : base(multiplayerMethods)
    {
        // The base constructor has registered the engine for plain events; leagues have a game
        // type and an engine of their own.
        PredictionMultiplayerEngine.RegisterEngine<LeaguePredictionMultiplayerEngine>(GameType.League);
        this.matchmakerTemplateName = matchmakerTemplateName;
    }

    /// <summary>The league in which the player is, or else one that takes them.</summary>
    public void GetOngoingLeague(string leagueId, int maxParticipants, Action<MorlenResult<TRoomObject?>> callback)
    {
        // With a known ongoing league the callback runs before this method returns, and no request
        // is sent.
        if (Rooms(IsThisLeague).Find(league => league.GetStatus() == EventStatus.Ongoing) is { } ongoing)
        {
            callback(MorlenResult<TRoomObject?>.CreateWithResult(ongoing));
            return;
        }

        Client.StartMatchmaking(StartMatchmakingParameters.Of(matchmakerTemplateName, Parameters(leagueId, maxParticipants)), answer =>
        {
            if (answer.HasError())
            {
                callback(MorlenResult<TRoomObject?>.CreateWithError("trouble connecting to a league"));
            }
            else if (answer.Result.Status == "done")
            {
                // Matchmaking can be done without this league among the updated rooms; the result
                // is then a success that holds null, so callers must check for both.
                callback(answer.Select(result => result.UpdatedRooms.Find(IsThisLeague) is { } room ? CreateRoom(room) : null));
            }
            else
            {
                // Any other status counts as a failure, with the status itself as the error text.
                callback(MorlenResult<TRoomObject?>.CreateWithError(answer.Result.Status));
            }
        });

        bool IsThisLeague(IRoom room) =>
            room.GameType == GameType.League && room.GameState?.GameMetadata.ClientParameters.Get(RoomParameter.EventId) == leagueId;
    }
}
