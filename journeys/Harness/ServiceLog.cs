using Dapper;
using Kov.Core.Tracking;
using Microsoft.Data.Sqlite;
using MorlenConnector;

namespace Journeys;

/// <summary>An event as it lies in the service's store.</summary>
public sealed record StoredEvent(string Name, List<KeyValue> Values)
{
    public string Keys => string.Join(", ", Values.Select(pair => pair.key).Except(["sessionId", "messageUUID"]));

    public string? this[string key] => Values.Find(pair => pair.key == key)?.value;
}

public static class ServiceLog
{
    /// <summary>Lets the player's next batch go out, and gives all that the service has of that player, oldest first.</summary>
    public static List<StoredEvent> Of(Player player)
    {
        player.Wait(31);
        TrackingApi.Trackping(0);
        player.Wait(0.1f);
        using var store = OpenStore(player.Table);
        return store
            .Query<(string Name, string? Tracks)>(
                "select name, tracks from events where playerId = @UserId order by id", new { player.Account.Root.QueueExecutor.UserId })
            .Select(row => new StoredEvent(row.Name, WireJson.Read<List<KeyValue>>(row.Tracks ?? "[]")!))
            .ToList();
    }

    public static SqliteConnection OpenStore(Table table)
    {
        var folder = Path.GetDirectoryName(table.StartService().SecretsPath)!;
        return new SqliteConnection($"Data Source={Path.Combine(folder, "service.db")};Mode=ReadOnly;Pooling=False");
    }
}
