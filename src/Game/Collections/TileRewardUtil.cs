/*
 * Works out what a player is collecting by joining the reward catalogue, reached through Table,
 * with the player's document, passed in as data. A bucket names one generic tile back in progress
 * and keeps the thresholds it was begun with; themed tile backs are judged by their cards'
 * progress instead. GetNewBucket picks a missing tile back that is in no bucket and then settles
 * its thresholds. Refilling, drawing, feeding, spreading and shop stacks are handed on to
 * BucketRefill, TileDraw, CardFeed, CardSpread and CardStacks. Some members read
 * UserStateUtil.Data rather than a passed document, so their answers follow that one.
 */
using Game.Collections;

/// <summary>Collecting tile backs: which ones the player is after, what they take, and where won cards go.</summary>
public static class TileRewardUtil
{
    public static int AcquiredTiles => Table.AcquiredTiles;

    /// <summary>
    /// Looked up anew on each use, so GameData.Instance must be there before nearly anything in
    /// this class is called.
    /// </summary>
    private static ProgressionRewardTable Table => GameData.Instance.RewardTable;

    public static TileCollectionType GetTileCollectionType(ProgressionRewardUnlockable unlockable) =>
        Table.GetUnlockableCollectionType(unlockable);

    /// <summary>
    /// FindAll builds a new list, so a caller may reorder or trim it without changing the
    /// catalogue; the tile backs in it are the catalogue's own objects.
    /// </summary>
    public static List<ProgressionRewardUnlockable> GetAllTilesOfType(TileCollectionType collectionType) =>
        Table.Unlockables.FindAll(tile => GetTileCollectionType(tile) == collectionType);

    /// <summary>
    /// The prefix may stand anywhere in the id, not just at its start, and case matters. Null gives
    /// false.
    /// </summary>
    public static bool IsIdForThemedSet(string? id) => id?.Contains(RewardTerms.THEMED_SET_PREFIX, StringComparison.Ordinal) == true;

    /// <summary>
    /// The second part of the id is the set's, and it counts only if it carries the themed prefix.
    /// An id with fewer than two parts gives null.
    /// </summary>
    public static string? GetThemedSetMetaFromID(string id) =>
        RewardTerms.ExtractIDAndMeta(id) is [_, var meta, ..] && IsIdForThemedSet(meta) ? meta : null;

    public static ThemedUnlockableSet? GetThemedSetFromUnlockable(string? id) => Table.GetThemedSetOf(id);

    /// <summary>
    /// Judges by the cards, not by whether the tile backs are owned. A null set or one without tile
    /// backs gives true, since TrueForAll holds for an empty list.
    /// </summary>
    public static bool IsThemedSetCompleted(ThemedUnlockableSet? set) => (set?.AssociatedTiles ?? [])
        .TrueForAll(tile => RewardUtil.IsShardListCompleted(RewardUtil.GetShardList(tile, UserStateUtil.Data)));

    /// <summary>
    /// A null or empty id gives false before any lookup, whereas a null set passed to the other
    /// overload gives true.
    /// </summary>
    public static bool IsThemedSetCompleted(string? id) => !string.IsNullOrEmpty(id) && IsThemedSetCompleted(RewardUtil.GetThemedSet(id));

    /// <summary>
    /// One tile back with any progress is enough. A null set gives false, since Exists finds
    /// nothing in an empty list.
    /// </summary>
    public static bool IsThemedSetStarted(ThemedUnlockableSet? set) => (set?.AssociatedTiles ?? [])
        .Exists(tile => RewardUtil.GetUnlockableProgressPercent(tile.UnlockableID, UserStateUtil.Data) > 0);

    /// <summary>
    /// Keeps the catalogue's order. A tile back that the player's document does not list is left
    /// out, as IsMissing asks for an entry that says false.
    /// </summary>
    public static List<ProgressionRewardUnlockable> GetUncollectedTilesFromThemedSet(
        ThemedUnlockableSet themedSet, QvPrivateUserStateData data) =>
        themedSet.AssociatedTiles.FindAll(tile => IsMissing(tile, data));

