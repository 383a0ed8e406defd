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
