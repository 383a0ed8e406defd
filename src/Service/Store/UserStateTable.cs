/*
 * Stores one text for a player, type and namespace, replacing it whole on each write.
 */
using Dapper;
using Microsoft.Data.Sqlite;

namespace Service.Store;

/// <summary>The documents that a game keeps for its player. The last one written counts.</summary>
public sealed class UserStateTable(SqliteConnection db)
{
    /// <summary>
    /// A null name is turned into the empty one because in SQL nothing equals null; Write does the
    /// same, so both reach the same row. Null comes back when there is no document.
    /// </summary>
    public string? Read(long playerId, string type, string? name) => db.QuerySingleOrDefault<string>(
        "select data from userStates where playerId = @playerId and type = @type and namespace = @name",
        new { playerId, type, name = name ?? "" });

    public void Write(long playerId, string type, string? name, string data) => db.Execute(
        """
        insert into userStates (playerId, type, namespace, data) values (@playerId, @type, @name, @data)
        on conflict do update set data = excluded.data
        """,
        new { playerId, type, name = name ?? "", data });

    /// <summary>
    /// Counts across types and namespaces.
    /// </summary>
    public int Count(long playerId) => db.ExecuteScalar<int>("select count(*) from userStates where playerId = @playerId", new { playerId });
}
