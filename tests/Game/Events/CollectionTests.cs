/*
 * Plays the collection event through its static entry points and checks what is paid, shown and
 * remembered, also after kills, on two devices and with the service gone. Each test starts a game
 * at a fixed noon on the event's last day, usually enters the active collection, awards items and
 * lets the game step so that answers and popups arrive. Collection and Data are static, so they
 * speak for the player entered last; tests with a second player depend on that order. Results are
 * read from the unclaimed rewards, the medals, the popups and the user's collection state.
 */
using System.Text.Json.Nodes;
using Global;
using Journeys;
using static Game.Tests.Events.EventGame;

namespace Game.Tests.Events;

public sealed class CollectionTests
{
    /// <summary>
    /// Fetched anew at each use, because Enter, Join and a restart change whose methods the static
    /// Get returns. A value kept in a local would stay with the earlier player.
    /// </summary>
    private static CollectionEventMethods Collection => CollectionEventMethods.Get();

    [Fact]
    public void Tiers_are_paid_in_order_and_survive_a_kill_and_the_last_ends_the_event()
    {
        // The tiers are set here so that the sums below are known, and each amount is different so
        // that the order of payment can be read from the amounts.
        using var game = StartWithEvents(table => table.EditSetting("CollectionGolf", golf =>
        {
            golf["LeaderboardsEnabled"] = false;
            golf["RewardTiers"] = JsonNode.Parse("""
                [{ "ItemsNeeded": 5, "Reward": { "Currency": 2, "Amount": 1 } },
                 { "ItemsNeeded": 10, "Reward": { "Currency": 15, "Amount": 2 } },
                 { "ItemsNeeded": 20, "Reward": { "Currency": 2, "Amount": 3 } }]
                """);
        }));

        // The first match comes before the event's intro.
        Collection.AwardCollectables(4);
        // The 4 items from before the intro must count: 4 + 8 = 12 passes the tiers at 5 and 10,
        // while 8 alone would pay only the first.
        Collection.EnterHappening(Collection.GetActiveHappening()!);
        Collection.AwardCollectables(8);
        game.Restart();
        game.Steps(5);
        Assert.Equal([1, 2], Data.UnclaimedMatchRewards.Select(reward => reward.Amount));

        // 12 + 8 = 20 reaches the last tier exactly. This works only if the 12 items outlived the
        // restart, and the earlier tiers must not be paid a second time.
        Collection.AwardCollectables(8);
        game.Steps(5);
        Assert.Equal([1, 2, 3], Data.UnclaimedMatchRewards.Select(reward => reward.Amount));
        Assert.False(Collection.HasActiveHappening());
    }

    [Theory]
    [InlineData(EventCurrencies.CardPackCommon)]
    [InlineData(EventCurrencies.CurrencyChestBronze)]
    public void What_is_opened_says_which_collection_it_is_from(EventCurrencies prize)
    {
        // Only the first tier's reward is replaced, so the 5 items below open exactly the prize
        // under test.
        using var game = StartWithEvents(table => table.EditSetting("CollectionGolf", golf =>
            golf["RewardTiers"]![0]!["Reward"] = new JsonObject { ["Currency"] = (int)prize, ["Amount"] = 1 }));
        Collection.EnterHappening(Collection.GetActiveHappening()!);
        Collection.AwardCollectables(5);
        game.Player.Until("it is there", () => PopupManager.IsPopupOpen);
        Assert.True(game.Player.Reads("Golf Days"));
    }

