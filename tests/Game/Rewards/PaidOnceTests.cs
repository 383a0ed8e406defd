/*
 * Checks that prizes and money arrive exactly once, however the game ends in between. What is
 * still to be handed over stands in the player's document, in Owed, WaitingPrizes and
 * UnclaimedMatchRewards, and a restart has to finish it from there. The tests fill these lists
 * directly or through RewardManager, kill the game and let it go on. OpenAll takes what popups
 * hold, and Steps lets the service answer, so their order decides at which moment the game is cut
 * off. The account starts with 10 gems.
 */
using Game.Rewards;
using Global;
using Journeys;
using MorlenConnector;
using static Game.Tests.Rewards.Winnings;
using static Global.EventCurrencies;

namespace Game.Tests.Rewards;

public sealed class PaidOnceTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>The game may end after any write of the document, while the service has or hasn't paid.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void From_whichever_write_the_game_starts_again_all_is_there_once(bool hasServicePaid)
    {
        // Round n pays the same prizes and then goes back to the document as its write n left it.
        // The loop ends when a round has no such write, and by then at least three must have been
        // tried.
        for (var write = 0; ; write++)
        {
            // Read anew in each round, because the rounds pay into the same account.
            var (gems, coins, exp) = (Purse.Gems.Amount, Purse.Coins.Amount, Data.TotalExp);
            var written = new List<string>();
            // Turned into text at once, since the document goes on changing after the write.
            UserStateUtil.PersistedData.OnUpdated += document => written.Add(WireJson.Write(document));
            UserStateUtil.InOneWrite(() =>
            {
                // The match's name carries the round. Under a repeated name the money would count
                // as paid already and the later rounds would get nothing.
                RewardManager.Instance.AwardCurrencyBarRewards(Data, MoneyGift.Name([new(XP, 3), new(Gem, 5)], $"match {write}"));
                RewardManager.Instance.AwardVarious_Lootbox([new(CraftingDust, 20), new(Gem, 1)], "Test", "", null, autoOpen: true);
            });
            OpenAll();
            game.Steps(hasServicePaid ? 5 : 0);

            if (write >= written.Count)
            {
                Assert.True(write > 2);
                return;
            }

            var atTheEnd = WireJson.Read<QvPrivateUserStateData>(written[write])!;
            // The old document gets a version above the present one, so that it passes for the
            // newest when the game starts.
            atTheEnd.UserstateVersion = Data.UserstateVersion + 1;
            UserStateUtil.PersistedData.Set(atTheEnd);
            game.KillAndRestart();
            // First comes what was already owed, then what popups still hold, and the last steps
            // let the service pay for those too.
            game.Steps(5);
            OpenAll();
            game.Steps(5);

            // 5 gems of the match and 1 of the chest make 6. Crafting dust is counted in coins.
            Assert.Equal((gems + 6, coins + 20, exp + 3), (Purse.Gems.Amount, Purse.Coins.Amount, Data.TotalExp));
            Assert.Empty(Data.Owed);
        }
    }

    [Fact]
    public void Money_that_was_written_down_but_never_asked_for_comes_after_a_restart()
    {
        Data.Owed.Add(new MoneyGift("gift", Gem, 7, "Test", ""));
        UserStateUtil.WriteDataToDisk(Data);
        // A start without the service can't pay the gift and must not lose it. The next start
        // brings the 7 gems on top of 10.
        game.KillAndRestart(isAlone: true);
        game.KillAndRestart();
        game.Steps(5);
        Assert.Equal(17, Purse.Gems.Amount);
    }

    [Fact]
    public void A_pack_whose_popup_never_paid_comes_again_at_home_and_pays_once()
    {
        var pack = new WaitingPrize(PrizeKind.CardPack, "Test", "") { LootboxID = RewardTerms.CARD_PACK_COMMON_ID };
        Data.WaitingPrizes.AddRange(pack, new(PrizeKind.DailyReward, "Test", "") { Rewards = [new(Gem, 5)] });
        UserStateUtil.WriteDataToDisk(Data);
        game.KillAndRestart();
        game.GoTo(SceneNames.Home);
        Assert.True(Data.WaitingPrizes.Count == 0 || PopupManager.IsPopupOpen);

        OpenAll();
        // The test still holds the pack from before the restart. It was paid since, so paying
        // through this old object must be refused.
        Assert.False(pack.Pay());
        Assert.True(Data.ClaimedFirstCardPack);
        Assert.Contains(Data.Shards, card => card.Value != 0);
        Assert.Equal(15, Purse.Gems.Amount);
    }

    [Fact]
    public void Closing_the_window_opens_no_pack_that_nobody_has_seen()
    {
        game.GoTo(SceneNames.Home);
        // With the roll delayed, the cards are drawn only when the pack is opened. That is why the
        // cards can tell below whether somebody opened it.
        RewardManager.Instance.AwardVarious_RollLootBox(
            RewardUtil.GetLootboxAndSetFromID(RewardTerms.CARD_PACK_COMMON_ID)!, "Test", "", autoOpen: false, delayAwardRoll: true);
        RewardManager.Instance.AwardCurrencyBarRewards(Data, [new(Gem, 5)]);
        game.Table.Leave(game.Player);

        // The same data folder makes this the same player, coming back after the window was
        // closed.
        var robin = game.Table.Join(dataFolder: game.DataFolder);
        robin.UntilScene(SceneNames.Home);
        Assert.All(Data.Shards, card => Assert.Equal(0, card.Value));
        robin.Until("the pack is there", () => robin.Sees("CardPackPopup") != null);
        robin.CollectUntil("the gems come too", () => Purse.Gems.Amount == 15 && Data.Shards.Any(card => card.Value != 0));
    }

    [Fact]
    public void A_tile_style_is_announced_until_its_popup_was_closed()
    {
        var visits = 0;
        RewardManager.Instance.AwardSingleTileback(new(TileBack, 1, "TileBack_Melon"), "Test", "", showPopup: true);
        // The first visit ends with the popup still open, which doesn't count as seen, so it comes
        // again. The second closes it and the third must find none. The style itself is owned from
        // the start.
        foreach (var isAnnounced in new[] { true, true, false })
        {
            game.KillAndRestart();
            game.GoTo(SceneNames.Home);
            Assert.True(Data.Unlockables["TileBack_Melon"]);
            Assert.Equal(isAnnounced, PopupManager.Instance!.HasPopupTypeActive(PopupTypes.TileUnlockedPopup));
            if (++visits == 2)
            {
                PopupManager.Instance.DismissPopup();
            }
        }
    }

    [Fact]
    public void A_late_prize_flies_alone_while_others_are_on_their_way()
    {
        game.GoTo(SceneNames.Home);
        RewardManager.Instance.AwardCurrencyBarRewards(Data, [new(Gem, 5)]);
        EventPrizes.Keep([new(Gem, 3)]);
        EventPrizes.OfferAtHome([new(Gem, 3)]);
        // The late prize stays an entry of its own beside the one under way. Joined to it, the 5
        // gems could be shown or paid again.
        Assert.Equal("Gem 5, Gem 3", Data.UnclaimedMatchRewards.Told());
        game.Wait(6);
        Assert.Equal((18, false), (Purse.Gems.Amount, PopupManager.IsPopupOpen));
    }

    [Fact]
    public void An_unclaimed_reward_that_is_offered_twice_pays_once()
    {
        Data.UnclaimedMatchRewards.Add(new(Gem, 5));
        Assert.True(RewardManager.Instance.PayUnclaimed(new(Gem, 5)));
        // Both calls pass a new object, so the entry is found by its content. The first call uses
        // it up and the second finds nothing to pay.
        Assert.False(RewardManager.Instance.PayUnclaimed(new(Gem, 5)));
        Assert.Equal(15, Purse.Gems.Amount);
    }

    [Fact]
    public void Of_several_matches_only_those_are_paid_that_another_machine_was_not_paid_for()
    {
        var first = MoneyGift.Name([new(Gem, 5)], "first match");
        Data.UnclaimedMatchRewards.AddRange(first);
        OpenAll();
        game.Steps(5);
        Assert.Equal(15, Purse.Gems.Amount);

        // The last one was stored by an older game.
        Data.UnclaimedMatchRewards.AddRange([.. first, .. MoneyGift.Name([new(Gem, 3)], "second match"), new(Gem, 2)]);
        RewardManager.Instance.AwardCurrencyBarRewards(Data);
        // The list shows 5 + 3 + 2 = 10, although the first match was already paid. The service
        // pays only the other two, so the balance goes from 15 to 20.
        Assert.Equal("Gem 10", Data.UnclaimedMatchRewards.Told());
        OpenAll();
        game.Steps(5);
        Assert.Equal(20, Purse.Gems.Amount);
    }
}
