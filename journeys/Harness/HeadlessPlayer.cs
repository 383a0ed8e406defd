using Base;
using Engine;
using Game;
using Global;
using SkiaSharp;

namespace Journeys;

/// <summary>A player whose game has no window.</summary>
internal sealed class HeadlessPlayer : Player
{
    public HeadlessPlayer(Table table, string name, string dataFolder, ManualClock time)
        : base(table, name, new QuintleGame(new SharedClock(time), dataFolder))
    {
        App.Current.Headless = true;
    }

    public override void Dispose() => Game.Dispose();

    /// <summary>Asks again and again, and leaves the processor to those who are waited for.</summary>
    public static void While(Func<bool> isBusy, Action ask)
    {
        while (isBusy())
        {
            Thread.Sleep(1);
            ask();
        }
    }

    /// <summary>The game's time stands still while others work for it: the service, or the reading of words and pictures.</summary>
    protected internal override void Step()
    {
        Game.World.Enter();
        Game.BeforeStep();
        While(
            () => (Game.Service!.IsWaiting && App.Current.NetworkReachable) || DictionaryManager.getInstance().IsWorking
                || RemoteImageCache.Instance.IsReading,
            Game.BeforeStep);
        if (!Stage.IsPaused)
        {
            Stage.Step();
        }
    }

    protected override SKImage Capture() => Draw(new Screen((int)Stage.Width, (int)Stage.Height));

    public SKImage Draw(Screen screen)
    {
        using var surface = SKSurface.Create(new SKImageInfo(screen.Width, screen.Height));
        screen.Draw(surface.Canvas, Stage);
        return surface.Snapshot();
    }

    /// <summary>Real time is the table's, game time each game's own.</summary>
    private sealed class SharedClock(ManualClock time) : Clock
    {
        public override double RealTime => time.RealTime;

        public override DateTime UtcNow => time.UtcNow;

        public override TimeZoneInfo Zone => time.Zone;
    }
}
