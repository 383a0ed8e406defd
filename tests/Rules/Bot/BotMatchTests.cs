/*
 * Lets bots play matches built from fixed seeds and checks their rounds against the rules, their
 * strength and their aim. NewMatch builds the report, Play runs a bot over its missing rounds, and
 * Open gives a match model in which the results can be played again. The bot plays the second
 * side, so a test that needs two bots files the first result under RoundData1 and plays once more.
 * Every test keeps a loaded word list open while it runs.
 */
using Global;
using MatchMain;
using Rules.Tests.Words;

namespace Rules.Tests.Bot;

public class BotMatchTests
{
    public static TheoryData<DictionaryCode> AllLanguages => [.. Enum.GetValues<DictionaryCode>()];

    /// <summary>Two bots play a match to its end by the rules that hold for people too.</summary>
    [Theory]
    [MemberData(nameof(AllLanguages))]
    public void Two_bots_finish_a_match_in_every_language(DictionaryCode language)
    {
        using var game = GameWords.Loaded(language);
        var report = NewMatch(language, seed: 11);
        report.RoundData1 = Play(report, strength: 45);
        report.RoundData2 = Play(report, strength: 95);

        var model = Open(report);
        foreach (var (player, lines, rounds) in new[]
        {
            (1, model.scoreLines1, report.RoundData1), (2, model.scoreLines2, report.RoundData2),
        })
        {
            // Plays each round again as if a person had entered it. Take(i) hands over the earlier
            // rounds, whose rows are taken, and i + 1 is the round number that picks the
            // multiplier.
            for (var i = 0; i < rounds.Count; i++)
            {
                var round = rounds[i];
                Assert.True(round.FitsBoard([3, 4, 5, 6, 7], rounds.Take(i)));
                var fits = TileUtil.ReCalculateScoreLines(
                    round.Word!, lines, model.GetRoundMultiplier(i + 1), i + 1, isDailyChallenge: false, []);
                Assert.True(fits, round.Word);
                // Mark the row as used before clearing: ClearScoreLines drops the previews on the
                // other rows and would drop this word too.
                lines[round.Row].lineState = ScoreLineData.LineState.used;
                model.ClearScoreLines();
            }

            // The left side is what the bot claimed for its words, the right side what the model
            // worked out from the same words.
            Assert.Equal(rounds.Sum(round => round.Score), model.GetDisplayScore(player, includeBonus: false));
            Assert.Equal(rounds.Select(round => round.Word).Order(), model.GetPlayedWords(player).Order());
        }

        Assert.Null(model.GetFirstUnusedScoreLine());
    }

    [Fact]
    public void A_bot_that_comes_back_in_mid_match_plays_the_same_words()
    {
        using var game = GameWords.Loaded(DictionaryCode.en);
        var report = NewMatch(DictionaryCode.en, seed: 12);
        var whole = Play(report, strength: 60);
        // The resumed bot knows the first two rounds and the seed, nothing else. Its choices must
        // therefore follow from the report and not from anything kept between rounds.
        var resumed = Play(report, strength: 60, whole.Take(2));
        Assert.Equal(whole.Select(round => round.Word), resumed.Select(round => round.Word));
    }

    /// <summary>Nothing can be made of these letters, so the bot uses up all that it looked at.</summary>
    [Theory]
    [InlineData(SwapTypes.Round, 21)]
    [InlineData(SwapTypes.Game, 7)]
    public void Swaps_let_the_bot_look_further_ahead(SwapTypes swapType, int lettersSeen)
    {
        using var game = GameWords.Loaded(DictionaryCode.en);
        var report = Boards.Report(3, 4, 5, 6);
        report.SwapType = swapType;
        report.AmountOfSwaps = 2;
        // With swaps per round the bot sees its 7 letters and two fresh sets, 7 + 2 * 7 = 21; with
        // swaps per game it stays at 7. E and A lie right behind the Qs, so finding them next
        // proves that exactly this many letters were drawn.
        var pot = new Pot([.. Enumerable.Repeat("Q", lettersSeen), "E", "A"], ["Q"]);
        new BotPlayer(report, [], Open(report).scoreLines2).PlayBotMove(pot, 1, out var word, out var line);
        Assert.Null(word);
        Assert.Null(line);
        Assert.Equal("EA", pot.PeekAhead(2));
    }

    [Fact]
    public void Strength_shows_in_the_words()
    {
        using var game = GameWords.Loaded(DictionaryCode.en);
        var matches = Enumerable.Range(0, 20).Select(seed => NewMatch(DictionaryCode.en, seed)).ToList();
        var weak = matches.SelectMany(report => Play(report, strength: 0)).ToList();
        var strong = matches.SelectMany(report => Play(report, strength: 100)).ToList();

        // A round without a word has no length, and null <= 3 is false, so it counts against the
        // 95 percent. Over 100 rounds, five exceptions would pass.
        Assert.True(weak.Count(round => round.Word?.Length <= 3) >= 0.95 * weak.Count);
        Assert.True(strong.Sum(round => round.Score) > 2 * weak.Sum(round => round.Score));
    }

    /// <summary>Without an aim three of these matches are off by more than 140 points.</summary>
    [Fact]
    public void A_bot_with_an_aim_keeps_to_it_with_all_that_counts_at_the_end()
    {
        using var game = GameWords.Loaded(DictionaryCode.en);
        var misses = Enumerable.Range(0, 20).Select(seed =>
        {
            var report = NewMatch(DictionaryCode.en, seed);
            report.BotAim = 210;
            var rounds = Play(report, strength: 42);
            // The card is full when the words have as many letters as the board has squares.
            // Rounds without a word add nothing to the sum, so they rule the bonus out. With a
            // bonus of 100, words worth 110 on a full card hit the aim of 210 exactly.
            var isFull = rounds.Sum(round => round.Word?.Length) == report.BoardRows!.Sum(row => row.TileTypes.Count);
            return Math.Abs(rounds.Sum(round => round.Score) + (isFull ? report.RoldoBonus : 0) - 210);
        });
        Assert.All(misses, miss => Assert.InRange(miss, 0, 25));
    }

    private static MatchReport NewMatch(DictionaryCode language, int seed)
    {
        var rules = new StandardEventConfiguration();
        // Fills the gaps in the rules, such as missing multipliers, and so comes before the report
        // takes them over.
        rules.SetUpForUseInGame();
        var report = new MatchReport(language, MatchType.standAloneOffline, seed, 0, OpponentType.Bot, rules, default);
        report.AddBoardRowsToReport(rules, useMultipleLetterSequences: false);
        return report;
    }

    private static MatchModel Open(MatchReport report)
    {
        var model = new MatchModel();
        model.CreateScoreLines(report, collectiblesActive: false);
        model.Setup(report.RoundMultipliers!, report.RoldoBonus, 0, 0, 0);
        return model;
    }

    /// <summary>Lets a bot play all rounds that are still missing, as a match does when it opens.</summary>
    private static List<RoundData> Play(MatchReport report, float strength, IEnumerable<RoundData>? played = null)
    {
        (report.AIDifficulty, report.RoundData2) = (strength, [.. played ?? []]);
        // RoundData2 has just been replaced by a new list, so a report can be played repeatedly
        // without rounds of an earlier call leaking in.
        return BotRounds.Play(report);
    }
}
