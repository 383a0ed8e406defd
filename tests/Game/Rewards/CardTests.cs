/*
 * Tests the way from a won reward to cards, tile styles and coins. Holding sets how many copies a
 * player has of a tile's cards, Win awards and opens rewards, and Told writes a reward list as
 * text to compare; all three come from Winnings. In a collection, -1 stands for a card that is
 * complete, and copies beyond that are paid in coins: 5 for a common card, 15 for a rare and 50
 * for an epic one. Most tests compare exact results with fixed luck, while one opens ten thousand
 * packs and compares the shares of the rarities with the chances shown to players.
 */
using Base;
using BrastelApi;
using Game.Rewards;
using Global;
using static Game.Tests.Rewards.Winnings;
using static Global.EventCurrencies;

namespace Game.Tests.Rewards;

public sealed class CardTests : IDisposable
{
    private readonly TestGame game = new();

    /// <summary>
    /// The fixed seed makes draws repeat from run to run; tests that need a certain draw put a
    /// Loaded in its place.
    /// </summary>
    public CardTests() => Luck.Current.Random = new Random(1);

    private static UnlockablesConfigurationData Configuration => Table.UnlockablesConfigurationData;

    public void Dispose() => game.Dispose();

    // Lagoon has three common cards of 3 copies and a rare one of 2, Galaxy a common one of 8, two rare of 4 and an epic of 2.
    [Theory]
    [InlineData("Lagoon", new[] { 1, -1, -1, 0 }, 4, 1, 2, "Fish 3, Turtle 1, Dolphin 3, CraftingDust 25")]
    [InlineData("Lagoon", new[] { 2, 0, -1, 0 }, 5, 0, 0, "Fish 2, Turtle 3, CraftingDust 5")]
    [InlineData("Galaxy", new[] { 0, 0, 3, 1 }, 1, 4, 3, "Telescope 1, Rocket 3, Saucer 1, Planet 3, CraftingDust 100")]
    public void Cards_fill_a_tile_in_turn_and_spare_ones_become_coins(string name, int[] held, int common, int rare, int epic, string expected)
    {
        List<EventReward> cards = [new(ShardCommon, common), new(ShardRare, rare), new(ShardEpic, epic)];
        // In the first case Fish lacks 2 of the 4 common cards, so 2 are spare. Lagoon has no epic
        // card, so the rare one and both epic ones go to Dolphin, which lacks 2 and has 1 to
        // spare. That pays 2 × 5 + 15 = 25. A spare card is thus paid by the rarity of the card it
        // became, not by the one drawn.
        TileRewardUtil.AssignShardsForTileback(ref cards, Holding(name, held), Data);
        Assert.Equal(expected, cards.Told().Replace($"Shard_{name}_", "", StringComparison.Ordinal));
    }

    [Fact]
    public void Scattered_cards_go_where_they_are_missing_and_those_that_fit_nowhere_are_paid_back()
    {
        var lagoon = Holding("Lagoon", -1, 2, -1, 0);
        var spread = TileRewardUtil.GetDistributedShards([new(ShardCommon, 3), new(ShardEpic, 2)], [lagoon], Data);
        // Turtle takes the one copy it lacks; the other two become Fish, which is complete, and
        // pay 2 × 5 = 10.
        Assert.Equal("Shard_Lagoon_Turtle 1, Shard_Lagoon_Fish 2, CraftingDust 10", spread.ShardRewardsByTile[lagoon].Told());
        // Unlike in the test above, epic cards don't turn into the rare Dolphin here, though it
        // lacks both copies. They come back as surplus at 50 each, one entry per card.
        Assert.Equal("CraftingDust 50, CraftingDust 50", spread.SurplusShardRewardsByRarity[Rarity.Epic].Told());
    }

