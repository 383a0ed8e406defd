using SkiaSharp;

namespace Engine;

/// <summary>A paint that is set up again only when its fill or rectangle changes.</summary>
public sealed class FilledPaint
{
    private readonly SKPaint paint = new() { IsAntialias = true, IsDither = true };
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
            alpha = paint.Color.Alpha;
        }

        paint.Color = paint.Color.WithAlpha((byte)(alpha * Math.Clamp(opacity, 0, 1) + 0.5f));
        return paint;
    }
}
