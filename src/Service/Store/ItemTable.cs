/*
 * Keeps how many of each named good a player has, one row for each pair of player and name. Add
 * raises a count and TryTake lowers it, relying on Count to see what is there.
 */
using Dapper;
using Microsoft.Data.Sqlite;

namespace Service.Store;

public sealed class OwnedItem
{
    public string Name { get; init; } = "";

    public int Count { get; init; }
}

/// <summary>The goods that players own.</summary>
public sealed class ItemTable(SqliteConnection db)
{
    public IEnumerable<OwnedItem> Of(long playerId) => db.Query<OwnedItem>(
        "select name, count from items where playerId = @playerId order by name", new { playerId });

    /// <summary>
    /// Zero when there is no row, since the missing value becomes the default of int.
    /// </summary>
    public int Count(long playerId, string name) => db.ExecuteScalar<int>(
        "select count from items where playerId = @playerId and name = @name", new { playerId, name });

    /// <summary>
    /// SQLite adds in 64 bits, so the sum is cut before it outgrows int: 2147483600 and 100 more
    /// give 2147483647.
    /// </summary>
    public void Add(long playerId, string name, int count) => db.Execute(
        """
        insert into items (playerId, name, count) values (@playerId, @name, @count)
        on conflict do update set count = min(count + excluded.count, @MaxValue)
        """,
        new { playerId, name, count, int.MaxValue });

    /// <summary>Uses up that many when they are there.</summary>
    public bool TryTake(long playerId, string name, int count)
    {
        var owned = Count(playerId, name);
        if (owned < count)
        {
            return false;
        }

        // Taking 3 of 5 leaves 2; taking all 5 deletes the row, so Of doesn't list a good with
        // none left.
        db.Execute(
            owned == count
                ? "delete from items where playerId = @playerId and name = @name"
                : "update items set count = count - @count where playerId = @playerId and name = @name",
            new { playerId, name, count });
        return true;
    }
}
