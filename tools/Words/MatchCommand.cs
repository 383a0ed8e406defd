/*
 * Shows what a seed leads to in a match between two humans, as JSON on the standard output. Run
 * checks the seed, loads the language, then has a MatchReport work out the letters and board rows
 * under the standard rules. A bad seed or a language that can't be opened gives 1.
 */
using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using Global;

namespace Words;

/// <summary>Prints the bonus squares and the letters that a seed gives both players of an ordinary match.</summary>
static class MatchCommand
{
    private static readonly JsonSerializerOptions Readable = new()
    {
        WriteIndented = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new JsonStringEnumConverter() },
    };

    public static int Run(string seedText, string language)
    {
        if (!int.TryParse(seedText, CultureInfo.InvariantCulture, out var seed))
        {
            Console.Error.WriteLine($"A seed is a whole number, not '{seedText}'.");
            return 1;
        }

        if (LoadedLanguage.Open(language) is not { } dictionary)
        {
            return 1;
        }

        var rules = new StandardEventConfiguration();
        rules.SetUpForUseInGame();
        // The code comes from the dictionary's current setting, so the language must have been
        // opened before.
        var code = dictionary.CurrentBoardLanguageSetting!.GetDictionaryCode();
        const Global.MatchType Online = Global.MatchType.standAloneOnline;
        var report = new MatchReport(code, Online, seed, 0, OpponentType.Human, rules, default);
        // The board rows are asked for here, before BoardRows is read below.
        report.AddBoardRowsToReport(rules, useMultipleLetterSequences: false);
        Console.WriteLine(JsonSerializer.Serialize(
            new
            {
                seed,
                language,
                bonusSquares = report.BoardRows!.Select(row => string.Join(' ', row.TileTypes)),
                letters = report.LetterSequences!.Select(Joined),
                opponentLetters = report.BotLetterSequences!.Select(Joined),
            },
            Readable));
        return 0;
    }

    private static string Joined(List<string> letters) => string.Concat(letters);
}
