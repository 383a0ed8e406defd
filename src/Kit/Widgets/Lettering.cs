namespace Game.Widgets;

/// <summary>Single letters and numbers that painters draw themselves, always in the heavy face.</summary>
internal static class Lettering
{
    public static void Write(
        this SKCanvas canvas, string text, float size, float x, float baseline, SKTextAlign align, SKPaint paint)
    {
        // Fitting to whole pixels would bend the round shapes, and make them jump while a tile moves.
        using var font = new SKFont(Fonts.Points.Face, size)
        {
            Subpixel = true,
            Hinting = SKFontHinting.None,
            LinearMetrics = true,
            BaselineSnap = false,
        };
        canvas.DrawText(text, x, baseline, align, font, paint);
    }
}
