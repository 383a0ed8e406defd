using SkiaSharp;

namespace Engine;

/// <summary>
/// What a window shows beside the canvas. Whatever covers the whole canvas is a ground, and goes on to the window's
/// edges; all else fades away just beyond the canvas.
/// </summary>
internal sealed class Surroundings
{
    public static readonly SKRect Canvas = SKRect.Create(-Stage.Width / 2, -Stage.Height / 2, Stage.Width, Stage.Height);

    private const float Fading = 80;

    // Whole pixels make a window a little wider than the canvas that it was opened for.
    private const float Rounding = 2;

    // Smoothed edges reach a little farther than a thing says.
    private const float Softness = 3;

    private readonly SKPaint layer = new();
    private readonly SKPaint across = Edges(SKRect.Inflate(Canvas, Fading, 0));
    private readonly SKPaint down = Edges(SKRect.Inflate(Canvas, 0, Fading));

    /// <summary>All that the window shows.</summary>
    public SKRect View { get; set; } = Canvas;

    public bool IsEmpty => View.Width < Stage.Width + Rounding && View.Height < Stage.Height + Rounding;

    public static bool IsGround(Drawable drawable, SKRect rect, in SKMatrix place) =>
        drawable.IsGround
        && Math.Abs(rect.Width - Stage.Width) < Rounding && Math.Abs(rect.Height - Stage.Height) < Rounding
        && place is { ScaleX: 1, ScaleY: 1, SkewX: 0, SkewY: 0, Persp0: 0, Persp1: 0 };

    /// <summary>What is as wide or as high as the canvas cuts nothing off there.</summary>
    public static SKRect Widened(SKRect mask)
    {
        var sideways = mask.Width > Stage.Width - Rounding ? Stage.Width * 4 : 0;
        return SKRect.Inflate(mask, sideways, mask.Height > Stage.Height - Rounding ? Stage.Height * 4 : 0);
    }

    /// <summary>A ground stays where it is, and fades as far as its page has slid away.</summary>
    public void DrawGround(SKCanvas canvas, in SKMatrix window, in SKMatrix place, Drawable ground, SKRect rect, float opacity)
    {
        var middle = place.MapPoint(rect.MidX, rect.MidY);
        if (ground.IsFree && middle.Y > 0)
        {
            // Its list is pulled down, which bares nothing above it.
            canvas.Translate(0, -middle.Y);
            middle.Y = 0;
        }

        if (!IsEmpty)
        {
            // One that belongs to a list moves up and down with it.
            var scrolled = ground.IsFree ? middle.Y : 0;
            canvas.SetMatrix(window);
            canvas.Translate(0, scrolled);
            var away = Math.Max(Math.Abs(middle.X) / Stage.Width, Math.Abs(middle.Y - scrolled) / Stage.Height);
            ground.DrawGround(canvas, Canvas, View, opacity * Presence(away));
            return;
        }

        var view = View;
        view.Offset(rect.MidX, rect.MidY);
        ground.DrawGround(canvas, rect, view, opacity);
    }

    /// <summary>Light, confetti and hills that go on beside the canvas fade with their page like its ground, and hills stay where they are.</summary>
    public void DrawFree(SKCanvas canvas, Drawable free, SKRect rect, float opacity)
    {
        var aside = IsEmpty ? 0 : Aside(free.Object);
        if (aside == 0)
        {
            free.Draw(canvas, rect, opacity);
            return;
        }

        canvas.Save();
        if (Math.Abs(rect.Width - Stage.Width) < Rounding)
        {
            canvas.Translate(-aside, 0);
        }

        free.Draw(canvas, rect, opacity * Presence(aside / Stage.Width));
        canvas.Restore();
    }

    /// <summary>Whether things that fade are still seen there.</summary>
    public static bool IsSeen(SKPoint point) => SKRect.Inflate(Canvas, Fading, Fading).Contains(point);

    /// <summary>Whether a part of it would be seen beside the canvas.</summary>
    public bool Shows(SKRect rect, in SKMatrix place)
    {
        if (IsEmpty)
        {
            return false;
        }

        var seen = SKRect.Intersect(place.MapRect(rect), View);
        return !seen.IsEmpty && !SKRect.Inflate(Canvas, 1, 1).Contains(seen);
    }

    /// <summary>Only what is seen of a thing gets a layer: one of the whole canvas takes longer than most things themselves.</summary>
    public void DrawFading(SKCanvas canvas, in SKMatrix window, in SKMatrix place, Drawable thing, SKRect rect, float opacity)
    {
        var matrix = canvas.TotalMatrix;
        var faded = SKRect.Inflate(Canvas, Fading, Fading);
        canvas.Save();
        canvas.SetMatrix(window);
        canvas.ClipRect(SKRect.Intersect(faded, SKRect.Inflate(place.MapRect(thing.Reach(rect)), Softness, Softness)));
        if (!canvas.IsClipEmpty)
        {
            canvas.SaveLayer(layer);
            canvas.SetMatrix(matrix);
            thing.Draw(canvas, rect, opacity);
            canvas.SetMatrix(window);
            if (View.Width > Stage.Width + Rounding)
            {
                canvas.DrawRect(faded with { Right = Canvas.Left }, across);
                canvas.DrawRect(faded with { Left = Canvas.Right }, across);
            }
            else
            {
                canvas.DrawRect(faded with { Bottom = Canvas.Top }, down);
                canvas.DrawRect(faded with { Top = Canvas.Bottom }, down);
            }

            canvas.Restore();
        }

        canvas.Restore();
    }

    private static float Presence(float away) => 1 - Math.Min(1, away * away);

    /// <summary>How far the page of a thing has slid to the side.</summary>
    private static float Aside(SceneObject thing)
    {
        for (var page = thing; page != null; page = page.Parent)
        {
            if (Math.Abs(page.Box.Width - Stage.Width) < Rounding && Math.Abs(page.Box.Height - Stage.Height) < Rounding)
            {
                return page.Box.CanvasMiddle.X;
            }
        }

        return 0;
    }

    private static SKPaint Edges(SKRect room)
    {
        var isAcross = room.Width > Stage.Width;
        var (end, part) = isAcross ? (new SKPoint(room.Right, 0), Fading / room.Width) : (new SKPoint(0, room.Bottom), Fading / room.Height);
        var start = isAcross ? new SKPoint(room.Left, 0) : new SKPoint(0, room.Top);
        SKColor[] colours = [SKColors.Transparent, SKColors.Black, SKColors.Black, SKColors.Transparent];
        return new SKPaint
        {
            BlendMode = SKBlendMode.DstIn,
            Shader = SKShader.CreateLinearGradient(start, end, colours, [0, part, 1 - part, 1], SKShaderTileMode.Clamp),
        };
    }
}
