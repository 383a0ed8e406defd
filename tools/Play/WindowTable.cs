/*
 * Lets a journey run in real windows: the table opens a WindowPlayer for a name, and that player
 * ties a QuintleGame to its own GameWindow. Time comes from the system clock, so a journey that
 * skips or sets it ends with a JourneyException.
 */
using Base;
using Engine;
using Game;
using Journeys;
using SkiaSharp;

namespace Play;

/// <summary>Players with real windows, in real time.</summary>
internal sealed class WindowTable() : Table(new SystemClock())
{
    public override void Skip(TimeSpan span) => throw new JourneyException("This journey skips time, which a real window can't.");

    public override void SetCalendar(TimeSpan by) => throw new JourneyException("This journey sets the clock, and this machine's isn't its own.");

    protected override Player Open(string name, string dataFolder) => new WindowPlayer(this, name, dataFolder);
}

internal sealed class WindowPlayer : Player
{
    private readonly GameWindow window;

    public WindowPlayer(Table table, string name, string dataFolder)
        : base(table, name, new QuintleGame(new SystemClock(), dataFolder))
    {
        window = GameWindow.Open(Stage, $"Quintle: {name}");
        window.Stepping = Game.BeforeStep;
    }

    public override void Dispose()
    {
        Game.World.Enter();
        window.Dispose();
        Game.Dispose();
    }

    /// <summary>Turns the window's own loop until the game has moved on.</summary>
    protected override void Step()
    {
        Game.World.Enter();
        var frame = Clock.Current.Frame;
        // One turn of the window need not bring a new frame, so this repeats until the counter
        // differs from the one read above: from frame 41, it goes on while 41 is still current.
        while (Clock.Current.Frame == frame)
        {
            window.Turn();
        }
    }

    protected override SKImage Capture() => window.Capture();
}
