using Base;

namespace Journeys;

/// <summary>Where players sit: their games run side by side, and time passes for all of them at once.</summary>
public abstract class Table : IDisposable
{
    private readonly List<Player> players = [];

    /// <summary>Pictures that journeys take end up here.</summary>
    public required string PictureFolder { get; init; }

    /// <summary>Starts one more game, with a new data folder or one that an earlier game left.</summary>
    public Player Join(string name = "Robin", string? dataFolder = null)
    {
        var folder = dataFolder ?? Directory.CreateTempSubdirectory("quintle-journey-").FullName;
        var player = Open(name, folder);
        players.Add(player);
        return player;
    }

    /// <summary>Closes a game as its window's close button does.</summary>
    public void Leave(Player player)
    {
        players.Remove(player);
        player.Dispose();
    }

    public virtual void Dispose()
    {
        foreach (var player in players)
        {
            player.Dispose();
        }

        players.Clear();
        GC.SuppressFinalize(this);
    }

    /// <summary>Lets a sixtieth of a second pass for everybody.</summary>
    internal void Step()
    {
        Pass();
        foreach (var player in players)
        {
            player.Step();
            player.CheckLog();
        }
    }

    protected abstract Player Open(string name, string dataFolder);

    /// <summary>Moves what the games share: the clock, the service.</summary>
    protected virtual void Pass()
    {
    }
}

/// <summary>Games without windows, the clock in the test's hand: a match takes a second or two.</summary>
public sealed class QuickTable : Table
{
    public ManualClock Time { get; } = new(new DateTime(2026, 6, 15, 10, 0, 0, DateTimeKind.Utc));

    protected override Player Open(string name, string dataFolder) => new HeadlessPlayer(this, name, dataFolder, Time);

    protected override void Pass() => Time.Advance(1.0 / Engine.Stage.StepsPerSecond);
}
