using System.Collections.Concurrent;
using SkiaSharp;

namespace Engine;

/// <summary>A blurred shadow below a shape, or inside its upper edge for things that lie sunk.</summary>
public sealed record Shadow(float Down, float Sigma, SKColor Colour, bool Inner = false)
{
    private const int MostKept = 100;

    private static readonly ConcurrentDictionary<float, SKMaskFilter> Blurs = new();
    private static readonly ConcurrentDictionary<(Shadow, SKSize, float Radius), PictureFile> Kept = new();

    internal SKMaskFilter? Blur =>
        Sigma > 0 ? Blurs.GetOrAdd(Sigma, static sigma => SKMaskFilter.CreateBlur(SKBlurStyle.Normal, sigma)) : null;

    /// <summary>Draws the shadow of a round rectangle. The paint's colour is left changed.</summary>
    public void Draw(SKCanvas canvas, SKRect rect, float radius, float opacity, SKPaint paint)
    {
        radius = Math.Min(radius, Math.Min(rect.Width, rect.Height) / 2);
        if (Inner || !IsQuick(canvas, rect, radius))
        {
            Keep(rect.Size, radius).DrawBlur(canvas, Reach(rect), paint.In(SKColors.White, opacity));
            return;
        }

        Apply(paint, opacity);
        rect.Offset(0, Down);
        canvas.DrawRoundRect(rect, radius, radius, paint);
        paint.MaskFilter = null;
    }

    /// <summary>The same below something opaque, which hides most of it: only what looks out is painted.</summary>
    public void DrawBelow(SKCanvas canvas, SKRect rect, float radius, float opacity, SKPaint paint)
    {
        var corner = Math.Min(radius, Math.Min(rect.Width, rect.Height) / 2) / 3 + 1;
        canvas.Save();
        canvas.ClipRect(SKRect.Inflate(rect, -corner, -corner), SKClipOperation.Difference);
        Draw(canvas, rect, radius, opacity, paint);
        canvas.Restore();
    }

    /// <summary>What is covered by a shape together with its shadow.</summary>
    public SKRect With(SKRect shape) => SKRect.Union(shape, Reach(shape));

    /// <summary>The part of a shape's surroundings that the shadow can reach.</summary>
    internal SKRect Reach(SKRect shape)
    {
        if (!Inner)
        {
            shape.Inflate(Sigma * 3, Sigma * 3);
            shape.Offset(0, Down);
        }

        return shape;
    }

    /// <summary>Draws the shadow of any shape. Blurring it is dear: keep the result.</summary>
    internal void Draw(SKCanvas canvas, SKPath shape)
    {
        using var paint = new SKPaint();
        Apply(paint, 1);
        if (!Inner)
        {
            canvas.Translate(0, Down);
            canvas.DrawPath(shape, paint);
            return;
        }

        // What surrounds the shape throws the shadow into it.
        using var around = new SKPathBuilder();
        around.AddRect(SKRect.Inflate(shape.Bounds, Sigma * 4 + Down, Sigma * 4 + Down));
        around.AddPath(shape, 0, Down);
        around.FillType = SKPathFillType.EvenOdd;
        canvas.ClipPath(shape, antialias: true);
        using var path = around.Detach();
        canvas.DrawPath(path, paint);
    }

    /// <summary>
    /// Skia stretches the shadows of upright rectangles whose corners don't meet; all others it blurs each time. It blurs
    /// a bent one as far to all sides, which is farther than it may reach on one of them.
    /// </summary>
    private bool IsQuick(SKCanvas canvas, SKRect rect, float radius) =>
        Sigma <= 0 || (Math.Min(rect.Width, rect.Height) > 2 * (radius + 3 * Sigma)
            && canvas.TotalMatrix is { SkewX: 0 } matrix && Math.Abs(Math.Abs(matrix.ScaleX) - matrix.ScaleY) < 0.01f);

    private PictureFile Keep(SKSize size, float radius)
    {
        if (Kept.Count > MostKept)
        {
            Kept.Clear();
        }

        return Kept.GetOrAdd((this, size, radius), static key =>
        {
            var (shadow, size, radius) = key;
            var rect = SKRect.Create(size);
            var reach = shadow.Reach(rect);
            return new PictureFile(reach.Size, canvas =>
            {
                using var edge = new SKPathBuilder();
                edge.AddRoundRect(rect, radius, radius);
                using var shape = edge.Detach();
                canvas.Translate(-reach.Left, -reach.Top);
                shadow.Draw(canvas, shape);
            });
        });
    }

    private void Apply(SKPaint paint, float opacity)
    {
        paint.IsAntialias = true;
        paint.In(Colour, opacity).MaskFilter = Blur;
    }
}
