using Base;
using Dapper;
using Microsoft.Data.Sqlite;
using MorlenConnector;

namespace Service.Tests;

/// <summary>A real service on a free port, with a data folder of its own and a clock in the test's hand.</summary>
public sealed class TestService : IAsyncDisposable
{
    private readonly bool keepsBudgets;
    private ServiceHost host = null!;

    private TestService(string? content, bool keepsBudgets)
    {
        this.keepsBudgets = keepsBudgets;
        Folder = Directory.CreateTempSubdirectory("service-").FullName;
        Content = content ?? Path.Combine(Base.Content.Folder, "service");
    }

    public ManualClock Clock { get; } = new(new DateTime(2026, 5, 13, 12, 0, 0, DateTimeKind.Utc));

    public string Folder { get; }

    public string Content { get; }

    public string StorePath => Path.Combine(Folder, "data", "service.db");

    public string Address => host.Address;

    public WireSecrets Secrets => WireSecrets.Load(host.SecretsPath);

    /// <param name="keepsBudgets">Off unless asked for: the clock stands, so nothing that is spent would come back.</param>
    public static async Task<TestService> Start(string? content = null, bool keepsBudgets = false)
    {
        var service = new TestService(content, keepsBudgets);
        await service.Run();
        return service;
    }

    /// <summary>Asks or changes the store behind the service's back, as whoever runs it can.</summary>
    public long InStore(string sql)
    {
        using var store = new SqliteConnection($"Data Source={StorePath};Pooling=False");
        return store.ExecuteScalar<long>(sql);
    }

    public Task TidyUp() => host.TidyUp();

    public async Task Restart(Action? meanwhile = null)
    {
        await host.DisposeAsync();
        meanwhile?.Invoke();
        await Run();
    }

    /// <summary>A player on a new device, registered and logged in.</summary>
    public async Task<TestClient> Join(string? name = null)
    {
        var client = Stranger();
        await client.Register();
        if (name != null)
        {
            await client.Ask(new RequestUpdateUsername { user = new SessionUser { userNameForTag = name } });
        }

        return client;
    }

    public TestClient Stranger(string zone = "Etc/UTC") => new(Address, Secrets) { Zone = zone };

    public async ValueTask DisposeAsync()
    {
        await host.DisposeAsync();
        Directory.Delete(Folder, recursive: true);
    }

    private async Task Run() => host = await ServiceHost.Start(
        new ServiceOptions(Path.Combine(Folder, "data")) { Clock = Clock, ContentFolder = Content, KeepsBudgets = keepsBudgets });
}
