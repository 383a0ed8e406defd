using Base;
using Engine;
using Journeys;

namespace Game.Tests;

/// <summary>
/// The started game of a prepared player, with the real service and without a window, moved on by hand. It opens on an
/// empty scene. What it saves is gone with it.
/// </summary>
internal sealed class TestGame : IDisposable
{
    public TestGame(DateTime? utc = null, Prepared? prepared = null, Action<Table>? before = null)
    {
        Clock = new ManualClock(utc ?? new DateTime(2026, 12, 26, 12, 0, 0, DateTimeKind.Utc));
        Table = new QuickTable(Clock) { FailsOnErrors = false };
        before?.Invoke(Table);
        Hand = new Hand(this);
        Player = Table.Join(prepared: (prepared ?? new Prepared()) with { Scene = Journeys.Table.EmptyScene });
    }

    public QuickTable Table { get; }

    public Player Player { get; private set; }

    public string DataFolder => Player.DataFolder;

    /// <summary>The calendar of game and service.</summary>
    public ManualClock Clock { get; }

    public Stage Stage => Player.Stage;

    public Hand Hand { get; }

    public IEnumerable<string> Errors => Player.Game.World.Get<Log>().Errors;

    /// <summary>Ends the program without a farewell and starts it again on the same data.</summary>
    /// <param name="isAlone">The service can't be reached this time.</param>
    public void KillAndRestart(bool isAlone = false)
    {
        Player = Table.Join(Player.Name, new Prepared { Scene = Journeys.Table.EmptyScene }, Table.Kill(Player), isAlone);
        Player.UntilScene(Journeys.Table.EmptyScene);
    }

    /// <summary>Goes to a scene and has it ready.</summary>
    public void GoTo(string scene)
    {
        Stage.Scenes.Load(scene);
        Steps(3);
    }

    public void Steps(int count = 1)
    {
        for (var i = 0; i < count; i++)
        {
            Table.Step();
        }

        Player.Enter();
    }

    public void Wait(float seconds) => Player.Wait(seconds);

    public void Dispose() => Table.Dispose();
}
