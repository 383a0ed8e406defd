using Dapper;
using Microsoft.Data.Sqlite;

namespace Service.Store;

/// <summary>Rooms and their seats. Every question goes by an index, so none minds how many rooms there are.</summary>
public sealed class RoomTable(SqliteConnection db)
{
    public RoomRow? Find(string id) => Seated(db.Query<RoomRow>("select * from rooms where id = @id", new { id })).SingleOrDefault();

    /// <summary>Oldest first. Where there are too many, those that are over go first.</summary>
    public List<RoomRow> ListedFor(long playerId, long now, int most) => Seated(db.Query<RoomRow>(
        """
        select * from rooms where id in (
            select roomId from seats where playerId = @playerId and listedUntil > @now order by listedUntil desc limit @most)
        order by created, rowid
        """,
        new { playerId, now, most }));

    /// <summary>The newest room to which that request led the player.</summary>
    public RoomRow? From(long playerId, string? origin) => Seated(db.Query<RoomRow>(
        """
        select rooms.* from seats join rooms on id = roomId
        where playerId = @playerId and origin = @origin order by created desc limit 1
        """,
        new { playerId, origin })).SingleOrDefault();

    /// <summary>The room that has waited longest for somebody like this player.</summary>
    /// <param name="faceToFace">Whether a block keeps players apart.</param>
    public RoomRow? Waiting(string pool, long playerId, long now, bool faceToFace) => Seated(db.Query<RoomRow>(
        """
        select * from rooms where pool = @pool and due > @now and not exists (
            select 1 from seats where roomId = rooms.id and (seats.playerId = @playerId or (@faceToFace and (
                exists (select 1 from blocks where blocks.playerId = @playerId and blockedId = seats.playerId)
                or exists (select 1 from blocks where blocks.playerId = seats.playerId and blockedId = @playerId)))))
        order by created limit 1
        """,
        new { pool, playerId, now, faceToFace })).SingleOrDefault();

    public List<string> Due(long now, int most) =>
        db.Query<string>("select id from rooms where due <= @now order by due limit @most", new { now, most }).AsList();

    /// <summary>The running rooms in which a player has a seat, the oldest first.</summary>
    public List<OpenSeat> Running(long playerId) => db.Query<OpenSeat>(
        """
        select mine.roomId, mine.standing, gameType, pool is not null as isWaiting, mine.place = 0 or mine.origin is not null as isOwn,
            host.playerId as hostId,
            exists (select 1 from follows where follows.playerId = @playerId and followedId = host.playerId) as isHostFollowed
        from seats as mine join rooms on rooms.id = mine.roomId join seats as host on host.roomId = rooms.id and host.place = 0
        where mine.playerId = @playerId and mine.listedUntil = @ForNow order by created, rooms.rowid
        """,
        new { playerId, Seat.ForNow }).AsList();

    /// <summary>The letters that a player has met lately.</summary>
    public HashSet<string> SeedsOf(long playerId) =>
    [
        .. db.Query<string>(
            """
            select seed from seats join rooms on id = roomId where playerId = @playerId and listedUntil > 0 and seed is not null
            union select seed from recordings where playerId = @playerId
            """,
            new { playerId }),
    ];

    public void Write(RoomRow room) => db.Execute(
        """
        insert into rooms (id, template, gameType, finished, created, updated, changed, latestCommand, due, pool, seed, state)
        values (@Id, @Template, @GameType, @Finished, @Created, @Updated, @Changed, @LatestCommand, @Due, @Pool, @Seed, @State)
        on conflict do update set finished = @Finished, updated = @Updated, changed = @Changed,
            latestCommand = @LatestCommand, due = @Due, pool = @Pool, state = @State
        """,
        room);

    public void Write(RoomRow room, Seat seat) => db.Execute(
        """
        insert into seats (roomId, playerId, place, standing, listedUntil, origin)
        values (@Id, @PlayerId, @place, @Standing, @ListedUntil, @Origin)
        on conflict do update set standing = @Standing, listedUntil = @ListedUntil, origin = @Origin
        """,
        new { room.Id, seat.PlayerId, place = room.Seats.IndexOf(seat), seat.Standing, seat.ListedUntil, seat.Origin });

    public void Remove(string id) => db.Execute("delete from rooms where id = @id", new { id });

    private List<RoomRow> Seated(IEnumerable<RoomRow> rooms)
    {
        var found = rooms.AsList();
        foreach (var room in found)
        {
            room.Seats = db.Query<Seat>("select * from seats where roomId = @Id order by place", new { room.Id }).AsList();
        }

        return found;
    }
}

public sealed class OpenSeat
{
    public string RoomId { get; init; } = "";

    public Standing Standing { get; init; }

    public string GameType { get; init; } = "";

    /// <summary>Whether the room still takes players.</summary>
    public bool IsWaiting { get; init; }

    /// <summary>Whether the player asked for the room; otherwise somebody has challenged them.</summary>
    public bool IsOwn { get; init; }

    public long HostId { get; init; }

    /// <summary>Whether the player follows whoever opened the room.</summary>
    public bool IsHostFollowed { get; init; }
}
