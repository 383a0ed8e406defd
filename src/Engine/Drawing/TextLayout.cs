/*
 * Turns a shaped text into lines for one rectangle and settles the scale at which they fit. The
 * constructor does all the measuring: it keeps or wraps the lines, drops those beyond the limit,
 * and ends what is still too wide in "…". Line widths stay in unscaled font units, so room is
 * divided by Scale before it is compared with them, and results are multiplied by it. Glyphs are
 * made on the first request for a line and kept until Dispose.
 */
using SkiaSharp;

namespace Engine;

/// <summary>What a text may do to fit into its rectangle.</summary>
/// <param name="Even">Its lines end with a sentence or are of like length.</param>
/// <param name="Largest">The part of its size that it has where there is room enough.</param>
internal readonly record struct TextRules(
    bool Wraps, bool Fits, int MaxLines, float ShrinkTo, float LineHeight, bool Even = false, float Largest = 1);

/// <summary>A text broken into lines for one rectangle. Lines become glyphs when they are first seen.</summary>
internal sealed class TextLayout : IDisposable
{
    private const string More = "…";

    private readonly ShapedText text;
    private readonly TextPiece[]?[] pieces;
    private readonly List<TextLine> lines;
    /// <summary>
    /// Numbers of the lines that End shortened; Make adds the dots to these.
    /// </summary>
    private readonly HashSet<int> cut = [];

    public TextLayout(ShapedText text, SKSize room, TextRules rules)
    {
        this.text = text;
        (lines, Scale) = rules is { Wraps: true } && room.Width > 0 ? Wrap(room, rules) : KeepLines(room, rules);
        if (rules.MaxLines > 0 && lines.Count > rules.MaxLines)
        {
            lines.RemoveRange(rules.MaxLines, lines.Count - rules.MaxLines);
            End(lines.Count - 1, room.Width / Scale);
        }

        // Shrinking stops at a limit, so a line can still be too wide here. The 0.1 absorbs
        // rounding where Scale was chosen to fit exactly.
        for (var i = 0; rules.Fits && room.Width > 0 && i < lines.Count; i++)
        {
            if (lines[i].Width * Scale > room.Width + 0.1f)
            {
                End(i, room.Width / Scale);
            }
        }

        pieces = new TextPiece[]?[lines.Count];
        IsCut = cut.Count > 0 || (rules is { Wraps: true, Fits: true, MaxLines: 0 } && Height(lines.Count, Scale, rules) > room.Height + 1);
    }

    public int Count => lines.Count;

    public float Scale { get; }

    public bool IsCut { get; }

    public float Width => lines.Max(line => line.Width) * Scale;

    internal int MadeLines => pieces.Count(made => made != null);

    public TextLine this[int line] => lines[line];

    /// <summary>
    /// The layout owns these pieces: they can't be drawn after Dispose.
    /// </summary>
    public TextPiece[] Pieces(int line) => pieces[line] ??= Make(line);

    public void Dispose()
    {
        foreach (var piece in pieces.Where(line => line != null).SelectMany(line => line!))
        {
            piece.Glyphs.Dispose();
        }
    }

    private (List<TextLine> Lines, float Scale) KeepLines(SKSize room, TextRules rules)
    {
        var kept = text.Break(float.MaxValue);
        // Break returns a line even for an empty text, so Max has something to look at.
        var widest = kept.Max(line => line.Width);
        var tooWide = rules.Fits && room.Width > 0 && widest > room.Width;
        var largest = rules.Fits ? rules.Largest : 1;
        // With ShrinkTo 0.85 and Largest 1, a line of 100 in a room of 90 gets 0.9; in a room of
        // 50 it gets 0.85 and is cut later. Min keeps Clamp from throwing when Largest is below
        // ShrinkTo.
        return (kept, tooWide ? Math.Clamp(room.Width / widest, Math.Min(rules.ShrinkTo, largest), largest) : largest);
    }

    private (List<TextLine> Lines, float Scale) Wrap(SKSize room, TextRules rules)
    {
        // Smaller letters may keep a long word whole.
        var scale = rules.Fits ? Shrink(room, rules, keepsWords: true) ?? Shrink(room, rules, keepsWords: false) ?? rules.ShrinkTo : 1;
        return (rules.Even ? text.BreakEvenly(room.Width / scale) : text.Break(room.Width / scale), scale);
    }

    private float? Shrink(SKSize room, TextRules rules, bool keepsWords)
    {
        // Down to 0.9 it tries 1, 0.97, 0.94, 0.91 and 0.9: Max makes the limit itself the last
        // try.
        for (var scale = 1f; ; scale = Math.Max(rules.ShrinkTo, scale - 0.03f))
        {
            var broken = text.Break(room.Width / scale);
            // With a limit of lines, the height isn't looked at.
            var fits = rules.MaxLines > 0 ? broken.Count <= rules.MaxLines : Height(broken.Count, scale, rules) <= room.Height;
            if (fits && !(keepsWords && text.CutsWords(broken)))
            {
                return scale;
            }

            if (scale <= rules.ShrinkTo)
            {
                return null;
            }
        }
    }

    /// <summary>The first line needs no air above it.</summary>
    private float Height(int count, float scale, TextRules rules) => ((count - 1) * rules.LineHeight + 0.9f) * text.Font.Size * scale;

    private void End(int line, float width)
    {
        var dots = new ShapedText(More, text.Font).Width(0, 1);
        var kept = text.Shorten(lines[line], width - dots);
        // Start and End cover only the text's own characters; just the width counts the dots.
        lines[line] = kept with { Width = kept.Width + dots };
        cut.Add(line);
    }

    private TextPiece[] Make(int line)
    {
        var made = text.Pieces(lines[line], Scale).ToList();
        if (cut.Contains(line))
        {
            var dots = new ShapedText(More, text.Font);
            var after = (lines[line].Width - dots.Width(0, 1)) * Scale;
            var style = made.Count > 0 ? made[^1].Style : default;
            made.AddRange(dots.Pieces(new TextLine(0, 1, 0), Scale).Select(piece => piece with { Style = style, From = after }));
        }

        return [.. made];
    }
}
