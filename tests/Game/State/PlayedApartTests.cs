/*
 * Checks how UpdateFromServerData merges two versions of the player's document that grew apart
 * from a common one. A test sets a state and calls Share, so that this machine and the service
 * agree on it; Elsewhere then makes the service's later version from a copy, and the test changes
 * Data and writes it to disk. Elsewhere has to run before the changes made here, or they would be
 * in both versions. Most expected values follow from the shared value plus the change on either
 * side, while dates, best scores, streaks and claims have rules of their own.
 */
using BrastelApi;
using BrastelApi.Happenings;
using Game.Rewards;
using Global;
using MorlenConnector;
using static Global.EventCurrencies;

namespace Game.Tests.State;

/// <summary>The player's document comes back from another machine, while this one has gone on without the service.</summary>
public sealed class PlayedApartTests : IDisposable
{
    /// <summary>
    /// The sums below start from this player: 1000 experience, one match played and levels 1 to 5
    /// cashed out.
    /// </summary>
    private readonly TestGame game = new(prepared: new() { Level = 5, Document = data => data.TotalExp = 1000 });

    public PlayedApartTests()
    {
        game.Steps(5);
        UserStateUtil.WriteDataToDiskAndServer(Data);
        game.Steps(5);
    }

    /// <summary>
    /// Fetched at each use, as a restart within a test brings a new document.
    /// </summary>
    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    public void Dispose() => game.Dispose();

    [Fact]
    public void What_either_has_earned_is_there_once()
    {
        var prizes = new[] { "old", "here", "there" }.Select(id => new WaitingPrize(PrizeKind.Cards, "Test", "") { Id = id }).ToArray();
        Data.WaitingPrizes.Add(prizes[0]);
        // Shared 2, there 1, here 5: the changes of -1 and +3 would make 4. Both sides cashed out
        // level 8, whose wildcard may count once, so one is taken off and 3 remain.
        Data.CurrencyInventory = [new(Wildcard, 2, null)];
        Share();
        // The shards found on both sides, 1 and 2, add up to 3. A threshold above 3 keeps them
        // from completing the card.
        var card = Data.Shards.Keys.First(card => RewardUtil.GetShardThreshold(card, Data) > 3);
        var elsewhere = Elsewhere(data =>
        {
            Play(data, "there", matches: 4, exp: 5000);
            data.WaitingPrizes.Add(prizes[2]);
            data.Shards[card] = 1;
            data.CurrencyInventory = [new(Wildcard, 1, null)];
            data.CashedOutLevels.AddRange(7, 8);
            data.Preferences.MuteSound = true;
        });

        Play(Data, "here", matches: 1, exp: 30);
        // The prize was shared and is gone here, so the merge must take it as handed out, though
        // the service's copy still has it.
        Data.WaitingPrizes.RemoveAll(prize => prize.Id == "old");
        Data.WaitingPrizes.Add(prizes[1]);
        Data.Shards[card] = 2;
        Data.CurrencyInventory = [new(Wildcard, 5, null)];

        // It gives a wildcard, once.
        Data.CashedOutLevels.Add(8);
        Data.UniqueFriendsMade.Add("Kim");
        UserStateUtil.WriteDataToDisk(Data);

        // The second round gets the same copy after a restart. It must change nothing, which shows
        // that what was already merged is remembered on disk and not added again. The first round
        // gives 1 + 4 + 1 = 6 matches and 1000 + 5000 + 30 = 6030 experience.
        for (var times = 0; times < 2; times++)
        {
            UserStateUtil.PersistedData.UpdateFromServerData(elsewhere);
            Assert.Equal((6, 6030, 5), (Data.TotalGamesPlayed, Data.TotalExp, Data.CollectionUserState.ObtainedCollectables));
            Assert.Equal(["there", "here"], Data.BookedMatches);
            Assert.Equal(["there", "here"], Data.WaitingPrizes.Select(prize => prize.Id));
            Assert.Equal((3, 3), (Data.Shards[card], Data.CurrencyInventory.Single().Amount));
            Assert.Equal([1, 2, 3, 4, 5, 7, 8], Data.CashedOutLevels);
            Assert.True(Data.Preferences.MuteSound && Data.UniqueFriendsMade.Contains("Kim") && Data.CurrentLevel > 5);
            game.KillAndRestart(isAlone: true);
        }
    }

