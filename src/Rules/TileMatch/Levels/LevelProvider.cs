using Base;

namespace RuruVeze;

/// <summary>Finds and deals the shipped levels. What is missing or broken gives null and a line in the log.</summary>
public static class LevelProvider
{
    private static readonly Lazy<LevelLibrary?> Library = new(() => Content.ReadJson<LevelLibrary>(LevelLibrary.FileName));

    public static RuruVezeLevelConfig? GetLevelConfigForIndex(int index) => Library.Value?.GetLevelConfigForIndex(index);

    public static Level? LoadLevelFromConfig(RuruVezeLevelConfig? config)
    {
        var level = config == null ? null : LevelLoader.Load(config);
        if (config != null && level == null)
        {
            Log.Error($"[LevelProvider] Level {config.LevelIndex} lacks cells.");
        }

        return level;
    }

    public static Level? LoadLevelFromLevelIndex(int levelIndex) => LoadLevelFromConfig(GetLevelConfigForIndex(levelIndex));
}
