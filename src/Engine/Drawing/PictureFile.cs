using System.Collections.Concurrent;
using Base;
using SkiaSharp;
using Svg.Skia;

namespace Engine;

/// <summary>A picture ready to be drawn, from a drawing or from pixels.</summary>
public sealed class PictureFile
{
    private static readonly ConcurrentDictionary<string, PictureFile> Known = new();

    private readonly SKPicture? drawing;
    private readonly SKImage? pixels;

    private PictureFile(SKPicture drawing)
    {
        this.drawing = drawing;
        Size = drawing.CullRect.Size;
    }

    public PictureFile(SKImage pixels)
    {
        this.pixels = pixels;
        Size = new SKSize(pixels.Width, pixels.Height);
    }

    public SKSize Size { get; }

    /// <summary>Shown in place of what can't be read.</summary>
    public static PictureFile Placeholder { get; } = MakePlaceholder();

    /// <summary>A shipped picture, read once. A missing or broken one gives the placeholder and a line in the log.</summary>
    public static PictureFile Of(string name) => Known.GetOrAdd(name, static name => Read(name) ?? Placeholder);

    public static bool Has(string name) =>
        Content.PathOf($"pictures/{name}.svg") != null || Content.PathOf($"pictures/{name}.png") != null;

    internal void Draw(SKCanvas canvas, SKRect rect, SKPaint paint, bool tinted)
    {
        if (pixels != null)
        {
            canvas.DrawImage(pixels, rect, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
            return;
        }

        canvas.Save();
        canvas.Translate(rect.Left, rect.Top);
        canvas.Scale(rect.Width / Size.Width, rect.Height / Size.Height);
        if (tinted)
        {
            using var colour = SKColorFilter.CreateBlendMode(paint.Color, SKBlendMode.SrcIn);
            using var layer = new SKPaint { ColorFilter = colour };
            canvas.DrawPicture(drawing, layer);
        }
        else if (paint.Color.Alpha < 255)
        {
            using var layer = new SKPaint { Color = paint.Color };
            canvas.DrawPicture(drawing, layer);
        }
        else
        {
            canvas.DrawPicture(drawing);
        }

        canvas.Restore();
    }

    private static PictureFile? Read(string name)
    {
        try
        {
            if (Content.Read($"pictures/{name}.svg") is { } svg)
            {
                // The reader owns the drawing, so it lives as long as the picture does.
                var reader = new SKSvg();
                using var stream = new MemoryStream(svg);
                if (reader.Load(stream) is { } drawing)
                {
                    return new PictureFile(drawing);
                }
            }
            else if (Content.Read($"pictures/{name}.png") is { } png && SKImage.FromEncodedData(png) is { } pixels)
            {
                return new PictureFile(pixels);
            }
        }
        catch (Exception error) when (error is not OutOfMemoryException)
        {
            Log.Error($"[Picture] '{name}' is broken: {error.Message}");
            return null;
        }

        Log.Error($"[Picture] '{name}' is missing or broken.");
        return null;
    }

    private static PictureFile MakePlaceholder()
    {
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Create(64, 64));
        using var paint = new SKPaint { Color = new SKColor(0xFFC9DDEF), IsAntialias = true };
        canvas.DrawRoundRect(SKRect.Create(4, 4, 56, 56), 14, 14, paint);
        return new PictureFile(recorder.EndRecording());
    }
}
