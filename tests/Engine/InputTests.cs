/*
 * Checks where boxes lie, which object a pointer meets and in what order components hear of it.
 * Places count from the middle of a 750 x 1334 canvas with y upwards, while Box.At takes the
 * distance from the parent's upper left corner. The small components at the end write what they
 * hear into a list shared with the test, so one comparison covers both events and order. Presses,
 * moves and a lost focus are reported to the stage, and the steps that follow carry them to the
 * components.
 */
using System.Numerics;

namespace Engine.Tests;

public class InputTests
{
    [Fact]
    public void A_picture_rectangle_lies_where_the_picture_shows_it()
    {
        using var world = new TestStage();
        var box = world.Add(new SceneObject("Menu", Box.At(20, 44, 60, 60))).Box;
        // The middle of the box is 20 + 30 from the left and 44 + 30 from the top: 50 - 375 = -325
        // and 667 - 74 = 593.
        Assert.Equal(new Vector2(-325, 593), box.CanvasPosition);
        Assert.True(box.CoversCanvasPoint(new Vector2(-350, 600)));
        var inner = new SceneObject("Inner", Box.At(10, 0, 20, 20));
        box.Owner!.Add(inner);
        // The inner box counts from the corner of its parent at (-355, 623), and its middle is 20
        // to the right and 10 down.
        Assert.Equal(new Vector2(-335, 613), inner.Box.CanvasPosition);
        box.Angle = 90;
        // The inner middle was 10 left of and 20 above the parent's. A quarter turn against the
        // clock makes that 20 left and 10 below. Rounding takes out what the turn adds in float
        // errors.
        Assert.Equal(new Vector2(-345, 583), Round(inner.Box.CanvasPosition));
    }

    [Fact]
    public void A_tap_clicks_what_is_in_front_and_a_drag_goes_to_the_ancestor_that_wants_it()
    {
        using var world = new TestStage();
        var heard = new List<string>();
        world.Add(new SceneObject("Below") { new Panel(), new Hand("below", heard) });
        world.Add(new SceneObject("Card", Box.Sized(400, 400))
        {
            new Panel(),
            new Dragger(heard),
            new SceneObject("Block", Box.Sized(100, 100)) { new Panel(), new Hand("block", heard) },
        });

        world.Tap(Vector2.Zero);
        // The card ends at 200, so this tap goes past it to the object below.
        world.Tap(new Vector2(300, 0));
        Assert.Equal(["block down", "block up", "block click", "below down", "below up", "below click"], heard);

        heard.Clear();
        world.Drag(Vector2.Zero, new Vector2(60, 0));
        // The block has no drag handler, so the drag goes up to the card, while the block keeps
        // its press and hears the release. Having become a drag, the press gives no click.
        Assert.Equal(["block down", "begin", "drag 60", "block up", "end"], heard);
    }

    [Theory]
    [InlineData(false, "button button button")]
    [InlineData(true, "button below")]
    public void A_double_click_does_not_reach_what_takes_the_place_of_its_button(bool makesWay, string clicks)
    {
        using var world = new TestStage();
        var heard = new List<string>();
        var (below, button) = (new ClickArea(), new ClickArea());
        world.Add(new SceneObject("Below") { below });
        world.Add(new SceneObject("Button", Box.Sized(100, 100)) { button });
        below.Clicked += () => heard.Add("below");
        button.Clicked += () => heard.Add("button");
        // This handler comes after the one that writes, so the first click is heard before the
        // button goes.
        button.Clicked += () => button.Object.Active = !makesWay;

        for (var click = 1; click <= 3; click++)
        {
            // Only the second press is marked as the second of a double click. When the button has
            // made way, that press must be lost and not reach what lies below. The third is a
            // click of its own and does reach it.
            world.Stage.Input.Press(Vector2.Zero, isSecond: click == 2);
            world.Stage.Input.Release(Vector2.Zero);
            world.Steps(6);
        }

        Assert.Equal(clicks, string.Join(' ', heard));
    }

