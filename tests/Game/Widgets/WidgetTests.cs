/*
 * Tries the small widgets one at a time: choices, page dots, badges, labels, countdowns, menus,
 * layouts and buttons. Nearly all tests put a widget on the stage of their own TestGame, act on it
 * by hand, key or code, and let steps or time pass where the widget needs them before they look at
 * the outcome. The test of the wall clock does without a game and enters a bare World whose clock
 * it sets itself. Positions count from the middle of the stage, so Vector2.Zero hits a widget that
 * was placed without an offset.
 */
using System.Numerics;
using Base;
using Engine;
using Game.Widgets;
using SkiaSharp;

namespace Game.Tests;

public class WidgetTests
{
    [Fact]
    public void Of_a_group_at_most_one_is_chosen_and_each_change_is_told_once()
    {
        using var game = new TestGame();
        var heard = new List<int>();
        var choices = Enumerable.Range(0, 3).Select(_ => new Toggle()).ToArray();
        var group = new ChoiceGroup();
        group.Add(choices);
        group.Changed += heard.Add;
        // The toggles stand 100 apart and are 56 high, so a tap at y = 100 hits only number 1 and
        // one at y = 200 only number 2.
        game.Stage.Root.Add(new SceneObject("Group") { choices.Select((choice, i) => new SceneObject($"{i}", Box.Sized(104, 56, 0, 100 * i)) { choice }) });
        Assert.Equal(-1, group.Chosen);
        game.Hand.Tap(new Vector2(0, 100));
        game.Hand.Tap(new Vector2(0, 200));
        // Tapping the chosen one again is no change and must not be told, and neither is the quiet
        // choice that follows: heard ends with 1 and 2.
        game.Hand.Tap(new Vector2(0, 200));
        group.SetQuietly(0);
        Assert.Equal([1, 2], heard);
        Assert.Equal([true, false, false], choices.Select(choice => choice.IsToggled));
    }

    /// <summary>
    /// Three times next on three pages would lead past the end, but the last page, number 2, stays.
    /// With no pages next does nothing, and the dot of a single page is hidden.
    /// </summary>
    [Theory]
    [InlineData(3, "", "0 Activate, 1 Deactivate, 2 Deactivate")]
    [InlineData(3, "next next next", "0 Deactivate, 1 Deactivate, 2 Activate")]
    [InlineData(0, "next", "")]
    [InlineData(1, "previous", "hidden")]
    public void Page_dots_follow_the_page(int pages, string moves, string dots)
    {
        using var game = new TestGame();
        var container = new PaginationContainer { HideDotsOnSingleSlide = true };
        game.Stage.Root.Add(new SceneObject("Dots") { container });
        container.Initialize(9);
        // A second Initialize replaces the first: were the dots added up, there would be 9 too
        // many.
        container.Initialize(pages);
        // An empty string splits into one empty entry, which would count as a step back below.
        // Leaving such entries out makes it no move at all.
        foreach (var move in moves.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            (move == "next" ? (Action)container.Next : container.Previous)();
        }

        Assert.Equal(pages, container.Object.Children.Count);
        // The name of the current clip loses its first 14 characters, so that only Activate or
        // Deactivate is compared.
        Assert.Equal(dots, string.Join(", ", container.Dots.Select((dot, i) => dot.Object.Active ? $"{i} {dot.Anim.Current!.Name[14..]}" : "hidden")));
    }

    [Theory]
    [InlineData(9)]
    [InlineData(88)]
    [InlineData(888)]
    public void A_badge_shows_its_whole_number(int number)
    {
        using var game = new TestGame();
        var badge = new Badge { Number = number };
        game.Stage.Root.Add(new SceneObject("Badge", Box.Sized(32, 32)) { badge });
        // The text has to be laid out before IsCut can tell anything about it.
        game.Steps();
        Assert.False(badge.Text.IsCut);
    }

