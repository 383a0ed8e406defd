using SkiaSharp;

namespace Engine;

/// <summary>A paint that is set up again only when its fill or rectangle changes.</summary>
public sealed class FilledPaint
{
    private const float Wide = 100_000;

    private readonly SKPaint paint = new() { IsAntialias = true };
    private Fill? fill;
    private SKRect rect;
    private byte alpha;

    public SKPaint For(Fill newFill, SKRect newRect, float opacity)
    {
        if (!ReferenceEquals(fill, newFill) || rect != newRect)
        {
            fill = newFill;
            rect = newRect;
            fill.Apply(paint, rect);

            // Only wide gradients show bands, and hiding them takes time.
            paint.IsDither = rect.Width * rect.Height > Wide;
            alpha = paint.Color.Alpha;
        }

        paint.Color = paint.Color.WithAlpha((byte)(alpha * Math.Clamp(opacity, 0, 1) + 0.5f));
        return paint;
    }
}
