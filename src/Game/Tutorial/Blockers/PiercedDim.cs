/*
 * Darkens the screen but leaves an opening at the highlight's window. While that window is off,
 * Draw fills the whole rectangle; otherwise it draws the dim round the opening and then a fainter
 * one inside, by the window's opacity.
 */
namespace Game.Tutorial;

/// <summary>The usual dim with a window in it. It only darkens: the blockers take the pointer.</summary>
internal sealed class PiercedDim : Drawable
{
    private readonly SKPaint paint = new() { IsAntialias = true };
    private readonly SKRoundRect whole = new();
    private readonly SKRoundRect opening = new();
    private (bool, float, (Vector2, Vector2)) shown;

    public PiercedDim() => TakesHits = false;

    public required ScreenHighlightItem Highlight { get; init; }

    /// <summary>The window is as clear as this object is opaque.</summary>
    private SceneObject Window => Highlight.Window;

    protected override bool IsGround => true;

    protected override void LateFrame() => Set(ref shown, (Window.ActiveInScene, Window.Opacity, Window.Box.CanvasBounds()));

    protected override void Draw(SKCanvas canvas, SKRect rect, float opacity)
    {
        if (!Window.ActiveInScene)
        {
            canvas.DrawRect(rect, paint.In(Colours.Dim, opacity));
            return;
        }

        var (min, max) = Window.Box.CanvasBounds();
        // Reaches a screen beyond the rectangle, so that only the opening's edge shows; the clip
        // below cuts off the rest.
        whole.SetRect(SKRect.Inflate(rect, Stage.Width, Stage.Height));
        // The canvas bounds count upwards and Skia downwards: y from 100 to 300 becomes -300 to
        // -100.
        opening.SetRect(new SKRect(min.X, -max.Y, max.X, -min.Y), Highlight.Radius, Highlight.Radius);
        canvas.Save();
        canvas.ClipRect(rect);
        canvas.DrawRoundRectDifference(whole, opening, paint.In(Colours.Dim, opacity));
        // A window opacity of 0.25 leaves three quarters of the dim inside, and 1 leaves none.
        canvas.DrawRoundRect(opening, paint.In(Colours.Dim, opacity * (1 - Window.Opacity)));
        canvas.Restore();
    }
}
