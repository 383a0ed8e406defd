/*
 * Checks tracked stats, which serve achievements and timed goals, as well as rivalry badges and
 * the statistics exchanged with the service. Tests change the private document or call
 * StatsManager, then look at TrackedStatsUserstates or at what can be claimed. Time moves only by
 * hand, through game.Table.Skip, which lets goals expire and weeks pass. Statistics sent to the
 * service need a few steps to arrive, and answers come through callbacks that need further steps.
 */
using System.Globalization;
using BrastelApi;
using Engine;
using Game.Rewards;
using Global;
using static TrackedStatType;

namespace Game.Tests.Statistics;

public sealed class StatisticsTests : IDisposable
{
    private const string Matches = "achievement_matchesplayed";

    /// <summary>
    /// Starts at level 5. Tests about features that aren't open yet lower CurrentLevel themselves.
    /// </summary>
    private readonly TestGame game = new(prepared: new() { Level = 5 });

    private static StatsManager Stats => StatsManager.Instance;

    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Levels_are_claimed_one_by_one_until_the_achievement_is_complete()
    {
        // Other stats may be claimable from the start, so later counts are compared with this
        // number and not with zero.
        var others = Stats.GetClaimableTrackedStatAmount();
        Stats.UpdateTrackedStat(Matches, -5, Data);
        Stats.UpdateTrackedStat(Matches, 4, Data);
        Assert.False(Stats.IsStatClaimable(Matches, Data));

        // Added to an earlier 4, this exceeds the range of int. A plain sum would wrap to a
        // negative value and leave nothing to claim.
        Stats.UpdateTrackedStat(Matches, int.MaxValue, Data);
        // A stat counts once here, however many of its levels are waiting.
        Assert.Equal(others + 1, Stats.GetClaimableTrackedStatAmount());
        var claims = 0;
        // Each claim moves on by one level, so the number of rounds must equal the number of
        // levels in the table.
        for (; Stats.IsStatClaimable(Matches, Data); claims++)
        {
            Stats.IncrementLastLevelClaimed(Matches, Data);
        }

        Assert.Equal(Stats.GetTrackedStatInfo(Matches)!.Levels.Length, claims);
        Assert.True(Stats.IsStatComplete(Matches, Data));
        Assert.Equal(others, Stats.GetClaimableTrackedStatAmount());
    }

    /// <summary>A prize's name lies in documents and at the service, and the Arabian calendar ends before an achievement does.</summary>
    [Fact]
    public void An_achievement_pays_under_the_same_name_whatever_the_machines_calendar()
    {
        // Set before the restart, so that the game starts under this culture too.
        CultureInfo.CurrentCulture = new("ar-SA");
        game.KillAndRestart();
        Data.FirstLaunchDate = new(2026, 5, 1, 9, 30, 0);
        Stats.SetTrackedStat(Matches, 1000, Data);
        var card = Templates.Make(GoalLook.Achievement, game.Stage.Scenes.Root)!.Get<TrackedStatRewardController>()!;
        card.InitialiseTrackedStat(Matches);
        card.ClaimReward();
        // Both dates must be written independently of the culture. The prize is found again by
        // this id, so another spelling would make it a different prize.
        Assert.Equal($"goal {Matches} 0 9999-12-31 since 2026-05-01 09:30:00 Gem 0", Data.Owed.Single().Id);
    }

    [Fact]
    public void Goals_last_until_midnight_never_come_twice_running_and_need_nobody_whom_the_player_cannot_meet()
    {
        // Below the unlock level the player can't be matched with others, so the social goal has
        // to be one that can be reached alone.
        Data.CurrentLevel = MatchController.GetUnlockLevel() - 1;
        var goal = Stats.GetCurrentTimedGoal(TimedGoalSocial)!;
        Stats.MigrateAndValidate(forceValidation: true);
        // Validating again on the same day must not swap the goal, even when forced.
        Assert.Equal(goal, Stats.GetCurrentTimedGoal(TimedGoalSocial));

        // The loop's last part stores the goal just drawn, so each day is compared with the day
        // before it, not with the first.
        for (var day = 0; day < 10; day++, goal = Data.TimedGoalSocial)
        {
            // A day and about 86 seconds. Starting at noon, ten rounds drift by less than a
            // quarter of an hour, so each crosses exactly one midnight.
            game.Table.Skip(TimeSpan.FromDays(1.001));
            Stats.MigrateAndValidate(forceValidation: true);
            Assert.NotEqual(goal, Data.TimedGoalSocial);
            Assert.Matches("instant|jfy", Data.TimedGoalSocial);
            Assert.Equal(game.Clock.UtcNow.Date.AddDays(1), Data.TrackedStatsUserstates[Data.TimedGoalSocial].ResetDate);
        }
    }

