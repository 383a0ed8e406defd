using Base;
using Engine;
using Game.Look;
using SkiaSharp;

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

    /// <summary>Moves the whole game on by one step.</summary>
    public void Step()
    {
        BeforeStep();
        Stage.Step();
    }

    /// <summary>What runs beside the scenes, also while the window is hidden.</summary>
    public void BeforeStep()
    {
    }

    /// <summary>Paints what a wide window shows beside the canvas.</summary>
    public void DrawSides(SKCanvas canvas, Screen screen) => Sides.Draw(canvas, screen);

    public void Dispose()
    {
        World.Enter();
        Stage.Quit();
        World.Dispose();
    }
}