    /// <summary>Prizes and money that waits are stored only while there are any.</summary>
    [Fact]
    public void What_waits_here_stays_though_nothing_waits_there_any_more()
    {
        Wait("old");
        Share();
        // Emptied lists are left out of the stored document, so the merge has to read a missing
        // list as all handed out. The old entries then go, while the new ones, unknown to the
        // other machine, stay.
        var elsewhere = Elsewhere(data =>
        {
            data.WaitingPrizes.Clear();
            data.Owed.Clear();
        });
        Wait("new");
        UserStateUtil.WriteDataToDisk(Data);

        UserStateUtil.PersistedData.UpdateFromServerData(elsewhere);
        Assert.Equal(["new"], Data.WaitingPrizes.Select(prize => prize.Id));
        Assert.Equal(["new", "new place"], Data.Owed.Select(owed => owed.Id));

        static void Wait(string id)
        {
            Data.WaitingPrizes.Add(new(PrizeKind.Cards, "Test", "") { Id = id });
            Data.Owed.Add(new MoneyGift(id, Gem, 5, "Test", ""));
            Data.Owed.Add(new PlaceClaim(id + " place", new(2026, 12, 26)));
        }
    }

    [Fact]
    public void What_matches_left_to_hand_out_comes_once_though_both_hand_it_out()
    {
        Data.UnclaimedMatchRewards = [new(XP, 30), new(XP, 30)];
        Share();
        var elsewhere = Elsewhere(data =>
        {
            data.UnclaimedMatchRewards.Clear();
            data.TotalExp += 60;
        });

        // At home, rewards of a kind become one.
        Data.UnclaimedMatchRewards = [new(XP, 60)];
        UserStateUtil.WriteDataToDisk(Data);

        UserStateUtil.PersistedData.UpdateFromServerData(elsewhere);
        Assert.Equal(1060, Data.TotalExp);
        Assert.Empty(Data.UnclaimedMatchRewards);
    }

    [Fact]
    public void A_machine_that_slept_for_days_neither_repeats_the_day_nor_loses_a_streak()
    {
        var task = DailyTasksController.Settings.TasksAndRewards[0].TaskStatName;
        // The shared day is the 23rd, and both sides have since moved on to the 26th. There the
        // day is done with a streak of 6; here the machine has just woken, with its streak lost
        // and a gift for the same day waiting.
        Begin(Data, new(2026, 12, 23), streak: 3, tokens: 5, isDone: true);
        Share();
        var elsewhere = Elsewhere(data => Begin(data, new(2026, 12, 26), streak: 6, tokens: 4, isDone: true));
        Begin(Data, new(2026, 12, 26), streak: 0, tokens: 0, isDone: false);
        Data.WaitingPrizes.Add(new(PrizeKind.DailyReward, "Test", "") { Id = "gift of 2026-12-26" });
        UserStateUtil.WriteDataToDisk(Data);

        UserStateUtil.PersistedData.UpdateFromServerData(elsewhere);
        // Tokens belong to a day and are not added up as changes: from the shared 5, -1 and -5
        // would give -1 instead of 4. As the day's reward was claimed there, the gift waiting here
        // must go.
        Assert.Equal((6, 4, true), (Data.DailyRewardStreak, Data.DailyTasksUserstate.TaskTokensCollected, Data.DailyTasksUserstate.DailyRewardClaimed));
        Assert.Equal(0, Data.TrackedStatsUserstates[task].LastLevelClaimed);
        Assert.Empty(Data.WaitingPrizes);

        // Sets up one day's state. ResetDateTime and the next claim date tell the merge which day
        // it is. A LastLevelClaimed of 0 means that the task's first level was claimed, -1 that
        // none was.
        void Begin(QvPrivateUserStateData data, DateTime day, int streak, int tokens, bool isDone)
        {
            (data.DailyRewardStreak, data.DailyRewardLastClaimDate, data.DailyRewardNextClaimDate) =
                (streak, new() { Date = day.AddHours(isDone ? 8 : 10) }, new() { Date = day.AddDays(1) });
            data.DailyTasksUserstate = new() { ResetDateTime = day.AddDays(1), TaskTokensCollected = tokens, DailyRewardClaimed = isDone, ActiveTaskStats = [task] };
            data.TrackedStatsUserstates[task] = new() { CurrentLevel = isDone ? 1 : 0, LastLevelClaimed = isDone ? 0 : -1 };
        }
    }