    [Theory]
    [InlineData(0, "Night")]
    [InlineData(3, "Night")]
    [InlineData(4, "Honey")]
    public void A_tile_is_as_likely_as_it_has_use_for_the_cards(int drawn, string expected)
    {
        Data.Unlockables["TileBack_Mint"] = true;
        // Lagoon lacks only its rare card, so a common and an epic one are of no use to it. Night
        // lacks all its cards, Honey two of them.
        var tiles = new[] { Holding("Lagoon", -1, -1, -1, 0), Holding("Night", 0, 0, 0, 0), Holding("Honey", 0, -1, -1, 0) };
        Data.GenericTileBuckets = [.. tiles.Select(tile => new TileBucket { TileCollectedID = tile.UnlockableID })];
        Luck.Current.Random = new Loaded(drawn);
        // Draws 0 and 3 both fall to Night and 4 to Honey, so Lagoon has no share although it is
        // first in the list.
        Assert.Equal(expected, TileRewardUtil.GetBestTileForShardDistribution([new(ShardCommon, 1), new(ShardEpic, 1)], Data, null)!.UnlockableName);
    }

    [Fact]
    public void The_last_card_gives_the_tile_once_and_for_good()
    {
        Data.CurrentLevel = StatsManager.GetUnlockLevel();
        // Dolphin has one of its two copies and the other cards are complete, so a single copy
        // finishes the tile.
        Holding("Lagoon", -1, -1, -1, 1);
        var unlocked = 0;
        RewardManager.Instance.UnlockableAwarded += () => unlocked++;

        Win(new EventReward(Shard, 2, "Shard_Lagoon_Dolphin"));
        // The tile is owned by now: neither another card nor the tile itself may award it again.
        Win(new(Shard, 1, "Shard_Lagoon_Dolphin"), new(TileBack, "Lagoon"));
        Assert.Equal(1, unlocked);
        Assert.Equal(1, GameShell.getInstance().GetBadgeAlertLevel(BadgeType.TilesHub));
        // Three copies were won, but the statistic stands at 2.
        Assert.Equal(2, Data.TrackedStatsUserstates["gameplay_collectshards"].CurrentValue);

        TileRewardUtil.EquipTile(RewardUtil.GetUnlockable("Lagoon"), Data);
        // Dragon isn't owned, so this must leave Lagoon equipped. The check comes after a restart
        // to show that both the tile and the choice were saved.
        TileRewardUtil.EquipTile(RewardUtil.GetUnlockable("Dragon"), Data);
        game.KillAndRestart();
        Assert.Equal(["TileBack_Lagoon"], RewardUtil.GetAllAcquiredUnlockables(Data));
        Assert.Equal("TileBack_Lagoon", UserStateUtil.PublicData.CurrentTileback);
    }

    [Fact]
    public void The_starters_come_one_by_one_and_then_some_of_each_rarity()
    {
        foreach (var _ in Configuration.StarterPool)
        {
            // The buckets hold a single starter at a time; winning it brings up the next one, so
            // the loop has to award it before it asks again.
            var starter = Assert.Single(TileRewardUtil.GetTilesInCurrentGenericBuckets(Data));
            Assert.Contains(starter, Configuration.StarterPool);
            Win(new EventReward(TileBack, starter.UnlockableID));
        }

        Assert.Equal(
            [Rarity.Common, Rarity.Common, Rarity.Rare, Rarity.Epic], Data.GenericTileBuckets.Select(TileRewardUtil.GetRarityForTileBucket));
        // With the buckets filled by the last win, validating them again finds nothing to change.
        Assert.False(TileRewardUtil.ValidateGenericTileBuckets(Data));
    }

    [Fact]
    public void Cards_that_waited_for_their_popup_become_coins_when_others_came_first()
    {
        Holding("Lagoon", 0, 0, 0, 0);
        // The prize goes straight into the waiting list, as if its two cards had been won but not
        // yet shown.
        var prize = new WaitingPrize(PrizeKind.Cards, "Test", "") { Rewards = [new(Shard, 2, "Shard_Lagoon_Fish")] };
        Data.WaitingPrizes.Add(prize);
        Win(new EventReward(Shard, 2, "Shard_Lagoon_Fish"));
        // Two waiting and two new copies make four where Fish needs three. Fish is complete (-1),
        // and the spare copy adds 5 to the 70 coins a new player has.
        Assert.Equal((-1, 75), (Data.Shards["Shard_Lagoon_Fish"], Purse.Coins.Amount));
    }

