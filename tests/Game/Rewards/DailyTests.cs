/*
 * Tests what the game gives by the calendar: the daily gift and its streak, daily tasks, the
 * chests filled by points, the gift for coming back and the seasonal gifts. The game starts at
 * noon, twelve hours before Midnight, and tests cross that line with MoveTo or Table.Skip, then
 * call a controller or let time run on. A new player has 70 coins and 10 gems, which the expected
 * sums include. Several checks ask twice on purpose, since a gift must not be paid again after a
 * second call, a restart or a new visit.
 */
using Engine;
using Global;
using Journeys;
using static Game.Tests.Rewards.Winnings;
using static Global.EventCurrencies;

namespace Game.Tests.Rewards;

public sealed class DailyTests : IDisposable
{
    /// <summary>
    /// In UTC, since the days of the game are compared in server time.
    /// </summary>
    private static readonly DateTime Midnight = new(2026, 5, 2, 0, 0, 0, DateTimeKind.Utc);

    private readonly TestGame game = new(Midnight.AddHours(-12), new Prepared { Level = 5, GetsDailyReward = true });

    private static DailyTasksController Tasks => DailyTasksController.Instance!;

    private static PvPChestController Chests => RewardUtil.PvPChestController;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(0.01, 1)]
    [InlineData(86399.99, 1)]
    [InlineData(86400.01, 0)]
    public void The_streak_of_gifts_goes_on_until_the_next_day_is_over(double secondsAfterMidnight, int streak)
    {
        var gifts = DailyRewardController.Instance;
        gifts.UpdateUserstate();
        Assert.True(gifts.HasSeenPopupToday());
        // The gift was taken the day before Midnight. Up to 86,399.99 seconds later it is still
        // the next day and the streak grows to 1; at 86,400.01 a whole day was missed and it falls
        // to 0.
        MoveTo(Midnight.AddSeconds(secondsAfterMidnight));
        Assert.False(gifts.HasSeenPopupToday());
        gifts.UpdateUserstate();
        Assert.Equal(streak, Data.DailyRewardStreak);
    }

    [Theory]
    [InlineData("gameplay_playseven", true)]
    [InlineData("gameplay_watchvideo", false)]
    public void A_reward_is_announced_only_for_what_is_a_task_today(string statistic, bool isTold)
    {
        Tasks.ResetDailyTasks();
        // An amount of 100 moves both statistics, so whether a notice appears depends on the day's
        // list of tasks alone.
        StatsManager.Instance.UpdateTrackedStat(statistic, 100, Data);
        Assert.Equal(isTold, Find.All<TrackedStatNotification>().Any());
    }

    [Fact]
    public void The_days_gift_comes_at_home_once_and_also_without_a_video()
    {
        // No video can be shown, and the gift must come without one.
        AdNetwork.Current.Videos.IsWithheld = true;
        DailyRewardController.Instance.SetDailyRewardAsShowable();
        game.Wait(2);
        // Away from home the gift may be marked as showable but must not open yet.
        Assert.False(DailyRewardController.Instance.HasSeenPopupToday());

        for (var visit = 0; visit < 2; visit++)
        {
            game.GoTo(SceneNames.Home);
            HomeModel.getInstance().currentView = HomeTab.home;
            DailyRewardController.Instance.SetDailyRewardAsShowable();
            game.Wait(2);
            OpenAll();
        }

        // Two visits on the same day pay the gift of streak 0 once, on top of the 70 coins at the
        // start.
        Assert.Equal(70 + GameData.Instance.DailyRewardTable.GetRewardForStreak(0).Amount, Purse.Coins.Amount);
        // The second visit must not add another reminder for the next gift.
        Assert.Single(SaveDataManager.Instance.ScheduledNotifications, reminder => reminder.NotificationType == LocalNotificationType.DailyReward);
    }

    [Fact]
    public void Whoever_takes_yesterdays_gift_in_the_morning_gets_todays_right_after_it()
    {
        game.GoTo(SceneNames.Home);
        foreach (var streak in new[] { 0, 1 })
        {
            game.Player.Until("a gift", () => game.Player.Sees("DailyRewardPopup/Claim") != null);
            // Skips a day in the first round and nothing in the second. The first popup is thus
            // open over midnight and still counts as yesterday's gift, with streak 0; today's then
            // follows with streak 1.
            game.Table.Skip(TimeSpan.FromDays(1 - streak));
            game.Wait(1);
            Assert.Equal(streak, Data.DailyRewardStreak);
            game.Player.Tap("DailyRewardPopup/Claim");
            game.Wait(3);
        }

        Assert.False(PopupManager.IsPopupOpen);
    }

    [Fact]
    public void A_gift_that_is_due_while_a_page_is_open_comes_when_it_closes()
    {
        game.GoTo(SceneNames.Home);
        // Takes today's gift first, so that the popup at the end can only be the next day's.
        game.Player.Tap("DailyRewardPopup/Claim");
        game.Wait(3);
        SlidesScript.getInstance().ShowSettings();
        // The day changes while the settings cover the home page, where the gift has to wait until
        // GoBack.
        game.Table.Skip(TimeSpan.FromDays(1));
        game.Wait(1);
        SlidesScript.getInstance().GoBack();
        game.Wait(1);
        Assert.NotNull(game.Player.Sees("DailyRewardPopup"));
    }

    [Fact]
    public void Tasks_pay_once_and_their_tokens_earn_the_days_reward()
    {
        Tasks.ResetDailyTasks();
        var tasks = Tasks.GetActiveTasks();
        Assert.Equal(12, tasks.Count);
        Assert.Equal(1, Tasks.GetClaimableTasksCount());
        // Right after a reset the first task is the only one that can be claimed, so the second
        // must be refused.
        Assert.False(Tasks.ClaimTask(tasks[1]));
        Assert.True(Tasks.ClaimTask(tasks[0]));
        // One token is not enough for the day's reward; the four added further down make it five.
        Assert.False(Tasks.ClaimDailyReward());

        game.KillAndRestart();
        game.Steps(5);
        // The task object dates from before the restart, yet the claim is refused, because what
        // was claimed is saved with the player.
        Assert.False(Tasks.ClaimTask(tasks[0]));
        Assert.Equal((1, 70 + tasks[0].Rewards[0].Amount), (Data.DailyTasksUserstate.TaskTokensCollected, Purse.Coins.Amount));

        Tasks.IncrementCollectedTokens(4);
        Assert.True(Tasks.ClaimDailyReward());
        Assert.False(Tasks.ClaimDailyReward());
        OpenAll();
        // The day's reward holds cards, which must have reached the collection once the popups are
        // opened.
        Assert.Contains(Data.Shards, card => card.Value != 0);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Nobody_is_asked_for_cards_when_all_styles_are_there()
    {
        Tasks.ResetDailyTasks();
        Assert.Contains("gameplay_collectshards", Data.DailyTasksUserstate.ActiveTaskStats);
        TileRewardUtil.GetAllTilesOfType(TileCollectionType.Generic).ForEach(style => Data.Unlockables[style.UnlockableID] = true);
        Tasks.ResetDailyTasks();
        // Themed tiles are still missing, so cards are still of use and the task stays. It goes
        // once those are owned as well.
        Assert.Contains("gameplay_collectshards", Data.DailyTasksUserstate.ActiveTaskStats);
        Data.Unlockables.Keys.ToList().ForEach(style => Data.Unlockables[style] = true);
        Tasks.ResetDailyTasks();
        Assert.DoesNotContain("gameplay_collectshards", Data.DailyTasksUserstate.ActiveTaskStats);
    }

    [Fact]
    public void Midnight_begins_one_new_day_of_tasks_and_the_next_midnight_another()
    {
        var resets = 0;
        Tasks.OnTasksReset += () => resets++;
        MoveTo(Midnight.AddSeconds(-3.5));
        // The timer has to be started again after the jump, so that it counts from the new time.
        Tasks.RestartTimer();
        game.Wait(2.2f);
        // At about 1.3 seconds before midnight the new day's tasks are already there: these two
        // tokens survive, though a reset sets them to 0. Midnight itself must therefore not reset
        // a second time.
        Tasks.IncrementCollectedTokens(2);
        game.Wait(3);
        game.GoTo(SceneNames.Home);
        // The next reset is due a day after Midnight, not at the Midnight that has just passed.
        Assert.Equal((1, 2, Midnight.AddDays(1)), (resets, Data.DailyTasksUserstate.TaskTokensCollected, Data.DailyTasksUserstate.ResetDateTime));

        // As after the machine has slept.
        game.Table.Skip(TimeSpan.FromDays(1));
        game.Steps(3);
        Assert.Equal((2, 0), (resets, Data.DailyTasksUserstate.TaskTokensCollected));
    }

    [Fact]
    public void Points_fill_chest_after_chest_and_the_ladder_begins_anew_at_midnight()
    {
        Winnings.Table.ImportPvPChestData([Chest("Common", 100, new(Gem, 1)), Chest("Rare", 200, new(Gem, 10)), Chest("Epic", 300, new(Gem, 100))]);
        game.GoTo(SceneNames.Home);
        Chests.AddPoints(130);
        // 130 points are 1.3 of the first chest's 100. Paying it out carries 30 over to the
        // second, 30 / 200 = 0.15.
        Assert.Equal(1.3f, Chests.CheckPayout(cashOutAndReset: true));
        Assert.Equal(0.15f, Chests.CheckPayout(cashOutAndReset: true));
        Assert.Equal(1, SaveDataManager.Instance.ScheduledNotifications.Count(reminder => reminder.NotificationType == LocalNotificationType.PvpChest));

        // With the 30 carried over there are 630 points, enough for the chests of 200 and 300.
        Chests.AddPoints(600);
        MoveTo(Midnight);
        Chests.CheckResetChests();
        OpenAll();
        // The new day pays out the chests that were full and drops the rest: 10 gems at the start
        // plus 1, 10 and 100.
        Assert.Equal((0, 0, 121), (Data.PvPChestLevel, Data.PvPChestValue, Purse.Gems.Amount));

        static PvPChest Chest(string name, int points, EventReward reward) => new() { ChestName = name, Threshold = points, Rewards = [reward] };
    }

    [Fact]
    public void A_match_that_begins_after_midnight_fills_the_new_days_chests()
    {
        game.GoTo(SceneNames.Home);
        Chests.AddPoints(5);
        MoveTo(Midnight.AddMinutes(1));
        // Starting a match is what notices the new day here. Without a reset at this point
        // yesterday's 5 points would stay and the sum would be 12.
        MatchController.getInstance().StartDefaultOfflineBotMatch(StartLocation.HomeScreen, StartState.Regular);
        Chests.AddPoints(7);
        game.GoTo(SceneNames.Home);
        Assert.Equal(7, Data.PvPChestValue);
    }

    [Theory]
    [InlineData(13, 0, false)]
    [InlineData(15, 20, false)]
    [InlineData(15, 20, true)]
    [InlineData(18, 0, false)]
    public void Who_comes_back_after_two_weeks_gets_gems_once(int daysAway, int gems, bool isMinimisedAtOnce)
    {
        LocalNotificationController.Instance!.PlayerLeavingApp();
        game.Table.Skip(TimeSpan.FromDays(daysAway));
        // A second leave right after the return, before the gift is checked, must not overwrite
        // the long absence.
        if (isMinimisedAtOnce)
        {
            LocalNotificationController.Instance.PlayerLeavingApp();
        }

        ReturnGiftController.Instance.CheckGift();
        // The second check must not pay again; 15 days bring 20 gems once, while 13 are too few
        // and 18 too many.
        ReturnGiftController.Instance.CheckGift();
        Assert.Equal(10 + gems, Purse.Gems.Amount);
    }

    [Fact]
    public void Who_comes_by_every_week_was_not_away_though_the_game_never_saw_them_leave()
    {
        LocalNotificationController.Instance!.PlayerLeavingApp();
        for (var week = 0; week < 3; week++)
        {
            // After two rounds 15 days have passed since the only recorded leave, which would earn
            // the gift. Each check must therefore count as a visit from which the absence starts
            // anew.
            game.Table.Skip(TimeSpan.FromDays(7.5));
            ReturnGiftController.Instance.CheckGift();
        }

        Assert.Equal(10, Purse.Gems.Amount);
    }

    [Fact]
    public void A_seasonal_gift_is_given_once_within_its_time()
    {
        var gift = new SeasonalRewardBundle
        {
            BundleID = "May",
            Rewards = [new(Gem, 5)],
            AvailableFromDate = new() { Date = Midnight },
            AvailableToDate = new() { Date = Midnight.AddDays(7) },
        };
        var gifts = RewardUtil.SeasonalRewardController;
        // Both ends are exclusive: nothing at the very first second, a gift one second later, and
        // nothing when the seven days are exactly over.
        Assert.Equal([false, true, false], new[] { 0, 1, 7 * 24 * 3600 }.Select(second => gifts.IsWithinRewardingDate(Midnight.AddSeconds(second), gift)));

        Data.SeasonalBundlesRedeemed.Clear();
        GameData.Instance.SeasonalBundleTable.ImportTable([gift]);
        MoveTo(Midnight.AddHours(1));
        game.GoTo(SceneNames.Home);
        gifts.CheckAwardSeasonalBundles();
        // The check has already given the bundle, so redeeming it directly must add nothing: 10 +
        // 5 gems, not 20.
        gifts.RedeemBundle(gift);
        game.Player.Until("both popups and the gift's chest are closed", () =>
        {
            game.Player.Press(Engine.Key.Escape);
            return !PopupManager.IsPopupOpen;
        });
        Assert.Equal(["May"], Data.SeasonalBundlesRedeemed);
        Assert.Equal(15, Purse.Gems.Amount);
    }

    [Fact]
    public void Whoever_has_the_tile_style_of_a_seasonal_gift_gets_coins()
    {
        Data.SeasonalBundlesRedeemed.Clear();
        // The bundle's tile is owned beforehand, so its place is taken by coins, at least 150.
        Data.Unlockables["TileBack_Pumpkin"] = true;
        var coins = Purse.Coins.Amount;
        var gift = GameData.Instance.SeasonalBundleTable.SeasonalRewardBundles.Find(gift => gift.BundleID == "HalloweenTileBundle")!;
        game.GoTo(SceneNames.Home);
        RewardUtil.SeasonalRewardController.RedeemBundle(gift);
        game.Player.CollectUntil("the coins come", () => Purse.Coins.Amount >= coins + 150);
    }

    [Theory]
    [InlineData("2026-03-21", "")]
    [InlineData("2028-01-06", "Winter2027 XmasRetargetingBundle")]
    [InlineData("2028-01-07", "")]
    [InlineData("2040-03-21", "Spring2040")]
    [InlineData("2041-01-01", "Winter2040 XmasRetargetingBundle")]
    public void Yearly_gifts_come_again_and_keep_one_id_over_the_new_year(string day, string due)
    {
        var time = DateTime.Parse(day, System.Globalization.CultureInfo.InvariantCulture);
        // BundlesAt brings the yearly gifts for the given time and the filter keeps those that are
        // open. A winter gift carries the year it began in, so on 6 January 2028 it is still
        // Winter2027 and can't be redeemed a second time under a new id.
        var gifts = GameData.Instance.SeasonalBundleTable.BundlesAt(time)
            .Where(gift => RewardUtil.SeasonalRewardController.IsWithinRewardingDate(time, gift));
        Assert.Equal(due, string.Join(' ', gifts.Select(gift => gift.BundleID).Order()));
    }

    /// <summary>
    /// Takes a moment in server time and skips the distance to it from now, so calls in a row don't
    /// add up.
    /// </summary>
    private void MoveTo(DateTime serverTime) => game.Table.Skip(serverTime - ServerTimeUtil.GetServerTime());
}
