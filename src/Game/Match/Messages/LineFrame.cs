namespace Game.Match.Messages;

/// <summary>A golden frame that shines outwards.</summary>
public sealed class LineFrame : Drawable
{
    public const float Radius = 34;

    private const float Room = 14;

    // Tiles stand a little lower than their slots.
    private const float TileSide = 8;

    // Wide and faint strokes over each other look like a glow, and cost less than a blur.
    private static readonly (float Width, byte Alpha)[] Strokes = [(56, 22), (42, 34), (28, 54), (13, 255)];

    private readonly SKPaint paint = new() { IsAntialias = true, Style = SKPaintStyle.Stroke };

    public LineFrame() => TakesHits = false;

    /// <summary>Lies around a line of any length.</summary>
    public void Cover(SceneObject line)
    {
        var (min, max) = line.Box.CanvasBounds();
        Box.Size = max - min + new Vector2(2 * Room, 2 * Room + TileSide);
        Box.CanvasPosition = (min + max) / 2 - new Vector2(0, TileSide / 2);
    }

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        using var inside = new SKRoundRect(rect, Radius);
        canvas.Save();
        canvas.ClipRoundRect(inside, SKClipOperation.Difference, antialias: true);
        foreach (var (width, alpha) in Strokes)
        {
            paint.StrokeWidth = width;
            canvas.DrawRoundRect(rect, Radius, Radius, paint.In(Colours.Claimable.WithAlpha(alpha), opacity));
        }

        canvas.Restore();
    }
}
