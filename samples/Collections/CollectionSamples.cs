/*
 * Shows card packs, won tiles, albums, sets and the tiles hub as samples, by writing the player's
 * state and then opening the real popup or slide. Collect and OwnAllButSets write straight into
 * UserStateUtil.Data, while Give, Own and Win go through RewardManager as an award. State has to
 * be in place before the screen opens. Pieces differs from the rest: it builds its own scene
 * object from single parts and returns it.
 */
using static Global.EventCurrencies;

namespace Game.Collections;

internal static class CollectionSamples
{
    private static PopupManager Popups => PopupManager.Instance!;

    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    [Sample("PackClosed", Ready = 1.2f)]
    public static void Closed() => Give(new(CardPackRare, 1));

    /// <summary>
    /// The pack is tied to the ocean set by the reward's third argument. With autoOpen off and the
    /// roll delayed, it stays closed and its content is not yet drawn.
    /// </summary>
    [Sample("PackOfSet", Ready = 1.2f, Scene = SceneNames.Home)]
    public static void OfSet() => RewardManager.Instance.AwardVarious_RollLootBox(
        RewardUtil.GetLootboxAndSetFromEventReward(new(CardPackEpic, 1, "ThemedSet_Ocean"))!, "Sample", "",
        autoOpen: false, delayAwardRoll: true, transparentBackgrounds: true, titleKey: "collection_progress_title");

    [Sample("PackOpening", Ready = 5.4f)]
    public static void Opening(Player robin)
    {
        Data.ClaimedFirstCardPack = true;
        // One card is complete, one has two copies and two have none, so the pack below meets
        // cards in different states.
        Collect("Kitten", -1, 2, 0, 0);
        // Zip pairs the first four cards with 2, 3, 2 and 1 copies. The content is thus fixed
        // instead of rolled, and the sample looks the same on each run.
        var cards = Tile("Kitten").ShardsToUnlock.Zip([2, 3, 2, 1], (card, copies) => new EventReward(Shard, copies, card.ConsumableID));
        RewardManager.Instance.AwardVarious_Lootbox(
            [.. cards, new(CraftingDust, 4)], "Sample", "", RewardUtil.GetLootboxAndSetFromID("CardPackRare"), autoOpen: false);
        robin.Wait(0.8f);
        robin.Tap("Open");
    }

    [Sample("PackBonus")]
    public static void Bonus(Player robin)
    {
        // Opening has already tapped Open when it returns, so the cards can be skipped straight
        // away.
        Opening(robin);
        robin.Tap("SkipCards");
        robin.Until("more cards are offered", () => robin.Sees("BonusGems") != null);
    }

    [Sample("PackChances", Scene = SceneNames.Home)]
    public static void Chances(Player robin)
    {
        robin.OpenShop();
        robin.Tap("Pack2/Info");
    }

    /// <summary>
    /// Two copies of the tile's second card, since the index counts from zero.
    /// </summary>
    [Sample("CardsWon", Ready = 7)]
    public static void Cards() => RewardManager.Instance.AwardVarious(
        [new(Shard, 2, Tile("Dragon").ShardsToUnlock[1].ConsumableID)], "Sample", "", Data, awardShardsWithPopup: true);

    /// <summary>
    /// Joins the queue of waiting prizes directly, without an award call such as the other samples
    /// make.
    /// </summary>
    [Sample("SpareCards")]
    public static void Spare() => RewardManager.Instance.Prizes.Add(
        new WaitingPrize(PrizeKind.SpareCards, "Sample", "") { Rarity = Rarity.Rare, Rewards = [new(CraftingDust, 60)] });

    [Sample("GiftOfGems")]
    public static void Gems() => Popups.ShowAwardGemsPopup(25, Texts.Get("survey_outro_popup_title"), Texts.Get("rewards_all_done_desc"));

    [Sample("TileUnlocked", Ready = 3)]
    public static void Unlocked() => Win("Galaxy");

    [Sample("TileUnlockedByStreak", Ready = 3)]
    public static void Streak()
    {
        // Set before the tile is won, so that the streak already stands at 7 when the popup opens.
        Data.DailyChallengeStreak = 7;
        Win("DailyChallengeHotStreak");
    }

    [Sample("TileForBirthday", Ready = 2)]
    public static void Birthday() => Win("BirthdayCake");

    [Sample("TileAlbum")]
    public static void Album()
    {
        // Gives the album a mixed page: one complete card, two with some copies and one with none.
        Collect("Pearl", -1, 3, 2, 0);
        Popups.ShowTileAlbumPopup(Tile("Pearl"), null, new MapEventConfiguration { EventName = "themed_set_full_ocean" });
    }

    [Sample("TileAlbumOwned")]
    public static void Owned()
    {
        Own("Sprinkles");
        Popups.ShowTileAlbumPopup(Tile("Sprinkles"));
    }

    /// <summary>
    /// The set comes with a happening that starts now and lasts a day, and with its map event.
    /// InPacks and ToCome pass the set alone, which makes the popup's other cases.
    /// </summary>
    [Sample("TileSet")]
    public static void Set() => Popups.ShowTileThemedSetPopup(
        RewardUtil.GetThemedSet("ThemedSet_Ocean")!,
        new() { StartTimeUtc = Clock.Current.UtcNow, DurationOfHappening = TimeSpan.FromDays(1) },
        new MapEventConfiguration { EventName = "themed_set_full_ocean" });

