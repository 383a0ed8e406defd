/*
 * Yields one line of text for each measurement of frame times, given as shares of the time that a
 * frame has. Run normally goes through the windows: for each it measures the road, then the change
 * of tabs, then the screens one by one. In a process started with options it shows the road
 * instead. Scroll and ChangeTabs each set up a table of their own, and both time a frame with
 * MatchBench.Work, which steps the game and then draws.
 */
using System.Numerics;
using Default;
using Engine;
using Global;
using Journeys;
using Samples;
using SkiaSharp;
using HomeTab = Default.Model.View;

namespace Bench;

/// <summary>
/// What a frame takes in windows of several shapes, painted by the processor alone: on the busiest screens, whose lists scroll,
/// while tabs change, and where the level road opens. WINDOW=3840x2160 looks at that size.
/// </summary>
public static class FramesBench
{
    private const double FrameBudget = 1000.0 / Stage.StepsPerSecond;
    private const float UnitsAFrame = 21.3f;
    private const int Frames = 450;
    private const int FramesOfAChange = 30;

    /// <summary>
    /// "3840x2160" splits into two numbers and gives that one window. Without the variable, or with
    /// another count of parts, the three usual windows are taken; a part that isn't a number
    /// throws.
    /// </summary>
    private static readonly Screen[] Windows = Environment.GetEnvironmentVariable("WINDOW")?.Split('x').Select(int.Parse).ToList() is [var width, var height]
        ? [new(width, height)]
        : [new((int)Stage.Width, (int)Stage.Height), new(800, 1334), new(1920, 1080)];
    private static readonly string[] Screens = ["HomeWithCards", "RoadStart", "JourneyMap", "CupOfFifty", "LeagueOfFifty", "CollectionRanking", "TrioLarge"];
    private static readonly HomeTab[] Tabs = [HomeTab.shop, HomeTab.friends, HomeTab.events, HomeTab.rewards, HomeTab.home];

    /// <summary>
    /// Each Prepend puts its line in front of what is there, so the road, added last, comes first.
    /// </summary>
    public static IEnumerable<string> Run() => FreshGame.Options is [var dataFolder, var width, var height]
        ? RoadFrames.Show(dataFolder, int.Parse(width), int.Parse(height))
        : Windows.SelectMany(window => Screens.Select(sample => Scroll(sample, window)).Prepend(ChangeTabs(window)).Prepend(RoadFrames.Measure(window)));

    private static string Scroll(string sample, Screen window)
    {
        using var surface = SKSurface.Create(new SKImageInfo(window.Width, window.Height));
        using var table = new QuickTable();
        var robin = Viewer.Show(table, sample, LocaleUtil.LOCALE.en_GB, screen: window);
        // One drawing ahead of the timed ones, so that what only the first needs isn't counted.
        window.Draw(surface.Canvas, robin.Stage);
        // The last open list that can scroll vertically. When there is none, the screen is still
        // measured, just without scrolling.
        var list = robin.Stage.Root.FindAll<ScrollView>().LastOrDefault(list => list.Range.Y > 0 && robin.IsOpen(list.Object));
        var step = UnitsAFrame;
        // Sorted, so that a position is a rank: of 450 frames, 225 is the middle one and 445 the
        // 99th of a hundred.
        var frames = Enumerable.Range(0, Frames).Select(_ => Frame()).Order().ToList();
        return $"{sample} at {window.Width} x {window.Height}: the middle frame {frames[Frames / 2]:0.00}, the 99th of a hundred "
            + $"{frames[Frames * 99 / 100]:0.00} against the time of a frame at 60 a second; {frames.Count(frame => frame > 1)} of {Frames} late";

        double Frame()
        {
            if (list != null)
            {
                // Turns round before it would pass an end. With a range of 100 and the list at 90,
                // 111.3 is too far, so the step becomes -21.3 and the list goes to 68.7.
                step = list.Scrolled.Y + step < 0 || list.Scrolled.Y + step > list.Range.Y ? -step : step;
                list.Scrolled += new Vector2(0, step);
            }

            robin.Stage.Liveliness.Wake();
            return MatchBench.Work(robin.Game, () => window.Draw(surface.Canvas, robin.Stage)) / FrameBudget;
        }
    }

    /// <summary>Each tab was open once before: the first time its pictures are read.</summary>
    private static string ChangeTabs(Screen window)
    {
        using var surface = SKSurface.Create(new SKImageInfo(window.Width, window.Height));
        using var table = new QuickTable();
        var robin = Viewer.Show(table, "HomeWithCards", LocaleUtil.LOCALE.en_GB, screen: window);
        _ = Round();
        var frames = Round();
        return $"A change of tabs at {window.Width} x {window.Height}: the middle frame {frames[frames.Count / 2]:0.00}, the slowest {frames[^1]:0.00} "
            + "against the time of a frame at 60 a second";

        // Five tabs of 30 frames give 150 sorted times. SelectMany opens a tab only after the
        // frames of the one before have run.
        List<double> Round() => [.. Tabs.SelectMany(Change).Order()];

        IEnumerable<double> Change(HomeTab tab)
        {
            TabsScript.getInstance()!.Open(tab);
            return Enumerable.Range(0, FramesOfAChange)
                .Select(_ => MatchBench.Work(robin.Game, () => window.Draw(surface.Canvas, robin.Stage, isOverLast: true)) / FrameBudget);
        }
    }
}
