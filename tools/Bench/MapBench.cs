/*
 * Opens a journey's map in a game at level 7 and times the work of this thread, first for the
 * opening and then for three scrolls over the whole map. Each scroll gets a new surface of its own
 * scale, while the map stays the same. The local Time moves the map to a frame's place, steps,
 * draws and returns the milliseconds.
 */
using System.Numerics;
using Engine;
using Global;
using Journeys;
using SkiaSharp;

namespace Bench;

/// <summary>A journey's map while it scrolls from its goal to its start, painted by the processor alone.</summary>
public static class MapBench
{
    private const int Frames = 150;
    private const double FrameBudget = 1000.0 / 60;

    public static IEnumerable<string> Run()
    {
        using var table = new QuickTable();
        var robin = table.Join(prepared: new Prepared { Level = 7 });
        var journeys = JourneysMatchEventMethods.Get();
        robin.Until("a journey is on", journeys.HasActiveHappening);
        journeys.GetCreateJourneysProgressUserState(journeys.GetActiveHappening()!, false).SeenInitialMapScroll = true;
        var start = ThreadTime.Now;
        journeys.OpenFromHome(journeys.GetActiveHappening()!);
        yield return $"laying the map out {(ThreadTime.Now - start).TotalMilliseconds / FrameBudget:0.0} against the time of a frame";
        robin.Wait(2);

        var scroll = SlidesScript.getInstance().GetCurrentSlide<MapEventSlide>()!.Scroll;
        // The first two are alike on purpose: what the second saves is work that only a first
        // scroll has.
        foreach (var (what, scale) in new[] { ("the first scroll in a usual window", 0.7f), ("a later one", 0.7f), ("one at full size", 1) })
        {
            using var surface = SKSurface.Create(new SKImageInfo((int)(Stage.Width * scale), (int)(Stage.Height * scale)));
            // Scaling comes before the move to the middle, so that the move is in stage units and
            // fits a surface of either size.
            surface.Canvas.Scale(scale);
            surface.Canvas.Translate(Stage.Width / 2, Stage.Height / 2);
            // Frame 0 only jumps to the starting place, so it is run but not counted. ToList has
            // to come before Skip, as Skip alone could pass over the frame without running it.
            var times = Enumerable.Range(0, Frames + 1).Select(frame => Time(frame, surface.Canvas)).ToList().Skip(1).Order().ToList();
            yield return $"{what}: the usual frame {times[Frames / 2] / FrameBudget:0.00}, the slowest {times[^1] / FrameBudget:0.00}"
                + $" against the time of a frame at 60 a second; {times.Count(time => time > FrameBudget)} of {Frames} late";
        }

        double Time(int frame, SKCanvas canvas)
        {
            var before = ThreadTime.Now;
            // Even steps over the whole range: frame 75 of 150 is halfway and frame 150 at the
            // end.
            scroll.Scrolled = new Vector2(0, scroll.Range.Y * frame / Frames);
            robin.Stage.Liveliness.Wake();
            robin.Stage.Step();
            robin.Stage.Draw(canvas);
            return (ThreadTime.Now - before).TotalMilliseconds;
        }
    }
}
