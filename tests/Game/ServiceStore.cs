using Journeys;
using Microsoft.Data.Sqlite;

namespace Game.Tests;

internal static class ServiceStore
{
    /// <summary>Does what only somebody who runs the service can do.</summary>
    public static void ChangeStore(this Table table, string sql)
    {
        var path = Path.Combine(Path.GetDirectoryName(table.StartService().SecretsPath)!, "service.db");
        using var store = new SqliteConnection($"Data Source={path};Pooling=false");
        store.Open();
        new SqliteCommand(sql, store).ExecuteNonQuery();
    }
}