    [Fact]
    public void Of_two_devices_one_gets_a_tiers_money_and_offline_nobody_waits_for_it()
    {
        // The laptop starts from a copy of the player's data, so both devices are the same player
        // with the same progress and reach the first tier separately.
        using var game = StartWithEvents();
        Collection.EnterHappening(Collection.GetActiveHappening()!);
        var laptop = game.Table.Join(prepared: Veteran, dataFolder: game.Table.CopyData(game.Player));
        laptop.AwaitEvents();

        // The tuple is evaluated from left to right: the laptop asks first and is paid, then the
        // other device gets nothing. It also leaves game.Player entered, which the offline half
        // below relies on.
        Assert.Equal((1, 0), (PrizesFor(laptop, 5), PrizesFor(game.Player, 5)));

        game.Table.StopService();
        // The award has to come after the game has noticed the lost connection; before that it
        // would still count as online and the offline path would not be tried.
        game.Player.Until("the game knows that it is alone", () => !ConnectionManager.HasConnection, 60);
        Collection.AwardCollectables(25);
        Assert.Single(Data.UnclaimedMatchRewards, reward => reward.Currency == EventCurrencies.Gem);

        // Enters the player first, since Collection and Data would otherwise still belong to the
        // other device. The short wait lets the service answer before the rewards are counted.
        int PrizesFor(Player player, int items)
        {
            player.Enter();
            Collection.AwardCollectables(items);
            player.Wait(0.1f);
            return Data.UnclaimedMatchRewards.Count;
        }
    }

    [Fact]
    public void The_next_collection_does_not_wipe_out_a_place_that_is_still_to_be_paid()
    {
        using var game = StartWithEvents();
        var golf = Collection.GetActiveHappening()!;
        Collection.EnterHappening(golf);
        Collection.AwardCollectables(14);
        game.Steps(3);
        // With 14 items there is no room yet; 2 more bring one. Its score is 16 and not 2, so what
        // was collected before joining is handed in as well.
        Assert.Null(Collection.GetHappeningRoom(golf));
        Collection.AwardCollectables(2);
        game.Steps(3);
        Assert.Equal(16, HappeningRoomMethods.GetMyScore(Collection.GetHappeningRoom(golf)));

        // A day later the next collection is active while golf's place is still unpaid. Entering
        // and scoring in the new one first is what could overwrite the old state.
        game.ComeBack(TimeSpan.FromDays(1));
        var next = Collection.GetActiveHappening()!;
        Collection.EnterHappening(next);
        Collection.AwardCollectables(6);
        var claim = Collection.FinishHappening(golf);
        game.Steps(3);

        Assert.Equal(EventCurrencies.CurrencyChestGold, Assert.Single(claim.Value).Currency);
        Assert.Equal([1, 0, 0], UserStateUtil.PublicData.CollectionEventMedals);
        // A second claim of the same place comes back empty. Entering the next collection again
        // then shows that paying golf has not touched its 6 items.
        Assert.Empty(Collection.FinishHappening(golf).Value);
        Collection.EnterHappening(next);
        Assert.Equal((next.Id, 6), (Data.CollectionUserState.LastSeenHappeningId, Collection.GetObtainedCollectables(next)));
    }

    [Fact]
    public void The_intro_comes_once_also_for_whoever_closes_it()
    {
        using var game = StartWithEvents();
        var golf = Collection.GetActiveHappening()!;
        // Collecting before the visit must not count as having seen the intro; only EnterHappening
        // settles it.
        Collection.AwardCollectables(1);
        Assert.True(Collection.IsIntroDue(golf));
        Collection.EnterHappening(golf);
        Assert.False(Collection.IsIntroDue(golf));
    }

    [Theory]
    [InlineData(4, false)]
    [InlineData(5, true)]
    public void The_end_is_told_to_whoever_has_won_a_prize(int items, bool isTold)
    {
        // The two cases lie on either side of the first tier: 4 items win nothing, 5 win a prize.
        using var game = StartWithEvents();
        var golf = Collection.GetActiveHappening()!;
        Collection.EnterHappening(golf);
        Collection.AwardCollectables(items);
        game.ComeBack(TimeSpan.FromDays(20));
        PopupManager.Instance!.ShowCollectionEndedPopup(golf);

        Assert.Equal(isTold, PopupManager.Instance.HasPopupTypeActive(PopupTypes.CollectionPopup));
        // Without a prize the ending is marked as seen at once, with no popup. With one the mark
        // is still missing while the popup is up.
        Assert.Equal(!isTold, Data.CollectionUserState.EndedPopupSeen);
    }

