/*
 * Joins a pill and a curved tail into one outline; the tail rises 20 above the rectangle, so Reach
 * grows by as much.
 */
namespace MatchMain;

/// <summary>A round speech bubble whose tail points up at the opponent's face.</summary>
public sealed class Bubble : Shape
{
    private const float Tail = 20;
    private const float FaceFromRight = 140;

    protected override SKRect Reach(SKRect rect) => base.Reach(rect with { Top = rect.Top - Tail });

    protected override SKPath MakeOutline(SKRect rect)
    {
        using var body = new SKPathBuilder();
        body.AddRoundRect(rect, rect.Height / 2, rect.Height / 2);
        using var tail = new SKPathBuilder();
        // The tip is 140 from the right edge, but in a narrow bubble it stays past the left
        // rounding: 300 by 60 gives max(36, 160) = 160.
        var left = Math.Max(rect.Left + rect.Height * 0.6f, rect.Right - FaceFromRight);
        tail.MoveTo(left, rect.Top - Tail);
        tail.QuadTo(left + 34, rect.Top - Tail + 2, left + 42, rect.Top + 8);
        tail.LineTo(left + 14, rect.Top + 8);
        tail.QuadTo(left + 14, rect.Top - 8, left, rect.Top - Tail);
        tail.Close();
        using var round = body.Detach();
        using var tip = tail.Detach();
        return round.Op(tip, SKPathOp.Union);
    }
}
