namespace Engine;

/// <summary>Breaks a text into as few lines as it takes: after a sentence where it can, else into lines of like length.</summary>
internal static class EvenLines
{
    // A line that ends with a comma may be longer than its neighbours.
    private const float AfterComma = 0.85f;

    public static List<TextLine> BreakEvenly(this ShapedText text, float width)
    {
        var lines = text.Break(width);
        var even = new List<TextLine>(lines.Count);
        for (int first = 0, last = 0; last < lines.Count; last++)
        {
            // A written line break lies between two lines.
            if (last + 1 == lines.Count || lines[last + 1].Start > lines[last].End)
            {
                even.AddRange(Spread(text, lines[first..(last + 1)], width));
                first = last + 1;
            }
        }

        return even;
    }

    private static List<TextLine> Spread(ShapedText text, List<TextLine> lines, float width)
    {
        if (lines.Count == 1)
        {
            return lines;
        }

        int[] places = [lines[0].Start, .. text.Gaps(lines[0].Start, lines[^1].End), lines[^1].End];

        // The best way to each place with one line more at every turn.
        var ways = new Way?[places.Length];
        ways[0] = new Way([], 0, 0);
        for (var turn = 0; turn < lines.Count; turn++)
        {
            var longer = new Way?[places.Length];
            for (var to = 1; to < places.Length; to++)
            {
                var isGood = to == places.Length - 1 || EndsSentence(text.Text, places[to]);
                var weight = text.Text.AsSpan(0, places[to]).TrimEnd() is [.., ','] ? AfterComma : 1;
                for (var from = to - 1; from >= 0 && text.Line(places[from], places[to]) is var line && line.Width <= width; from--)
                {
                    if (ways[from]?.With(line, isGood, weight) is { } way && !(longer[to]?.IsBetterThan(way) ?? false))
                    {
                        longer[to] = way;
                    }
                }
            }

            ways = longer;
        }

        // A word that is wider than a line has no gap to break at.
        return ways[^1]?.Lines ?? lines;
    }

    /// <summary>A point after a digit may as well belong to a date.</summary>
    private static bool EndsSentence(string text, int place)
    {
        var end = text.AsSpan(0, place).TrimEnd().TrimEnd("”“»’)");
        return end is [.., var before, '.'] ? !char.IsDigit(before) : end is [.., '!' or '?' or '…'];
    }

    /// <param name="Torn">How many lines end within a sentence.</param>
    private sealed record Way(List<TextLine> Lines, int Torn, float Squares)
    {
        public Way With(TextLine line, bool isGood, float weight) =>
            new([.. Lines, line], Torn + (isGood ? 0 : 1), Squares + weight * line.Width * line.Width);

        public bool IsBetterThan(Way other) => (Torn, Squares).CompareTo((other.Torn, other.Squares)) < 0;
    }
}
