/// <summary>The ids by which documents and tables name rewards.</summary>
public static class RewardTerms
{
    public const string TILEBACK_PREFIX = "TileBack_";
    public const string SHARD_PREFIX = "Shard_";
    public const string LOOTBOX_PREFIX = "Lootbox_";
    public const string THEMED_SET_PREFIX = "ThemedSet_";
    public const string MINIGAME_TICKET_PREFIX = "MiniGameTicket_";
    public const string MINIGAME_BOOSTER_PREFIX = "MiniGameBooster_";
    public const char META_SEPARATOR = '#';

    public const string CLASSIC_SUFFIX = "Classic";
    public const string TILEBACK_CLASSIC_ID = TILEBACK_PREFIX + CLASSIC_SUFFIX;
    public const string TILEBACK_DIPLOMA_ID = "TileBack_Diploma";

    public const string CHEST_BRONZE_ID = "Lootbox_ChestBronze";
    public const string CHEST_SILVER_ID = "Lootbox_ChestSilver";
    public const string CHEST_GOLD_ID = "Lootbox_ChestGold";
    public const string CHEST_PLATINUM_ID = "Lootbox_ChestPlatinum";
    public const string CARD_PACK_COMMON_ID = "Lootbox_CardPackCommon";
    public const string CARD_PACK_RARE_ID = "Lootbox_CardPackRare";
    public const string CARD_PACK_EPIC_ID = "Lootbox_CardPackEpic";

    public const int UNLOCKABLE_VALID_SHARD_AMOUNT = 4;
    public const int THEMED_SET_VALID_UNLOCKABLE_AMOUNT = 4;
    public const int SHARD_GEN_COMMON_FILL_POWER = 1;
    public const int SHARD_GEN_RARE_FILL_POWER = 2;
    public const int SHARD_GEN_EPIC_FILL_POWER = 3;

    /// <summary>Where the shop has epic stacks only, so many of them cost coins and the others gems.</summary>
    public const int CARD_STACK_EPIC_ONLY_COIN_GEN = 2;

    public static int SHARD_GEN_COMMON_DUPLICATE_WORTH => Configuration.ShardGenCommonDuplicateWorth;

    public static int SHARD_GEN_RARE_DUPLICATE_WORTH => Configuration.ShardGenRareDuplicateWorth;

    public static int SHARD_GEN_EPIC_DUPLICATE_WORTH => Configuration.ShardGenEpicDuplicateWorth;

    private static UnlockablesConfigurationData Configuration => GameData.Instance.RewardTable.UnlockablesConfigurationData;

    /// <summary>The id with its prefix, once, whether it had it or not.</summary>
    public static string GetFullRewardID(string prefix, string? id) =>
        (prefix + id).Replace(prefix + prefix, prefix, StringComparison.Ordinal);

    public static string AddMetaToID(string id, string meta) => id + META_SEPARATOR + meta;

    /// <summary>The id, and behind it what belongs to it, such as the set of a pack.</summary>
    public static string[] ExtractIDAndMeta(string id) => id.Split(META_SEPARATOR);

    /// <summary>What the four chests were called at first, from bronze to platinum.</summary>
    public static List<string> GetLegacyLootboxIDs() => ["Lootbox_Standard", "Lootbox_Silver", "Lootbox_Gold", "Lootbox_Platinum"];
}
