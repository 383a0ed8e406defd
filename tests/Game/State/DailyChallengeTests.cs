/*
 * Checks the streak of the daily challenge, the change of day, the price of a lost streak and the
 * tile backs it earns, in a TestGame whose clock starts at 10:00 UTC on the 28th. Tests move that
 * clock, and CheckResetDate then begins a new day where one is due. Paying for a streak is
 * finished by later steps of the game, not by RecoverStreakDecision itself, so results are checked
 * after game.Steps or a restart.
 */
using Global;

namespace Game.Tests.State;

public sealed class DailyChallengeTests : IDisposable
{
    private readonly TestGame game = new(new DateTime(2026, 12, 28, 10, 0, 0, DateTimeKind.Utc));

    public DailyChallengeTests()
    {
        SaveDataManager.Instance.SaveLocalTimeOffset(TimeSpan.FromSeconds(1));
        game.GoTo("Default");
        Daily.CheckResetDate();
    }

    private static DailyChallengeController Daily => DailyChallengeController.GetInstance();

    /// <summary>
    /// Fetched at each use, so that after KillAndRestart the tests see the document of the new
    /// game.
    /// </summary>
    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(1, 5, 0)]
    [InlineData(2, 5, 0)]
    [InlineData(3, 0, 5)]
    public void One_day_without_a_challenge_is_forgiven(int daysLater, int streak, int lost)
    {
        // ChallengeAchieved makes the 4 a 5. Two days later one day was missed and the 5 stays;
        // three days later two were missed, so the 5 moves to DailyChallengeOldStreak and a popup
        // appears.
        Data.DailyChallengeStreak = 4;
        Daily.ChallengeAchieved();
        GoOn(daysLater);

        Assert.Equal((streak, lost), (Data.DailyChallengeStreak, Data.DailyChallengeOldStreak));
        Assert.Equal(lost > 0, PopupManager.Instance!.HasPopupTypeActive(PopupTypes.GenericMessage));
        Assert.False(Daily.HasCompletedToday());
    }

    [Fact]
    public void A_day_is_done_once()
    {
        Daily.ChallengeAchieved();
        Daily.ChallengeAchieved();
        Assert.True(Daily.HasCompletedToday());
        Assert.Equal(1, Data.DailyChallengeStreak);
        var reminder = Assert.Single(LocalNotificationController.Instance!.ScheduledNotifications, one => one.Channel == LocalNotificationChannel.DailyChallenge);
        Assert.Equal(new DateTime(2026, 12, 29, 19, 0, 0), reminder.FireTime, TimeSpan.FromSeconds(1));
    }

    [Fact]
    public void Done_after_midnight_it_leaves_the_new_day_its_own()
    {
        game.GoTo("MatchMain");
        // From 10:00 to half past midnight. In MatchMain the check leaves the old day open, so
        // this win belongs to the 28th. Back in Default the same check begins the 29th, whose own
        // win makes the streak 2.
        game.Clock.Advance(14.5 * 3600);
        Daily.CheckResetDate();
        Daily.ChallengeAchieved();
        Assert.True(Daily.HasCompletedToday());

        game.GoTo("Default");
        Daily.CheckResetDate();
        Assert.False(Daily.HasCompletedToday());
        Daily.ChallengeAchieved();
        Assert.Equal(2, Data.DailyChallengeStreak);
    }

    [Fact]
    public void A_match_carries_the_day_on_which_it_ends()
    {
        // The id holds the day after the current one, as day, month and year without leading
        // zeros. An id of another form, such as room-17, does not count as expired.
        Assert.Equal("DailyChallenge;29,12,2026", Daily.GetDailyMatchId());
        Assert.False(Daily.IsExpiredDailyChallengeId(Daily.GetDailyMatchId()));
        Assert.False(Daily.IsExpiredDailyChallengeId("room-17"));
        GoOn(3);
        Assert.Equal("DailyChallenge;1,1,2027", Daily.GetDailyMatchId());
        Assert.True(Daily.IsExpiredDailyChallengeId("DailyChallenge;29,12,2026"));
    }

    [Fact]
    public void A_clock_that_was_set_back_begins_a_new_day()
    {
        game.Clock.SetUtc(new DateTime(2026, 12, 26, 9, 0, 0, DateTimeKind.Utc));
        Daily.CheckResetDate();
        Assert.Equal(new DateTime(2026, 12, 27), Data.DailyChallengeResetDate?.Date);
    }

    [Fact]
    public void A_lost_streak_costs_more_each_time_and_never_what_the_player_lacks()
    {
        // Giving the difference brings the purse to 25. The first recovery costs 10 and leaves 15;
        // the second would cost 20, so streak and purse stay as they are.
        Purse.Gems.Give(25 - (int)Purse.Gems.Amount, "Test");
        foreach (var (streak, left) in new[] { (7, 15), (0, 15) })
        {
            Data.DailyChallengeStreak = 0;
            Data.DailyChallengeOldStreak = 7;
            Daily.RecoverStreakDecision(recover: true);
            game.Steps();
            Assert.Equal((streak, left), (Data.DailyChallengeStreak, (int)Purse.Gems.Amount));
        }

        Assert.Equal(20, Daily.GetRecoveryCost());
        // Declining gives up the old streak and brings the price back to 10.
        Daily.RecoverStreakDecision(recover: false);
        Assert.Equal((10, 0), (Daily.GetRecoveryCost(), Data.DailyChallengeOldStreak));
    }

    [Fact]
    public void A_streak_comes_back_only_once_it_is_paid_for_and_a_double_click_pays_once()
    {
        Purse.Gems.Give(50 - (int)Purse.Gems.Amount, "Test");
        game.Steps();
        Data.DailyChallengeOldStreak = 7;
        // Both calls come before any step, so the first payment is still under way at the second.
        // 50 gems become 40, not 30.
        Daily.RecoverStreakDecision(recover: true);
        Daily.RecoverStreakDecision(recover: true);
        Assert.Equal((0, 7), (Data.DailyChallengeStreak, Data.DailyChallengeOldStreak));

        game.Steps();
        Assert.Equal((7, 40), (Data.DailyChallengeStreak, (int)Purse.Gems.Amount));
    }

    [Fact]
    public void A_streak_that_was_paid_for_comes_back_after_a_kill()
    {
        Purse.Gems.Give(50 - (int)Purse.Gems.Amount, "Test");
        game.Steps();
        Data.DailyChallengeOldStreak = 7;
        // No step runs before the kill, so the restarted game has to finish the recovery from what
        // was stored.
        Daily.RecoverStreakDecision(recover: true);
        game.KillAndRestart();
        game.Wait(0.5f);

        Assert.Equal((7, 0, 40), (Data.DailyChallengeStreak, Data.DailyChallengeOldStreak, (int)Purse.Gems.Amount));
    }

    [Fact]
    public void A_game_that_stays_open_over_midnight_has_a_new_challenge()
    {
        Daily.ChallengeAchieved();
        game.Clock.Advance(86400);
        // CheckResetDate is not called here: starting the challenge must itself move on to the new
        // day.
        MatchController.getInstance().StartDailyChallenge(StartLocation.HomeScreen);

        Assert.Equal("DailyChallenge;30,12,2026", GameModel.getInstance().currentMatchReport?.RoomId);
    }

    [Fact]
    public void Tile_backs_come_after_their_day_and_only_once()
    {
        GameData.Instance.RewardTable.DailyChallengeRewards =
        [
            new() { ClaimDay = 3, Reward = new EventReward(EventCurrencies.TileBack, "Mint") },
            new() { ClaimDay = 7, Reward = new EventReward(EventCurrencies.TileBack, "Berry") },
        ];

        // days is what the streak lacks to the next ClaimDay: 3 - 3 = 0, then 7 - 4 = 3. Mint is
        // handed out once the streak is past 3. At 9 the first call uses up Berry, so the second
        // reports 1,000,000 days and no reward.
        Daily.RewardCheck(3, Data, out var days, out _, out var next);
        Assert.Equal((0, "Mint", false), (days, next?.UnlockableName, Owns("Mint")));
        Daily.RewardCheck(4, Data, out days, out _, out next);
        Assert.Equal((3, "Berry", true), (days, next?.UnlockableName, Owns("Mint")));
        Daily.RewardCheck(9, Data, out days, out var reward, out _);
        Daily.RewardCheck(9, Data, out days, out reward, out _);
        Assert.Equal((1_000_000, null), (days, reward));

        static bool Owns(string name) => Data.Unlockables.GetValueOrDefault("TileBack_" + name);
    }

    private void GoOn(int days)
    {
        // One check follows the whole jump, so the controller sees several days pass at once.
        game.Clock.Advance(days * 86400);
        Daily.CheckResetDate();
    }
}
