/*
 * Reports how loot boxes, card packs, cards and tile backs are gained, bought and used. Most
 * methods hand Send an event name and a function that fills in the values. The events about cards
 * fed to a tile get their data from CardValues instead, which compares the rewards with what the
 * player already holds. Where the lootbox or its themed set can be missing, the set falls back to
 * CardValues.NoSet.
 */
using BrastelApi;
using Game.Analytics;

/// <summary>Loot boxes, cards and tile backs.</summary>
public sealed partial class AnalyticsInterface
{
    /// <summary>
    /// Each reward becomes one text under a numbered key, so a first reward of 20 gives a Reward0
    /// that ends in *20. The rewards also go to QvTrackingHelpers, through the separate callback.
    /// </summary>
    public void OnLootboxOpen(string lootBoxName, IReadOnlyList<EventReward> rewards, string? linkId) => Send(
        "LootboxOpened",
        data => data
            .With("LootboxName", lootBoxName)
            .Each(rewards, (all, reward, i) => all.With($"Reward{i}", $"{reward.Currency}*{reward.Amount}"))
            .WithLevel(),
        () => QvTrackingHelpers.TrackRewards("open_lootbox", rewards, "1", lootBoxName, linkId));

    /// <summary>
    /// The location is passed twice: once as a plain value and once to WithContextAt, which adds
    /// the values that go with it.
    /// </summary>
    public void OnCurrencyChestAwarded(
        IReadOnlyList<EventReward> rewards, LootboxAndThemedSet? lootboxAndSet, string fromLocation, string? linkID) =>
        Send("LootboxAwarded", data => data
            .With("LinkID", linkID)
            .With("FromLocation", fromLocation)
            .With("LootboxID", lootboxAndSet?.LootBox.LootboxID)
            .WithSums(rewards)
            .WithContextAt(fromLocation));

    /// <summary>
    /// ThemeID holds the ID of the set, whereas OnCardPackPurchased sends its name under ThemedSet.
    /// The two keys can't be compared directly, except for the shared fallback.
    /// </summary>
    public void OnCardPackAwarded(LootboxAndThemedSet? lootboxAndSet, string fromLocation, string? linkID) =>
        Send("CardPackAwarded", data => data
            .With("LinkID", linkID)
            .With("FromLocation", fromLocation)
            .With("LootboxID", lootboxAndSet?.LootBox.LootboxID)
            .With("ThemeID", lootboxAndSet?.ThemedSet?.ID ?? CardValues.NoSet)
            .WithContextAt(fromLocation));

    /// <summary>
    /// WithBalance gets the currency that was spent, so the balance in the event belongs to the
    /// same currency as CurrencyAmount.
    /// </summary>
    public void OnCardPackPurchased(
        LootboxAndThemedSet? lootboxAndSet, BrastelConfig.CurrencyId currency, int amount, string fromLocation, string? linkID) =>
        Send("CardPackPurchased", data => data
            .With("LootboxID", lootboxAndSet?.LootBox.LootboxID)
            .With("FromLocation", fromLocation)
            .With("LinkID", linkID)
            .With("ThemedSet", lootboxAndSet?.ThemedSet?.Name ?? CardValues.NoSet)
            .With("SpendingCurrency", currency)
            .With("CurrencyAmount", amount)
            .WithBalance(currency));

    public void OnCardStackPurchased(
        ProgressionRewardConsumable shard,
        int shardAmount,
        BrastelConfig.CurrencyId currency,
        int currencyAmount,
        string fromLocation,
        string? linkID) => Send("CardStackPurchased", data => data
        .With("CardStackRarity", shard.Rarity)
        .With("CardStackAmount", shardAmount)
        .With("FromLocation", fromLocation)
        .With("LinkID", linkID)
        .With("SpendingCurrency", currency)
        .With("CurrencyAmount", currencyAmount)
        .WithBalance(currency));

