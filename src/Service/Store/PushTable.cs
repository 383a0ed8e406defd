using Dapper;
using Microsoft.Data.Sqlite;

namespace Service.Store;

public sealed class PushRow
{
    public long Id { get; init; }

    public long Time { get; init; }

    public string Path { get; init; } = "";
}

/// <summary>
/// What changed for whom in the last days: a client that slept over a weekend doesn't log in again when it wakes. Written
/// with the change itself, so neither comes without the other.
/// </summary>
public sealed class PushTable(SqliteConnection db)
{
    private readonly HashSet<long> told = [];

    public void Add(long playerId, string path, string? fromSession, long time)
    {
        told.Add(playerId);
        db.Execute(
            """
            delete from pushes where playerId = @playerId and path = @path and fromSession is @fromSession;
            insert into pushes (playerId, path, fromSession, time) values (@playerId, @path, @fromSession, @time)
            """,
            new { playerId, path, fromSession, time });
    }

    /// <summary>The players for whom something was added since this was last asked.</summary>
    public IReadOnlyCollection<long> TakeTold()
    {
        long[] players = [.. told];
        told.Clear();
        return players;
    }

    /// <summary>What changed since, but for what this very client did. Each thing once: who looks at it sees all of it.</summary>
    public List<PushRow> After(long lastPush, long playerId, string sessionKey) => db.Query<PushRow>(
        """
        select max(id) as id, time, path from pushes
        where playerId = @playerId and id > @lastPush and fromSession is not @sessionKey
        group by path order by max(id)
        """,
        new { lastPush, playerId, sessionKey }).AsList();
}
