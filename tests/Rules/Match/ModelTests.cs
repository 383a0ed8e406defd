/*
 * Checks the state of a running match: tiles moving between tray and rack, letter pots of a
 * resumed round, scores with the bonus for a full card, and collectibles. NewMatch gives an empty
 * board with rows of 3 to 7 squares and a bonus of 100, and Play puts finished words on the first
 * player's lines without asking whether they exist.
 */
using MatchMain;

namespace Rules.Tests.Match;

public class ModelTests
{
    private static readonly string[] Alphabet = [.. "ABCDEFGHIJKLMNOPQRST".Select(letter => letter.ToString())];

    [Fact]
    public void Tiles_join_the_rack_last_and_leave_no_gap()
    {
        var tiles = "CAT".Select((letter, place) => new TileData(place, letter.ToString(), 1, ""));
        var model = new MatchModel { tiles = [.. tiles] };
        foreach (var tile in model.tiles.ToList())
        {
            model.ChangeTileLoc(tile, TileData.Location.rack);
        }

        Assert.Equal("CAT", model.GetCurrentBuildWord());
        // Taking the A out moves the T from place 2 to 1. Put back, the A goes behind it, hence
        // CTA.
        model.ChangeTileLoc(model.tiles[1], TileData.Location.tray);
        Assert.Equal([0, 1], model.GetRackTiles().Select(tile => tile.rackPos));
        model.ChangeTileLoc(model.tiles[1], TileData.Location.rack);
        Assert.Equal("CTA", model.GetCurrentBuildWord());
    }

    /// <summary>Two rounds drew 16 letters, this one 7, and QRSTABC are in the player's hand.</summary>
    [Fact]
    public void A_resumed_round_deals_the_same_letters_and_goes_on_behind_them()
    {
        var model = NewMatch();
        // The sequence has 20 letters and starts over at its end. After 16 letters this round
        // began at Q, and its 7 letters ran over the end to C, so the player goes on with D at 23
        // - 20 = 3. The bot's pot stands at the start of the round instead.
        model.GeneratePots(Alphabet, Alphabet, 23, 16, "QRSTABC");
        var dealt = Enumerable.Range(0, 14).Select(_ => model.playerPot.GetNextLetterFromPot());
        Assert.Equal("QRSTABC" + "DEFGHIJ", string.Concat(dealt));
        Assert.Equal("QRST", model.botPot.PeekAhead(4));
    }

    [Fact]
    public void Only_a_full_card_earns_the_bonus_and_a_word_tried_out_counts()
    {
        var model = NewMatch();
        Assert.Equal(1, model.GetCurrentRoundMultiplier());
        Play(model, 0, "ABC", 10);
        Play(model, 1, "ABCD", 30);
        Play(model, 2, "ABCDE", 30);
        Play(model, 3, "ABCDEF", 20);
        model.currentRound = 4;
        Assert.True(model.CanAchieveBonus(1));
        // Rows 1 and 2 both have 30 points; the earlier one wins. The other player has no words,
        // which gives null.
        Assert.Same(model.scoreLines1[1], model.GetBestScoringLine(true));
        Assert.Null(model.GetBestScoringLine(false));

        var last = model.GetFirstUnusedScoreLine()!;
        last.SetNewWord("ABCDEFG", 40, 5);
        last.lineState = ScoreLineData.LineState.preview;
        // The preview counts like a played word: 10 + 30 + 30 + 20 + 40 = 130. It also fills the
        // last row, which adds 100 for the full card. Once it is cleared, asking for the bonus
        // changes nothing.
        Assert.Equal((130, 230), (model.GetDisplayScore(1, false), model.GetDisplayScore(1, true)));
        model.ClearScoreLines();
        Assert.Equal(90, model.GetDisplayScore(1, true));
        Assert.Equal([30, 30, 20, 10, 0], model.GetDescendingScores(1));
    }

    [Fact]
    public void One_short_word_loses_the_bonus_for_good()
    {
        var model = NewMatch();
        // Row 1 has 4 squares, so three letters leave one empty.
        Play(model, 1, "ABC", 10);
        model.currentRound = 1;
        Assert.False(model.CanAchieveBonus(1));
    }

    [Fact]
    public void Only_the_players_own_lines_carry_collectibles()
    {
        var report = Boards.Report();
        report.BoardRows![2].Collectibles = [0, 0, 1, 0, 0];
        var model = new MatchModel();
        model.CreateScoreLines(report, true);
        model.scoreLines1[2].collectibles[0] = 5;
        Assert.Equal([5, 0, 1, 0, 0], model.scoreLines1[2].collectibles);
        // The line must hold its own copy, or collecting something in the model would alter the
        // report.
        Assert.Equal([0, 0, 1, 0, 0], report.BoardRows[2].Collectibles!);
        Assert.All(model.scoreLines2, line => Assert.Equal(0, line.collectibles.Sum()));
    }

    private static MatchModel NewMatch()
    {
        var model = new MatchModel();
        model.CreateScoreLines(Boards.Report(), false);
        model.Setup([1, 2, 3, 4, 5], 100, 0, 0, 0);
        return model;
    }

    private static void Play(MatchModel model, int row, string word, int score)
    {
        model.scoreLines1[row].SetNewWord(word, score, 1);
        model.scoreLines1[row].lineState = ScoreLineData.LineState.used;
    }
}
