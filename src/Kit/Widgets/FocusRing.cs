namespace Game.Widgets;

/// <summary>Shows where the keyboard is.</summary>
internal static class FocusRing
{
    private const float Gap = 4;
    private const float Width = 4;

    public static void Draw(SKCanvas canvas, SKRect around, float radius, float opacity, SKPaint paint)
    {
        var reach = Gap + Width / 2;
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = Width;
        canvas.DrawRoundRect(SKRect.Inflate(around, reach, reach), radius + reach, radius + reach, paint.In(Colours.DarkBlue, opacity));
        paint.Style = SKPaintStyle.Fill;
    }
}
