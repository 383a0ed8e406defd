/*
 * Records purchases and, apart from them, how many a player took from each offer. Find gives back
 * the stored outcome of a purchase, so it has to be asked before Add. Add doesn't touch the offer
 * counts; these change only through CountFromOffer.
 */
using Dapper;
using Microsoft.Data.Sqlite;

namespace Service.Store;

public sealed class ProductCount
{
    public string Product { get; init; } = "";

    public int Count { get; init; }
}

/// <summary>Every purchase with what its buyer was told, so that one sent twice counts once.</summary>
public sealed class PurchaseTable(SqliteConnection db)
{
    /// <summary>
    /// Columns fill the tuple by position, so their order in the query matters. The nullable type
    /// makes a missing row null instead of a pair of nulls.
    /// </summary>
    public (string Product, string Outcome)? Find(long playerId, string purchaseId) => db.QuerySingleOrDefault<(string, string)?>(
        "select product, outcome from purchases where playerId = @playerId and purchaseId = @purchaseId", new { playerId, purchaseId });

    /// <summary>
    /// A purchase without an id is kept for History, but Find can't return it, as null equals
    /// nothing in SQL.
    /// </summary>
    public void Add(long playerId, string? purchaseId, string product, int count, long time, string outcome) => db.Execute(
        """
        insert into purchases (playerId, purchaseId, product, count, time, outcome)
        values (@playerId, @purchaseId, @product, @count, @time, @outcome)
        """,
        new { playerId, purchaseId, product, count, time, outcome });

    public IEnumerable<ProductCount> History(long playerId) => db.Query<ProductCount>(
        "select product, sum(count) as count from purchases where playerId = @playerId group by product order by product",
        new { playerId });

    public int FromOffer(long playerId, string campaignKey) => db.ExecuteScalar<int>(
        "select count from offerSales where playerId = @playerId and campaignKey = @campaignKey", new { playerId, campaignKey });

    /// <summary>
    /// Adds to what is stored: 2 and then 1 make 3, which FromOffer returns.
    /// </summary>
    public void CountFromOffer(long playerId, string campaignKey, int count) => db.Execute(
        """
        insert into offerSales (playerId, campaignKey, count) values (@playerId, @campaignKey, @count)
        on conflict do update set count = count + excluded.count
        """,
        new { playerId, campaignKey, count });
}