    [Fact]
    public void A_list_is_merged_and_loses_what_cannot_be_given()
    {
        List<EventReward> list =
        [
            new(MiniGameBooster, 1, "b"), new(Gem, 5, "x"), new(MiniGameTicket, 1, "t"), new(Gem, 3), new(XP, 0), new((EventCurrencies)99, 1),
            new(TileBack, "Classic"), new(TileBack, "Nobody"), new(TileBack, "Night"), new(Shard, 2, "Shard_Mint_Lime"),
        ];
        // Both gem entries become one of 8 although their ids differ. The zero XP, the undefined
        // currency 99, Classic and the unknown Nobody drop out, and the ticket moves ahead of the
        // booster. The tile keeps its amount of 0, so an amount of zero alone doesn't remove a
        // tile.
        Assert.Equal("Gem 8, TileBack_Night 0, Shard_Mint_Lime 2, t 1, b 1", RewardUtil.ValidateMergeRewardsList(list, Data).Told());
        // Merging must add up in entries of its own: the caller's first gem entry still says 5.
        Assert.Equal(5, list[1].Amount);
    }

    [Theory]
    [InlineData(CardPackRare, "ThemedSet_Ocean", "CardPackRare", "Ocean")]
    [InlineData(CardPackRare, "Lootbox_CardPackRare#ThemedSet_Ocean", "CardPackRare", "Ocean")]
    [InlineData(CardPackEpic, "Shard_Mint_Lime", "CardPackEpic", null)]
    [InlineData(Lootbox, "Gold", "ChestGold", null)]
    [InlineData(Lootbox, "Lootbox_GenericSmall#ThemedSet_Halloween", "GenericSmall", "Halloween")]
    public void A_box_keeps_its_set_however_it_is_named(EventCurrencies currency, string id, string box, string? set)
    {
        // The reward goes into a container and back first, so the set has to survive both
        // conversions. An id that names no set, such as a card's, is ignored and the currency
        // alone picks the box.
        var found = RewardUtil.GetLootboxAndSetFromEventReward(new EventReward(currency, 1, id).ToProgressionRewardContainer()!.ToEventReward())!;
        Assert.Equal((box, set), (found.LootBox.Name, found.ThemedSet?.Name));
    }

    [Theory]
    [InlineData(CardPackCommon, null, null)]
    [InlineData(CardPackRare, "Ocean", "Halloween")]
    [InlineData(CardPackEpic, "Ocean", "Halloween")]
    public void The_better_packs_bring_sets_once_all_else_is_there(EventCurrencies pack, string? first, string? then)
    {
        // The steps build on each other: nothing owned, then all generic tiles, then Ocean, then
        // Halloween. A set comes up only while it is the next thing missing, and never in a common
        // pack.
        Assert.Null(SetIn(pack));
        Own(TileRewardUtil.GetAllTilesOfType(TileCollectionType.Generic));
        Assert.Equal(first, SetIn(pack));
        Own(RewardUtil.GetThemedSet("ThemedSet_Ocean")!.AssociatedTiles);
        Assert.Equal(then, SetIn(pack));
        Own(RewardUtil.GetThemedSet("ThemedSet_Halloween")!.AssociatedTiles);
        Assert.Null(SetIn(pack));

        // The reward has no id, so the set found is the one the game picks by itself from what the
        // player owns.
        static string? SetIn(EventCurrencies pack) => RewardUtil.GetLootboxAndSetFromEventReward(new(pack, 1))!.ThemedSet?.Name;

        static void Own(List<ProgressionRewardUnlockable> tiles) =>
            tiles.ForEach(tile => RewardManager.Instance.AwardSingleTileback(new(TileBack, tile.UnlockableName), "Test", "", showPopup: false));
    }

