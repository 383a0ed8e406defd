using Dapper;
using Microsoft.Data.Sqlite;

namespace Service.Store;

/// <summary>Who is logged in. A session lives as long as its client uses it.</summary>
public sealed class SessionTable(SqliteConnection db)
{
    public long? Player(string sessionKey) => db.QuerySingleOrDefault<long?>(
        "select playerId from sessions join players on id = playerId where sessionKey = @sessionKey and not banned", new { sessionKey });

    /// <summary>A new client has fetched everything: it wants pushes from now on. The longest unused makes room for it.</summary>
    public void Add(string sessionKey, long playerId, long now) => db.Execute(
        """
        delete from sessions where sessionKey in
            (select sessionKey from sessions where playerId = @playerId order by lastSeen desc limit -1 offset @Sessions - 1);
        insert into sessions (sessionKey, playerId, lastSeen, lastPush)
        values (@sessionKey, @playerId, @now, (select coalesce(max(id), 0) from pushes))
        """,
        new { sessionKey, playerId, now, Limits.Sessions });

    public void Seen(string sessionKey, long now) => db.Execute(
        "update sessions set lastSeen = @now where sessionKey = @sessionKey", new { sessionKey, now });

    public long LastPush(string sessionKey) => db.ExecuteScalar<long>(
        "select lastPush from sessions where sessionKey = @sessionKey", new { sessionKey });

    public void SetLastPush(string sessionKey, long lastPush) => db.Execute(
        "update sessions set lastPush = @lastPush where sessionKey = @sessionKey", new { sessionKey, lastPush });
}
