using Backend;

namespace Global;

/// <summary>One played round. A skipped one has no word and no row.</summary>
public sealed class RoundData
{
    public string? Word { get; set; }

    public int Score { get; set; }

    /// <summary>Index of the score line, −1 for none.</summary>
    public int Row { get; set; } = -1;

    /// <summary>Tiles drawn in the round, −1 when nobody counted.</summary>
    public int DrawnTileCount { get; set; } = -1;

    /// <summary>A round as its player's game told it.</summary>
    public static RoundData Of(QvRound round) => new()
    {
        Word = round.PlayedWord,
        Row = round.Row,
        Score = round.Score,
        DrawnTileCount = round.DrawnTileCount,
    };

    /// <summary>Whether all words of a player can lie on the board together.</summary>
    public static bool FitBoard(IReadOnlyList<RoundData> rounds, IReadOnlyList<int> rowLengths) =>
        rounds.Select((round, i) => round.FitsBoard(rowLengths, rounds.Take(i))).All(fits => fits);

    /// <summary>
    /// Whether the word can lie where the round says it does. Rounds of other players come from their devices and
    /// must pass this before anything is drawn or stored.
    /// </summary>
    public bool FitsBoard(IReadOnlyList<int> rowLengths, IEnumerable<RoundData> earlierRounds)
    {
        if (Row == -1)
        {
            return string.IsNullOrEmpty(Word);
        }

        return Row >= 0
            && Row < rowLengths.Count
            && (Word?.Length ?? 0) <= rowLengths[Row]
            && earlierRounds.All(round => round.Row != Row);
    }
}
