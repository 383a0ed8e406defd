/*
 * Checks how bonus squares are spread over a board: with a scripted list of draws, with 200 real
 * seeds and with counts that the board can not hold. Every test enters a world of its own, since
 * the choice takes its random numbers from there.
 */
using Base;
using Global;

namespace Rules.Tests.Report;

public class BonusSquaresTests
{
    private static readonly int[] DefaultRows = [3, 4, 5, 6, 7];

    /// <summary>Both players must place the same squares with the same draws, misses included.</summary>
    [Fact]
    public void Squares_follow_the_draws_and_misses_cost_theirs()
    {
        using var world = new World().Enter();
        // The draws read as pairs of row and place. (0,0), (3,0) and (1,2) become DL, (4,1) and
        // (2,4) become TL. (0,1) and (1,0) miss because their rows already have a letter bonus,
        // (3,5) because the DW lies there.
        var draws = new ScriptedRandom(0, 0, 0, 1, 3, 5, 3, 0, 1, 2, 1, 0, 4, 1, 2, 4);
        world.Set<SeededRandom>(draws);

        var board = MatchReportUtil.ChooseBonusSquares(DefaultRows, 3, 2, 3, 4);

        // Nothing may be left over, and one draw too many would throw on the empty queue, so the
        // number of draws is checked from both sides.
        Assert.Equal(0, draws.Left);
        Assert.Equal(
            ["DL NB NB", "NB NB DL NB", "NB NB NB NB TL", "DL NB NB NB NB DW", "NB TL NB NB NB NB TW"],
            board.Select(row => string.Join(' ', row.TileTypes)));
    }

    [Fact]
    public void Every_row_of_the_usual_board_gets_one_letter_bonus()
    {
        using var world = new World().Enter();
        for (var seed = 0; seed < 200; seed++)
        {
            SeededRandom.Shared.Reseed(seed);
            var board = MatchReportUtil.ChooseBonusSquares(DefaultRows, 3, 2, 3, 4);
            Assert.All(board, row => Assert.Single(row.TileTypes, tile => tile is TileType.DL or TileType.TL));
            Assert.Equal((TileType.DW, TileType.TW), (board[3].TileTypes[^1], board[4].TileTypes[^1]));
        }
    }

    /// <summary>
    /// Two squares go to the word bonuses: 14 + 2 + 2 = 18, and a board of 25 is simply full.
    /// Negative counts and rows that do not exist place nothing.
    /// </summary>
    [Theory]
    [InlineData(30, 30, 3, 4, 25)]
    [InlineData(14, 2, 3, 4, 18)]
    [InlineData(0, -1, 9, -1, 0)]
    public void A_board_takes_as_many_squares_as_it_has(
        int doubles, int triples, int doubleRow, int tripleRow, int expected)
    {
        using var world = new World().Enter();
        var board = MatchReportUtil.ChooseBonusSquares(DefaultRows, doubles, triples, doubleRow, tripleRow);
        Assert.Equal(expected, board.Sum(row => MatchReportUtil.GetBonusTileTotal(row.TileTypes)));
    }

    private sealed class ScriptedRandom(params int[] draws) : SeededRandom
    {
        private readonly Queue<int> draws = new(draws);

        public int Left => draws.Count;

        /// <summary>
        /// Ignores the range asked for, so the script itself has to stay within the board.
        /// </summary>
        public override int Range(int min, int max) => draws.Dequeue();
    }
}
