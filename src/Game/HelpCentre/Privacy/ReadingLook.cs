/*
 * Builds a sheet with a scrolling text, a close button and an OK button, and the rows that fill
 * it. Make hands the finished pieces to a ReadingWrapper; a wrapper then passes a row maker such
 * as Paragraph to the list's Show.
 */
namespace KovCenterTool;

/// <summary>The pieces of a sheet with a long text.</summary>
/// <param name="Text">Scrolls, and holds a row for each paragraph.</param>
public sealed record ReadingSheet(TitleElement Title, ScrollList Text, ButtonElement OkButton, Clickable CloseButton);

internal static class ReadingLook
{
    private const float Margin = 24;
    private const float Indent = 34;

    /// <summary>
    /// The wrapper comes as a function because it requires the ReadingSheet, which exists only once
    /// the pieces are built.
    /// </summary>
    public static SceneObject Make(string name, Func<ReadingSheet, ReadingWrapper> wrapper)
    {
        var (parts, ok) = (new SheetParts(new PopupBuilder()), Buttons.Primary());
        var text = new ScrollList(new Column { Padding = new Edges(Margin, 20, Margin, 20), Spacing = 10, Beside = Place.Start });
        parts.Builder.Close()
            .Add(new SceneObject("Reading", Box.Sized(PopupBuilder.TextWidth, 760)) { House.QuietRow(), text })
            .Button(ok);
        var sheet = new OverlaySheet(parts.Builder);
        return new SceneObject(name)
        {
            sheet,
            wrapper(new ReadingSheet(parts.Title, text, SheetParts.Element(ok), sheet.CloseButton)),
        };
    }

    public static SceneObject Heading(string words) =>
        new("Heading") { new LayoutPart { GapBefore = 16 }, Words(words, Fonts.Subheading) };

    public static SceneObject Paragraph(string words) => new("Paragraph") { Words(words, Fonts.Note) };

    /// <summary>
    /// The row's height is measured at the width the words will really have. A TextWidth of 560
    /// would give a row of 512 and words of 512 - 34 = 478; measured at 512, a text could wrap into
    /// more lines than the row has room for.
    /// </summary>
    public static SceneObject Point(string words)
    {
        const float Width = PopupBuilder.TextWidth - (2 * Margin);
        var text = Words(words, Fonts.Note);
        return new("Point", Box.Sized(Width, text.HeightAt(Width - Indent)))
        {
            new SceneObject("Dot", Box.At(4, 5, 18, 18)) { new Blossom { Colour = Colours.Amber } },
            new SceneObject("Words", Box.Inset(Indent, 0, 0, 0)) { text },
        };
    }

    /// <summary>
    /// Shared by headings, paragraphs and points, so a change here alters all three.
    /// </summary>
    private static Text Words(string words, Font font) =>
        new() { Content = words, Font = font, Wraps = true, Fits = false, BreaksEvenly = false, Marks = true, Align = Align.Left };
}
