/*
 * Checks the arithmetic that fits things to a screen: canvas scale, side margins, safe areas and
 * picture sizes, and also the reading of colours. Most cases call a static helper with plain
 * numbers. The safe area case needs a TestStage, since its components read the current
 * DeviceScreen and write to the box of their object.
 */
using System.Numerics;
using Kov.Core.UI;
using SkiaSharp;

namespace Engine.Tests;

public class SizeRulesTests
{
    /// <summary>
    /// Match 0 takes the width, 2160 / 1080 = 2, and match 1 the height, 1080 / 1920 = 0.5625.
    /// Values outside 0 to 1 are clamped, so -3 acts as 0 and 7 as 1.
    /// </summary>
    [Theory]
    [InlineData(2160, 1080, 0, 2)]
    [InlineData(2160, 1080, 1, 0.5625)]
    [InlineData(2160, 1080, -3, 2)]
    [InlineData(2160, 1080, 7, 0.5625)]
    public void A_canvas_is_scaled_by_width_or_height(float width, float height, float match, float scale) =>
        Assert.Equal(scale, CanvasScalerUtils.GetScaleFactor(width, height, 1080, 1920, match), 4);

    /// <summary>
    /// A margin of a tenth on both sides leaves 800 of 1000. From 900 it would leave 720, which is
    /// raised to the least size 750, and from 1200 it would leave 960, which is cut to 864.
    /// </summary>
    [Theory]
    [InlineData(1000, 800)]
    [InlineData(900, 750)]
    [InlineData(1200, 864)]
    public void A_side_keeps_its_margin_down_to_its_least_size(float available, float size) =>
        Assert.Equal(size, RectTransformUtils.ClampRectSideSizeWithMargin(available, 864, 750, 0.1f), 2);

    [Fact]
    public void Things_keep_out_of_what_the_device_covers()
    {
        using var world = new TestStage();
        var scene = world.Add(new SceneObject("All") { new ApplySafeArea() });
        Assert.Equal((Vector2.Zero, Vector2.One), (scene.Box.AnchorMin, scene.Box.AnchorMax));

        // Set before the next objects are added, because their anchors are checked without a frame
        // in between. The covered 100 of 2000 at either end become the anchors 0.05 and 0.95.
        var screen = DeviceScreen.Current;
        (screen.Size, screen.SafeArea) = (new Vector2(1000, 2000), new SKRect(0, 100, 1000, 1900));
        scene = world.Add(new SceneObject("Safe") { new ApplySafeArea() });
        Assert.Equal((new Vector2(0, 0.05f), new Vector2(1, 0.95f)), (scene.Box.AnchorMin, scene.Box.AnchorMax));
        scene = world.Add(new SceneObject("Wide") { new ApplySafeArea { CorrectY = false } });
        Assert.Equal((Vector2.Zero, Vector2.One), (scene.Box.AnchorMin, scene.Box.AnchorMax));
        Assert.Equal(1850, ScreenUtils.GetSafeArea(true, 0.5f).Height);

        scene = world.Add(new SceneObject("Plate") { new PreserveSize { Reference = screen.Size, MatchWidthOrHeight = 1 } });
        world.Steps();
        Assert.Equal(864, scene.Box.Width, 1);
        Assert.Equal(1600, scene.Box.Height, 1);
    }

    /// <summary>
    /// Pages write the alpha last and SKColor takes it first, so #00FF0080 becomes 0x8000FF00. Text
    /// that is no colour, empty or null gives the fallback, here white.
    /// </summary>
    [Theory]
    [InlineData("#F00", 0xFFFF0000)]
    [InlineData("#00FF0080", 0x8000FF00)]
    [InlineData("navy", 0xFF000080)]
    [InlineData("#12", 0xFFFFFFFF)]
    [InlineData("", 0xFFFFFFFF)]
    [InlineData(null, 0xFFFFFFFF)]
    public void Colours_are_read_as_pages_write_them(string? text, uint colour) =>
        Assert.Equal(new SKColor(colour), text.TryParseAsColor(SKColors.White));

    /// <summary>
    /// The height follows from the picture's own shape, 300 * 512 / 1024 = 150; the parent's 900
    /// plays no part.
    /// </summary>
    [Fact]
    public void A_picture_takes_the_width_of_its_parent() =>
        Assert.Equal(new Vector2(300, 150), ResizeRawImageToParent.GetAdjustedSize(ScaleTo.Width, 1024, 512, 300, 900));
}
