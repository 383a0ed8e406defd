/// <summary>One star of a rating.</summary>
public sealed class RateGameStar : Clickable
{
    public required int StarRatingInt { get; init; }

    public required Picture Image { get; init; }

    /// <summary>
    /// Changes as soon as Show is called, even when the picture follows after a delay.
    /// </summary>
    public bool Activated { get; private set; }

    public void Show(bool isLit, float delay)
    {
        // Must be worked out before Activated is overwritten in the next statement.
        var lightsUp = isLit && !Activated;
        Activated = isLit;
        After(delay, () =>
        {
            // Reads the state when the delay is over, so a star that was put out meanwhile doesn't
            // light up late.
            Image.Name = Activated ? "own/rating-star-lit" : "own/rating-star-unlit";
            // A star that lights up shrinks from 1.25 to 1; others start at 1 and stay there.
            Image.Box.Scale = new(lightsUp ? 1.25f : 1);
            Image.Object.ScaleTo(1, Motion.PopupIn).With(Ease.OutBack);
        });
    }

    protected override void OnClick() => AudioManager.instance?.PlaySound("UIClickForward");

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        if (HasKeyboard)
        {
            using var paint = new SKPaint { IsAntialias = true };
            FocusRing.Draw(canvas, rect, Radii.ActionButton, opacity, paint);
        }
    }
}