    [Fact]
    public void Labels_of_a_row_are_as_small_as_the_one_with_the_least_room()
    {
        using var game = new TestGame();
        var (longest, shortest) = (new Text { Content = "Belohnungen", ShrinkTo = 0.5f }, new Text { Content = "Shop", ShrinkTo = 0.5f });
        game.Stage.Root.Add(new SceneObject("Row")
        {
            new SameSize(longest, shortest),
            new SceneObject("Left", Box.Sized(100, 40)) { longest },
            new SceneObject("Right", Box.Sized(100, 40, 200)) { shortest },
        });
        game.Wait(0.1f);
        // Both boxes are 100 wide, so the longer word must shrink to 100 / its width, and the
        // short one takes over that limit although it has room enough. A word 125 wide would give
        // 0.8 for both.
        Assert.Equal(100 / longest.Measure().X, shortest.Largest, 0.01f);

        // Once the long word is gone the limit must rise again: the row is measured anew and does
        // not just keep the smallest size it has seen.
        longest.Content = "Start";
        game.Wait(0.1f);
        Assert.Equal(1, shortest.Largest);
    }

    [Fact]
    public void A_countdown_shows_zero_when_it_ends_and_ends_once()
    {
        using var game = new TestGame();
        var ends = 0;
        var countdown = new Countdown(TimeBy.Machine) { Text = new Text(), Format = left => $"{left.TotalSeconds}", End = game.Clock.UtcNow.AddSeconds(2) };
        countdown.Ended += () => ends++;
        game.Stage.Root.Add(new SceneObject("Time") { countdown.Text, countdown });
        game.Wait(0.5f);
        // 1.5 s are left, but the format gets whole seconds rounded up, so it shows 2. Zero thus
        // appears only when the time is really over.
        Assert.Equal("2", countdown.Text.Content);
        game.Wait(5);
        // By now the end is 3.5 s past, yet the text stays at zero and does not go below it.
        Assert.Equal("0", countdown.Text.Content);
        Assert.Equal(1, ends);
    }

    /// <summary>
    /// In Berlin the clocks go forward on 28 March 2027 and back on 31 October. The first day runs
    /// from 23:00 to 22:00 UTC and so has 23 hours, the last has 25.
    /// </summary>
    [Theory]
    [InlineData(3, 28, 23)]
    [InlineData(3, 29, 24)]
    [InlineData(10, 31, 25)]
    public void A_day_by_the_wall_clock_is_as_long_as_it_lasts(int month, int day, int hours)
    {
        using var world = new World().Enter();
        var berlin = TimeZoneInfo.FindSystemTimeZoneById("Europe/Berlin");
        var midnight = new DateTime(2027, month, day);
        world.Set<Clock>(new ManualClock(TimeZoneInfo.ConvertTimeToUtc(midnight, berlin), berlin));
        // End is a bare wall-clock time here. Subtracting it from the local time without regard to
        // the zone would give 24 hours in all three cases.
        var left = new Countdown(TimeBy.Local) { Text = new Text(), End = midnight.AddDays(1) }.Left;
        Assert.Equal(hours, left.TotalHours);
        Assert.Equal($"{hours}h 0m", DailyChallengeButton.GetTimeRemainingText(left));
    }

    [Fact]
    public void A_drop_down_opens_over_everything_and_closes_with_a_choice_a_press_elsewhere_or_Escape()
    {
        using var game = new TestGame();
        var heard = new List<int>();
        var menu = new DropDown { Options = ["One", "Two", "Three"], Chosen = 0 };
        menu.Changed += heard.Add;
        game.Stage.Root.Add(new SceneObject("Menu", Box.Sized(300, 60)) { menu });
        game.Steps();
        game.Hand.Tap(Vector2.Zero);
        // The options can be found by name only while the menu is open, hence the tap on the menu
        // before.
        game.Hand.Tap(Find.Name("Two")!.Box.CanvasPosition);
        Assert.Equal([1], heard);
        game.Hand.Tap(Vector2.Zero);
        // A press far from menu and options closes it without a choice, so heard must not grow.
        game.Hand.Tap(new Vector2(0, 500));
        Assert.False(menu.IsOpen);
        game.Hand.Tap(Vector2.Zero);
        // No press goes before it: the release of Escape alone closes the menu.
        game.Stage.Keys.Release(Key.Escape);
        game.Steps();
        Assert.False(menu.IsOpen);
        Assert.Equal([1], heard);

        // Tab reaches the menu, Space opens it, three Downs end on the last option and Enter takes
        // it. The second Enter opens the menu again, which shows that it has kept the focus. A
        // step after each key lets it take effect before the next.
        foreach (var key in new[] { Key.Tab, Key.Space, Key.Down, Key.Down, Key.Down, Key.Enter, Key.Enter })
        {
            game.Stage.Keys.Press(key);
            game.Steps();
        }

        Assert.Equal([1, 2], heard);
        Assert.True(menu.IsOpen);
    }

