/*
 * Paints frames on a memory surface while a carousel slides or a held tile circles. For each
 * scenario a sample screen is opened, then Middle paints 300 frames twice, first in full and then
 * with isOverLast set, and takes the median of each pass. Both passes share one stage, so the
 * second goes on from the state the first has left.
 */
using System.Numerics;
using Engine;
using Global;
using Journeys;
using MatchMain;
using Samples;
using SkiaSharp;

namespace Bench;

/// <summary>What a frame takes while one thing on the screen moves, painted by the processor alone.</summary>
public static class MovesBench
{
    /// <summary>
    /// Milliseconds for one frame, about 16.7 at 60 steps a second, the rate that the printed text
    /// takes for granted.
    /// </summary>
    private const double FrameBudget = 1000.0 / Stage.StepsPerSecond;
    private const int Frames = 300;

    public static IEnumerable<string> Run()
    {
        yield return Measure("the home carousel", "HomeWithCards", Slide);
        yield return Measure("a held tile", "MatchRound3", Drag);
    }

    private static string Measure(string what, string sample, Action<Stage, int> move)
    {
        var screen = new Screen((int)Stage.Width, (int)Stage.Height);
        using var surface = SKSurface.Create(new SKImageInfo(screen.Width, screen.Height));
        using var table = new QuickTable();
        var robin = Viewer.Show(table, sample, LocaleUtil.LOCALE.en_GB);
        var (whole, part) = (Middle(isOverLast: false), Middle(isOverLast: true));
        return $"{what} moves: a frame {part / FrameBudget:0.00} against the time of a frame at 60 a second, {whole / FrameBudget:0.00} where all of it is painted";

        double Middle(bool isOverLast) => Enumerable.Range(0, Frames).Select(frame => Frame(frame, isOverLast)).Order().ElementAt(Frames / 2);

        double Frame(int frame, bool isOverLast)
        {
            move(robin.Stage, frame);
            return MatchBench.Work(robin.Game, () => screen.Draw(surface.Canvas, robin.Stage, isOverLast));
        }
    }

    private static void Slide(Stage stage, int frame)
    {
        // At 60 steps a second the 300 frames hold five slides, begun at 0, 60, 120, 180 and 240.
        if (frame % Stage.StepsPerSecond == 0)
        {
            stage.Root.Find<ScrollSnapNew>()!.ScrollToNextBanner(1);
        }
    }

    private static void Drag(Stage stage, int frame)
    {
        if (frame == 0)
        {
            // The second pass starts at frame 0 again with the tile still held, so it is let go
            // before the new press.
            stage.Input.Release();
            stage.Input.Press(stage.Root.Find<TileSprite>()!.Box.CanvasMiddle);
        }

        // A circle of radius 150 around (0, -300), once round in about 63 frames.
        var (sin, cos) = MathF.SinCos(frame * 0.1f);
        stage.Input.Move(new Vector2(150 * cos, 150 * sin - 300));
    }
}