    /// <summary>
    /// A tile back passes if it is owned, if the document does not list it, or if its cards are
    /// complete though it is not yet owned. GetSetInPacks opens the themed sets on this answer, so
    /// one generic tile back with open cards holds them all back.
    /// </summary>
    public static bool AllGenericTilesWithShardsAcquired(QvPrivateUserStateData data) => GetAllTilesOfType(TileCollectionType.Generic)
        .TrueForAll(tile => !IsMissing(tile, data) || RewardUtil.IsShardListCompleted(RewardUtil.GetShardList(tile, data)));

    /// <summary>Whoever has all other tile backs finds those of the sets in the better packs, one set after the other.</summary>
    public static ThemedUnlockableSet? GetSetInPacks(QvPrivateUserStateData data) => AllGenericTilesWithShardsAcquired(data)
        ? Table.ThemedSets.Find(set => GetUncollectedTilesFromThemedSet(set, data).Count > 0)
        : null;

    /// <summary>Whether the tile back can be shown with its four cards; the log tells why not.</summary>
    public static bool IsTileAlbumValid(string id, QvPrivateUserStateData data)
    {
        // An unknown id yields an empty list here instead of an exception, so that the checks
        // below can name the flaw.
        var shards = Table.FindUnlockable(id)?.ShardsToUnlock ?? [];
        // The checks run from the most basic to the most specific and only the first flaw is
        // reported: the tile back itself, then the first card that is unknown, then the number of
        // cards.
        var flaw = !RewardUtil.UnlockableExists(id, data) ? "unlockable not in database"
            : shards.Find(shard => !RewardUtil.ShardExists(shard.ConsumableID, data)) is { } unknown
                ? $"{unknown.ConsumableID} shard not in database"
            : shards.Count != RewardTerms.UNLOCKABLE_VALID_SHARD_AMOUNT ? "shard count != 4"
            : null;
        if (flaw != null)
        {
            Log.Warning($"[RewardUtil]: <color=red>Unlockable not a valid album ({flaw}) - {id}</color>");
        }

        return flaw == null;
    }

    /// <summary>How many copies of its cards the tile back takes from this player; null when it has no cards.</summary>
    public static ShardRarityThresholdSettings? GetCurrentThresholdSettingsForTile(
        ProgressionRewardUnlockable unlockable, QvPrivateUserStateData data)
    {
        // All three sources are fetched up front, but the type of the tile back decides below
        // which of them count.
        var own = unlockable.ShardThresholdSettingsOverride;
        var ofSet = GetThemedSetFromUnlockable(unlockable.UnlockableID)?.ThresholdOverrideFor(unlockable.Rarity);
        var usual = Table.UnlockablesConfigurationData.ThresholdsFor(unlockable.Rarity);
        // The diploma uses its own settings whether or not they are active. Any other generic tile
        // back uses those stored in its bucket, so a change in the configuration does not move the
        // goal of one in progress; without a bucket it gets what a new one would. A themed one
        // takes its own settings if active, then its set's for that rarity if active, then the
        // usual ones.
        return GetTileCollectionType(unlockable) switch
        {
            TileCollectionType.Generic when unlockable.UnlockableID == RewardTerms.TILEBACK_DIPLOMA_ID => own,
            TileCollectionType.Generic => GetCurrentGenericBucketForTile(unlockable, data)?.ShardThresholdSettings
                ?? GetNewThresholdSettingsForGenericBucket(unlockable.Rarity, unlockable, data),
            TileCollectionType.Themed when own.SettingsActive => own,
            TileCollectionType.Themed => ofSet is { SettingsActive: true } ? ofSet : usual,
            _ => null,
        };
    }

    /// <summary>Replaces what was collected by new tile backs. The caller writes the document when this says true.</summary>
    public static bool ValidateGenericTileBuckets(QvPrivateUserStateData data) => BucketRefill.Run(data);

    /// <summary>
    /// A bucket does not store its rarity; it follows from the tile back. One that the catalogue
    /// cannot find counts as common.
    /// </summary>
    public static Rarity GetRarityForTileBucket(TileBucket tileBucket) => TileOf(tileBucket)?.Rarity ?? Rarity.Common;

    /// <summary>
    /// Gives null both when no bucket holds the tile back and when the document has no list of
    /// buckets.
    /// </summary>
    public static TileBucket? GetCurrentGenericBucketForTile(ProgressionRewardUnlockable unlockable, QvPrivateUserStateData data) =>
        data.GenericTileBuckets?.Find(bucket => bucket.TileCollectedID == unlockable.UnlockableID);

