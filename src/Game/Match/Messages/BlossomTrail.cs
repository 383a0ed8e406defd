/*
 * Draws six blossoms that follow one curve, each a little behind the one before. Fly sets the
 * curve and starts a tween that moves passed on and asks for a redraw; Reach and Draw work out
 * each blossom's place from passed alone. Once the tween is done or stopped, nothing is drawn.
 */
namespace MatchMain;

/// <summary>A few golden blossoms that fly after each other from one place of the canvas to another.</summary>
public sealed class BlossomTrail : Drawable
{
    private const float Lag = 0.11f;

    private static readonly float[] Sizes = [19, 13, 17, 11, 14, 9];

    private readonly SKPaint paint = new() { IsAntialias = true };
    private Vector2 from;
    private Vector2 bend;
    private Vector2 to;
    private float passed;
    private Tween? flight;

    public BlossomTrail() => TakesHits = false;

    /// <summary>Calls back when the first one arrives.</summary>
    public void Fly(Vector2 start, Vector2 end, float seconds, Action arrived)
    {
        // Ends an earlier flight before its values are replaced. If that one's first blossom was
        // still under way, its callback is never made.
        Stop();
        (from, to, passed) = (start, end, 0);

        // Up first, then across.
        var way = end - start;
        // For a way of (200, 400) the bend lies at (30, 330) from the start. Halfway along, a
        // blossom is then at (65, 265): a third of the way across, but two thirds up.
        bend = start + new Vector2(way.X * 0.15f, way.Y * 0.75f + 30);
        var hasArrived = false;
        // Counted in single flights: 1 + 0.11 * 5 = 1.55, when the last blossom arrives.
        // Stretching the time by the same factor keeps each flight at the given seconds.
        var whole = 1 + Lag * (Sizes.Length - 1);
        flight = Object.Count(0, whole, seconds * whole, at =>
        {
            passed = at;
            Object.Redraw();
            // The count runs on to 1.55 for the later blossoms, so the flag keeps the callback to
            // one.
            if (at >= 1 && !hasArrived)
            {
                hasArrived = true;
                arrived();
            }
        });
    }

    public void Stop()
    {
        flight?.Stop();
        flight = null;
        Object.Redraw();
    }

    protected override SKRect Reach(SKRect rect)
    {
        var reach = SKRect.Empty;
        for (var i = 0; i < Sizes.Length && flight is { IsDone: false }; i++)
        {
            var place = PlaceAt(Ease.InOutSine.At(Math.Clamp(passed - Lag * i, 0, 1)));
            var around = SKRect.Inflate(new(place.X, -place.Y, place.X, -place.Y), 2 * Sizes[i], 2 * Sizes[i]);
            // A union with the empty rectangle would stretch the reach to the origin.
            reach = reach.IsEmpty ? around : SKRect.Union(reach, around);
        }

        return reach;
    }

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        if (flight is not { IsDone: false })
        {
            return;
        }

        // Backwards, so that the leading blossom is drawn last and lies on top.
        for (var i = Sizes.Length - 1; i >= 0; i--)
        {
            var part = passed - Lag * i;
            // Hides those that wait or have arrived. At 1.05 the first is gone, while the second
            // is at 0.94.
            if (part is > 0 and < 1)
            {
                DrawBlossom(canvas, PlaceAt(Ease.InOutSine.At(part)), Sizes[i], 200 * part + 40 * i, opacity);
            }
        }
    }

    private Vector2 PlaceAt(float part)
    {
        var rest = 1 - part;
        return rest * rest * from + 2 * rest * part * bend + part * part * to;
    }

    private void DrawBlossom(SKCanvas canvas, Vector2 place, float radius, float angle, float opacity)
    {
        canvas.Save();
        canvas.Translate(place.X, -place.Y);
        canvas.RotateDegrees(angle);
        canvas.Scale(radius / BlossomShape.Radius);
        paint.Style = SKPaintStyle.StrokeAndFill;
        paint.StrokeWidth = 36;
        canvas.DrawPath(BlossomShape.Whole, paint.In(SKColors.White, opacity));
        paint.Style = SKPaintStyle.Fill;
        canvas.DrawPath(BlossomShape.Whole, paint.In(Colours.Amber, opacity));
        canvas.DrawCircle(0, 0, 28, paint.In(SKColors.White, opacity));
        canvas.Restore();
    }
}
