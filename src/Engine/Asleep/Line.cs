/*
 * Turns the points into an open path, then the stroke of that path into a filled outline, which is
 * what MakeOutline has to return.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>A line through points, which count from the rectangle's top left corner, down.</summary>
public sealed class Line : Shape
{
    private IReadOnlyList<Vector2> points = [];
    private float width = 4;

    public IReadOnlyList<Vector2> Points { get => points; set => Reshape(ref points, value); }

    public float Width { get => width; set => Reshape(ref width, value); }

    protected override SKPath MakeOutline(SKRect rect)
    {
        using var path = new SKPathBuilder();
        path.AddPoly([.. points.Select(point => new SKPoint(rect.Left + point.X, rect.Top + point.Y))], false);
        using var thin = path.Detach();
        // Half the width lies on each side, and the round caps reach as far past the ends: with
        // width 4, a line from x 0 to 10 covers -2 to 12.
        using var pen = new SKPaint
        {
            Style = SKPaintStyle.Stroke,
            StrokeWidth = width,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
        };
        return pen.GetFillPath(thin) ?? new SKPath();
    }
}
