using Global;

namespace Rules.Tests;

/// <summary>Boards to test with.</summary>
internal static class Boards
{
    /// <summary>A match on plain rows of 3 to 7 squares.</summary>
    public static MatchReport Report(params int[] rowLengths) => new()
    {
        BoardRows = [.. (rowLengths.Length > 0 ? rowLengths : [3, 4, 5, 6, 7]).Select(Row)],
        RoundMultipliers = [1, 2, 3, 4, 5],
        RoldoBonus = 100,
    };

    private static BoardRow Row(int length) => new() { TileTypes = [.. Enumerable.Repeat(TileType.NB, length)] };
}
