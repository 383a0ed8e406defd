/*
 * Adds to an event what a purchase holds, what the player owns and which rewards were given. The
 * methods are extension methods that return the event for chaining, and they differ in how they
 * treat rewards: WithSums totals by currency, WithNumbered lists each by position, and
 * WithReceived names a key after the kind through ReceivedKey. Products and the current match are
 * looked up in the game's singletons at the time of the call, the rest comes from the arguments.
 */
using BrastelApi;

namespace Game.Analytics;

/// <summary>The values that say what was paid and what was won.</summary>
public static class RewardValues
{
    private static MoneyManager Money => MoneyManager.getInstance();

    /// <summary>The gems and coins that a product holds, be it a pack or a bundle of packs.</summary>
    public static EventData AddAmountInPurchase(this EventData data, ProductData product)
    {
        // A product with wallet data of its own is one pack counted once. Otherwise each bundle
        // entry is looked up by product name; one that isn't found stays in the list with a null
        // pack, which Sum passes over. A product with neither gives an empty list.
        List<(PriceData? Pack, int Count)> packs = product.HasWalletData
            ? [(product.WalletData, 1)]
            : [.. (product.BundleData?.Entries ?? [])
                .Select(entry => (Money.FindProduct(entry.ProductName ?? "")?.WalletData, entry.Amount))];
        return data
            .With("AmountInPurchase", Sum(BrastelConfig.CurrencyId.Gem))
            .With("CoinsInPurchase", Sum(BrastelConfig.CurrencyId.CustomCurrency1));

        // Null means that no pack has this currency, which differs from a sum of 0. A bundle of
        // two packs of 100 gems gives 200 for gems and null for coins. The filter lets no null
        // pack through, which is why the sum can do without a check.
        long? Sum(BrastelConfig.CurrencyId currency) =>
            packs.FindAll(entry => entry.Pack?.CurrencyId == currency) is { Count: > 0 } found
                ? found.Sum(entry => entry.Pack!.Amount * entry.Count)
                : null;
    }

    /// <summary>
    /// These location names must match the texts that callers pass, letter for letter.
    /// </summary>
    private static bool IsMatchEnd(string? location) => location is "MatchComplete" or "MatchOutro";

    /// <summary>Where the player is; at the end of a match that was really played, also how it ended.</summary>
    internal static EventData WithContextAt(this EventData data, string? location)
    {
        var report = GameModel.getInstance().currentMatchReport;
        // A missing report fails the pattern as well, so without one the match doesn't count as
        // finished. The location only decides this flag and isn't added to the event here.
        var isFinished = IsMatchEnd(location) && report is { CompletionType: not (CompletionType.incomplete or CompletionType.declined) };
        return data.GetEventAndAddGameData(isFinished);
    }

    /// <summary>
    /// The balance is null both when no currency is given and when the purse has none for it.
    /// </summary>
    internal static EventData WithBalance(this EventData data, BrastelConfig.CurrencyId? currency) =>
        data.With("CurrencyBalance", currency is { } id ? Purse.Of(id)?.Amount : null);

    internal static EventData WithMoney(this EventData data, string currencyKey, PriceData? money) =>
        data.With(currencyKey, money?.CurrencyId).With("CurrencyAmount", money?.Amount);

    /// <summary>
    /// These four keys are set even when no reward has the currency; rewards in other currencies
    /// don't show up here.
    /// </summary>
    internal static EventData WithSums(this EventData data, IReadOnlyList<EventReward> rewards)
    {
        return data
            .With("DustRewarded", Sum(EventCurrencies.CraftingDust))
            .With("GemsRewarded", Sum(EventCurrencies.Gem))
            .With("TicketsRewarded", Sum(EventCurrencies.Ticket))
            .With("XPRewarded", Sum(EventCurrencies.XP));

        int Sum(EventCurrencies currency) => rewards.AmountOf(currency);
    }

    /// <summary>
    /// Each reward has its own pair of keys, so two in the same currency stay apart, where WithSums
    /// would merge them.
    /// </summary>
    internal static EventData WithNumbered(this EventData data, IEnumerable<EventReward> rewards) =>
        data.Each(rewards, (all, reward, i) => all.With($"Reward{i}Currency", reward.Currency).With($"Reward{i}Amount", reward.Amount));

    /// <summary>
    /// No reward means none of the three keys; a reward without an item gets an empty text for it.
    /// </summary>
    internal static EventData WithReward(this EventData data, EventReward? reward, string currencyKey, string amountKey, string itemKey) =>
        reward == null ? data : data.With(currencyKey, reward.Currency).With(amountKey, reward.Amount).With(itemKey, reward.ItemId ?? "");

    /// <summary>A key for each kind of reward; with <paramref name="byItem"/> also for each card and loot box.</summary>
    internal static EventData WithReceived(this EventData data, IEnumerable<EventReward> rewards, bool byItem) =>
        data.Each(rewards, (all, reward, _) => ReceivedKey(reward, byItem) is { } key ? all.With(key, reward.Amount) : all);

    /// <summary>
    /// Medals are told apart by position: gold, silver, bronze. A shorter list yields the default
    /// value for the missing places instead of throwing.
    /// </summary>
    internal static EventData WithMedals(this EventData data, QvPublicUserStateData publicData) => data
        .With("GoldMedals", publicData.CollectionEventMedals.ElementAtOrDefault(0))
        .With("SilverMedals", publicData.CollectionEventMedals.ElementAtOrDefault(1))
        .With("BronzeMedals", publicData.CollectionEventMedals.ElementAtOrDefault(2));

    /// <summary>
    /// Null makes WithReceived skip the reward. A shard always has a key: item "7" gives
    /// ShardReceived7 by item and ShardReceived otherwise. A Lootbox has one only by item and falls
    /// through to null without it. The keys don't follow the enum's names throughout, so they can't
    /// be derived from them.
    /// </summary>
    private static string? ReceivedKey(EventReward reward, bool byItem) => reward.Currency switch
    {
        EventCurrencies.Ticket => "TicketsReceived",
        EventCurrencies.Gem => "GemsReceived",
        EventCurrencies.XP => "XPReceived",
        EventCurrencies.CurrencyChestSilver => "SilverLootboxReceived",
        EventCurrencies.TileBack => "TilebackReceived",
        EventCurrencies.ShardCommon => "ShardCommonReceived",
        EventCurrencies.CurrencyChestGold => "GoldScratcherReceived",
        EventCurrencies.ShardRare => "ShardRareReceived",
        EventCurrencies.ShardEpic => "ShardEpicReceived",
        EventCurrencies.Shard => "ShardReceived" + (byItem ? reward.ItemId : ""),
        EventCurrencies.CurrencyChestBronze => "StandardLootboxReceived",
        EventCurrencies.CurrencyChestPlatinum => "PlatinumLootboxReceived",
        EventCurrencies.Lootbox when byItem => "LootboxReceived" + reward.ItemId,
        _ => null,
    };
}
