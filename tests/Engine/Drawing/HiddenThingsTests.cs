/*
 * Checks two savings in drawing: what lies behind a page that covers it completely is not painted,
 * and painting an unchanged picture allocates no memory. Witness objects behind and on the page
 * record whether their Draw was called.
 */
using SkiaSharp;

namespace Engine.Tests.Drawing;

public class HiddenThingsTests
{
    /// <summary>
    /// Only "whole" leaves the page covering everything. Each of the others opens a gap, however
    /// small: one unit to the side, one hundredth of opacity, rounded corners, a fill that ends
    /// transparent, or a mask.
    /// </summary>
    private static readonly Dictionary<string, Action<SceneObject, Panel>> Pages = new()
    {
        ["whole"] = (_, _) => { },
        ["sliding in"] = (page, _) => page.Box.X = 1,
        ["fading"] = (page, _) => page.Opacity = 0.99f,
        ["round"] = (_, ground) => ground.Radius = 4,
        ["clear at its foot"] = (_, ground) => ground.Fill = Fill.Down(SKColors.Red, SKColors.Transparent),
        ["cut"] = (page, _) => page.Add(new Mask { Radius = 4 }),
    };

    public static TheoryData<string> Kinds => new(Pages.Keys);

    [Theory]
    [MemberData(nameof(Kinds))]
    public void Only_a_page_through_which_nothing_shows_saves_painting_what_lies_behind(string kind)
    {
        using var world = new TestStage();
        var (behind, before, ground) = (new Witness(), new Witness(), new Panel());
        var page = new SceneObject("Page") { ground, new SceneObject("Words") { before } };
        Pages[kind](page, ground);
        world.Add(new SceneObject("Home") { behind });
        world.Add(page);
        world.Steps();
        using var picture = new SKBitmap(20, 20);
        using var canvas = new SKCanvas(picture);
        world.Stage.Draw(canvas);
        // The one behind is skipped for "whole" alone; the one on the page is painted in each
        // case.
        Assert.Equal((kind != "whole", true), (behind.WasPainted, before.WasPainted));
    }

    [Fact]
    public void Painting_the_same_picture_again_allocates_nothing()
    {
        using var world = new TestStage();
        world.Add(new SceneObject("Page") { new Panel(), new SceneObject("Words") { new Text { Content = "Words" } } });
        world.Steps();
        using var picture = new SKBitmap(20, 20);
        using var canvas = new SKCanvas(picture);
        // The first drawing may fill caches and is not measured.
        world.Stage.Draw(canvas);
        // Counts this thread only, so other tests running alongside do not disturb it.
        var before = GC.GetAllocatedBytesForCurrentThread();
        world.Stage.Draw(canvas);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    private sealed class Witness : Drawable
    {
        public bool WasPainted { get; private set; }

        protected internal override void Draw(SKCanvas canvas, SKRect rect, float opacity) => WasPainted = true;
    }
}
