using System.Text.Json;
using BrastelApi;
using Global.PlayerSurvey;
using MorlenConnector;

/// <summary>
/// The tables behind levels, rewards and statistics: at first those that ship with the game, then the service's. A
/// table that is missing or damaged stays as it was.
/// </summary>
public sealed class GameData
{
    public GameData()
    {
        Import(ClientProperties.ShippedText);
        ImportCachedData();
    }

    /// <summary>Raised after the service's tables were taken over.</summary>
    public event Action? OnDataImported;

    public static GameData Instance => World.Current.Get<GameData>();

    /// <summary>The service has sent its tables since the start.</summary>
    public bool DataImported { get; private set; }

    public bool HasCachedSettings => Stored is { HasProperties: true };

    public ProgressionLevelTable LevelTable { get; } = new();

    public ProgressionRoadTable ProgressionRoadTable { get; } = new();

    public ProgressionFramesTable ProgressionFramesTable { get; } = new();

    public ProgressionSettings ProgressionSettings { get; private set; } = new();

    public ProgressionRoadSettings ProgressionRoadSettings { get; private set; } = new();

    public ProgressionTierVisualsConfig ProgressionTierVisualsConfig { get; } = new();

    public ProgressionRewardTable RewardTable { get; } = new();

    public DailyRewardTable DailyRewardTable { get; } = new();

    public SeasonalRewardTable SeasonalBundleTable { get; } = new();

    public TrackedStatsTable TrackedStatsTable { get; } = new();

    public EventDisplayConfiguration EventDisplayConfig { get; } = new();

    public AvatarDataTable AvatarDataTable { get; } = new();

    public RivalryBadges RivalryBadges { get; } = new();

    public RuruVeze.RuruVezeConfiguration RuruVezeConfiguration { get; } = new();

    public SurveyConfig SurveyConfig { get; private set; } = new();

    private static SettingsData? Stored => Brastel.Instance?.Get<CommonMethods>()?.SettingsData.Get();

    /// <summary>Levels come from the progression road, else from the plain table.</summary>
    public bool UseProgressionRoad() => ProgressionRoadSettings.ProgressionRoadEnabled;

    /// <summary>The level that opens a feature: the road knows it by its key, and without the road it is the one given.</summary>
    public int UnlockLevelOf(string feature, int withoutRoad = 0) =>
        UseProgressionRoad() ? ProgressionRoadTable.GetLevelUnlock(feature) : withoutRoad;

    public int GetMaxLevel() => UseProgressionRoad() ? ProgressionRoadTable.MaxLevel : LevelTable.MaxLevel;

    /// <summary>Nothing comes after it, so its bar is full and says so.</summary>
    public bool IsTopLevel(int level) => level >= GetMaxLevel();

    /// <summary>The experience that leads from this level to the next.</summary>
    public int GetRelativeLevelUnlockRequirement(int level) => UseProgressionRoad()
        ? ProgressionRoadTable.GetRelativeLevelExpRequirement(level + 1)
        : LevelTable.ProgressionLevels.ElementAtOrDefault(Math.Min(level, LevelTable.MaxLevel))?.ExpToNextLevel ?? 0;

    /// <summary>On the road the rewards for reaching the level, else those for leaving it.</summary>
    public List<EventReward> GetLevelRewards(int level) => UseProgressionRoad()
        ? ProgressionRoadTable.GetLevelRewards(level)
        : LevelTable.ProgressionLevels.ElementAtOrDefault(level)?.Rewards ?? [];

    public void ImportGameData(SettingsData settings) => ImportGameDataAsync(settings, isServerData: true);

    /// <summary>Takes what the service said last time, unless it has spoken since.</summary>
    public void ImportCachedData()
    {
        if (HasCachedSettings && !DataImported)
        {
            ImportGameDataAsync(Stored!, isServerData: false);
        }
    }

    /// <summary>Is done when it returns.</summary>
    public void ImportGameDataAsync(SettingsData settings, bool isServerData)
    {
        Import(key => settings.GetSetting(key)?.Value);
        Log.Info($"[{nameof(GameData)}]: <color=cyan>-----GAME DATA IMPORTED-----</color>. isServerData: {isServerData}");
        if (isServerData)
        {
            DataImported = true;
            OnDataImported.Raise("[GameData] new tables");
        }
    }

    private void Import(Func<string, string?> textOf)
    {
        ProgressionRoadSettings = new();
        Take<ProgressionRoadSettings>("ProgressionRoadSettings", settings => ProgressionRoadSettings = settings, mayLack: true);
        Take<ProgressionLevel[]>("LevelTable", LevelTable.Import);

        // The road keeps only the tiers that have a frame.
        Take<ProgressionFramesTable>("ProgressionFramesTable", table => ProgressionFramesTable.Import(table, ProgressionTierVisualsConfig));
        Take<ProgressionRoadTable>("ProgressionRoadTable", table => ProgressionRoadTable.Import(table, ProgressionFramesTable));
        Take<ProgressionSettings>("NewProgressionSettings", settings => ProgressionSettings = settings.Checked());
        Take<List<LootBox?>>("NewLootboxTable", RewardTable.ImportLootboxData);
        Take<List<PvPChest?>>("NewPvPChestTable", RewardTable.ImportPvPChestData);
        Take<List<DailyChallengeReward>>("DailyChallengeRewardTable", RewardTable.ImportDailyChallengeRewards);
        TakeText("DailyRewardTable", DailyRewardTable.Import, mayLack: true);
        Take<List<SeasonalRewardBundle>>("SeasonalRewardBundles", SeasonalBundleTable.ImportTable);
        TakeText("TrackedStatsTable", TrackedStatsTable.Import);
        Take<RivalryBadgeThresholds>("RivalryBadgeSettings", RivalryBadges.Import);
        Take<RuruVeze.RuruVezeConfigSettings>("RuruVezeConfiguration", RuruVezeConfiguration.Import);

        // No survey is better than one that was called off.
        SurveyConfig = new();
        TakeText("PlayerIntelSurvey", text => SurveyConfig = SurveyConfig.Import(text), mayLack: true);

        void Take<T>(string key, Action<T> import, bool mayLack = false) =>
            TakeText(key, text => import(WireJson.Read<T>(text) ?? throw new InvalidDataException("It is empty.")), mayLack);

        void TakeText(string key, Action<string> import, bool mayLack = false)
        {
            try
            {
                if (textOf(key) is { Length: > 0 } text)
                {
                    import(text);
                }
                else
                {
                    TableCheck.Require(mayLack, "It is missing.");
                }
            }
            catch (Exception error) when (error is JsonException or InvalidDataException)
            {
                TableCheck.Report($"[GameData] Can't use the table '{key}': {error.Message}");
            }
        }
    }
}