    /// <summary>Called before the cards are added, as is <see cref="OnBonusCardsReceived"/>.</summary>
    public void OnCardsReceived(
        IEnumerable<EventReward> rewards,
        LootboxAndThemedSet? lootboxAndSet,
        ProgressionRewardUnlockable? tileFed,
        string fromLocation,
        string? linkID) =>
        Send("CardReceived", _ => CardValues.GetCardsReceivedData(rewards, lootboxAndSet, tileFed, fromLocation, linkID));

    /// <summary>
    /// Builds the same values as OnCardsReceived, and only the event name tells the two apart. The
    /// data handed in by Send is ignored, because CardValues starts from an EventData of its own.
    /// </summary>
    public void OnBonusCardsReceived(
        IEnumerable<EventReward> rewards,
        LootboxAndThemedSet? lootboxAndSet,
        ProgressionRewardUnlockable? tileFed,
        string fromLocation,
        string? linkID) =>
        Send("BonusCardsReceived", _ => CardValues.GetCardsReceivedData(rewards, lootboxAndSet, tileFed, fromLocation, linkID));

    /// <summary>
    /// Passes no rewards, since none were given: the gained amount is 0 for each card, while the
    /// thresholds and bucket still describe the tile that was to be fed. The event name keeps the
    /// On that the two events above lack.
    /// </summary>
    public void OnBonusCardsRejected(
        string reason, LootboxAndThemedSet? lootboxAndSet, ProgressionRewardUnlockable? tileFed, string fromLocation, string? linkID) =>
        Send("OnBonusCardsRejected", _ => CardValues.GetCardsReceivedData([], lootboxAndSet, tileFed, fromLocation, linkID)
            .With("Reason", reason));

    public void OnTilebackUnlocked(
        string tilebackUnlocked, string fromLocation, string? linkID, string? themedSet, string? genericBucket, string? genericBucketIndex)
    {
        Log.Info("Tileback Unlocked " + tilebackUnlocked);
        // Exactly one of the two conditions holds, so the event gets either the values of the
        // finished game or those of WithLevel. The comparison is case-sensitive, so a caller must
        // spell JourneysComplete just like this to get the game values.
        Send("TilebackUnlocked", data => data
            .With("TilebackUnlocked", tilebackUnlocked)
            .With("TotalUnlockedTilebacks", TileRewardUtil.AcquiredTiles)
            .With("ThemedSet", themedSet)
            .With("Bucket", genericBucket)
            .With("BucketIndex", genericBucketIndex)
            .With("FromLocation", fromLocation)
            .With("LinkID", linkID)
            .If(fromLocation == "JourneysComplete", all => all.GetEventAndAddGameData(finishedGame: true))
            .If(fromLocation != "JourneysComplete", all => all.WithLevel()));
    }

    public void OnTilebackEquipped(string tilebackEquipped) =>
        Send("TilebackEquipped", data => data.With("Tileback", tilebackEquipped).WithLevel());

    public void OnShardCompleted(string shardCompleted, int shardsNeeded) =>
        Send("ShardCompleted", data => data.With("Shard", shardCompleted).With("ShardsToComplete", shardsNeeded).WithLevel());

    /// <summary>
    /// Reports the click, with the price under GemsToSpend. OnSpendCompleteAlbum reports the
    /// spending under GemsSpent and adds the total of unlocked tile backs, so the two events can be
    /// told apart by key as well as by name.
    /// </summary>
    public void OnClickCompleteAlbum(string unlockableId, int gemsSpent) =>
        Send("OnClickCompleteAlbum", data => data.With("UnlockableID", unlockableId).With("GemsToSpend", gemsSpent));

    public void OnSpendCompleteAlbum(string unlockableId, int gemsSpent) => Send("OnSpendCompleteAlbum", data => data
        .With("UnlockableID", unlockableId).With("GemsSpent", gemsSpent).With("TotalUnlockedTilebacks", TileRewardUtil.AcquiredTiles));
}
