/*
 * Draws a disc, an unfilled ring on it and an arc for the amount on top. Jump and GrowTo clamp to
 * 0 to 1 and hand the target to a Glide; Amount tells that target, while Draw uses the value of
 * the moment.
 */
namespace MatchMain;

/// <summary>A ring that closes, with round ends.</summary>
public sealed class ChestGauge : Drawable
{
    private const float Thickness = 9;
    private const float Seconds = 0.5f;

    private readonly SKPaint paint = new() { IsAntialias = true };
    private readonly SKPaint line = new()
    {
        IsAntialias = true,
        Style = SKPaintStyle.Stroke,
        StrokeWidth = Thickness,
        StrokeCap = SKStrokeCap.Round,
    };

    private readonly Glide amount;

    public ChestGauge()
    {
        TakesHits = false;
        amount = new Glide(this);
    }

    public SKColor Inside { get; set => Set(ref field, value); } = SKColors.White;

    public SKColor Colour { get; set => Set(ref field, value); } = Colours.Amber;

    /// <summary>0 to 1.</summary>
    public float Amount => amount.Target;

    public void Jump(float to) => amount.Jump(Math.Clamp(to, 0, 1));

    public void GrowTo(float to) => amount.To(Math.Clamp(to, 0, 1), Seconds, Ease.OutQuart);

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        canvas.DrawOval(rect, paint.In(Inside, opacity));
        // A stroke is centred on its path, so the ring moves in by half its thickness, 4.5, to
        // stay inside the rectangle.
        var ring = SKRect.Inflate(rect, -Thickness / 2, -Thickness / 2);
        canvas.DrawOval(ring, line.In(Colours.Unfilled, opacity));
        // With round caps, even an empty arc could leave a dot, so none is drawn at 0.
        if (amount.Value > 0)
        {
            // Starts at the top and runs clockwise: 0.25 sweeps 90 degrees. The cap keeps a full
            // ring just below 360.
            canvas.DrawArc(ring, -90, 360 * Math.Min(amount.Value, 0.9999f), false, line.In(Colour, opacity));
        }
    }
}
