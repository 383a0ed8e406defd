/*
 * Checks what fills a wide window to the left and right of the canvas: grounds go on there, other
 * things fade out. Each test adds objects over a sky, and Draw steps the world, paints it through
 * a Screen and returns the bitmap to probe. The canvas of 750 x 1334 is shown at half size, so a
 * window pixel x lies at (x - 800) * 2 in input places, which count from the middle. The edges of
 * the canvas are at -375 and 375 there, about 612 and 987 in the window.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine.Tests.Drawing;

/// <summary>In a window of 1600 x 667 the canvas has the middle 375 pixels: it begins at 612.</summary>
public sealed class WideWindowTests : IDisposable
{
    private readonly TestStage world = new();
    private readonly Panel sky = new() { Fill = SKColors.SkyBlue };

    public WideWindowTests() => world.Add(new SceneObject("Sky") { sky });

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_ground_fills_the_window_and_things_fade_beside_the_canvas()
    {
        // The card reaches 750 units beyond the left edge, to about pixel 237, so it is the fade
        // and not its own edge that ends it.
        world.Add(new SceneObject("Card", Box.At(-750, 600, 1500, 100)) { new Panel { Fill = SKColors.Red, Radius = 4 } });
        using var picture = Draw();
        Assert.Equal(SKColors.SkyBlue, picture.GetPixel(2, 2));
        Assert.Equal(SKColors.Red, picture.GetPixel(620, 320));
        // At 592 the card is 20 pixels outside and partly see-through. The blue lies between the 0
        // of the card and the 235 of the sky.
        Assert.InRange(picture.GetPixel(592, 320).Blue, 40, 200);
        Assert.Equal(SKColors.SkyBlue, picture.GetPixel(560, 320));
        // Input follows the fade: -400 is 25 units outside and still meets the card, -500 is 125
        // outside, where nothing of it is seen.
        Assert.Equal(["Card", "Sky"], new[] { -400, -500 }.Select(x => world.Stage.Input.Under(new Vector2(x, 20)).First().Name));
    }

    [Fact]
    public void A_drawn_ground_goes_on_as_its_mirror_image()
    {
        using var halves = SKSurface.Create(new SKImageInfo(750, 1334));
        halves.Canvas.Clear(SKColors.Green);
        halves.Canvas.DrawRect(375, 0, 375, 1334, new SKPaint { Color = SKColors.Gold });
        world.Add(new SceneObject("Ground") { new Picture { File = new PictureFile(halves.Snapshot()) } });
        using var picture = Draw();
        // On the canvas green ends and gold begins at 800. Mirrored at 612, green runs on down to
        // 425 and then gold to 237. On the right gold runs on to 1175 and then green.
        Assert.Equal(
            [SKColors.Gold, SKColors.Green, SKColors.Green, SKColors.Gold, SKColors.Gold, SKColors.Green],
            new[] { 350, 580, 640, 950, 1010, 1250 }.Select(x => picture.GetPixel(x, 300)));
    }

    [Theory]
    [InlineData(Stage.Width, true)]
    [InlineData(300, false)]
    public void Of_what_scrolls_only_grounds_go_on_beside_the_canvas(float width, bool goesOn)
    {
        using var red = SKSurface.Create(new SKImageInfo(30, 80));
        red.Canvas.Clear(SKColors.Red);
        var drawing = new Picture { File = new PictureFile(red.Snapshot()), Fit = PictureFit.Stretch, SnapsToPixels = true };
        // Both boxes are centred, the narrow one from 225 to 525. Only the one as wide as the
        // canvas counts as a ground and is seen at pixel 300.
        world.Add(new SceneObject("Hill", Box.At((Stage.Width - width) / 2, -200, width, 2000)) { drawing });
        using var picture = Draw();
        Assert.Equal((SKColors.Red, goesOn), (picture.GetPixel(800, 300), picture.GetPixel(300, 300) == SKColors.Red));
    }

    [Fact]
    public void A_landscape_wider_than_the_canvas_is_shown_there_before_it_is_mirrored()
    {
        var drawing = new PictureFile(new SKSize(1850, 1500), canvas =>
        {
            canvas.Clear(SKColors.Green);
            canvas.DrawRect(550, 0, 750, 1500, new SKPaint { Color = SKColors.Gold });
        });
        // Cover keeps the drawing at full scale, since its height equals the box's. 550 units
        // overhang on either side, and the gold part exactly fills the canvas.
        var picture = new Picture { File = drawing, Fit = PictureFit.Cover, SnapsToPixels = true };
        world.Add(new SceneObject("Landscape", Box.At(0, -50, Stage.Width, 1500)) { picture });
        using var drawn = Draw();
        // The overhang is 275 pixels wide and reaches to about 337, so 350 and 600 show the
        // drawing's own green. A mirror image at the canvas edge would be gold at 600.
        Assert.Equal(
            [SKColors.Green, SKColors.Green, SKColors.Gold, SKColors.Gold, SKColors.Green],
            new[] { 350, 600, 620, 980, 1000 }.Select(x => drawn.GetPixel(x, 300)));
    }

    [Fact]
    public void Above_a_drawn_ground_its_rays_are_gone()
    {
        var rays = new PictureFile(new SKSize(750, 1334), canvas =>
        {
            canvas.Clear(SKColors.Gold);
            canvas.DrawRect(300, 0, 150, 1334, new SKPaint { Color = SKColors.White });
        });
        world.Add(new SceneObject("Ground") { new Picture { File = rays } });
        // In this tall window the canvas begins at about 166, so row 100 is above it. There the
        // middle column must look like the one at the side, although the white ray runs to the top
        // of the drawing.
        using var drawn = Draw(375, 1000);
        Assert.Equal(SKColors.White, drawn.GetPixel(187, 500));
        Assert.Equal(drawn.GetPixel(10, 100), drawn.GetPixel(187, 100));
    }

    [Theory]
    [InlineData(Stage.Height)]
    [InlineData(2000)]
    public void A_ground_stays_and_fades_while_its_page_slides_away(float height)
    {
        using var red = SKSurface.Create(new SKImageInfo(30, 80));
        red.Canvas.Clear(SKColors.Red);
        var drawing = new Picture { File = new PictureFile(red.Snapshot()), Fit = PictureFit.Stretch, SnapsToPixels = height > Stage.Height };
        var page = new SceneObject("Page") { new SceneObject("Ground", Box.At(0, 0, Stage.Width, height)) { drawing } };
        // Slides the page half a canvas to the right.
        page.Box.X = 375;
        world.Add(page);
        using var picture = Draw();
        // Equal colours at both ends of the window show that the ground has not moved with its
        // page. Its red lies between the sky's 135 and the full 255, so it has faded in part.
        Assert.Equal(picture.GetPixel(2, 300), picture.GetPixel(1598, 300));
        Assert.InRange(picture.GetPixel(2, 300).Red, 200, 250);
    }

    [Fact]
    public void The_ground_of_a_list_scrolls_with_it()
    {
        using var red = SKSurface.Create(new SKImageInfo(30, 80));
        red.Canvas.Clear(SKColors.Red);
        var drawing = new Picture { File = new PictureFile(red.Snapshot()), Fit = PictureFit.Stretch, SnapsToPixels = true };
        // The box begins half a canvas above the top, so it ends at the middle, window row 333.
        // Beside the canvas the ground must end there as well: row 300 is red, 367 is sky.
        world.Add(new SceneObject("Ground", Box.At(0, -Stage.Height / 2, Stage.Width, Stage.Height)) { drawing });
        using var picture = Draw();
        Assert.Equal([SKColors.Red, SKColors.SkyBlue], new[] { 300, 367 }.Select(y => picture.GetPixel(2, y)));
    }

    [Fact]
    public void A_press_at_the_sides_meets_the_ground()
    {
        world.Steps();
        // -1100 is pixel 250 of the window, far left of the canvas.
        Assert.Equal("Sky", world.Stage.Input.Under(new Vector2(-1100, 0)).First().Name);
    }

    /// <summary>
    /// Steps before painting, so that what was just added or moved is taken in. The size defaults
    /// to the wide window. The caller disposes the bitmap.
    /// </summary>
    private SKBitmap Draw(int width = 1600, int height = 667)
    {
        world.Steps();
        var picture = new SKBitmap(width, height);
        using var canvas = new SKCanvas(picture);
        new Screen(picture.Width, picture.Height).Draw(canvas, world.Stage);
        return picture;
    }
}
