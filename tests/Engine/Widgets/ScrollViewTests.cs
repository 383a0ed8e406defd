/*
 * Checks how a ScrollView is thrown, springs back, is set from code, grows, and shares input with
 * rows, pages and the keyboard. Add builds a window of 400 on content of 2000, so Scrolled.Y runs
 * from 0 at the top to 1600 at the end. Drag presses in the middle, moves by a fixed amount in
 * each step and releases, which gives the list its speed. Sixty steps stand for one second.
 */
using System.Numerics;

namespace Engine.Tests;

public class ScrollViewTests
{
    [Fact]
    public void A_thrown_list_goes_on_comes_to_rest_and_never_stays_beyond_its_end()
    {
        using var world = new TestStage();
        var moves = 0;
        var scroll = Add(world);
        scroll.Moved += _ => moves++;
        // Five moves of 60 make 300, and the throw may already add a little in the step after the
        // release. At 60 steps a second the hand moves at 3600 a second, which the range for the
        // speed allows for.
        Drag(world, new Vector2(0, 60), steps: 5);
        var let = scroll.Scrolled.Y;
        Assert.InRange(let, 290, 360);
        Assert.InRange(scroll.Speed.Y, 2000, 4000);
        world.Steps(300);
        Assert.InRange(scroll.Scrolled.Y, let + 300, 1600);
        Assert.Equal(0, scroll.Speed.Y);
        // Moved is raised while the list moves, not in each of the 300 steps, many of which pass
        // at rest.
        Assert.InRange(moves, 30, 300);

        // A normalised Y of 1 is the top. Pulling 300 further down from there shifts the list by
        // 150 at most, and it springs back to 0 once let go.
        scroll.NormalisedPosition = new Vector2(0, 1);
        Drag(world, new Vector2(0, -60), steps: 5);
        Assert.InRange(scroll.Scrolled.Y, -150, -60);
        world.Steps(120);
        Assert.Equal(0, scroll.Scrolled.Y);
        // A list at rest must leave the stage unchanged, so the version may not move on in ten
        // idle steps.
        var version = world.Stage.Version;
        world.Steps(10);
        Assert.Equal(version, world.Stage.Version);
    }

    [Fact]
    public void Positions_can_be_read_and_written_and_a_part_revealed()
    {
        using var world = new TestStage();
        var scroll = Add(world);
        Assert.Equal(new Vector2(0, 1), scroll.NormalisedPosition);
        scroll.NormalisedPosition = Vector2.Zero;
        Assert.Equal(1600, scroll.Scrolled.Y);
        // The content's Box.Y is the scrolled distance plus 200, half the window's height.
        Assert.Equal(1600, scroll.Content.Box.Y - 200);
        scroll.Reveal(scroll.Content.Children[0]);
        Assert.Equal(0, scroll.Scrolled.Y);
        // Row 10 spans 1000 to 1100. Its lower edge would meet the window's at 1100 - 400 = 700,
        // and 20 more are left as a margin. Row 0 gets no such margin, because the list stops at
        // 0.
        scroll.Reveal(scroll.Content.Children[10]);
        Assert.Equal(720, scroll.Scrolled.Y);

        world.Stage.Input.Move(Vector2.Zero);
        // Two units of the wheel scroll back by 180, from 720 to 540.
        world.Stage.Input.Wheel(new Vector2(0, 2));
        world.Steps(60);
        Assert.Equal(540, scroll.Scrolled.Y);
        scroll.Vertical = false;
        Drag(world, new Vector2(0, 60), steps: 5);
        Assert.Equal(540, scroll.Scrolled.Y);
    }

    /// <summary>
    /// The window shows 400 of 1000, scrolled to 300, which leaves 300 hidden below. A new row of
    /// 100 leaves the list's 300 as it is. The chat's content is held at its lower edge and keeps
    /// the 300 below it, so its scrolled distance becomes 700 - 300 = 400.
    /// </summary>
    [Theory]
    [InlineData(false, 300)]
    [InlineData(true, 400)]
    public void A_list_grows_at_its_end_and_a_chat_keeps_its_end_in_sight(bool isChat, float scrolled)
    {
        using var world = new TestStage();
        var box = Box.At(0, 0, 400, 0);
        var content = new SceneObject("Content", isChat ? box.HeldAt(0.5f, 0) : box) { new Column { FitsHeight = true } };
        content.Add(Enumerable.Range(0, 10).Select(_ => new SceneObject("Row", Box.Sized(400, 100))));
        var scroll = new ScrollView { Content = content };
        world.Add(new SceneObject("Scroll", Box.Sized(400, 400)) { scroll, content });
        // The content starts with a height of 0, so the column needs this step to fit its ten rows
        // before 300 can be scrolled.
        world.Steps();
        scroll.Scrolled = new Vector2(0, 300);
        content.Add(new SceneObject("New", Box.Sized(400, 100)));
        world.Steps(2);
        Assert.Equal(scrolled, scroll.Scrolled.Y);
    }

