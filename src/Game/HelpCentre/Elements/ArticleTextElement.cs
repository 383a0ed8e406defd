/*
 * Shows an article's marked text as a column of separate objects, one for each line that isn't
 * empty. Setting Text keeps the whole text in the base element, clears the old paragraphs and
 * builds new ones through ArticleLook.
 */
namespace KovCenterTool;

/// <summary>An article's text, a line of it a paragraph. What is stressed is bold, and a list's points hang.</summary>
public sealed class ArticleTextElement : TextElement
{
    private const string Point = "• ";

    public required SceneObject Paragraphs { get; init; }

    public override string Text
    {
        get => base.Text;
        set
        {
            base.Text = value;
            Paragraphs.DestroyChildren();
            // Trimming each line lets an indented point still be known by its first characters.
            var lines = value.Replace(StringExtension.Strong, "<b>").Replace(StringExtension.EndOfStrong, "</b>")
                .Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
            // "• Open the shop" becomes a hanging point with the words "Open the shop", as the dot
            // is drawn by the point itself.
            Paragraphs.Add(lines.Select(line => line.StartsWith(Point, StringComparison.Ordinal)
                ? ArticleLook.Point(Words(line[Point.Length..]))
                : ArticleLook.Paragraph(Words(line))));
        }
    }

    private static Text Words(string line) => new()
    {
        Content = line,
        Font = Theme.ForBodies,
        Colour = Theme.TextForegroundColor,
        Align = Align.Left,
        Wraps = true,
        Fits = false,
        BreaksEvenly = false,
        Marks = true,
    };
}
