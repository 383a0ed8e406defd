/*
 * Turns players' requests about rooms into moves and answers with the resulting room. Most
 * handlers build a list of moves from the client's commands, then go through Answer, which runs
 * the change in the database and afterwards describes the row in a separate read. Rooms are
 * fetched through the keeper, so overdue deadlines take effect before a player's own moves.
 * Refresh is different: it lists the caller's rooms and makes no moves.
 */
using MorlenConnector;
using MorlenMultiplayer;
using MorlenMultiplayer.RoundBased;
using Service.Http;
using Service.Store;

namespace Service.Rooms;

/// <summary>Answers what players ask about their rooms. Each answer brings the room as it is afterwards.</summary>
public sealed class RoomDesk(Database database, RoomKeeper keeper)
{
    public void Map(Routes routes)
    {
        routes.Add<RequestMultiplayerRefresh, MultiplayerRefreshResponse>(Refresh).Takes(Limits.HeldRoomsText).Apart();
        routes.Add<RequestMultiplayerCreateRoom, MultiplayerRoomResponse>(Create);
        // Playing and joining differ only in how the client's commands are read; both end in Play.
        routes.Add<RequestMultiplayerInvokeEngineCommands, MultiplayerRoomResponse>(
            (request, caller) => Play(request.roomId, Moves.Read(request.commands, caller.Id), caller));
        routes.Add<RequestMultiplayerJoinRoom, MultiplayerRoomResponse>(
            (request, caller) => Play(request.roomId, Moves.Joining(request.commands, caller.Id), caller));
        routes.Add<RequestMultiplayerInviteToRoom, MultiplayerRoomResponse>(Invite);
        routes.Add<RequestMultiplayerDeclineRoomInvite, MultiplayerRoomResponse>(Decline);
        routes.Add<RequestMultiplayerLeaveRoom, MultiplayerRoomResponse>(Leave);
    }

    /// <summary>Made for the client in case its commands don't say so; the same one twice does no harm.</summary>
    private static List<ICommandInvocation> Invitation(List<long>? invitees, Caller caller) => invitees is { Count: > 0 }
        ? [Moves.Of(CommandName.InviteToGame, caller.Id, forRules: new InviteToGameDictionaryPayload(invitees.AtMost(1)))]
        : [];

    private async Task<MultiplayerRefreshResponse> Refresh(RequestMultiplayerRefresh request, Caller caller)
    {
        // Bounds the work of comparing, with room for twice as many entries as a list can hold.
        var held = request.roomCacheEntries.AtMost(2 * Limits.RoomsListed);
        // Comes before the read below, because catching up with deadlines may itself change rooms.
        var rooms = await keeper.ListedFor(caller);
        return database.Read(tables => new RoomReplies(tables, caller).Lists(rooms, held));
    }

