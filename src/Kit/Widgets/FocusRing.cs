/*
 * Strokes a rounded outline around a rectangle with a clear gap between, and hands the caller's
 * paint back in fill style.
 */
namespace Game.Widgets;

/// <summary>Shows where the keyboard is.</summary>
internal static class FocusRing
{
    private const float Gap = 4;
    private const float Width = 4;

    public const float Reach = Gap + Width;

    public static void Draw(SKCanvas canvas, SKRect around, float radius, float opacity, SKPaint paint)
    {
        // A stroke straddles its path: at 4 + 2 = 6 out it covers 4 to 8, ending at Reach.
        var line = Gap + Width / 2;
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = Width;
        canvas.DrawRoundRect(SKRect.Inflate(around, line, line), radius + line, radius + line, paint.In(Colours.DarkBlue, opacity));
        paint.Style = SKPaintStyle.Fill;
    }
}
