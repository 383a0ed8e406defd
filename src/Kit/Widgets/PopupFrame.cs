/*
 * Draws a popup's white panel and shadow, and animates its coming and going. The close button's
 * object is made in the constructor, so HasClose can be set before Wake attaches it. Appear and
 * Leave both drive scale and opacity, and report through their callback.
 */
namespace Game.Widgets;

/// <summary>The white panel of a popup, usually 640 wide, with a close button over its upper right corner.</summary>
public sealed class PopupFrame : Drawable
{
    private readonly SKPaint paint = new() { IsAntialias = true };
    private readonly SKPaint shade = new();
    private readonly SceneObject closeObject;

    public PopupFrame()
    {
        Close = new Button
        {
            Icon = "signs/x-bold",
            IconSize = 36,
            Side = 6,
            Shadow = Shadows.Toast,
            Sound = "UIClickBackward",
        };
        closeObject = new SceneObject("Close", Box.Pinned(new(1), offset: new(-20, -16), size: new(76)))
        {
            // Keeps a layout on the popup from giving the button a place among the content.
            new LayoutPart { IsIgnored = true },
            Close,
        };
    }

    public Button Close { get; }

    public bool HasClose { get => closeObject.Active; set => closeObject.Active = value; }

    /// <summary>Grows in with a little overshoot.</summary>
    public void Appear(Action? done = null)
    {
        // Stops a Leave still under way, which would otherwise pull at the same scale and opacity.
        Stage.Tweens.StopAll(Object);
        Object.Box.Scale = new(0.8f);
        Object.Opacity = 0;
        Object.FadeTo(1, Motion.PopupIn / 2);
        // The callback hangs on the scaling, as the fade is over in half the time.
        Object.ScaleTo(1, Motion.PopupIn).With(Ease.OutBack).Then(() => done?.Invoke());
    }

    public void Leave(Action? done = null)
    {
        Stage.Tweens.StopAll(Object);
        Object.FadeTo(0, Motion.PopupOut).With(Ease.InCubic);
        // Only shrinks and fades; hiding or removing the object is left to the callback.
        Object.ScaleTo(0.9f, Motion.PopupOut).With(Ease.InCubic).Then(() => done?.Invoke());
    }

    protected override void Wake() => Object.Add(closeObject);

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        Shadows.Popup.Draw(canvas, rect, Radii.Popup, opacity, shade);
        canvas.DrawRoundRect(rect, Radii.Popup, Radii.Popup, paint.In(SKColors.White, opacity));
    }
}
