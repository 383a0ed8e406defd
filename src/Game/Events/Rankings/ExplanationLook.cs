/*
 * Builds the scene objects of an explanation page from parts that the page supplies. Panel makes
 * one numbered step, Word a row of tiles for its picture, and Foreground sets the steps between
 * headline and button. Build then puts the page's curtain and foreground together under one
 * object.
 */
namespace Game.Events;

/// <summary>"How it works": three numbered panels, each with a picture of 240 x 212 and a few words.</summary>
internal static class ExplanationLook
{
    private static readonly Fill Well = Fill.Down(Colours.Pale, Colours.SurfaceQuiet);

    public static SceneObject Foreground(Button close, params IEnumerable<SceneObject> panels)
    {
        var headline = House.Headline("event_how_it_works", Fonts.Headline with { Size = 92 });
        close.Font = Fonts.ButtonLarge;
        close.Text.ShrinkTo = 0.6f;
        return new SceneObject("Foreground")
        {
            Rays.Make(Box.Around(new(375, 120), 3900)),
            new SceneObject("Headline", Box.At(55, 90, 640, 140)) { headline },
            panels,
            new SceneObject("GotIt", Box.At(165, 1110, 420, 104)) { close },
        };
    }

    public static SceneObject Panel(int number, Text title, Text body, params IEnumerable<SceneObject> picture)
    {
        (title.Font, title.Align, title.ShrinkTo) = (Fonts.Button, Align.Left, 0.7f);
        (body.Align, body.VerticalAlign, body.Wraps) = (Align.Left, VerticalAlign.Top, true);
        // Numbers count from 1: the tops are 270, 536 and 802, and the third panel ends at 1038,
        // above the button at 1110.
        return new SceneObject("Step", Box.At(55, 4 + 266 * number, 640, 236))
        {
            new Panel { Radius = Radii.Sheet },
            new SceneObject("Picture", Box.At(12, 12, 240, 212)) { new Panel { Fill = Well, Radius = Radii.ActionButton }, picture },
            new SceneObject("Title", Box.At(278, 52, 344, 46)) { title },
            new SceneObject("Body", Box.At(278, 102, 344, 116)) { body },
            new SceneObject("Number", Box.Around(new(10, 14), 62))
            {
                new Blossom { Border = SKColors.White, BorderWidth = 4 },
                new SceneObject("Digit") { new Text { Content = $"{number}", Font = Fonts.Subheading, Colour = SKColors.White } },
            },
        };
    }

    /// <summary>
    /// For i = 0, 1 and 2 the tiles start at 13, 87 and 161; the last ends at 227, which leaves 13
    /// on both sides of the 240 wide picture.
    /// </summary>
    public static SceneObject Word(float y) => ShownTile.ShortWord(i => Box.At(13 + 74 * i, y, 66, 66));

    /// <summary>
    /// The page is itself a component of this object, so its Object.Destroy removes curtain, mask
    /// and foreground together.
    /// </summary>
    public static SceneObject Build(EventExplanation page) => new("Explanation")
    {
        new Layer { Level = Levels.Explanation },
        new Mask(),
        new HitArea(),
        new SceneObject("Curtain") { page.Background },
        page.Foreground,
        page,
    };
}
