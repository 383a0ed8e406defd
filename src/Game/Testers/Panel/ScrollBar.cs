/*
 * Draws a thumb for the place and share of a ScrollView that is in sight, and turns pulls on it
 * into scrolling. It keeps no position of its own: Draw and Dragged both work from the view's
 * Scrolled, Range and height, so the thumb also follows scrolling done elsewhere.
 */
namespace Game.Testers;

/// <summary>Shows which part of a long list is seen, and can be pulled.</summary>
internal sealed class ScrollBar(ScrollView view) : Drawable, ITakesDrag
{
    private const float Shortest = 48;

    private readonly SKPaint paint = new() { IsAntialias = true, Color = SKColor.Parse("#8FA9C4") };

    /// <summary>
    /// Position and range are both watched, as the thumb moves with the one and changes its length
    /// with the other.
    /// </summary>
    private (Vector2 Scrolled, Vector2 Range) shown;

    /// <summary>
    /// Range.Y is how far the content exceeds the view. With bar and view at 400 and a range of
    /// 1200, the thumb is 400 * 400 / 1600 = 100 long; a range of 7600 would give 20, which is
    /// raised to 48.
    /// </summary>
    private float Length => Math.Max(Shortest, Box.Height * view.Box.Height / (view.Box.Height + view.Range.Y));

    /// <summary>Along the right edge of its parent.</summary>
    public static SceneObject Beside(ScrollView view) =>
        new("ScrollBar", new Box { AnchorMin = new(1, 0), AnchorMax = new(1, 1), Offset = new(-7, 0), ExtraSize = new(14, -20) })
        {
            new ScrollBar(view),
        };

    void ITakesDrag.Dragged(Pointer pointer)
    {
        // Scales the pull by content per free length of bar: with a range of 1200 and 400 - 100 =
        // 300 free, a Moved.Y of -30 scrolls 120 further. The floor of 1 prevents a division by
        // zero when the thumb fills the bar.
        var down = -pointer.Moved.Y * view.Range.Y / Math.Max(1, Box.Height - Length);
        view.StopMoving();
        view.Scrolled = Vector2.Clamp(view.Scrolled + new Vector2(0, down), Vector2.Zero, view.Range);
    }

    protected override void LateFrame() => Set(ref shown, (view.Scrolled, view.Range));

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        if (view.Range.Y > 0)
        {
            // The clamp keeps the thumb on the bar if the view is pulled past either end.
            var top = rect.Top + (rect.Height - Length) * Math.Clamp(1 - view.NormalisedPosition.Y, 0, 1);
            canvas.DrawRoundRect(SKRect.Create(rect.MidX - 3, top, 7, Length), 4, 4, paint);
        }
    }
}
