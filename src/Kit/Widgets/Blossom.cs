namespace Game.Widgets;

/// <summary>Our sign, as wide as its box: level badge, multiplier, discount, decoration.</summary>
public sealed class Blossom : Drawable
{
    private readonly SKPaint paint = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
    private SKColor colour = Colours.Purple;
    private SKColor? side;
    private float sideHeight;
    private SKColor? centre;
    private SKColor? border;
    private float borderWidth;

    public SKColor Colour { get => colour; set => Set(ref colour, value); }

    /// <summary>The same shape again below it, where the blossom stands as a thing.</summary>
    public SKColor? Side { get => side; set => Set(ref side, value); }

    public float SideHeight { get => sideHeight; set => Set(ref sideHeight, value); }

    /// <summary>The dot in the middle of a flower.</summary>
    public SKColor? Centre { get => centre; set => Set(ref centre, value); }

    public SKColor? Border { get => border; set => Set(ref border, value); }

    /// <summary>Lies outside the shape.</summary>
    public float BorderWidth { get => borderWidth; set => Set(ref borderWidth, value); }

    /// <summary>Belongs to a ground, and so is whole beside the canvas too.</summary>
    public bool Decorates { get; init; }

    /// <summary>A pale one that decorates a ground.</summary>
    public static SceneObject Cloud((float X, float Y, float Radius) place, byte alpha) =>
        new("Cloud", Box.Around(new(place.X, place.Y), 2 * place.Radius))
        {
            new Blossom { Colour = SKColors.White.WithAlpha(alpha), Decorates = true, TakesHits = false },
        };

    protected override bool IsFree => Decorates;

    protected override SKRect Reach(SKRect rect) => SKRect.Inflate(rect, borderWidth, sideHeight + borderWidth);

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        var scale = Math.Min(rect.Width, rect.Height) / 2 / BlossomShape.Radius;
        canvas.Save();
        canvas.Translate(rect.MidX, rect.MidY);
        canvas.Scale(scale);
        if (border is { } line && borderWidth > 0)
        {
            paint.Style = SKPaintStyle.StrokeAndFill;
            paint.StrokeWidth = 2 * borderWidth / scale;
            Paint(canvas, line, 0);
            Paint(canvas, line, sideHeight / scale);
            paint.Style = SKPaintStyle.Fill;
        }

        if (side is { } lower)
        {
            Paint(canvas, lower, sideHeight / scale);
        }

        Paint(canvas, colour, 0);
        if (centre is { } dot)
        {
            canvas.DrawCircle(0, 0, 26, paint.In(dot, opacity));
        }

        canvas.Restore();

        void Paint(SKCanvas target, SKColor fill, float down)
        {
            target.Translate(0, down);
            target.DrawPath(BlossomShape.Whole, paint.In(fill, opacity));
            target.Translate(0, -down);
        }
    }
}
