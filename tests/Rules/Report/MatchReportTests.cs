/*
 * Guards the stored form of a match and the values that a report or a settings document gets when
 * parts are missing. The storage test writes a report as JSON and checks names, content and a
 * second pass through the serializer. The others build reports and configurations directly and
 * read their derived values.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Global;
using MatchMain;

namespace Rules.Tests.Report;

public class MatchReportTests
{
    /// <summary>Players' running matches are stored under these names.</summary>
    private const string StoredNames =
        """
        Version MatchType RoomId AIDifficulty MasterSeed AlternateSeed UseAlternateSeed BoardRecipe ChallengerUserId
        AnalyticsGameStartLocation AnalyticsGameStartState AnalyticsJFYName AnalyticsJFYPlayerStat
        AnalyticsJFYOpponentStat TimeRemaining CurrentLetters TilesDrawnThisRound CurrentWildCard TotalWildcardsUsed
        SwpasUsedthisRound SwapsRewardedVideoThisRound SwapsBought TotalSwapsUsed TotalSwapsBought
        TotalSwapsRewardedVideo TotalHintsBought TotalHintsRewardedVideo CumulativeMatchTime MatchTime CompletionType
        WinnerId DictionaryCode TotalScore1 TotalScore2 HasRoldo1 HasRoldo2 RoundData1 RoundData2 CurrentHint
        WatchedRewardedAd RewardedVideoSwapsHintsUsed RewardedVideoSwapsHintsShowDateTime OpponentType BoardRows
        LetterSequences BotLetterSequences CollectiblesID InterstitialType EventGameType SwapType TimeLimitType
        LeaderBoardType RoldoBonus RoundMultipliers StatUpdateConditions TimeLimit AmountOfSwaps EventName SwapCost
        IsOfflineMatch IsMultiPlayerMatch IsMatchTypeEvent
        """;

    [Fact]
    public void A_stored_match_keeps_its_names_and_everything_in_it()
    {
        var report = Boards.Report(3, 4);
        report.SwapsUsedThisRound = 2;
        report.CurrentWildCard = TileData.WildType.choice;
        report.CurrentHint = new HintData { Word = "ÅRE", Row = 1, RevealCount = 2 };
        report.RoundData1.Add(new RoundData { Word = "ØL", Row = 0, Score = 12, DrawnTileCount = 7 });
        report.RoundData1.Add(new RoundData());
        report.LetterSequences = [["Å", "B"], ["C"]];
        report.RewardedVideoSwapsHintsShowDateTime.Date = new DateTime(2026, 12, 26, 9, 5, 7);

        var text = JsonSerializer.Serialize(report);
        var names = JsonNode.Parse(text)!.AsObject().Select(member => member.Key);
        // Both lists are sorted, so the order of members is free, but one that is added, dropped
        // or renamed fails here. A null separator splits at white space, line breaks included.
        Assert.Equal(StoredNames.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Order(), names.Order());
        // Comparing the texts spares the report an equality of its own: whatever gets lost in
        // reading is missing from the second text.
        Assert.Equal(text, JsonSerializer.Serialize(JsonSerializer.Deserialize<MatchReport>(text)));
        // An empty round is stored in full, with -1 for row and tile count, so that a skipped
        // round can be told from one on row 0.
        Assert.Contains("""{"Word":null,"Score":0,"Row":-1,"DrawnTileCount":-1}""", text, StringComparison.Ordinal);
        // The stored name differs from the property's. Making them alike would cut stored matches
        // off from their value.
        Assert.Contains("\"SwpasUsedthisRound\":2", text, StringComparison.Ordinal);
    }

    /// <summary>
    /// Offline follows from the match type and multiplayer from having an opponent, be it bot or
    /// human. Statistics count in two quite different cases: an offline event without an opponent
    /// and an online match against a human.
    /// </summary>
    [Theory]
    [InlineData(MatchType.eventOffline, OpponentType.None, true, false, true)]
    [InlineData(MatchType.standAloneOffline, OpponentType.Bot, true, true, false)]
    [InlineData(MatchType.standAloneOnline, OpponentType.Human, false, true, true)]
    [InlineData(MatchType.standAloneOnline, OpponentType.None, false, false, false)]
    public void What_a_match_counts_for(
        MatchType type, OpponentType opponent, bool offline, bool multiplayer, bool counts)
    {
        var rules = new StandardEventConfiguration();
        var report = new MatchReport(DictionaryCode.sv, type, 1, 60, opponent, rules, default);
        Assert.Equal(offline, report.IsOfflineMatch);
        Assert.Equal(multiplayer, report.IsMultiPlayerMatch);
        Assert.Equal(counts, report.StatUpdateConditions);
        Assert.Equal((60f, 24), (report.TimeRemaining, report.Version));
    }

    [Fact]
    public void The_first_of_the_best_rounds_is_the_highest()
    {
        var report = new MatchReport();
        // Without rounds the result is an empty round with row -1, not null, so callers can read
        // it directly.
        Assert.Equal(-1, report.HighestScoringRound1.Row);
        // The first entry has no row and therefore -1. Rows 1 and 2 tie at 35 points, and the
        // earlier round wins.
        report.RoundData1 = [new() { Score = 20 }, new() { Score = 35, Row = 1 }, new() { Score = 35, Row = 2 }];
        Assert.Equal(1, report.HighestScoringRound1.Row);
    }

    [Theory]
    [InlineData("null")]
    [InlineData("[null]")]
    [InlineData("""[{"TileTypes":null}]""")]
    public void A_settings_document_may_leave_everything_out(string boardRows)
    {
        // Two dollar signs make the doubled braces the placeholder, so the single ones stay plain
        // JSON.
        var document = $$"""{"BoardRows":{{boardRows}},"SwapCost":[]}""";
        var configuration = JsonSerializer.Deserialize<StandardEventConfiguration>(document)!;
        // Has to run before the values are read: it replaces the empty SwapCost, supplies
        // multipliers and tile order, and turns a missing list, a missing row and a row without
        // squares alike into an empty board.
        configuration.SetUpForUseInGame();
        Assert.Equal([0, 0, 10], configuration.SwapCost);
        Assert.Equal([1, 2, 3, 4, 5], configuration.RoundMultipliers);
        Assert.Empty(configuration.BoardRows);
        Assert.Equal(TileOrderTypes.RandomSame, configuration.TileOrderSettings.OrderType);

        // An id of nothing but spaces counts as no item.
        var reward = JsonSerializer.Deserialize<EventReward>("""{"Currency":2,"Amount":5,"ItemId":"   "}""")!;
        Assert.Equal("EventReward(Gem, 5, none)", reward.ToString());
    }
}
