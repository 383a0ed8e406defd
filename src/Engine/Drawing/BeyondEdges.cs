using SkiaSharp;

namespace Engine;

/// <summary>
/// Paints a picture where a window shows more than all of it: at its sides it goes on as its own mirror image, above and below
/// in plain colour.
/// </summary>
internal static class BeyondEdges
{
    // So much of a picture's end, in units, turns into that colour: rays and blossoms would go on as stripes.
    private const float Calm = 100;

    private const int Few = 256;

    /// <param name="place">The picture's, seen from the view's upper left corner.</param>
    public static void Paint(SKCanvas canvas, SKSize view, SKRect place, Action<SKCanvas, SKRect> picture)
    {
        // Copies meet on whole pixels, or their smoothed edges would show as seams.
        var scale = canvas.TotalMatrix.ScaleX;
        canvas.Scale(1 / scale);
        var (width, height) = (view.Width * scale, view.Height * scale);
        SKRect middle = SKRectI.Round(SKMatrix.CreateScale(scale, scale).MapRect(place));
        for (var i = (int)MathF.Floor(-middle.Left / middle.Width); middle.Left + i * middle.Width < width; i++)
        {
            var copy = middle;
            copy.Offset(i * middle.Width, 0);
            canvas.Save();
            canvas.Scale(i % 2 == 0 ? 1 : -1, 1, copy.MidX, 0);
            picture(canvas, copy);
            canvas.Restore();
        }

        if (middle.Top > 0)
        {
            GoOnPlainly(new(0, 0, width, middle.Top), middle.Top, Calm * scale, ColourOf(middle.Top));
        }

        if (middle.Bottom < height - 1)
        {
            GoOnPlainly(new(0, middle.Bottom, width, height), middle.Bottom, -Calm * scale, ColourOf(middle.Bottom - 1));
        }

        void GoOnPlainly(SKRect beyond, float edge, float calm, SKColor colour)
        {
            using var paint = new SKPaint { Color = colour };
            canvas.DrawRect(beyond, paint);
            using var fading = SKShader.CreateLinearGradient(new(0, edge), new(0, edge + calm), [colour, colour.WithAlpha(0)], SKShaderTileMode.Clamp);
            paint.Shader = fading;
            canvas.DrawRect(new(0, Math.Min(edge, edge + calm), width, Math.Max(edge, edge + calm)), paint);
        }

        // What the pixels of a row have in common, as far as they are seen.
        SKColor ColourOf(float row)
        {
            using var surface = SKSurface.Create(new SKImageInfo(Few, 1));
            surface.Canvas.Scale(Few / width, 1);
            surface.Canvas.Translate(0, -row);
            picture(surface.Canvas, middle);
            using var pixels = surface.PeekPixels()!;
            using var one = new SKBitmap(1, 1);
            pixels.ScalePixels(one.PeekPixels(), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            return one.GetPixel(0, 0);
        }
    }
}
