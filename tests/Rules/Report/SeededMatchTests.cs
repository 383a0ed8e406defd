/*
 * Pins down what a match report makes of its seed and rules: the board, the letters of player and
 * bot, and the marks laid on the board. Each test opens a loaded dictionary through GameWords,
 * builds rules and a MatchReport, lets AddBoardRowsToReport fill the report and reads rows and
 * sequences back. Seeds and order types have to be set before that call if they are to count. Two
 * tests compare whole reports as JSON, where one differing property is enough to fail.
 */
using System.Text.Json;
using Global;
using Rules.Tests.Words;

namespace Rules.Tests.Report;

public class SeededMatchTests
{
    /// <summary>
    /// Rows are parted by " / " and tiles by blanks, which gives lines of 3, 4, 5, 6 and 7 tiles.
    /// One text serves the three languages, because the board must follow from seed and rules and
    /// not from the dictionary.
    /// </summary>
    private const string Board =
        "TL NB NB / NB DL NB NB / NB NB NB DL NB / NB NB TL NB NB DW / NB NB NB DL NB NB TW";

    /// <summary>Another result here means that two versions of the game can't play each other.</summary>
    [Theory]
    [InlineData(DictionaryCode.en, "BGEDQOSXELKINRATROTPOLABTESZEBCEBTUC")]
    [InlineData(DictionaryCode.sv, "VCANGESRÖNLARERKUPÄTNOLHATNIZJADLATT")]
    [InlineData(DictionaryCode.de, "CHEGNORWELKIMRESPUTNOKGATNIZHADLATTA")]
    public void A_seed_gives_everybody_the_same_board_and_letters(DictionaryCode language, string letters)
    {
        // Each call opens and closes a world of its own, so equal texts mean that no state left
        // over from the first call had a say in the second.
        var mine = StoredMatch(language, 20261226);
        Assert.Equal(mine, StoredMatch(language, 20261226));

        // The checks run on the report read back from JSON, so board and letters must also survive
        // being stored.
        var report = JsonSerializer.Deserialize<MatchReport>(mine)!;
        Assert.Equal(Board, string.Join(" / ", report.BoardRows!.Select(row => string.Join(' ', row.TileTypes))));
        Assert.Equal(letters, string.Concat(report.GetLetterSequence(1).Take(letters.Length)));
    }

    [Fact]
    public void Settings_that_change_later_change_no_running_match()
    {
        using var game = GameWords.Loaded(DictionaryCode.en);
        var rules = Rules();
        var report = NewMatch(rules);
        report.AddBoardRowsToReport(rules, useMultipleLetterSequences: true);
        var before = JsonSerializer.Serialize(report);

        // This is the very rules object the report was made with. With BoardRows emptied the rows
        // have to be built again, and neither the nine DL tiles, the new order type nor the other
        // flag may show in the result.
        rules.AutoSetBonusTiles = true;
        rules.AmountOfDL = 9;
        rules.TileOrderSettings.OrderType = TileOrderTypes.RandomDifferent;
        report.BoardRows = null;
        report.AddBoardRowsToReport(rules, useMultipleLetterSequences: false);
        Assert.Equal(before, JsonSerializer.Serialize(report));
    }

    [Fact]
    public void The_bots_own_letters_and_the_alternate_seed_change_only_what_they_should()
    {
        using var game = GameWords.Loaded(DictionaryCode.en);
        var same = Made(TileOrderTypes.RandomSame, 0);
        var different = Made(TileOrderTypes.RandomDifferent, 0);
        var alternate = Made(TileOrderTypes.RandomSame, 77);

        // RandomSame deals the bot the player's letters. RandomDifferent changes the bot's side
        // alone, and the alternate seed changes the letters but leaves the board as it was.
        Assert.Equal(same.LetterSequences, same.BotLetterSequences!);
        Assert.Equal(same.LetterSequences, different.LetterSequences!);
        Assert.NotEqual(different.LetterSequences, different.BotLetterSequences!);
        Assert.NotEqual(same.LetterSequences, alternate.LetterSequences!);
        Assert.Equal(JsonSerializer.Serialize(same.BoardRows), JsonSerializer.Serialize(alternate.BoardRows));
        Assert.Equal(5, same.LetterSequences!.Count);
        // There are five sequences, so a request for the seventh is answered with the fifth, the
        // last one, and does not start over at the second.
        Assert.Equal(same.GetLetterSequence(5), same.GetLetterSequence(7));

        static MatchReport Made(TileOrderTypes order, int alternateSeed)
        {
            var rules = Rules();
            rules.TileOrderSettings.OrderType = order;
            var report = NewMatch(rules);
            // Zero means no alternate seed here. Both properties must be set before the rows are
            // added, since that is when the letters are dealt.
            report.UseAlternateSeed = alternateSeed != 0;
            report.AlternateSeed = alternateSeed;
            report.AddBoardRowsToReport(rules, useMultipleLetterSequences: true);
            return report;
        }
    }