    /// <summary>
    /// Five children on 400 leave four gaps of 100. A buffer at both ends makes six gaps of 66.7,
    /// and then the first child no longer stands on the edge.
    /// </summary>
    [Theory]
    [InlineData(false, false, false, "0, 100, 200, 300, 400")]
    [InlineData(true, true, false, "66.7, 133.3, 200, 266.7, 333.3")]
    [InlineData(false, false, true, "400, 300, 200, 100, 0")]
    public void Children_share_a_line_evenly(bool start, bool end, bool invert, string places)
    {
        using var game = new TestGame();
        var row = new SceneObject("Row", Box.Sized(400, 50))
        {
            new DivisibleLayoutGroup { BufferStart = start, BufferEnd = end, Invert = invert },
            Enumerable.Range(0, 5).Select(i => new SceneObject($"{i}", Box.Sized(10, 10))),
        };
        game.Stage.Root.Add(row);
        // Box.X counts from the middle of the row, so half its width is added to measure from the
        // left edge. The invariant format keeps the decimal point on machines with another
        // culture.
        Assert.Equal(places, string.Join(", ", row.Children.Select(child => FormattableString.Invariant($"{child.Box.X + 200:0.#}"))));
    }

    [Fact]
    public void Fractions_are_filled_up_to_the_number_of_children()
    {
        using var game = new TestGame();
        var group = new PercentageLayoutGroup();
        var row = new SceneObject("Row", Box.Sized(200, 50)) { group, Enumerable.Range(0, 3).Select(i => new SceneObject($"{i}", Box.Sized(10, 10))) };
        game.Stage.Root.Add(row);
        List<float> parts = [0.25f, 0.75f];
        group.SetChildPercentages(parts);
        // A fraction p lands at p * 200 - 100: 0.25 gives -50 and 0.75 gives 50. The missing third
        // becomes 1, the right edge, and is added to the caller's own list.
        Assert.Equal([-50, 50, 100], row.Children.Select(child => child.Box.X));
        Assert.Equal([0.25f, 0.75f, 1], parts);
    }

    [Fact]
    public void A_title_set_by_code_outlives_a_change_of_language()
    {
        using var game = new TestGame();
        var title = new MultiTextTitle { TranslationsKey = "time_days_hours" };
        var labels = new[] { new Text(), new Text() };
        game.Stage.Root.Add(new SceneObject("Title") { title, labels.Select(label => new SceneObject("Copy") { label }) });
        // The second label is checked because the text must reach more than the first one below
        // the title.
        Assert.Equal(Texts.Get("time_days_hours"), labels[1].Content);
        title.SetText("Great!");
        // A title that still followed its key would now fetch the German term and overwrite what
        // was set.
        Texts.Current.Language = "de";
        Assert.All(labels, label => Assert.Equal("Great!", label.Content));
    }