    /// <summary>
    /// With several buckets of one rarity, the first in the document's order wins.
    /// </summary>
    public static ProgressionRewardUnlockable? GetCurrentTileForBucketType(Rarity rarity, QvPrivateUserStateData data) =>
        GetTilesInCurrentGenericBuckets(data).Find(tile => tile.Rarity == rarity);

    /// <summary>
    /// TileOf gives null for an id that is not found, and OfType drops it, so the result can be
    /// shorter than the list of buckets and their positions need not match.
    /// </summary>
    public static List<ProgressionRewardUnlockable> GetTilesInCurrentGenericBuckets(QvPrivateUserStateData data) =>
        [.. data.GenericTileBuckets.Select(TileOf).OfType<ProgressionRewardUnlockable>()];

    /// <summary>
    /// Generic tile backs count as soon as they have a bucket, even without a card. Themed ones
    /// need progress strictly between 0 and 1, so untouched and complete ones stay out.
    /// </summary>
    public static List<ProgressionRewardUnlockable> GetAllTilesInProgress(QvPrivateUserStateData data) =>
    [
        .. GetTilesInCurrentGenericBuckets(data),
        .. Table.ThemedSets.SelectMany(set => set.AssociatedTiles)
            .Where(tile => RewardUtil.GetUnlockableProgressPercent(tile.UnlockableID, data) is > 0 and < 1),
    ];

    /// <summary>How many generic tile backs of that rarity the player owns.</summary>
    public static int GetCurrentIndexForGenericBucket(Rarity rarity, QvPrivateUserStateData data) =>
        GenericTiles(rarity).Count(tile => data.Unlockables.GetValueOrDefault(tile.UnlockableID));

    /// <summary>How many generic tile backs of the bucket's rarity the player's document knows.</summary>
    public static int GetCurrentIndexForGenericBucket(TileBucket? bucket, QvPrivateUserStateData data) =>
        bucket == null ? -1 : GenericTiles(GetRarityForTileBucket(bucket)).Count(tile => data.Unlockables.ContainsKey(tile.UnlockableID));

    /// <summary>
    /// Offers the generic tile backs that could fill a bucket: listed in the document, not owned
    /// and not being collected already. The last condition keeps one tile back from filling two
    /// buckets.
    /// </summary>
    public static List<ProgressionRewardUnlockable> GetAvailableGenericTilesNotInBuckets(QvPrivateUserStateData data, bool starterPoolOnly)
    {
        var tiles = GetAllTilesOfType(TileCollectionType.Generic);
        // This loop only reports. The tile backs it names are dropped by IsMissing below, since
        // they have no entry.
        foreach (var unknown in tiles.Where(tile => !data.Unlockables.ContainsKey(tile.UnlockableID)))
        {
            Log.Warning($"<color=magenta>GetAvailableGenericTilesNotInBuckets ID not found - {unknown.UnlockableID}</color>");
        }

        return tiles.FindAll(tile => IsMissing(tile, data)
            && GetCurrentGenericBucketForTile(tile, data) == null
            && (!starterPoolOnly || Table.UnlockablesConfigurationData.StarterPool.Contains(tile)));
    }

    /// <summary>
    /// From the starter pool any rarity will do, so the rarity asked for is ignored there.
    /// Otherwise the rarity must match, and the diploma is held back. The result can be null, which
    /// GetNewBucket passes on.
    /// </summary>
    public static ProgressionRewardUnlockable? GetNewGenericTileForBucket(
        bool fromStarterPool, Rarity rarity, QvPrivateUserStateData data) =>
        GetAvailableGenericTilesNotInBuckets(data, fromStarterPool)
            .FindAll(tile => fromStarterPool || (tile.Rarity == rarity && tile.UnlockableID != RewardTerms.TILEBACK_DIPLOMA_ID))
            .PickOne();

