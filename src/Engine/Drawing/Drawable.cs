using SkiaSharp;

namespace Engine;

/// <summary>A component that can be seen. It fills its object's rectangle and lies below the object's children.</summary>
public abstract class Drawable : SceneComponent
{
    private const float PixelsOfAGlide = 3;

    // The largest shadow in the house, for whoever doesn't know better.
    private const float Beyond = 120;

    private SKMatrix lastPlace;

    /// <summary>Off: pointers go through it to what lies below.</summary>
    public bool TakesHits { get; set; } = true;

    /// <summary>It threw when it was painted, and is left out since.</summary>
    internal bool HasFailed { get; set; }

    /// <summary>
    /// All that it may paint on, shadow included. Where none of that is seen, or has changed, it isn't painted.
    /// </summary>
    protected internal virtual SKRect Reach(SKRect rect) => SKRect.Inflate(rect, Beyond, Beyond);

    /// <summary>Off for what only takes pointers.</summary>
    internal bool Paints => Hooks.Of(this).Draw;

    /// <summary>Nothing shows through anywhere in its rectangle.</summary>
    internal virtual bool IsSolid => false;

    /// <summary>Where it covers the whole canvas, it fills the whole window.</summary>
    protected internal virtual bool IsGround => false;

    /// <summary>It is seen wherever it goes, also beside the canvas: light and confetti.</summary>
    protected internal virtual bool IsFree => false;

    /// <summary>
    /// Paints into the rectangle; y points down here. Multiply all colours by the opacity. What only takes pointers
    /// paints nothing.
    /// </summary>
    protected internal virtual void Draw(SKCanvas canvas, SKRect rect, float opacity) { }

    /// <summary>Paints a ground that has its place on the canvas, and goes on over all that the window shows.</summary>
    internal virtual void DrawGround(SKCanvas canvas, SKRect rect, SKRect view, float opacity) => Draw(canvas, view, opacity);

    /// <summary>Whether a point in the painter's coordinates hits what is painted.</summary>
    protected internal virtual bool Covers(SKRect rect, SKPoint point) => rect.Contains(point);

    /// <summary>
    /// Draws a picture sharply where it stands still. One that moved is drawn once more when it has come to rest.
    /// </summary>
    protected void DrawSharp(SKCanvas canvas, PictureFile picture, SKRect rect, SKPaint paint) =>
        DrawSharp(canvas, picture, rect, paint, ref lastPlace);

    /// <summary>For one of several pictures: each remembers where it was drawn before.</summary>
    private protected void DrawSharp(SKCanvas canvas, PictureFile picture, SKRect rect, SKPaint paint, ref SKMatrix last)
    {
        var place = canvas.TotalMatrix;
        var isStill = place == last || last == default || Glides(last, place);
        last = place;
        if (!picture.DrawAt(canvas, rect, paint, isStill))
        {
            Object?.Redraw();
        }
    }

    /// <summary>Of something upright that scrolls by, nobody sees that it lands on whole pixels, which is far quicker to paint.</summary>
    private static bool Glides(in SKMatrix last, in SKMatrix now) =>
        now.SkewX == 0 && last with { TransX = now.TransX, TransY = now.TransY } == now
        && Math.Abs(now.TransX - last.TransX) + Math.Abs(now.TransY - last.TransY) > PixelsOfAGlide;
}

/// <summary>Takes pointers in its whole rectangle without being seen.</summary>
public sealed class HitArea : Drawable;

/// <summary>Cuts the object and its children to its rectangle.</summary>
public sealed class Mask : SceneComponent
{
    private float radius;

    public float Radius { get => radius; set => Set(ref radius, value); }
}
