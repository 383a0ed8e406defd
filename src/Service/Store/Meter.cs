using Microsoft.Data.Sqlite;

namespace Service.Store;

/// <summary>Tells what the changes on a connection cost, whatever tables they touch.</summary>
internal sealed class Meter(SqliteConnection db) : IDisposable
{
    private readonly SqliteCommand pages = new("pragma page_count", db);
    private readonly SqliteCommand freePages = new("pragma freelist_count", db);
    private long? pageSize;

    private long Rows => SQLitePCL.raw.sqlite3_total_changes(db.Handle);

    private long Bytes => ((long)pages.ExecuteScalar()! - (long)freePages.ExecuteScalar()!) * (pageSize ??= PageSize());

    public void Measure(Bill? bill, Action change)
    {
        if (bill == null)
        {
            change();
            return;
        }

        var (rows, bytes) = (Rows, Bytes);
        change();

        // The count of rows has 32 bits and starts again when they are full.
        bill.Rows += unchecked((int)(Rows - rows));
        bill.Bytes += Bytes - bytes;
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
