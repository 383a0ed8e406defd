/*
 * Fills the window with a round golden gradient, seen through a circle that grows with Opening.
 * The gradient is painted once into a picture and kept until the size changes, so a step of the
 * opening costs only a clip and a copy.
 */
namespace Game.Match.Messages;

/// <summary>Opens as a circle until it fills the window.</summary>
internal sealed class GoldenGround : Drawable
{
    /// <summary>In the middle of the canvas, 520 from its top.</summary>
    private static readonly SKPoint Centre = new(0, 520 - Stage.Height / 2);

    private static readonly Fill Gold = Fill.Round(
        (0, SKColor.Parse("#FFF6CF")), (0.2f, SKColor.Parse("#FFD35C")), (0.46f, SKColor.Parse("#FA9A4C")),
        (0.72f, SKColor.Parse("#E0609C")), (1, Colours.Purple));

    /// <summary>
    /// Ends in its own colour at alpha 0, so it fades into the gold beneath without a tint.
    /// </summary>
    private static readonly Fill Glow = Fill.Round((0, SKColor.Parse("#F2FFFBEA")), (1, SKColor.Parse("#00FFFBEA")));

    private readonly SKPaint paint = new();
    private PictureFile? kept;
    private float opening;

    public GoldenGround() => TakesHits = false;

    /// <summary>0 is closed, 1 fully open.</summary>
    public float Opening { get => opening; set => Set(ref opening, value); }

    protected override bool IsGround => true;

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        if (opening <= 0 || opacity <= 0)
        {
            return;
        }

        // True on the first draw too, as null differs from any size.
        if (kept?.Size != rect.Size)
        {
            kept = new PictureFile(rect.Size, painter => Paint(painter, rect));
        }

        canvas.Save();
        if (opening < 1)
        {
            // In a window of 800 by 1400 with the centre 150 off the middle, an opening of 0.5
            // gives 0.5 * (700 + 150) * 1.2 = 510. At 1 there is no clip, so the corners are
            // filled whatever the radius.
            using var circle = new SKRoundRect(Around(opening * (Math.Max(rect.Width, rect.Height) / 2 + Math.Abs(Centre.Y)) * 1.2f));
            circle.SetOval(circle.Rect);
            canvas.ClipRoundRect(circle, antialias: true);
        }

        DrawSharp(canvas, kept, rect, paint.In(SKColors.White, opacity));
        canvas.Restore();
    }

    private static void Paint(SKCanvas canvas, SKRect rect)
    {
        using var brush = new SKPaint { IsDither = true };
        // The picture starts at its upper left corner, while rect and Centre count from the middle
        // of the canvas.
        canvas.Translate(-rect.Left, -rect.Top);
        Gold.Apply(brush, Around(1240));
        canvas.DrawRect(rect, brush);
        Glow.Apply(brush, Around(460));
        canvas.DrawRect(rect, brush);
    }

    private static SKRect Around(float radius) => SKRect.Inflate(new SKRect(Centre.X, Centre.Y, Centre.X, Centre.Y), radius, radius);
}
