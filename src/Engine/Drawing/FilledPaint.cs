using SkiaSharp;

namespace Engine;

/// <summary>A paint that is set up again only when its fill or rectangle changes.</summary>
public sealed class FilledPaint
{
    private const float Wide = 100_000;

    private readonly SKPaint paint = new() { IsAntialias = true };
    private Fill? fill;
    private SKRect rect;
    private SKColor colour;

    public SKPaint For(Fill newFill, SKRect newRect, float opacity)
    {
        if (!ReferenceEquals(fill, newFill) || rect != newRect)
        {
            fill = newFill;
            rect = newRect;
            fill.Apply(paint, rect);

            // Only wide gradients show bands, and hiding them takes time.
            paint.IsDither = rect.Width * rect.Height > Wide;
            colour = paint.Color;
        }

        return paint.In(colour, opacity);
    }
}
