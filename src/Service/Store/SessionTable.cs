using Dapper;
using Microsoft.Data.Sqlite;

namespace Service.Store;

/// <summary>An account is played in one game at a time: the one that logged in last.</summary>
public enum SessionState
{
    /// <summary>It hasn't read the player's documents yet.</summary>
    Arrived = 0,

    Playing = 1,

    /// <summary>The player has gone on in another game.</summary>
    Left = 2,
}

public sealed class SessionRow
{
    public long PlayerId { get; init; }

    public SessionState State { get; init; }
}

/// <summary>Who is logged in. A session lives as long as its client uses it.</summary>
public sealed class SessionTable(SqliteConnection db)
{
    public SessionRow? Find(string sessionKey) => db.QuerySingleOrDefault<SessionRow>(
        "select playerId, state from sessions join players on id = playerId where sessionKey = @sessionKey and not banned",
        new { sessionKey });

    public bool IsPlayed(long playerId) => db.ExecuteScalar<bool>(
        $"select exists (select 1 from sessions join players on id = playerId where playerId = @playerId and not banned and state != {(int)SessionState.Left})",
        new { playerId });

    /// <summary>A new client has fetched everything: it wants pushes from now on. The longest unused makes room for it.</summary>
    public void Add(string sessionKey, long playerId, long now) => db.Execute(
        $"""
        update sessions set state = {(int)SessionState.Left} where playerId = @playerId;
        delete from sessions where sessionKey in
            (select sessionKey from sessions where playerId = @playerId order by lastSeen desc limit -1 offset @Sessions - 1);
        insert into sessions (sessionKey, playerId, lastSeen, lastPush, state)
        values (@sessionKey, @playerId, @now, (select coalesce(max(id), 0) from pushes), {(int)SessionState.Arrived})
        """,
        new { sessionKey, playerId, now, Limits.Sessions });

    /// <summary>It has read the documents as they are, and nobody else can have written them since.</summary>
    public void Play(string sessionKey) => db.Execute(
        $"update sessions set state = {(int)SessionState.Playing} where sessionKey = @sessionKey and state = {(int)SessionState.Arrived}",
        new { sessionKey });

    public void End(string sessionKey) => db.Execute("delete from sessions where sessionKey = @sessionKey", new { sessionKey });

    public void Seen(string sessionKey, long now) => db.Execute(
        "update sessions set lastSeen = @now where sessionKey = @sessionKey", new { sessionKey, now });

    public long LastPush(string sessionKey) => db.ExecuteScalar<long>(
        "select lastPush from sessions where sessionKey = @sessionKey", new { sessionKey });

    public void SetLastPush(string sessionKey, long lastPush) => db.Execute(
        "update sessions set lastPush = @lastPush where sessionKey = @sessionKey", new { sessionKey, lastPush });
}
