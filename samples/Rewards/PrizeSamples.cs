/*
 * Shows rewards as items and on a bar, and the ways in which chests are handed out. Prizes builds
 * its own scene object and returns it to be added to the scene, while the others act on the
 * running game through RewardManager, PopupManager or the chest controller. Closed and Open share
 * Give and differ in the chest and in whether it opens by itself.
 */
using static Global.EventCurrencies;

namespace Game.Rewards;

internal static class PrizeSamples
{
    [Sample("Prizes")]
    public static SceneObject Prizes()
    {
        // Takes the id of a shard that really belongs to the Dragon style, for the last reward
        // below; the style must exist and need at least one shard.
        var card = RewardUtil.GetUnlockable("Dragon")!.ShardsToUnlock[0].ConsumableID;
        EventReward[] rewards =
        [
            new(CraftingDust, 250), new(Gem, 5), new(CardPackRare, 2), new(CardPackEpic, 4),
            new(TileBack, 1, "TileBack_Honey"), new(ShardRare, 1), new(ShardCommon, 3, "ThemedSet_Halloween"), new(Shard, 2, card),
        ];
        // Four items to a row: index 5 lands in column 1 of row 1, at x 56 + 170 = 226 and y 50 +
        // 180 = 230. ToList matters, because a lazy query would build new items on each pass and
        // lose the collected mark set next.
        var items = rewards.Select((reward, i) => GenericRewardItem.Make(Box.At(56 + i % 4 * 170, 50 + i / 4 * 180, 90, 90), reward)).ToList();
        items[1].SetCollectedStatus(true);
        var bar = GenericRewardBar.Make(Box.At(26, 440, 650, 140), "own/task-token");
        int[] thresholds = [25, 60, 100];
        bar.Initialise([new(CraftingDust, 50), new(CardPackCommon, 1), new(CurrencyChestGold, 1)], 0, 100, 52);
        // Rewards and thresholds pair up by position: the first reward belongs to 25, the second
        // to 60, the third to 100.
        bar.MatchChildPositionsToThresholds(thresholds);
        bar.SetRewardCollected(0, true);
        // Index pairs each threshold with its position, so the first call is SetRewardNumber(0,
        // 25).
        thresholds.Index().ToList().ForEach(step => bar.SetRewardNumber(step.Index, step.Item));
        return new SceneObject("Prizes", Box.At(24, 200, 702, 620)) { House.Card(), items.Select(item => item.Object), bar.Object };
    }

    [Sample("PrizePreview")]
    public static void Preview(Player robin)
    {
        // The item must be in the scene before it can be tapped to open its preview.
        robin.Stage.Scenes.Root.Add(GenericRewardItem.Make(Box.At(50, 600, 90, 90), new(CurrencyChestGold, 1)).Object);
        robin.Tap("Reward");
    }

    [Sample("PrizeAtHome", Scene = SceneNames.Home, Ready = 1.3f)]
    public static void AtHome() => RewardManager.Instance.AwardCurrencyBarRewards(UserStateUtil.Data, [new(Gem, 25)]);

    [Sample("ChestClosed")]
    public static void Closed() => Give(CurrencyChestSilver, autoOpen: false);

    [Sample("ChestOpen", Ready = 7)]
    public static void Open() => Give(CurrencyChestGold, autoOpen: true);

    [Sample("ChestOfPoints", Ready = 7)]
    public static void OfPoints()
    {
        (UserStateUtil.Data.PvPChestLevel, UserStateUtil.Data.PvPChestValue) = (0, 300);
        // The payout check comes after level and value are written, because it pays out what they
        // say.
        RewardUtil.PvPChestController.CheckPayout(cashOutAndReset: true);
    }

    /// <summary>
    /// Seven different rewards in one chest; opening them takes a while, hence the long Ready.
    /// </summary>
    [Sample("ChestOfMany", Scene = SceneNames.Home, Ready = 10)]
    public static void Many() => RewardManager.Instance.AwardVarious_Lootbox(
        [new(CraftingDust, 2500), new(Gem, 12), new(Ticket, 3), new(Wildcard, 2), new(XP, 20), new(ShardRare, 3), new(ShardEpic, 1)],
        "Sample", "", null, autoOpen: true, transparentBackground: true, titleKey: "collection_progress_title");

    [Sample("ChestOfTile", Ready = 2.2f)]
    public static void Tile() => PopupManager.Instance!.ShowUnlockableChestPopup(
        "tile_unlocked", RewardUtil.GetUnlockable("Parasol")!.GetContainer(), "own/chest-gold-closed", "own/chest-gold-open");

    /// <summary>
    /// Hands out exactly one chest; autoOpen decides whether it stays closed or goes on to its
    /// contents.
    /// </summary>
    private static void Give(EventCurrencies chest, bool autoOpen) =>
        RewardManager.Instance.AwardVarious([new(chest, 1)], "Sample", "", UserStateUtil.Data, autoOpenLootboxes: autoOpen);
}
