/*
 * Builds the event data that AnalyticsInterface sends when cards are received or refused. The
 * origin of the cards comes first; the bucket and the lists per card follow only if a tile is
 * given. Spare cards are worked out from the stored amount plus the rewards, so rewards that are
 * already stored would be counted twice.
 */
namespace Game.Analytics;

/// <summary>The values that say which cards a player got, and how many of them were of use.</summary>
public static class CardValues
{
    internal const string NoSet = "Generic";

    /// <summary>
    /// Rarities that have a threshold to look up; their order is also the order of the sums in
    /// Duplicates.
    /// </summary>
    private static readonly Rarity[] Rarities = [Rarity.Common, Rarity.Rare, Rarity.Epic];

    public static EventData GetCardsReceivedData(
        IEnumerable<EventReward> rewards,
        LootboxAndThemedSet? lootboxAndSet,
        ProgressionRewardUnlockable? tileFed,
        string fromLocation,
        string? linkID)
    {
        var set = lootboxAndSet == null ? TileRewardUtil.GetThemedSetFromUnlockable(tileFed?.UnlockableID) : lootboxAndSet.ThemedSet;
        var data = new EventData()
            .With("LootboxID", lootboxAndSet?.LootBox.LootboxID ?? "")
            .With("FromLocation", fromLocation)
            .With("LinkID", linkID)
            .With("TileName", tileFed?.UnlockableName)
            .With("ThemedSet", set?.Name ?? NoSet);
        return tileFed == null ? data : data.WithCards(tileFed, [.. rewards], UserStateUtil.Data);
    }

    private static EventData WithCards(
        this EventData data, ProgressionRewardUnlockable tile, List<EventReward> rewards, QvPrivateUserStateData state)
    {
        var bucket = TileRewardUtil.GetCurrentGenericBucketForTile(tile, state);
        var thresholds = TileRewardUtil.GetCurrentThresholdSettingsForTile(tile, state);
        var cards = tile.ShardsToUnlock.ConvertAll(card =>
        {
            var needed = Rarities.Contains(card.Rarity) ? thresholds?.For(card.Rarity) : null;
            var gained = rewards.Where(reward => reward.ItemId == card.ConsumableID).Sum(reward => reward.Amount);
            // The ?? applies to the whole sum, so a card without a threshold has 0 spare. With 8
            // held, 5 gained and 10 needed, 3 are spare and 2 count as actually gained.
            var spare = Math.Max(0, RewardUtil.GetShardAmountReal(card.ConsumableID, state) + gained - needed ?? 0);
            return (card.Rarity, Needed: needed, Gained: gained, Spare: spare);
        });
        // The lists follow the order of ShardsToUnlock, with two exceptions: TilecardsRequired
        // drops cards without a threshold, so it can be shorter, and Duplicates holds one sum per
        // rarity.
        return data
            .With("Bucket", bucket == null ? "None" : TileRewardUtil.GetRarityForTileBucket(bucket))
            .With("BucketIndex", TileRewardUtil.GetCurrentIndexForGenericBucket(bucket, state))
            .With("TilecardRarities", List(cards.Select(card => card.Rarity)))
            .With("TilecardsRequired", List(cards.Select(card => card.Needed).OfType<int>()))
            .With("TilecardsGained", List(cards.Select(card => card.Gained)))
            .With("TilecardsGainedActual", List(cards.Select(card => card.Gained - card.Spare)))
            .With("Duplicates", List(Rarities.Select(rarity => cards.Where(card => card.Rarity == rarity).Sum(card => card.Spare))));
    }

    private static string List<T>(IEnumerable<T> items) => $"[{string.Join(", ", items)}]";
}
