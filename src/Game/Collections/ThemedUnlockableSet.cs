/// <summary>Four tile backs that belong together and have packs of their own.</summary>
public sealed class ThemedUnlockableSet
{
    public required string Name { get; init; }

    public string ID => RewardTerms.THEMED_SET_PREFIX + Name;

    public string NameTranslationFullKey => "themed_set_full_" + Name.ToLowerInvariant();

    /// <summary>The word that goes before "pack" or "journey".</summary>
    public string NameTranslationPrefixKey => "themed_set_prefix_" + Name.ToLowerInvariant();

    /// <summary>Its cards are won in a journey.</summary>
    public bool IsEventDriven { get; init; }

    public List<ProgressionRewardUnlockable> AssociatedTiles { get; init; } = [];

    public ShardRarityThresholdSettings CommonTileThresholdSettingsOverride { get; init; } = new();

    public ShardRarityThresholdSettings RareTileThresholdSettingsOverride { get; init; } = new();

    public ShardRarityThresholdSettings EpicTileThresholdSettingsOverride { get; init; } = new();

    public string CardPackStickerSprite => "own/sticker-" + Name.ToLowerInvariant();

    public string CollectionBanner => "own/banner-set-" + Name.ToLowerInvariant();

    /// <summary>The picture at the head of its popup.</summary>
    public string Head => "own/head-set-" + Name.ToLowerInvariant();

    /// <summary>What its tiles stand on, from the middle outwards.</summary>
    public IReadOnlyList<SKColor> BackgroundGradient { get; init; } = [];

    public SKColor ShadowColor => BackgroundGradient.Count > 0 ? BackgroundGradient[^1] : Colours.DarkBlue;

    /// <summary>Of its name on the head picture.</summary>
    public SKColor TextColor { get; init; }

    public string TranslatedNameFull => Texts.Get(NameTranslationFullKey);

    public string TranslatedNamePrefix => Texts.Get(NameTranslationPrefixKey);

    public ShardRarityThresholdSettings ThresholdOverrideFor(Rarity tileRarity) => tileRarity.Choose(
        CommonTileThresholdSettingsOverride, RareTileThresholdSettingsOverride, EpicTileThresholdSettingsOverride);
}
