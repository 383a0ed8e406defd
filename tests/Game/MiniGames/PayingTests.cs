/*
 * Checks what the tile-match game takes and gives: tickets to start a level, gems for boosters and
 * for playing on, and prizes at the end of a chapter. The base class provides a player with 100
 * gems, so the expected balances start from there. Many tests repeat a click, kill the game, cut
 * the connection or add a second device, and then count that each payment or prize happened
 * exactly once. Progress is often set by hand to 30 rounds, which is the end of a chapter.
 */
using Base;
using Engine;
using Global;
using Journeys;
using RuruVeze;

namespace Game.Tests.MiniGames;

public sealed class PayingTests : GardenTest
{
    private static RuruVezeConfigSettings Settings => GameData.Instance.RuruVezeConfiguration.Settings;

    private static MiniGameEventMethods Methods => MiniGameEventMethods.Get();

    [Theory]
    [InlineData("all won")]
    [InlineData("unknown level")]
    [InlineData("event over")]
    public void No_ticket_is_spent_without_a_level(string reason)
    {
        Robin.Tolerate("Could not find level config");
        InventoryController.Instance.AwardCurrency(EventCurrencies.MiniGameTicket, 2, MiniGameTickets.ItemId);
        // The map is fetched while the event still runs, so that StartMatch can be called with it
        // even in the case where the event is over.
        var map = Methods.GetActiveEventContent<MapEventConfiguration>()!;
        // A level equal to the count lies one past the last index, so no level is left to play.
        Gardener.Progress.Level = reason == "all won" ? Settings.Levels.Count : 0;
        Settings.Levels[0] = reason == "unknown level" ? 999 : 1;
        if (reason == "event over")
        {
            // An empty list of happenings leaves no event active.
            Methods.TryInitialise([]);
        }

        Assert.False(MiniGamesController.Instance!.StartMatch(map, StartLocation.HomeScreen, map.RoundConfigurations[0].EntryCost[0]));
        Game.Wait(0.5f);
        Assert.Equal((2, Table.EmptyScene), (MiniGameTickets.Owned, Game.Stage.Scenes.Active));
    }

    [Fact]
    public void A_double_click_spends_one_ticket_and_the_level_counts_though_its_event_ends()
    {
        InventoryController.Instance.AwardCurrency(EventCurrencies.MiniGameTicket, 2, MiniGameTickets.ItemId);
        // The progress is held from before the event ends, since the win has to be written to this
        // object although the event is no longer running.
        var progress = Gardener.Progress;
        // The second start comes at once, before the level is there, and must be refused without
        // taking the other ticket.
        Assert.Equal((true, false), (Gardener.StartRound(), Gardener.StartRound()));
        Gardener.AwaitTiles();
        Gardener.FollowLesson();
        // A month passes in the middle of the level, so the refreshed cache no longer holds the
        // event.
        Game.Table.Skip(TimeSpan.FromDays(31));
        Methods.RefreshHappeningsCache();
        Gardener.Win();
        Assert.Equal((1, 1), (MiniGameTickets.Owned, progress.Level));
    }

    [Fact]
    public void A_level_that_was_won_on_another_machine_meanwhile_leads_no_further()
    {
        Gardener.Enter(1);
        (Gardener.Progress.Level, Gardener.Progress.RoundsCompleted) = (1, 1);
        // The progress already stands at 1 as if another machine had won this level, so winning it
        // here must not raise it to 2.
        Gardener.FollowLesson();
        Gardener.Win();
        Assert.Equal((1, 1), (Gardener.Progress.Level, Gardener.Progress.RoundsCompleted));
    }

    [Fact]
    public void Without_tickets_a_whole_video_gives_one()
    {
        Game.GoTo(SceneNames.Home);
        Game.Wait(3);
        Assert.False(Gardener.StartRound());
        Robin.Tap("WatchVideo");
        // Closing the video early earns nothing; only the second one, watched to its end, brings
        // the ticket.
        Robin.CloseAdvert();
        Assert.Equal(0, MiniGameTickets.Owned);
        Game.Wait(3);
        Robin.Tap("WatchVideo");
        Robin.WatchAdvert();
        Robin.Until("the ticket", () => MiniGameTickets.Owned == 1);
    }

