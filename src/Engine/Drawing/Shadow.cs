using System.Collections.Concurrent;
using SkiaSharp;

namespace Engine;

/// <summary>A blurred shadow below a shape, or inside its upper edge for things that lie sunk.</summary>
public sealed record Shadow(float Down, float Sigma, SKColor Colour, bool Inner = false)
{
    // Blurring is dear and shadows repeat, so each kind is blurred once and stretched between its corners.
    private static readonly ConcurrentDictionary<(Shadow, float Radius), SKImage> Blurred = new();

    internal void Draw(SKCanvas canvas, SKRect rect, float radius, float opacity, SKPaint paint)
    {
        radius = Math.Min(radius, Math.Min(rect.Width, rect.Height) / 2);
        if (Inner)
        {
            DrawInner(canvas, rect, radius, opacity);
            return;
        }

        var reach = Reach;
        var corner = (int)MathF.Ceiling(radius) + 2 * reach;
        var target = SKRect.Inflate(rect, reach, reach);
        target.Offset(0, Down);
        paint.Color = SKColors.White.WithAlpha((byte)(255 * Math.Clamp(opacity, 0, 1)));
        if (target.Width >= 2 * corner && target.Height >= 2 * corner)
        {
            var image = Blurred.GetOrAdd((this, radius), static key => key.Item1.Blur(key.Radius));
            canvas.DrawImageNinePatch(image, new SKRectI(corner, corner, corner + 1, corner + 1), target, SKFilterMode.Linear, paint);
        }
        else
        {
            DrawBlurred(canvas, rect, radius, opacity);
        }
    }

    private int Reach => (int)MathF.Ceiling(Sigma * 3);

    private void DrawBlurred(SKCanvas canvas, SKRect rect, float radius, float opacity)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Sigma);
        using var paint = new SKPaint { IsAntialias = true, MaskFilter = blur, Color = Faded(opacity) };
        rect.Offset(0, Down);
        canvas.DrawRoundRect(rect, radius, radius, paint);
    }

    private void DrawInner(SKCanvas canvas, SKRect rect, float radius, float opacity)
    {
        using var shape = new SKRoundRect(rect, radius);
        var hole = rect;
        hole.Offset(0, Down);
        using var ring = new SKPathBuilder();
        ring.AddRect(SKRect.Inflate(rect, 40, 40));
        ring.AddRoundRect(new SKRoundRect(hole, radius));
        ring.FillType = SKPathFillType.EvenOdd;
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Sigma);
        using var paint = new SKPaint { IsAntialias = true, MaskFilter = blur, Color = Faded(opacity) };
        canvas.Save();
        canvas.ClipRoundRect(shape, antialias: true);
        canvas.DrawPath(ring.Detach(), paint);
        canvas.Restore();
    }

    private SKColor Faded(float opacity) => Colour.WithAlpha((byte)(Colour.Alpha * Math.Clamp(opacity, 0, 1)));

    private SKImage Blur(float radius)
    {
        var reach = Reach;
        var corner = (int)MathF.Ceiling(radius) + 2 * reach;
        var side = 2 * corner + 1;
        using var surface = SKSurface.Create(new SKImageInfo(side, side));
        var flat = this with { Down = 0 };
        flat.DrawBlurred(surface.Canvas, SKRect.Create(reach, reach, side - 2 * reach, side - 2 * reach), radius, 1);
        return surface.Snapshot();
    }
}
