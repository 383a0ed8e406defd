using System.Globalization;
using Engine;

namespace Look;

/// <summary>How a picture is taken: when, how large, in which language, and what is tapped before.</summary>
internal sealed record ViewOptions(float? After, int Width, int Height, string Language, IReadOnlyList<string> Taps)
{
    private const int LongestSide = 8192;

    /// <summary>Fails with one sentence that says what is wrong.</summary>
    public static ViewOptions Read(string[] args)
    {
        var options = new ViewOptions(null, 750, 1334, "en", []);
        for (var i = 0; i < args.Length; i += 2)
        {
            var value = i + 1 < args.Length ? args[i + 1] : "";
            options = args[i] switch
            {
                "--after" when float.TryParse(value, CultureInfo.InvariantCulture, out var seconds) => options with { After = seconds },
                "--size" when value.Split('x') is [var width, var height] && ReadSide(width) is { } w && ReadSide(height) is { } h =>
                    options with { Width = w, Height = h },
                "--language" when TextTables.Languages.Contains(value.Split('-')[0]) => options with { Language = value },
                "--tap" when value != "" => options with { Taps = [.. options.Taps, value] },
                _ => throw new FormatException($"Not understood: '{args[i]} {value}'."),
            };
        }

        return options;
    }

    private static int? ReadSide(string text) => int.TryParse(text, out var side) && side is > 0 and <= LongestSide ? side : null;
}
