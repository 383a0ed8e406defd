namespace Game.Widgets;

/// <summary>Small things that nearly every look has, in the style of the house.</summary>
public static class House
{
    /// <summary>One line of a term; the body font unless told.</summary>
    public static SceneObject Label(string term, Box box, Font? font = null, Align align = Align.Centre) =>
        new("Label", box) { new Text { Key = term, Font = font ?? Fonts.Body, Align = align } };

    /// <summary>White with a purple edge, for cheers.</summary>
    public static Text Headline(string? term = null, Font? font = null) => new()
    {
        Key = term,
        Font = font ?? Fonts.Headline,
        Colour = SKColors.White,
        Outline = Colours.Purple,
        Shadow = new Shadow(10, 0, Colours.SidePurple),
        ShrinkTo = 0.5f,
    };

    /// <summary>What a wide window shows of the sky beside the canvas.</summary>
    public static SceneObject SideBlossoms() =>
        new("SideBlossoms") { new Picture { Name = "own/sky-blossoms", Fit = PictureFit.Cover, TakesHits = false } };

    /// <summary>A shipped picture that lets clicks through; one of the "signs" has the colour of text.</summary>
    public static SceneObject Picture(string name, Box box) => new("Picture", box)
    {
        new Picture { Name = name, Tint = TintOf(name, Colours.Text), TakesHits = false },
    };

    /// <summary>The "signs" take the colour of their words; all other pictures keep their own.</summary>
    public static SKColor? TintOf(string picture, SKColor? words) =>
        picture.StartsWith("signs/", StringComparison.Ordinal) ? words : null;

    /// <summary>A white panel on a page.</summary>
    public static Panel Card() => new() { Radius = Radii.Sheet, Shadow = Shadows.Card };

    /// <summary>A pale row on a white ground.</summary>
    public static Panel QuietRow() => new() { Fill = Colours.SurfaceQuiet, Radius = Radii.Panel };

    /// <summary>Lies on the lower end of a list on white, so that no row is cut there.</summary>
    public static SceneObject SoftEnd(float width) => new("SoftEnd", Box.Pinned(new(0.5f, 0), offset: new(0, 15.5f), size: new(width, 33)))
    {
        new Panel { Fill = Fill.Down(SKColors.White.WithAlpha(0), SKColors.White), TakesHits = false },
    };

    /// <summary>A white sparkle with four points.</summary>
    public static SceneObject Star(float x, float y, float size) => Picture("own/sparkle", Box.Around(new(x, y), size));

    /// <summary>The sun of the daily challenge on its disc.</summary>
    public static SceneObject Sun(Box box, float rim) => new("Sun", box)
    {
        new Ellipse { Fill = MatchColours.Sunlight, TakesHits = false },
        Picture("objects/sun-with-face", Box.Inset(rim, rim, rim, rim)),
    };

    /// <summary>Says that something is done or won.</summary>
    public static SceneObject Tick(Box box) => new("Tick", box)
    {
        new Panel { Fill = Colours.DarkBlue, Radius = Radii.Pill, TakesHits = false },
        new SceneObject("Sign", new Box { AnchorMin = new(0.2f), AnchorMax = new(0.8f) })
        {
            new Picture { Name = "signs/check-bold", Tint = SKColors.White, TakesHits = false },
        },
    };
}
