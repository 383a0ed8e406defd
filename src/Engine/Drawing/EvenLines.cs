namespace Engine;

/// <summary>Breaks a text into as few lines as it takes: after a sentence or comma where it can, else into lines of like length.</summary>
internal static class EvenLines
{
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
        var average = text.Line(places[0], places[^1]).Width / lines.Count;

        // The best way to each place with one line more at every turn.
        var ways = new Way?[places.Length];
        ways[0] = new Way([], 0);
        for (var turn = 0; turn < lines.Count; turn++)
        {
            var longer = new Way?[places.Length];
            for (var to = 1; to < places.Length; to++)
            {
                var fault = to == places.Length - 1 ? 0 : FaultOfEnding(text.Text.AsSpan(0, places[to]));
                for (var from = to - 1; from >= 0 && text.Line(places[from], places[to]) is var line && line.Width <= width; from--)
                {
                    if (ways[from]?.With(line, MathF.Pow(line.Width / average, 2) + fault) is { } way && !(longer[to]?.Faults < way.Faults))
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

    /// <summary>Only a sentence's end is worth lines of any length; for a comma they may differ a little.</summary>
    private static float FaultOfEnding(ReadOnlySpan<char> line) => line.TrimEnd().TrimEnd("”“»’)") switch
    {
        // A point after a digit may as well belong to a date.
        [.., var before, '.'] when !char.IsDigit(before) => 0,
        [.., '!' or '?' or '…'] => 0,
        [.., ',' or ':' or ';'] => 100,
        _ => 100.25f,
    };

    private sealed record Way(List<TextLine> Lines, float Faults)
    {
        public Way With(TextLine line, float faults) => new([.. Lines, line], Faults + faults);
    }
}
