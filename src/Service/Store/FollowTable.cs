/*
 * Stores one-way follows, each a pair of player and followed player with the time it began. Add
 * and Remove can be repeated for the same pair, so a caller needn't ask Has first. Every method
 * runs one statement on the connection it is given.
 */
using Dapper;
using Microsoft.Data.Sqlite;

namespace Service.Store;

/// <summary>Who follows whom. It needs nobody's consent and is not returned.</summary>
public sealed class FollowTable(SqliteConnection db)
{
    /// <summary>
    /// Oldest follow first, with the id deciding between equal times.
    /// </summary>
    public IEnumerable<Player> Of(long playerId) => db.Query<Player>(
        """
        select players.* from follows join players on players.id = followedId
        where playerId = @playerId order by time, followedId
        """,
        new { playerId });

    public bool Has(long playerId, long followedId) => db.ExecuteScalar<bool>(
        "select exists (select 1 from follows where playerId = @playerId and followedId = @followedId)", new { playerId, followedId });

    /// <summary>
    /// A pair that conflicts with a stored one changes nothing, so the first time stays and the
    /// order of Of with it.
    /// </summary>
    public void Add(long playerId, long followedId, long time) => db.Execute(
        "insert into follows (playerId, followedId, time) values (@playerId, @followedId, @time) on conflict do nothing",
        new { playerId, followedId, time });

    public void Remove(long playerId, long followedId) => db.Execute(
        "delete from follows where playerId = @playerId and followedId = @followedId", new { playerId, followedId });

    public int Count(long playerId) => db.ExecuteScalar<int>("select count(*) from follows where playerId = @playerId", new { playerId });
}
