/*
 * Supplies the building blocks for the panels of the statistics page. Sheet gives a panel of fixed
 * size, while Stack and Growing start at height 0 and let a column work out the height from their
 * children. The rest wrap a single text, dot or portrait in a placed object, mostly by way of
 * Words.
 */
namespace Game.Statistics;

/// <summary>What the panels of the page are made of.</summary>
internal static class StatsParts
{
    /// <summary>
    /// On a page 750 wide this leaves 24 on either side when centred.
    /// </summary>
    public const float Width = 702;
    public const float Gap = 18;

    public static SceneObject Sheet(string name, float height, params IEnumerable<SceneObject> things) =>
        Sheet(name, Box.Sized(Width, height), things);

    /// <summary>
    /// The panel goes in before the things, so that it lies behind them.
    /// </summary>
    public static SceneObject Sheet(string name, Box box, params IEnumerable<SceneObject> things) =>
        new(name, box) { new Panel { Radius = Radii.Sheet }, things };

    /// <summary>Panels below each other.</summary>
    public static SceneObject Stack(string name, params IEnumerable<SceneObject> panels) =>
        new(name, Box.Sized(Width, 0)) { new Column { Spacing = Gap, FitsHeight = true }, panels };

    /// <summary>A panel that grows when the buttons are put into it.</summary>
    public static SceneObject Growing(string name, float height, params IEnumerable<SceneObject> things) => new(name, Box.Sized(Width, 0))
    {
        new Panel { Radius = Radii.Sheet },
        new Column { FitsHeight = true },
        new SceneObject("Top", Box.Sized(Width, height)) { things },
    };

    public static SceneObject Heading(string term) => House.Label(term, Box.At(26, 16, 320, 46), Fonts.Heading, Align.Left);

    /// <summary>
    /// Ends at 376 + 300 = 676, which leaves the same margin of 26 on the right as Heading has on
    /// the left, and begins 30 after Heading ends.
    /// </summary>
    public static SceneObject Period(string term) =>
        Words(new Text { Key = term, Font = Fonts.Label, Colour = Colours.TextSoft, Align = Align.Right }, Box.At(376, 20, 300, 36));

    public static SceneObject Caption(string term, Box box, Align align = Align.Left) =>
        Words(new Text { Key = term, Font = Fonts.Label, Align = align, ShrinkTo = 0.7f }, box);

    public static SceneObject Words(Text text, Box box) => new("Words", box) { text };

    /// <summary>
    /// The coordinates are the dot's centre, not its corner.
    /// </summary>
    public static SceneObject Dot(SKColor colour, float x, float y) =>
        new("Dot", Box.Around(new(x, y), 18)) { new Ellipse { Fill = colour } };

    public static SceneObject Face(Portrait portrait, Box box) => new("Portrait", box) { portrait };
}
