using System.Text;
using SkiaSharp;

namespace Engine;

/// <summary>How a stretch of a text differs from the rest.</summary>
internal readonly record struct TextStyle(bool Bold = false, SKColor? Colour = null, string? Link = null);

/// <summary>
/// Reads the marks of the game's own texts: b, color and link. Each is a switch of its own, so they may cross. What is
/// no mark stays as it stands.
/// </summary>
internal static class TextMarks
{
    /// <summary>The text without its marks, and where which style begins.</summary>
    public static (string Plain, List<(int Start, TextStyle Style)> Styles) Read(string text)
    {
        var plain = new StringBuilder(text.Length);
        var styles = new List<(int, TextStyle)> { (0, default) };
        var style = default(TextStyle);
        for (var i = 0; i < text.Length; i++)
        {
            var end = text[i] == '<' ? text.IndexOf('>', i) : -1;
            if (end < 0 || Change(text.AsSpan(i + 1, end - i - 1), style) is not { } next)
            {
                plain.Append(text[i]);
                continue;
            }

            style = next;
            styles.Add((plain.Length, style));
            i = end;
        }

        return (plain.ToString(), styles);
    }

    private static TextStyle? Change(ReadOnlySpan<char> mark, TextStyle style)
    {
        var equals = mark.IndexOf('=');
        var value = equals < 0 ? "" : mark[(equals + 1)..].Trim('"').ToString();
        return (equals < 0 ? mark : mark[..equals]) switch
        {
            "b" when equals < 0 => style with { Bold = true },
            "/b" => style with { Bold = false },
            "color" when SKColor.TryParse(value, out var colour) => style with { Colour = colour },
            "/color" => style with { Colour = null },
            "link" when value != "" => style with { Link = value },
            "/link" => style with { Link = null },
            _ => null,
        };
    }
}
