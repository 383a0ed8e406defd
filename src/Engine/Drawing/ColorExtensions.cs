/*
 * Turns colour texts into Skia colours and changes a colour's alpha. A text that starts with # is
 * read as hex digits, any other is looked up by name, and failure of either gives the caller's
 * fallback instead of an exception.
 */
using SkiaSharp;

namespace Kov.Core.UI;

public static class ColorExtensions
{
    /// <summary>
    /// Case doesn't matter, but spaces aren't trimmed. The numbers have their alpha first, so FF at
    /// the front means opaque.
    /// </summary>
    private static readonly Dictionary<string, SKColor> Names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["red"] = SKColors.Red,
        ["cyan"] = SKColors.Cyan,
        ["blue"] = SKColors.Blue,
        ["darkblue"] = new(0xFF0000A0),
        ["lightblue"] = new(0xFFADD8E6),
        ["purple"] = SKColors.Purple,
        ["yellow"] = SKColors.Yellow,
        ["lime"] = SKColors.Lime,
        ["fuchsia"] = SKColors.Fuchsia,
        ["white"] = SKColors.White,
        ["silver"] = SKColors.Silver,
        ["grey"] = SKColors.Gray,
        ["black"] = SKColors.Black,
        ["orange"] = SKColors.Orange,
        ["brown"] = SKColors.Brown,
        ["maroon"] = SKColors.Maroon,
        ["green"] = SKColors.Green,
        ["olive"] = SKColors.Olive,
        ["navy"] = SKColors.Navy,
        ["teal"] = SKColors.Teal,
        ["aqua"] = SKColors.Aqua,
        ["magenta"] = SKColors.Magenta,
    };

    /// <summary>The same colour with another alpha, 0 to 1.</summary>
    public static SKColor SetAlpha(this SKColor colour, float alpha) =>
        colour.WithAlpha((byte)(Math.Clamp(alpha, 0, 1) * 255 + 0.5f));

    /// <summary>
    /// Reads "#RGB", "#RGBA", "#RRGGBB", "#RRGGBBAA" or a common colour name; anything else gives the fallback.
    /// </summary>
    public static SKColor TryParseAsColor(this string? text, SKColor fallback)
    {
        if (text?.StartsWith('#') == true)
        {
            return TryParseHex(text[1..], out var colour) ? colour : fallback;
        }

        return text != null && Names.TryGetValue(text, out var named) ? named : fallback;
    }

    /// <summary>Alpha stands last here, where Skia wants it first.</summary>
    private static bool TryParseHex(string digits, out SKColor colour)
    {
        // Short forms double each digit: "F80C" becomes "FF8800CC".
        digits = digits.Length is 3 or 4 ? string.Concat(digits.Select(digit => $"{digit}{digit}")) : digits;
        // Set beforehand, because a wrong length skips TryParse, which would otherwise assign it.
        colour = default;
        // Eight digits move their last two to the front: "FF8800CC" becomes "CCFF8800". Six go on
        // as they are, and Skia makes them opaque.
        return digits.Length is 6 or 8 && SKColor.TryParse(digits.Length == 8 ? digits[6..] + digits[..6] : digits, out colour);
    }
}
