/*
 * Names what event rewards and entry costs are counted in; the explicit numbers keep stored values
 * valid when entries are added or moved.
 */
namespace Global;

public enum EventCurrencies
{
    None = 0,
    Ticket = 1,
    Gem = 2,
    XP = 3,
    LevelRequirement = 4,
    CurrencyChestSilver = 5,
    TileBack = 6,
    ShardCommon = 7,
    CurrencyChestGold = 8,
    ShardRare = 9,
    ShardEpic = 10,
    Shard = 11,
    CurrencyChestBronze = 12,
    CurrencyChestPlatinum = 13,
    Lootbox = 14,
    CraftingDust = 15,
    CardPackCommon = 16,
    CardPackRare = 17,
    CardPackEpic = 18,
    Collectable = 19,
    MiniGameTicket = 20,
    MiniGameBooster = 21,
    Wildcard = 22,
    GlobalLeaderboardPoint = 23,
}
