/*
 * Compares the engine's drawing with plain Skia doing the same picture, and yields one line of
 * text for each result. Run goes through three scenes in turn on one stage and one
 * processor-painted surface: lettered tiles, two galleries and many moving sprites. Best gives the
 * shortest times of the engine and its rival, and their ratio is the result. The tiles have a
 * handwritten rival in DrawBare, the galleries one that Record captures from the engine itself.
 * Tiles and DrawBare share colours, places and letters, so a change to one picture must be made in
 * both.
 */
using System.Diagnostics;
using System.Numerics;
using Base;
using Engine;
using Game;
using SkiaSharp;

namespace Bench;

/// <summary>The engine's drawing against the same picture drawn by bare Skia calls, and against the time that a frame has.</summary>
public static class DrawingBench
{
    private const int Rounds = 60;
    private const double FrameBudget = 1000.0 / 60;

    private static readonly SKColor Ink = SKColor.Parse("#26358C");
    private static readonly SKColor[] Face = [SKColor.Parse("#FFFBF1"), SKColor.Parse("#FBE6C4")];
    private static readonly Shadow Below = new(12, 8, SKColor.Parse("#2426358C"));

    /// <summary>
    /// An iterator: each part runs only when its line is asked for, and the world and surface live
    /// until the caller has finished the enumeration.
    /// </summary>
    public static IEnumerable<string> Run()
    {
        using var world = new World().Enter();
        world.Set<Clock>(new SystemClock());
        var stage = world.Get<Stage>();
        using var surface = SKSurface.Create(new SKImageInfo((int)Stage.Width, (int)Stage.Height));
        var canvas = surface.Canvas;
        // The engine draws around the middle of the stage, so the origin moves there from the top
        // left corner.
        canvas.Translate(Stage.Width / 2, Stage.Height / 2);

        var tiles = Tiles();
        stage.Root.Add(tiles);
        stage.Step();
        var (ours, bare) = Best(() => Draw(stage, canvas), () => DrawBare(canvas));
        yield return $"thirty lettered tiles drawn by the engine {ours / bare:0.00} against bare Skia calls";
        yield return $"bytes allocated by a step and a picture in which nothing changes {Allocated(() => Draw(stage, canvas))} against none";
        // Removed so that the next scenes aren't timed with thirty tiles beneath them.
        tiles.DestroyNow();

        Templates.Scan(typeof(QuintleGame).Assembly);
        Templates.Scan(typeof(Samples.Viewer).Assembly);
        foreach (var gallery in new[] { "GalleryControls", "GalleryTiles" })
        {
            var scene = Templates.Make("Scenes/" + gallery, stage.Root)!;
            // Sixty steps and one drawing come before the recording, so that it isn't made from
            // the scene's very first frame.
            Steps(stage, 60);
            stage.Draw(canvas);
            // Holds the Skia calls of one drawing. Playing them costs no step and no walk through
            // the scene, so the ratio shows what the engine adds.
            using var calls = Record(stage);
            (ours, bare) = Best(() => Draw(stage, canvas), () => canvas.DrawPicture(calls, -Stage.Width / 2, -Stage.Height / 2));
            yield return $"{gallery} drawn by the engine {ours / bare:0.00} against the same Skia calls played alone";
            scene.DestroyNow();
        }

        var sprites = Sprites();
        stage.Root.Add(sprites);
        stage.Step();
        // The rival does nothing, as this time is set against a frame's 16.7 ms instead.
        var (moving, _) = Best(() => Draw(stage, canvas), () => { });
        yield return $"2,000 small moving sprites, painted by the processor, {moving / FrameBudget:0.00} against the time of a frame at 60 a second";
    }

    private static void Draw(Stage stage, SKCanvas canvas)
    {
        stage.Step();
        stage.Draw(canvas);
    }

    private static void Steps(Stage stage, int count)
    {
        for (var i = 0; i < count; i++)
        {
            stage.Step();
        }
    }

