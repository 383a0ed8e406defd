/*
 * Builds the three objects that make up an article in a list: the row with its title, the body and
 * the rating. Body and rating start with no height behind a mask, and ArticleToggleElement unfolds
 * them by setting their height to a part of their content's. The constants here also give that
 * element the row's two heights and the colour of its side when open.
 */
using static KovCenterTool.ElementLooks;

namespace KovCenterTool;

/// <summary>An article: its row, and the text and the rating that unfold on a sheet below it.</summary>
internal static class ArticleLook
{
    public const float OneLine = 90;
    public const float TwoLines = 124;

    private const float Margin = 28;
    private const float Indent = 44;

    public static readonly SKColor OpenSide = SKColor.Parse("#E2B65C");

    public static SceneObject Row()
    {
        var row = new ButtonRow("Heading", new Vector2(Width, OneLine), null, "signs/caret-down-bold");
        // The button fills the article's object, so it grows along when a long title makes the row
        // two lines high.
        row.Button.Box.CopyFrom(Box.Fill);
        (row.Button.Side, row.Button.Shadow, row.Label.Font) = (6, Shadows.Card, Fonts.Subheading);
        var sheet = new SceneObject("Sheet", FromTop(OneLine)) { new Panel { Radius = Radii.ActionButton, Shadow = Shadows.Card } };
        sheet.Active = false;
        // The sheet is put in before the button, so that it lies behind the title.
        return new("Article", Box.Sized(Width, OneLine))
        {
            new LayoutPart { GapBefore = 18 },
            sheet,
            row.Button.Object,
            new ArticleToggleElement { Button = row.Button, Label = row.Label, ActionIcon = row.Action, Sheet = sheet },
        };
    }

    public static SceneObject Body()
    {
        // The column sets this height from its paragraphs, so 0 is only a start.
        var paragraphs = new SceneObject("Paragraphs", FromTop(0))
        {
            new Column { Padding = new Edges(Margin, 24, Margin, 24), Spacing = 10, FitsHeight = true },
        };
        // This label is put into no object. It only holds the text, while the paragraphs show it.
        return Folded("Body", paragraphs, new ArticleTextElement { Label = new Text(), Paragraphs = paragraphs });
    }

    public static SceneObject Paragraph(Text words) =>
        new("Paragraph", Box.Sized(Width - 2 * Margin, words.HeightAt(Width - 2 * Margin))) { words };

    /// <summary>
    /// The words are measured 44 narrower than the point's box, since that is how far they are
    /// indented. Measured at the full width, a point could come out a line too low for its text.
    /// </summary>
    public static SceneObject Point(Text words) => new("Point", Box.Sized(Width - 2 * Margin, words.HeightAt(Width - 2 * Margin - Indent)))
    {
        new SceneObject("Dot", Box.At(12, 7, 20, 20)) { new Blossom { Colour = Colours.Amber } },
        new SceneObject("Words", Box.Inset(Indent, 0, 0, 0)) { words },
    };

    public static SceneObject Rating()
    {
        var (ground, text) = (House.QuietRow(), new Text { Align = Align.Left, Font = Fonts.Subheading });
        var question = new TextElement { Label = text, AutoApplyTheme = false };
        var (like, dislike) = (Thumb("Like", "thumbs-up-fill", 520), Thumb("Dislike", "thumbs-down-fill", 604));
        ground.Radius = Radii.MatchCard;
        // 110 is the ground's 96 and a gap of 14 below it, which unfolds along with the rest.
        var content = new SceneObject("Content", FromTop(110))
        {
            new SceneObject("Ground", Box.At(14, 0, Width - 28, 96)) { ground },
            new SceneObject("Question", Box.At(36, 0, 470, 96)) { text, question },
            like.Object,
            dislike.Object,
        };
        return Folded("Rating", content, new RatingElement
        {
            Background = ground,
            Question = question,
            LikeButton = like,
            DislikeButton = dislike,
        });
    }

    /// <summary>
    /// The content must stay the first child, because ArticleToggleElement takes Children[0] as
    /// what it unfolds.
    /// </summary>
    private static SceneObject Folded(string name, SceneObject content, BaseElement element) =>
        new(name, Box.Sized(Width, 0)) { new Mask(), content, element };

    /// <summary>
    /// Held at its top edge, so that a change of height moves only the bottom.
    /// </summary>
    private static Box FromTop(float height) => Box.At(0, 0, Width, height).HeldAt(0.5f, 1);

    /// <summary>
    /// Colours aren't applied by the element itself here, as AutoApplyTheme is off. The element is
    /// read back from the finished object, so callers can use its Object at once.
    /// </summary>
    private static LikeButton Thumb(string name, string sign, float x)
    {
        var button = Buttons.Sign(sign, 34);
        var element = new LikeButton { Button = button, Label = button.Text, AutoApplyTheme = false };
        return new SceneObject(name, Box.At(x, 12, 68, 68)) { button, element }.Get<LikeButton>()!;
    }
}
