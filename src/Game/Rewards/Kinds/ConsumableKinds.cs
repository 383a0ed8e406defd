/*
 * Turns an EventReward into a container and maps its currency to a consumable type and back. Both
 * directions go by the names of the enum members, not their numbers, so a member renamed in one
 * enum must be renamed in the other. IdOf and HasItemId supply the ids with which the containers
 * turn themselves back into an EventReward.
 */
using static Global.ProgressionConsumableType;

namespace Global;

/// <summary>Between the two ways of naming a reward: by currency, and by kind.</summary>
public static class ConsumableKinds
{
    /// <summary>Null for what is nothing to be given.</summary>
    public static ProgressionRewardContainer? ToProgressionRewardContainer(this EventReward reward)
    {
        switch (RewardUtil.GetProgressionRewardType(reward))
        {
            // The amount is dropped, as a tile back is either owned or not; the item id serves as
            // its name.
            case ProgressionRewardType.Unlockable:
                return new ProgressionRewardUnlockableContainer(ProgressionUnlockableType.TileBack, reward.ItemId);
            case ProgressionRewardType.Consumable:
                var type = TypeOf(reward.Currency);
                // Only these kinds need the item id: four build their own id from it, and a card
                // pack may have its set in it.
                var isNamed = type is Shard or Lootbox or MiniGameTicket or MiniGameBooster || IsCardPack(type);
                return new ProgressionRewardConsumableContainer(type, reward.Amount, isNamed ? reward.ItemId : "") { Parts = reward.Parts };
            default:
                Log.Warning($"[RewardUtil]: Ignored '{reward.Currency}' Reward during conversion");
                return null;
        }
    }

    /// <summary>
    /// Throws for a currency that has no consumable type of the same name, and for a number that is
    /// no member at all.
    /// </summary>
    internal static ProgressionConsumableType TypeOf(EventCurrencies currency) =>
        Enum.TryParse(Enum.GetName(currency), out ProgressionConsumableType type)
            ? type
            : throw new ArgumentOutOfRangeException(nameof(currency), currency, null);

    internal static EventCurrencies CurrencyOf(ProgressionConsumableType type) => Enum.Parse<EventCurrencies>(NameOf(type));

    internal static bool IsCardPack(ProgressionConsumableType type) => type is CardPackCommon or CardPackRare or CardPackEpic;

    /// <summary>
    /// Lists the exceptions, so a newly added type has an item id unless it is entered here.
    /// </summary>
    internal static bool HasItemId(ProgressionConsumableType type) =>
        type is not (Ticket or Gem or XP or ShardCommon or ShardRare or ShardEpic or Collectable or Wildcard or GlobalLeaderboardPoint);

    /// <summary>
    /// The name matters only to the four kinds with a prefix. Types without a case use their own
    /// name, so Gem gives "Gem".
    /// </summary>
    internal static string IdOf(ProgressionConsumableType type, string name) => type switch
    {
        CurrencyChestBronze => RewardTerms.CHEST_BRONZE_ID,
        CurrencyChestSilver => RewardTerms.CHEST_SILVER_ID,
        CurrencyChestGold => RewardTerms.CHEST_GOLD_ID,
        CurrencyChestPlatinum => RewardTerms.CHEST_PLATINUM_ID,
        CardPackCommon => RewardTerms.CARD_PACK_COMMON_ID,
        CardPackRare => RewardTerms.CARD_PACK_RARE_ID,
        CardPackEpic => RewardTerms.CARD_PACK_EPIC_ID,
        Shard => RewardTerms.GetFullRewardID(RewardTerms.SHARD_PREFIX, name),
        Lootbox => RewardTerms.GetFullRewardID(RewardTerms.LOOTBOX_PREFIX, name),
        MiniGameTicket => RewardTerms.GetFullRewardID(RewardTerms.MINIGAME_TICKET_PREFIX, name),
        MiniGameBooster => RewardTerms.GetFullRewardID(RewardTerms.MINIGAME_BOOSTER_PREFIX, name),
        _ => NameOf(type),
    };

    private static string NameOf(ProgressionConsumableType type) =>
        Enum.GetName(type) ?? throw new ArgumentOutOfRangeException(nameof(type), type, null);
}
