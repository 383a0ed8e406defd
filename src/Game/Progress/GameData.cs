/// <summary>The tables behind levels, rewards and statistics, as the remote settings have them.</summary>
public sealed class GameData
{
    public GameData() => ImportGameData();

    /// <summary>Raised after new settings were taken over.</summary>
    public event Action? OnDataImported;

    public static GameData Instance => World.Current.Get<GameData>();

    public ProgressionLevel[] LevelTable { get; private set; } = [];

    public ProgressionRoadTable ProgressionRoadTable { get; private set; } = new();

    public ProgressionSettings ProgressionSettings { get; private set; } = new();

    public ProgressionRewardTable RewardTable { get; } = new();

    public TrackedStatsTable TrackedStatsTable { get; } = new();

    public RivalryBadges RivalryBadges { get; } = new();

    private ProgressionRoadSettings RoadSettings { get; set; } = new();

    /// <summary>Levels come from the progression road, else from the plain table.</summary>
    public bool UseProgressionRoad() => RoadSettings.ProgressionRoadEnabled;

    public int GetMaxLevel() => UseProgressionRoad() ? ProgressionRoadTable.MaxLevel : LevelTable.Length - 1;

    /// <summary>The experience that leads from this level to the next.</summary>
    public int GetRelativeLevelUnlockRequirement(int level) =>
        UseProgressionRoad() ? ProgressionRoadTable.GetRelativeLevelExpRequirement(level + 1) : LevelTable[level].ExpToNextLevel;

    /// <summary>On the road the rewards for reaching the level, else those for leaving it.</summary>
    public IReadOnlyList<EventReward> GetLevelRewards(int level) =>
        UseProgressionRoad() ? ProgressionRoadTable.GetLevel(level)?.Rewards ?? [] : LevelTable[level].Rewards;

    internal static void Join(GameEvents game) => game.SettingsChanged += () => Instance.ImportGameData();

    /// <summary>Takes over the settings as they are now.</summary>
    public void ImportGameData()
    {
        RoadSettings = ClientProperties.Get("ProgressionRoadSettings", new ProgressionRoadSettings());
        LevelTable = ClientProperties.Get("LevelTable", LevelTable);
        ProgressionRoadTable = ClientProperties.Get("ProgressionRoadTable", ProgressionRoadTable);
        ProgressionSettings = ClientProperties.Get("NewProgressionSettings", ProgressionSettings);
        TrackedStatsTable.Import(ClientProperties.Get<System.Text.Json.Nodes.JsonNode?>("TrackedStatsTable", null)?.ToJsonString());
        RivalryBadges.Import(ClientProperties.Get<RivalryBadgeThresholds?>("RivalryBadgeSettings", null));
        RewardTable.PvPChests = ClientProperties.Get("NewPvPChestTable", RewardTable.PvPChests);
        RewardTable.DailyChallengeRewards = ClientProperties.Get("DailyChallengeRewardTable", RewardTable.DailyChallengeRewards);
        OnDataImported.Raise("[GameData] new tables");
    }
}
