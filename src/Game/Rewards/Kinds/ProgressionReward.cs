namespace Global;

/// <summary>An entry of the catalogue.</summary>
public abstract class ProgressionReward
{
    /// <summary>The same as something to be given.</summary>
    public abstract ProgressionRewardContainer GetContainer();
}

/// <summary>Something of which a player can have many; the catalogue's are the cards.</summary>
public sealed class ProgressionRewardConsumable : ProgressionReward
{
    public required string ConsumableName { get; init; }

    public string ConsumableNameTranslationKey { get; init; } = "";

    public required ProgressionConsumableType ConsumableType { get; init; }

    public Rarity Rarity { get; init; }

    public string ConsumableImage { get; init; } = "";

    public string ConsumableImageSmall => ConsumableImage;

    public string ConsumableID => field ??= ConsumableKinds.IdOf(ConsumableType, ConsumableName);

    public string TranslatedDisplayName => Texts.Get(ConsumableNameTranslationKey);

    public override ProgressionRewardConsumableContainer GetContainer() => new(this);
}

/// <summary>A tile back: a look for the player's tiles.</summary>
public sealed class ProgressionRewardUnlockable : ProgressionReward
{
    public required string UnlockableName { get; init; }

    public string UnlockableNameTranslationKey => "tileback_" + UnlockableName.ToLowerInvariant();

    public ProgressionUnlockableType UnlockableType => ProgressionUnlockableType.TileBack;

    public Rarity Rarity { get; init; }

    /// <summary>Its four cards; none when it is only given whole.</summary>
    public List<ProgressionRewardConsumable> ShardsToUnlock { get; init; } = [];

    public ShardRarityThresholdSettings ShardThresholdSettingsOverride { get; init; } = new();

    public TileStyle Style => TileStyle.Named(UnlockableName);

    public string UnlockableID => field ??= RewardTerms.GetFullRewardID(RewardTerms.TILEBACK_PREFIX, UnlockableName);

    public string TranslatedDisplayName => Texts.Get(UnlockableNameTranslationKey);

    public override ProgressionRewardUnlockableContainer GetContainer() => new(this);
}
