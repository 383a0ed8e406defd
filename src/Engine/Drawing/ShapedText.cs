using System.Globalization;
using SkiaSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace Engine;

/// <summary>A text turned into glyphs once. Lines of any width can then be cut from it.</summary>
internal sealed class ShapedText
{
    private readonly List<Run> runs = [];

    // Where each character begins on an endless line.
    private readonly float[] edges;

    public ShapedText(string text, Font font, IReadOnlyList<(int Start, TextStyle Style)> styles)
    {
        Text = text;
        Font = font;
        edges = new float[text.Length + 1];
        for (var i = 0; i < styles.Count; i++)
        {
            var end = i + 1 < styles.Count ? styles[i + 1].Start : text.Length;
            Split(styles[i].Start, end, styles[i].Style);
        }

        for (var i = 0; i < text.Length; i++)
        {
            edges[i + 1] += edges[i];
        }
    }

    public ShapedText(string text, Font font) : this(text, font, [(0, default)]) { }

    public string Text { get; }

    public Font Font { get; }

    public float Width(int start, int end) => edges[end] - edges[start];

    /// <summary>Cuts at line breaks, and at the last gap before the width is full; a longer word is cut anywhere.</summary>
    public List<TextLine> Break(float width)
    {
        var lines = new List<TextLine>();
        var start = 0;
        var gap = -1;
        for (var i = 0; i < Text.Length; i++)
        {
            if (Text[i] == '\n')
            {
                lines.Add(Line(start, i));
                start = i + 1;
                gap = -1;
            }
            else if (IsGap(i))
            {
                gap = i + 1;
            }
            else
            {
                if (Width(start, i + 1) > width + 0.01f && i > start && edges[i + 1] > edges[i])
                {
                    var cut = gap > start ? gap : i;
                    lines.Add(Line(start, cut));
                    start = cut;
                    gap = -1;
                }

                if (IsHyphen(i))
                {
                    gap = i + 1;
                }
            }
        }

        lines.Add(Line(start, Text.Length));
        return lines;
    }

    /// <summary>Whether a word is too long for these lines.</summary>
    public bool CutsWords(List<TextLine> lines) =>
        lines.Exists(line => line.End < Text.Length && Text[line.End] != '\n' && !IsEnd(line.End));

    /// <summary>Where a line may end between two places.</summary>
    public IEnumerable<int> Gaps(int start, int end) => Enumerable.Range(start + 1, Math.Max(0, end - start - 1)).Where(IsEnd);

    /// <summary>The most of a line that fits into a width.</summary>
    public TextLine Shorten(TextLine line, float width)
    {
        var end = line.End;
        while (end > line.Start
            && (Width(line.Start, end) > width || Text[end - 1] is '.' or ',' or ' ' || IsInsideCharacter(end, line)))
        {
            end--;
        }

        return Line(line.Start, end);
    }

    /// <summary>A line's glyphs, with the line's beginning at the origin.</summary>
    public IEnumerable<TextPiece> Pieces(TextLine line, float scale)
    {
        var x = 0f;
        var parts = runs.Where(run => run.Start < line.End && run.End > line.Start);
        foreach (var run in runs.Count > 0 && runs[0].RightToLeft ? parts.Reverse() : parts)
        {
            var glyphs = run.Glyphs.Where(glyph => glyph.Cluster >= line.Start && glyph.Cluster < line.End).ToArray();
            if (glyphs.Length == 0)
            {
                continue;
            }

            var start = x;
            var ids = new ushort[glyphs.Length];
            var places = new SKPoint[glyphs.Length];
            for (var i = 0; i < glyphs.Length; i++)
            {
                ids[i] = glyphs[i].Id;
                places[i] = new SKPoint((x - start + glyphs[i].X) * scale, glyphs[i].Y * scale);
                x += glyphs[i].Advance;
            }

            using var font = MakeFont(run.Face, Font.Size * scale);
            using var builder = new SKTextBlobBuilder();
            builder.AddPositionedRun(ids, font, places);
            if (builder.Build() is { } blob)
            {
                yield return new TextPiece(blob, run.Style, run.Face.IsColoured, start * scale, (x - start) * scale);
            }
        }
    }

    /// <summary>The character that lies at a distance from a line's beginning; the line's end when beyond.</summary>
    public int At(TextLine line, float x)
    {
        for (var i = line.Start; i < line.End; i++)
        {
            if (edges[i + 1] > edges[i] && Width(line.Start, i) + (edges[i + 1] - edges[i]) / 2 > x)
            {
                return i;
            }
        }

        return line.End;
    }

