using System.Collections.Concurrent;
using Base;
using SkiaSharp;

namespace Engine;

/// <summary>
/// A picture ready to be drawn, from a drawing or from pixels. Drawings are turned into pixels once for each size at
/// which they are shown, because painting them takes a hundred times as long.
/// </summary>
public sealed class PictureFile
{
    // Nothing on a screen is larger, and nobody's photo may fill the memory.
    internal const int LargestSide = 4096;

    private const int SizesKept = 4;
    private const int TonesKept = 12;
    private const float LargeSide = 400;
    private const int SmallSide = 128;

    private static readonly string[] Endings = ["svg", "png", "jpg"];
    private static readonly ConcurrentDictionary<string, PictureFile> Known = new();
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Nearest);

    private readonly Lazy<Source> source;
    private readonly List<KeptPixels> drawn = [];
    private readonly List<(SKMatrix Shape, SKRect Rect, KeptPixels Pixels)> turned = [];
    private readonly List<SKMatrix> blurred = [];
    private readonly List<(SKRect View, SKRect Place, PictureFile Picture)> views = [];
    private readonly ConcurrentDictionary<Tone, PictureFile> toned = new(concurrencyLevel: 1, capacity: 0);
    private (SKSizeI Size, Task<KeptPixels> Pixels)? coming;

    private PictureFile(Lazy<Source> source) => this.source = source;

    public PictureFile(SKImage pixels) : this(new Lazy<Source>(new Source(new SKSize(pixels.Width, pixels.Height), pixels))) { }

    /// <summary>A picture that is painted anew for each size at which it is shown.</summary>
    public PictureFile(SKSize size, Action<SKCanvas> drawing) : this(new Lazy<Source>(new Source(size, null, drawing))) { }

    public SKSize Size => source.Value.Size;

    /// <summary>Shown in place of what can't be read.</summary>
    public static PictureFile Placeholder { get; } = new(new SKSize(64, 64), DrawPlaceholder);

    /// <summary>
    /// A shipped picture, read once, on another thread while the scene is built. A missing or broken one gives the
    /// placeholder and a line in the log.
    /// </summary>
    public static PictureFile Of(string name) => Known.GetOrAdd(name, static name =>
    {
        if (FileOf(name) is not { } file)
        {
            Log.Error($"[Picture] There is no picture '{name}'.");
            return Placeholder;
        }

        var reading = Task.Run(() => Decode(Content.Read(file) ?? [], file).source.Value);
        return new PictureFile(new Lazy<Source>(() => reading.Result));
    });

    /// <summary>
    /// A picture from the bytes of an SVG, PNG, JPEG or WebP file. What can't be read gives the placeholder and a line in
    /// the log with the name.
    /// </summary>
    public static PictureFile Decode(byte[] file, string name) => PictureReader.Read(file, name) ?? Placeholder;

    /// <summary>Pixels from the bytes of a file that may be none, or larger than wanted; null then, without a word.</summary>
    public static PictureFile? TryDecode(byte[] file, int largestSide = int.MaxValue) => PictureReader.ReadPixels(file, largestSide);

    public static bool Has(string name) => FileOf(name) != null;

    /// <summary>Draws the picture into a rectangle, or only its shape in the paint's colour.</summary>
    public void Draw(SKCanvas canvas, SKRect rect, SKPaint? paint = null, bool tinted = false)
    {
        using var shape = tinted && paint != null
            ? new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(paint.Color, SKBlendMode.SrcIn) }
            : null;
        if (source.Value.Drawing != null && canvas.Surface == null)
        {
            Record(canvas, rect, shape ?? paint);
        }
        else
        {
            DrawAt(canvas, rect, shape ?? paint, isStill: false);
        }
    }

    /// <summary>The middle of the picture in these proportions, as pixels.</summary>
    public PictureFile Cut(int width, int height)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        Draw(surface.Canvas, SKRect.Create(width, height).AspectFill(Size));
        return new PictureFile(surface.Snapshot());
    }

    public byte[] ToPng() => Encode(SKEncodedImageFormat.Png, 100, SKColors.Transparent);

    /// <summary>With a quality from 0 to 100; what is transparent turns white.</summary>
    public byte[] ToJpeg(int quality = 75) => Encode(SKEncodedImageFormat.Jpeg, quality, SKColors.White);

    /// <summary>What a window shows of the picture, or beyond it. Screens come and go, so the picture itself remembers that.</summary>
    internal PictureFile Over(SKRect view, SKRect place)
    {
        lock (views)
        {
            foreach (var known in views)
            {
                if (known.View == view && known.Place == place)
                {
                    return known.Picture;
                }
            }

            var seen = place;
            seen.Offset(-view.Left, -view.Top);
            PictureFile made = SKRect.Inflate(place, 1, 1).Contains(view)
                ? new(view.Size, canvas => Paint(canvas, seen))
                : new(view.Size, canvas => BeyondEdges.Paint(canvas, view.Size, seen, Paint));
            Remember(views, (view, place, made));
            return made;
        }
    }

    /// <summary>A picture that stands still is drawn pixel by pixel, a moving one between them. True when it was sharp.</summary>
    internal bool DrawAt(SKCanvas canvas, SKRect rect, SKPaint? paint, bool isStill)
    {
        if (source.Value.Pixels is { } pixels)
        {
            canvas.DrawImage(pixels, rect, Smooth, paint);
            return true;
        }

        var matrix = canvas.TotalMatrix;
        var width = rect.Width * MathF.Sqrt(matrix.ScaleX * matrix.ScaleX + matrix.SkewY * matrix.SkewY);
        var height = rect.Height * MathF.Sqrt(matrix.ScaleY * matrix.ScaleY + matrix.SkewX * matrix.SkewX);
        if (width < 0.5f || height < 0.5f)
        {
            return true;
        }

        if (isStill && matrix is { SkewX: 0, SkewY: 0, Persp0: 0, Persp1: 0, ScaleX: not 0, ScaleY: > 0 })
        {
            var size = new SKSizeI((int)MathF.Round(width), (int)MathF.Round(height));
            canvas.SetMatrix(OnPixels(matrix, rect));
            canvas.DrawImage(At(size), SKRect.Create(size.Width, size.Height), new SKSamplingOptions(SKFilterMode.Linear), paint);
            canvas.SetMatrix(matrix);
            return true;
        }

        if (isStill && matrix is { Persp0: 0, Persp1: 0 })
        {
            DrawTurned(canvas, rect, matrix, paint);
            return true;
        }

        // What tumbles is narrow for moments only.
        var scale = Math.Max(width / rect.Width, height / rect.Height);
        var (needed, room) = Scales(scale, Math.Max(rect.Width, rect.Height), isTurned: matrix.SkewX != 0);
        canvas.DrawImage(At(SizeAt(rect, needed), SizeAt(rect, room)), rect, Smooth, paint);
        return isStill;
    }

    /// <summary>
    /// Draws an upright landscape, which takes several frames to paint. Until another thread has done that, only what is seen
    /// of it is painted each time.
    /// </summary>
    /// <param name="passes">It will soon be gone, and isn't worth keeping.</param>
    internal void DrawLarge(SKCanvas canvas, SKRect rect, SKPaint paint, bool passes)
    {
        var matrix = canvas.TotalMatrix;
        if (IsReady(rect.Size, matrix.ScaleY, prepare: !passes))
        {
            DrawAt(canvas, rect, paint, isStill: true);
            return;
        }

        var size = SizeOf(rect.Size, matrix.ScaleY);
        canvas.SetMatrix(OnPixels(matrix, rect));
        Paint(canvas, SKRect.Create(size.Width, size.Height));
        canvas.SetMatrix(matrix);
    }

    /// <summary>The same drawing in other colours, which is then painted like any other. Null for pixels.</summary>
    internal PictureFile? In(Tone tone)
    {
        if (source.Value.Drawing is not { } drawing)
        {
            return null;
        }

        if (toned.Count > TonesKept)
        {
            toned.Clear();
        }

        return toned.TryGetValue(tone, out var known) ? known : toned[tone] = Toned(drawing, tone);
    }

    /// <summary>A blur needn't lie between pixels, so it counts as still where it was just drawn as large and as turned.</summary>
    internal void DrawBlur(SKCanvas canvas, SKRect rect, SKPaint paint)
    {
        var shape = canvas.TotalMatrix with { TransX = 0, TransY = 0 };
        bool isStill;
        lock (drawn)
        {
            isStill = blurred.Count == 0 || blurred.Remove(shape);
            Remember(blurred, shape);
        }

        DrawAt(canvas, rect, paint, isStill && canvas.Surface != null);
    }

    /// <summary>Has another thread paint an upright picture that will soon be seen.</summary>
    internal void Prepare(SKSize shown, float scale) => IsReady(shown, scale, prepare: true);

    /// <summary>The one that was used last stands first, the one that nobody asks for falls off the end.</summary>
    private static void Remember<T>(List<T> recent, T newest)
    {
        recent.Insert(0, newest);
        if (recent.Count > SizesKept)
        {
            recent.RemoveAt(SizesKept);
        }
    }

    private static string? FileOf(string name) =>
        Endings.Select(ending => $"pictures/{name}.{ending}").FirstOrDefault(file => Content.PathOf(file) != null);

    /// <summary>
    /// Turned edges stay smooth with pixels to spare, and what moves often grows to its own size and a little beyond.
    /// Large pictures get neither: nobody sees it, and painting them takes longer than a frame.
    /// </summary>
    private static (float Needed, float Room) Scales(float scale, float side, bool isTurned)
    {
        var most = LargeSide / side;
        var needed = isTurned ? scale * Math.Clamp(most / scale, 1, 2) : scale;
        return (needed, Math.Max(needed, Math.Min(most, Math.Max(1.2f, needed * 1.3f))));
    }

    private static SKSizeI SizeOf(SKSize shown, float scale) =>
        new((int)MathF.Round(shown.Width * scale), (int)MathF.Round(shown.Height * scale));

    /// <summary>Moves a picture's upper left corner to the nearest pixel.</summary>
    private static SKMatrix OnPixels(in SKMatrix matrix, SKRect rect)
    {
        var corner = matrix.MapPoint(rect.Left, rect.Top);
        return SKMatrix.CreateScaleTranslation(Math.Sign(matrix.ScaleX), 1, MathF.Floor(corner.X + 0.5f), MathF.Floor(corner.Y + 0.5f));
    }

    private static SKSizeI SizeAt(SKRect rect, float scale) =>
        new((int)MathF.Ceiling(rect.Width * scale), (int)MathF.Ceiling(rect.Height * scale));

    /// <summary>Once, without keeping pixels of it.</summary>
    private void Paint(SKCanvas canvas, SKRect rect)
    {
        if (source.Value.Drawing != null)
        {
            Record(canvas, rect, null);
        }
        else
        {
            DrawAt(canvas, rect, null, isStill: false);
        }
    }

    private PictureFile Toned(Action<SKCanvas> drawing, Tone tone) => new(Size, canvas =>
    {
        using var filter = tone.Filter();
        using var paint = new SKPaint { ColorFilter = filter };
        var save = canvas.SaveLayer(paint);
        drawing(canvas);
        canvas.RestoreToCount(save);
    });

    /// <summary>Something that lies turned is painted turned: its pixels would lose their edge if they were.</summary>
    private void DrawTurned(SKCanvas canvas, SKRect rect, SKMatrix matrix, SKPaint? paint)
    {
        var bounds = matrix.MapRect(rect);
        var corner = new SKPoint(MathF.Floor(bounds.Left), MathF.Floor(bounds.Top));
        var shape = matrix with { TransX = 0, TransY = 0 };
        KeptPixels? image;
        lock (drawn)
        {
            turned.RemoveAll(static known => known.Pixels.IsGone);
            image = turned.Find(known => known.Shape == shape && known.Rect == rect).Pixels;
            if (image == null)
            {
                using var surface = SKSurface.Create(new SKImageInfo((int)bounds.Width + 2, (int)bounds.Height + 2));
                surface.Canvas.Translate(-corner.X, -corner.Y);
                surface.Canvas.Concat(matrix);
                Record(surface.Canvas, rect, null);
                image = Keep(surface.Snapshot());
                Remember(turned, (shape, rect, image));
            }
        }

        canvas.ResetMatrix();
        canvas.DrawImage(image.Use(), corner.X, corner.Y, SKSamplingOptions.Default, paint);
        canvas.SetMatrix(matrix);
    }

    /// <summary>Drawings that are kept to be played later don't know their size yet.</summary>
    private void Record(SKCanvas canvas, SKRect rect, SKPaint? paint)
    {
        var save = paint == null ? canvas.Save() : canvas.SaveLayer(paint);
        canvas.Translate(rect.Left, rect.Top);
        canvas.Scale(rect.Width / Size.Width, rect.Height / Size.Height);
        canvas.ClipRect(SKRect.Create(Size));
        source.Value.Drawing!(canvas);
        canvas.RestoreToCount(save);
    }

    private static void DrawPlaceholder(SKCanvas canvas)
    {
        using var paint = new SKPaint { Color = new SKColor(0xFFC9DDEF), IsAntialias = true };
        canvas.DrawRoundRect(SKRect.Create(4, 4, 56, 56), 14, 14, paint);
    }

    private bool IsReady(SKSize shown, float scale, bool prepare)
    {
        if (source.Value.Drawing == null)
        {
            return true;
        }

        var size = Possible(SizeOf(shown, scale));
        lock (drawn)
        {
            Tidy();
            if (Find(size, null) is >= 0 and var known)
            {
                drawn[known].Use();
                return true;
            }

            if (prepare)
            {
                coming ??= (size, Task.Run(() => Keep(Paint(size))));
            }

            return false;
        }
    }

    /// <summary>The drawing as pixels: of just this size, or with room for growth of any that has enough of them.</summary>
    private SKImage At(SKSizeI size, SKSizeI? room = null)
    {
        (size, room) = (Possible(size), room is { } most ? Possible(most) : null);
        lock (drawn)
        {
            Tidy();
            var best = Find(size, room);
            var found = best < 0 ? Make(room ?? size) : drawn[best];
            if (best != 0)
            {
                _ = best > 0 && drawn.Remove(found);
                Remember(drawn, found);
            }

            return found.Use();
        }
    }

    private int Find(SKSizeI size, SKSizeI? room)
    {
        var good = -1;
        for (var i = 0; i < drawn.Count; i++)
        {
            var (width, height) = (drawn[i].Width, drawn[i].Height);
            if (width == size.Width && height == size.Height)
            {
                return i;
            }

            if (room is { } most && good < 0 && width >= size.Width && width <= Math.Max(2 * size.Width, most.Width))
            {
                good = i;
            }
        }

        return good;
    }

    private KeptPixels Make(SKSizeI size)
    {
        if (coming is not { } prepared || prepared.Size != size)
        {
            return Keep(Paint(size));
        }

        coming = null;
        return prepared.Pixels.Result;
    }

    /// <summary>Takes what another thread has prepared, and forgets what there was no more room for.</summary>
    private void Tidy()
    {
        if (coming is { Pixels.IsCompleted: true } prepared)
        {
            Remember(drawn, Make(prepared.Size));
        }

        drawn.RemoveAll(static known => known.IsGone);
    }

    /// <summary>Small things are full of edges that lie on each other, and jagged unless they are painted larger and shrunk.</summary>
    private SKImage Paint(SKSizeI size)
    {
        if (Math.Max(size.Width, size.Height) > SmallSide)
        {
            return PaintAsIs(size);
        }

        using var large = PaintAsIs(new(size.Width * 2, size.Height * 2));
        using var surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height));
        surface.Canvas.DrawImage(large, SKRect.Create(size.Width, size.Height), new SKSamplingOptions(SKFilterMode.Linear));
        return surface.Snapshot();
    }

    /// <summary>What is larger is painted smaller and stretched.</summary>
    private static SKSizeI Possible(SKSizeI size)
    {
        var fits = Math.Min(1f, LargestSide / (float)Math.Max(size.Width, size.Height));
        return new(Math.Max(1, (int)(size.Width * fits)), Math.Max(1, (int)(size.Height * fits)));
    }

    private SKImage PaintAsIs(SKSizeI size)
    {
        var info = new SKImageInfo(size.Width, size.Height);
        using var surface = SKSurface.Create(info);
        surface.Canvas.Scale(info.Width / Size.Width, info.Height / Size.Height);
        source.Value.Drawing!(surface.Canvas);
        return surface.Snapshot();
    }

    private static KeptPixels Keep(SKImage image)
    {
        var pixels = new KeptPixels(image);
        World.Current.Find<PixelBudget>()?.Add(pixels);
        return pixels;
    }

    private byte[] Encode(SKEncodedImageFormat format, int quality, SKColor ground)
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(Size.Width), (int)MathF.Ceiling(Size.Height)));
        surface.Canvas.Clear(ground);
        Draw(surface.Canvas, SKRect.Create(Size));
        using var image = surface.Snapshot();
        return image.Encode(format, quality).ToArray();
    }

    /// <summary>Either pixels or a drawing.</summary>
    private sealed record Source(SKSize Size, SKImage? Pixels, Action<SKCanvas>? Drawing = null);
}