    [Sample("TileSetInPacks")]
    public static void InPacks()
    {
        OwnAllButSets();
        Popups.ShowTileThemedSetPopup(RewardUtil.GetThemedSet("ThemedSet_Ocean")!);
    }

    [Sample("TileSetToCome")]
    public static void ToCome() => Popups.ShowTileThemedSetPopup(RewardUtil.GetThemedSet("ThemedSet_Halloween")!);

    [Sample("TilesHub", Scene = SceneNames.Home, Level = 8)]
    public static void Hub()
    {
        // Gives the tiles of the current buckets the same partial progress, from a complete card
        // down to one without copies.
        TileRewardUtil.GetTilesInCurrentGenericBuckets(Data).ForEach(tile => Collect(tile.UnlockableName, -1, 2, 1, 0));
        // Written after the loop, so these counts hold even if Pearl is in one of the buckets.
        Collect("Pearl", -1, 3, 2, 0);
        SlidesScript.getInstance().ShowTilesHub();
    }

    [Sample("TilesHubOnlySetsLeft", Scene = SceneNames.Home, Level = 8)]
    public static void OnlySetsLeft()
    {
        OwnAllButSets();
        SlidesScript.getInstance().ShowTilesHub();
    }

    [Sample("TilesHubAll", Scene = SceneNames.Home)]
    public static void Inventory()
    {
        // Lagoon has to be among the owned tiles before it is equipped below.
        Own("Berry", "Jellyfish", "Night", "Seashell", "Lagoon");
        TileRewardUtil.EquipTile(Tile("Lagoon"), Data);
        SlidesScript.getInstance().ShowInventory();
    }

    [Sample("CollectionPage", Scene = SceneNames.Home)]
    public static void Page() => SlidesScript.getInstance().ShowSlideNoInit(SlideType.Collection);

    [Sample("CollectionPieces")]
    public static SceneObject Pieces()
    {
        Collect("Kitten", -1, 2);
        var pieces = new SceneObject("Pieces", Box.Sized(702, 240)) { House.Card() };
        // The cards sit at -230 and -10 (i * 220 - 230), which leaves the right side for the chest
        // at 230.
        foreach (var (i, card) in Tile("Kitten").ShardsToUnlock.Take(2).Index())
        {
            var character = new CollectionsAlbumCharacter();
            character.Initialize(card.ConsumableID);
            pieces.Add(new SceneObject("Card", Box.Sized(150, 150, i * 220 - 230)) { character });
        }
        var box = new LootboxController
        {
            LootBox = GameData.Instance.RewardTable.LootBoxes[0],
            Button = new Button { Kind = ButtonKind.Quiet, IconSize = 110, Radius = Radii.Panel },
            AmountBadge = new(),
            Amount = 2,
        };
        // The button and badge that box refers to are placed in the tree here as well; the badge
        // gets a small object of its own for its position.
        pieces.Add(new SceneObject("Chest", Box.Sized(160, 160, 230))
        {
            box.Button,
            new SceneObject("Amount", Box.At(130, -8, 40, 40)) { box.AmountBadge },
            box,
        });
        return pieces;
    }

    /// <summary>
    /// The name must exist in the reward data: the null check is waived here, so a wrong one fails
    /// at the first use of the result.
    /// </summary>
    private static ProgressionRewardUnlockable Tile(string name) => RewardUtil.GetUnlockable(name)!;

    /// <summary>
    /// Packs given this way stay closed, which PackClosed relies on; for a plain tile the flag
    /// makes no difference.
    /// </summary>
    private static void Give(EventReward reward) => RewardManager.Instance.AwardVarious([reward], "Sample", "", Data, autoOpenLootboxes: false);

    private static void Own(params string[] tiles) => tiles.ToList().ForEach(tile => Give(new(TileBack, 1, tile)));

    /// <summary>
    /// Marks the generic tiles as unlocked in the state itself, so no award popup appears, and then
    /// validates the buckets, which still date from before the change.
    /// </summary>
    private static void OwnAllButSets()
    {
        TileRewardUtil.GetAllTilesOfType(TileCollectionType.Generic).ForEach(tile => Data.Unlockables[tile.UnlockableID] = true);
        TileRewardUtil.ValidateGenericTileBuckets(Data);
    }

    private static void Win(string tile) => RewardManager.Instance.AwardSingleTileback(new(TileBack, 1, tile), "Sample", "", showPopup: true);

    /// <param name="copies">Of each card; -1 for a complete one.</param>
    private static void Collect(string tile, params int[] copies)
    {
        // Zip stops at the shorter side. Collect("Kitten", -1, 2) sets the first two cards and
        // leaves any further ones as they were. Counts are overwritten, not added.
        foreach (var (card, count) in Tile(tile).ShardsToUnlock.Zip(copies))
        {
            Data.Shards[card.ConsumableID] = count;
        }
    }
}
