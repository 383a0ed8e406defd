using Base;
using Engine;

namespace Game;

/// <summary>One running game: its world, its stage and its first scene.</summary>
public sealed class QuintleGame : IDisposable
{
    public QuintleGame(Clock? clock = null, string? dataFolder = null)
    {
        World = new World().Enter();
        World.Set(clock ?? new SystemClock());
        if (dataFolder != null)
        {
            App.Current.DataFolder = dataFolder;
        }

        Templates.Scan(typeof(QuintleGame).Assembly);
        Stage = World.Get<Stage>();
    }

    public World World { get; }

    public Stage Stage { get; }

    public void Start() => Stage.Scenes.Load("Default");

    public void Dispose()
    {
        World.Enter();
        Stage.Quit();
        World.Dispose();
    }
}
