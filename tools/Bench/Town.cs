/*
 * Builds a store full of invented players and runs a service on it within this process. Found
 * writes the rows straight into the database, closes it, and only then starts the host on the same
 * folder. Join adds real clients to that service, and disposing stops the host and removes the
 * folder.
 */
using Base;
using Dapper;
using MorlenConnector;
using Service;
using Service.Statistics;
using Service.Store;

namespace Bench;

/// <summary>A running service in whose store so many players have lived for a while.</summary>
public sealed class Town : IAsyncDisposable
{
    private const string Lives =
        """
        insert into players (id, username, searchName, nameForTag, digitTag, created)
            with recursive numbers (n) as (select 1 union all select n + 1 from numbers where n < @players)
            select n, 'P' || n || '#0001', 'p' || n || '#0001', 'P' || n, '0001', @now from numbers;
        insert into devices select hex(randomblob(32)), id from players;
        insert into passwords select id, id, hex(randomblob(32)), randomblob(16), randomblob(32), 1 from players;
        insert into sessions (sessionKey, playerId, lastSeen, lastPush) select hex(randomblob(32)), id, @now, 0 from players;
        insert into wallets select players.id, value, 100 from players, json_each('[1, 10, 30]');
        insert into userStates select id, 'public_client_read_write_type', '', '{"level":7}' from players;
        insert into follows select players.id, 1 + (players.id * value) % @players, @now from players, json_each('[2, 3, 5]') where true on conflict do nothing;
        insert into attempts select id, hex(randomblob(16)), @now - iif(id % 10 = 0, 8 * 86400000, 0) from players;
        insert into events (playerId, name, clientTime) select id, 'word', @now from players;
        insert into chatThreads (id, type, updated) select id, 'direct', @now from players;
        insert into chatMembers (playerId, threadId) select id, id from players union all select 1 + id % @players, id from players;
        insert into chatMessages (threadId, senderId, text, time) select id, id, 'hello', @now from players
        """;

    /// <summary>
    /// One row per player for a single window, with a score from 0 to 1999 and a time that differs
    /// from player to player.
    /// </summary>
    private const string Scores =
        """
        insert into statistics
        select id, 0, @Zone, @Period, @Start, 'totalscore:global', abs(random() % 2000), 0, 1, @now - id, null, 1 from players
        """;

    private readonly string folder = Directory.CreateTempSubdirectory("bench-").FullName;

    /// <summary>
    /// Set by Found before it hands out the town.
    /// </summary>
    public ServiceHost Service { get; private set; } = null!;

    public string StorePath => Path.Combine(folder, "service.db");

    public static async Task<Town> Found(int players, bool keepsBudgets = false)
    {
        var town = new Town();
        var now = Utils.GetEpochTimestamp();
        var windows = StatisticCalendar.Now(TimeZoneInfo.Utc).Where(StatisticCalendar.IsShared).ToList();
        // The block closes the store before the service opens the same file.
        using (var store = new Database(town.StorePath))
        {
            await store.Change(tables =>
            {
                tables.Connection.Execute(Lives, new { players, now });
                // Given a sequence, Dapper runs the statement once for each element, here once for
                // each shared window.
                tables.Connection.Execute(Scores, windows.Select(window => new { window.Zone, window.Period, window.Start, now }));
            });
        }

        town.Service = await ServiceHost.Start(new ServiceOptions(town.folder) { KeepsBudgets = keepsBudgets, Clock = Clock.Current });
        return town;
    }

    public Task<BenchClient> Join() => BenchClient.Join(Service.Address, WireSecrets.Load(Service.SecretsPath));

    public async ValueTask DisposeAsync()
    {
        // The host must let go of the store before its folder is deleted.
        await Service.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }
}
