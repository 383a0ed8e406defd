using SkiaSharp;

namespace Engine;

/// <summary>
/// Paints large gradients that run from the top down. The processor takes twenty nanoseconds for each pixel of a gradient and
/// one for a pixel of a picture, so only one column is painted, as high as the window shows it, and goes on sideways.
/// </summary>
internal sealed class ColumnPaint
{
    // Skia is quickest with pictures that are stretched.
    private const float Wide = 1000;

    private readonly FilledPaint gradient = new();
    private readonly SKPaint paint = new() { IsAntialias = true };
    private (Fill Fill, SKRect Rect, SKRect Along, SKMatrix Place) painted;

    /// <summary>A graphics card paints gradients by itself.</summary>
    public static bool Suits(SKCanvas canvas) =>
        canvas.Surface is { Context: null } && canvas.TotalMatrix is { SkewX: 0, SkewY: 0, Persp0: 0, Persp1: 0, ScaleX: not 0, ScaleY: > 0 };

    /// <param name="along">Where the gradient begins and ends.</param>
    public SKPaint For(SKCanvas canvas, Fill fill, SKRect rect, SKRect along, float opacity)
    {
        var wanted = (fill, rect, along, canvas.TotalMatrix);
        if (painted != wanted)
        {
            painted = wanted;
            PaintColumn();
        }

        return paint.In(SKColors.White, opacity);
    }

    private void PaintColumn()
    {
        var (fill, rect, along, place) = painted;
        var rows = SKRectI.Ceiling(place.MapRect(rect), outwards: true);
        using var surface = SKSurface.Create(new SKImageInfo(1, Math.Max(1, rows.Height)));
        surface.Canvas.Translate(0, -rows.Top);
        surface.Canvas.Concat(place);
        surface.Canvas.DrawPaint(gradient.For(fill, along, 1));
        using var column = surface.Snapshot();
        var fromWindow = place.Invert().PreConcat(SKMatrix.CreateScaleTranslation(Wide, 1, 0, rows.Top));
        paint.Shader?.Dispose();
        paint.Shader = column.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear), fromWindow);
    }
}
