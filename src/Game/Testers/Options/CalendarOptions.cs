/*
 * Lets testers move the player's daily features through time by rewriting saved data: rewards,
 * timed goals, the daily challenge, update notes and daily tasks. The options change the data
 * through Write or WriteToDisk, while the task resets set a date and start the tasks controller
 * again. Rewards and tasks go by the server's time, the daily challenge by the local clock.
 */
namespace Game.Testers;

/// <summary>For what comes once a day.</summary>
[Page(PageAttribute.Progression)]
internal sealed class CalendarOptions : OptionGroup
{
    private static DateTime ServerTime => ServerTimeUtil.GetServerTime();

    private static StatsManager Stats => StatsManager.Instance;

    /// <summary>
    /// The next claim is set to six days ago, a day after the last one, so it is already due.
    /// </summary>
    [Category("Daily Rewards & Events")]
    public void SetDailyRewardDatesAWeekAgo() => Write(data =>
    {
        data.DailyRewardStreak = 0;
        data.DailyRewardLastClaimDate = new() { Date = ServerTime.AddDays(-7) };
        data.DailyRewardNextClaimDate = new() { Date = ServerTime.AddDays(-6) };
    });

    /// <summary>
    /// Each call adds another 100 XP to the list; earlier ones stay.
    /// </summary>
    public void AddXpToUnclaimedRewards() => Write(data => data.UnclaimedMatchRewards.Add(new(EventCurrencies.XP, 100)));

    public void CompleteTimedGoals() => Write(data =>
    {
        Stats.UpdateTrackedStat(data.TimedGoalSocial, 10000, data);
        Stats.UpdateTrackedStat(data.TimedGoalGameplay, 10000, data);
    });

    /// <summary>
    /// 25 hours is just over a day: at noon on Wednesday, the last completion moves to 11:00 on
    /// Tuesday.
    /// </summary>
    [Category("Misc")]
    public void UnlockDailyChallenge() => WriteToDisk(_ => ReopenDailyChallenge(hoursAgo: 25));

    public void BreakDailyChallengeStreak() => WriteToDisk(data =>
    {
        // 49 hours is just over two days, so a whole calendar day lies between the last completion
        // and now.
        ReopenDailyChallenge(hoursAgo: 49);
        (data.DailyChallengeStreak, data.DailyChallengeOldStreak) = (0, 1);
    });

    [Category("Update Notes")]
    public void ClearUpdateNotesSeen() => Write(data => data.UpdateNotesSeen = []);

    /// <summary>
    /// The 3 at the end goes straight into the backing field without running the setter, so the
    /// player's tokens are not touched until a number is set.
    /// </summary>
    [Category("Daily Tasks"), NumberRange(0, 10)]
    public int TaskTokens
    {
        get;
        set
        {
            field = Data.DailyTasksUserstate.TaskTokensCollected = value;
            WriteToDisk();
        }
    } = 3;

    /// <summary>
    /// Takes the first task in the list that is neither complete nor claimable.
    /// </summary>
    public void CompleteRandomTask()
    {
        var open = Data.DailyTasksUserstate.ActiveTaskStats
            .Find(task => !Stats.IsStatComplete(task, Data) && !Stats.IsStatClaimable(task, Data));
        // The pattern needs at least one level and picks the last. With thresholds of 5, 10 and 20
        // the stat is updated by 20, enough for the highest level; without info or levels nothing
        // happens.
        if (GameData.Instance.TrackedStatsTable.GetTrackedStatInfo(open) is { Levels: [.., var last] })
        {
            Stats.UpdateTrackedStat(open!, last.Threshold, Data);
        }
    }

    public void ResetIn2Minutes() => ResetTasksAt(ServerTime.AddMinutes(2));

    public void ResetIn20Minutes() => ResetTasksAt(ServerTime.AddMinutes(20));

    internal static void ResetTasksAt(DateTime time)
    {
        // The date has to be set before the controller is initialised again, so that it starts
        // from the new one.
        Data.DailyTasksUserstate.ResetDateTime = time;
        DailyTasksController.Instance?.Initialise();
    }

    /// <summary>
    /// Makes the daily challenge playable as if it had last been completed the given number of
    /// hours ago. It changes the data only; the callers run it inside WriteToDisk.
    /// </summary>
    private static void ReopenDailyChallenge(int hoursAgo)
    {
        var (daily, reports) = (DailyChallengeController.GetInstance(), GameModel.getInstance().activeMatchReports);
        // Drops the reports of today's challenge and of expired ones. The ids are copied to a list
        // first, because the loop removes entries from the collection they come from.
        foreach (var id in reports.Keys.Where(id => id == daily.GetDailyMatchId() || daily.IsExpiredDailyChallengeId(id)).ToList())
        {
            reports.Remove(id);
        }

        // Read once, so that both dates are counted from the same moment.
        var now = Clock.Current.LocalNow;
        Data.DailyChallengeLastCompletedDate = new() { Date = now.AddHours(-hoursAgo) };
        Data.DailyChallengeResetDate = new() { Date = now };
        Data.DailyChallengeEditCounter++;
    }
}
