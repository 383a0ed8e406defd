/// <summary>Looks up what can be won, and how much of it the player has.</summary>
public static partial class RewardUtil
{
    public static RewardManager Manager => RewardManager.Instance;

    public static PvPChestController PvPChestController => Manager.PvPChestController;

    public static SeasonalRewardController SeasonalRewardController => Manager.SeasonalRewardController;

    /// <summary>Off the road, a new player's first cards all go to the diploma. On the road that is a level's reward.</summary>
    internal static bool IsGraduationDue =>
        GameModel.getInstance().OnboardingSettings.GraduationCardPackEnabled
        && !GameData.Instance.UseProgressionRoad()
        && !IsUnlockableAcquired(RewardTerms.TILEBACK_DIPLOMA_ID, UserStateUtil.Data);

    /// <summary>
    /// Read from GameData at each use, so nothing here holds on to an old table.
    /// </summary>
    private static ProgressionRewardTable Table => GameData.Instance.RewardTable;

    /// <summary>By its full id or its bare name; an unknown one gives the classic tile back.</summary>
    public static ProgressionRewardUnlockable? GetUnlockable(
        string? id, ProgressionUnlockableType type = ProgressionUnlockableType.TileBack) =>
        Table.GetUnlockable(id, type);

    public static ProgressionRewardConsumable? GetShard(string? shardID) => Table.GetShard(shardID);

    public static ThemedUnlockableSet? GetThemedSet(string? id) => Table.GetThemedSet(id);

    /// <summary>
    /// Methods here read data.Unlockables by key after this check, so a true answer must mean that
    /// the document has an entry for the id; otherwise the read would throw.
    /// </summary>
    public static bool UnlockableExists(string? id, QvPrivateUserStateData data) => Table.UnlockableExists(id, data);

    /// <summary>
    /// GetShardAmount relies on this in the same way before it reads data.Shards by key.
    /// </summary>
    public static bool ShardExists(string? id, QvPrivateUserStateData data) => Table.ShardExists(id, data);

    public static bool ThemedSetExists(string? id) => Table.ThemedSetExists(id);

    /// <summary>
    /// An unknown id is logged and counts as not acquired. Where unknown ids are to be expected,
    /// ask UnlockableExists first, as CanBeGiven does, and no warning is logged.
    /// </summary>
    public static bool IsUnlockableAcquired(string id, QvPrivateUserStateData data)
    {
        if (UnlockableExists(id, data))
        {
            return data.Unlockables[id];
        }

        Log.Warning("[RewardUtil]: Unlockable doesn't exist - " + id);
        return false;
    }

    /// <summary>The copies collected; -1 for a card that is complete or unknown.</summary>
    public static int GetShardAmount(string shardID, QvPrivateUserStateData data) => ShardExists(shardID, data) ? data.Shards[shardID] : -1;

    /// <summary>The same, but a complete card counts as all the copies that it took.</summary>
    public static int GetShardAmountReal(string shardID, QvPrivateUserStateData data) =>
        GetShardAmount(shardID, data) is >= 0 and var count ? count : GetShardThreshold(shardID, data);

    /// <summary>The copies that complete the card; -1 for an unknown one.</summary>
    public static int GetShardThreshold(string shardID, QvPrivateUserStateData data) =>
        ShardExists(shardID, data) && GetUnlockableFromShard(shardID) is { } tile
            ? TileRewardUtil.GetCurrentThresholdSettingsForTile(tile, data)?.For(GetShard(shardID)!.Rarity) ?? 0
            : -1;

    /// <summary>From 0 to 1; -1 for an unknown card.</summary>
    public static float GetShardProgressPercent(string shardID, QvPrivateUserStateData data) =>
        ShardExists(shardID, data) ? Share(GetShardAmountReal(shardID, data), GetShardThreshold(shardID, data)) : -1;

    /// <summary>From 0 to 1.</summary>
    public static float GetUnlockableProgressPercent(string unlockableID, QvPrivateUserStateData data)
    {
        // Needs both cards and thresholds; a tile that lacks either has no partial progress and is
        // judged by the owned flag below.
        if (GetUnlockable(unlockableID) is { ShardsToUnlock: [_, ..] shards } tile
            && TileRewardUtil.GetCurrentThresholdSettingsForTile(tile, data) is { } thresholds)
        {
            // Copies are summed over all cards before dividing, so a card that takes more copies
            // weighs more. With thresholds 10, 10, 4, 2 and counts -1, 5, 0, 0 the complete card
            // counts as 10, which gives 15 of 26, or about 0.58.
            return Share(
                shards.Sum(shard => GetShardAmountReal(shard.ConsumableID, data)),
                shards.Sum(shard => thresholds.For(shard.Rarity)));
        }

        // An id without an entry in the document counts as not owned and gives 0.
        return data.Unlockables.GetValueOrDefault(unlockableID) ? 1 : 0;
    }