    /// <summary>The game was closed at a match's result, and is opened next without the service.</summary>
    [Fact]
    public void What_was_collected_waits_until_the_events_are_known()
    {
        // The reward is written to disk by hand so that it outlives the kill. KillAndRestart is
        // called directly because Restart would wait for events, which do not arrive without the
        // service.
        using var game = StartWithEvents();
        Data.UnclaimedMatchRewards.Add(new(EventCurrencies.Collectable, 3));
        UserStateUtil.WriteDataToDisk(Data);
        game.KillAndRestart(isAlone: true);
        RewardManager.Instance.AwardCurrencyBarRewards(Data);
        Assert.Equal(3, Data.UnclaimedMatchRewards.AmountOf(EventCurrencies.Collectable));
    }

    [Fact]
    public void The_prize_is_shown_before_the_progress()
    {
        using var game = StartWithEvents();
        Collection.EnterHappening(Collection.GetActiveHappening()!);
        Collection.AwardCollectables(5);
        game.Steps(5);
        // Both popups are queued by the same 5 items, so the current one and the next one together
        // prove the order.
        Assert.Equal(PopupTypes.CollectionRewardPopup, PopupManager.Instance!.CurrentPopupType);
        Assert.Equal(PopupTypes.CollectionPopup, PopupManager.Instance.PeekNextPopup());
    }

    [Fact]
    public void What_was_collected_is_there_again_after_the_clock_ran_ahead()
    {
        using var game = StartWithEvents();
        var golf = Collection.GetActiveHappening()!;
        Collection.AwardCollectables(14);
        // The calendar goes a year ahead and then back, and the active collection is entered each
        // time, so another state may have been current in between. At the end golf must be the
        // last seen again with its 14 items.
        foreach (var days in new[] { 365, -365 })
        {
            game.Table.SetCalendar(TimeSpan.FromDays(days));
            game.ComeBack(TimeSpan.FromMinutes(1));
            Collection.EnterHappening(Collection.GetActiveHappening()!);
        }

        Assert.Equal((golf.Id, 14), (Data.CollectionUserState.LastSeenHappeningId, Collection.GetObtainedCollectables(golf)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_kill_during_the_claim_of_a_place_gives_prize_and_medal_once(bool reachedTheService)
    {
        using var game = StartWithEvents();
        var golf = Collection.GetActiveHappening()!;
        Collection.EnterHappening(golf);
        // 16 items are enough to join a room, without which there would be no place to claim.
        Collection.AwardCollectables(16);
        game.Steps(3);
        game.ComeBack(TimeSpan.FromDays(1));

        Collection.FinishHappening(golf);
        // The data is copied right after the claim is made and before any step, so in both cases
        // the next start knows only that a claim is open, not how it was answered.
        var folder = game.Table.CopyData(game.Player);
        // Three steps let the claim reach the service before the kill; with none the service has
        // not heard of it.
        game.Steps(reachedTheService ? 3 : 0);
        game.Table.Kill(game.Player);
        var robin = game.Table.Join(prepared: Veteran, dataFolder: folder);
        robin.AwaitEvents();
        Collection.FinishHappening(golf);
        // Asking again while the first claim is still owed must not add a second one. The rewards
        // are counted only when nothing is owed, as an earlier look could miss a late double
        // payment.
        robin.Until("the claim has its answer", () => Data.Owed.Count == 0);

        Assert.Single(Data.UnclaimedMatchRewards, reward => reward.Currency == EventCurrencies.CurrencyChestGold);
        Assert.Equal([1, 0, 0], UserStateUtil.PublicData.CollectionEventMedals);
        Assert.False(Collection.HasRewardHappening(out _));
    }

    /// <summary>For half an hour late scores may still change the places of the last one.</summary>
    [Fact]
    public void A_new_collection_begins_with_nothing_while_the_last_still_awaits_its_places()
    {
        using var game = StartWithEvents();
        Collection.EnterHappening(Collection.GetActiveHappening()!);
        Collection.AwardCollectables(60);
        game.Steps(5);
        // 12.1 hours after noon is about six minutes past midnight: the next collection has begun,
        // and the last one is still within its half hour.
        game.ComeBack(TimeSpan.FromHours(12.1));
        Assert.Equal(0, Collection.GetNextCollectionTier(Collection.GetActiveHappening()!));
    }
}
