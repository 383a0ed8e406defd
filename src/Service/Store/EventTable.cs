using Dapper;
using Microsoft.Data.Sqlite;

namespace Service.Store;

public sealed record LoggedEvent(string Name, long ClientTime, string? Tracks);

/// <summary>What games report about their use, for a person to evaluate.</summary>
public sealed class EventTable(SqliteConnection db)
{
    public void Add(long playerId, IEnumerable<LoggedEvent> events) => db.Execute(
        "insert into events (playerId, name, clientTime, tracks) values (@playerId, @Name, @ClientTime, @Tracks)",
        events.Select(entry => new { playerId, entry.Name, entry.ClientTime, entry.Tracks }));

    public void Forget(long before) => db.Execute("delete from events where clientTime < @before", new { before });
}
