using Microsoft.Data.Sqlite;

namespace Service.Store;

/// <summary>The store can't be used right now, whatever is asked of it. Nothing was changed.</summary>
public sealed class StoreUnavailableException(SqliteException cause) : Exception(cause.Message, cause)
{
    /// <summary>Busy, locked, out of memory, read-only, a failing or full disk, a file that won't open, a lost race for a lock.</summary>
    internal static bool MayPass(SqliteException error) => error.SqliteErrorCode is 5 or 6 or 7 or 8 or 10 or 13 or 14 or 15;
}
