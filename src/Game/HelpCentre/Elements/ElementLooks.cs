namespace KovCenterTool;

/// <summary>The small pieces of the help centre's screens, each as wide as a page's panels, for a column.</summary>
internal static class ElementLooks
{
    private const float Width = 702;

    public static ElementSource Source { get; } = new(new Dictionary<Type, Func<SceneObject>>
    {
        [typeof(TitleElement)] = Title,
        [typeof(LogoElement)] = () => Logo(Box.Sized(52, 52)),
        [typeof(NavBarElement)] = BarLooks.NavBar,
        [typeof(FooterBarElement)] = BarLooks.Footer,
        [typeof(CategoryButtonElement)] = Category,
        [typeof(SearchElement)] = BarLooks.Search,
        [typeof(ArticleToggleElement)] = Article,
        [typeof(TextElement)] = Body,
        [typeof(SpaceElement)] = () => new SceneObject("Space", Box.Sized(Width, 24)) { new SpaceElement() },
        [typeof(UserIdElement)] = UserId,
        [typeof(RatingElement)] = Rating,
    });

    public static SceneObject Logo(Box box, bool isThemed = true)
    {
        var picture = new Picture();
        return new("Logo", box) { picture, new LogoSelector(), new LogoElement { LogoImage = picture, AutoApplyTheme = isThemed } };
    }

    private static SceneObject Title()
    {
        var text = new Text { Align = Align.Left, ShrinkTo = 0.7f };
        return new("Title", Box.Sized(Width - 16, 56)) { text, new TitleElement { Label = text } };
    }

    private static SceneObject Category()
    {
        var row = new ButtonRow("Category", new Vector2(Width, 104), "signs/flower-fill", "signs/caret-right-bold", iconSize: 60);
        return row.With(new CategoryButtonElement { Button = row.Button, Label = row.Label, ButtonIcon = row.Icon, ActionIcon = row.Action }).Object;
    }

    private static SceneObject Article()
    {
        var row = new ButtonRow("Article", new Vector2(Width, 90), null, "signs/caret-down-bold");
        return row.With(new ArticleToggleElement { Button = row.Button, Label = row.Label, ActionIcon = row.Action }).Object;
    }

    private static SceneObject UserId()
    {
        var row = new ButtonRow("UserId", new Vector2(Width, 74), null, "signs/copy-fill");
        return row.With(new UserIdElement { Button = row.Button, Label = row.Label, ActionIcon = row.Action }).Object;
    }

    private static SceneObject Body()
    {
        var text = new Text { Align = Align.Left, Wraps = true, Marks = true };
        return new("Body")
        {
            new Panel { Radius = Radii.Panel },
            new Column { Padding = new Edges(28, 22, 28, 22) },
            new LayoutPart { Width = Width },
            new SceneObject("Words") { text, new LayoutPart { Width = Width - 56 } },
            new TextElement { Label = text },
        };
    }

    private static SceneObject Rating()
    {
        var (ground, text) = (House.QuietRow(), new Text { Align = Align.Left, Font = Fonts.Subheading });
        var question = new TextElement { Label = text, AutoApplyTheme = false };
        var (like, dislike) = (Thumb("Like", "thumbs-up-fill", 520), Thumb("Dislike", "thumbs-down-fill", 606));
        return new("Rating", Box.Sized(Width, 96))
        {
            ground,
            new SceneObject("Question", Box.Inset(28, 0, 200, 0)) { text, question },
            like.Object,
            dislike.Object,
            new RatingElement { Background = ground, Question = question, LikeButton = like, DislikeButton = dislike },
        };
    }

    private static LikeButton Thumb(string name, string sign, float x)
    {
        var button = Buttons.Sign(sign, 34);
        var element = new LikeButton { Button = button, Label = button.Text, AutoApplyTheme = false };
        return new SceneObject(name, Box.At(x, 12, 68, 68)) { button, element }.Get<LikeButton>()!;
    }
}
