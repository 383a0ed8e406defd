namespace Game.Widgets;

/// <summary>Crosses out the one line of text that its object shows, as a price that no longer holds.</summary>
public sealed class StrikeThrough : Drawable
{
    private readonly SKPaint paint = new() { IsAntialias = true, StrokeWidth = 3, StrokeCap = SKStrokeCap.Round };

    public StrikeThrough() => TakesHits = false;

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        var text = Object.Get<Text>()!;
        foreach (var (from, to) in text.PlacesOf(0, text.Content.Length))
        {
            canvas.DrawLine(from.X, -from.Y, to.X, -to.Y, paint.In(text.Colour, opacity));
        }
    }
}
