/*
 * Keeps blocks as one row per direction, so that one player's block can be added or removed
 * without touching the other's, and Between has to look both ways.
 */
using Dapper;
using Microsoft.Data.Sqlite;

namespace Service.Store;

/// <summary>Whom a player wants to hear nothing of.</summary>
public sealed class BlockTable(SqliteConnection db)
{
    public IEnumerable<long> Of(long playerId) => db.Query<long>(
        "select blockedId from blocks where playerId = @playerId order by blockedId", new { playerId });

    /// <summary>
    /// Looks in one direction only: whether the first player has blocked the second.
    /// </summary>
    public bool Has(long playerId, long blockedId) => db.ExecuteScalar<bool>(
        "select exists (select 1 from blocks where playerId = @playerId and blockedId = @blockedId)",
        new { playerId, blockedId });

    /// <summary>Whether either has blocked the other. Such two are never brought together.</summary>
    public bool Between(long one, long other) => Has(one, other) || Has(other, one);

    /// <summary>
    /// Blocking somebody again changes nothing and doesn't fail.
    /// </summary>
    public void Add(long playerId, long blockedId) => db.Execute(
        "insert into blocks (playerId, blockedId) values (@playerId, @blockedId) on conflict do nothing",
        new { playerId, blockedId });

    /// <summary>
    /// A block in the other direction stays, so Between may still be true afterwards.
    /// </summary>
    public void Remove(long playerId, long blockedId) => db.Execute(
        "delete from blocks where playerId = @playerId and blockedId = @blockedId", new { playerId, blockedId });
}
