namespace Game.Home;

/// <summary>The card that all banners share, 280 x 270: art, two lines of words, and a button in the corner.</summary>
public sealed class BannerLook
{
    public const string Folder = "Prefabs/EventBannersSquare/";

    /// <param name="ground">A picture of 264 x 178.</param>
    /// <param name="term">That of the title; the line below has "_desc" after it. Null where code fills them in.</param>
    public BannerLook(string ground, string? term, Button action)
    {
        Ground = new Picture { Name = ground, Fit = PictureFit.Cover };
        Title = new Text { Key = term, Font = Fonts.Subheading, Align = Align.Left, ShrinkTo = 0.68f };
        Note = new Text { Key = term == null ? null : term + "_desc", Font = Fonts.Note, Align = Align.Left };
        Action = action;
    }

    public static Box Size => Box.Sized(280, 270);

    public Picture Ground { get; }

    public Text Title { get; }

    public Text Note { get; }

    public Button Action { get; }

    /// <summary>More than 60 makes room for a price.</summary>
    public float ActionWidth { get; init; } = 60;

    /// <summary>Orange starts a match or opens an event.</summary>
    public static Button Play() => new() { Kind = ButtonKind.Primary, Icon = "signs/play-fill", IconSize = 28 };

    public static Button Quiet(string sign) => new() { Kind = ButtonKind.Quiet, Icon = "signs/" + sign, IconSize = 28 };

    /// <param name="things">They lie on the art, and are placed from its upper left corner.</param>
    public SceneObject Build(BaseBanner banner, params IEnumerable<SceneObject> things)
    {
        var card = new Button { Radius = Radii.EventCard, Side = 6, Shadow = Shadows.Card };
        var words = 250 - ActionWidth - 14;
        banner.Buttons = [card, Action];
        banner.Tint = new SceneObject("Tint", Box.Inset(0, 0, 0, -6))
        {
            new Panel { Fill = Colours.LightBlue, Radius = Radii.EventCard, TakesHits = false },
        };
        banner.SetTint(0);
        return new SceneObject(banner.GetType().Name, Size)
        {
            new SceneObject("Card")
            {
                card,
                new SceneObject("Art", Box.At(8, 8, 264, 178)) { new Mask { Radius = Radii.ActionButton }, Ground, things },
                new SceneObject("Title", Box.At(18, 189, words, 36)) { Title },
                new SceneObject("Note", Box.At(18, 222, words, 30)) { Note },
                new SceneObject("Action", Box.At(268 - ActionWidth, 192, ActionWidth, 58)) { Action },
                banner.Tint,
            },
            banner,
        };
    }
}
