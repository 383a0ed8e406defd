/*
 * Puts clickable objects on a TestStage, drives them with a simulated hand and keyboard, and
 * checks clicks, states and focus. Add places a 100 by 100 PlainButton in the middle, so that
 * Vector2.Zero lies on it, and steps the stage once. The tests then act, let steps pass and read
 * what listeners heard or which state the button has. PlainButton draws nothing, since no test
 * looks at its picture.
 */
using System.Numerics;

namespace Engine.Tests;

public class ClickableTests
{
    [Fact]
    public void A_click_reaches_each_listener_once_also_when_one_fails_or_removes_itself()
    {
        using var world = new TestStage();
        var heard = new List<string>();
        var button = Add(world);
        button.Clicked += Once;
        // Throws on both taps, which makes the two errors counted below, and stands before the
        // last listener to show that the failure does not cut the round short.
        button.Clicked += () => throw new InvalidOperationException("broken");
        button.Clicked += () => heard.Add("always");
        world.Tap(Vector2.Zero);
        world.Tap(Vector2.Zero);
        Assert.Equal(["once", "always", "always"], heard);
        Assert.Equal(2, world.Errors.Count());

        void Once()
        {
            heard.Add("once");
            // Leaves the list while the event is being raised. The listeners after it must still
            // hear the first tap, and the second tap must pass it by.
            button.Clicked -= Once;
        }
    }

    [Fact]
    public void States_follow_the_hand_and_a_disabled_button_answers_to_nothing()
    {
        using var world = new TestStage();
        var clicks = 0;
        var states = new List<ClickState>();
        var button = Add(world);
        button.Clicked += () => clicks++;
        button.StateChanged += () => states.Add(button.State);
        // The drag ends 300 to the right, far outside the button's half width of 50, so the
        // release gives no click and the state falls back to Normal.
        world.Drag(Vector2.Zero, new Vector2(300, 0));
        Assert.Equal([ClickState.Highlighted, ClickState.Pressed, ClickState.Normal], states);

        button.Interactable = false;
        world.Tap(Vector2.Zero);
        Assert.Equal(ClickState.Disabled, button.State);
        Assert.Equal(0, clicks);
    }

    [Fact]
    public void What_comes_and_goes_below_a_resting_hand_knows_of_it()
    {
        using var world = new TestStage();
        world.Stage.Input.Move(Vector2.Zero);
        world.Steps();
        var button = Add(world);
        world.Steps();
        Assert.Equal(ClickState.Highlighted, button.State);

        // Off and on again between two steps: the resting hand must still count as being over the
        // button.
        button.Object.Active = false;
        button.Object.Active = true;
        world.Steps();
        Assert.Equal(ClickState.Highlighted, button.State);
        button.Object.Active = false;
        world.Steps();
        Assert.Equal(ClickState.Normal, button.State);
        button.Object.Active = true;
        world.Steps();
        Assert.Equal(ClickState.Highlighted, button.State);
        world.Add(new SceneObject("Popup") { new Panel() });
        world.Steps();
        Assert.Equal(ClickState.Normal, button.State);
    }

    [Fact]
    public void Tab_reaches_what_no_popup_covers_and_Enter_clicks_it()
    {
        using var world = new TestStage();
        var heard = new List<string>();
        // Tab goes from top to bottom. "left" lies 5 higher than "right" and so comes first, and
        // the fourth Tab wraps round to "above".
        foreach (var (name, x, y) in new[] { ("right", 200, 0), ("left", -200, 5), ("covered", 0, -300), ("above", 0, 300) })
        {
            var key = new PlainButton();
            key.Clicked += () => heard.Add(name);
            var place = new SceneObject(name, Box.Sized(100, 100, x, y)) { key };
            world.Add(place);
        }

        world.Add(new SceneObject("Popup", Box.Sized(200, 200, 0, -300)) { new Panel() });
        for (var i = 0; i < 4; i++)
        {
            world.Stage.Keys.Press(Key.Tab);
            world.Stage.Keys.Press(Key.Enter);
            world.Steps();
        }

        Assert.Equal(["above", "left", "right", "above"], heard);
        Assert.False(world.Stage.Keys.WantsText);

        // An Enter marked as Held does not click the focused button, nor does a fresh one once a
        // popup covers it, so the count stays at 4.
        world.Stage.Keys.Press(Key.Enter, KeyModifiers.Held);
        world.Steps();
        world.Add(new SceneObject("Popup over all") { new Panel() });
        world.Stage.Keys.Press(Key.Enter);
        world.Steps();
        Assert.Equal(4, heard.Count);
    }

    private static PlainButton Add(TestStage world)
    {
        var button = new PlainButton();
        world.Add(new SceneObject("Button", Box.Sized(100, 100)) { button });
        world.Steps();
        return button;
    }

    private sealed class PlainButton : Clickable
    {
        protected internal override void Draw(SkiaSharp.SKCanvas canvas, SkiaSharp.SKRect rect, float opacity) { }
    }
}
