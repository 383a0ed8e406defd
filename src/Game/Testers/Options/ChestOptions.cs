/*
 * Opens chests and card packs, awards shards and hands out named lootboxes from the testers'
 * panel. The public actions only pick an ID, a currency or a box name; four private helpers turn
 * that into a reward and pass it to the RewardManager with the shared debug location and a fresh
 * link ID. ThemedSetID and the three shard counts are inputs that a tester sets first, and the
 * actions read them when they run. Except for OpenChest, the helpers go through Watch, so the
 * panel hides once the award call has returned.
 */
using static Global.EventCurrencies;

namespace Game.Testers;

[Page(PageAttribute.Progression)]
internal sealed class ChestOptions : OptionGroup
{
    /// <summary>
    /// Built again on each read, so it follows the current ThemedSetID: "Ocean" gives
    /// THEMED_SET_PREFIX followed by "Ocean". The ID is not checked here.
    /// </summary>
    private string ThemedSet => RewardTerms.THEMED_SET_PREFIX + ThemedSetID;

    [Category("Chests")]
    public void OpenBronzeChest() => OpenChest(RewardTerms.CHEST_BRONZE_ID);

    public void OpenSilverChest() => OpenChest(RewardTerms.CHEST_SILVER_ID);

    public void OpenGoldChest() => OpenChest(RewardTerms.CHEST_GOLD_ID);

    public void OpenPlatinumChest() => OpenChest(RewardTerms.CHEST_PLATINUM_ID);

    [Category("Card Packs")]
    public string ThemedSetID { get; set; } = "Ocean";

    public void OpenCommonCardPack() => OpenPack(CardPackCommon);

    public void OpenRareCardPack() => OpenPack(CardPackRare);

    public void OpenEpicCardPack() => OpenPack(CardPackEpic);

    public void OpenCommonThemedCardPack() => OpenPack(CardPackCommon, ThemedSet);

    public void OpenRareThemedCardPack() => OpenPack(CardPackRare, ThemedSet);

    public void OpenEpicThemedCardPack() => OpenPack(CardPackEpic, ThemedSet);

    /// <summary>
    /// The three counts start at 0, and GiveShards drops a count left at 0.
    /// </summary>
    [Category("Shards"), NumberRange(0, 100)]
    public int CommonShardCount { get; set; }

    [NumberRange(0, 100)]
    public int RareShardCount { get; set; }

    [NumberRange(0, 100)]
    public int EpicShardCount { get; set; }

    public void AwardShards() => GiveShards("");

    public void AwardThemedShards() => GiveShards(ThemedSet);

    [Category("Custom Lootboxes")]
    public void AwardShardTestChest1() => AwardBox("ShardsChestTest1");

    public void AwardShardTestChest2() => AwardBox("ShardsChestTest2");

    public void AwardLootboxMusicFestivalMedium() => AwardBox("MusicFestivalMedium");

    public void AwardLootboxMusicFestivalLarge() => AwardBox("MusicFestivalLarge");

    public void AwardLootboxMusicFestivalExtraLarge() => AwardBox("MusicFestivalExtraLarge");

    public void AwardLootboxGolfFestivalSmall() => AwardBox("GolfFestivalSmall");

    public void AwardLootboxGolfFestivalMedium() => AwardBox("GolfFestivalMedium");

    public void AwardLootboxGolfFestivalLarge() => AwardBox("GolfFestivalLarge");

    public void AwardLootboxGolfFestivalExtraLarge() => AwardBox("GolfFestivalExtraLarge");

    public void AwardLootboxGenericSmall() => AwardBox("GenericSmall");

    public void AwardLootboxGenericMedium() => AwardBox("GenericMedium");

    public void AwardLootboxGenericLarge() => AwardBox("GenericLarge");

    public void AwardLootboxGenericExtraLarge() => AwardBox("GenericExtraLarge");

    public void AwardLootboxTreasureChestBronze() => AwardBox("TreasureChestBronze");

    public void AwardLootboxTreasureChestSilver() => AwardBox("TreasureChestSilver");

    public void AwardLootboxGenericTreasureChestGold() => AwardBox("TreasureChestGold");

    /// <summary>
    /// Resolves the ID to a lootbox with its set first; an ID that resolves to null opens nothing
    /// and gives no message. The panel stays open, since this does not go through Watch.
    /// </summary>
    private static void OpenChest(string id)
    {
        if (RewardUtil.GetLootboxAndSetFromID(id) is { } chest)
        {
            Rewards.AwardVarious_RollLootBox(chest, Location, NewLink, autoOpen: false, delayAwardRoll: false);
        }
    }

    /// <summary>
    /// Awards one pack per call. The themed options pass the prefixed set name, while the others
    /// leave the set at its default.
    /// </summary>
    private static void OpenPack(EventCurrencies pack, string set = "") =>
        Watch(() => Rewards.AwardVarious([new(pack, 1, set)], Location, NewLink, Data, triggerUiUpdate: false, autoOpenLootboxes: false));

    /// <summary>
    /// The box name travels in the same EventReward argument that carries the set for packs and
    /// shards. The names are plain strings, so the compiler cannot catch a misspelt one.
    /// </summary>
    private static void AwardBox(string name) => Watch(() => Rewards.AwardVarious(
        [new(Lootbox, 1, name)], Location, NewLink, Data, triggerUiUpdate: false, transparentBackgrounds: true, autoOpenLootboxes: false));

    private void GiveShards(string set)
    {
        List<EventReward> cards =
            [new(ShardCommon, CommonShardCount, set), new(ShardRare, RareShardCount, set), new(ShardEpic, EpicShardCount, set)];
        // Counts of 5, 0 and 2 build three rewards, of which the common 5 and the epic 2 are
        // passed on.
        Watch(() => Rewards.AwardVarious(cards.FindAll(card => card.Amount > 0), Location, NewLink, Data, awardShardsWithPopup: true));
    }
}
