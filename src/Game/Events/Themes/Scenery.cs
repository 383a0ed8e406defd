namespace Game.Maps;

/// <summary>Shapes and objects of one theme, each placed by the point on which it stands: from the upper left, y down.</summary>
public sealed class Scenery(MapTheme theme)
{
    private const float Foot = 0.94f;

    private static readonly Dictionary<string, SKPoint> Origins = new()
    {
        ["island"] = new(170, 72),
        ["node"] = new(170, 72),
        ["pond"] = new(170, 72),
        ["pebble"] = new(40, 18),
        ["bush"] = new(46, 58),
        ["far"] = new(168, 158),
        ["goal"] = new(270, 208),
        ["start"] = new(136, 122),
        ["cloud"] = new(122, 88),
        // From the middle of the screen, at the height of the node that they leave.
        ["bridge-across"] = new(125, 350),
        ["bridge-along"] = new(125, 350),
        ["bridge-goal"] = new(125, 366),
        ["bridge-start"] = new(125, 56),
    };

    public MapTheme Theme => theme;

    /// <summary>On a map the large shapes move by whole pixels. What bobs is too slow for that.</summary>
    public bool Scrolls { get; init; }

    /// <summary>A point from which other things are placed.</summary>
    public static SceneObject Spot(string name, float x, float y, params IEnumerable<SceneObject> things) =>
        new(name, Box.At(x, y, 0, 0)) { things };

    /// <summary>The square of something that stands on a point.</summary>
    public static Box Standing(float x, float y, float size) => Box.At(x - size / 2, y - Foot * size, size, size).HeldAt(0.5f, 1 - Foot);

    public static SceneObject Thing(string name, float x, float y, float size) => House.Picture("objects/" + name, Standing(x, y, size));

    /// <param name="side">1 as it is drawn, -1 mirrored.</param>
    public SceneObject Shape(string shape, float x, float y, float scale = 1, int side = 1, float opacity = 1)
    {
        var file = JourneyThemeSprite.LoadThemeSprite(theme, shape) ?? PictureFile.Placeholder;
        var (origin, size) = (Origins[shape], file.Size);
        var box = Box.At(x - origin.X * scale, y - origin.Y * scale, size.Width * scale, size.Height * scale)
            .HeldAt(origin.X / size.Width, 1 - origin.Y / size.Height);
        box.Scale = new Vector2(side, 1);
        var snaps = Scrolls && shape is not ("island" or "pond" or "pebble" or "bush");
        var made = new SceneObject(shape, box) { new Picture { File = file, TakesHits = false, SnapsToPixels = snaps } };
        made.Opacity = opacity;
        return made;
    }

    public SceneObject Sky(int specks) => new("Sky") { new Panel { Fill = theme.Sky, TakesHits = false }, new Specks(theme, specks) };

    /// <summary>A bank of clouds along the lower edge of a picture.</summary>
    public IEnumerable<SceneObject> Clouds(float width, float bottom, float scale) =>
        Enumerable.Range(0, (int)(width / (190 * scale)) + 2)
            .Select(i => Shape("cloud", i * 190 * scale, bottom + i % 2 * 16 * scale, scale, opacity: 0.55f));

    public SceneObject Flyer(float x, float y, float size) =>
        House.Picture("objects/" + theme.Flyer, Box.Around(new(x, y), size)).Bobbing(3.4f);

    /// <summary>The theme's landmark on its island.</summary>
    public SceneObject Emblem(float x, float y, float scale) => Spot(
        "Emblem",
        x,
        y,
        Shape("island", 0, 0, scale),
        Thing(theme.Props[0], 112 * scale, 12 * scale, 100 * scale),
        Thing(theme.Landmark, 0, 22 * scale, 184 * scale),
        Thing(theme.Props[1], -108 * scale, 30 * scale, 80 * scale));

    /// <summary>What stands around the prize on the goal's island.</summary>
    public SceneObject[] GoalThings() =>
        [Thing(theme.Landmark, -156, 26, 170), Thing(theme.Props[0], 168, 16, 136), Thing(theme.Props[1], 128, 66, 70)];
}