    [Fact]
    public void A_task_done_on_both_counts_once_and_a_streak_that_was_lost_stays_so()
    {
        var day = new DateTime(2026, 12, 23);
        var tasks = DailyTasksController.Settings.TasksAndRewards.Take(3).ToList();
        Data.DailyTasksUserstate = new() { ResetDateTime = day, ActiveTaskStats = [.. tasks.Select(task => task.TaskStatName)] };
        tasks.ForEach(task => Data.TrackedStatsUserstates[task.TaskStatName] = new() { LastLevelClaimed = -1 });
        (Data.DailyChallengeStreak, Data.DailyChallengeLastCompletedDate, Data.DailyChallengeResetDate) =
            (5, new() { Date = day.AddDays(-4) }, new() { Date = day.AddDays(-3) });
        Claim(Data, 0);
        Share();
        var elsewhere = Elsewhere(data =>
        {
            Claim(data, 1);
            Claim(data, 2);
            (data.DailyChallengeStreak, data.DailyChallengeResetDate) = (0, new() { Date = day });
        });
        Claim(Data, 1);
        UserStateUtil.WriteDataToDisk(Data);

        UserStateUtil.PersistedData.UpdateFromServerData(elsewhere);
        // Task 0 was claimed before the split, 1 on both sides and 2 only there. Adding up the
        // changes in tokens would pay task 1 twice, so the expected sum has each task once.
        Assert.Equal((tasks.Sum(task => task.TokenRewardAmount), 0), (Data.DailyTasksUserstate.TaskTokensCollected, Data.DailyChallengeStreak));

        void Claim(QvPrivateUserStateData data, int task)
        {
            data.DailyTasksUserstate.TaskTokensCollected += tasks[task].TokenRewardAmount;
            data.TrackedStatsUserstates[tasks[task].TaskStatName] = new() { CurrentLevel = 1, LastLevelClaimed = 0 };
        }
    }

    [Fact]
    public void A_goal_counts_what_both_did_whoever_has_claimed_it_and_a_streak_is_the_longest()
    {
        const string points = "achievement_pointsscored";
        const string streak = "achievement_winstreak";
        Reach(Data, points: 900, streak: 3);
        Share();
        var elsewhere = Elsewhere(data => Reach(data, points: 1300, streak: 5, claimed: 1));
        Reach(Data, points: 1100, streak: 4, claimed: 1);
        UserStateUtil.WriteDataToDisk(Data);

        UserStateUtil.PersistedData.UpdateFromServerData(elsewhere);
        var goals = Data.TrackedStatsUserstates;
        // Points add up: 900 + 400 + 200 = 1500. The streak is the highest of 3, 5 and 4. Both
        // sides claimed the same level, so it stays at 1 and does not become 2.
        Assert.Equal((1500, 1, 0, 5), (goals[points].CurrentValue, goals[points].CurrentLevel, goals[points].LastLevelClaimed, goals[streak].CurrentValue));

        // The parameters hide the constants of the same names, so the ids are written out here.
        // claimed is the number of levels claimed, and LastLevelClaimed counts from 0, so none
        // gives -1.
        static void Reach(QvPrivateUserStateData data, int points, int streak, int claimed = 0)
        {
            data.TrackedStatsUserstates["achievement_pointsscored"] = new() { CurrentValue = points, CurrentLevel = claimed, LastLevelClaimed = claimed - 1 };
            data.TrackedStatsUserstates["achievement_winstreak"] = new() { CurrentValue = streak };
        }
    }

