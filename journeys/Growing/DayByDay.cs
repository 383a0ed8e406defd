/*
 * Takes a player through one day of rewards and into the next morning. Three helpers run in a
 * fixed order: FillTaskInMatch makes a second task claimable, ClaimTasks collects both and the
 * day's reward, and ClaimAchievement lifts a statistic to its threshold and claims that too. The
 * sums are exact and build on each other, so a changed reward or an added step alters the later
 * numbers. The second day starts from the same data folder, with the clock moved on by a day.
 */
using Engine;
using Global;

namespace Journeys;

/// <summary>Two days of a player: the daily reward, tasks and their tokens, an achievement, and the next morning.</summary>
public sealed class DayByDay : Journey
{
    private const string Toast = nameof(DailyTasksToastController);

    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    private static int Wildcards => InventoryController.Instance.GetCurrencyAmount(EventCurrencies.Wildcard);

    /// <summary>
    /// Needs the toast to be on the screen, since there is no number to read without it.
    /// </summary>
    private static int Waiting => Find.First<DailyTasksToastController>()!.Alert.Number;

    public override void Play(Table table)
    {
        table.EditSetting("DailyTasksSettings", tasks =>
        {
            // Two tokens are enough for the day's reward, so the visit and one match task can
            // reach it. Paid as a wildcard, it can't be confused with the coins of the tasks.
            tasks["RewardTokensThreshold"] = 2;
            tasks["DailyReward"]!["Currency"] = (int)EventCurrencies.Wildcard;
        });
        var robin = table.Join(prepared: new Prepared { Level = 4, Tickets = 3, GetsDailyReward = true });
        robin.Tap("DailyRewardPopup/Claim");
        robin.Until("the first day's coins are in", () => !PopupManager.IsPopupOpen && Purse.Coins.Amount == 95);
        robin.Expect("coming by is a task already", Waiting == 1);

        FillTaskInMatch(robin);
        ClaimTasks(robin);
        ClaimAchievement(robin);

        table.Leave(robin);
        table.Skip(TimeSpan.FromDays(1));
        robin = table.Join(dataFolder: robin.DataFolder);
        robin.Tap("DailyRewardPopup/Double");
        robin.WatchAdvert();
        robin.Tap("DailyRewardPopup/Claim");
        // Three tickets at the start and one for the second day, doubled by the advert: 3 + 2 = 5.
        robin.Until("the second day's ticket is in, twice", () => !PopupManager.IsPopupOpen && Purse.Tickets.Amount == 5);
        robin.Tap(TutorialTerms.TAG_AREA_REWARDS_TAB);
        robin.Until("the rewards tell of both tickets", () => Find.First<RewardsView>() is { } tab && tab.DayItems[1].Card.Amount.Content == "2");
        robin.Expect("the tasks begin anew", Data.DailyTasksUserstate is { TaskTokensCollected: 0, DailyRewardClaimed: false } && Waiting == 1);
    }

    private static void FillTaskInMatch(Player robin)
    {
        var stats = StatsManager.Instance;
        // One point short of the first level, so whatever the next word scores completes the task.
        stats.SetTrackedStat("gameplay_pointsscored", stats.GetTrackedStatInfo("gameplay_pointsscored")!.Levels[0].Threshold - 1, Data);
        robin.Tap("Play");
        new WordRobot(robin).PlayRound(longest: 4);
        robin.Until("the match tells of the task", () => robin.Reads("A reward is waiting"));
        // Leaves the match after a single round; the task has to count without its end.
        robin.Stage.Scenes.Load(SceneNames.Home);
        // The toast is looked for first, because Waiting can't be read before it exists.
        robin.Until("the toast counts it", () => robin.Sees(Toast) != null && Waiting == 2);
    }

    private static void ClaimTasks(Player robin)
    {
        var wildcards = Wildcards;
        robin.Tap(Toast);
        // The list is fixed before the first tap, because claiming changes the very state by which
        // the rows are chosen.
        foreach (var row in Find.All<DailyTasksTaskItem>().Where(row => row.State == DailyTaskState.Claimable).ToList())
        {
            robin.Tap(row.ClaimButton.Object);
        }

        robin.Until("both are done at once", () => robin.Reads("Done today") && !Find.First<DailyTasksPopup>()!.IsClaiming, 4);
        robin.Expect("and lie at the end", Find.All<DailyTasksTaskItem>().TakeLast(2).All(row => row.State == DailyTaskState.Completed));
        robin.Tap("ClaimDay");
        robin.Until("the day's reward is in", () => !PopupManager.IsPopupOpen && Wildcards == wildcards + 1);
        // From 95 coins to 120, so the two tasks have paid 25 together.
        robin.Expect("both tasks have paid", Purse.Coins.Amount == 120 && Waiting == 0);
    }

    private static void ClaimAchievement(Player robin)
    {
        const string Name = "achievement_collectedtilebacks";
        var first = StatsManager.Instance.GetTrackedStatInfo(Name)!.Levels[0];
        // The purse follows the reward's own currency, so the check holds whichever one the
        // settings name.
        var purse = Purse.Of(first.Reward!.Currency)!;
        var before = purse.Amount;
        StatsManager.Instance.SetTrackedStat(Name, first.Threshold, Data);
        robin.Tap("RewardsTab");
        robin.Until("today and tomorrow are named", () => robin.Reads("Today") && robin.Reads("Tomorrow"));
        robin.Expect("the badge counts the achievement", RewardManager.Instance.TotalRewardsClaimable == 1);

        var claim = Find.All<TrackedStatRewardController>().Single(card => card.ClaimButton.Object.Active).ClaimButton;
        robin.Tap(claim.Object);
        // A second click straight after the tap: the reward must still be paid just once.
        claim.Click();
        robin.Wait(2);
        robin.Expect("it has paid once", purse.Amount == before + first.Reward.Amount && RewardManager.Instance.TotalRewardsClaimable == 0);
    }
}
