/*
 * Takes the two boards that LevelLoader deals from a stored level and creates the other three
 * itself with fixed sizes, seven by one for the rack and three by one for the rest.
 */
using BoardEngine;

namespace RuruVeze;

/// <summary>The five boards of a level in play.</summary>
public sealed class Level(BoardModel regular, BoardModel stacked)
{
    /// <summary>
    /// LevelLoader gives this id to the board, its layers and its tiles alike.
    /// </summary>
    public const int RegularBoard = 0;
    public const int StackedBoard = 1;
    public const int RackBoard = 2;
    public const int OverflowBoard = 3;
    public const int MatchBoard = 4;

    /// <summary>So many of a kind vanish together.</summary>
    public const int Trio = 3;
    public const int RackSize = 7;

    public BoardModel RegularBoardModel => regular;

    public BoardModel StackedBoardModel => stacked;

    public BoardModel RackBoardModel { get; } = new(RackBoard, new(RackSize, 1), 1, isCentered: true);

    public BoardModel RackOverflowBoardModel { get; } = new(OverflowBoard, new(Trio, 1), 1, isCentered: true, TileType.Stacked);

    public BoardModel MatchBoosterBoardModel { get; } = new(MatchBoard, new(Trio, 1), 1, isCentered: true);
}
