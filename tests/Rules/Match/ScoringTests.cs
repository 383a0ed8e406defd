/*
 * Checks the rules for points, previews, wildcards and cheers, together with the layout of tiles
 * in tray and rack. Most of it calls static helpers with plain values. The tests that look words
 * up hold a loaded English word list, and the one that reads a translation enters a world of its
 * own.
 */
using System.Numerics;
using Base;
using Global;
using MatchMain;
using Rules.Tests.Words;

namespace Rules.Tests.Match;

public class ScoringTests
{
    [Theory]
    [InlineData("ABACADE", "NB TL NB NB NB NB TW", 5, 270)]
    [InlineData("CAB", "NB DL TW", 2, 48)]
    [InlineData("AB", "DW DW", 1, 16)]
    [InlineData("AB", "TW DW NB", 1, 24)]
    [InlineData("*A", "NB NB", 3, 3)]
    public void Bonus_squares_count_under_the_word(string word, string squares, int multiplier, int expected)
    {
        var bonuses = squares.Split(' ').Select(Enum.Parse<TileType>).ToArray();
        // Letter bonuses apply before word bonuses, and word bonuses multiply each other. ABACADE
        // gives 1 + 3 * 3 + 1 + 3 + 1 + 2 + 1 = 18, tripled 54, times 5 is 270; AB on two DW
        // squares gives 4 * 2 * 2 = 16.
        Assert.Equal(expected, TileUtil.GetPointsValueWithBonuses(word, bonuses, letter => Value(letter) * multiplier));

        static int Value(char letter) => letter switch { 'A' or 'E' => 1, 'D' => 2, 'B' or 'C' => 3, _ => 0 };
    }

    [Fact]
    public void A_word_shows_on_every_free_line_that_can_hold_it()
    {
        using var game = GameWords.Loaded(DictionaryCode.en);
        var lines = new[] { 3, 4, 5, 6, 4 }.Select(length => new ScoreLineData(length)).ToList();
        lines[3].SetNewWord("PLAYED", 20, 1);
        lines[3].lineState = ScoreLineData.LineState.used;

        Assert.True(Preview("GAME"));
        Assert.Equal([null, "GAME", "GAME", "PLAYED", "GAME"], lines.Select(line => line.word));
        Assert.Equal(2 * (3 + 1 + 3 + 1), lines[1].score);
        // In a daily challenge a word must fill its line exactly, so the line of 5 loses the
        // preview that the call before had put there.
        Assert.True(Preview("GAME", dailyChallenge: true));
        Assert.Equal([null, "GAME", null, "PLAYED", "GAME"], lines.Select(line => line.word));

        Assert.False(Preview("GAME", dailyChallenge: true, "GAME"));
        Assert.False(Preview("GMAE"));
        Assert.False(Preview("A"));
        Assert.False(Preview(""));
        // A refused word also wipes the previews of the last accepted one, while the used line
        // keeps its word.
        Assert.Equal([null, null, null, "PLAYED", null], lines.Select(line => line.word));

        bool Preview(string word, bool dailyChallenge = false, params string[] used) =>
            TileUtil.ReCalculateScoreLines(word, lines, 2, 2, dailyChallenge, used);
    }

    [Fact]
    public void A_wildcard_offers_what_makes_a_word_and_starts_with_the_best()
    {
        using var game = GameWords.Loaded(DictionaryCode.en);
        TileUtil.GetPossibleChoiceWildcardLetters("QUI*", out var letters, out var best);
        Assert.Superset(new HashSet<char>("DTZ"), letters.ToHashSet());
        Assert.Equal('Z', letters[best]);
        TileUtil.GetPossibleChoiceWildcardLetters("XX*", out letters, out best);
        // Without any match the best index is 0 as well, so a caller has to look at the count
        // before using it.
        Assert.Equal((0, 0), (letters.Count, best));
    }

    /// <summary>
    /// The pairs 6 and 7, and 29 and 30, pin the exact borders of Nice and Amazing. For Great and
    /// Spectacular the cases show one score that is enough, not where they begin.
    /// </summary>
    [Theory]
    [InlineData(6, CheerType.None)]
    [InlineData(7, CheerType.Nice)]
    [InlineData(10, CheerType.Great)]
    [InlineData(29, CheerType.Great)]
    [InlineData(30, CheerType.Amazing)]
    [InlineData(54, CheerType.Spectacular)]
    public void Cheers_grow_with_the_word(int baseScore, CheerType expected) =>
        Assert.Equal(expected, ScoreUtil.GetCheerType(baseScore));

    /// <summary>
    /// 30 points take 0.015 seconds each, 180 points about 0.0033 each.
    /// </summary>
    [Theory]
    [InlineData(0, 30, 0.45f)]
    [InlineData(20, 200, 0.6f)]
    public void Large_scores_count_up_faster(int from, int to, float seconds) =>
        Assert.Equal(seconds, ScoreUtil.GetScoreTickUpTime(from, to), 0.001f);

    [Fact]
    public void The_full_card_is_cheered_with_its_points()
    {
        using var world = new World().Enter();
        world.Get<Translations>().Source = term => term == "ingame_points" ? "Punkte" : null;
        Assert.Equal("+100 Punkte", ScoreUtil.GetCheerMessage(CheerType.Roldo));
    }

    [Fact]
    public void No_tile_keeps_its_place_in_a_shuffle()
    {
        var tiles = Enumerable.Range(0, 7).Select(place => new TileData(place, "A", 1, "")).ToList();
        TileUtil.ShuffleTiles(tiles);
        // Compares the list index with the new tray place. The next check makes sure that the
        // places are still 0 to 6, without gaps or doubles.
        Assert.All(tiles, tile => Assert.NotEqual(tiles.IndexOf(tile), tile.trayPos));
        Assert.Equal(Enumerable.Range(0, 7), tiles.Select(tile => tile.trayPos).Order());
        // A single tile has no other place to go to; the call just has to return.
        TileUtil.ShuffleTiles(tiles[..1]);
    }

    [Fact]
    public void Words_lie_centred_on_the_rack()
    {
        var slots = Enumerable.Range(-3, 7).Select(place => new Vector2(place * 100, 0)).ToList();
        var layouts = LayoutUtil.SetRackPositions(slots, 100);
        Assert.Equal(Enumerable.Range(1, 7), layouts.Keys.Order());
        Assert.All(layouts, layout => Assert.Equal(layout.Key, layout.Value.Length));
        // The layouts are keyed by word length. Slots centred on 0 cancel out, so two letters may
        // lie at -50 and 50, between the slots of an odd word.
        Assert.All(layouts, layout => Assert.Equal(0, layout.Value.Sum(slot => slot.X)));
    }
}
