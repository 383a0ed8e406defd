/*
 * Takes a picture of an object that is on no stage, then shows that picture on one to read its
 * pixels.
 */
using SkiaSharp;

namespace Engine.Tests.Drawing;

public sealed class SnapshotTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void An_object_is_drawn_off_screen_with_its_children_layers_and_margin()
    {
        var card = new SceneObject("Card", Box.Sized(100, 60, 500, 500))
        {
            new Panel { Fill = SKColors.Red },
            new SceneObject("Front", Box.Sized(20, 20, 60)) { new Layer { Level = 5 }, new Panel { Fill = SKColors.Blue } },
        };
        // The margin is added on both sides: 100 + 2 * 20 by 60 + 2 * 20. The object's own place
        // at (500, 500) has no part in it.
        var picture = Snapshots.Of(card, margin: 20);
        Assert.Equal(new SKSize(140, 100), picture.Size);

        // A box of the picture's own size shows it unscaled, so places count from the middle of
        // the card. Front spans x from 50 to 70, wholly in the margin, and (0, 40) is margin below
        // the card.
        stage.Add(new SceneObject("Shown", Box.Sized(140, 100)) { new Picture { File = picture } });
        var drawn = Canvas.Draw(stage);
        Assert.Equal(SKColors.Red, drawn.At(-49, 29));
        Assert.Equal(SKColors.Blue, drawn.At(60, 0));
        Assert.Equal(0, drawn.At(0, 40).Alpha);
    }
}