    /// <summary>
    /// The first active settings win: the tile back's own, then the override for the player's turn,
    /// then the usual ones. The turn goes by the rarity asked for, the usual ones by the tile
    /// back's own rarity; the two can differ for a tile back from the starter pool.
    /// </summary>
    public static ShardRarityThresholdSettings GetNewThresholdSettingsForGenericBucket(
        Rarity rarity, ProgressionRewardUnlockable tileInserted, QvPrivateUserStateData data)
    {
        var configuration = Table.UnlockablesConfigurationData;
        // The number of tile backs owned is the index: with two rare ones owned, the third entry
        // of the rare list applies. If the list has just two entries, the result is null and the
        // usual settings take over.
        var inTurn = configuration.ThresholdOverridesFor(rarity).ElementAtOrDefault(GetCurrentIndexForGenericBucket(rarity, data));
        return tileInserted.ShardThresholdSettingsOverride.SettingsActive ? tileInserted.ShardThresholdSettingsOverride
            : inTurn is { SettingsActive: true } ? inTurn
            : configuration.ThresholdsFor(tileInserted.Rarity);
    }

    /// <summary>
    /// Null means that no tile back is left for this bucket. The thresholds are settled here and
    /// stored with the id, which is what GetCurrentThresholdSettingsForTile later reads back.
    /// </summary>
    public static TileBucket? GetNewBucket(QvPrivateUserStateData data, bool fromStarterPool, Rarity rarity) =>
        GetNewGenericTileForBucket(fromStarterPool, rarity, data) is { } tile
            ? new()
            {
                TileCollectedID = tile.UnlockableID,
                ShardThresholdSettings = GetNewThresholdSettingsForGenericBucket(rarity, tile, data),
            }
            : null;

    /// <summary>
    /// A null tile back becomes a null container, which the other overload ignores.
    /// </summary>
    public static void EquipTile(ProgressionRewardUnlockable? tileToEquip, QvPrivateUserStateData data) =>
        EquipTile(tileToEquip?.GetContainer(), data);

    /// <summary>The player's tiles look like it from now on, if it is owned.</summary>
    public static void EquipTile(ProgressionRewardUnlockableContainer? tileToEquip, QvPrivateUserStateData data)
    {
        // Ownership is checked in the document passed in, while the choice itself is written to
        // UserStateUtil.PublicData.
        if (tileToEquip == null || !RewardUtil.IsUnlockableAcquired(tileToEquip.UnlockableID, data))
        {
            return;
        }

        UserStateUtil.PublicData.CurrentTileback = tileToEquip.UnlockableID;
        // The choice is set and stored before the change is announced, so whoever reacts to it
        // finds the new tile back in the public document.
        UserStateUtil.WriteDataToDiskAndServer(UserStateUtil.PublicData);
        RewardUtil.Manager.TriggerEquippedTileChanged();
        AudioManager.instance?.PlaySound("EquipTile");
        TutorialManager.Instance.AddOrModifyCurrentStepConditions(TutorialTerms.TRIGGER_TILE_UNLOCK_EQUIPPED);
        TutorialManager.Instance.UpdateHandyHint(TutorialTerms.HINT_UNLOCKED_TILES, 0, true, false, data);
        AnalyticsInterface.Instance.OnTilebackEquipped(tileToEquip.UnlockableID);
    }

    /// <summary>
    /// The first card reward whose id names a themed set decides for the whole list; later ones are
    /// not looked at. Null when there is none.
    /// </summary>
    public static ThemedUnlockableSet? GetBestThemedSetForDistribution(List<EventReward> rewards) =>
        rewards.Find(reward => RewardUtil.IsRewardShardType(reward) && IsIdForThemedSet(reward.ItemId)) is { } themed
            ? RewardUtil.GetThemedSet(themed.ItemId)
            : null;

    /// <summary>The tile back that gets the list's open cards; null only when the catalogue has none to collect.</summary>
    public static ProgressionRewardUnlockable? GetBestTileForShardDistribution(
        List<EventReward> rewards, QvPrivateUserStateData data, ThemedUnlockableSet? themedSet) =>
        TileDraw.Choose(rewards, data, themedSet);

    /// <summary>Turns the list's open cards into cards of that tile back, and coins for the spare ones.</summary>
    public static void AssignShardsForTileback(
        ref List<EventReward> rewardsList, ProgressionRewardUnlockable tileToFeed, QvPrivateUserStateData data) =>
        CardFeed.Feed(rewardsList, tileToFeed, data);

