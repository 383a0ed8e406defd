/*
 * Draws a bonus as a pill with a white rim and its mark in the middle, or nothing while there is
 * no bonus. The static Draw holds no state and works with the caller's paint, so other code can
 * draw the same mark without a BonusMark.
 */
namespace Game.Widgets;

/// <summary>Says what a bonus square does to the letter on it, 36 x 28 on a slot of 74.</summary>
public sealed class BonusMark : Drawable
{
    private readonly SKPaint paint = new() { IsAntialias = true };
    private Bonus? bonus;

    public BonusMark() => TakesHits = false;

    public Bonus? Bonus { get => bonus; set => Set(ref bonus, value); }

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        if (bonus != null)
        {
            Draw(canvas, rect, bonus, opacity, paint);
        }
    }

    internal static void Draw(SKCanvas canvas, SKRect rect, Bonus bonus, float opacity, SKPaint paint)
    {
        // All measures follow the height: at 28 a unit is 1 and the letters are 20 high, at 56
        // they are 40.
        var unit = rect.Height / 28;
        var radius = rect.Height / 2;
        canvas.DrawRoundRect(SKRect.Inflate(rect, 3 * unit, 3 * unit), radius + 3 * unit, radius + 3 * unit, With(SKColors.White));
        canvas.DrawRoundRect(rect, radius, radius, With(bonus.Fill));
        canvas.Write(bonus.Mark, 20 * unit, rect.MidX, rect.MidY + 6 * unit, SKTextAlign.Center, With(bonus.Text));

        // Recolours the one shared paint, so each call has to come right with its own drawing.
        SKPaint With(SKColor colour) => paint.In(colour, opacity);
    }
}