    /// <summary>
    /// The recording has its own canvas with the origin at the top left, so it needs the same move
    /// to the middle. Whoever plays it on the centred canvas must shift it back by half the stage,
    /// as Run does.
    /// </summary>
    private static SKPicture Record(Stage stage)
    {
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Create(Stage.Width, Stage.Height));
        canvas.Translate(Stage.Width / 2, Stage.Height / 2);
        stage.Draw(canvas);
        return recorder.EndRecording();
    }

    private static SceneObject Tiles()
    {
        var ground = new SceneObject("Tiles") { new Panel { Fill = SKColor.Parse("#F3FAFF") } };
        for (var i = 0; i < 30; i++)
        {
            var place = PlaceOf(i);
            ground.Add(new SceneObject("Tile", Box.At(place.X, place.Y, 100, 100))
            {
                new Panel { Fill = Fill.Down(Face), Radius = 20, Shadow = Below },
                new Text { Content = LetterOf(i), Font = new Font("Baloo2-ExtraBold.ttf", 70), Colour = Ink },
            });
        }

        return ground;
    }

    /// <summary>
    /// Paints, blur and font are made once for a picture, while each tile needs its own gradient,
    /// because a shader's points are in canvas coordinates.
    /// </summary>
    private static void DrawBare(SKCanvas canvas)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Below.Sigma);
        using var shadow = new SKPaint { IsAntialias = true, Color = Below.Colour, MaskFilter = blur };
        using var face = new SKPaint { IsAntialias = true, IsDither = true };
        using var ink = new SKPaint { IsAntialias = true, Color = Ink };
        using var font = new SKFont(new Font("Baloo2-ExtraBold.ttf", 70).Face, 70) { Subpixel = true };
        canvas.Save();
        // Undoes the centring, so that PlaceOf counts from the top left corner; Restore brings the
        // centring back for the engine's next turn.
        canvas.Translate(-Stage.Width / 2, -Stage.Height / 2);
        canvas.DrawColor(SKColor.Parse("#F3FAFF"));
        for (var i = 0; i < 30; i++)
        {
            var place = PlaceOf(i);
            var rect = SKRect.Create(place.X, place.Y, 100, 100);
            // Top and bottom move by the same amount, so the shadow slides down and keeps its
            // size.
            canvas.DrawRoundRect(rect with { Top = rect.Top + Below.Down, Bottom = rect.Bottom + Below.Down }, 20, 20, shadow);
            using var shader = SKShader.CreateLinearGradient(
                new SKPoint(0, rect.Top), new SKPoint(0, rect.Bottom), Face, SKShaderTileMode.Clamp);
            face.Shader = shader;
            canvas.DrawRoundRect(rect, 20, 20, face);
            // DrawText takes the height of the baseline, not of the letter's middle. The 21 units,
            // 0.3 of the font size, lower it until the letter looks centred.
            canvas.DrawText(LetterOf(i), rect.MidX, rect.MidY + 21, SKTextAlign.Center, font, ink);
        }

        canvas.Restore();
    }

    /// <summary>
    /// Five tiles in a row. Tile 7 is in column 2 of row 1, at 30 + 2 * 145 = 320 and 60 + 1 * 200
    /// = 260.
    /// </summary>
    private static Vector2 PlaceOf(int tile) => new(30 + tile % 5 * 145, 60 + tile / 5 * 200);

    /// <summary>
    /// Starts again after Z: tile 25 is Z, tile 26 is A.
    /// </summary>
    private static string LetterOf(int tile) => ((char)('A' + tile % 26)).ToString();

    private static SceneObject Sprites()
    {
        var ground = new SceneObject("Sprites");
        for (var i = 0; i < 2000; i++)
        {
            // Scatters the sprites the same way in every run. Sprite 20 lands at 740 % 730 = 10
            // and 1220 % 1310 = 1220.
            var place = Box.At(i * 37 % 730, i * 61 % 1310, 20, 20);
            // Speeds run from -3 to 3. Those with 0 still move, as Mover adds 1 downwards.
            ground.Add(new SceneObject("Sprite", place) { new Picture { Name = "own/coin" }, new Mover { Speed = i % 7 - 3 } });
        }

        return ground;
    }

    /// <summary>The shortest of many rounds in turn, in milliseconds.</summary>
    private static (double Ours, double Theirs) Best(Action ours, Action theirs)
    {
        // The two take turns, so a slow spell of the machine falls on both. The minimum drops the
        // rounds that something interrupted, as well as the slow first ones.
        var (best, other) = (double.MaxValue, double.MaxValue);
        for (var i = 0; i < Rounds; i++)
        {
            best = Math.Min(best, Time(ours));
            other = Math.Min(other, Time(theirs));
        }

        return (best, other);
    }

    private static double Time(Action work)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>
    /// The first hundred calls aren't counted, so that one-time allocations are over by then. The
    /// result is the mean of the next hundred, for this thread only, and whole-number division
    /// turns a total below 100 bytes into 0.
    /// </summary>
    private static long Allocated(Action work)
    {
        for (var i = 0; i < 100; i++)
        {
            work();
        }

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
        {
            work();
        }

        return (GC.GetAllocatedBytesForCurrentThread() - before) / 100;
    }

    private sealed class Mover : SceneComponent
    {
        public float Speed { get; init; }

        protected override void Frame()
        {
            Box.Position += new Vector2(Speed, 1);
        }
    }
}