    /// <summary>
    /// The seven letters of QUIZZES are repeated whole: 58 times 7 makes 406. The bot's second
    /// sequence has to begin with the same repeats.
    /// </summary>
    [Theory]
    [InlineData("QUIZZES", 406)]
    [InlineData("", 99)]
    public void A_daily_challenge_repeats_its_letters_and_never_goes_without(string letters, int expected)
    {
        using var game = GameWords.Loaded(DictionaryCode.en);
        var rules = new DailyChallengeEventConfiguration
        {
            EventGameType = EventGameType.DailyChallenge,
            TileOrderSettings = new TileOrder { OrderType = TileOrderTypes.SetLettersDynamic },
        };
        var report = NewMatch(rules);
        report.AddBoardRowsToReport(rules, useMultipleLetterSequences: true, letters);
        Assert.Equal(expected, report.GetLetterSequence(1).Count);
        Assert.StartsWith(letters + letters, string.Concat(report.GetBotLetterSequence(2)));
    }

    [Fact]
    public void A_term_without_a_translation_is_not_dealt_as_letters()
    {
        using var game = GameWords.Loaded(DictionaryCode.en);
        var rules = Rules();
        rules.TileOrderSettings = new TileOrder { OrderType = TileOrderTypes.SetLetters, SpecificTileOrder = "no_such_term" };
        var report = NewMatch(rules);
        report.AddBoardRowsToReport(rules, useMultipleLetterSequences: false);
        // The key has small letters and underscores, so the pattern fails if the key itself is
        // dealt. What is wanted instead is an ordinary run of at least 50 capitals.
        Assert.Matches("^[A-Z]{50,}$", string.Concat(report.GetLetterSequence(1)));
    }

    [Fact]
    public void Matches_of_an_event_do_not_share_its_board()
    {
        using var game = GameWords.Loaded(DictionaryCode.en);
        var rules = Rules();
        rules.BoardRows = Boards.Report(4, 7).BoardRows!;
        var report = NewMatch(rules);
        report.AddBoardRowsToReport(rules, useMultipleLetterSequences: false);
        report.SetNewCollectibles("Collection", forceRight: true);
        // With forceRight the mark lands on the last tile of each row, and its number goes up by
        // row: 1 at the end of four tiles, 2 at the end of seven.
        Assert.Equal([0, 0, 0, 1], report.BoardRows![0].Collectibles!);
        Assert.Equal([0, 0, 0, 0, 0, 0, 2], report.BoardRows[1].Collectibles!);
        // The report must mark rows of its own. If it wrote into those of the rules, the next
        // match of the event would start with these marks.
        Assert.All(rules.BoardRows, row => Assert.Null(row.Collectibles));
    }

    private static string StoredMatch(DictionaryCode language, int seed)
    {
        using var game = GameWords.Loaded(language);
        var rules = Rules();
        var report = new MatchReport(language, MatchType.standAloneOnline, seed, 0, OpponentType.Human, rules, default);
        report.AddBoardRowsToReport(rules, useMultipleLetterSequences: false);
        return JsonSerializer.Serialize(report);
    }

    private static StandardEventConfiguration Rules()
    {
        var rules = new StandardEventConfiguration();
        rules.SetUpForUseInGame();
        return rules;
    }

    private static MatchReport NewMatch(EventConfigurationBase rules) =>
        new(DictionaryCode.en, MatchType.standAloneOffline, 5, 0, OpponentType.Bot, rules, default);
}