    [Fact]
    public void A_booster_is_paid_once_and_only_when_it_acts()
    {
        var game = Gardener.Enter(4).Game;
        var undo = new BoosterModel(new BoosterSettings { BoosterId = "RuruVezeUndo", GemCost = 5, Receiver = game.Boards.RackBoardController.Undo });
        // The rack is still empty, so neither this undo, priced at 5 gems, nor the next has
        // anything to take back, and both must cost nothing.
        EventSystem.TriggerEvent(new BoosterClickEvent(undo));
        Gardener.Use(BoosterType.Undo);
        Assert.Equal(100, Purse.Gems.Amount);

        Robin.Tap("Boosters/Match");
        // Match is tapped and then used again straight away, and the two together may cost only 15
        // gems.
        Gardener.Use(BoosterType.Match);
        Assert.Equal((85, 33), (Robin.Account.Gems, game.MatchData!.GetRemainingTileCount()));
    }

    [Fact]
    public void Without_a_price_there_is_no_playing_on_and_without_gems_the_level_ends()
    {
        // An empty price list means that playing on is not offered at all.
        Settings.LevelRetryGemCosts = [];
        Gardener.Enter(66).Lose();
        Assert.Null(Robin.Sees("PlayOn"));

        // At 101 the price is one gem more than the player has. The tap leads to no purchase, and
        // Escape then ends the level with all 100 gems kept.
        Settings.LevelRetryGemCosts = [101];
        Gardener.Enter(66).Lose();
        Robin.Tap("PlayOn");
        Game.Wait(1);
        Robin.Press(Key.Escape);
        Robin.UntilScene(SceneNames.Home);
        Assert.Equal(100, Purse.Gems.Amount);
    }

    [Fact]
    public void Gems_bought_for_playing_on_are_charged_once_when_the_shop_closes()
    {
        Settings.LevelRetryGemCosts = [101];
        Gardener.Enter(66).Lose();
        Robin.Tap("PlayOn");
        // The gems arrive after the tap on PlayOn, but the charge waits for Escape: 100 + 200 -
        // 101 leaves 199.
        Purse.Gems.Give(200, "Test");
        Game.Wait(1);
        Robin.Press(Key.Escape);
        Gardener.AwaitTiles();
        Assert.Equal((199, 4, 1), (Purse.Gems.Amount, Gardener.Rack.Count, Gardener.Game.MatchData!.Retries));
    }

    [Fact]
    public void The_first_tickets_outlive_a_game_that_is_killed_at_the_intro()
    {
        // The result is dropped, as the call is made to mark the intro as seen. The kill then
        // comes before the intro is finished, and the tickets must still arrive after the restart.
        Methods.SeenHappeningIntroPopupForThisEvent(Methods.GetActiveHappening()!);
        PopupManager.Instance!.ShowMiniGamesIntroPopup(Methods.GetActiveHappening()!);
        Game.Wait(0.5f);
        Game.KillAndRestart();
        Game.GoTo(SceneNames.Home);
        Robin.Until("the tickets", () => MiniGameTickets.Owned == 10);
        Assert.True(Methods.SeenHappeningIntroPopupForThisEvent(Methods.GetActiveHappening()!));
    }

    [Fact]
    public void A_chapter_pays_once_and_the_next_one_begins()
    {
        var (happening, map) = (Methods.GetActiveHappening()!, Methods.GetActiveEventContent<MapEventConfiguration>()!);
        (Gardener.Progress.Level, Gardener.Progress.RoundsCompleted) = (30, 30);
        map.Goal.Rewards = [new(EventCurrencies.Gem, 7)];
        PopupManager.Instance!.ShowChallengeCompletePopup(happening, map);
        // Asking for the popup twice tests that the two together pay once.
        PopupManager.Instance.ShowChallengeCompletePopup(happening, map);
        var before = UserStateUtil.Data.WaitingPrizes.Count;
        // Inactive popups are included so that a waiting one is closed as well, and the list is
        // made first because closing may change what Find sees.
        Find.All<MiniGameCompletedPopup>(inactive: true).ToList().ForEach(popup => popup.EscapeClicked());
        Game.Steps(5);
        var prizes = UserStateUtil.Data.WaitingPrizes.Count - before;

        // The new chapter starts its rounds at 0, while the level goes on from 30 instead of
        // starting over.
        Assert.Equal((1, 1, 0, 30), (prizes, Gardener.Progress.Chapter, Gardener.Progress.RoundsCompleted, Gardener.Progress.Level));
        Assert.Empty(UserStateUtil.Data.UnclaimedMatchRewards);
    }

