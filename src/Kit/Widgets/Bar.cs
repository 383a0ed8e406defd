/*
 * Draws a pill-shaped ground with its shadow and, inset on it, a fill as long as the current
 * value. Value starts a glide to its new target and Jump skips the glide; both clamp to 0 to 1.
 * Draw takes the glide's present value, while the Value getter gives its target.
 */
namespace Game.Widgets;

/// <summary>How far something has come, with words in its middle.</summary>
public sealed class Bar : Widget
{
    private const float Inset = 5;

    private readonly FilledPaint ground = new();
    private readonly FilledPaint filled = new();
    private readonly SKPaint shade = new();
    private readonly Text label = new() { Font = Fonts.Chip };
    private readonly Glide value;
    private Fill fill = Colours.Gold;
    private Fill back = SKColors.White;
    private Shadow? shadow = Shadows.Pill;

    public Bar()
    {
        // The glide needs this bar, which a field initializer can't pass.
        value = new Glide(this);
        Parts.Add(label);
    }

    /// <summary>From 0 to 1; a new value grows or shrinks into its place.</summary>
    public float Value { get => value.Target; set => this.value.To(Math.Clamp(value, 0, 1), Motion.Fill, Ease.OutQuart); }

    public Text Text => label;

    public string Label { get => label.Content; set => label.Content = value; }

    public Fill Fill { get => fill; set => Set(ref fill, value); }

    public Fill Back { get => back; set => Set(ref back, value); }

    public Shadow? Shadow { get => shadow; set => Set(ref shadow, value); }

    /// <summary>Shows a value at once.</summary>
    public void Jump(float to) => value.Jump(Math.Clamp(to, 0, 1));

    protected override SKRect Reach(SKRect rect) => shadow?.With(rect) ?? rect;

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        var radius = rect.Height / 2;
        shadow?.Draw(canvas, rect, radius, opacity, shade);
        canvas.DrawRoundRect(rect, radius, radius, ground.For(back, rect, opacity));
        if (value.Value <= 0)
        {
            return;
        }

        var inside = SKRect.Inflate(rect, -Inset, -Inset);
        radius = inside.Height / 2;
        // With an inner width of 200, a value of 0.25 fills 50.
        var part = inside with { Right = inside.Left + inside.Width * value.Value };

        // A short rest is a slice of the round end, not a bent pill.
        using var shape = new SKRoundRect(inside, radius);
        canvas.Save();
        // Cuts off what the next call draws beyond the left end; Restore lifts the clip again.
        canvas.ClipRoundRect(shape, antialias: true);
        // The shape is at least as wide as it is high. With an inner height of 20 and a filled
        // width of 10, it begins 10 left of the inner pill and the clip hides that half. The paint
        // is made for the whole inner pill, so it doesn't depend on the value.
        canvas.DrawRoundRect(
            part with { Left = Math.Min(part.Left, part.Right - 2 * radius) }, radius, radius,
            filled.For(fill, inside, opacity));
        canvas.Restore();
    }
}
