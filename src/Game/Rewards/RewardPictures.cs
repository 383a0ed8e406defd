namespace Game.Rewards;

/// <summary>What prizes look like wherever they are shown.</summary>
internal static class RewardPictures
{
    /// <summary>The shipped picture; empty for what is shown as a letter tile.</summary>
    public static string NameOf(EventCurrencies currency) => currency switch
    {
        EventCurrencies.XP => "own/xp",
        EventCurrencies.CraftingDust => "own/coin",
        EventCurrencies.Gem => "own/gem",
        EventCurrencies.Ticket or EventCurrencies.MiniGameTicket => "own/ticket",
        EventCurrencies.CurrencyChestBronze => "own/chest-bronze-closed",
        EventCurrencies.CurrencyChestSilver => "own/chest-silver-closed",
        EventCurrencies.CurrencyChestGold => "own/chest-gold-closed",
        EventCurrencies.CurrencyChestPlatinum => "own/chest-platinum-closed",
        EventCurrencies.Lootbox => "own/chest",
        EventCurrencies.CardPackCommon => "own/card-pack-common",
        EventCurrencies.CardPackRare => "own/card-pack-rare",
        EventCurrencies.CardPackEpic => "own/card-pack-epic",
        EventCurrencies.ShardCommon or EventCurrencies.Shard => "own/tile-card-common",
        EventCurrencies.ShardRare => "own/tile-card-rare",
        EventCurrencies.ShardEpic => "own/tile-card-epic",
        EventCurrencies.Collectable => "objects/musical-notes",
        EventCurrencies.GlobalLeaderboardPoint => "objects/trophy",
        EventCurrencies.MiniGameBooster => "objects/high-voltage",
        EventCurrencies.TileBack or EventCurrencies.Wildcard => "",
        _ => "objects/wrapped-gift",
    };

    public static TileStyle TileOf(EventReward reward) => reward.Currency == EventCurrencies.Wildcard
        ? TileStyle.Wildcard
        : RewardUtil.GetUnlockable(reward.ItemId)?.Style ?? TileStyle.Classic;

    /// <summary>The sound with which it arrives.</summary>
    public static string SoundOf(EventCurrencies currency) => currency switch
    {
        EventCurrencies.XP => "LootBoxItemGetXP",
        EventCurrencies.CraftingDust => "LootBoxItemGetCoin",
        EventCurrencies.Gem => "LootBoxItemGetGem",
        EventCurrencies.Ticket or EventCurrencies.MiniGameTicket => "LootBoxItemGetTicket",
        EventCurrencies.GlobalLeaderboardPoint => "LootBoxItemGetTrophy",
        _ => "LootBoxItemGetCard",
    };
}