    private bool IsEnd(int place) => IsGap(place - 1) || IsHyphen(place - 1);

    /// <summary>It joins two words, and the first may end a line. "e-mail", "5-day" and "3–5" stay whole.</summary>
    private bool IsHyphen(int i) =>
        Text[i] is '-' or '–' && i > 1 && char.IsLetter(Text[i - 1]) && char.IsLetter(Text[i - 2]);

    private bool IsInsideCharacter(int place, TextLine line) => place < line.End && edges[place + 1] == edges[place];

    /// <summary>French marks have a space before them, but no line begins with one. A space without width only parts lines.</summary>
    private bool IsGap(int i) =>
        Text[i] == '\u200B'
        || (char.IsWhiteSpace(Text[i]) && Text[i] != '\u00A0' && (i + 1 == Text.Length || !"!?:;…".Contains(Text[i + 1])));

    private static SKFont MakeFont(FontFace face, float size) => new(face.Typeface, size)
    {
        Subpixel = true,
        LinearMetrics = true,
        Hinting = SKFontHinting.None,
    };

    public TextLine Line(int start, int end)
    {
        var last = end;
        while (last > start && char.IsWhiteSpace(Text[last - 1]))
        {
            last--;
        }

        return new TextLine(start, end, Width(start, last));
    }

    /// <summary>Finds the faces of a stretch of one style and shapes each part.</summary>
    private void Split(int start, int end, TextStyle style)
    {
        var main = style.Bold ? FontFace.Bold(Font.File) : FontFace.Of(Font.File);
        var face = main;
        var from = start;
        for (var i = start; i < end;)
        {
            var length = StringInfo.GetNextTextElementLength(Text.AsSpan(i, end - i));
            if (Text[i] is '\n' or '\r')
            {
                // No glyph spans two lines, and short runs are found faster.
                Shape(from, i, face, style);
                from = i + length;
            }
            else if (face.IsColoured || !JoinsItsNeighbour(Text[i]))
            {
                var next = main.For(Text.AsSpan(i, length));
                if (next != face)
                {
                    Shape(from, i, face, style);
                    (from, face) = (i, next);
                }
            }

            i += length;
        }

        Shape(from, end, face, style);
    }

    private static bool JoinsItsNeighbour(char character) =>
        char.IsWhiteSpace(character) || CharUnicodeInfo.GetUnicodeCategory(character) is UnicodeCategory.Format or UnicodeCategory.Control;

    private void Shape(int start, int end, FontFace face, TextStyle style)
    {
        if (end <= start)
        {
            return;
        }

        using var buffer = new Buffer();
        buffer.AddUtf16(Text.AsSpan(start, end - start));
        buffer.GuessSegmentProperties();
        using var font = MakeFont(face, Font.Size);
        face.Shaper.Shape(buffer, font);

        // The shaper works in 512 units to the size.
        var unit = Font.Size / 512;
        var infos = buffer.GetGlyphInfoSpan();
        var places = buffer.GetGlyphPositionSpan();
        var glyphs = new List<Glyph>(infos.Length);
        for (var i = 0; i < infos.Length; i++)
        {
            var cluster = start + (int)infos[i].Cluster;
            if (!char.IsControl(Text[cluster]))
            {
                var advance = places[i].XAdvance * unit;
                glyphs.Add(new Glyph((ushort)infos[i].Codepoint, cluster, places[i].XOffset * unit, -places[i].YOffset * unit, advance));
                edges[cluster + 1] += advance;
            }
        }

        runs.Add(new Run(start, end, face, style, buffer.Direction == HarfBuzzSharp.Direction.RightToLeft, glyphs));
    }

    private readonly record struct Glyph(ushort Id, int Cluster, float X, float Y, float Advance);

    private sealed record Run(int Start, int End, FontFace Face, TextStyle Style, bool RightToLeft, List<Glyph> Glyphs);
}

/// <summary>A line's characters, and its width without the space at its end.</summary>
internal readonly record struct TextLine(int Start, int End, float Width);

/// <summary>Glyphs of one style, ready to draw at a distance from the line's beginning.</summary>
internal readonly record struct TextPiece(SKTextBlob Glyphs, TextStyle Style, bool IsColoured, float From, float Width);
