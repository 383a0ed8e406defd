/*
 * Times the slowest frame while the level road opens in a real window. Measure prepares a player's
 * data and has FreshGame run the "frames" area on it twice, keeping the last line of the second
 * run. Show drives a game to its home screen, closes popups, and opens the road once, three times
 * more, and again after a tour through the tabs.
 */
using System.Diagnostics;
using Engine;
using Game;
using Game.Start;
using Global;
using Journeys;
using MorlenConnector;

namespace Bench;

/// <summary>What somebody waits for who opens the level road: the slowest frame, in a real window that nobody sees.</summary>
internal static class RoadFrames
{
    private const int Level = 8;

    /// <summary>
    /// HomeTab stands last, so that the tour ends where LevelBar can be clicked again.
    /// </summary>
    private static readonly string[] Tabs = ["ShopTab", "SocialTab", "EventsTab", "RewardsTab", "HomeTab"];

    /// <summary>The second start is measured: the first one compiles everything.</summary>
    public static string Measure(Screen window)
    {
        using var table = new QuickTable(new(DateTime.UtcNow));
        string[] options = [table.Kill(table.Join(prepared: new Prepared { Level = Level })), $"{window.Width}", $"{window.Height}"];
        FreshGame.Run("frames", options, isSeen: false);
        return FreshGame.Run("frames", options, isSeen: false).Last();
    }

    public static IEnumerable<string> Show(string dataFolder, int width, int height)
    {
        WarmStart.Begin(dataFolder);
        using var game = new QuintleGame(dataFolder: dataFolder);
        using var window = GameWindow.Open(game.Stage, "Quintle", (width, height));
        TimeSpan? begun = null;
        window.Stepping = () =>
        {
            // Only the first step of a turn sets the start, so a turn with several steps is timed
            // as one frame.
            begun ??= ThreadTime.Undisturbed;
            game.BeforeStep();
        };
        game.Connect(ServiceLine.Nowhere, WireSecrets.Create());
        game.Start();
        while (game.Stage.Scenes.Active != SceneNames.Home)
        {
            window.Turn();
        }

        // Popups get two seconds to appear, and each Escape is followed by two more, since closing
        // one may bring up the next.
        for (Turn(2); PopupManager.IsPopupOpen; Turn(2))
        {
            game.Stage.Keys.Press(Key.Escape);
            game.Stage.Keys.Release(Key.Escape);
        }

        // The tuple is evaluated from left to right, so the first opening really comes before the
        // other three.
        var (first, later) = (Open(), Enumerable.Range(0, 3).Max(_ => Open()));
        foreach (var tab in Tabs)
        {
            Click(tab);
            Turn(1);
        }

        yield return $"The road at {width} x {height}: the slowest frame {first:0} ms at its first opening, {later:0} at later ones, "
            + $"{Open():0} after a tour through all tabs";

        double Open()
        {
            // Only the three seconds after the click count. The two before let earlier movement
            // die down, and the way back is left out of the result.
            Turn(2);
            Click("LevelBar");
            var slowest = Turn(3);
            SlidesScript.getInstance().GoBack();
            Turn(1);
            return slowest;
        }

        // Gives the slowest frame.
        double Turn(double seconds)
        {
            var (start, slowest) = (Stopwatch.GetTimestamp(), 0.0);
            while (Stopwatch.GetElapsedTime(start).TotalSeconds < seconds)
            {
                // Cleared before each turn; if the turn makes no step, begun stays null and the
                // frame counts as 0 ms.
                begun = null;
                window.Turn();
                slowest = Math.Max(slowest, (ThreadTime.Undisturbed - begun)?.TotalMilliseconds ?? 0);
            }

            return slowest;
        }
    }

    private static void Click(string name) => Find.Name(name)!.Get<Clickable>()!.Click();
}
