using Base;
using Engine;

namespace Game.Tests;

/// <summary>A game without a window and without a service, moved on by hand. What it saves is gone with it.</summary>
internal sealed class TestGame : IDisposable
{
    private readonly bool ownsFolder;
    private QuintleGame game;

    public TestGame(DateTime? utc = null, string? dataFolder = null)
    {
        ownsFolder = dataFolder == null;
        DataFolder = dataFolder ?? Directory.CreateTempSubdirectory("quintle-test-").FullName;
        Clock = new ManualClock(utc ?? new DateTime(2026, 12, 26, 12, 0, 0, DateTimeKind.Utc));
        Hand = new Hand(this);
        game = Begin();
    }

    public string DataFolder { get; }

    public ManualClock Clock { get; }

    public Stage Stage => game.Stage;

    public Hand Hand { get; }

    public IEnumerable<string> Errors => game.World.Get<Log>().Errors;

    /// <summary>Ends the program without a farewell and starts it again on the same data.</summary>
    public void KillAndRestart() => game = Begin();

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
            Clock.Advance(1.0 / 60);
            Stage.Step();
        }
    }

    public void Wait(float seconds) => Steps((int)Math.Ceiling(seconds * 60));

    public void Dispose()
    {
        game.Dispose();
        if (ownsFolder)
        {
            Directory.Delete(DataFolder, recursive: true);
        }
    }

    private QuintleGame Begin()
    {
        var begun = new QuintleGame(Clock, DataFolder);
        App.Current.Headless = true;
        return begun;
    }
}
