namespace RuruVeze;

public enum RuruVezeGameState
{
    Starting = 0,

    /// <summary>Only now do tiles, boosters and the menu answer.</summary>
    Playing = 1,
    Paused = 2,
    LevelFailed = 3,
    LevelComplete = 4,
    LevelFinished = 5,
    Quit = 6,
}

/// <summary>How a level stands; all its parts share this.</summary>
public sealed class RuruVezeMatchData(Level level)
{
    public Level Level => level;

    public RuruVezeGameState State { get; set; }

    /// <summary>How often the player has paid to play on.</summary>
    public int Retries { get; set; }

    public bool IsLevelTutorial { get; set; }

    /// <summary>By motif, with those in the rack and on the shelf.</summary>
    public Dictionary<int, int> RemainingTiles { get; private set; } = [];

    public void BuildTileDictionary() => RemainingTiles =
        new[] { level.RegularBoardModel, level.StackedBoardModel, level.RackBoardModel, level.RackOverflowBoardModel }
            .SelectMany(board => board.GetTiles())
            .SelectMany(tile => tile.TileElements)
            .CountBy(element => element.Id)
            .ToDictionary();

    public bool NoTilesLeft() => GetRemainingTileCount() == 0;

    public int GetRemainingTileCount()
    {
        if (RemainingTiles.Count == 0)
        {
            BuildTileDictionary();
        }

        return RemainingTiles.Values.Sum();
    }
}
