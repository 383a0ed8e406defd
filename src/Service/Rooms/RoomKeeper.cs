using Base;
using MorlenConnector;
using MorlenMultiplayer;
using Service.Files;
using Service.Http;
using Service.Push;
using Service.Store;

namespace Service.Rooms;

/// <summary>
/// Takes rooms out of the store and puts them back. A service on a player's own machine is mostly off when a deadline
/// passes, so no room is handed out before its time has caught up.
/// </summary>
public sealed class RoomKeeper(Database database, ContentFile<RoomSettings> settings)
{
    private const int SweptAtOnce = 50;

    public RoomSettings Settings => settings.Current;

    /// <summary>Null when the room has been over for so long that it is forgotten now.</summary>
    public Room? Take(Tables tables, RoomRow? row)
    {
        var now = Utils.GetEpochTimestamp();
        if (row == null || row.Due > now)
        {
            return row == null ? null : new Room(row, now);
        }

        if (row.Finished)
        {
            tables.Rooms.Remove(row.Id);
            return null;
        }

        var late = new Room(row, now);
        Change(tables, late, late.IsDuel ? new Duel(late, Settings).TimeOut : new Contest(late, Settings).TimeOut);
        return new Room(row, now);
    }

    /// <summary>Makes a player's moves, all or none.</summary>
    public RoomRow Play(Tables tables, Room room, long playerId, List<ICommandInvocation> moves) => Change(tables, room, () =>
    {
        room.SeatOf(playerId);
        if (!room.IsDuel)
        {
            moves.ForEach(new Contest(room, Settings).Play);
            return;
        }

        var wasReady = Recordings.IsReady(room, playerId);
        moves.ForEach(new Duel(room, Settings).Play);
        foreach (var invitee in room.ChangedSeats.Where(seat => seat.Standing == Standing.Invited))
        {
            if (Take(tables, tables.Rooms.Find(Admission.CheckInvitation(tables, playerId, invitee.PlayerId) ?? "")) is { } oldest)
            {
                Quit(tables, oldest, invitee.PlayerId);
            }
        }

        if (!wasReady && Recordings.IsReady(room, playerId))
        {
            Recordings.Keep(tables, room, playerId);
        }
    });

    /// <summary>The challenges of one player that another hasn't answered yet, the oldest first.</summary>
    public List<Room> Unanswered(Tables tables, long challenger, long challenged) =>
    [
        .. tables.Rooms.Running(challenged)
            .Where(seat => seat.Standing == Standing.Invited && seat.HostId == challenger)
            .Select(seat => Take(tables, tables.Rooms.Find(seat.RoomId)))
            .OfType<Room>()
            .Where(room => !room.Row.Finished),
    ];

    /// <summary>Ends the challenges between a player and somebody with whom they want nothing more to do.</summary>
    public void Separate(Tables tables, long playerId, long otherId)
    {
        foreach (var room in Unanswered(tables, playerId, otherId).Concat(Unanswered(tables, otherId, playerId)))
        {
            Quit(tables, room, playerId);
        }
    }

    /// <summary>For somebody who will never come back, so that nobody waits for them.</summary>
    public void QuitAll(Tables tables, long playerId)
    {
        foreach (var seat in tables.Rooms.Running(playerId).Where(seat => seat.GameType == GameType.RoundBased))
        {
            if (Take(tables, tables.Rooms.Find(seat.RoomId)) is { Row.Finished: false } room)
            {
                Quit(tables, room, playerId);
            }
        }
    }

    /// <summary>Stores what has changed, and tells all who are in the room. The one who moved, too: their lists are behind.</summary>
    public RoomRow Change(Tables tables, Room room, Action change)
    {
        change();
        if (room is { HasJustFinished: true, IsDuel: true }
            && Settings.Templates.GetValueOrDefault(room.Row.Template)?.Ranking is { } ranking)
        {
            DuelRatings.Settle(tables, room, ranking);
        }

        if (room.Seal())
        {
            var changed = room.ChangedSeats.ToList();
            tables.Rooms.Write(room.Row);
            changed.ForEach(seat => tables.Rooms.Write(room.Row, seat));
            foreach (var seat in room.Seats.Where(seat => seat.Standing != Standing.Recorded))
            {
                if ((seat.ListedUntil > room.Now || changed.Contains(seat)) && tables.Players.Find(seat.PlayerId) != null)
                {
                    News.Tell(tables, seat.PlayerId, News.Rooms);
                }
            }
        }

        return room.Row;
    }

    /// <summary>A player's rooms as they stand now.</summary>
    public async Task<List<RoomRow>> ListedFor(Caller caller)
    {
        var now = Utils.GetEpochTimestamp();
        var rooms = Read();
        if (rooms.FindAll(room => room.Due <= now) is { Count: > 0 } late)
        {
            await CatchUp(late.Select(room => room.Id));
            rooms = Read();
        }

        return rooms;

        List<RoomRow> Read() => database.Read(tables => tables.Rooms.ListedFor(caller.Id, now, Limits.RoomsListed));
    }

    /// <summary>Lets all deadlines take effect, a few at a time so that players' changes get in between.</summary>
    public async Task Sweep()
    {
        try
        {
            while (database.Read(tables => tables.Rooms.Due(Utils.GetEpochTimestamp(), SweptAtOnce)) is { Count: > 0 } due)
            {
                await CatchUp(due);
            }
        }
        catch (Exception error)
        {
            Log.Exception("[Service] Deadlines", error);
        }
    }

    /// <summary>Refuses a challenge, or gives up a duel.</summary>
    private void Quit(Tables tables, Room room, long playerId) => Play(
        tables,
        room,
        playerId,
        [room.SeatOf(playerId).Standing == Standing.Invited
            ? Moves.Refusal(playerId, room.Seats[0].PlayerId)
            : Moves.Of(CommandName.Resign, playerId)]);

    private Task CatchUp(IEnumerable<string> ids) =>
        Task.WhenAll(ids.Select(id => database.Change(tables => Take(tables, tables.Rooms.Find(id)))));
}
