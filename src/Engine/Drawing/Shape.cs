/*
 * Paints a shape back to front: outer shadow, fill, inner shadow, border. The layers share one
 * cached outline, which a subclass supplies through MakeOutline and which is remade for another
 * rectangle or after Reshape. Shadows and large gradient fills are costly, so they are kept as
 * pictures between draws. Each kept picture has to be dropped when something it was made from
 * changes, which the setters, Reshape, Outline and DrawInside share between them.
 */
using SkiaSharp;

namespace Engine;

/// <summary>A filled shape with an optional shadow and border.</summary>
public abstract class Shape : Drawable
{
    /// <summary>
    /// In square units of the rectangle: 400 by 250 just counts as large, 300 by 300 doesn't.
    /// </summary>
    private const float LargeArea = 100_000;

    private readonly FilledPaint inside = new();
    /// <summary>
    /// Apart from the fill's paint, because Draw turns this one into a stroke.
    /// </summary>
    private readonly FilledPaint edge = new();
    private readonly SKPaint shade = new();
    private ColumnPaint? column;
    private Fill fill = SKColors.White;
    private Shadow? shadow;
    private Fill? border;
    private float borderWidth;
    private SKPath? outline;
    private SKRect outlineRect;
    private PictureFile? keptShadow;
    private PictureFile? keptInside;
    private (Fill, SKRect) lastInside;
    private SKMatrix insidePlace;

    public Fill Fill { get => fill; set => Set(ref fill, value); }

    public Shadow? Shadow
    {
        get => shadow;
        set
        {
            Set(ref shadow, value);
            keptShadow = null;
        }
    }

    public Fill? Border { get => border; set => Set(ref border, value); }

    /// <summary>The border lies inside the shape.</summary>
    public float BorderWidth { get => borderWidth; set => Set(ref borderWidth, value); }

    protected internal override SKRect Reach(SKRect rect) => shadow?.With(rect) ?? rect;

    /// <summary>
    /// Tests the true edge, not the rectangle. Asking with another rectangle than the drawn one
    /// remakes the outline and drops the kept shadow.
    /// </summary>
    protected internal override bool Covers(SKRect rect, SKPoint point) => Outline(rect).Contains(point.X, point.Y);

    protected internal override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        if (shadow is { Inner: false })
        {
            DrawShadow(canvas, rect, shadow, opacity, shade);
        }

        DrawInside(canvas, rect, rect, opacity);
        if (shadow is { Inner: true })
        {
            DrawKeptShadow(canvas, rect, shadow, opacity);
        }

        if (border != null && borderWidth > 0)
        {
            var paint = edge.For(border, rect, opacity);
            paint.Style = SKPaintStyle.Stroke;
            DrawBorder(canvas, rect, borderWidth, paint);
        }
    }

    /// <summary>Beside the canvas a gradient goes on in its outermost colours.</summary>
    internal override void DrawGround(SKCanvas canvas, SKRect rect, SKRect view, float opacity) =>
        DrawInside(canvas, view, gradient: rect, opacity);

    /// <summary>The shape's edge in a rectangle; it is asked for again when the rectangle changes or after Reshape.</summary>
    protected abstract SKPath MakeOutline(SKRect rect);

    /// <summary>Stores a value that changes the shape's edge.</summary>
    protected void Reshape<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            outline?.Dispose();
            outline = null;
            // DrawInside compares only fill and rectangle, so it wouldn't notice a new edge by
            // itself.
            keptInside = null;
            Set(ref field, value);
        }
    }

    /// <summary>
    /// The path stays owned by the shape and is disposed at the next change, so callers must
    /// neither dispose it nor hold on to it.
    /// </summary>
    protected SKPath Outline(SKRect rect)
    {
        if (outline == null || outlineRect != rect)
        {
            outline?.Dispose();
            outline = MakeOutline(rect);
            outlineRect = rect;
            // The kept shadow draws from the path just disposed, so it has to go too.
            keptShadow = null;
        }

        return outline;
    }

    protected virtual void DrawInside(SKCanvas canvas, SKRect rect, SKPaint paint) => canvas.DrawPath(Outline(rect), paint);

    protected virtual void DrawBorder(SKCanvas canvas, SKRect rect, float width, SKPaint paint)
    {
        canvas.Save();
        canvas.ClipPath(Outline(rect), antialias: true);
        // The stroke is centred on the edge and the clip cuts off its outer half: a width of 3 is
        // stroked as 6, and 3 remain inside.
        paint.StrokeWidth = width * 2;
        canvas.DrawPath(Outline(rect), paint);
        canvas.Restore();
    }

    protected virtual void DrawShadow(SKCanvas canvas, SKRect rect, Shadow below, float opacity, SKPaint paint) =>
        DrawKeptShadow(canvas, rect, below, opacity);

    /// <summary>Skies lie behind everything that moves. Those without a quick way are kept as pixels while they stay as they are.</summary>
    /// <param name="gradient">Where the fill's gradient begins and ends.</param>
    private void DrawInside(SKCanvas canvas, SKRect rect, SKRect gradient, float opacity)
    {
        var isLarge = fill.IsGradient && rect.Width * rect.Height >= LargeArea;
        if (isLarge && fill.IsInRows && ColumnPaint.Suits(canvas))
        {
            column ??= new ColumnPaint();
            DrawInside(canvas, rect, column.For(canvas, fill, rect, gradient, opacity));
            return;
        }

        // Any border, even one without a width, keeps the fill from being stored.
        isLarge &= border == null;
        // The first draw of a fill and rectangle paints directly and only remembers them; the next
        // one with the same pair makes the picture. A fill that changes at each draw is therefore
        // never stored.
        if (!isLarge || (fill, rect) != lastInside)
        {
            DrawInside(canvas, rect, inside.For(fill, gradient, opacity));
            (lastInside, keptInside) = ((fill, rect), null);
            if (isLarge)
            {
                // Its edges land on whole pixels from then on, all of them at once.
                Object?.Redraw();
            }

            return;
        }

        keptInside ??= KeepInside(rect, gradient);
        DrawSharp(canvas, keptInside, rect, shade.In(SKColors.White, opacity), ref insidePlace);
    }

    private PictureFile KeepInside(SKRect rect, SKRect gradient) => new(rect.Size, canvas =>
    {
        canvas.Translate(-rect.Left, -rect.Top);
        // Full opacity here, as the current one is applied when the kept picture is drawn; fading
        // needs no new picture.
        DrawInside(canvas, rect, inside.For(fill, gradient, 1));
    });

    private void DrawKeptShadow(SKCanvas canvas, SKRect rect, Shadow kept, float opacity)
    {
        // Comes first, since it may clear keptShadow.
        var shape = Outline(rect);
        keptShadow ??= KeepShadow(kept, shape);
        DrawSharp(canvas, keptShadow, kept.Reach(shape.Bounds), shade.In(SKColors.White, opacity));
    }

    private static PictureFile KeepShadow(Shadow kept, SKPath shape)
    {
        // Must match the rectangle DrawKeptShadow draws into. Bounds of 100 by 50 at the origin
        // with Sigma 4 and Down 3 reach from -12, -9 to 112, 65, so the picture is 124 by 74 and
        // its content moves by 12, 9.
        var reach = kept.Reach(shape.Bounds);
        return new PictureFile(reach.Size, canvas =>
        {
            canvas.Translate(-reach.Left, -reach.Top);
            kept.Draw(canvas, shape);
        });
    }
}