    [Fact]
    public void Friends_who_were_made_before_achievements_open_count_from_then_on()
    {
        Data.CurrentLevel = StatsManager.GetUnlockLevel() - 1;
        Data.UniqueFriendsMade.Add("Kim#0001");
        Stats.CatchUp();
        // The friend is on record, but catching up below the unlock level must not count towards
        // the achievement yet.
        Assert.False(Stats.IsStatClaimable("achievement_makefriends", Data));

        FeatureUnlocks.OpenUpTo(++Data.CurrentLevel);
        // Opening the same level a second time must not count Kim again; the value stays 1.
        FeatureUnlocks.OpenUpTo(Data.CurrentLevel);
        Assert.Equal(1, Data.TrackedStatsUserstates["achievement_makefriends"].CurrentValue);
    }

    [Fact]
    public void The_older_form_is_taken_over_and_what_the_table_lacks_is_dropped()
    {
        Data.TrackedStatsUserstates.Clear();
        // "lastLevelUpgrade" becomes LastLevelClaimed, and the reset year has no effect on the
        // result.
        Data.TrackedStats[Matches] = new() { ["currentValue"] = 30, ["currentLevel"] = 1, ["lastLevelUpgrade"] = 0, ["resetYear"] = 2023 };
        Data.TrackedStats["gone"] = [];
        Data.Unlockables["TileBack_Mint"] = true;
        Stats.MigrateAndValidate(forceValidation: true);

        Assert.Equivalent(new TrackedStatUserstate { CurrentValue = 30, CurrentLevel = 1, LastLevelClaimed = 0 }, Data.TrackedStatsUserstates[Matches]);
        // The keys must match the table exactly: "gone" is dropped, and stats without an older
        // entry are added.
        Assert.Equal(Stats.TrackedStatsTable.TrackedStats.Keys.Order(), Data.TrackedStatsUserstates.Keys.Order());
        // This value has no older entry to come from; it is counted from the one unlocked tile
        // back.
        Assert.Equal(1, Data.TrackedStatsUserstates["achievement_collectedtilebacks"].CurrentValue);
    }

    [Fact]
    public void Every_goal_has_its_text_and_its_picture()
    {
        foreach (var (name, info) in Stats.TrackedStatsTable.TrackedStats)
        {
            // A description equal to the raw one would mean that no text was found. In the same
            // way, the icon for null and the placeholder picture stand for a missing picture.
            Assert.NotEqual(info.Description, info.GetTranslatedDescription(99));
            Assert.NotEqual(Stats.GetStatIcon(null), Stats.GetStatIcon(name));
            Assert.NotSame(Engine.PictureFile.Placeholder, Engine.PictureFile.Of(Stats.GetStatIcon(name)));
        }
    }

    /// <summary>
    /// With thresholds 5, 15 and 30, 5 wins already reach level 1 and aim at 15. At 30 no threshold
    /// is left, so the last one stays and the badge is maxed.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 5, false)]
    [InlineData(5, 1, 15, false)]
    [InlineData(29, 2, 30, false)]
    [InlineData(30, 3, 30, true)]
    public void A_badge_names_its_next_threshold(int wins, int level, int threshold, bool isMaxed)
    {
        var badges = new RivalryBadges();
        badges.Import(new() { WintleBadgeThresholds = [5, 15, 30] });
        var badge = badges.GetCurrentRivalryBadgeInfo(RivalryBadgeType.Wintle, wins);

        Assert.Equal((level, threshold, isMaxed), (badge.CurrentLevel, badge.CurrentThreshold, badge.BadgeMaxed));
    }

    [Fact]
    public void Both_sides_of_a_rivalry_come_back_from_the_service_the_newest_week_first()
    {
        // Must be read before Kim joins, because joining makes hers the current game and MyUserId
        // then gives her id.
        var me = MatchController.getInstance().MyUserId;
        game.Table.Join("Kim");
        var kim = MatchController.getInstance().MyUserId;
        // Sent from Kim's game with the first player as rival, so these 2 wins are "theirs" in the
        // bundle below.
        Stats.Send<WinMigrationRivalStatTransaction>(stats => stats.Wins += StatisticEntry.Create(2), me);
        // Steps ends by entering game.Player, so from here on Stats belongs to the first player
        // again, and the next sends are made in that player's name.
        game.Steps(3);
        game.Table.Skip(TimeSpan.FromDays(7));
        Stats.Send<MatchEndRivalStatTransaction>(stats => stats.Wins += StatisticEntry.Create(1), kim);
        Stats.Send<MatchEndStatTransaction>(stats => stats.TotalWins += StatisticEntry.Create(1));
        game.Steps(3);

        (RivalStatsBundle? rivals, RegularStatsBundle? own) = (null, null);
        Stats.GetRivalStatsBundle(me, kim, StatisticAggregationPeriod.Weekly, bundle => rivals = bundle);
        Stats.GetRegularStatsBundle(me, StatisticAggregationPeriod.Daily, bundle => own = bundle);
        game.Steps(3);

        // Kim's wins were sent a week earlier and so stand in second place, while the win sent
        // after the skip stands first.
        Assert.Equal([1, 0, 0, 0], rivals!.YourRivalStatsOverTime.Select(week => week.Wins.Value));
        Assert.Equal([0, 2, 0, 0], rivals.TheirRivalStatsOverTime.Select(week => week.Wins.Value));
        Assert.Equal([1, 0, 0], own!.RegularStatsOverTime.Select(day => day.TotalWins.Value));
    }
}