    [Fact]
    public void A_pressed_button_tints_its_parts_and_gives_their_colours_back()
    {
        using var game = new TestGame();
        // Both parts are white at first, so the tint shows up as exactly the grey of the pressed
        // state.
        var (picture, label) = (new Picture(), new Text { Colour = SKColors.White });
        var half = new SKColor(128, 128, 128);
        var button = new ButtonEx
        {
            SubGraphics = [picture],
            SubTexts = [label],
            Colours = new StateColours(SKColors.White, SKColors.White, half, SKColors.White, half),
        };
        game.Stage.Root.Add(new SceneObject("Button", Box.Sized(100, 100)) { button, picture, label });
        game.Stage.Input.Press(Vector2.Zero);
        game.Steps();
        Assert.Equal((half, half), (picture.Light, label.Colour));
        game.Stage.Input.Release(Vector2.Zero);
        game.Steps();
        Assert.Equal((SKColors.White, SKColors.White), (picture.Light, label.Colour));
    }

    [Fact]
    public void A_disabled_button_turns_grey_with_all_that_stands_on_it_and_back()
    {
        using var game = new TestGame();
        var own = new Text { Colour = SKColors.Red };
        var button = new Button { Label = "10", Icon = "own/gem", Kind = Look.ButtonKind.Price, Interactable = false };
        game.Stage.Root.Add(new SceneObject("Button", Box.Sized(100, 100)) { button, new SceneObject("Own") { own } });
        Assert.NotEqual(SKColors.Red, own.Colour);
        // The kind changes while all is grey. When the button is enabled again, its own label must
        // take the white of the new kind, and the foreign text the red it had before, not the grey
        // in between.
        button.Kind = Look.ButtonKind.Primary;
        button.Interactable = true;
        Assert.Equal(SKColors.Red, own.Colour);
        Assert.Equal(SKColors.White, button.Text.Colour);
    }

    [Fact]
    public void Tiles_are_drawn_once_for_lists_and_keep_their_first_turn()
    {
        using var game = new TestGame();
        var tiles = TileSnapshot.Instance;
        var first = tiles.GetCachedDisplayTileSprite("TileBack_Berry", new Vector3(15, 15, 0))!;
        // The turn is no part of what a picture is found by: whoever asks first settles it, and a
        // later call with another turn gets the same object.
        Assert.Same(first, tiles.GetCachedDisplayTileSprite("TileBack_Berry", Vector3.Zero));
        Assert.NotSame(first, tiles.GetCachedAvatarTileSprite("TileBack_Berry"));
        Assert.Null(tiles.GetCachedAvatarTileSprite(""));
        using var surface = SKSurface.Create(new SKImageInfo(100, 100));
        first.Draw(surface.Canvas, SKRect.Create(100, 100));
        using var pixels = surface.Snapshot().PeekPixels();
        // An untouched surface reads 0 in all channels, so these two pixels prove that something
        // was drawn, and with different colours in different places.
        Assert.True(pixels.GetPixelColor(52, 53) is { Green: > 230 });
        Assert.True(pixels.GetPixelColor(22, 45) is { Red: > 200, Green: < 180 });
    }

    [Fact]
    public void Even_the_shortest_tap_is_seen_and_a_button_comes_up_when_the_hand_leaves_it()
    {
        using var game = new TestGame();
        var button = new Button { Side = 12 };
        game.Stage.Root.Add(new SceneObject("Button", Box.Sized(400, 116)) { button });
        game.Steps(2);
        game.Stage.Input.Press(Vector2.Zero);
        // Press and release come without a step between them. The button must still go down
        // visibly, though the hand is already up.
        game.Stage.Input.Release(Vector2.Zero);
        game.Wait(0.06f);
        Assert.InRange(button.Box.Shift.Y, -9, -6);
        game.Wait(0.3f);
        // The hand still rests over the button, which therefore stands 3 higher than the 0 it
        // returns to once the hand has left.
        Assert.Equal(3, button.Box.Shift.Y);

        game.Stage.Input.Press(Vector2.Zero);
        game.Wait(0.1f);
        Assert.Equal(-9, button.Box.Shift.Y);
        // The button reaches 58 up and down from its middle, so 300 is well outside. It comes up
        // although the press was not released.
        game.Stage.Input.Move(new Vector2(0, 300));
        game.Wait(0.3f);
        Assert.Equal(0, button.Box.Shift.Y);
    }
}
