using Dapper;
using Microsoft.Data.Sqlite;
using MorlenConnector;

namespace Service.Store;

/// <summary>A newer service has changed the store.</summary>
public sealed class NewerStoreException(string message) : IOException(message);

/// <summary>Brings a store to the form that this program expects, or says why it must not be served.</summary>
public static class Upgrade
{
    private const string CopyMark = ".before-";

    /// <summary>Fails with an <see cref="InvalidDataException"/> or a <see cref="NewerStoreException"/>, and then has changed nothing.</summary>
    public static void Run(string path, IReadOnlyList<Migration> migrations)
    {
        if (!File.Exists(path))
        {
            Create(path, migrations);
            return;
        }

        var name = Path.GetFileName(path);
        using var store = new FileInfo(path).Length > 0 ? Open(path) : null;
        if (store == null || !Has(store, "players"))
        {
            throw new InvalidDataException($"{name} has been emptied. Put a copy back, or delete it to begin anew.");
        }

        var done = Has(store, "migrations") ? store.Query<string>("select name from migrations").AsList() : [];
        if (done.Except(migrations.Select(migration => migration.Name)).FirstOrDefault() is { } unknown)
        {
            throw new NewerStoreException($"{name} belongs to a newer version of the service (it has '{unknown}').");
        }

        var due = migrations.Where(migration => !done.Contains(migration.Name)).ToList();
        if (due.Count > 0)
        {
            var copy = path + CopyMark + due[0].Name;
            PrivateFile.Write(copy, []);
            store.Execute("vacuum into @copy", new { copy });
        }

        using var all = store.BeginTransaction(deferred: due.Count == 0);
        Apply(store, due);
        if (ExpectedColumns(migrations).Except(Columns(store)).FirstOrDefault() is { } missing)
        {
            throw new InvalidDataException($"{name} is damaged: it lacks {missing}. Put a copy back.");
        }

        all.Commit();
    }

    /// <summary>The copies hold everybody who was there, also who wants to be forgotten.</summary>
    public static void RemoveCopies(string path)
    {
        foreach (var copy in Directory.GetFiles(Path.GetDirectoryName(path)!, Path.GetFileName(path) + CopyMark + "*"))
        {
            File.Delete(copy);
        }
    }

    /// <summary>Under another name, so that a first start that was killed doesn't leave what looks like an emptied store.</summary>
    private static void Create(string path, IReadOnlyList<Migration> migrations)
    {
        var unfinished = path + ".new";
        foreach (var leftover in new[] { unfinished, unfinished + "-journal", path + "-wal", path + "-shm" })
        {
            File.Delete(leftover);
        }

        using (var store = Open(unfinished))
        using (var all = store.BeginTransaction())
        {
            Apply(store, migrations);
            all.Commit();
        }

        File.Move(unfinished, path);
    }

    private static void Apply(SqliteConnection store, IEnumerable<Migration> migrations)
    {
        foreach (var migration in migrations)
        {
            store.Execute("create table if not exists migrations (name text primary key) without rowid");
            store.Execute(migration.Sql);
            store.Execute("insert into migrations (name) values (@Name)", migration);
        }
    }

    private static List<string> ExpectedColumns(IEnumerable<Migration> migrations)
    {
        using var model = Open(":memory:");
        Apply(model, migrations);
        return Columns(model);
    }

    private static List<string> Columns(SqliteConnection store) => store.Query<string>(
        """
        select tables.name || '.' || columns.name from sqlite_schema as tables, pragma_table_info(tables.name) as columns
        where tables.type = 'table'
        """).AsList();

    private static bool Has(SqliteConnection store, string table) =>
        store.ExecuteScalar<bool>("select exists (select 1 from sqlite_schema where name = @table)", new { table });

    /// <summary>Without foreign keys: a table that is built anew must not take the rows of others with it.</summary>
    private static SqliteConnection Open(string path)
    {
        var settings = new SqliteConnectionStringBuilder { DataSource = path, Pooling = false, ForeignKeys = false };
        var connection = new SqliteConnection(settings.ToString());
        connection.Open();
        return connection;
    }
}