    [Fact]
    public void The_press_that_stops_a_list_clicks_no_row_and_a_sideways_swipe_turns_the_page_around_it()
    {
        using var world = new TestStage();
        var clicks = 0;
        var scroll = Add(world);
        foreach (var row in scroll.Content.Children)
        {
            var area = new ClickArea();
            area.Clicked += () => clicks++;
            row.Add(area);
        }

        var pages = new SceneObject("Pages", Box.Fill);
        var view = new PageView { Pages = pages };
        world.Add(new SceneObject("View", Box.Sized(400, 400)) { view, pages });
        // Makes the list the first page, so that one hand movement can concern both the list and
        // the pages around it.
        scroll.Object.MoveTo(pages);
        pages.Add(new SceneObject("Second"));
        world.Steps();

        Drag(world, new Vector2(0, 60), steps: 5);
        // This tap lands while the throw is still running: it stops the list and is used up by
        // that. The next tap finds the list at rest and clicks a row.
        world.Tap(Vector2.Zero);
        Assert.Equal(0, scroll.Speed.Y);
        Assert.Equal(0, clicks);
        world.Tap(Vector2.Zero);
        Assert.Equal(1, clicks);

        var before = scroll.Scrolled;
        // Adds up to 100 sideways and 15 upwards. The larger direction decides, so the page turns
        // by one width of 400 and the list keeps its place, without a click.
        Drag(world, new Vector2(-20, 3), steps: 5);
        Assert.Equal(1, view.Current);
        world.Steps(60);
        Assert.Equal(-400, pages.Box.X);
        Assert.Equal(before, scroll.Scrolled);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void The_keyboard_brings_rows_into_sight_before_it_leaves_the_list()
    {
        using var world = new TestStage();
        var scroll = Add(world);
        var visited = new List<string>();
        // The extra stop spans -280 to -220, just under the window's lower edge at -200, so Tab
        // reaches it after the last row.
        foreach (var place in scroll.Content.Children.Append(world.Add(new SceneObject("below", Box.Sized(100, 60, 0, -250)))))
        {
            place.Add(new SliderStop());
        }

        for (var i = 0; i < 22; i++)
        {
            world.Stage.Keys.Press(Key.Tab);
            world.Steps();
            var here = world.Stage.Keys.Holder!.Object;
            visited.Add(here.Name);
            // Rows start out of sight from the fifth on, so the list must have scrolled to the
            // focused row by the end of the same step.
            Assert.True(here.Name == "below" || scroll.Box.CoversCanvasPoint(here.Box.CanvasMiddle));
        }

        Assert.Equal([.. Enumerable.Range(0, 20).Select(i => $"{i}"), "below", "0"], visited);
    }

    /// <summary>A window of 400 on twenty rows of 100.</summary>
    private static ScrollView Add(TestStage world)
    {
        var content = new SceneObject("Content", Box.At(0, 0, 400, 2000))
        {
            Enumerable.Range(0, 20).Select(i => new SceneObject($"{i}", Box.At(0, 100 * i, 400, 100))),
        };
        var scroll = new ScrollView { Content = content };
        world.Add(new SceneObject("Scroll", Box.Sized(400, 400)) { new Mask(), scroll, content });
        world.Steps();
        return scroll;
    }

    private static void Drag(TestStage world, Vector2 by, int steps)
    {
        var place = Vector2.Zero;
        world.Stage.Input.Press(place);
        world.Steps();
        for (var i = 0; i < steps; i++)
        {
            // One move for each step, so that the list sees an even speed up to the release.
            world.Stage.Input.Move(place += by);
            world.Steps();
        }

        world.Stage.Input.Release(place);
        world.Steps();
    }

    private sealed class SliderStop : SliderBase
    {
        protected override float Margin => 0;

        protected internal override void Draw(SkiaSharp.SKCanvas canvas, SkiaSharp.SKRect rect, float opacity) { }
    }
}
