using Base;
using MorlenConnector;
using Service;

namespace Journeys;

/// <summary>
/// Where players sit: their games run side by side and share one service, and time passes for all of them at once.
/// </summary>
public abstract class Table(Clock time) : IDisposable
{
    private const string Nowhere = "http://127.0.0.1:9/api/";

    private readonly List<Player> players = [];
    private readonly string folder = Directory.CreateTempSubdirectory("quintle-journey-").FullName;
    private ServiceHost? service;
    private int joined;

    /// <summary>Pictures that journeys take end up here.</summary>
    public required string PictureFolder { get; init; }

    /// <summary>Starts one more game, with a new data folder or one that an earlier game left.</summary>
    /// <param name="isAlone">Nobody answers at the service's address.</param>
    public Player Join(string name = "Robin", string? dataFolder = null, bool isAlone = false)
    {
        var running = StartService();
        var player = Open(name, dataFolder ?? Path.Combine(folder, $"player-{++joined}"));
        players.Add(player);
        player.Game.World.Enter();
        player.Game.Connect(isAlone ? Nowhere : running.Address, WireSecrets.Load(running.SecretsPath));
        player.Game.Start();
        return player;
    }

    /// <summary>Brings back the service that was stopped; it runs anyway once somebody has joined.</summary>
    public ServiceHost StartService() =>
        service ??= ServiceHost.Start(new ServiceOptions(Path.Combine(folder, "service")) { Clock = time }).Result;

    public void StopService()
    {
        service?.DisposeAsync().AsTask().Wait();
        service = null;
    }

    /// <summary>Closes a game as its window's close button does.</summary>
    public void Leave(Player player)
    {
        players.Remove(player);
        player.Dispose();
    }

    /// <summary>Ends a game as a power cut does. Only what it had written until then is in the folder that this returns.</summary>
    public string Kill(Player player)
    {
        var rest = Path.Combine(folder, $"player-{++joined}");
        foreach (var file in Directory.EnumerateFiles(player.DataFolder, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(rest, Path.GetRelativePath(player.DataFolder, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }

        Leave(player);
        return rest;
    }

    public virtual void Dispose()
    {
        foreach (var player in players)
        {
            player.Dispose();
        }

        players.Clear();
        StopService();
        Directory.Delete(folder, recursive: true);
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

    /// <summary>Moves what the games share.</summary>
    protected virtual void Pass()
    {
    }
}

/// <summary>Games without windows, the clock in the test's hand: a match takes a second or two.</summary>
public sealed class QuickTable(ManualClock time) : Table(time)
{
    public QuickTable() : this(new ManualClock(new DateTime(2026, 6, 15, 10, 0, 0, DateTimeKind.Utc)))
    {
    }

    protected override Player Open(string name, string dataFolder) => new HeadlessPlayer(this, name, dataFolder, time);

    protected override void Pass() => time.Advance(1.0 / Engine.Stage.StepsPerSecond);
}
