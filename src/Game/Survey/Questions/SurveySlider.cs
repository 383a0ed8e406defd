/*
 * Draws a scale of whole steps and lets the knob glide between them. Value, kept by SliderBase,
 * changes at once, while place follows it as an animated share of the line and is what Draw uses.
 * Initialize has to run before the slider is used, since it sets the range.
 */
namespace Global.PlayerSurvey;

/// <summary>A line of pieces; the knob jumps from joint to joint. Its box is as high as the knob.</summary>
public sealed class SurveySlider : SliderBase
{
    private const float Thick = 20;
    private const float Joint = 5;

    private readonly SKPaint paint = new() { IsAntialias = true };
    private readonly FilledPaint gold = new();
    private readonly Glide place;

    /// <summary>
    /// Made in the constructor because a field initializer can't refer to this.
    /// </summary>
    public SurveySlider() => place = new Glide(this);

    /// <summary>
    /// The same half height that Draw leaves free at both ends, so that the knob stays inside the
    /// box and under the pointer.
    /// </summary>
    protected override float Margin => Box.Height / 2;

    public void Initialize(SliderSize sliderSize)
    {
        (Least, Most, Step) = (0, (int)sliderSize - 1, 1);
        // Starts in the middle: a size of 5 gives steps 0 to 4 and a start at 2.
        Value = Most / 2;
        // Jump sets the knob without a glide, so it doesn't slide in when the page is built.
        place.Jump(Part);
    }

    public string GetValueString() => $"{(int)Value}";

    protected override void Moved() => place.To(Part, Motion.Hover, Ease.OutQuad);

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        var radius = rect.Height / 2;
        var line = new SKRect(rect.Left + radius, rect.MidY - Thick / 2, rect.Right - radius, rect.MidY + Thick / 2);
        var knob = line.Left + line.Width * place.Value;
        // There is one piece fewer than there are steps, as the knob rests at the joints and the
        // two ends.
        for (var i = 0; i < Most; i++)
        {
            // In a box of 650 by 56 the line is 594 long, so with Most at 4 a piece starts every
            // 148.5 and is 143.5 long, half of the joint being cut from each end.
            var piece = SKRect.Create(line.Left + (i * line.Width / Most) + Joint / 2, line.Top, line.Width / Most - Joint, Thick);
            // A piece turns gold once the knob has passed its middle, so the colour changes during
            // the glide.
            var fill = piece.MidX < knob ? gold.For(Colours.Gold, line, opacity) : paint.In(Colours.Unfilled, opacity);
            canvas.DrawRoundRect(piece, Thick / 2, Thick / 2, fill);
        }

        var disc = SKRect.Create(knob - radius, rect.Top, rect.Height, rect.Height);
        canvas.DrawCircle(knob, rect.MidY + 4, radius, paint.In(Colours.SideDarkBlue, opacity));
        canvas.DrawOval(disc, paint.In(Colours.DarkBlue, opacity));
        PictureFile.Of("own/blossom-sign").Draw(canvas, SKRect.Inflate(disc, -10, -10), paint.In(SKColors.White, opacity), tinted: true);
        if (HasKeyboard)
        {
            FocusRing.Draw(canvas, disc, radius, opacity, paint);
        }
    }
}
