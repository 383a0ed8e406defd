using Dapper;
using Microsoft.Data.Sqlite;

namespace Service.Store;

/// <summary>Requests that must count once, though a client sends them again when the answer got lost.</summary>
public sealed class AttemptTable(SqliteConnection db)
{
    /// <summary>Part of the change itself. A request without an id always counts.</summary>
    public bool IsFirst(long playerId, string? requestId, long time) => requestId == null || db.Execute(
        "insert into attempts (playerId, requestId, time) values (@playerId, @requestId, @time) on conflict do nothing",
        new { playerId, requestId, time }) == 1;
}
