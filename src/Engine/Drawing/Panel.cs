using SkiaSharp;

namespace Engine;

/// <summary>A filled rectangle, round or not, with an optional shadow and border.</summary>
public sealed class Panel : Drawable
{
    private readonly FilledPaint inside = new();
    private readonly FilledPaint edge = new();
    private readonly SKPaint shade = new();
    private Fill fill = SKColors.White;
    private float radius;
    private Shadow? shadow;
    private Fill? border;
    private float borderWidth;

    public Fill Fill { get => fill; set => Set(ref fill, value); }

    /// <summary>Of the corners; anything beyond half the height makes a pill.</summary>
    public float Radius { get => radius; set => Set(ref radius, value); }

    public Shadow? Shadow { get => shadow; set => Set(ref shadow, value); }

    public Fill? Border { get => border; set => Set(ref border, value); }

    /// <summary>The border lies inside the rectangle.</summary>
    public float BorderWidth { get => borderWidth; set => Set(ref borderWidth, value); }

    protected internal override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        var round = Math.Min(radius, Math.Min(rect.Width, rect.Height) / 2);
        if (shadow is { Inner: false })
        {
            shadow.Draw(canvas, rect, round, opacity, shade);
        }

        canvas.DrawRoundRect(rect, round, round, inside.For(fill, rect, opacity));
        if (shadow is { Inner: true })
        {
            shadow.Draw(canvas, rect, round, opacity, shade);
        }

        if (border != null && borderWidth > 0)
        {
            var paint = edge.For(border, rect, opacity);
            paint.Style = SKPaintStyle.Stroke;
            paint.StrokeWidth = borderWidth;
            var line = SKRect.Inflate(rect, -borderWidth / 2, -borderWidth / 2);
            canvas.DrawRoundRect(line, round - borderWidth / 2, round - borderWidth / 2, paint);
        }
    }
}
