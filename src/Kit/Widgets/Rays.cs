namespace Game.Widgets;

/// <summary>White rays out of the middle of its box, fainter towards its edge.</summary>
public sealed class Rays : Drawable
{
    private const float Width = 0.45f;

    private readonly FilledPaint paint = new();
    private SKPath? shape;
    private Fill fill = Fill.Round(
        (0, SKColors.White.WithAlpha(120)), (0.5f, SKColors.White.WithAlpha(46)), (1, SKColors.White.WithAlpha(30)));

    public Rays() => TakesHits = false;

    public int Count { get; init; } = 13;

    /// <summary>Those of a thing are seen where it is seen itself.</summary>
    protected override bool IsFree => Box.Width > Stage.Width;

    protected override SKRect Reach(SKRect rect)
    {
        var radius = Radius(rect) * Onward(rect);
        return new(rect.MidX - radius, rect.MidY - radius, rect.MidX + radius, rect.MidY + radius);
    }

    public Fill Fill { get => fill; set => Set(ref fill, value); }

    public static SceneObject Make(Box box) => new("Rays", box) { new Rays() };

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        var onward = Onward(rect);
        canvas.Save();
        canvas.Translate(rect.MidX, rect.MidY);
        canvas.Scale(Radius(rect) * onward);
        canvas.DrawPath(shape ??= MakeShape(), paint.For(fill, SKRect.Create(-1 / onward, -1 / onward, 2 / onward, 2 / onward), opacity));
        canvas.Restore();
    }

    private static float Radius(SKRect rect) => Math.Max(rect.Width, rect.Height) / 2;

    /// <summary>The rays of a whole scene go on beyond their box, however wide the window.</summary>
    private static float Onward(SKRect rect) => Radius(rect) > Stage.Height ? 3 : 1;

    private SKPath MakeShape()
    {
        using var path = new SKPathBuilder();
        for (var ray = 0; ray < Count; ray++)
        {
            var from = 360f / Count * ray;
            path.MoveTo(0, 0);
            path.ArcTo(SKRect.Create(-1, -1, 2, 2), from, 360f / Count * Width, false);
            path.Close();
        }

        return path.Detach();
    }
}
