using Dapper;
using Microsoft.Data.Sqlite;
using MorlenConnector;

namespace Service.Store;

/// <summary>Each player's conversation with support.</summary>
public sealed class SupportTable(SqliteConnection db)
{
    /// <summary>Oldest first.</summary>
    public List<SupportMessage> Of(long playerId) => db.Query<SupportMessage>(
        "select text, fromPlayer, time from supportMessages where playerId = @playerId order by id", new { playerId }).AsList();

    /// <summary>Those too old to be shown go.</summary>
    public void Add(long playerId, bool fromPlayer, string text, long time) => db.Execute(
        """
        insert into supportMessages (playerId, fromPlayer, text, time) values (@playerId, @fromPlayer, @text, @time);
        delete from supportMessages where id in
            (select id from supportMessages where playerId = @playerId order by id desc limit -1 offset @SupportMessagesKept)
        """,
        new { playerId, fromPlayer, text, time, Limits.SupportMessagesKept });
}
