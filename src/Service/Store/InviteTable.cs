using Dapper;
using Microsoft.Data.Sqlite;

namespace Service.Store;

/// <summary>The players' invite links, and whom each has brought.</summary>
public sealed class InviteTable(SqliteConnection db)
{
    /// <summary>The player's reference, which is the new one when there was none.</summary>
    public string Reference(long playerId, string fresh) => db.QuerySingle<string>(
        """
        insert into inviteLinks (playerId, reference) values (@playerId, @fresh)
        on conflict (playerId) do update set reference = reference returning reference
        """,
        new { playerId, fresh });

    public long? Owner(string reference) => db.QuerySingleOrDefault<long?>(
        "select playerId from inviteLinks where reference = @reference", new { reference });

    /// <summary>Who is credited with the player: this inviter, unless another came first.</summary>
    public long? Credit(long playerId, long inviterId) => db.QuerySingle<long?>(
        """
        insert into installs (playerId, inviterId) values (@playerId, @inviterId)
        on conflict do update set inviterId = inviterId returning inviterId
        """,
        new { playerId, inviterId });

    public long Installs(long inviterId) => db.ExecuteScalar<long>("select count(*) from installs where inviterId = @inviterId", new { inviterId });
}