    [Fact]
    public void Nobody_is_told_to_be_done_while_packs_bring_a_set()
    {
        TileRewardUtil.GetAllTilesOfType(TileCollectionType.Generic).ForEach(tile => Data.Unlockables[tile.UnlockableID] = true);
        // Writing to Unlockables goes past the award path, so the buckets have to be brought up to
        // date by hand.
        TileRewardUtil.ValidateGenericTileBuckets(Data);
        game.GoTo(SceneNames.Home);
        SlidesScript.getInstance().ShowTilesHub();
        game.Wait(1);
        // All generic tiles are owned but the themed sets are not, so the hub must still have
        // something to show.
        Assert.Equal((true, false), (game.Player.Reads("Coral"), game.Player.Reads("All done!")));
    }

    [Fact]
    public void A_pack_of_a_set_gives_cards_of_that_set()
    {
        Win(new EventReward(CardPackRare, 1, "ThemedSet_Ocean"));
        // Looks at every card that isn't at zero; complete ones, at -1, count as well.
        Assert.All(Data.Shards.Where(card => card.Value != 0), card => Assert.Equal("Ocean", RewardUtil.GetThemedSetForShard(card.Key)?.Name));
        Assert.True(TileRewardUtil.IsThemedSetStarted(RewardUtil.GetThemedSet("ThemedSet_Ocean")));
    }

    /// <summary>
    /// The upper bounds are inclusive: 80 is still common and 95 still rare, so the default chances
    /// part at 80 and 95.
    /// </summary>
    [Theory]
    [InlineData(80, Rarity.Common)]
    [InlineData(81, Rarity.Rare)]
    [InlineData(95, Rarity.Rare)]
    [InlineData(96, Rarity.Epic)]
    public void A_draw_on_the_line_goes_to_the_lower_rarity(int drawn, Rarity expected) =>
        Assert.Equal(expected, new ChanceSettings().Roll(new Loaded(drawn)));

    [Theory]
    [InlineData(0.55f, 1, 1, 15)]
    [InlineData(0.25f, 1, 0, 11)]
    [InlineData(0.9f, 3, 3, 20)]
    public void An_amount_follows_its_curve_within_its_range(float drawn, float end, float slope, int expected)
    {
        var entry = new LootBoxReward { Reward = new(Gem, 0), UseRange = true, MinAmount = 10, MaxAmount = 20 };
        // Two keys span the curve from 0 to 1, and the null between them must be skipped. With
        // slope 0 at both ends, a draw of 0.25 gives 3 × 0.0625 − 2 × 0.015625 = 0.156, so 10 +
        // 1.56 is cut to 11. In the third case the curve reaches 2.7, which would give 37 and is
        // held at the maximum of 20.
        entry.SerializableCurve = new() { Keys = [new() { OutTangent = slope }, null, new() { Time = 1, Value = end, InTangent = slope }] };
        Assert.Equal(expected, entry.Draw(new Loaded(0, drawn)).Amount);
    }

