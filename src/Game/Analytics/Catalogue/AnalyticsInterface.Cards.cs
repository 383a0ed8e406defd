using BrastelApi;
using Game.Analytics;
using Kov.Core.Tracking;

/// <summary>Loot boxes, cards and tile backs.</summary>
[Awaits(Feature.Analytics, "events that take loot boxes, cards, daily tasks, rooms, leaderboards and badges")]
public sealed partial class AnalyticsInterface
{
    public void OnLootboxOpen(string lootBoxName, IReadOnlyList<EventReward> rewards, string? linkId) => Send(
        "LootboxOpened",
        data => data
            .With("LootboxName", lootBoxName)
            .Each(rewards, (all, reward, i) => all.With($"Reward{i}", $"{reward.Currency}*{reward.Amount}"))
            .WithLevel(),
        () => TrackingApi.Trackeconomy_engagement(
            econ_fail_reason: null,
            "open_lootbox",
            string.Join(',', rewards.Select(reward => reward.Amount)),
            string.Join(',', rewards.Select(QvTrackingHelpers.GetUnitType)),
            econ_spent_amount: "1",
            lootBoxName,
            linkId));

    public void OnTilebackUnlocked(
        string tilebackUnlocked, string fromLocation, string? linkID, string? themedSet, string? genericBucket, string? genericBucketIndex)
    {
        Log.Info("Tileback Unlocked " + tilebackUnlocked);
        Send("TilebackUnlocked", data => data
            .With("TilebackUnlocked", tilebackUnlocked)
            .With("TotalUnlockedTilebacks", AcquiredTiles)
            .With("ThemedSet", themedSet)
            .With("Bucket", genericBucket)
            .With("BucketIndex", genericBucketIndex)
            .With("FromLocation", fromLocation)
            .With("LinkID", linkID)
            .If(fromLocation == "JourneysComplete", all => all.GetEventAndAddGameData(finishedGame: true, wonGame: true))
            .If(fromLocation != "JourneysComplete", all => all.WithLevel()));
    }

    public void OnTilebackEquipped(string tilebackEquipped) =>
        Send("TilebackEquipped", data => data.With("Tileback", tilebackEquipped).WithLevel());

    public void OnShardCompleted(string shardCompleted, int shardsNeeded) =>
        Send("ShardCompleted", data => data.With("Shard", shardCompleted).With("ShardsToComplete", shardsNeeded).WithLevel());

    public void OnClickCompleteAlbum(string unlockableId, int gemsSpent) =>
        Send("OnClickCompleteAlbum", data => data.With("UnlockableID", unlockableId).With("GemsToSpend", gemsSpent));

    public void OnSpendCompleteAlbum(string unlockableId, int gemsSpent) => Send("OnSpendCompleteAlbum", data => data
        .With("UnlockableID", unlockableId).With("GemsSpent", gemsSpent).With("TotalUnlockedTilebacks", AcquiredTiles));

    private static int AcquiredTiles => State.Unlockables.Count(tile => tile.Value);
}
