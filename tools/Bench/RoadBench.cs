/*
 * Scrolls the level road from the end of its range down to 0, paints a frame on a memory surface
 * at each step, and reports the median and the 99th percentile as shares of a frame's time. The
 * road is opened by a tap, as a player would do it, and gets two seconds before its scroll view is
 * looked up.
 */
using Base;
using Engine;
using Journeys;
using SkiaSharp;

namespace Bench;

/// <summary>Whether the road scrolls smoothly from end to end, even without a graphics card.</summary>
public static class RoadBench
{
    private const double FrameBudget = 1000.0 / Stage.StepsPerSecond;
    private const float UnitsAFrame = 21.3f;

    public static IEnumerable<string> Run()
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)Stage.Width, (int)Stage.Height));
        // Puts the origin into the middle of the surface before anything is painted.
        surface.Canvas.Translate(Stage.Width / 2, Stage.Height / 2);
        using var table = new QuickTable(new ManualClock(DateTime.UtcNow));
        var robin = table.Join();
        robin.Tap("LevelBar");
        robin.Wait(2);
        var view = Find.First<ProgressionRoadSlide>()!.Scroll;
        var frames = new List<double>();
        for (var y = view.Range.Y; y > 0; y -= UnitsAFrame)
        {
            view.Scrolled = new(0, y);
            frames.Add(MatchBench.Work(robin.Game, surface.Canvas) / FrameBudget);
        }
        // Once sorted, an index is a percentile: of 200 frames, entries 100 and 198 are reported.
        frames.Sort();
        yield return $"the road scrolling, painted by the processor: the middle frame {frames[frames.Count / 2]:0.00}, "
            + $"the 99th of a hundred {frames[frames.Count * 99 / 100]:0.00} against the time of a frame at 60 a second";
    }
}
