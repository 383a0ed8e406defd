/*
 * Finds a stored level by its own LevelIndex rather than its place in the list; the first match
 * wins, and a miss is logged and returned as null.
 */
using Base;

namespace RuruVeze;

/// <summary>The levels that ship with the game.</summary>
public sealed record LevelLibrary(List<RuruVezeLevelConfig> Levels)
{
    public const string FileName = "levels/LevelLibrary.json";

    public RuruVezeLevelConfig? GetLevelConfigForIndex(int index)
    {
        Log.Info($"Trying to get level config for index {index}");
        var config = Levels.Find(level => level.LevelIndex == index);
        if (config == null)
        {
            Log.Error($"Could not find level config for index {index}");
        }

        return config;
    }
}
