namespace Game.Social;

/// <summary>Lies over a portrait, and rings it when the pointer or the keyboard is there.</summary>
public sealed class ProfileButton : Clickable
{
    private const float Line = 4;

    private readonly SKPaint paint = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = Line };

    protected override void OnClick() => AudioManager.instance?.PlaySound("UIClickForward");

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        if (HasKeyboard || State is ClickState.Highlighted or ClickState.Pressed)
        {
            canvas.DrawCircle(
                rect.MidX, rect.MidY, (rect.Width + Line) / 2, paint.In(HasKeyboard ? Colours.DarkBlue : Colours.Claimable, opacity));
        }
    }
}
