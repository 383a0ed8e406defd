/*
 * Makes the scene objects for the elements that screens add while they run. ElementFactory asks
 * the table in Source for a type's function, calls it for a fresh object, puts that into its
 * container and fetches the element from it. A look must therefore carry a component of the type
 * it is listed under. Some looks are built here, the others come from BarLooks and ArticleLook.
 */
namespace KovCenterTool;

/// <summary>The small pieces of the help centre's screens, each as wide as a page's panels, for a column.</summary>
internal static class ElementLooks
{
    public const float Width = 702;

    /// <summary>
    /// Looked up by the exact type, so a subclass isn't found under its base: HeadElement needs its
    /// own entry although it is a TitleElement. For a type without an entry AddElement returns
    /// null.
    /// </summary>
    public static ElementSource Source { get; } = new(new Dictionary<Type, Func<SceneObject>>
    {
        [typeof(TitleElement)] = Title,
        [typeof(HeadElement)] = Head,
        [typeof(NothingElement)] = Nothing,
        [typeof(CentredTextElement)] = Centred,
        [typeof(LogoElement)] = () => Logo(Box.Sized(52, 52)),
        [typeof(NavBarElement)] = BarLooks.NavBar,
        [typeof(FooterBarElement)] = BarLooks.Footer,
        [typeof(CategoryButtonElement)] = Category,
        [typeof(SearchElement)] = BarLooks.Search,
        [typeof(ArticleToggleElement)] = ArticleLook.Row,
        [typeof(TextElement)] = ArticleLook.Body,
        [typeof(SpaceElement)] = () => new SceneObject("Space", Box.Sized(Width, 24)) { new SpaceElement() },
        [typeof(UserIdElement)] = UserId,
        [typeof(RatingElement)] = ArticleLook.Rating,
    });

    /// <summary>
    /// One picture serves both components: LogoSelector finds it through the object and names it,
    /// LogoElement holds it as LogoImage and tints it. With two pictures, the tint would miss the
    /// logo that is shown.
    /// </summary>
    public static SceneObject Logo(Box box, bool isThemed = true)
    {
        var picture = new Picture();
        return new("Logo", box) { picture, new LogoSelector(), new LogoElement { LogoImage = picture, AutoApplyTheme = isThemed } };
    }

    private static SceneObject Title()
    {
        var text = new Text { Font = Fonts.Title with { Size = 40 }, Align = Align.Left, ShrinkTo = 0.7f };
        return new("Title", Box.Sized(Width - 16, 48)) { text, new TitleElement { Label = text, AutoApplyTheme = false } };
    }

    private static SceneObject Head()
    {
        var text = new Text
        {
            Font = Fonts.Title with { Size = 54 },
            Align = Align.Left,
            Wraps = true,
            LineHeight = 1.15f,
            ShrinkTo = 0.7f,
        };
        // The words end at 42 + 280 = 322 and the tile starts at 366, so a long title wraps or
        // shrinks within its own box, 44 short of the tile.
        return new("Head", Box.Sized(Width, 262))
        {
            new Panel { Radius = Radii.Sheet },
            new SceneObject("Art", Box.Inset(10, 10, 10, 10)) { new Picture { Name = "own/head-help", Radius = Radii.ActionButton } },
            new SceneObject("Words", Box.At(42, 24, 280, 170)) { text },
            ShownTile.Make('?', Box.At(366, 44, 72, 72), angle: 10),
            new HeadElement { Label = text, AutoApplyTheme = false },
        };
    }

    private static SceneObject Centred()
    {
        var text = new Text { ShrinkTo = 0.7f };
        return new("Centred", Box.Sized(Width, 56)) { text, new CentredTextElement { Label = text, AutoApplyTheme = false } };
    }

    private static SceneObject Nothing()
    {
        var text = new Text { Font = Fonts.PopupTitle, ShrinkTo = 0.6f };
        // The blossom is centred by its numbers: (702 - 220) / 2 = 241. It ends at 24 + 220 = 244,
        // and the words start below it at 262. A change of Width needs a new left edge here.
        return new("Nothing", Box.Sized(Width, 330))
        {
            new SceneObject("Blossom", Box.At(241, 24, 220, 220))
            {
                new Blossom { Colour = Colours.Surface }, House.Picture("own/face-sad", Box.Sized(128, 128)),
            },
            new SceneObject("Words", Box.At(0, 262, Width, 60)) { text },
            new NothingElement { Label = text, AutoApplyTheme = false },
        };
    }

    private static SceneObject Category()
    {
        var row = new ButtonRow("Category", new Vector2(Width, 104), null, "signs/caret-right-bold");
        row.Button.Object.Add(new LayoutPart { GapBefore = 24 });
        // The element gets the row's own button, label and icon, so what it sets on them shows in
        // the row.
        return row.With(new CategoryButtonElement { Button = row.Button, Label = row.Label, ActionIcon = row.Action }).Object;
    }

    private static SceneObject UserId()
    {
        var row = new ButtonRow("UserId", new Vector2(Width, 74), null, "signs/copy-fill");
        return row.With(new UserIdElement { Button = row.Button, Label = row.Label, ActionIcon = row.Action }).Object;
    }
}
