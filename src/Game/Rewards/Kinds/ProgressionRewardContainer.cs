/*
 * Wraps a reward as either a consumable with an amount or a tile back, and converts it to an
 * EventReward with ToEventReward. A container comes from a catalogue entry or from a type and a
 * name, and in the second case it looks up in the catalogue what it lacks. Ids are worked out from
 * type and name at each reading, so the constructors must set those first.
 */
namespace Global;

/// <summary>A reward together with its name and look.</summary>
public abstract class ProgressionRewardContainer
{
    public virtual ProgressionRewardType GetRewardType() => ProgressionRewardType.None;

    /// <summary>
    /// Both subclasses override this; a new one that doesn't would log a warning and give nothing.
    /// </summary>
    public virtual EventReward ToEventReward()
    {
        Log.Warning("[RewardUtil]: <color=red> Returned NONE during ProgressionReward - EventReward conversion.</color>");
        return new EventReward(EventCurrencies.None, 0);
    }
}

public sealed class ProgressionRewardConsumableContainer : ProgressionRewardContainer
{
    /// <summary>
    /// Sets no amount, so it stays 0, also in ToEventReward, until the caller assigns one.
    /// </summary>
    public ProgressionRewardConsumableContainer(ProgressionRewardConsumable consumable)
    {
        ConsumableType = consumable.ConsumableType;
        ConsumableName = consumable.ConsumableName;
        ConsumableNameTranslationKey = consumable.ConsumableNameTranslationKey;
        Rarity = consumable.Rarity;
    }

    public ProgressionRewardConsumableContainer(ProgressionConsumableType type, int amount, string? name = "")
    {
        ConsumableType = type;
        Amount = amount;
        ConsumableName = name ?? "";
        // ConsumableID reads the type and the name, so both must be assigned before this. A shard
        // that the catalogue lacks gets an empty key.
        ConsumableNameTranslationKey =
            type == ProgressionConsumableType.Shard ? RewardUtil.GetShard(ConsumableID)?.ConsumableNameTranslationKey ?? "" : "";
        // Goes by the type alone, whereas the other constructor takes the rarity of the catalogue
        // entry.
        Rarity = type switch
        {
            ProgressionConsumableType.ShardRare or ProgressionConsumableType.CardPackRare => Rarity.Rare,
            ProgressionConsumableType.ShardEpic or ProgressionConsumableType.CardPackEpic => Rarity.Epic,
            _ => Rarity.Common,
        };
    }

    public ProgressionConsumableType ConsumableType { get; }

    public int Amount { get; set; }

    /// <inheritdoc cref="EventReward.Parts"/>
    public List<RewardPart>? Parts { get; init; }

    public string ConsumableName { get; }

    public string ConsumableNameTranslationKey { get; }

    public Rarity Rarity { get; }

    public string? ConsumableImage => RewardUtil.GetConsumableImage(ConsumableType, ConsumableID);

    public string? ConsumableImageSmall => RewardUtil.GetConsumableImageSmall(ConsumableType, ConsumableID);

    /// <summary>A pack's id names its set too.</summary>
    public string ConsumableID => ConsumableKinds.IsCardPack(ConsumableType) && RewardUtil.ThemedSetIdIn(ConsumableName) is { } set
        ? RewardTerms.AddMetaToID(ConsumableKinds.IdOf(ConsumableType, ""), set)
        : ConsumableKinds.IdOf(ConsumableType, ConsumableName);

    public string TranslatedDisplayName => Texts.Get(ConsumableNameTranslationKey);

    public override ProgressionRewardType GetRewardType() => ProgressionRewardType.Consumable;

    /// <summary>
    /// Types without an item id pass an empty one: 50 of Gem become the currency Gem, amount 50 and
    /// "".
    /// </summary>
    public override EventReward ToEventReward() =>
        new(ConsumableKinds.CurrencyOf(ConsumableType), Amount, ConsumableKinds.HasItemId(ConsumableType) ? ConsumableID : "") { Parts = Parts };
}

public sealed class ProgressionRewardUnlockableContainer : ProgressionRewardContainer
{
    /// <summary>
    /// Never null: the name, look, rarity and cards are read from it without a check.
    /// </summary>
    private readonly ProgressionRewardUnlockable tile;

    public ProgressionRewardUnlockableContainer(ProgressionRewardUnlockable unlockable) =>
        (tile, UnlockableName) = (unlockable, unlockable.UnlockableName);

    /// <summary>A name that the catalogue lacks stays, with the look of the classic tile back.</summary>
    public ProgressionRewardUnlockableContainer(ProgressionUnlockableType type, string name)
    {
        // Must come before the lookup, because UnlockableID is built from this name.
        UnlockableName = name;
        tile = RewardUtil.GetUnlockable(UnlockableID, type) ?? new() { UnlockableName = name };
    }

    public string UnlockableName { get; }

    public string UnlockableNameTranslationKey => tile.UnlockableNameTranslationKey;

    public ProgressionUnlockableType UnlockableType => tile.UnlockableType;

    public Rarity Rarity => tile.Rarity;

    public List<ProgressionRewardConsumable> ShardsToUnlock => tile.ShardsToUnlock;

    public ShardRarityThresholdSettings ShardThresholdSettingsOverride => tile.ShardThresholdSettingsOverride;

    public TileStyle Style => tile.Style;

    public string UnlockableID => RewardTerms.GetFullRewardID(RewardTerms.TILEBACK_PREFIX, UnlockableName);

    public string TranslatedDisplayName => tile.TranslatedDisplayName;

    public override ProgressionRewardType GetRewardType() => ProgressionRewardType.Unlockable;

    /// <summary>
    /// Passes the bare name, not UnlockableID, since converting back takes the item id as the name.
    /// The amount is 0 because a tile back isn't counted.
    /// </summary>
    public override EventReward ToEventReward() => new(EventCurrencies.TileBack, 0, UnlockableName);
}
