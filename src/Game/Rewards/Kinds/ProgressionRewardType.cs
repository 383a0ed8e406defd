/*
 * Sorts progression rewards into consumables and unlockables, with a further enum to name the item
 * within each kind. The numbers are explicit, so members can change places without changing value.
 */
namespace Global;

public enum ProgressionRewardType
{
    None = 0,
    Consumable = 1,
    Unlockable = 2,
}

public enum ProgressionUnlockableType
{
    TileBack = 0,
}

/// <summary>Each has its namesake among the <see cref="EventCurrencies"/>, under another number.</summary>
public enum ProgressionConsumableType
{
    /// <summary>
    /// An unset field of this type reads as Ticket, as there is no None here.
    /// </summary>
    Ticket = 0,
    Gem = 1,
    XP = 2,
    CurrencyChestBronze = 3,
    CurrencyChestSilver = 4,
    CurrencyChestGold = 5,
    CurrencyChestPlatinum = 6,
    ShardRare = 7,
    ShardEpic = 8,
    Shard = 9,
    Lootbox = 10,
    CraftingDust = 11,
    ShardCommon = 12,
    CardPackCommon = 13,
    CardPackRare = 14,
    CardPackEpic = 15,
    Collectable = 16,
    MiniGameTicket = 17,
    MiniGameBooster = 18,
    Wildcard = 19,
    GlobalLeaderboardPoint = 20,
}