    /// <summary>
    /// One reward that is not a card makes the whole result empty, as does a null list. Without any
    /// tile back in a bucket, the cards are spread over all of the catalogue's unlockables.
    /// </summary>
    public static TileShardsRewardData DistributeShardsAcrossTiles(List<EventReward>? shardRewards, QvPrivateUserStateData data) =>
        shardRewards?.TrueForAll(RewardUtil.IsRewardShardType) == true
            ? GetDistributedShards(shardRewards, GetTilesInCurrentGenericBuckets(data) is [_, ..] tiles ? tiles : Table.Unlockables, data)
            : new();

    /// <summary>
    /// Prefers the set's missing tile backs. When none is missing, the whole set is the target, so
    /// the result can still say where the cards went.
    /// </summary>
    public static TileShardsRewardData DistributeShardsAcrossThemedTiles(
        List<EventReward>? shardRewards, ThemedUnlockableSet? themedSet, QvPrivateUserStateData data) =>
        themedSet != null && shardRewards?.TrueForAll(RewardUtil.IsRewardShardType) == true
            ? GetDistributedShards(
                shardRewards, GetUncollectedTilesFromThemedSet(themedSet, data) is [_, ..] tiles ? tiles : themedSet.AssociatedTiles, data)
            : new();

    /// <summary>Spreads open cards one by one over the tile backs that still need them.</summary>
    public static TileShardsRewardData GetDistributedShards(
        List<EventReward> shardRewards, List<ProgressionRewardUnlockable> targetTiles, QvPrivateUserStateData data) =>
        CardSpread.Spread(shardRewards, targetTiles, data);

    /// <summary>The coins for those copies of a card that the player has no use for.</summary>
    public static EventReward GetCoinRewardForShard(EventReward shardReward)
    {
        // Nothing to convert still gives a reward, of zero coins, so callers need no check for
        // null.
        if (shardReward.Amount == 0 || RewardUtil.GetShard(shardReward.ItemId) is not { } shard)
        {
            return new(EventCurrencies.CraftingDust, 0);
        }

        var data = UserStateUtil.Data;
        // The count must not include the new copies yet. With a threshold of 10 and 8 held, 2 are
        // missing; a reward of 5 leaves 3 spare, which at a worth of 5 each makes 15 coins.
        var missing = RewardUtil.GetShardThreshold(shard.ConsumableID, data) - RewardUtil.GetShardAmountReal(shard.ConsumableID, data);
        // A reward smaller than what is missing would give a negative number, hence the floor at
        // zero.
        var spare = Math.Max(0, shardReward.Amount - missing);
        return new(EventCurrencies.CraftingDust, spare * Table.UnlockablesConfigurationData.DuplicateWorthOf(shard.Rarity));
    }

    /// <summary>The cards of that rarity that the player is after, with the copies still missing.</summary>
    public static List<(string ShardID, int Missing)> GetShardsAndAmountsCollectible(Rarity rarity, QvPrivateUserStateData data) =>
    [
        .. from tile in GetAllTilesInProgress(data)
           from shard in tile.ShardsToUnlock
           let count = RewardUtil.GetShardAmount(shard.ConsumableID, data)
           where shard.Rarity == rarity && count >= 0
           select (shard.ConsumableID, RewardUtil.GetShardThreshold(shard.ConsumableID, data) - count),
    ];

    /// <summary>New stacks for the shop. The old ones are thrown away; the caller stores the new.</summary>
    public static List<CardStackData> GenerateNewCardStacks(QvPrivateUserStateData data) => CardStacks.Generate(data);

    private static ProgressionRewardUnlockable? TileOf(TileBucket bucket) => RewardUtil.GetUnlockable(bucket.TileCollectedID);

    /// <summary>
    /// The filter runs each time the result is enumerated, so it reflects the catalogue at that
    /// moment.
    /// </summary>
    private static IEnumerable<ProgressionRewardUnlockable> GenericTiles(Rarity rarity) =>
        GetAllTilesOfType(TileCollectionType.Generic).Where(tile => tile.Rarity == rarity);

    /// <summary>
    /// The document knows three states: true is owned, false is missing, and no entry is neither.
    /// An absent tile back is therefore never offered for collecting.
    /// </summary>
    private static bool IsMissing(ProgressionRewardUnlockable tile, QvPrivateUserStateData data) =>
        data.Unlockables.TryGetValue(tile.UnlockableID, out var isOwned) && !isOwned;
}