    [Fact]
    public void Of_two_devices_at_a_chapters_end_one_is_paid_and_the_next_chapter_pays_again()
    {
        var happening = Methods.GetActiveHappening()!;
        // The laptop starts from a copy of Robin's data, so both devices believe that the same
        // chapter is unpaid.
        var laptop = Game.Table.Join(prepared: new() { Scene = Table.EmptyScene }, dataFolder: Game.Table.CopyData(Robin));
        new Gardener(laptop).AwaitEvent();

        var (there, here) = (Finish(laptop), Finish(Robin));
        Robin.ComeBack();
        Game.Steps(5);
        // The rewards of both claims are counted together, so it does not matter which device was
        // paid, only that one was.
        Assert.Single([.. here.Value, .. there.Value]);

        var next = Finish(Robin);
        Game.Steps(5);
        Assert.Single(next.Value);

        Promise<List<EventReward>> Finish(Player player)
        {
            // The player is entered before the claim, so that Methods works on that player's game.
            new Gardener(player.Enter()).Progress.RoundsCompleted = 30;
            return Methods.ClaimChapterRewards(happening);
        }
    }

    [Fact]
    public void A_chapter_that_ends_offline_brings_its_prize_and_the_next_one_with_the_connection()
    {
        Game.GoTo(SceneNames.Home);
        Game.Wait(3);
        Game.Table.StopService();
        (Gardener.Progress.Level, Gardener.Progress.RoundsCompleted) = (30, 30);
        PopupManager.Instance!.ShowChallengeCompletePopup(Methods.GetActiveHappening()!, Methods.GetActiveEventContent<MapEventConfiguration>()!);
        Robin.Tap("MiniGameCompletedPopup/Continue");
        // The lost connection is noticed only after a while, hence the limit of 60.
        Robin.Until("the game knows that it is alone", () => !ConnectionManager.getInstance().Connected, 60);
        EventAnnouncements.Current.IsWithheld = false;

        Game.Table.StartService();
        Robin.UntilConnected();
        // Popups are closed until nothing is owed or unclaimed and the 10 tickets of the next
        // chapter are there.
        Robin.CloseAllUntil("the pack is opened and the next chapter has begun", () =>
            UserStateUtil.Data is { Owed: [], UnclaimedMatchRewards: [] } && MiniGameTickets.Owned == 10);
    }

    [Fact]
    public void The_way_to_the_map_stays_until_the_last_chapters_prize_is_taken()
    {
        var happening = Methods.GetActiveHappening()!;
        (Gardener.Progress.Level, Gardener.Progress.RoundsCompleted) = (Settings.Levels.Count, 30);
        Game.GoTo(SceneNames.Home);
        Methods.TryShowStartedPopupForActiveHappenings();
        Assert.NotNull(Find.First<MiniGameToastController>());
        // An ordinary bot match is set up, because its rewards show whether tickets are still
        // being handed out.
        Global.MatchController.getInstance().SetEvent(EventController.getInstance().StandardBotEventConfiguration, null);
        Assert.Equal(2, TicketsOfAMatch());

        Methods.ClaimChapterRewards(happening);
        Assert.True(Methods.HasFinishedEvent(happening));
        // With the last prize taken the event is finished, and a won match brings no more tickets.
        Assert.Equal(0, TicketsOfAMatch());

        static int TicketsOfAMatch() => ProgressionManager
            .GetMatchConfigRewards(new MatchReport(), playerWon: true, playerResignedOrTimedOut: false, opponentResignedOrTimedOut: false)
            .AmountOf(EventCurrencies.MiniGameTicket);
    }

    [Fact]
    public void The_facade_spends_gems_that_are_there()
    {
        var facade = new CoreServicesFacade();
        Assert.True(facade.PurchaseResource(ResourceType.BoosterCurrency, 3, false, "Test", true));
        // Of 100 gems 97 are left, so 98 is one too many; the refusal must leave the balance as it
        // is.
        Assert.False(facade.PurchaseResource(ResourceType.BoosterCurrency, 98, false, "Test", true));
        Assert.Equal(97, facade.GetResourceStorage(new Systems.CoreServices.ResourceTypeBase("BoosterCurrency")).AvailableAmount);
    }
}
