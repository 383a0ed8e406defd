namespace Game.Popups;

/// <summary>
/// Builds a popup from the top down: the dim, and a white frame that is as high as what it holds. What is hidden or
/// empty closes up.
/// </summary>
public sealed class PopupBuilder
{
    public const float Width = 640;

    /// <summary>The width of art, and of what reaches as near to the edge.</summary>
    public const float ArtWidth = 616;

    /// <summary>The width of texts and rows.</summary>
    public const float TextWidth = 568;

    private const float ArtInset = 12;
    private const float Air = 40;

    private readonly PopupFrame frame = new() { HasClose = false };
    private readonly Column column = new() { FitsHeight = true };
    private readonly SceneObject sheet;
    private readonly List<SceneObject> behind = [];
    private float top = Air;
    private float bottom = Air;

    /// <param name="up">How far above the middle of the screen the frame stands.</param>
    public PopupBuilder(float up = 0) => sheet = new("Sheet", Box.Sized(Width, 0, 0, up)) { frame, column };

    /// <summary>A popup without a frame: things placed on the whole canvas, over the dim.</summary>
    public static SceneObject Bare(SceneComponent popup, params IEnumerable<SceneObject> things) =>
        Over(Colours.DeepDim, popup, things);

    private static SceneObject Over(SKColor dim, SceneComponent popup, IEnumerable<SceneObject> things) =>
        new(popup.GetType().Name) { new SceneObject("Dim") { new Dim { Colour = dim } }, things, popup };

    /// <summary>The close button over the corner; with it, Escape and a click beside the popup close it too.</summary>
    public PopupBuilder Close()
    {
        frame.HasClose = true;
        return this;
    }

    /// <summary>A shipped picture across the frame. Things on it are placed from its upper left corner.</summary>
    public PopupBuilder Art(string picture, float height, params IEnumerable<SceneObject> things) =>
        Art(new Picture { Name = picture, Fit = PictureFit.Cover }, height, things);

    /// <summary>The same on any ground, as a <see cref="Panel"/> or a picture that code chooses.</summary>
    public PopupBuilder Art(Drawable ground, float height, params IEnumerable<SceneObject> things)
    {
        top = sheet.Children.All(child => child.Get<LayoutPart>()!.IsIgnored) ? ArtInset : top;
        return Add(
            new SceneObject("Art", Box.Sized(ArtWidth, height)) { new Mask { Radius = Radii.Sheet }, ground, things },
            below: ArtInset);
    }

    /// <summary>Art for a popup that has no picture of its own: one thing in the middle of a sky with rays and sparkles.</summary>
    public PopupBuilder Spotlight(SceneObject thing) => Art(
        new Panel { Fill = Colours.Sides },
        250,
        PrizeClips.TurningRays(Box.Sized(700, 700)),
        House.Star(150, 70, 40),
        House.Star(84, 176, 24),
        House.Star(474, 170, 44),
        House.Star(536, 62, 26),
        thing.Playing(PrizeClips.Sway));

    public PopupBuilder Title(string term) => Title(new Text { Key = term });

    /// <summary>For a title that code fills in; it is given the title's font.</summary>
    public PopupBuilder Title(Text title)
    {
        title.Font = Fonts.PopupTitle;
        title.ShrinkTo = 0.7f;
        return Add(new SceneObject("Title", Box.Sized(TextWidth, 60)) { title });
    }

    public PopupBuilder Body(string term) => Body(new Text { Key = term });

    /// <summary>As many lines as it takes.</summary>
    public PopupBuilder Body(Text body, float gap = 3)
    {
        body.Wraps = true;
        return Add(new SceneObject("Description") { body, new LayoutPart { Width = TextWidth } }, gap);
    }

    /// <summary>Anything else, in the middle and at the size of its box.</summary>
    /// <param name="gap">The room above it.</param>
    /// <param name="below">The room below it, if it is the last.</param>
    public PopupBuilder Add(SceneObject piece, float gap = 16, float below = Air)
    {
        if (piece.Get<LayoutPart>() == null)
        {
            piece.Add(new LayoutPart());
        }

        piece.Get<LayoutPart>()!.GapBefore = gap;
        bottom = below;
        sheet.Add(piece);
        return this;
    }

    /// <summary>One large button; journeys tap it by its name.</summary>
    public PopupBuilder Button(Button button, string name = "Continue", float width = 340) =>
        Add(new SceneObject(name, Box.Sized(width, 104)) { button.Large() }, gap: 35, below: 54);

    /// <summary>Two answers beside each other, named "Deny" and "Confirm". One that is alone stands in the middle.</summary>
    public PopupBuilder Buttons(Button deny, Button confirm)
    {
        var row = new SceneObject("Answers", Box.Sized(TextWidth, 104))
        {
            new Row { Along = Place.Middle, Spacing = 20 },
            new SameSize(deny.Text, confirm.Text),
        };
        foreach (var (name, button) in new[] { ("Deny", deny), ("Confirm", confirm) })
        {
            button.Font = Fonts.Answer;
            button.Text.ShrinkTo = 0.65f;
            button.Side = 12;
            row.Add(new SceneObject(name, Box.Sized(274, 104)) { button });
        }

        return Add(row, gap: 35, below: 54);
    }

    /// <summary>A small button below the large one, as for "Maybe later".</summary>
    public PopupBuilder SmallButton(Button button, string name = "Later", float width = 260)
    {
        button.Font = Fonts.Subheading;
        return Add(new SceneObject(name, Box.Sized(width, 64)) { button }, gap: 32);
    }

    /// <summary>Lies on the frame and takes no room, as a badge over its corner. It is placed from the frame's upper left.</summary>
    public PopupBuilder Over(SceneObject thing)
    {
        thing.Add(new LayoutPart { IsIgnored = true });
        sheet.Add(thing);
        return this;
    }

    /// <summary>A cheer above the frame, as "Level up!".</summary>
    public PopupBuilder Headline(string term) =>
        Over(new SceneObject("Headline", Box.At(0, -200, Width, 160)) { House.Headline(term) });

    /// <summary>Between the dim and the frame, placed on the whole canvas: rays, confetti.</summary>
    public PopupBuilder Behind(SceneObject thing)
    {
        behind.Add(thing);
        return this;
    }

    /// <param name="popup">A <see cref="PopUp"/>, unless a scene shows it by itself, outside the queue.</param>
    public SceneObject Build(SceneComponent popup)
    {
        (popup as PopUp)?.CloseButton ??= frame.HasClose ? frame.Close : null;
        return Over(Colours.Dim, popup, [.. behind, Sheet()]);
    }

    /// <summary>The frame alone, for what looks like a popup and stands in no queue.</summary>
    public SceneObject Sheet()
    {
        column.Padding = new Edges(0, top, 0, bottom);
        return sheet;
    }
}
