using System.Collections.Concurrent;
using Dapper;
using Microsoft.Data.Sqlite;
using MorlenConnector;

namespace Service.Store;

/// <summary>
/// The one file that holds everything the service must not forget. What <see cref="Change{T}"/> has returned is on
/// disk: clients are told only then.
/// </summary>
public sealed class Database : IDisposable
{
    private readonly string path;
    private readonly string connectionString;
    private readonly ConcurrentBag<Tables> readers = [];
    private readonly BlockingCollection<PendingChange> waiting = [];
    private readonly AsyncLocal<Bill?> bill = new();
    private readonly Tables writer;
    private readonly Meter meter;
    private readonly Thread writing;

    public Database(string path)
    {
        this.path = path;
        connectionString = new SqliteConnectionStringBuilder { DataSource = path, Pooling = false, DefaultTimeout = 1 }.ToString();
        Upgrade.Run(path, Migration.All);

        // The folder may be open to others. The files that SQLite puts beside this one are as private as it is.
        PrivateFile.Close(path);
        writer = Open();
        meter = new Meter(writer.Connection);
        writing = new Thread(Write) { Name = "Store", IsBackground = true };
        writing.Start();
    }

    /// <summary>Raised after a change with the players who should hear of it.</summary>
    public event Action<IReadOnlyCollection<long>>? Told;

    /// <summary>The changes that the calling method and all it calls make from now on go on it.</summary>
    /// <param name="room">By how many bytes the store may grow for them.</param>
    public Bill NewBill(double room) => bill.Value = new Bill { Room = room };

    /// <summary>Asks questions only.</summary>
    public T Read<T>(Func<Tables, T> question)
    {
        Tables? tables = null;
        try
        {
            tables = readers.TryTake(out var idle) ? idle : Open();
            return tables.AtOneMoment(question);
        }
        catch (SqliteException error) when (StoreUnavailableException.MayPass(error))
        {
            throw new StoreUnavailableException(error);
        }
        finally
        {
            if (tables != null)
            {
                readers.Add(tables);
            }
        }
    }

    /// <summary>
    /// Changes everything in it or, when it fails, nothing. Changes follow one another; none may start another one.
    /// </summary>
    public async Task<T> Change<T>(Func<Tables, T> change)
    {
        T result = default!;
        var bill = this.bill.Value;
        var mine = new PendingChange(tables =>
        {
            result = change(tables);
            meter.RequireRoom(bill);
        })
        {
            Bill = bill,
        };
        waiting.Add(mine);
        await mine.Finished;
        return result;
    }

    public Task Change(Action<Tables> change) => Change(tables =>
    {
        change(tables);
        return 0;
    });

    /// <summary>What was removed from the tables still stands in copies of before an upgrade, and in the log beside the file.</summary>
    public void ForgetRemoved()
    {
        Upgrade.RemoveCopies(path);
        using var connection = Open().Connection;
        connection.Execute("pragma wal_checkpoint(truncate)");
    }

    public void Dispose()
    {
        waiting.CompleteAdding();
        writing.Join();
        meter.Dispose();
        writer.Connection.Dispose();
        foreach (var reader in readers)
        {
            reader.Connection.Dispose();
        }

        waiting.Dispose();
    }

    /// <summary>The disk takes its time but doesn't mind how much it gets at once, so all who wait go together.</summary>
    private void Write()
    {
        var batch = new List<PendingChange>();
        foreach (var first in waiting.GetConsumingEnumerable())
        {
            batch.Add(first);
            while (waiting.TryTake(out var next))
            {
                batch.Add(next);
            }

            Write(batch);
            batch.ForEach(change => change.Finish());
            batch.Clear();
            if (writer.Pushes.TakeTold() is { Count: > 0 } told)
            {
                Told?.Invoke(told);
            }
        }
    }

    private void Write(List<PendingChange> batch)
    {
        try
        {
            writer.Connection.Execute("begin immediate");
            foreach (var change in batch)
            {
                writer.Connection.Execute("savepoint change");
                meter.Measure(change.Bill, () =>
                    writer.Connection.Execute(change.Run(writer) ? "release change" : "rollback to change; release change"));
            }

            writer.Connection.Execute("commit");
        }
        catch (SqliteException failure)
        {
            batch.ForEach(change => change.Fail(new StoreUnavailableException(failure)));
            Undo();
        }
    }

    private void Undo()
    {
        try
        {
            writer.Connection.Execute("rollback");
        }
        catch (SqliteException)
        {
            // After some failures, such as a full disk, SQLite has done so by itself.
        }
    }

    /// <summary>Each connection keeps half a megabyte of the file at hand; the system keeps the rest for all of them.</summary>
    private Tables Open()
    {
        var connection = new SqliteConnection(connectionString);
        connection.Open();
        connection.Execute(
            """
            pragma journal_mode = wal; pragma synchronous = full; pragma foreign_keys = on; pragma busy_timeout = 2000;
            pragma cache_size = -512
            """);
        return new Tables(connection);
    }
}
