/*
 * Checks journeys and mini games: what the goal and the nodes pay, how laps begin again, and that
 * kills, second devices and late visits pay each prize once. ReachGoal moves a journey's progress
 * straight to its end without playing or claiming, and Map gives its configuration. Claims return
 * a promise whose value may settle only after some steps, so tests make their claims, let the game
 * step and then read the values. Trips and Data belong to the player entered last.
 */
using Journeys;
using BrastelApi;
using Base;
using BrastelApi.Happenings;
using Global;
using static Game.Tests.Events.EventGame;

namespace Game.Tests.Events;

public sealed class JourneyEventTests : IDisposable
{
    private readonly TestGame game = StartWithEvents();

    private static JourneysMatchEventMethods Trips => JourneysMatchEventMethods.Get();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, true)]
    public void The_goal_pays_once_however_often_it_is_opened_and_a_kill_loses_nothing(bool neverEnding, bool reachedTheService)
    {
        var journey = Trips.GetActiveHappenings().Single(one => Map(one).NeverEnding == neverEnding);
        Assert.Empty(Trips.ClaimCompletionRewards(journey).Value);
        // Remembered before the claim, because an endless journey starts over with it and the
        // prize is compared after the kill.
        var prize = Assert.Single(ReachGoal(journey));

        Trips.ClaimCompletionRewards(journey);
        Assert.Empty(Trips.ClaimCompletionRewards(journey).Value);
        // Copied after the claim but before any step, so the next start finds it without an
        // answer, whether or not the service has heard of it by then.
        var folder = game.Table.CopyData(game.Player);
        game.Steps(reachedTheService ? 3 : 0);
        game.Table.Kill(game.Player);
        var robin = game.Table.Join(prepared: Veteran, dataFolder: folder);
        robin.Until("the game is open", () => GameEvents.Current.HasStarted);
        robin.AwaitEvents();

        Assert.Empty(Trips.ClaimCompletionRewards(journey).Value);
        // The second start finishes the open claim itself: asking again brings nothing, yet the
        // prize lies there exactly once.
        Assert.True(prize.ContentEquals(Assert.Single(Data.UnclaimedMatchRewards)));
        Assert.Equal(neverEnding, Trips.GetActiveHappenings().Any(one => one.Id == journey.Id));
        // An endless journey stays active and is back at round 0; the other is no longer active
        // and stays at its end, round 9.
        Assert.Equal(neverEnding ? 0 : 9, Map(journey).GetCurrentRoundNumber(journey));
    }

    [Fact]
    public void Of_two_devices_at_the_goal_one_is_paid_and_the_next_lap_pays_again()
    {
        var journey = Trips.GetActiveHappenings().Single(one => Map(one).NeverEnding);
        ReachGoal(journey);
        var laptop = game.Table.Join(prepared: Veteran, dataFolder: game.Table.CopyData(game.Player));
        laptop.AwaitEvents();
        // The laptop is entered now, so this brings the second device to the goal as well; the
        // first call did so for game.Player.
        ReachGoal(journey);

        var there = Trips.ClaimCompletionRewards(journey);
        game.Player.Enter();
        var here = Trips.ClaimCompletionRewards(journey);
        game.Player.ComeBack();
        game.Steps(5);
        // Both claims were made before either answer was looked at, so the two lists together must
        // hold one reward, whichever device gets it.
        Assert.Single([.. here.Value, .. there.Value]);

        ReachGoal(journey);
        var nextLap = Trips.ClaimCompletionRewards(journey);
        game.Steps(3);
        Assert.Single(nextLap.Value);
    }

    [Fact]
    public void A_nodes_chest_is_given_once_in_each_lap()
    {
        var journey = Trips.GetActiveHappenings().Single(one => Map(one).NeverEnding);
        var visit = new Game.Maps.MapVisit(journey, Map(journey), Map(journey).GetMapProgressUserState(journey)!);
        var given = 0;

        Open();
        Open();
        // Given once for two openings, and nothing is left among the unclaimed rewards because the
        // callback hands the chest over on the way.
        Assert.Equal((1, 0), (given, Data.UnclaimedMatchRewards.Count));

        ReachGoal(journey);
        // Claiming the goal starts the next lap. The same visit then has to yield the node's prize
        // again, so the prize cannot be tied to the node alone.
        Trips.ClaimCompletionRewards(journey);
        Open();
        Assert.Equal(2, given);

        void Open()
        {
            PrizeClaims.ClaimOnTheWay(visit.PrizeOf(2), new(EventCurrencies.CurrencyChestGold, 1), () => given++);
            game.Steps(5);
        }
    }

    [Fact]
    public void A_journey_that_is_made_shorter_under_the_players_feet_pays_its_goal()
    {
        var journey = Trips.Active(QVEventType.Journey);
        ReachGoal(journey);
        Map(journey).GetMapProgressUserState(journey)!.EventRoundsRewarded = [0, 1, 2, 3, 4, 5];
        // Keeps the first three rounds and the last one: with 10 rounds, 6 are removed from index
        // 3 and 4 remain. The player's completed and rewarded rounds now lie beyond the journey's
        // length, and the goal must still be recognised.
        Map(journey).RoundConfigurations.RemoveRange(3, Map(journey).RoundConfigurations.Count - 4);

        var claim = Trips.ClaimCompletionRewards(journey);
        game.Steps(3);
        Assert.Equal(EventCurrencies.TileBack, Assert.Single(claim.Value).Currency);
        Assert.True(Trips.IsCompleted(journey));
    }

    /// <summary>As long as the journey runs, what lies on the way waits for the player's walk.</summary>
    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 3)]
    public void What_was_won_and_not_fetched_is_given_at_home(bool isOver, int chestsAndPacks)
    {
        var journey = Trips.Active(QVEventType.Journey);
        var style = Assert.Single(ReachGoal(journey));
        UserStateUtil.WriteDataToDiskAndServer(Data);
        // Six days past the end when the journey is over, otherwise no time at all, so the two
        // cases differ only in whether the walk can still be made.
        game.ComeBack(isOver ? HappeningsTimeUtil.TimeUntilEnds(journey) + TimeSpan.FromDays(6) : TimeSpan.Zero);
        // Lets the announcements come, since it is through them that home hands out what was left.
        EventAnnouncements.Current.IsWithheld = false;
        game.GoTo(SceneNames.Home);
        var given = 0;
        // Counts on dismissal, so a chest or pack is counted once, however many steps it stays
        // open.
        PopupManager.Instance!.OnPopupDismissed += popup => given += popup is PopupTypes.CardPackPopup or PopupTypes.CurrencyChestPopup ? 1 : 0;
        var chestSaysWhatFor = false;
        game.Player.EscapeUntil("the style is the player's, and home is free", () =>
        {
            // Looked at on each try, because the chest is open only for a while; one sighting of
            // the journey's name is enough.
            chestSaysWhatFor |= PopupManager.Instance.CurrentPopupType == PopupTypes.CurrencyChestPopup
                && game.Player.Reads(EventUtil.GetName(Map(journey)));
            return RewardUtil.IsUnlockableAcquired(style.ItemId, Data) && !PopupManager.IsPopupOpen;
        });

        Assert.True(Trips.IsCompleted(journey));
        // What was left is given without the journey's own popup being marked as seen.
        Assert.False(Trips.SeenJourneyPopupOnce(journey));
        Assert.Equal(chestsAndPacks, given);
        Assert.Equal(isOver, chestSaysWhatFor);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_service_grants_a_players_first_claim_again_and_no_other()
    {
        var first = Claim("first");
        game.Steps(3);
        // "other" is refused because the goal belongs to "first", and repeating "first" is
        // granted, so a claim whose answer was lost can be sent again.
        var (other, again) = (Claim("other"), Claim("first"));
        // Joining leaves Kim entered, so the next claim is hers. It is granted, which shows that
        // the first claim is kept for each player separately.
        game.Table.Join("Kim", Veteran).AwaitEvents();
        var kims = Claim("Kim's");
        game.Steps(3);

        Assert.Equal((true, false, true, true), (first.Value, other.Value, again.Value, kims.Value));

        static Promise<bool> Claim(string id) => Brastel.Instance!.Get<HappeningsMethods>()!.ClaimPrize("goal", id);
    }

    [Fact]
    public void A_tile_style_that_the_player_has_is_replaced_at_the_goal()
    {
        var map = Map(Trips.Active(QVEventType.Journey));
        var style = Assert.Single(map.GetEventCompletionRewards());
        Assert.Equal(EventCurrencies.TileBack, style.Currency);

        // Marks the style as owned, and the same call then gives an epic card pack instead. Round
        // 99 lies past the last one and has to give the same replacement as the goal.
        Data.Unlockables[style.ItemId] = true;
        Assert.Equal(EventCurrencies.CardPackEpic, Assert.Single(map.GetEventCompletionRewards()).Currency);
        Assert.Equal(EventCurrencies.CardPackEpic, Assert.Single(map.GetRewardsForRound(99)).Currency);
    }

    [Fact]
    public void In_each_round_of_a_journey_waits_another_bot_with_a_face_that_no_player_can_choose()
    {
        var journey = Trips.GetActiveHappenings().First(one => !Map(one).NeverEnding);
        var faces = Enumerable.Range(0, LocalProfileManager.Instance.BotPlayersCount)
            .Select(round => LocalProfileManager.Instance.GetDisplayUserForRevealedBot(Map(journey).GetOpponentAvatarIndex(journey, round)).ImageSprite!)
            .ToList();
        Assert.Equal(8, faces.Distinct().Count());
        // No bot's face may be among the avatars on offer, or a player could look like an
        // opponent.
        Assert.Empty(faces.Intersect(GameData.Instance.AvatarDataTable.AvatarData.Select(avatar => avatar.Name)));
    }

    [Fact]
    public void A_themed_journey_shows_its_set_and_gives_its_packs_until_the_set_is_complete()
    {
        var map = ClientProperties.Get("JourneyOcean", new MapEventConfiguration());
        var set = RewardUtil.GetThemedSet(map.ThemedSetID)!;
        Assert.Same(set.AssociatedTiles[1], map.GetOpponentTileBack(null, 5));
        Assert.Equal(set.ID, map.GetEventCompletionRewards()[0].ItemId);

        // Awards shards of all three rarities until the set is complete. The limit of 20 keeps a
        // set that never completes from looping forever; the assertion below then fails.
        for (var packs = 0; packs < 20 && !TileRewardUtil.IsThemedSetCompleted(set); packs++)
        {
            EventCurrencies[] rarities = [EventCurrencies.ShardCommon, EventCurrencies.ShardRare, EventCurrencies.ShardEpic];
            RewardManager.Instance.AwardVarious([.. rarities.Select(rarity => new EventReward(rarity, 30, set.ID))], "Test", "", Data);
        }

        // Only the returned reward stops naming the set; the configured goal still does, so the
        // replacement is made on reading and does not alter the configuration.
        Assert.Equal(("", set.ID), (map.GetEventCompletionRewards()[0].ItemId, map.Goal.Rewards[0].ItemId));
    }

    [Fact]
    public void A_journey_announces_itself_again_only_after_its_hours()
    {
        var journey = Trips.Active(QVEventType.Journey);
        Assert.True(Trips.ShouldShowJourneyPopup(journey));
        Trips.SetJourneyPopupShown(journey);

        // Checked half an hour before the interval is over and again exactly at its end, so the
        // limit itself counts as passed.
        game.Table.Skip(TimeSpan.FromHours(Map(journey).HoursBetweenPopups - 0.5));
        Assert.False(Trips.ShouldShowJourneyPopup(journey));
        game.Table.Skip(TimeSpan.FromHours(0.5));
        Assert.True(Trips.ShouldShowJourneyPopup(journey));
    }

    [Fact]
    public void A_mini_game_counts_its_levels_on_over_chapters()
    {
        var games = MiniGameEventMethods.Get();
        var happening = games.GetActiveHappening()!;
        // This is the live state and not a snapshot: what is set on it below is seen by the mini
        // game's methods, and their changes are read back from it.
        var progress = games.GetCreateMiniGamesProgressUserState(happening, false)!;
        Assert.False(games.SeenHappeningIntroPopupForThisEvent(happening));
        (progress.Level, progress.RoundsCompleted, progress.SeenEventIntro) = (4, 4, true);
        Assert.True(games.SeenHappeningIntroPopupForThisEvent(happening));
        Assert.Equal(4, games.GetActiveEventContent<MapEventConfiguration>()!.GetCurrentRoundNumber(happening));

        games.SetChapterComplete(happening);
        // Chapter 2 starts at level 1, yet the number on display goes on after the 4 levels of the
        // first chapter: 4 + 1 = 5.
        Assert.Equal((2, 1, 5), (games.GetChapterNumber(happening), games.GetCurrentLevelNumber(happening), progress.GetRoundDisplayNumber(1, 0)));
        // The new chapter has an intro of its own, so completing a chapter clears the mark.
        Assert.False(games.SeenHappeningIntroPopupForThisEvent(happening));
    }

    /// <summary>
    /// Sets the completed rounds to one less than the configured ones, which is where the goal is
    /// open, and returns what it would pay at this moment. It acts on the entered player and claims
    /// nothing.
    /// </summary>
    private static List<EventReward> ReachGoal(HappeningData journey)
    {
        Trips.GetCreateJourneysProgressUserState(journey, false).RoundsCompleted = Map(journey).RoundConfigurations.Count - 1;
        return Map(journey).GetEventCompletionRewards();
    }

    private static MapEventConfiguration Map(HappeningData happening) => Trips.GetEventContent<MapEventConfiguration>(happening)!;
}
