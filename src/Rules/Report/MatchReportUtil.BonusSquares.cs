using Base;

namespace Global;

public static partial class MatchReportUtil
{
    /// <summary>
    /// Places the bonus squares: the word bonuses at the ends of their rows, the letter bonuses by chance but spread
    /// evenly, no row getting a second one before every row has its first.
    /// </summary>
    public static List<BoardRow> ChooseBonusSquares(
        IReadOnlyList<int> rowLengths, int doubleLetters, int tripleLetters, int doubleWordRow, int tripleWordRow)
    {
        var squares = new BonusSquares(rowLengths);
        squares.EndRowWith(TileType.DW, doubleWordRow);
        squares.EndRowWith(TileType.TW, tripleWordRow);
        squares.Scatter(TileType.DL, doubleLetters);
        squares.Scatter(TileType.TL, tripleLetters);
        return [.. squares.Rows.Select(row => new BoardRow { TileTypes = row })];
    }

    private sealed class BonusSquares(IReadOnlyList<int> rowLengths)
    {
        private static readonly TileType[] LetterBonuses = [TileType.DL, TileType.TL];

        private int bonusLimit = 2;
        private int letterBonusLimit = 1;

        public List<List<TileType>> Rows { get; } =
            [.. rowLengths.Select(length => Enumerable.Repeat(TileType.NB, length).ToList())];

        public void EndRowWith(TileType type, int row)
        {
            if (row >= 0 && row < Rows.Count && Rows[row].Count > 0)
            {
                Rows[row][^1] = type;
            }
        }

        public void Scatter(TileType type, int count)
        {
            var limit = 1;
            for (; count > 0 && Rows.Any(row => row.Contains(TileType.NB)); count--)
            {
                if (!Rows.Any(row => row.Contains(TileType.NB) && HasRoomFor(type, limit, row)))
                {
                    // An event asked for more squares than can be spread evenly: any free one will do.
                    limit = letterBonusLimit = bonusLimit = Rows.Max(row => row.Count);
                }

                PlaceOne(type, limit);
                bonusLimit += IsReachedEverywhere(bonusLimit, GetBonusTileTotal) ? 1 : 0;
                limit += IsReachedEverywhere(limit, row => row.Count(tile => tile == type)) ? 1 : 0;
                letterBonusLimit += IsReachedEverywhere(letterBonusLimit, CountLetterBonuses) ? 1 : 0;
            }
        }

        /// <summary>Misses cost their draws too: both players must use up the same ones.</summary>
        private void PlaceOne(TileType type, int limit)
        {
            while (true)
            {
                var row = Rows[SeededRandom.Shared.Range(0, Rows.Count)];
                var square = SeededRandom.Shared.Range(0, row.Count);
                if (square < row.Count && row[square] == TileType.NB && HasRoomFor(type, limit, row))
                {
                    row[square] = type;
                    return;
                }
            }
        }

        private bool HasRoomFor(TileType type, int limit, List<TileType> row) =>
            GetBonusTileTotal(row) < bonusLimit
            && row.Count(tile => tile == type) < limit
            && CountLetterBonuses(row) < letterBonusLimit;

        private bool IsReachedEverywhere(int limit, Func<List<TileType>, int> count) =>
            Rows.Sum(count) == Rows.Count * limit;

        private static int CountLetterBonuses(List<TileType> row) => GetSpecificBonusTileTotal(row, LetterBonuses);
    }
}
