using SkiaSharp;

namespace Engine;

public static class Colouring
{
    /// <summary>The same paint, now in this colour at that opacity.</summary>
    public static SKPaint In(this SKPaint paint, SKColor colour, float opacity)
    {
        paint.Color = colour.WithAlpha((byte)(colour.Alpha * Math.Clamp(opacity, 0, 1) + 0.5f));
        return paint;
    }
}
