using System.Numerics;
using Engine;
using Global;
using Journeys;
using Samples;
using SkiaSharp;

namespace Bench;

/// <summary>What a frame of the busiest screens takes at full size, painted by the processor alone. Lists scroll meanwhile.</summary>
public static class FramesBench
{
    private const double FrameBudget = 1000.0 / Stage.StepsPerSecond;
    private const float UnitsAFrame = 21.3f;
    private const int Frames = 450;

    private static readonly string[] Screens = ["HomeWithCards", "RoadStart", "JourneyMap", "CupOfFifty", "LeagueOfFifty", "CollectionRanking", "TrioLarge"];

    public static IEnumerable<string> Run() => Screens.Select(Measure);

    private static string Measure(string sample)
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)Stage.Width, (int)Stage.Height));
        surface.Canvas.Translate(Stage.Width / 2, Stage.Height / 2);
        using var table = new QuickTable();
        var robin = Viewer.Show(table, sample, LocaleUtil.LOCALE.en_GB);
        robin.Stage.Draw(surface.Canvas);
        var list = robin.Stage.Root.FindAll<ScrollView>().LastOrDefault(list => list.Range.Y > 0 && robin.IsOpen(list.Object));
        var step = UnitsAFrame;
        var frames = Enumerable.Range(0, Frames).Select(_ => Frame()).Order().ToList();
        return $"{sample}: the middle frame {frames[Frames / 2]:0.00}, the 99th of a hundred {frames[Frames * 99 / 100]:0.00} against the time "
            + $"of a frame at 60 a second; {frames.Count(frame => frame > 1)} of {Frames} late";

        double Frame()
        {
            if (list != null)
            {
                step = list.Scrolled.Y + step < 0 || list.Scrolled.Y + step > list.Range.Y ? -step : step;
                list.Scrolled += new Vector2(0, step);
            }

            robin.Stage.Liveliness.Wake();
            return MatchBench.Work(robin.Game, surface.Canvas) / FrameBudget;
        }
    }
}
