using Service.Tests;

namespace Multiplayer.Tests;

/// <summary>Real clients at a real service.</summary>
public abstract class RoomsTest : IAsyncLifetime
{
    private readonly Dictionary<string, Duellist> players = [];

    protected TestService Service { get; private set; } = null!;

    protected Duellist Anna => Player("anna");

    protected Duellist Ben => Player("ben");

    protected Duellist Cleo => Player("cleo");

    public virtual async Task InitializeAsync() => Service = await TestService.Start(Content());

    public async Task DisposeAsync()
    {
        foreach (var player in players.Values)
        {
            player.Dispose();
        }

        await Service.DisposeAsync();
    }

    protected virtual string? Content() => null;

    protected Duellist Player(string name) => players.GetValueOrDefault(name) ?? Start(name).LoggedIn();

    /// <summary>Ends the player's program without a goodbye, if it runs, and starts it anew. No frame has run yet.</summary>
    protected Duellist Start(string name)
    {
        players.GetValueOrDefault(name)?.Dispose();
        return players[name] = new Duellist(Path.Combine(Service.Folder, name), Service.Address, Service.Secrets);
    }

    /// <summary>The id of a duel to which Anna has challenged Ben, and which he has accepted.</summary>
    protected string Duel() => Ben.Accept(Anna.Challenge(Ben).Id).Id;

    protected void PlayOut(string id, params (Duellist Player, int Score)[] sides)
    {
        for (var round = 0; round < 5; round++)
        {
            Array.ForEach(sides, side => side.Player.Play(id, side.Score));
        }
    }

    protected void Skip(double days) => Service.Clock.Advance(TimeSpan.FromDays(days).TotalSeconds);
}
