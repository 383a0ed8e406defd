/*
 * Chooses picture, tile style and sound for a reward by switching on its currency. NameOf for a
 * reward first looks for a picture of that very item, and falls back to the picture of its
 * currency wherever the lookup gives null. RewardUtil and this class use each other: its
 * GetConsumableImage ends in NameOf for a currency, and NameOf for a reward calls its
 * GetMiniGameSprite, which reads MiniGameIcons here. NameOf for a currency therefore must not call
 * GetConsumableImage, or the two would call each other without end.
 */
namespace Game.Rewards;

/// <summary>What prizes look like wherever they are shown.</summary>
internal static class RewardPictures
{
    /// <summary>
    /// Keyed by the last part of an id, since GetMiniGameSprite cuts at underscores:
    /// "MiniGameBooster_RuruVezeUndo" looks up "RuruVezeUndo" and gives "own/trio-undo". A key with
    /// an underscore in it would never be found, and case matters.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, string> MiniGameIcons = new Dictionary<string, string>
    {
        ["RuruVeze"] = "own/trio-ticket",
        ["RuruVezeUndo"] = "own/trio-undo",
        ["RuruVezeShuffle"] = "own/trio-shuffle",
        ["RuruVezeMatch"] = "own/trio-match",
    };

    /// <summary>The shipped picture of a kind of prize; empty for tile backs, which are shown as letter tiles.</summary>
    public static string NameOf(EventCurrencies currency) => currency switch
    {
        EventCurrencies.XP => "own/xp",
        EventCurrencies.CraftingDust => "own/coin",
        EventCurrencies.Gem => "own/gem",
        EventCurrencies.Ticket => "own/ticket",
        EventCurrencies.MiniGameTicket => "own/trio-ticket",
        EventCurrencies.CurrencyChestBronze => "own/chest-bronze-closed",
        EventCurrencies.CurrencyChestSilver => "own/chest-silver-closed",
        EventCurrencies.CurrencyChestGold or EventCurrencies.Lootbox => "own/chest-gold-closed",
        EventCurrencies.CurrencyChestPlatinum => "own/chest-platinum-closed",
        EventCurrencies.CardPackCommon => "own/card-pack-common",
        EventCurrencies.CardPackRare => "own/card-pack-rare",
        EventCurrencies.CardPackEpic => "own/card-pack-epic",
        EventCurrencies.ShardCommon or EventCurrencies.Shard => "own/tile-card-back-common",
        EventCurrencies.ShardRare => "own/tile-card-back-rare",
        EventCurrencies.ShardEpic => "own/tile-card-back-epic",
        EventCurrencies.Collectable => RewardUtil.GetCollectionEventSprite(CurrentTheme, CollectionSpriteType.Currency) ?? "",
        EventCurrencies.GlobalLeaderboardPoint => "objects/trophy",
        EventCurrencies.MiniGameBooster => "objects/high-voltage",
        EventCurrencies.Wildcard => "own/wildcard",
        EventCurrencies.TileBack => "",
        _ => "objects/wrapped-gift",
    };

    /// <summary>The picture of this very prize: its card, its booster, its chest.</summary>
    public static string NameOf(EventReward reward) => reward.Currency switch
    {
        EventCurrencies.Shard when RewardUtil.GetUnlockableFromShard(reward.ItemId) != null =>
            RewardUtil.GetShard(reward.ItemId)?.ConsumableImage,
        EventCurrencies.MiniGameBooster => RewardUtil.GetMiniGameSprite(reward.ItemId),
        EventCurrencies.Lootbox => RewardUtil.GetLootboxAndSetFromEventReward(reward)?.LootBox.LootBoxImage,
        _ => null,
    } ?? NameOf(reward.Currency);

    /// <summary>
    /// Wildcards are tested first because their item id names no tile. For the others the id is
    /// looked up as a tile back, and Classic stands in where no style is found.
    /// </summary>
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

    /// <summary>
    /// Without a running collection event, or without its content, the Music theme is used, so that
    /// a collectable still has a picture.
    /// </summary>
    private static CollectionTheme CurrentTheme =>
        CollectionEventMethods.Get().GetActiveEventContent<CollectionEventContent>()?.Theme ?? CollectionTheme.Music;
}
