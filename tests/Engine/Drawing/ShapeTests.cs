/*
 * Draws shapes on a test stage and checks single pixels and hits against places worked out by
 * hand. Most boxes are 100 x 100 around the middle, so their edges lie at 50 and -50, and places
 * in the drawn picture count y downwards. xUnit makes a new instance for each case, so a stage
 * holds only what its own case added. The last test leaves the drawing helper aside and paints the
 * stage onto two canvases of its own to compare them.
 */
using SkiaSharp;

namespace Engine.Tests.Drawing;

public sealed class ShapeTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Places count from the middle of the box, with y downwards. A ring of thickness 10 covers the
    /// distances 40 to 50: (32, -32) is about 45 away and lies on it, (10, -10) about 14 and lies
    /// in the hole. Paths and line points count from the upper left corner instead, so a 50 x 50
    /// square there ends at the middle, and the 5 x 5 path is stretched twentyfold by DrawnFor.
    /// </summary>
    public static TheoryData<string, Shape, (int X, int Y)[], (int X, int Y)[]> Shapes => new()
    {
        { "disc", new Ellipse(), [(0, 0), (48, 0)], [(45, 45)] },
        { "ring", new Ring { Thickness = 10 }, [(-45, 0), (45, 0)], [(0, 0), (45, 45)] },
        { "a quarter of a ring", new Ring { Thickness = 10, Amount = 0.25f }, [(32, -32)], [(-32, -32), (-32, 32), (10, -10)] },
        { "a quarter of a pie", new Ring { Amount = 0.25f }, [(32, -32), (10, -10)], [(-10, -10), (-32, 32)] },
        { "half open curtain", new Curtain { Opening = 0.25f }, [(-40, 0), (40, 0)], [(-20, 0), (20, 0)] },
        { "path from the upper left corner", new PathShape { Path = "M0 0h50v50h-50z" }, [(-25, -25)], [(25, 25)] },
        { "path that fills the rectangle", new PathShape { Path = "M0 0h5v5h-5z", DrawnFor = new SKSize(5, 5) }, [(-45, -45), (45, 45)], [] },
        { "line", new Line { Points = [new(0, 50), new(100, 50)], Width = 10 }, [(0, 0), (30, 3)], [(0, 10)] },
    };

    [Theory]
    [MemberData(nameof(Shapes))]
    public void Shapes_are_seen_and_hit_where_they_are(string name, Shape shape, (int X, int Y)[] inside, (int X, int Y)[] outside)
    {
        var scene = stage.Add(new SceneObject(name, Box.Sized(100, 100)) { shape });
        stage.Steps();
        var drawn = Canvas.Draw(stage);

        Assert.All(inside, place => Assert.Equal(255, drawn.At(place.X, place.Y).Alpha));
        Assert.All(outside, place => Assert.Equal(0, drawn.At(place.X, place.Y).Alpha));
        // Input counts y upwards and the drawing downwards, hence the minus. Under lists what lies
        // at a place, so the object only has to be among the hits.
        Assert.All(inside, place => Assert.Contains(scene, stage.Stage.Input.Under(new(place.X, -place.Y))));
        Assert.All(outside, place => Assert.DoesNotContain(scene, stage.Stage.Input.Under(new(place.X, -place.Y))));
    }

    [Fact]
    public void Shadows_fall_below_and_sunk_ones_into_the_upper_edge()
    {
        var shadow = new Shadow(10, 2, SKColors.Black);
        foreach (Shape shape in new Shape[] { new Panel { Shadow = shadow }, new PathShape { Path = "M0 0h100v100h-100z", Shadow = shadow } })
        {
            var scene = stage.Add(new SceneObject("Raised", Box.Sized(100, 100)) { shape });
            var drawn = Canvas.Draw(stage);
            // The panel ends at 50, so 55 can be dark only through the shadow, which falls 10
            // below. The same distance above the panel stays empty.
            Assert.InRange(drawn.At(0, 55).Alpha, 250, 255);
            Assert.Equal(0, drawn.At(0, -55).Alpha);

            // An inner shadow darkens the strip just inside the upper edge, leaves the lower one
            // white and paints nothing outside the box.
            shape.Shadow = shadow with { Inner = true };
            drawn = Canvas.Draw(stage);
            Assert.InRange(drawn.At(0, -48).Red, 0, 10);
            Assert.Equal(255, drawn.At(0, 48).Red);
            Assert.Equal(0, drawn.At(0, 55).Alpha);
            // Both shapes stand in the same place, so the first has to go before the second is
            // drawn.
            scene.DestroyNow();
        }
    }

    /// <summary>
    /// At 0 degrees the colours run from left to right, at 90 from the bottom up. The expected
    /// light is the share of the way times 255: x = 45 is 95 of 100 units along, which gives 242.
    /// Moved by 0.5 the gradient starts in the middle, so x = 49 has 0.99 - 0.5 = 0.49 of the way
    /// behind it, which gives 125.
    /// </summary>
    [Theory]
    [InlineData(0, 0, -45, 0, 45, 0, 242)]
    [InlineData(90, 0, 0, 45, 0, -45, 242)]
    [InlineData(0, 0.5f, 0, 0, 49, 0, 125)]
    public void Gradients_have_a_direction_and_an_offset(float degrees, float offset, int blackX, int blackY, int lightX, int lightY, int light)
    {
        var fill = Fill.Along(degrees, SKColors.Black, SKColors.White).Moved(offset);
        stage.Add(new SceneObject("Gradient", Box.Sized(100, 100)) { new Panel { Fill = fill } });
        var drawn = Canvas.Draw(stage);
        Assert.InRange(drawn.At(blackX, blackY).Red, 0, 20);
        Assert.InRange(drawn.At(lightX, lightY).Red, light - 10, light + 10);
    }

    /// <summary>A bare bitmap gets each of their pixels by itself.</summary>
    [Theory]
    [InlineData("#26358C", "#8E7BD8", 1)]
    [InlineData("#D726358C", "#0026358C", 0.6f)]
    public void Large_gradients_look_the_same_where_only_a_column_of_them_is_painted(string top, string bottom, float opacity)
    {
        var scene = stage.Add(new SceneObject("Sky", Box.Sized(500.3f, 700, 0.4f, 0.7f)) { new Panel { Fill = Fill.Down(top, bottom), Radius = 40 } });
        scene.Opacity = opacity;
        using var surface = SKSurface.Create(new SKImageInfo(600, 800));
        using var bare = new SKBitmap(600, 800);
        using var bareCanvas = new SKCanvas(bare);
        foreach (var canvas in new[] { surface.Canvas, bareCanvas })
        {
            // Clearing comes before clipping, so the pixels outside the clip are gold in both
            // pictures too. The broken offsets and the scale keep the edges of the box off whole
            // pixels.
            canvas.Clear(SKColors.Gold);
            canvas.ClipRect(new SKRect(100, 50, 600, 750));
            canvas.Translate(300.4f, 400.7f);
            canvas.Scale(1.04f);
            stage.Stage.Draw(canvas);
        }

        using var image = surface.Snapshot();
        using var drawn = SKBitmap.FromImage(image);
        // Compares byte by byte, which needs both pictures to have the same size and pixel layout.
        // A channel may differ by 3 of 255 at the most.
        Assert.InRange(drawn.Bytes.Zip(bare.Bytes).Max(pair => Math.Abs(pair.First - pair.Second)), 0, 3);
    }
}