    [Fact]
    public void Points_of_events_add_up_except_where_the_best_match_counts()
    {
        var events = Brastel.Instance!.Get<HappeningsMethods>()!.PersistedData.Get()!;
        // One event of each kind is needed, because the type decides how scores merge: highscore
        // keeps the best match, totaliser adds up.
        var (cup, luckyWeek) = (events.Find(known => known.Type == "highscore")!.Id!, events.Find(known => known.Type == "totaliser")!.Id!);
        Score(Data, matches: 1, points: 100);
        Share();
        var elsewhere = Elsewhere(data => Score(data, matches: 2, points: 130));
        Score(Data, matches: 3, points: 150);
        UserStateUtil.WriteDataToDisk(Data);

        UserStateUtil.PersistedData.UpdateFromServerData(elsewhere);
        // Matches add up in both events: 1 + 1 + 2 = 4. The cup keeps the best score, 150, whereas
        // the points of the other make 100 + 30 + 50 = 180, as do those that wait for the next
        // event.
        Assert.Equal((4, 150), (Data.LeaderboardEventUserStates[cup].RoundsCompleted, Data.LeaderboardEventUserStates[cup].Score));
        Assert.Equal((4, 180), (Data.LeaderboardEventUserStates[luckyWeek].RoundsCompleted, Data.LeaderboardEventUserStates[luckyWeek].Score));
        Assert.Equal((180, 180), (Data.GlobalLeaderboardUserState.WaitingPoints, Data.CollectionUserState.CollectedForNext));

        void Score(QvPrivateUserStateData data, int matches, int points)
        {
            data.LeaderboardEventUserStates[cup] = new() { RoundsCompleted = matches, Score = points };
            data.LeaderboardEventUserStates[luckyWeek] = new() { RoundsCompleted = matches, Score = points };
            (data.GlobalLeaderboardUserState.WaitingHappeningId, data.GlobalLeaderboardUserState.WaitingPoints) = ("next", points);
            data.CollectionUserState.CollectedForNext = points;
        }
    }

    [Fact]
    public void The_shop_offers_no_more_cards_when_both_have_drawn_new_ones()
    {
        Offer(Data, "a", "b", "c");
        Share();
        var elsewhere = Elsewhere(data => Offer(data, "d", "e", "f"));
        Offer(Data, "d", "g", "h");
        UserStateUtil.WriteDataToDisk(Data);

        UserStateUtil.PersistedData.UpdateFromServerData(elsewhere);
        // The offer is taken whole from the service. Joining the two by card would leave five in
        // the shop: d, e, f, g and h.
        Assert.Equal(["d", "e", "f"], Data.CardStacks.Select(stack => stack.CardID));

        static void Offer(QvPrivateUserStateData data, params string[] cards) =>
            data.CardStacks = [.. cards.Select(card => new CardStackData { CardID = card })];
    }

