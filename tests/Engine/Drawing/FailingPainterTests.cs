/*
 * Checks that a Drawable which throws while painting neither stops the others nor spoils the
 * canvas for them, and is reported with its object's name.
 */
using SkiaSharp;

namespace Engine.Tests.Drawing;

public class FailingPainterTests
{
    [Fact]
    public void A_painter_that_fails_is_left_out_and_the_rest_is_drawn()
    {
        using var world = new TestStage();
        world.Add(new SceneObject("Broken") { new Broken() });
        world.Add(new SceneObject("Patch", Box.Sized(100, 100)) { new Panel { Fill = SKColors.Red } });
        world.Steps();
        using var picture = new SKBitmap(20, 20);
        using var canvas = new SKCanvas(picture);
        world.Stage.Draw(canvas);
        // Drawn twice, but the error may be logged only once.
        world.Stage.Draw(canvas);
        Assert.Equal(SKColors.Red, picture.GetPixel(5, 5));
        Assert.Contains("'Broken'", Assert.Single(world.Errors));
    }

    private sealed class Broken : Drawable
    {
        protected internal override void Draw(SKCanvas canvas, SKRect rect, float opacity)
        {
            // Leaves an unrestored, empty clip behind. Unless the stage restores the canvas, the
            // red patch drawn afterwards would be invisible.
            canvas.Save();
            canvas.ClipRect(SKRect.Empty);
            throw new InvalidOperationException("no paint");
        }
    }
}
