using Dapper;
using Microsoft.Data.Sqlite;

namespace Service.Store;

/// <summary>A password as it is kept: it can be checked, not read.</summary>
public sealed class StoredPassword
{
    public byte[] Salt { get; init; } = [];

    public byte[] Hash { get; init; } = [];

    public int Iterations { get; init; }

    public bool IsChosenByPerson => Iterations > 1;
}

/// <summary>The ways into an account: its devices, their passwords and the short-lived tokens for another device.</summary>
public sealed class CredentialTable(SqliteConnection db)
{
    /// <summary>In place of a device: the password that a person chose opens the account everywhere.</summary>
    public const string AnyDevice = "";

    public long? PlayerOfDevice(string deviceKey) => db.QuerySingleOrDefault<long?>(
        "select playerId from devices where deviceKey = @deviceKey", new { deviceKey });

    public void SetDevice(string deviceKey, long playerId) => db.Execute(
        """
        delete from removedDevices where deviceKey = @deviceKey;
        insert into devices (deviceKey, playerId) values (@deviceKey, @playerId)
        on conflict do update set playerId = excluded.playerId
        """,
        new { deviceKey, playerId });

    /// <summary>Keeps in mind which devices hold what is left of a player who is about to be removed.</summary>
    public void RememberDevices(long playerId) => db.Execute(
        "insert into removedDevices (deviceKey) select deviceKey from devices where playerId = @playerId", new { playerId });

    /// <summary>Whether the account that was last used there has been removed.</summary>
    public bool HoldsRemovedPlayer(string deviceKey) => db.ExecuteScalar<bool>(
        "select exists (select 1 from removedDevices where deviceKey = @deviceKey)", new { deviceKey });

    public bool WasUsedOn(long playerId, string deviceKey) => db.ExecuteScalar<bool>(
        "select exists (select 1 from passwords where playerId = @playerId and deviceKey = @deviceKey)",
        new { playerId, deviceKey });

    public IEnumerable<StoredPassword> Passwords(long playerId) => db.Query<StoredPassword>(
        "select salt, hash, iterations from passwords where playerId = @playerId order by id desc", new { playerId });

    /// <summary>A device may be used by several windows at once; each keeps its own password.</summary>
    public void AddPassword(long playerId, string deviceKey, StoredPassword password) => db.Execute(
        """
        insert into passwords (playerId, deviceKey, salt, hash, iterations)
        values (@playerId, @deviceKey, @Salt, @Hash, @Iterations);
        delete from passwords where playerId = @playerId and deviceKey = @deviceKey and id not in
            (select id from passwords where playerId = @playerId and deviceKey = @deviceKey order by id desc limit @PasswordsOfADevice);
        delete from passwords where id in (select id from passwords
            where playerId = @playerId and deviceKey <> @AnyDevice order by id desc limit -1 offset @PasswordsOfAllDevices)
        """,
        new { playerId, deviceKey, password.Salt, password.Hash, password.Iterations, AnyDevice, Limits.PasswordsOfADevice, Limits.PasswordsOfAllDevices });

    /// <summary>An account has one token at a time on its screen, and one in the mail: anybody may ask for that.</summary>
    public void SetToken(string tokenKey, long playerId, long expires, bool mailed) => db.Execute(
        """
        delete from accountTokens where playerId = @playerId and mailed = @mailed;
        insert into accountTokens (tokenKey, playerId, expires, mailed) values (@tokenKey, @playerId, @expires, @mailed)
        """,
        new { tokenKey, playerId, expires, mailed });

    public bool HasMailedToken(long playerId, long now) => db.ExecuteScalar<bool>(
        "select exists (select 1 from accountTokens where playerId = @playerId and mailed and takenBy is null and expires > @now)", new { playerId, now });

    /// <summary>The account that the token opens. It opens it for one request, however often that arrives.</summary>
    public long? TakeToken(string tokenKey, string requestId, long now) => db.QuerySingleOrDefault<long?>(
        """
        update accountTokens set takenBy = @requestId
        where tokenKey = @tokenKey and expires > @now and (takenBy is null or takenBy = @requestId) returning playerId
        """,
        new { tokenKey, requestId, now });
}