    [Fact]
    public void What_the_service_got_but_never_confirmed_counts_once()
    {
        Share();
        Play(Data, "unconfirmed", matches: 1, exp: 30);
        UserStateUtil.WriteDataToDisk(Data);
        // Notes the document as sent, but no NoteArrived follows, so this machine cannot know
        // whether the service has it. Elsewhere builds on that very state, so the service did get
        // it.
        UserStateUtil.PersistedData.NoteSent(UserStateUtil.PersistedData.GetDataString());
        var elsewhere = Elsewhere(data => Play(data, "there", matches: 1, exp: 30));
        Play(Data, "here", matches: 1, exp: 30);
        UserStateUtil.WriteDataToDisk(Data);

        UserStateUtil.PersistedData.UpdateFromServerData(elsewhere);
        // Measured from the last confirmed state, the first match would count as new on both sides
        // and give 5. The merge has to recognise the sent state in the copy: 1 + 1 + 1 + 1 = 4
        // matches and 1000 + 3 * 30 = 1090 experience.
        Assert.Equal((4, 1090), (Data.TotalGamesPlayed, Data.TotalExp));
        Assert.Equal(["unconfirmed", "there", "here"], Data.BookedMatches);
    }

    [Theory, InlineData(0), InlineData(1)]
    public void What_a_game_of_before_has_earned_on_this_machine_counts_once(int writesBeforeLogin)
    {
        Share();
        Play(Data, "before", matches: 4, exp: 30);
        // The version is raised by hand, without the counted write that would record who wrote.
        // The four matches must still count once, whether or not this game writes before the
        // login: 1 + 4 = 5, not 9.
        Data.UserstateVersion += 10;
        var shared = UserStateUtil.PersistedData.GetDataString();
        for (var i = 0; i < writesBeforeLogin; i++)
        {
            UserStateUtil.WriteDataToDisk(Data);
        }

        UserStateUtil.PersistedData.UpdateFromServerData(shared);
        Assert.Equal((5, 1030), (Data.TotalGamesPlayed, Data.TotalExp));
    }

    [Theory]
    [InlineData(false, 0, 40)]
    [InlineData(true, 0, 10)]
    [InlineData(true, 40, 0)]
    public void However_often_it_was_written_a_copy_makes_way_for_one_that_holds_it(bool isElsewhere, int writesHere, int writesThere)
    {
        Share();
        // The number of writes must not decide which side wins. In the last row one write there
        // meets 40 here, yet the match from there and the win from here are both kept. In the
        // second row nothing was done here, so the other copy is simply taken over.
        var copy = Elsewhere(data => data.TotalGamesPlayed += isElsewhere ? 1 : 0, isElsewhere ? writesThere + 1 : 0);
        Data.EventMatchesWon += writesHere > 0 ? 1 : 0;
        for (var i = 0; i < writesHere; i++)
        {
            UserStateUtil.WriteDataToDisk(Data);
        }

        UserStateUtil.PersistedData.UpdateFromServerData(copy);
        Assert.Equal((isElsewhere ? 2 : 1, writesHere > 0 ? 1 : 0), (Data.TotalGamesPlayed, Data.EventMatchesWon));
    }

    /// <summary>
    /// Plays on whichever copy it is given. The name in BookedMatches shows whose matches a merge
    /// has kept, and in which order.
    /// </summary>
    private static void Play(QvPrivateUserStateData data, string match, int matches, int exp)
    {
        data.TotalGamesPlayed += matches;
        data.CollectionUserState.ObtainedCollectables += matches;
        data.BookedMatches.Add(match);
        data.TotalExp += exp;
        ProgressionManager.Climb(exp, data);
    }

    private void Share()
    {
        // The steps give the service time to answer, so that both sides hold the same state before
        // they part.
        UserStateUtil.WriteDataToDiskAndServer(Data);
        game.Steps(5);
    }

    /// <summary>The document as the service holds it after a visit to another machine.</summary>
    private static string Elsewhere(Action<QvPrivateUserStateData> change, int writes = 1)
    {
        // Reading the JSON gives a separate document, so the change leaves Data alone.
        var copy = WireJson.Read<QvPrivateUserStateData>(UserStateUtil.PersistedData.GetDataString())!;
        change(copy);
        for (var i = 0; i < writes; i++)
        {
            // Counts the writes under another machine's name; with writes at 0 the copy carries no
            // sign of having been written elsewhere.
            copy.CountWrite("elsewhere");
        }

        return WireJson.Write(copy);
    }
}
