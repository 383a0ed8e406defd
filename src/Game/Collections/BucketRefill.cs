/*
 * Keeps the list of tile back buckets in the player's data filled. Run first clears finished
 * buckets to make room, then adds at most one starter while the starter pool still has tile backs
 * outside the buckets, and otherwise tops up each rarity to its configured number. It changes the
 * data in place and only reports whether it did, so saving is up to the caller.
 */
namespace Game.Collections;

/// <summary>Keeps the player supplied with tile backs to collect: the starters one by one, then some of each rarity.</summary>
internal static class BucketRefill
{
    private static ProgressionRewardTable Table => GameData.Instance.RewardTable;

    /// <returns>Whether the buckets changed.</returns>
    public static bool Run(QvPrivateUserStateData data)
    {
        // Creating the missing list counts as a change, even if no bucket can be added to it.
        var changed = data.GenericTileBuckets == null;
        data.GenericTileBuckets ??= [];
        changed |= RemoveCollected(data);
        var hasStarters = TileRewardUtil.GetAvailableGenericTilesNotInBuckets(data, starterPoolOnly: true).Count > 0;
        // The single bar matters: with a double one, a change made above would skip the filling.
        return changed | (hasStarters ? AddStarter(data) : FillEachRarity(data));
    }

    private static bool RemoveCollected(QvPrivateUserStateData data)
    {
        // A tile back that the document has lost could never be completed, and would take its bucket for good.
        var done = data.GenericTileBuckets.FindAll(bucket => data.Unlockables.GetValueOrDefault(bucket.TileCollectedID, true));
        // FindAll returned a separate list, so buckets can be removed from the data while this one
        // is walked.
        foreach (var bucket in done)
        {
            var rarity = TileRewardUtil.GetRarityForTileBucket(bucket);
            Log.Info($"<color=yellow>[RewardUtil]: Removing {rarity}bucket, tile collected - {bucket.TileCollectedID}</color>");
            data.GenericTileBuckets.Remove(bucket);
        }

        return done.Count > 0;
    }

    private static bool AddStarter(QvPrivateUserStateData data)
    {
        var count = data.GenericTileBuckets.Count;
        // An empty list gets its first starter, but a single bucket has to be completed before
        // more come. From two on there is room up to the sum over the rarities: with a sum of 4,
        // counts of 0, 2 and 3 have room, 1 and 4 don't.
        var hasRoom = count == 0 || (count >= 2 && count < Rarities.All.Sum(Table.UnlockablesConfigurationData.BucketsFor));
        if (!hasRoom || TileRewardUtil.GetNewBucket(data, fromStarterPool: true, Rarity.Common) is not { } bucket)
        {
            return false;
        }

        data.GenericTileBuckets.Add(bucket);
        Log.Info($"<color=yellow>[RewardUtil]: Added new Starter Tile - {bucket.TileCollectedID}</color>");
        return true;
    }

    private static bool FillEachRarity(QvPrivateUserStateData data)
    {
        // Buckets are only added below, so a higher count at the end is enough to show a change.
        var before = data.GenericTileBuckets.Count;
        foreach (var rarity in Rarities.All)
        {
            // Counted once and then kept up by the loop: with 1 held and 2 wanted, it runs once. A
            // rarity that already has enough is left alone, and nothing is removed.
            var held = data.GenericTileBuckets.Count(bucket => TileRewardUtil.GetRarityForTileBucket(bucket) == rarity);
            for (; held < Table.UnlockablesConfigurationData.BucketsFor(rarity); held++)
            {
                if (TileRewardUtil.GetNewBucket(data, fromStarterPool: false, rarity) is not { } bucket)
                {
                    var what = rarity.Choose("CommonA bucket", "Rare bucket", "Epic buckets");
                    Log.Info($"<color=yellow>[RewardUtil]: Failed to add {what} - generated null.</color>");
                    // Ends this rarity only, as another try would ask for the same thing; the next
                    // rarity still gets its turn.
                    break;
                }

                data.GenericTileBuckets.Add(bucket);
                var name = rarity.Choose("CommonA", "Rare", "Epic");
                Log.Info($"<color=yellow>[RewardUtil]: Added new {name} bucket - {bucket.TileCollectedID}</color>");
            }
        }

        return data.GenericTileBuckets.Count > before;
    }
}
