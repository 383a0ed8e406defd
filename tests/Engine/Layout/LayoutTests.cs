/*
 * Checks where rows, columns and grids put their children and how large they make themselves. Each
 * test builds a scene from sized parts, lets the layout run through Apply or a frame of the
 * TestStage, and compares boxes with numbers worked out by hand. Positions are those of centres,
 * with y growing upwards.
 */
using System.Numerics;

namespace Engine.Tests;

public class LayoutTests
{
    [Fact]
    public void A_row_shares_its_room_at_once_when_asked()
    {
        using var world = new TestStage();
        var row = new Row { Padding = new Edges(10, 0), Spacing = 10 };
        var scene = world.Add(new SceneObject("Row", Box.Sized(320, 100))
        {
            row,
            Part("A", 50, 40),
            new SceneObject("B", Box.Sized(50, 20)) { new LayoutPart { Grows = 1 } },
            new SceneObject("Left out", Box.Sized(9, 9, 77, 0)) { new LayoutPart { IsIgnored = true } },
            Part("C", 50, 40),
        });
        row.Apply();
        // Of 320, the padding takes 20, the two gaps 20 and A and C 100, so B grows to 180. A then
        // lies at -160 + 10 + 25 = -125. The ignored part keeps its own 77 and takes no room.
        Assert.Equal([-125, 0, 77, 125], scene.Children.Select(child => child.Box.X));
        Assert.Equal(180, scene.Children[1].Box.Width);

        scene.Children[1].Active = false;
        world.Steps();
        // Without B nothing grows, so C moves up behind A: -160 + 10 + 50 + 10 + 25 = -65.
        Assert.Equal([-125, 77, -65], scene.Children.Where(child => child.Active).Select(child => child.Box.X));
    }

    [Fact]
    public void A_column_grows_with_its_content_and_what_lies_in_it_does_too()
    {
        using var world = new TestStage();
        var inner = new SceneObject("Inner") { new Row { Spacing = 5 }, Part("1", 30, 30), Part("2", 30, 60) };
        var outer = new SceneObject("Outer", Box.Sized(200, 0))
        {
            new Column { FitsHeight = true, Spacing = 10, Padding = 20, Beside = Place.Start },
            Part("A", 100, 50),
            inner,
        };
        outer.Box.Pivot = new Vector2(0.5f, 1);
        world.Add(outer);
        world.Steps();
        // The height is 20 + 50 + 10 + 60 + 20 = 160, so the inner row must have its size before
        // the column adds it up.
        Assert.Equal(new Vector2(200, 160), outer.Box.Size);
        Assert.Equal(new Vector2(65, 60), inner.Box.Size);
        // Counted from the top edge, where the pivot lies: padding 20, A 50, spacing 10 and half
        // of the inner 60.
        Assert.Equal(-110, inner.Box.Y);

        inner.Add(Part("3", 30, 100));
        world.Steps();
        Assert.Equal(200, outer.Box.Height);
        Assert.Equal(100, inner.Box.Width);
    }

    [Fact]
    public void A_bubble_is_as_high_as_its_words_at_their_own_width()
    {
        using var world = new TestStage();
        var words = new Text { Content = "Words that need several lines in a narrow bubble", Wraps = true };
        var list = world.Add(new SceneObject("Chat", Box.Sized(700, 0))
        {
            new Column { FitsHeight = true },
            new SceneObject("Bubble") { words, new LayoutPart { Width = 200 } },
        });
        world.Steps();
        Assert.Equal(new Vector2(200, words.HeightAt(200)), words.Box.Size);
        Assert.Equal(words.Box.Height, list.Box.Height);
        // Guards against measuring the words at the width of the list, which would give fewer
        // lines and too low a bubble.
        Assert.True(words.Box.Height > words.HeightAt(700));
    }

    /// <summary>
    /// Both grids start 200 wide. With 0 columns the width decides: 3 cells of 50 and 2 gaps of 25
    /// fill it exactly, and the last row starts at the left. With 2 columns the grid takes three
    /// rows, and the fifth cell is centred at 0.
    /// </summary>
    [Theory]
    [InlineData(0, 250, "-75 50, 0 50, 75 50, -75 -50, 0 -50")]
    [InlineData(2, 250, "-37.5 100, 37.5 100, -37.5 0, 37.5 0, 0 -100")]
    public void A_grid_fills_row_by_row(int columns, float width, string places)
    {
        using var world = new TestStage();
        var grid = new Grid { Cell = new Vector2(50, 75), Spacing = 25, Columns = columns, FitsWidth = columns > 0, FitsHeight = true, CentresLastRow = columns > 0 };
        var scene = world.Add(new SceneObject("Grid", Box.Sized(width - 50, 0)) { grid, Enumerable.Range(0, 5).Select(i => Part($"{i}", 1, 1)) });
        world.Steps();
        Assert.Equal(places, string.Join(", ", scene.Children.Select(child => FormattableString.Invariant($"{child.Box.X} {child.Box.Y}"))));
    }

    private static SceneObject Part(string name, float width, float height) => new(name, Box.Sized(width, height));
}
