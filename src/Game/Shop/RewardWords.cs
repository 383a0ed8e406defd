/// <summary>Goods in a few words, as "2,000 coins".</summary>
public static class RewardWords
{
    /// <summary>
    /// Currencies with words of their own are matched first, and a tile style leaves out its
    /// amount. A lootbox is named only when there is exactly one; two of them, like anything
    /// unknown, fall through to "× 2".
    /// </summary>
    public static string Of(EventReward reward)
    {
        var amount = Texts.Number(reward.Amount);
        // Gems and coins put in the number already formatted, while tickets and wildcards hand the
        // raw amount to the text.
        return reward.Currency switch
        {
            EventCurrencies.Gem => Texts.Get("shop_goods_gems", amount),
            EventCurrencies.CraftingDust => Texts.Get("shop_goods_coins", amount),
            EventCurrencies.Ticket => Texts.Get("shop_goods_tickets", reward.Amount),
            EventCurrencies.Wildcard => Texts.Get("shop_goods_wildcards", reward.Amount),
            EventCurrencies.TileBack => Texts.Get("shop_goods_style"),
            _ when reward.Amount == 1 && RewardUtil.IsRewardLootboxType(reward)
                && RewardUtil.GetLootboxAndSetFromEventReward(reward) is { } box => box.LootBox.GetTranslatedName(),
            _ => "× " + amount,
        };
    }

    /// <summary>A tile style, chest or pack by its own name, as "Diploma tiles".</summary>
    public static string NameOf(EventReward reward) => reward.Currency == EventCurrencies.TileBack
        ? Texts.Get("road_tiles", RewardUtil.GetUnlockable(reward.ItemId)?.TranslatedDisplayName ?? "")
        : RewardUtil.GetLootboxAndSetFromEventReward(reward)?.LootBox.GetTranslatedName() ?? "";
}
