using Dapper;
using Microsoft.Data.Sqlite;

namespace Service.Store;

public sealed record LoggedEvent(string Name, long ClientTime, string? Tracks);

/// <summary>What games report about their use, for a person to evaluate.</summary>
public sealed class EventTable(SqliteConnection db)
{
    /// <summary>Only a player's latest are kept.</summary>
    public void Add(long playerId, IEnumerable<LoggedEvent> events)
    {
        db.Execute(
            "insert into events (playerId, name, clientTime, tracks) values (@playerId, @Name, @ClientTime, @Tracks)",
            events.Select(entry => new { playerId, entry.Name, entry.ClientTime, entry.Tracks }));
        db.Execute(
            "delete from events where id in (select id from events where playerId = @playerId order by id desc limit -1 offset @EventsKept)",
            new { playerId, Limits.EventsKept });
    }

    /// <summary>Tells how many went.</summary>
    public int Forget(long before, int most) => db.Execute(
        "delete from events where id in (select id from events where clientTime < @before limit @most)", new { before, most });
}
