using System.Collections.Concurrent;
using Dapper;
using Microsoft.Data.Sqlite;

namespace Service.Store;

/// <summary>
/// The one file that holds everything the service must not forget. What <see cref="Change{T}"/> has returned is on
/// disk: clients are told only then.
/// </summary>
public sealed class Database : IDisposable
{
    private readonly string connectionString;
    private readonly ConcurrentBag<Tables> readers = [];
    private readonly Tables writer;

    public Database(string path)
    {
        connectionString = new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString();
        writer = Open();
        writer.Connection.Execute(Schema());
    }

    /// <summary>Raised after a change with the players who should hear of it.</summary>
    public event Action<IReadOnlyCollection<long>>? Told;

    /// <summary>Asks questions only.</summary>
    public T Read<T>(Func<Tables, T> question)
    {
        var tables = readers.TryTake(out var idle) ? idle : Open();
        try
        {
            return question(tables);
        }
        finally
        {
            readers.Add(tables);
        }
    }

    /// <summary>Changes everything in it or, when it fails, nothing. Changes follow one another.</summary>
    public T Change<T>(Func<Tables, T> change)
    {
        T result;
        IReadOnlyCollection<long> told;
        lock (writer)
        {
            writer.Connection.Execute("begin immediate");
            try
            {
                result = change(writer);
                writer.Connection.Execute("commit");
                told = writer.Pushes.TakeTold();
            }
            catch
            {
                writer.Pushes.TakeTold();
                writer.Connection.Execute("rollback");
                throw;
            }
        }

        if (told.Count > 0)
        {
            Told?.Invoke(told);
        }

        return result;
    }

    public void Change(Action<Tables> change) => Change(tables =>
    {
        change(tables);
        return 0;
    });

    public void Dispose()
    {
        foreach (var reader in readers)
        {
            reader.Connection.Dispose();
        }

        lock (writer)
        {
            writer.Connection.Dispose();
        }
    }

    private static string Schema()
    {
        using var schema = typeof(Database).Assembly.GetManifestResourceStream("schema.sql")!;
        return new StreamReader(schema).ReadToEnd();
    }

    private Tables Open()
    {
        var connection = new SqliteConnection(connectionString);
        connection.Open();
        connection.Execute(
            "pragma journal_mode = wal; pragma synchronous = full; pragma foreign_keys = on; pragma busy_timeout = 5000");
        return new Tables(connection);
    }
}
