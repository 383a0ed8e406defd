using System.Text.Json.Serialization;

/// <summary>The numbers behind collecting: how many cards a tile takes, what spare ones are worth, what the shop offers.</summary>
public sealed class UnlockablesConfigurationData
{
    /// <summary>For cards that come from no loot box.</summary>
    public ChanceSettings NonLootboxChanceSettings { get; set; } = new();

    /// <summary>New players collect these, one at a time.</summary>
    [JsonIgnore]
    public List<ProgressionRewardUnlockable> StarterPool { get; set; } = [];

    public ShardRarityThresholdSettings CommonTileThresholdSettings { get; set; } = new();

    public ShardRarityThresholdSettings RareTileThresholdSettings { get; set; } = new();

    public ShardRarityThresholdSettings EpicTileThresholdSettings { get; set; } = new();

    /// <summary>For the player's first, second and further tile back of that rarity.</summary>
    public List<ShardRarityThresholdSettings> OverrideTileThresholdSettingsCommon { get; set; } = [];

    public List<ShardRarityThresholdSettings> OverrideTileThresholdSettingsRare { get; set; } = [];

    public List<ShardRarityThresholdSettings> OverrideTileThresholdSettingsEpic { get; set; } = [];

    /// <summary>So many are collected side by side.</summary>
    public int AmountOfCommonBucketsToCollect { get; set; } = 1;

    public int AmountOfRareBucketsToCollect { get; set; } = 1;

    public int AmountOfEpicBucketsToCollect { get; set; } = 1;

    /// <summary>Coins for a spare card.</summary>
    public int ShardGenCommonDuplicateWorth { get; set; } = 5;

    public int ShardGenRareDuplicateWorth { get; set; } = 10;

    public int ShardGenEpicDuplicateWorth { get; set; } = 100;

    public CardStackSettings CardStackCommonSettings { get; set; } = new();

    public CardStackSettings CardStackRareSettings { get; set; } = new();

    public CardStackSettings CardStackEpicSettings { get; set; } = new();

    public int CardStackManualRefreshGemCost { get; set; } = 100;

    public int CardStackManualRefreshDailyMax { get; set; } = 1;

    public int CardStacksHoursToRefresh { get; set; } = 24;

    public ShardRarityThresholdSettings ThresholdsFor(Rarity tileRarity) =>
        tileRarity.Choose(CommonTileThresholdSettings, RareTileThresholdSettings, EpicTileThresholdSettings);

    public List<ShardRarityThresholdSettings> ThresholdOverridesFor(Rarity tileRarity) => tileRarity.Choose(
        OverrideTileThresholdSettingsCommon, OverrideTileThresholdSettingsRare, OverrideTileThresholdSettingsEpic);

    public int BucketsFor(Rarity rarity) =>
        rarity.Choose(AmountOfCommonBucketsToCollect, AmountOfRareBucketsToCollect, AmountOfEpicBucketsToCollect);

    public int DuplicateWorthOf(Rarity rarity) =>
        rarity.Choose(ShardGenCommonDuplicateWorth, ShardGenRareDuplicateWorth, ShardGenEpicDuplicateWorth);

    public CardStackSettings CardStacksFor(Rarity rarity) =>
        rarity.Choose(CardStackCommonSettings, CardStackRareSettings, CardStackEpicSettings);
}

/// <summary>The shop's stacks of cards of one rarity.</summary>
public sealed class CardStackSettings
{
    public int TargetAmountOfStacks { get; set; }

    public int CardAmountAwarded { get; set; }

    public int StackCoinCost { get; set; }

    public int StackGemCost { get; set; }
}
