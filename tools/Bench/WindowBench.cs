using System.Diagnostics;
using Engine;
using Game;
using Game.Start;
using Global;
using Journeys;
using MorlenConnector;

namespace Bench;

/// <summary>How fast the game shows itself, and how little it does while nothing moves. Needs a display.</summary>
public static class WindowBench
{
    private const string Child = "BENCH_WINDOW";
    private const double Watched = 5;

    public static IEnumerable<string> Run()
    {
        if (Environment.GetEnvironmentVariable(Child) is { } dataFolder)
        {
            return Show(dataFolder);
        }

        // A process of its own, so that everything which a player waits for is in the time.
        var start = new ProcessStartInfo(Environment.ProcessPath!) { RedirectStandardOutput = true };
        if (Path.GetFileNameWithoutExtension(Environment.ProcessPath) == "dotnet")
        {
            start.ArgumentList.Add(typeof(WindowBench).Assembly.Location);
        }

        start.ArgumentList.Add("window");
        using var table = new QuickTable();
        start.Environment[Child] = table.Kill(table.Join());
        using var game = Process.Start(start)!;
        var lines = game.StandardOutput.ReadToEnd();
        game.WaitForExit();
        Environment.ExitCode |= game.ExitCode;
        return lines.Split('\n', StringSplitOptions.RemoveEmptyEntries);
    }

    private static IEnumerable<string> Show(string dataFolder)
    {
        using var game = new QuintleGame(dataFolder: dataFolder);
        using var window = GameWindow.Open(game.Stage, "Quintle");
        window.Stepping = game.BeforeStep;
        window.Ground = game.DrawSides;
        game.Connect(ServiceLine.Nowhere, WireSecrets.Create());
        game.Start();
        while (game.Stage.Scenes.Active == "")
        {
            window.Turn();
        }

        var self = Process.GetCurrentProcess();
        var shown = (DateTime.Now - self.StartTime).TotalSeconds;
        while (game.Stage.Scenes.Active != SceneNames.Home)
        {
            window.Turn();
        }

        var atHome = (DateTime.Now - self.StartTime).TotalSeconds;

        // What only decorates comes to rest after some seconds.
        Turn(window, 8);
        var busy = self.TotalProcessorTime;
        Turn(window, Watched);
        self.Refresh();
        var share = (self.TotalProcessorTime - busy).TotalSeconds / Watched;
        return
        [
            $"start to first picture {shown / 2:0.00} against two seconds",
            $"start to the home screen, without a service, {atHome / 4:0.00} against four seconds",
            $"a screen on which nothing moves {share:0.000} against one core, drawn with {window.PaintedWith}",
        ];
    }

    private static void Turn(GameWindow window, double seconds)
    {
        for (var start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < seconds;)
        {
            window.Turn();
        }
    }
}
