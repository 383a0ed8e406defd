/*
 * Keeps the state of a player's privacy requests, one row for each player and kind. Set both
 * creates and advances a request, Due and InState pick out those to work on, and Remove ends one.
 */
using Dapper;
using Microsoft.Data.Sqlite;

namespace Service.Store;

public sealed class PrivacyRow
{
    public long PlayerId { get; init; }

    public string? Email { get; init; }

    public string State { get; init; } = "";

    public long Time { get; init; }
}

/// <summary>Requests of players for their data or for its end.</summary>
public sealed class PrivacyTable(SqliteConnection db)
{
    public PrivacyRow? Find(long playerId, string kind) => db.QuerySingleOrDefault<PrivacyRow>(
        "select * from privacyRequests where playerId = @playerId and kind = @kind", new { playerId, kind });

    /// <summary>
    /// Goes by time alone, whatever the state. A request made exactly at that time is not due yet.
    /// </summary>
    public IEnumerable<long> Due(string kind, long before) => db.Query<long>(
        "select playerId from privacyRequests where kind = @kind and time < @before", new { kind, before }).AsList();

    public List<PrivacyRow> InState(string kind, string state) =>
        db.Query<PrivacyRow>("select * from privacyRequests where kind = @kind and state = @state", new { kind, state }).AsList();

    /// <summary>
    /// Replaces all but the key: a null email wipes the stored one, and a later time puts off the
    /// moment when Due returns the request.
    /// </summary>
    public void Set(long playerId, string kind, string? email, string state, long time) => db.Execute(
        """
        insert into privacyRequests (playerId, kind, email, state, time) values (@playerId, @kind, @email, @state, @time)
        on conflict do update set email = excluded.email, state = excluded.state, time = excluded.time
        """,
        new { playerId, kind, email, state, time });

    public void Remove(long playerId, string kind) => db.Execute(
        "delete from privacyRequests where playerId = @playerId and kind = @kind", new { playerId, kind });
}
