using Dapper;
using Microsoft.Data.Sqlite;

namespace Service.Store;

/// <summary>Uploaded pictures. The id of each begins with its kind.</summary>
public sealed class PictureTable(SqliteConnection db)
{
    public byte[]? Read(string id) => db.QuerySingleOrDefault<byte[]>(
        "select data from pictures where id = @id", new { id });

    public bool IsAwaited(string id) => db.ExecuteScalar<bool>(
        "select exists (select 1 from pictures where id = @id and data is null)", new { id });

    /// <summary>Whether the player has uploaded a picture under that id.</summary>
    public bool Has(long playerId, string id) => db.ExecuteScalar<bool>(
        "select exists (select 1 from pictures where id = @id and playerId = @playerId and data is not null)",
        new { id, playerId });

    public List<string> Of(long playerId, string kind) => db.Query<string>(
        "select id from pictures where playerId = @playerId and id glob @kind || '*' and data is not null order by time, id",
        new { playerId, kind }).AsList();

    /// <summary>Makes room for a picture that whoever knows the upload's key may fill, once.</summary>
    public void Expect(string id, long playerId, string uploadKey, long time) => db.Execute(
        "insert into pictures (id, playerId, uploadKey, time) values (@id, @playerId, @uploadKey, @time)",
        new { id, playerId, uploadKey, time });

    public bool Fill(string id, string uploadKey, byte[] data) => db.Execute(
        "update pictures set data = @data, uploadKey = null where id = @id and uploadKey = @uploadKey",
        new { id, uploadKey, data }) == 1;

    /// <summary>Removes the newest but some, and never the one to keep.</summary>
    public void RemoveOld(long playerId, string kind, int newest, string? kept) => db.Execute(
        """
        delete from pictures where playerId = @playerId and id glob @kind || '*' and id is not @kept and id not in
            (select id from pictures where playerId = @playerId and id glob @kind || '*' and id is not @kept
            order by time desc, id desc limit @newest)
        """,
        new { playerId, kind, newest, kept });
}