    /// <summary>
    /// Searches the cards of the tiles in table order and gives the first tile that needs this one;
    /// null if none does.
    /// </summary>
    public static ProgressionRewardUnlockable? GetUnlockableFromShard(string? shardID) =>
        Table.Unlockables.Find(tile => tile.ShardsToUnlock.Exists(shard => shard.ConsumableID == shardID));

    /// <param name="shardId">A card's id, or a set's own.</param>
    public static ThemedUnlockableSet? GetThemedSetForShard(string? shardId) =>
        shardId?.Contains(RewardTerms.SHARD_PREFIX, StringComparison.Ordinal) == true
            ? TileRewardUtil.GetThemedSetFromUnlockable(GetUnlockableFromShard(shardId)?.UnlockableID)
            : TileRewardUtil.IsIdForThemedSet(shardId) ? GetThemedSet(shardId) : null;

    /// <summary>
    /// An unknown id gives the classic tile's list here, because GetUnlockable falls back to that
    /// tile. GetCurrentShardsForUnlockable gives null instead.
    /// </summary>
    public static List<ShardAndAmount>? GetShardList(string unlockableID, QvPrivateUserStateData data) =>
        GetShardList(GetUnlockable(unlockableID), data);

    /// <summary>
    /// Holds one entry per card of the tile, in the tile's order, with -1 for a card that is
    /// complete. Without a tile there is no list.
    /// </summary>
    public static List<ShardAndAmount>? GetShardList(ProgressionRewardUnlockable? unlockable, QvPrivateUserStateData data) =>
        unlockable?.ShardsToUnlock.ConvertAll(shard => new ShardAndAmount(shard.ConsumableID, GetShardAmount(shard.ConsumableID, data)));

    /// <summary>
    /// The check comes first, since the lookup by id would replace an unknown tile by the classic
    /// one.
    /// </summary>
    public static List<ShardAndAmount>? GetCurrentShardsForUnlockable(string unlockableID, QvPrivateUserStateData data) =>
        UnlockableExists(unlockableID, data) ? GetShardList(unlockableID, data) : null;

    /// <summary>
    /// Complete cards are stored below 0, so a single 0 or more means that the tile still needs
    /// copies. A missing or empty list counts as completed, because there is nothing left to
    /// collect.
    /// </summary>
    public static bool IsShardListCompleted(List<ShardAndAmount>? shards) => shards?.TrueForAll(shard => shard.ShardAmount < 0) ?? true;

    /// <summary>Without the classic one, which everybody has.</summary>
    public static List<string> GetAllAcquiredUnlockables(QvPrivateUserStateData data) =>
        [.. data.Unlockables.Where(tile => tile.Value && !IsClassic(tile.Key)).Select(tile => tile.Key)];

    /// <summary>Only those that the catalogue knows.</summary>
    public static List<string> GetAllAcquiredUnlockables(ProgressionUnlockableType type, QvPrivateUserStateData data) =>
        GetAllAcquiredUnlockables(data).FindAll(id => Table.FindUnlockable(id)?.UnlockableType == type);

    /// <summary>
    /// Goes by the document alone: unlike the version with a type, it leaves out neither the
    /// classic tile nor ids that the catalogue doesn't know.
    /// </summary>
    public static List<string> GetAllUnacquiredUnlockables(QvPrivateUserStateData data) =>
        [.. data.Unlockables.Where(tile => !tile.Value).Select(tile => tile.Key)];

    /// <summary>
    /// For an id that the catalogue doesn't know the type compares as null, which matches no type
    /// and drops it.
    /// </summary>
    public static List<string> GetAllUnacquiredUnlockables(ProgressionUnlockableType type, QvPrivateUserStateData data) =>
        GetAllUnacquiredUnlockables(data).FindAll(id => Table.FindUnlockable(id)?.UnlockableType == type && !IsClassic(id));

    /// <summary>
    /// Looks at each entry of the document, whatever its type; a document without entries counts as
    /// having them all.
    /// </summary>
    public static bool AllUnlockablesAcquired(QvPrivateUserStateData data) => !data.Unlockables.ContainsValue(false);

