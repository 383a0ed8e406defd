using Dapper;
using Microsoft.Data.Sqlite;

namespace Service.Store;

/// <summary>Uploaded profile pictures.</summary>
public sealed class PictureTable(SqliteConnection db)
{
    public byte[]? Read(string id) => db.QuerySingleOrDefault<byte[]>(
        "select data from pictures where id = @id", new { id });

    public long? Owner(string id) => db.QuerySingleOrDefault<long?>(
        "select playerId from pictures where id = @id", new { id });

    /// <summary>Makes room for a picture that whoever knows the upload's key may fill, once.</summary>
    public void Expect(string id, long playerId, string uploadKey, long time) => db.Execute(
        "insert into pictures (id, playerId, uploadKey, time) values (@id, @playerId, @uploadKey, @time)",
        new { id, playerId, uploadKey, time });

    public bool Fill(string id, string uploadKey, byte[] data) => db.Execute(
        "update pictures set data = @data, uploadKey = null where id = @id and uploadKey = @uploadKey",
        new { id, uploadKey, data }) == 1;

    public void RemoveOthers(long playerId, string? kept) => db.Execute(
        "delete from pictures where playerId = @playerId and id is not @kept", new { playerId, kept });
}
