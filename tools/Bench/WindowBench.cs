/*
 * Measures how long the game takes to reach its home screen and how much processor time it uses
 * when left alone. Run works on two sides: without options it prepares a player's folder and has
 * FreshGame run the "window" area on it twice; with options it shows the game itself. Only the
 * second run lingers, visiting each tab and sampling it second by second.
 */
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
    private static readonly string[] Tabs = ["HomeTab", "ShopTab", "SocialTab", "EventsTab", "RewardsTab"];

    public static IEnumerable<string> Run()
    {
        // The first option is the data folder; any further one, whatever it says, means lingering.
        if (FreshGame.Options is [var dataFolder, .. var more])
        {
            return Show(dataFolder, lingers: more.Length > 0);
        }

        using var table = new QuickTable(new(DateTime.UtcNow));
        var folder = table.Kill(table.Join(prepared: new Prepared { Level = 8 }));
        // The collection expression gathers all lines before the table is disposed. The first run
        // only gives its start time, the second also the tabs.
        return [.. FreshGame.Run("window", [folder]).Select(line => "the very first " + line), .. FreshGame.Run("window", [folder, "lingers"])];
    }

    private static IEnumerable<string> Show(string dataFolder, bool lingers)
    {
        WarmStart.Begin(dataFolder);
        using var game = new QuintleGame(dataFolder: dataFolder);
        using var window = GameWindow.Open(game.Stage, "Quintle");
        window.Stepping = game.BeforeStep;
        game.Connect(ServiceLine.Nowhere, WireSecrets.Create());
        game.Start();
        while (game.Stage.Scenes.Active != SceneNames.Home)
        {
            window.Turn();
        }

        // StartTime is local time, hence Now. It reaches back to the start of the process, so
        // loading the runtime counts too.
        var atHome = DateTime.Now - Process.GetCurrentProcess().StartTime;
        yield return $"start to the home screen, without a service, {atHome.TotalSeconds / 2:0.00} against two seconds";
        foreach (var tab in lingers ? Tabs : [])
        {
            Visit(game.Stage, window, tab);

            var seconds = Enumerable.Range(0, 24).Select(_ => Second()).ToList();
            // Only seconds in which nothing changed count as still. If there are none, NaN stands
            // in, so that the median below has an entry to take.
            var still = seconds.Where(second => second.IsStill).Select(second => second.Share).Order().DefaultIfEmpty(double.NaN).ToList();
            yield return $"{tab} left alone {still[still.Count / 2]:0.000} against one core "
                + $"({seconds.Average(second => second.Share):0.000} with what moves now and then), drawn with {window.PaintedWith}";
        }

        (double Share, bool IsStill) Second()
        {
            // Read before the turn; the tuple then runs the turn first and compares afterwards.
            var version = game.Stage.Version;
            return (Turn(window, 1), game.Stage.Version == version);
        }
    }

    private static void Visit(Stage stage, GameWindow window, string tab)
    {
        // Popups get two seconds to appear, and the tab is clicked only when none is open.
        for (Turn(window, 2); PopupManager.IsPopupOpen; Turn(window, 2))
        {
            stage.Keys.Press(Key.Escape);
            stage.Keys.Release(Key.Escape);
        }

        Find.Name(tab)!.Get<Clickable>()!.Click();

        // What only decorates comes to rest after some seconds.
        Turn(window, 8);
    }

    /// <summary>The share of a core that the game took meanwhile.</summary>
    private static double Turn(GameWindow window, double seconds)
    {
        // Counts all threads of the process, so the share can exceed 1; a quarter second of work
        // in one second gives 0.25.
        var (start, busy) = (Stopwatch.GetTimestamp(), Environment.CpuUsage.TotalTime);
        while (Stopwatch.GetElapsedTime(start).TotalSeconds < seconds)
        {
            window.Turn();
        }

        // Divides by the time really passed, as the last turn may end after the given seconds.
        return (Environment.CpuUsage.TotalTime - busy) / Stopwatch.GetElapsedTime(start);
    }
}
