/*
 * Changes two maps in the player's data: Shards holds the count of each card, with -1 for a full
 * one, and Unlockables marks the tile backs that are owned. AddCards only counts and returns the
 * tile back, even when its last card has just been filled; it does not unlock it. AddTile marks
 * the tile back as owned and sets its cards to -1, so both ways end in the same state for a card.
 */
namespace Game.Rewards;

/// <summary>Enters won cards and tile backs in the player's document. The caller writes it.</summary>
internal static class Album
{
    /// <returns>The card's tile back; null when that has no use for cards.</returns>
    public static ProgressionRewardUnlockable? AddCards(string shardID, int amount, QvPrivateUserStateData data)
    {
        var tile = RewardUtil.GetUnlockableFromShard(shardID);
        // Leaves before the statistic and the count are touched, so cards for a finished set
        // change nothing.
        if (RewardUtil.IsShardListCompleted(RewardUtil.GetShardList(tile, data)))
        {
            Log.Warning("[RewardManager]:<color=red>ShardList is completed, returning from awarding.</color>");
            return null;
        }

        // A negative count marks a full card. It is left as it is and not counted in the
        // statistic, but the tile back is still returned.
        if (RewardUtil.GetShardAmount(shardID, data) is >= 0 and var count)
        {
            StatsManager.Instance.UpdateTrackedStat("gameplay_collectshards", amount, data);
            var threshold = RewardUtil.GetShardThreshold(shardID, data);
            // With a threshold of 10 and 8 held, one more gives 9; three more give 11, which is
            // stored as -1, and the surplus is not kept.
            data.Shards[shardID] = count + amount < threshold ? count + amount : -1;
            if (data.Shards[shardID] < 0)
            {
                AnalyticsInterface.Instance.OnShardCompleted(shardID, threshold);
            }
        }

        return tile;
    }

    /// <returns>False when the player has it already, or there is no such tile back.</returns>
    public static bool AddTile(string id, string fromLocation, string linkID, QvPrivateUserStateData data)
    {
        // An id without an entry in Unlockables counts as not owned.
        if (GameData.Instance.RewardTable.FindUnlockable(id) is not { } tile || data.Unlockables.GetValueOrDefault(id))
        {
            Log.Warning($"<color=lightblue>RewardManager: Failed to acquire unlockable - Already unlocked or doesn't exist! {id}</color>");
            return false;
        }

        // Has to come before the tile is marked as owned, since the report reads the bucket and
        // its index from the same data.
        Report(tile, fromLocation, linkID, data);
        TutorialManager.Instance.UpdateHandyHint(TutorialTerms.HINT_UNLOCKED_TILES, 1, false, false, data);
        StatsManager.Instance.UpdateTrackedStat("achievement_collectedtilebacks", 1, data);
        data.Unlockables[id] = true;
        tile.ShardsToUnlock.ForEach(shard => data.Shards[shard.ConsumableID] = -1);
        if (id != RewardTerms.TILEBACK_CLASSIC_ID)
        {
            GameShell.getInstance().SetBadgeAlertLevel(BadgeType.TilesHub, 1);
        }

        data.ClaimedFirstTileback = true;
        // Runs after the tile and its cards are entered, so that the buckets are checked against
        // the new state.
        TileRewardUtil.ValidateGenericTileBuckets(data);
        return true;
    }

    private static void Report(ProgressionRewardUnlockable tile, string fromLocation, string linkID, QvPrivateUserStateData data)
    {
        var bucket = TileRewardUtil.GetCurrentGenericBucketForTile(tile, data);
        AnalyticsInterface.Instance.OnTilebackUnlocked(
            tile.UnlockableID,
            fromLocation,
            linkID,
            TileRewardUtil.GetThemedSetFromUnlockable(tile.UnlockableID)?.Name ?? $"{TileRewardUtil.GetTileCollectionType(tile)}",
            bucket == null ? "None" : $"{tile.Rarity}",
            $"{TileRewardUtil.GetCurrentIndexForGenericBucket(bucket, data)}");
    }
}
