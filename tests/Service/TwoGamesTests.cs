/*
 * Lets two clients with one device id play the same account on a real service and checks which of
 * them may still act or write. Open logs a client in, which makes it the account's current game;
 * Write and Read then store and fetch one small document whose number shows whose write was kept.
 * xUnit calls InitializeAsync before each test, so both start with a fresh service. The first test
 * runs with protocol Envelope.StandsAside, the second with protocol 1, where the game left behind
 * is told only when it writes.
 */
using MorlenConnector;

namespace Service.Tests;

/// <summary>One account, open in two games: the service takes the word of the one that the player went to last.</summary>
public sealed class TwoGamesTests : IAsyncLifetime
{
    private const string Type = "private_client_read_write_type";

    private TestService service = null!;

    public async Task InitializeAsync() => service = await TestService.Start();

    public async Task DisposeAsync() => await service.DisposeAsync();

    [Fact]
    public async Task AGameThatWasLeftMustWaitForItsPlayer()
    {
        using var desktop = await Open("home", Envelope.StandsAside);
        await desktop.Ask(Write(desktop, 1));
        using var news = await desktop.Listen();

        using var laptop = await Open("home", Envelope.StandsAside);
        Assert.Equal("account/login", await news.Next());
        // The first round asks at once; the second asks after Limits.Sessions more logins of the
        // laptop, and the refusal must still give the same reason.
        for (var i = 0; i < 2; i++)
        {
            // However often the other was started meanwhile.
            for (var logins = 0; logins < i * Limits.Sessions; logins++)
            {
                await laptop.Register();
            }

            var refusal = await Assert.ThrowsAsync<RefusedException>(() => desktop.Balance(1));
            Assert.Equal((ServerError.INVALID_SESSION, ServerError.PLAYED_ELSEWHERE), (refusal.Message, refusal.Description));
        }

        await desktop.Register();
        Assert.Equal(1, await Read(desktop));
        await desktop.Ask(Write(desktop, 2));
        Assert.Equal(ServerError.INVALID_SESSION, await laptop.RefusalOf(Write(laptop, 3)));
    }

    [Fact]
    public async Task AGameThatKnowsNothingOfOthersOverwritesNothingAndLogsInAgain()
    {
        using var desktop = await Open("home", protocol: 1);
        await desktop.Ask(Write(desktop, 1));
        using var laptop = await Open("home", protocol: 1);
        // The laptop has not read the stored document yet, so its write is refused; after the read
        // it may replace level 1 with 2.
        Assert.Equal("bad request", await laptop.RefusalOf(Write(laptop, 1)));
        Assert.Equal(1, await Read(laptop));
        await laptop.Ask(Write(laptop, 2));

        // Until it has something to write, both go on.
        await desktop.Balance(1);
        Assert.Equal(ServerError.PLAYED_ELSEWHERE, await desktop.RefusalOf(Write(desktop, 1)));
        // Balance passed a moment ago, but the refused write has ended the session, so the game
        // must register again.
        var refusal = await Assert.ThrowsAsync<RefusedException>(() => desktop.Balance(1));
        Assert.Equal((ServerError.INVALID_SESSION, ""), (refusal.Message, refusal.Description));

        // What was on its way then comes first.
        await desktop.Register();
        Assert.Equal("bad request", await desktop.RefusalOf(Write(desktop, 1)));
        Assert.Equal(2, await Read(desktop));
        await desktop.Ask(Write(desktop, 3));
        // The restart leaves only what is on disk, so level 3 must have been stored.
        await service.Restart();
        using var later = await Open("home", protocol: 1);
        Assert.Equal(3, await Read(later));
    }

    private static RequestWriteUserStateBatched Write(TestClient game, int level) => new([new(game.Id, Type, null, $"{{\"a\":{level}}}")]);

    private static async Task<int> Read(TestClient game)
    {
        var answer = await game.Ask(new RequestReadUserStateBatched([new(game.Id, Type, null, null)]));
        return WireJson.Read<Dictionary<string, int>>(answer.BatchedResponse!.Single().Data!)!["a"];
    }

    /// <summary>Both games have the secret of one device, which opens its account.</summary>
    private async Task<TestClient> Open(string device, int protocol)
    {
        var game = new TestClient(service.Address, service.Secrets) { DeviceId = device, Protocol = protocol };
        await game.Register();
        return game;
    }
}