    [Fact]
    public void Ten_thousand_packs_keep_their_chances_and_every_card_ends_as_progress_or_coins()
    {
        Base.World.Current.Get<Base.Log>().PrintFrom = Base.LogLevel.Error;
        var packs = Table.LootBoxes.FindAll(box => box.IsCardPackType);
        var drawn = packs.ToDictionary(pack => pack, _ => new List<EventReward>());
        var (start, moments) = (game.Clock.UtcNow, new Random(2));
        var player = new QvPrivateUserStateData();
        for (var i = 0; i < 10_000; i++)
        {
            // A new player now and then, so that most packs meet a collection that still grows.
            if (i % 100 == 0)
            {
                QvUserStateValidation.ValidatePrivateData(player = new());
            }

            // 3e7 seconds are about 347 days, so the packs are opened at moments scattered over
            // most of a year.
            game.Clock.SetUtc(start.AddSeconds(moments.NextDouble() * 3e7));
            var pack = packs[i % packs.Count];
            // Every fifth pack is rolled for a themed set, the first two sets in turn; the others
            // are rolled without one.
            var roll = pack.Roll(i % 5 == 0 ? Table.ThemedSets[i % 2] : null);
            drawn[pack].AddRange(roll);
            Open(roll, player);
        }

        Assert.Equal(3, packs.Count);
        // Here player is the last of the hundred, who has opened a hundred packs.
        Assert.InRange(TileRewardUtil.GetAllTilesOfType(TileCollectionType.Generic).Count(tile => player.Unlockables[tile.UnlockableID]), 10, 18);
        foreach (var (pack, cards) in drawn)
        {
            var shown = pack.ChanceSettings;
            // Shares are counted in copies, not in entries, since one entry can hold several.
            // About 3,333 packs of each kind keep chance within 1.5 points, and the fixed seeds
            // make the result repeat.
            Assert.All(Rarities.All, rarity => Assert.Equal(
                rarity.Choose(shown.CommonChance, shown.RareChance, shown.EpicChance),
                100f * cards.CountOf(rarity) / cards.Sum(card => card.Amount),
                tolerance: 1.5f));
        }

        static void Open(List<EventReward> roll, QvPrivateUserStateData player)
        {
            var given = RewardUtil.ValidateMergeRewardsList(roll, player);
            var cards = given.FindAll(RewardUtil.IsRewardShardType);
            // Copies beyond the threshold are owed in coins: with 2 of 3 held, 4 common ones leave
            // 3 spare, worth 15. This has to be worked out before AddCards below, which changes
            // the amount held.
            var owed = cards.Sum(card => Configuration.DuplicateWorthOf(RewardUtil.GetShard(card.ItemId)!.Rarity) * Math.Max(
                0, card.Amount + RewardUtil.GetShardAmountReal(card.ItemId, player) - RewardUtil.GetShardThreshold(card.ItemId, player)));
            // Spare copies stay in the list as cards and the coins come on top, so the number of
            // cards must not change.
            Assert.Equal(roll.Sum(card => card.Amount), cards.Sum(card => card.Amount));
            Assert.Equal(owed, given.Except(cards).Sum(coins => coins.Amount));

            // ToList makes AddCards run for all cards; a lazy query would stop at the first. The
            // first card's tile then stands for the whole roll.
            var tile = cards.Select(card => Album.AddCards(card.ItemId, card.Amount, player)).ToList()[0];
            if (tile != null && RewardUtil.IsShardListCompleted(RewardUtil.GetShardList(tile, player)))
            {
                // True means that the tile is new to the player, so a finished tile must not have
                // been given before.
                Assert.True(Album.AddTile(tile.UnlockableID, "Test", "", player));
            }
        }
    }

    [Theory]
    [InlineData(2, 1, 1, "Common Rare Epic Common", 0)]
    [InlineData(0, 0, 3, "Epic Epic Epic", 1)]
    [InlineData(0, 5, 0, "Rare Rare Rare Rare Epic", 0)]
    public void The_shop_offers_stacks_of_cards_that_are_missing(int common, int rare, int epic, string expected, int forGems)
    {
        Holding("Pearl", 1, 0, 0, 0);
        Data.GenericTileBuckets = [.. "Night Kitten Galaxy".Split(' ').Select(name => new TileBucket { TileCollectedID = "TileBack_" + name })];
        foreach (var (rarity, count) in Rarities.All.Zip([common, rare, epic]))
        {
            // Sets how many stacks the shop aims for in each rarity; the list that comes out shows
            // what it does when there aren't enough cards.
            Configuration.CardStacksFor(rarity).TargetAmountOfStacks = count;
        }

        var stacks = TileRewardUtil.GenerateNewCardStacks(Data);
        // The rarities take turns, so 2, 1 and 1 give Common Rare Epic Common. Of five rare stacks
        // only four can be filled with different missing cards, and an epic one takes the fifth
        // place.
        Assert.Equal(expected, string.Join(' ', stacks.Select(stack => RewardUtil.GetShard(stack.CardID)!.Rarity)));
        Assert.Equal(forGems, stacks.Count(stack => stack.PurchaseCurrency == BrastelConfig.CurrencyId.Gem));
        Assert.Equal(stacks.Count, stacks.DistinctBy(stack => stack.CardID).Count());
    }
}
