using Dapper;
using Microsoft.Data.Sqlite;

namespace Service.Store;

/// <summary>A password as it is kept: it can be checked, not read.</summary>
public sealed class StoredPassword
{
    public byte[] Salt { get; init; } = [];

    public byte[] Hash { get; init; } = [];

    public int Iterations { get; init; }
}

/// <summary>The ways into an account: its devices, their passwords and the short-lived tokens for another device.</summary>
public sealed class CredentialTable(SqliteConnection db)
{
    /// <summary>In place of a device: the password that a person chose opens the account everywhere.</summary>
    public const string AnyDevice = "";

    /// <summary>A device may be used by several windows at once; each keeps its own password.</summary>
    private const int PasswordsPerDevice = 5;

    public long? PlayerOfDevice(string deviceKey) => db.QuerySingleOrDefault<long?>(
        "select playerId from devices where deviceKey = @deviceKey", new { deviceKey });

    public void SetDevice(string deviceKey, long playerId) => db.Execute(
        """
        insert into devices (deviceKey, playerId) values (@deviceKey, @playerId)
        on conflict do update set playerId = excluded.playerId
        """,
        new { deviceKey, playerId });

    public bool WasUsedOn(long playerId, string deviceKey) => db.ExecuteScalar<bool>(
        "select exists (select 1 from passwords where playerId = @playerId and deviceKey = @deviceKey)",
        new { playerId, deviceKey });

    public IEnumerable<StoredPassword> Passwords(long playerId) => db.Query<StoredPassword>(
        "select salt, hash, iterations from passwords where playerId = @playerId order by id desc", new { playerId });

    public void AddPassword(long playerId, string deviceKey, StoredPassword password) => db.Execute(
        """
        insert into passwords (playerId, deviceKey, salt, hash, iterations)
        values (@playerId, @deviceKey, @Salt, @Hash, @Iterations);
        delete from passwords where playerId = @playerId and deviceKey = @deviceKey and id not in
            (select id from passwords where playerId = @playerId and deviceKey = @deviceKey order by id desc limit @PasswordsPerDevice)
        """,
        new { playerId, deviceKey, password.Salt, password.Hash, password.Iterations, PasswordsPerDevice });

    public void AddToken(string tokenKey, long playerId, long expires) => db.Execute(
        "insert into accountTokens (tokenKey, playerId, expires) values (@tokenKey, @playerId, @expires)",
        new { tokenKey, playerId, expires });

    /// <summary>The account that the token opens. It opens it once.</summary>
    public long? TakeToken(string tokenKey, long now)
    {
        db.Execute("delete from accountTokens where expires <= @now", new { now });
        return db.QuerySingleOrDefault<long?>(
            "delete from accountTokens where tokenKey = @tokenKey returning playerId", new { tokenKey });
    }
}
