/*
 * Checks that a SceneFade shows steps in between even when a whole second passes from picture to
 * picture.
 */
using SkiaSharp;

namespace Engine.Tests.Windows;

public class SceneFadeTests
{
    [Fact]
    public void A_fade_is_seen_although_the_next_scene_needs_a_second_for_each_picture()
    {
        using var game = new TestStage();
        using var fade = new SceneFade(game.Stage);
        using var window = SKSurface.Create(new SKImageInfo(1, 1));
        window.Canvas.Clear(SKColors.Red);
        fade.Begin(window.Snapshot());

        // The old picture is red and the new one blue, so the red left in the pixel tells how far
        // the fade is. It must last four slow pictures instead of ending with the second.
        var reds = Enumerable.Range(0, 5).Select(_ => RedOfNextPicture()).ToList();
        Assert.Equal((255, 0), (reds[0], reds[4]));
        Assert.All(reds[1..4], red => Assert.InRange(red, 1, 254));

        int RedOfNextPicture()
        {
            game.Steps(60);
            window.Canvas.Clear(SKColors.Blue);
            fade.Draw(window.Canvas, new Screen(1, 1));
            using var seen = window.Snapshot();
            using var pixels = seen.PeekPixels();
            return pixels.GetPixelColor(0, 0).Red;
        }
    }
}
