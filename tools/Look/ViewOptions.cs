/*
 * Parses the options of a picture into an immutable record. Read starts from defaults and walks
 * the arguments in pairs, and each pair yields a changed copy. Taps, typing and scrolling aren't
 * done here but kept as actions on a player, in the order given, for the caller to run.
 */
using System.Globalization;
using Global;
using Journeys;

namespace Look;

/// <summary>How a picture is taken: when, how large, in which language, and what is done before.</summary>
internal sealed record ViewOptions(float? After, int Width, int Height, LocaleUtil.LOCALE Language, IReadOnlyList<Action<Player>> Deeds)
{
    private const int LongestSide = 8192;

    /// <summary>Fails with one sentence that says what is wrong.</summary>
    public static ViewOptions Read(string[] args)
    {
        // With After left null, the caller picks the waiting time.
        var options = new ViewOptions(null, 750, 1334, LocaleUtil.LOCALE.en_GB, []);
        for (var i = 0; i < args.Length; i += 2)
        {
            // A missing value becomes empty text, which the size, number, tap and type cases
            // refuse, so it ends in the error below.
            var value = i + 1 < args.Length ? args[i + 1] : "";
            options = args[i] switch
            {
                "--after" when float.TryParse(value, CultureInfo.InvariantCulture, out var seconds) => options with { After = seconds },
                "--size" when value.Split('x') is [var width, var height] && ReadSide(width) is { } w && ReadSide(height) is { } h =>
                    options with { Width = w, Height = h },
                "--language" when ReadLanguage(value) is { } language => options with { Language = language },
                "--tap" when value != "" => options.Then(player => player.Tap(value)),
                "--type" when value != "" => options.Then(player => player.Type(value)),
                "--scroll" when int.TryParse(value, out var units) => options.Then(player => player.Scroll(units)),
                _ => throw new FormatException($"Not understood: '{args[i]} {value}'."),
            };
        }

        return options;
    }

    /// <summary>
    /// Appends to a new list, so deeds add up, while a repeated --size or --language replaces the
    /// earlier one.
    /// </summary>
    private ViewOptions Then(Action<Player> deed) => this with { Deeds = [.. Deeds, deed] };

    /// <summary>
    /// The cast to a nullable type makes an unknown code give null; without it FirstOrDefault would
    /// return the enum's zero value.
    /// </summary>
    private static LocaleUtil.LOCALE? ReadLanguage(string code) =>
        LocaleUtil.SUPPORTED_LOCALES.Cast<LocaleUtil.LOCALE?>().FirstOrDefault(locale => LocaleUtil.GetSpreadsheetLanguageCode(locale!.Value) == code);

    /// <summary>
    /// Accepts 1 to 8192, so "0", "-5" and "9000" all give null and the --size case doesn't match.
    /// </summary>
    private static int? ReadSide(string text) => int.TryParse(text, out var side) && side is > 0 and <= LongestSide ? side : null;
}
