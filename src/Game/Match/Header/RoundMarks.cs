/*
 * Draws a row of equally wide rounded marks, one for each round, with the first Filled of them in
 * Colour and the rest in the switched-off colour.
 */
namespace MatchMain;

/// <summary>A small mark for every round; those that were played are filled.</summary>
public sealed class RoundMarks : Drawable
{
    private const float Gap = 4;

    private readonly SKPaint paint = new() { IsAntialias = true };
    private int count = 5;
    private int filled;

    public RoundMarks() => TakesHits = false;

    public required SKColor Colour { get; init; }

    public int Count { get => count; set => Set(ref count, value); }

    public int Filled { get => filled; set => Set(ref filled, value); }

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        // A width of 116 with 5 marks leaves 100 after 4 gaps, so 20 a mark. Math.Max avoids a
        // division by zero when Count is 0.
        var width = (rect.Width - Gap * (count - 1)) / Math.Max(1, count);
        for (var i = 0; i < count; i++)
        {
            var mark = SKRect.Create(rect.Left + (width + Gap) * i, rect.Top, width, rect.Height);
            canvas.DrawRoundRect(mark, rect.Height / 2, rect.Height / 2, paint.In(i < filled ? Colour : Colours.SwitchOff, opacity));
        }
    }
}