    [Fact]
    public void Frames_see_the_press_of_the_quickest_tap_before_its_click()
    {
        using var world = new TestStage();
        var heard = new List<string>();
        world.Add(new SceneObject("Block", Box.Sized(100, 100)) { new Panel(), new Hand("block", heard), new Watcher(heard) });
        // Both come before a step has run. The release has to wait until a frame has seen
        // PressedNow, so "seen" stands between down and up.
        world.Stage.Input.Press(Vector2.Zero);
        world.Stage.Input.Release(Vector2.Zero);
        world.Steps(3);
        Assert.Equal(["block down", "seen", "block up", "block click"], heard);
    }

    [Fact]
    public void A_press_ends_with_the_focus_even_when_both_come_at_once()
    {
        using var world = new TestStage();
        var heard = new List<string>();
        world.Add(new SceneObject("Tile", Box.Sized(100, 100)) { new Panel(), new Dragger(heard) });
        world.Stage.Input.Press(Vector2.Zero);
        world.Stage.Input.Move(new Vector2(60, 0));
        // Press, move and lost focus all wait for the same step. The drag must still begin and
        // move before it ends, and no release is reported here: the focus alone ends it.
        world.Stage.Focus(false);
        world.Steps(2);
        Assert.Equal(["begin", "drag 60", "end"], heard);
    }

    [Fact]
    public void A_button_that_is_held_when_the_focus_goes_is_not_clicked()
    {
        using var world = new TestStage();
        var heard = new List<string>();
        world.Add(new SceneObject("Button", Box.Sized(100, 100)) { new Panel(), new Hand("button", heard) });
        world.Stage.Input.Press(Vector2.Zero);
        world.Steps(2);
        // The button is still held here, so losing the focus releases it without a click.
        world.Stage.Focus(false);
        world.Steps(2);
        Assert.Equal(["button down", "button up"], heard);

        world.Stage.Input.Press(Vector2.Zero);
        world.Stage.Input.Release(Vector2.Zero);
        // Here the release came before the focus went, so the click counts, although no step ran
        // in between.
        world.Stage.Focus(false);
        world.Steps(2);
        Assert.Equal("button click", heard[^1]);
    }

    [Fact]
    public void A_new_parent_changes_nothing_that_is_seen()
    {
        using var world = new TestStage();
        var scene = new SceneObject("Tile", Box.Sized(20, 10, 30, 0));
        var small = world.Add(new SceneObject("Small", Box.Sized(100, 100, 50, 50)) { scene });
        (small.Box.Scale, small.Box.Angle) = (new Vector2(0.5f), 90);
        // The shift is set before the bounds are taken, so it has to survive the move too.
        scene.Box.Shift = new Vector2(4, 0);
        var before = scene.Box.CanvasBounds();

        var large = world.Add(new SceneObject("Large", Box.Sized(400, 400)));
        large.Box.Scale = new Vector2(2);
        scene.MoveTo(large);
        Assert.Equal((Round(before.Min), Round(before.Max)), (Round(scene.Box.CanvasBounds().Min), Round(scene.Box.CanvasBounds().Max)));
        // The seen scale of 0.5 under a parent of scale 2 makes 0.25 of its own. The angle of the
        // old parent passes to the tile, as the new one is not turned.
        Assert.Equal((0.25f, 90), (scene.Box.Scale.X, scene.Box.Angle));
    }

    [Fact]
    public void What_is_switched_off_is_neither_seen_nor_hit()
    {
        using var world = new TestStage();
        var (front, layer) = (new Panel(), new Layer { Level = 1 });
        // Back is added later and would lie in front. Only the layer's level puts Front first.
        world.Add(new SceneObject("Front") { layer, front });
        world.Add(new SceneObject("Back") { new Panel() });
        Assert.Equal("Front", Top());
        layer.TakesInput = false;
        Assert.Equal("Back", Top());
        layer.TakesInput = true;
        Assert.Equal("Front", Top());
        layer.Enabled = false;
        Assert.Equal("Back", Top());

        // Asks anew at each call, so each answer reflects the switches as they are then.
        string Top() => world.Stage.Input.Under(Vector2.Zero).First().Name;
    }

