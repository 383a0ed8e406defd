/*
 * Draws a rectangle whose single radius decides both its look and what it reports about itself:
 * only with square corners can it be solid or a ground. Fill, shadow and border go to round
 * rectangle calls, while MakeOutline gives the same form as a path.
 */
using SkiaSharp;

namespace Engine;

/// <summary>A rectangle, round or not.</summary>
public sealed class Panel : Shape
{
    private float radius;

    /// <summary>Of the corners; anything beyond half the height makes a pill.</summary>
    public float Radius { get => radius; set => Reshape(ref radius, value); }

    internal override bool IsSolid => radius == 0 && Fill.IsOpaque;

    protected internal override bool IsGround => radius == 0;

    /// <summary>
    /// The radius plays no part here, so the cut-off corners count as covered too.
    /// </summary>
    protected internal override bool Covers(SKRect rect, SKPoint point) => rect.Contains(point);

    protected override SKPath MakeOutline(SKRect rect)
    {
        using var path = new SKPathBuilder();
        path.AddRoundRect(rect, radius, radius);
        return path.Detach();
    }

    // Skia knows quick ways for round rectangles, also blurred ones.
    protected override void DrawInside(SKCanvas canvas, SKRect rect, SKPaint paint) =>
        canvas.DrawRoundRect(rect, radius, radius, paint);

    protected override void DrawShadow(SKCanvas canvas, SKRect rect, Shadow below, float opacity, SKPaint paint) =>
        below.Draw(canvas, rect, radius, opacity, paint);

    protected override void DrawBorder(SKCanvas canvas, SKRect rect, float width, SKPaint paint)
    {
        paint.StrokeWidth = width;
        // A stroke lies half on each side of its line, so rectangle and radius shrink by half the
        // width to keep the border inside. At 200 by 40 with radius 100 and width 4, the radius is
        // 20 - 2 = 18.
        var round = Math.Max(0, Math.Min(radius, Math.Min(rect.Width, rect.Height) / 2) - width / 2);
        canvas.DrawRoundRect(SKRect.Inflate(rect, -width / 2, -width / 2), round, round, paint);
    }
}
