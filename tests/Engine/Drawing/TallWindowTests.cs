/*
 * Checks what a window taller than the canvas shows and hits in the strips above and below it.
 * Each test adds objects over the sky from the constructor, calls Draw to step the world and paint
 * it through a Screen, and reads window pixels. The 750 x 1334 canvas is shown at half size, so a
 * canvas y lands at 150 + y / 2 in the window, while input places count from the middle of the
 * canvas with y upwards.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine.Tests.Drawing;

/// <summary>In a window of 375 x 967 the canvas begins 150 pixels below the top and ends as far above the bottom.</summary>
public sealed class TallWindowTests : IDisposable
{
    private readonly TestStage world = new();

    public TallWindowTests() =>
        world.Add(new SceneObject("Sky") { new Panel { Fill = Fill.Down((0, SKColors.Blue), (0.5f, SKColors.SkyBlue)) } });

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_gradient_goes_on_in_its_outermost_colours()
    {
        using var picture = Draw();
        // Rows 2 and 149 lie above the canvas and keep the first colour. Row 484 is 334 of 667
        // pixels down the canvas, just past the stop at 0.5.
        Assert.Equal([SKColors.Blue, SKColors.Blue, SKColors.SkyBlue], new[] { 2, 149, 484 }.Select(y => picture.GetPixel(180, y)));
    }

    /// <summary>
    /// A row at -60 ends where the canvas begins and would lie at 120 to 150 in the window. One at
    /// 1334 would lie at 817 to 847. Both probed pixels are in those spans.
    /// </summary>
    [Theory]
    [InlineData(-60, 140)]
    [InlineData(Stage.Height, 830)]
    public void What_waits_above_or_below_its_place_is_neither_seen_nor_pressed(float top, int seenAt)
    {
        var row = new SceneObject("Row", Box.At(0, top, 600, 60)) { new Panel { Fill = SKColors.Red } };
        world.Add(row);
        using var waiting = Draw();
        var middle = row.Box.CanvasMiddle;
        Assert.Equal("Sky", world.Stage.Input.Under(middle).First().Name);
        // The box grows about its middle: -60 to 0 becomes -130 to 70, and the lower row now
        // begins at 1264. Both reach into the canvas, and that is what makes them seen and pressed
        // beyond it.
        row.Box.Height = 200;
        using var arriving = Draw();
        Assert.NotEqual(SKColors.Red, waiting.GetPixel(150, seenAt));
        Assert.Equal("Row", world.Stage.Input.Under(middle).First().Name);
        Assert.InRange(arriving.GetPixel(150, seenAt).Red, 100, 255);
    }

    [Fact]
    public void Sheets_and_lists_that_stand_on_the_lower_edge_go_on_to_the_windows()
    {
        var row = new SceneObject("Row", Box.At(100, 900, 200, 400)) { new Panel { Fill = SKColors.Red } };
        world.Add(new SceneObject("List", Box.At(0, 300, 750, 1034)) { new Mask(), row });
        using var list = Draw();
        // The list ends at 300 + 1034 = 1334, the lower edge of the canvas, which is window row
        // 817. The red row goes on to 950, so at 825 it is seen only if the mask does not cut at
        // the canvas.
        Assert.InRange(list.GetPixel(100, 825).Red, 150, 255);

        world.Add(new SceneObject("Tabs", Box.At(0, 1200, 750, 180)) { new Panel { Radius = 30 } });
        using var sheet = Draw();
        Assert.Equal(SKColors.White, sheet.GetPixel(2, 965));
        // The canvas ends at -667 and the window at -967, so this place is in the strip below the
        // canvas.
        Assert.Equal("Tabs", world.Stage.Input.Under(new Vector2(0, -900)).First().Name);
    }

    /// <summary>
    /// Steps the world first, so that changes made since the last picture are taken in. The caller
    /// owns the bitmap and disposes it.
    /// </summary>
    private SKBitmap Draw()
    {
        world.Steps();
        var picture = new SKBitmap(375, 967);
        using var canvas = new SKCanvas(picture);
        new Screen(picture.Width, picture.Height).Draw(canvas, world.Stage);
        return picture;
    }
}
