namespace Service.Tests;

/// <summary>Tests in which two players are logged in to a service of their own.</summary>
public abstract class TwoPlayers : IAsyncLifetime
{
    protected TestService Server { get; private set; } = null!;

    protected TestClient Anna { get; private set; } = null!;

    protected TestClient Bert { get; private set; } = null!;

    public async Task InitializeAsync()
    {
        Server = await TestService.Start();
        Anna = await Server.Join("Anna");
        Bert = await Server.Join("Bert");
    }

    public async Task DisposeAsync()
    {
        Anna.Dispose();
        Bert.Dispose();
        await Server.DisposeAsync();
    }
}
