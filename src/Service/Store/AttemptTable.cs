using Dapper;
using Microsoft.Data.Sqlite;
using MorlenConnector;

namespace Service.Store;

/// <summary>Requests that must count once, though a client sends them again when the answer got lost.</summary>
public sealed class AttemptTable(SqliteConnection db)
{
    /// <summary>Part of the change itself. A request without an id always counts.</summary>
    public bool IsFirst(long playerId, Request request) => request.RequestId == null || db.Execute(
        "insert into attempts (playerId, requestId, time) values (@playerId, @requestId, @time) on conflict do nothing",
        new { playerId, requestId = request.RequestId, time = Utils.GetEpochTimestamp() }) == 1;
}
