using Game.Collections;

/// <summary>Everything that can be won. What it hands out are its own records: read them, don't change them.</summary>
public sealed class ProgressionRewardTable
{
    public ProgressionRewardTable()
    {
        var file = CatalogueFile.Read();
        IsWhole = file != null;
        file ??= new([new(RewardTerms.CLASSIC_SUFFIX, Rarity.Common)], [], [], new());

        var tiles = file.Tiles.Select(tile => (Entry: tile, Made: tile.Make())).ToList();
        Unlockables = tiles.ConvertAll(tile => tile.Made);
        Shards = [.. Unlockables.SelectMany(tile => tile.ShardsToUnlock)];
        ThemedSets = [.. file.Sets.Select(set => set.Make(tiles.Where(tile => tile.Entry.Set == set.Name).Select(tile => tile.Made)))];
        LootBoxes = [.. file.LootBoxes.Select(box => box.Make())];
        UnlockablesConfigurationData = file.Configuration;
        UnlockablesConfigurationData.StarterPool = [.. tiles.Where(tile => tile.Entry.Starter).Select(tile => tile.Made)];
    }

    /// <summary>False when the shipped file is damaged and only the classic tile is known.</summary>
    public bool IsWhole { get; }

    /// <summary>The service's tables are ignored.</summary>
    public bool UseLocalData { get; set; }

    /// <summary>The tile backs.</summary>
    public List<ProgressionRewardUnlockable> Unlockables { get; }

    public ProgressionRewardUnlockable WildcardTileBack { get; } = new() { UnlockableName = TileStyle.Wildcard.Name };

    public ProgressionRewardUnlockable WildcardTileBackDark { get; } = new() { UnlockableName = TileStyle.DarkWildcard.Name };

    /// <summary>The cards of all tile backs.</summary>
    public List<ProgressionRewardConsumable> Shards { get; }

    public List<ThemedUnlockableSet> ThemedSets { get; }

    /// <summary>Chests and card packs.</summary>
    public List<LootBox> LootBoxes { get; }

    public UnlockablesConfigurationData UnlockablesConfigurationData { get; }

    /// <summary>A day's ladder, the first chest first.</summary>
    public List<PvPChest> PvPChests { get; } = [new("Common", "bronze"), new("Rare", "silver"), new("Epic", "gold")];

    public List<DailyChallengeReward> DailyChallengeRewards { get; set; } = [];

    /// <summary>The chest of prizes that come from no loot box.</summary>
    public string ChestDefaultClosed => "own/chest-gold-closed";

    public string ChestDefaultOpen => "own/chest-gold-open";

    public RarityUiData RarityUiDataCommon { get; } = new(Rarity.Common);

    public RarityUiData RarityUiDataRare { get; } = new(Rarity.Rare);

    public RarityUiData RarityUiDataEpic { get; } = new(Rarity.Epic);

    /// <summary>Without the classic one.</summary>
    public int AcquiredTiles => RewardUtil.GetAllAcquiredUnlockables(UserStateUtil.Data).Count;

    public int TotalTilesAvailable => Unlockables.Count;

    /// <summary>By its full id or its bare name; an unknown one gives the classic tile back.</summary>
    public ProgressionRewardUnlockable? GetUnlockable(string? id, ProgressionUnlockableType type = ProgressionUnlockableType.TileBack) =>
        IsGiven(id) ? FindUnlockable(RewardTerms.GetFullRewardID(RewardTerms.TILEBACK_PREFIX, id)) ?? GetClassicUnlockable(type) : null;

    /// <summary>The tile back with exactly that id.</summary>
    public ProgressionRewardUnlockable? FindUnlockable(string? id) => Unlockables.Find(tile => tile.UnlockableID == id);

    public ProgressionRewardUnlockable? GetClassicUnlockable(ProgressionUnlockableType type = ProgressionUnlockableType.TileBack)
    {
        ArgumentOutOfRangeException.ThrowIfNotEqual((int)type, (int)ProgressionUnlockableType.TileBack, nameof(type));
        var classic = FindUnlockable(RewardTerms.TILEBACK_CLASSIC_ID);
        if (classic == null)
        {
            Log.Error($"[ProgressionRewardTable]:<color=red>Couldn't find classic unlockable of type {type}</color>");
        }

        return classic;
    }

    public ProgressionRewardConsumable? GetShard(string? id) => IsGiven(id) ? Shards.Find(shard => shard.ConsumableID == id) : null;

    public LootBox? GetLootBox(string? id) => LootBoxes.Find(box => box.LootboxID == id);

    public ThemedUnlockableSet? GetThemedSet(string? id) => IsGiven(id) ? ThemedSets.Find(set => set.ID == id) : null;

    /// <summary>Both the catalogue and the player's document know it, owned or not.</summary>
    public bool UnlockableExists(string? id, QvPrivateUserStateData data) =>
        data.Unlockables.ContainsKey(id ?? "") && FindUnlockable(id) != null;

    public bool ShardExists(string? id, QvPrivateUserStateData data) =>
        data.Shards.ContainsKey(id ?? "") && Shards.Exists(shard => shard.ConsumableID == id);

    public bool ThemedSetExists(string? id) => ThemedSets.Exists(set => set.ID == id);

    public TileCollectionType GetUnlockableCollectionType(ProgressionRewardUnlockable unlockable) =>
        unlockable.ShardsToUnlock.Count == 0 ? TileCollectionType.Independent
        : GetThemedSetOf(unlockable.UnlockableID) != null ? TileCollectionType.Themed
        : TileCollectionType.Generic;

    public ThemedUnlockableSet? GetThemedSetOf(string? unlockableID) =>
        ThemedSets.Find(set => set.AssociatedTiles.Exists(tile => tile.UnlockableID == unlockableID));

    /// <summary>Boxes of other names are ignored; one that can't be used leaves its namesake as it was.</summary>
    public void ImportLootboxData(List<LootBox?> received) =>
        Import(received, "loot box", box => box.Name, box => box.IsSound, box => GetLootBox(box.LootboxID)?.ImportLootbox(box));

    public void ImportPvPChestData(List<PvPChest?> received) => Import(
        received,
        "chest",
        chest => chest.ChestName,
        chest => chest.Threshold > 0 && TableCheck.IsFull(chest.Rewards),
        chest => PvPChests.Find(own => own.ChestName == chest.ChestName)?.ImportSettings(chest));

    public void ImportDailyChallengeRewards(List<DailyChallengeReward> received)
    {
        if (!UseLocalData)
        {
            TableCheck.Require(TableCheck.IsFull(received), "An entry is empty.");
            DailyChallengeRewards = received;
        }
    }

    private static bool IsGiven([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] string? id)
    {
        if (string.IsNullOrEmpty(id))
        {
            Log.Warning($"ProgressionRewardTable: <color=orange>Supplied ID '{id}' is null or empty.\n"
                + "In certain cases (UnlockableShard UI display), this is not a problem.</color>");
        }

        return !string.IsNullOrEmpty(id);
    }

    private void Import<T>(List<T?> received, string what, Func<T, string> name, Func<T, bool> isSound, Action<T> take) where T : class
    {
        foreach (var record in UseLocalData ? [] : received.OfType<T>())
        {
            if (isSound(record))
            {
                take(record);
            }
            else
            {
                TableCheck.Report($"[ProgressionRewardTable]: Can't use the {what} '{name(record)}'.");
            }
        }
    }
}

/// <summary>A tile back for so many daily challenges in a row.</summary>
public sealed class DailyChallengeReward
{
    public int ClaimDay { get; set; }

    public EventReward? Reward { get; set; }
}
