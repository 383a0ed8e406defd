/*
 * Covers PictureFile, which decodes, encodes and caches pictures, and Picture, which shows one on
 * an object. Most tests put a Picture on the stage, draw it through Canvas and look at single
 * pixels. Others count how often a drawing's paint function runs, to see that its result is
 * reused. Files that cannot be read must all end in the one shared Placeholder and a single logged
 * error that names them.
 */
using SkiaSharp;

namespace Engine.Tests.Drawing;

public sealed class PictureTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("photo.png")]
    [InlineData("photo.jpg")]
    [InlineData("drawing.svg")]
    public void What_cannot_be_read_is_named_and_shown_as_a_placeholder(string name)
    {
        // The same unfinished bytes under each name, so a picture's ending does not matter for how
        // failure is handled.
        Assert.Same(PictureFile.Placeholder, PictureFile.Decode("<svg"u8.ToArray(), name));
        Assert.Contains(name, Assert.Single(stage.Errors));
    }

    [Fact]
    public void So_is_a_file_that_was_cut_off()
    {
        var whole = Square(SKColors.Red).ToPng();
        // The beginning is intact and still tells a size, so the loss shows only when the pixels
        // are decoded.
        Assert.Same(PictureFile.Placeholder, PictureFile.Decode(whole[..^30], "photo.png"));
        Assert.Single(stage.Errors);
    }

    [Fact]
    public void A_missing_picture_is_a_placeholder_too()
    {
        Assert.Same(PictureFile.Placeholder, PictureFile.Of("objects/no-such-thing"));
        Assert.Contains("objects/no-such-thing", Assert.Single(stage.Errors));
    }

    [Fact]
    public void A_photo_comes_back_from_png_and_jpeg()
    {
        var photo = Square(SKColors.Red).Cut(40, 20);
        foreach (var copy in new[] { PictureFile.Decode(photo.ToPng(), "a.png"), PictureFile.Decode(photo.ToJpeg(), "a.jpg") })
        {
            Assert.Equal(new SKSize(40, 20), copy.Size);
            stage.Add(new SceneObject("Photo", Box.Sized(40, 20)) { new Picture { File = copy } });
            // A range, because JPEG does not keep colours exactly.
            Assert.InRange(Canvas.Draw(stage).At(0, 0).Red, 250, 255);
        }
    }

    [Fact]
    public void A_photo_taken_sideways_stands_upright()
    {
        // Red on the left half only; the rest comes out white in the JPEG. Turned to the right,
        // the left half becomes the upper one.
        var sideways = new PictureFile(new SKSize(40, 20), canvas => canvas.DrawRect(0, 0, 20, 20, new SKPaint { Color = SKColors.Red })).ToJpeg();

        // "Turn me to the right", as cameras write it behind the file's first two bytes.
        byte[] note = [0xFF, 0xE1, 0, 34, .. "Exif\0\0MM\0*"u8, 0, 0, 0, 8, 0, 1, 1, 0x12, 0, 3, 0, 0, 0, 1, 0, 6, 0, 0, 0, 0, 0, 0];
        var photo = PictureFile.Decode([.. sideways[..2], .. note, .. sideways[2..]], "a.jpg");
        // Width and height change places, so whoever lays out the photo sees its upright size.
        Assert.Equal(new SKSize(20, 40), photo.Size);
        stage.Add(new SceneObject("Photo", Box.Sized(20, 40)) { new Picture { File = photo } });
        // Red has no green in it and white has it all, so this channel tells the halves apart.
        Assert.InRange(Canvas.Draw(stage).At(0, -10).Green, 0, 10);
        Assert.InRange(Canvas.Draw(stage).At(0, 10).Green, 245, 255);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_drawing_for_the_largest_windows_is_painted_once_and_fills_its_place(bool isStill)
    {
        var painted = 0;
        var drawing = new PictureFile(new SKSize(100, 10), canvas =>
        {
            painted++;
            canvas.Clear(SKColors.Red);
        });
        using var window = new SKBitmap(6000, 600);
        using var canvas = new SKCanvas(window);
        // Enlarged 60 times, from 100 by 10 to 6000 by 600. The second call must use what the
        // first one painted, whether or not the picture is still.
        drawing.DrawAt(canvas, SKRect.Create(6000, 600), null, isStill);
        drawing.DrawAt(canvas, SKRect.Create(6000, 600), null, isStill);
        // A pixel close to the far corner shows that the stored image covers the whole place and
        // was not cut short.
        Assert.Equal((1, SKColors.Red), (painted, window.GetPixel(5990, 590)));
    }

    /// <summary>
    /// Right shows the left half, Up the lower half, and Round starts at the top and goes
    /// clockwise, which gives the two quarters on the right.
    /// </summary>
    [Theory]
    [InlineData(Growth.Right, "x..x")]
    [InlineData(Growth.Up, "..xx")]
    [InlineData(Growth.Round, ".xx.")]
    public void A_half_amount_shows_half_of_it(Growth growth, string quarters)
    {
        stage.Add(new SceneObject("Half", Box.Sized(100, 100)) { new Picture { File = Square(SKColors.Red), Amount = 0.5f, Growth = growth } });
        var drawn = Canvas.Draw(stage);

        // Clockwise from the upper left one.
        var seen = new[] { (-25, -25), (25, -25), (25, 25), (-25, 25) }.Select(place => drawn.At(place.Item1, place.Item2).Alpha > 0 ? 'x' : '.');
        Assert.Equal(quarters, string.Concat(seen));
    }

    [Fact]
    public void Tone_changes_colours_and_keeps_the_shape()
    {
        var picture = new Picture { File = Square(SKColors.Red) };
        stage.Add(new SceneObject("Tone", Box.Sized(100, 100)) { picture });

        picture.Brightness = 0.5f;
        // Half of 255 is 127.5, with a little room for rounding.
        Assert.InRange(Canvas.Draw(stage).At(0, 0).Red, 126, 129);
        picture.Tint = SKColors.Blue;
        // A tint replaces the colour entirely: the result is full blue although the brightness is
        // still a half.
        Assert.Equal(SKColors.Blue, Canvas.Draw(stage).At(0, 0));
        // The picture ends at 50, and a tint must not colour what lies outside it.
        Assert.Equal(0, Canvas.Draw(stage).At(60, 0).Alpha);
        (picture.Tint, picture.Grey, picture.Brightness) = (null, 1, 1);
        var grey = Canvas.Draw(stage).At(0, 0);
        Assert.Equal((grey.Red, grey.Red), (grey.Green, grey.Blue));
    }

    [Fact]
    public void A_picture_that_came_to_rest_is_drawn_once_more_and_then_never_again()
    {
        var scene = stage.Add(new SceneObject("Moving", Box.Sized(50, 50)) { new Picture { File = Square(SKColors.Red) } });
        // Draws once and tells whether the drawing itself raised the stage's version, which is how
        // a picture asks for another frame.
        bool AsksAgain()
        {
            var version = stage.Stage.Version;
            Canvas.Draw(stage);
            return stage.Stage.Version != version;
        }

        Assert.False(AsksAgain());
        scene.Box.Scale = new System.Numerics.Vector2(1.5f);
        // The first drawing at the new size asks for one more; that one settles it, and a resting
        // stage costs nothing.
        Assert.True(AsksAgain());
        Assert.False(AsksAgain());
    }

    [Theory]
    [InlineData("<linearGradient id='g' x2='0' y2='1'>")]
    [InlineData("<linearGradient id='g' x2='1' y2='1'>")]
    [InlineData("<radialGradient id='g' cx='.3' cy='.4' r='.6'>")]
    public void Large_gradients_of_a_drawing_look_like_small_ones(string gradient)
    {
        var (small, large) = (Draw(100), Draw(1000));
        // Both are drawn at 300 by 300, so they can be compared byte by byte. No byte may differ
        // by more than 4, and the two must differ somewhere, by at least 1.
        Assert.InRange(small.Zip(large).Max(pair => Math.Abs(pair.First - pair.Second)), 1, 4);

        byte[] Draw(int side)
        {
            // The closing tag is made from the opening one: "<linearGradient id=..." becomes
            // "</linearGradient", cut at the first space, and the template adds the bracket.
            var drawing = $"""
                <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 {side} {side}'>
                <defs>{gradient}<stop offset='0' stop-color='#1C2770'/><stop offset='1' stop-color='#FFE7A6' stop-opacity='.5'/>{gradient.Replace("<", "</").Split(' ')[0]}></defs>
                <rect width='{side}' height='{side}' fill='url(#g)'/></svg>
                """;
            using var surface = SKSurface.Create(new SKImageInfo(300, 300));
            PictureFile.Decode(System.Text.Encoding.UTF8.GetBytes(drawing), "gradient.svg").Draw(surface.Canvas, SKRect.Create(300, 300));
            using var image = surface.Snapshot();
            using var pixels = SKBitmap.FromImage(image);
            return pixels.Bytes;
        }
    }

    [Fact]
    public void A_landscape_is_painted_for_all_screens_that_show_it()
    {
        var painted = 0;
        var drawing = new PictureFile(new SKSize(2600, 1500), canvas =>
        {
            // Counted atomically, so that painting on another thread is counted too.
            Interlocked.Increment(ref painted);
            canvas.Clear(SKColors.Green);
        });
        Show();
        // Draws again and again until a drawing no longer causes painting, for at most 20 seconds.
        Assert.True(SpinWait.SpinUntil(() => !Paints(), TimeSpan.FromSeconds(20)));
        // The first object is gone, so the new one can only be spared painting if the result is
        // kept with the file and not with the object that shows it.
        stage.Stage.Root.DestroyChildren();
        Show();
        Assert.False(Paints());

        void Show() => stage.Add(new SceneObject("Landscape", Box.Sized(Stage.Width, 1500)) { new Picture { File = drawing, SnapsToPixels = true, Fit = PictureFit.Cover } });

        // Seen it is in any case.
        bool Paints()
        {
            var before = painted;
            // Checked at each drawing, so the landscape may not be missing even while its painting
            // is still going on.
            Assert.Equal(SKColors.Green, Canvas.Draw(stage).At(0, 0));
            return painted != before;
        }
    }

    private static PictureFile Square(SKColor colour) => new(new SKSize(100, 100), canvas => canvas.DrawColor(colour));
}