    [Fact]
    public void Areas_hear_when_they_meet_and_part()
    {
        using var world = new TestStage();
        var heard = new List<string>();
        world.Add(new SceneObject("Rack", Box.Sized(100, 100)) { new Area(), new Feeler(heard) });
        var tile = world.Add(new SceneObject("Tile", Box.Sized(40, 40, 200, 0)) { new Area() });
        world.Steps();
        // The rack spans -50 to 50 and the tile is 40 wide, so at 60 it begins at 40 and overlaps
        // by 10. Two steps follow, and the meeting must still be heard only once.
        tile.Box.X = 60;
        world.Steps(2);
        tile.Box.X = 200;
        world.Steps();
        tile.Box.X = 0;
        world.Steps();
        // Switching a touching tile off counts as parting.
        tile.Active = false;
        world.Steps();
        Assert.Equal(["Tile comes", "Tile goes", "Tile comes", "Tile goes"], heard);
    }

    [Fact]
    public void Layers_and_depth_decide_who_is_in_front()
    {
        using var world = new TestStage();
        var lifted = new SceneObject("Lifted") { new Layer { Level = 5 }, new Panel() };
        world.Add(lifted);
        world.Add(new SceneObject("Depths")
        {
            new Layer { ByDepth = true },
            new SceneObject("Near") { new Panel() },
            new SceneObject("Far") { new Panel() },
        });
        // Far is added later and would be in front. Under a layer that goes by depth the smaller
        // depth is nearer, so -200 brings Near forward. Lifted stays ahead of both by its level.
        Find.Name("Near")!.Box.Depth = -200;
        Assert.Equal(["Lifted", "Near", "Far"], world.Stage.Input.Under(Vector2.Zero).Select(scene => scene.Name));
    }

    /// <summary>
    /// Takes out float errors, so that places can be compared exactly.
    /// </summary>
    private static Vector2 Round(Vector2 place) => new(MathF.Round(place.X), MathF.Round(place.Y));

    /// <summary>
    /// Writes press, release and click as separate entries, so a test can tell a press that ended
    /// without a click.
    /// </summary>
    private sealed class Hand(string name, List<string> heard) : SceneComponent, ITakesPress, ITakesClick
    {
        public void Pressed(Pointer pointer) => heard.Add(name + " down");

        public void Released(Pointer pointer) => heard.Add(name + " up");

        public void Clicked(Pointer pointer) => heard.Add(name + " click");
    }

    private sealed class Watcher(List<string> heard) : SceneComponent
    {
        protected internal override void Frame()
        {
            // Writes only in frames in which the stage reports a new press, which places that
            // frame among the events.
            if (Stage.Input.PressedNow)
            {
                heard.Add("seen");
            }
        }
    }

    /// <summary>
    /// The area handed over is the other one, so the entries carry the name of what came or went.
    /// </summary>
    private sealed class Feeler(List<string> heard) : SceneComponent, ITakesAreas
    {
        public void AreaEntered(Area area) => heard.Add(area.Object.Name + " comes");

        public void AreaLeft(Area area) => heard.Add(area.Object.Name + " goes");
    }

    /// <summary>
    /// Takes drags but no presses, so it can stand on an ancestor while a child hears the press.
    /// The sideways way goes into the entry.
    /// </summary>
    private sealed class Dragger(List<string> heard) : SceneComponent, ITakesDrag
    {
        public void DragBegun(Pointer pointer) => heard.Add("begin");

        public void Dragged(Pointer pointer) => heard.Add($"drag {pointer.Moved.X}");

        public void DragEnded(Pointer pointer) => heard.Add("end");
    }
}