    /// <summary>
    /// Opens a challenge, unless the same request has made one already or the invited player is
    /// waiting for the caller with a matching one. The three cases are tried in one database
    /// change, in that order.
    /// </summary>
    private Task<MultiplayerRoomResponse> Create(RequestMultiplayerCreateRoom request, Caller caller)
    {
        var settings = keeper.Settings;
        // An unknown name has been refused by Template before the kind is compared.
        if (settings.Template(request.roomTemplateName).Kind != RoomKind.Challenge)
        {
            throw Refused.Bad("Such rooms come by matchmaking.");
        }

        List<ICommandInvocation> moves = [.. Moves.Joining(request.commands, caller.Id), .. Invitation(request.invitees, caller)];
        // Refuses unusable parameters before anything is looked up or stored.
        var parameters = RoomParameters.ReadForDuel(request.initEngineParameters?.clientParameters, caller.Id, settings.Rounds);
        // Without a request id, seed 42 and invitee 7 give "seed/42/7", so the same seed with
        // another invitee is another request.
        var origin = RoomParameters.Origin(request, parameters, string.Join(',', request.invitees ?? []));
        return Answer(caller, tables =>
        {
            // A repeated request gets the room it made the first time, and its moves aren't made
            // again. If that room is forgotten by now, Take gives null and the request counts as
            // new.
            if (keeper.Take(tables, tables.Rooms.From(caller.Id, origin)) is { } made)
            {
                return made.Row;
            }

            // Who ask each other at once want one match.
            if (request.invitees is [var invitee]
                && keeper.Unanswered(tables, invitee, caller.Id).Find(IsInSameLanguage) is { } theirs)
            {
                // Marks the caller's seat in the other's room with this request, so that a repeat
                // can be traced to it. It has to be set before Play stores the room.
                theirs.SeatOf(caller.Id).Origin = origin;
                return keeper.Play(tables, theirs, caller.Id, moves);
            }

            // Comes after both returns above, so repeating a request or meeting a waiting
            // challenge isn't checked as a new room.
            Admission.CheckNewRoom(tables, caller.Id);
            var room = Duel.Open(request.roomTemplateName!, GameType.RoundBased, parameters, settings, Utils.GetEpochTimestamp());
            // Play starts with SeatOf, which refuses a player without a seat, so the host must sit
            // down first.
            room.Seats.Add(new Seat { PlayerId = caller.Id, Origin = origin });
            return keeper.Play(tables, room, caller.Id, moves);
        });

        // The indexer can't fail here, as ReadForDuel has refused parameters without a language.
        bool IsInSameLanguage(Room room) => room.Parameter(RoomParameter.Language) == parameters[RoomParameter.Language];
    }

    /// <summary>
    /// The invitation comes after the client's own commands, so it acts on the room as those leave
    /// it.
    /// </summary>
    private Task<MultiplayerRoomResponse> Invite(RequestMultiplayerInviteToRoom request, Caller caller) =>
        Play(request.roomId, [.. Moves.Read(request.commands, caller.Id), .. Invitation(request.invitees, caller)], caller);

    /// <summary>
    /// The refusal is added for every decline, whatever commands the client sent with it.
    /// </summary>
    private Task<MultiplayerRoomResponse> Decline(RequestMultiplayerDeclineRoomInvite request, Caller caller) =>
        Play(request.roomId, [.. Moves.Read(request.commands, caller.Id), Moves.Refusal(caller.Id, request.inviterUserId)], caller);

    private Task<MultiplayerRoomResponse> Leave(RequestMultiplayerLeaveRoom request, Caller caller) => Answer(caller, tables =>
    {
        var room = Find(tables, request.roomId);
        // Both rule sets work on the very room that is handed to Change, which seals and stores it
        // after the action.
        Action<long> leave = room.IsDuel ? new Duel(room, keeper.Settings).Leave : new Contest(room, keeper.Settings).Leave;
        return keeper.Change(tables, room, () => leave(caller.Id));
    });

    /// <summary>
    /// The room is looked up inside the change, so the moves apply to its current row and not to
    /// one read earlier.
    /// </summary>
    private Task<MultiplayerRoomResponse> Play(string? roomId, List<ICommandInvocation> moves, Caller caller) =>
        Answer(caller, tables => keeper.Play(tables, Find(tables, roomId), caller.Id, moves));

    /// <summary>
    /// A room that never existed and one that Take has just forgotten get the same refusal.
    /// </summary>
    private Room Find(Tables tables, string? roomId) =>
        keeper.Take(tables, tables.Rooms.Find(roomId ?? "")) ?? throw Refused.NotFound("room");

    /// <summary>
    /// If the change throws, nothing is described and the refusal goes to the caller.
    /// </summary>
    private async Task<MultiplayerRoomResponse> Answer(Caller caller, Func<Tables, RoomRow> change)
    {
        var room = await database.Change(change);
        return new MultiplayerRoomResponse
        {
            status = CachedResponse.Fresh,
            room = database.Read(tables => new RoomReplies(tables, caller).Whole(room)),
        };
    }
}
