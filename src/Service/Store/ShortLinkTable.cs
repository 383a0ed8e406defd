using Dapper;
using Microsoft.Data.Sqlite;

namespace Service.Store;

/// <summary>Links that players have shared, by their codes.</summary>
public sealed class ShortLinkTable(SqliteConnection db)
{
    /// <summary>The link's code, which is the new one when the player hadn't shared it before.</summary>
    public string Keep(long playerId, string link, string fresh) => db.QuerySingle<string>(
        """
        insert into shortLinks (code, playerId, link) values (@fresh, @playerId, @link)
        on conflict (playerId, link) do update set code = code returning code
        """,
        new { playerId, link, fresh });

    public string? Find(string code) => db.QuerySingleOrDefault<string>("select link from shortLinks where code = @code", new { code });

    public void RemoveOld(long playerId, int kept) => db.Execute(
        "delete from shortLinks where id in (select id from shortLinks where playerId = @playerId order by id desc limit -1 offset @kept)",
        new { playerId, kept });
}
