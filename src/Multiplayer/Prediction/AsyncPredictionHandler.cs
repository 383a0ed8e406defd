/*
 * Builds the predicted picture of rooms and invites for each operation on a fresh copy of the
 * current one. Operations that carry commands go through Predict, which swaps the room for a
 * mutable copy, rearranges the lists and then plays the commands on an engine for the room's game
 * type. Declining and leaving only take an entry out of a list. An operation on something that
 * isn't in the picture gives back an unchanged copy.
 */
using Base;

namespace MorlenMultiplayer;

/// <summary>Works out how the rooms will look after an operation. The picture that it is given stays as it is.</summary>
public sealed class AsyncPredictionHandler
{
    /// <summary>
    /// The lists stay as they are, since commands only change the room itself.
    /// </summary>
    public RefreshResult InvokeEngineCommands(RefreshResult current, long invoker, InvokeEngineCommandsParameter parameter) =>
        Predict(current, invoker, parameter, (_, _) => { }, nameof(InvokeEngineCommands));

    public RefreshResult InviteToRoom(RefreshResult current, long invoker, InviteToRoomParameter parameter)
    {
        return Predict(current, invoker, parameter, AddInvites, nameof(InviteToRoom));

        void AddInvites(RefreshResult next, MutableRoom room)
        {
            // OfType drops null entries and passes over invitees of another type.
            foreach (var invitee in parameter.Invitees.OfType<RoomParticipant>())
            {
                // The list is searched again for each invitee, so those just added count: invitees
                // 7, 7 and 9 give two new invites. Someone already invited to this room gets no
                // second one.
                if (!next.SentInvites.Exists(invite => invite.Invitee.UserId == invitee.UserId && invite.Room.Id == room.Id))
                {
                    next.SentInvites.Add(new SentInvite(room, invitee));
                }
            }
        }
    }

    public RefreshResult JoinRoom(RefreshResult current, long invoker, JoinRoomParameter parameter)
    {
        return Predict(current, invoker, parameter, MoveToRooms, nameof(JoinRoom));

        static void MoveToRooms(RefreshResult next, MutableRoom room)
        {
            // Joining uses up the invites to this room from every inviter, not just one.
            next.ReceivedInvites.RemoveAll(invite => invite.Room.Id == room.Id);
            // Removing before adding moves a room that is already listed to the end instead of
            // listing it twice. A room known only from an invite is simply added.
            next.Rooms.Remove(room);
            next.Rooms.Add(room);
        }
    }

    public RefreshResult DeclineInviteToRoom(RefreshResult current, DeclineInviteToRoomParameter parameter)
    {
        var next = new RefreshResult(current);
        // Only this inviter's invite goes; invites to the same room from others remain.
        RemoveFirst(next.ReceivedInvites, invite => invite.Room.Id == parameter.RoomId && invite.Inviter.UserId == parameter.Inviter);
        Log.Info("made prediction on DeclineInviteToRoom");
        return next;
    }

    public RefreshResult LeaveRoom(RefreshResult current, LeaveRoomParameter parameter)
    {
        var next = new RefreshResult(current);
        if (RemoveFirst(next.Rooms, room => room.Id == parameter.RoomId))
        {
            Log.Info("made prediction on LeaveRoom");
        }

        return next;
    }

    private static RefreshResult Predict(
        RefreshResult current, long invoker, RoomOperation operation, Action<RefreshResult, MutableRoom> rearrange, string name)
    {
        var next = new RefreshResult(current);
        if (GetRoomAndMakeMutable(next, operation.RoomId) is { } room)
        {
            // The lists are rearranged before the commands run. If an engine throws, the caller
            // gets no prediction, but the lists of the current picture are untouched.
            rearrange(next, room);
            InvokeCommands(room, invoker, operation.InvokedCommands ?? []);
            Log.Info("made prediction on " + name);
        }

        return next;
    }

    private static IRoom? GetRoom(RefreshResult result, string? roomId) => result.AllRooms.FirstOrDefault(room => room.Id == roomId);

    private static MutableRoom? GetRoomAndMakeMutable(RefreshResult result, string? roomId)
    {
        if (GetRoom(result, roomId) is not { } found)
        {
            return null;
        }

        // One mutable copy takes the place of the room wherever its id turns up in the invites, so
        // that a predicted change shows in all of them. The invites are made anew rather than
        // given another Room, because the copied lists still share their invite objects with the
        // current picture.
        var room = new MutableRoom(found);
        Replace(result.Rooms, listed => listed == found ? room : listed);
        Replace(result.SentInvites, invite => invite.Room.Id == roomId ? new SentInvite(room, invite.Invitee) : invite);
        Replace(result.ReceivedInvites, invite => invite.Room.Id == roomId ? new ReceivedInvite(room, invite.Inviter) : invite);
        return room;
    }

    private static void InvokeCommands(MutableRoom room, long invoker, List<AsyncInvokedCommand> commands)
    {
        // An engine must be registered for the game type even when there are no commands, since
        // CreateEngine throws otherwise. All commands run in order on one engine, so each sees
        // what the earlier ones did.
        var engine = PredictionMultiplayerEngine.CreateEngine(room.GameType ?? "");
        engine.InitEngine(room);
        foreach (var request in commands.Select(command => command.EngineCommandRequest))
        {
            engine.InvokeCommand(new PredictionCommandRequest(request.Command, request.GenericPayload, request.Payload, invoker));
        }
    }

    /// <summary>
    /// An index loop is used because assigning to a list's element during a foreach would
    /// invalidate the enumerator.
    /// </summary>
    private static void Replace<T>(List<T> list, Func<T, T> other)
    {
        for (var i = 0; i < list.Count; i++)
        {
            list[i] = other(list[i]);
        }
    }

    private static bool RemoveFirst<T>(List<T> list, Predicate<T> match) where T : class =>
        list.Find(match) is { } first && list.Remove(first);
}