    /// <summary>Null for rewards that are neither chest nor pack.</summary>
    public static LootboxAndThemedSet? GetLootboxAndSetFromEventReward(EventReward reward) => LootboxIdOf(reward) is { } id
        ? GetLootboxAndSetFromID(id, IsRewardCurrencyChestType(reward) ? null : ThemedSetIdIn(reward.ItemId))
        : null;

    /// <param name="lootboxAndSetID">A loot box's id, perhaps with "#" and a set's id behind it.</param>
    public static LootboxAndThemedSet? GetLootboxAndSetFromID(string lootboxAndSetID)
    {
        // "Lootbox_CardPackRare#ThemedSet_" plus a name splits into the box and the set. Without
        // the separator there is one part, and the set is null.
        var parts = RewardTerms.ExtractIDAndMeta(lootboxAndSetID);
        return GetLootboxAndSetFromID(parts[0], parts.ElementAtOrDefault(1));
    }

    /// <summary>
    /// Takes the box's id with or without its prefix, and the old chest names too. A set that is
    /// named wins; without one, SetLeftFor decides. An unknown box is logged and gives null, so
    /// callers have to check.
    /// </summary>
    public static LootboxAndThemedSet? GetLootboxAndSetFromID(string lootboxID, string? setID)
    {
        if (Table.GetLootBox(FullLootboxId(lootboxID)) is { } box)
        {
            return new(box, string.IsNullOrEmpty(setID) ? SetLeftFor(box) : GetThemedSet(setID));
        }

        Log.Warning("[RewardUtil]: <color=red> Found no lootbox from the ID!</color>");
        return null;
    }

    /// <summary>
    /// Relies on the order of GetLegacyLootboxIDs: "Lootbox_Gold" is at index 2 and becomes the
    /// gold chest. Change the two together. Names that aren't on the list come back as they are, so
    /// calling it twice does no harm. It compares full ids, so the prefix has to be there.
    /// </summary>
    public static string GetMigratedLootboxName(string idToMatch) => RewardTerms.GetLegacyLootboxIDs().IndexOf(idToMatch) switch
    {
        0 => RewardTerms.CHEST_BRONZE_ID,
        1 => RewardTerms.CHEST_SILVER_ID,
        2 => RewardTerms.CHEST_GOLD_ID,
        3 => RewardTerms.CHEST_PLATINUM_ID,
        _ => idToMatch,
    };

    /// <summary>
    /// What stands before the separator may name the box; a set's id behind it is cut off here and
    /// read by ThemedSetIdIn.
    /// </summary>
    internal static string? LootboxIdOf(EventReward reward) => IsRewardLootboxType(reward)
        ? FullLootboxId(ConsumableKinds.IdOf(ConsumableKinds.TypeOf(reward.Currency), RewardTerms.ExtractIDAndMeta(reward.ItemId)[0]))
        : null;

    /// <summary>A pack names its set alone, or behind its own id.</summary>
    internal static string? ThemedSetIdIn(string itemId) =>
        RewardTerms.ExtractIDAndMeta(itemId).FirstOrDefault(TileRewardUtil.IsIdForThemedSet);

    /// <summary>
    /// Chests and common packs get no set. For rare and epic packs it is chosen from the current
    /// player's UserStateUtil.Data, so the same id can give different sets as that document
    /// changes.
    /// </summary>
    private static ThemedUnlockableSet? SetLeftFor(LootBox box) =>
        box is { IsCardPackType: true, PackRarity: not Rarity.Common } ? TileRewardUtil.GetSetInPacks(UserStateUtil.Data) : null;

    /// <summary>
    /// The prefix comes first, because the old names are listed with it: "Standard" becomes
    /// "Lootbox_Standard" and then "Lootbox_ChestBronze".
    /// </summary>
    private static string FullLootboxId(string id) => GetMigratedLootboxName(RewardTerms.GetFullRewardID(RewardTerms.LOOTBOX_PREFIX, id));

    /// <summary>
    /// Matches the word anywhere in the id, so a new tile with "Classic" in its name would be
    /// treated as the classic one too.
    /// </summary>
    private static bool IsClassic(string id) => id.Contains(RewardTerms.CLASSIC_SUFFIX, StringComparison.Ordinal);

    /// <summary>
    /// A whole of 0 or less gives 1, which avoids a division by zero and shows something that needs
    /// no copies as complete. The cast comes before the division, as whole numbers would turn 3 of
    /// 4 into 0 and not 0.75. Surplus copies, such as 12 of 10, stay at 1.
    /// </summary>
    private static float Share(int part, int whole) => whole > 0 ? Math.Clamp((float)part / whole, 0, 1) : 1;
}
