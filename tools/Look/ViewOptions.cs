using System.Globalization;

namespace Look;

/// <summary>How a picture is taken: when, how large, in which language, and what is tapped before.</summary>
internal sealed record ViewOptions(float After, int Width, int Height, string Language, IReadOnlyList<string> Taps)
{
    public static ViewOptions Read(string[] args)
    {
        var options = new ViewOptions(1, 750, 1334, "en", []);
        for (var i = 0; i + 1 < args.Length; i += 2)
        {
            options = args[i] switch
            {
                "--after" => options with { After = float.Parse(args[i + 1], CultureInfo.InvariantCulture) },
                "--size" when args[i + 1].Split('x') is [var width, var height] =>
                    options with { Width = int.Parse(width), Height = int.Parse(height) },
                "--language" => options with { Language = args[i + 1] },
                "--tap" => options with { Taps = [.. options.Taps, args[i + 1]] },
                _ => throw new ArgumentException($"Unknown option {args[i]} {args[i + 1]}"),
            };
        }

        return options;
    }
}
