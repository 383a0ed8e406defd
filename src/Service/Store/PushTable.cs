using Dapper;
using Microsoft.Data.Sqlite;

namespace Service.Store;

public sealed class PushRow
{
    public long Id { get; init; }

    public string Path { get; init; } = "";

    public string? FromSession { get; init; }
}

/// <summary>What changed for whom in the last minutes. Written with the change itself, so neither comes without the other.</summary>
public sealed class PushTable(SqliteConnection db)
{
    private const long KeptMilliseconds = 10 * 60 * 1000;

    private readonly HashSet<long> told = [];

    public void Add(long playerId, string path, string? fromSession, long time)
    {
        told.Add(playerId);
        db.Execute(
            """
            insert into pushes (playerId, path, fromSession, time) values (@playerId, @path, @fromSession, @time);
            delete from pushes where time < @old
            """,
            new { playerId, path, fromSession, time, old = time - KeptMilliseconds });
    }

    /// <summary>The players for whom something was added since this was last asked.</summary>
    public IReadOnlyCollection<long> TakeTold()
    {
        long[] players = [.. told];
        told.Clear();
        return players;
    }

    public List<PushRow> After(long lastPush, long playerId) => db.Query<PushRow>(
        "select id, path, fromSession from pushes where playerId = @playerId and id > @lastPush order by id",
        new { lastPush, playerId }).AsList();
}
