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

    /// <summary>A part of the way from one colour to another.</summary>
    public static SKColor Towards(this SKColor from, SKColor to, float part)
    {
        return new SKColor(Between(from.Red, to.Red), Between(from.Green, to.Green), Between(from.Blue, to.Blue), Between(from.Alpha, to.Alpha));

        byte Between(byte a, byte b) => (byte)Math.Clamp(a + (b - a) * part + 0.5f, 0, 255);
    }
}
