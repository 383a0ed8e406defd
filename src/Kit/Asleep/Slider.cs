/*
 * Draws a slider as a line, its filled part, dots, a shadow and a knob, while SliderBase supplies
 * Part, Step and the range. Moved sends the glide towards Part, and Draw reads the glide's present
 * value, so the knob slides to a new value instead of jumping. The order in Draw matters, as later
 * shapes cover earlier ones.
 */
namespace Game.Widgets;

/// <summary>A white knob on a line, with a dot for each step. Its box is as high as the knob.</summary>
public sealed class Slider : SliderBase
{
    private const float LineHeight = 14;
    private const float MostDots = 12;

    private readonly SKPaint paint = new() { IsAntialias = true };
    private readonly SKPaint shade = new();
    private readonly Glide place;

    public Slider() => place = new Glide(this);

    protected override float Margin => Box.Height / 2;

    protected override void Moved() => place.To(Part, Motion.Hover, Ease.OutQuad);

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        var radius = rect.Height / 2;
        // The knob's centre keeps one radius away from both ends, so the knob stays within the
        // box: at 300 wide and 40 high it runs from 20 to 280.
        var knob = rect.Left + radius + (rect.Width - 2 * radius) * place.Value;
        var line = new SKRect(rect.Left, rect.MidY - LineHeight / 2, rect.Right, rect.MidY + LineHeight / 2);
        canvas.DrawRoundRect(line, LineHeight / 2, LineHeight / 2, paint.In(Colours.SwitchOff, opacity));
        canvas.DrawRoundRect(
            line with { Right = knob }, LineHeight / 2, LineHeight / 2,
            paint.In(Interactable ? Colours.DarkBlue : Colours.TextSoft, opacity));
        DrawDots(canvas, rect, radius, opacity);
        Shadows.Pill.Draw(canvas, SKRect.Create(knob - radius, rect.Top, rect.Height, rect.Height), radius, opacity, shade);
        canvas.DrawCircle(knob, rect.MidY + 4, radius, paint.In(Colours.SideLight, opacity));
        canvas.DrawCircle(knob, rect.MidY, radius, paint.In(SKColors.White, opacity));
        if (HasKeyboard)
        {
            FocusRing.Draw(canvas, new SKRect(knob - radius, rect.Top, knob + radius, rect.Bottom + 4), radius, opacity, paint);
        }
    }

    private void DrawDots(SKCanvas canvas, SKRect rect, float radius, float opacity)
    {
        // A Step of 0 or less gives no dots. A range of 0 to 10 by 2.5 gives 4 steps and 5 dots,
        // as both ends get one; above 12 steps none are drawn.
        var steps = Step > 0 ? MathF.Round((Most - Least) / Step) : 0;
        for (var i = 0; i <= steps && steps is > 0 and <= MostDots; i++)
        {
            canvas.DrawCircle(rect.Left + radius + (rect.Width - 2 * radius) * i / steps, rect.MidY, 3, paint.In(SKColors.White, opacity));
        }
    }
}
