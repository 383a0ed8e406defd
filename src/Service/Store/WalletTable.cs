using Dapper;
using Microsoft.Data.Sqlite;

namespace Service.Store;

/// <summary>Money. An amount never falls below zero: the table itself refuses.</summary>
public sealed class WalletTable(SqliteConnection db)
{
    /// <summary>Amounts by currency.</summary>
    public Dictionary<int, long> Of(long playerId) => db
        .Query<(int Currency, long Amount)>("select currency, amount from wallets where playerId = @playerId", new { playerId })
        .ToDictionary(wallet => wallet.Currency, wallet => wallet.Amount);

    public void Add(long playerId, int currency, long amount) => db.Execute(
        """
        insert into wallets (playerId, currency, amount) values (@playerId, @currency, @amount)
        on conflict do update set amount = amount + excluded.amount
        """,
        new { playerId, currency, amount });

    /// <summary>Takes the amount when it is there.</summary>
    public bool TrySpend(long playerId, int currency, long amount) => db.Execute(
        """
        update wallets set amount = amount - @amount
        where playerId = @playerId and currency = @currency and amount >= @amount
        """,
        new { playerId, currency, amount }) == 1;

    /// <summary>Counts a gift and tells how much came for nothing that day, this one included.</summary>
    public long CountGift(long playerId, int currency, long day, long amount) => db.ExecuteScalar<long>(
        """
        insert into gifts (playerId, currency, day, amount) values (@playerId, @currency, @day, @amount)
        on conflict do update set amount = amount + excluded.amount
        returning amount
        """,
        new { playerId, currency, day, amount });
}
