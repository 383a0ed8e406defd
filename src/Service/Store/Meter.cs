using Microsoft.Data.Sqlite;

namespace Service.Store;

/// <summary>Tells what the changes on a connection cost, whatever tables they touch.</summary>
internal sealed class Meter(SqliteConnection db) : IDisposable
{
    private readonly SqliteCommand pages = new("pragma page_count", db);
    private readonly SqliteCommand freePages = new("pragma freelist_count", db);
    private long? pageSize;
    private long bytesBefore;

    private long Rows => SQLitePCL.raw.sqlite3_total_changes(db.Handle);

    private long Bytes => ((long)pages.ExecuteScalar()! - (long)freePages.ExecuteScalar()!) * (pageSize ??= PageSize());

    public void Measure(Bill? bill, Action change)
    {
        if (bill == null)
        {
            change();
            return;
        }

        (var rows, bytesBefore) = (Rows, Bytes);
        change();

        // The count of rows has 32 bits and starts again when they are full.
        bill.Rows += unchecked((int)(Rows - rows));
        bill.Bytes += Bytes - bytesBefore;
    }

    /// <summary>Called at the end of the change that is being measured: it fails if the store has grown too far for it.</summary>
    public void RequireRoom(Bill? bill)
    {
        if (bill != null && Bytes - bytesBefore is > 0 and var grown && bill.Bytes + grown > bill.Room)
        {
            throw new NoRoomException();
        }
    }

    public void Dispose()
    {
        pages.Dispose();
        freePages.Dispose();
    }

    private long PageSize()
    {
        using var question = new SqliteCommand("pragma page_size", db);
        return (long)question.ExecuteScalar()!;
    }
}
