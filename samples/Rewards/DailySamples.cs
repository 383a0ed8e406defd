/*
 * Shows daily tasks, the daily reward, the rewards tab, seasonal gifts and the tile popups. Gifts
 * go through Redeem, which makes a bundle redeemable again and redeems it; daily rewards go
 * through Offer, which sets the streak and queues the matching prize. The task and tab samples
 * write statistics or tokens first and open the page afterwards, so that it shows the new values.
 */
using static Global.EventCurrencies;

namespace Game.Rewards;

internal static class DailySamples
{
    [Sample("DailyTasks", Scene = SceneNames.Home, Level = 5)]
    public static void Tasks(Player robin)
    {
        // Progress and tokens are added before the toast is tapped, since the tap leads to the
        // page that shows them.
        StatsManager.Instance.UpdateTrackedStat("gameplay_pointsscored", 120, UserStateUtil.Data);
        DailyTasksController.Instance!.IncrementCollectedTokens(3);
        robin.Tap(nameof(DailyTasksToastController));
    }

    [Sample("DailyTasksFull", Scene = SceneNames.Home, Level = 5, Ready = 3)]
    public static void TasksFull(Player robin)
    {
        // One token more than in Tasks, and here the reward is claimed as well.
        DailyTasksController.Instance!.IncrementCollectedTokens(4);
        robin.Tap(nameof(DailyTasksToastController));
        robin.Tap("Tasks/Claim");
        // Leaves three seconds for the claim to play out before the page is scrolled down.
        robin.Wait(3);
        robin.Scroll(2000);
    }

    [Sample("DailyReward", Ready = 1.5f)]
    public static void Reward() => Offer(streak: 2);

    [Sample("DailyRewardDoubled", Ready = 2)]
    public static void Doubled()
    {
        Offer(streak: 7);
        // Offer must have brought the popup up by now, because a missing one makes this line
        // throw. Passing finishedVideo as true takes the path after a watched video without
        // playing one.
        Find.First<DailyRewardPopup>()!.DoubleDailyReward(finishedVideo: true);
    }

    [Sample("RewardsTab", Scene = SceneNames.Home, Level = 5, Ready = 1.5f)]
    public static void Tab(Player robin)
    {
        UserStateUtil.Data.DailyRewardStreak = 2;
        StatsManager.Instance.UpdateTrackedStat("achievement_collectedtilebacks", 3, UserStateUtil.Data);
        robin.Tap("RewardsTab");
    }

    [Sample("RewardsTabWithGoals", Scene = SceneNames.Home, Level = 5, Ready = 1.5f)]
    public static void TabWithGoals(Player robin)
    {
        // With daily tasks switched off before the tab opens, the goals are what it shows.
        DailyTasksController.Settings.Enabled = false;
        // The name of the statistic is read from the user state, so the progress goes to whichever
        // social goal this player currently has.
        StatsManager.Instance.UpdateTrackedStat(UserStateUtil.Data.TimedGoalSocial, 100, UserStateUtil.Data);
        robin.Tap("RewardsTab");
    }

    /// <summary>
    /// No level is given, so Robin stays at the default level 1, where the tab is still locked.
    /// </summary>
    [Sample("RewardsTabLocked", Scene = SceneNames.Home)]
    public static void TabLocked(Player robin) => robin.Tap("RewardsTab");

    [Sample("GiftWrapped")]
    public static void Wrapped() => Redeem("Spring", "seasonal_reward_spring_title", "seasonal_reward_desc", new(Gem, 20));

    [Sample("GiftWinter")]
    public static void Winter() => Redeem("XmasRetargetingBundle", "seasonal_reward_winter_title", "seasonal_reward_tile_desc", Tile("Night"));

    [Sample("GiftHalloween")]
    public static void Halloween() => Redeem("HalloweenTileBundle", "seasonal_reward_title", "seasonal_reward_tile_desc", Tile("Pumpkin"));

    [Sample("GiftPride")]
    public static void Pride() => Redeem("PrideTile2023", "seasonal_reward_title", "seasonal_reward_tile_desc", Tile("Rainbow"));

    [Sample("GiftBirthday")]
    public static void Birthday(Player robin)
    {
        Redeem("KovTenYearBundle", "seasonal_reward_kovBirthday_title", "seasonal_reward_kovBirthday_desc", Tile("BirthdayCake"));
        // Moves on from the wrapped gift to what follows it.
        robin.Tap("Continue");
    }

    [Sample("BirthdayPage")]
    public static void BirthdayPage() => PopupManager.Instance!.ShowKovBirthdaySocialMediaPopup();

    [Sample("TilesOverview")]
    public static void Overview() => PopupManager.Instance!.ShowTilesOverviewPopup();

    [Sample("TilesMigration")]
    public static void Migration(Player robin)
    {
        PopupManager.Instance!.ShowTilesMigrationIntroPopup([new(CraftingDust, 50)], UserStateUtil.Data);
        robin.Tap("Continue");
    }

    /// <summary>
    /// Makes a reward of one tile back; the name selects which.
    /// </summary>
    private static EventReward Tile(string name) => new(TileBack, 1, name);

    private static void Redeem(string id, string title, string text, EventReward reward)
    {
        // An id that is still listed would count as redeemed already, so it is removed before
        // RedeemBundle runs. Removing an id that is not there does no harm.
        UserStateUtil.Data.SeasonalBundlesRedeemed.Remove(id);
        RewardUtil.SeasonalRewardController.RedeemBundle(new() { BundleID = id, BundleTitleKey = title, BundleDescKey = text, Rewards = [reward] });
    }

    private static void Offer(int streak)
    {
        // State and prize use the same streak, so that the day shown and the reward agree:
        // Offer(7) stores 7 and looks up the reward for 7.
        UserStateUtil.Data.DailyRewardStreak = streak;
        RewardManager.Instance.Prizes.Add(
            new WaitingPrize(PrizeKind.DailyReward, "Sample", "") { Rewards = [GameData.Instance.DailyRewardTable.GetRewardForStreak(streak)] });
    }
}
