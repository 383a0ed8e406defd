namespace Game.Match.Messages;

/// <summary>A golden frame that shines outwards.</summary>
public sealed class LineFrame : Drawable
{
    public const float Radius = 34;

    // Wide and faint strokes over each other look like a glow, and cost less than a blur.
    private static readonly (float Width, byte Alpha)[] Strokes = [(56, 22), (42, 34), (28, 54), (13, 255)];

    private readonly SKPaint paint = new() { IsAntialias = true, Style = SKPaintStyle.Stroke };

    public LineFrame() => TakesHits = false;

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
