/// <summary>What comes anew each day.</summary>
internal sealed partial class PlayedApart
{
    /// <summary>
    /// Decides whether the two days' tasks can be added up or the later day replaces the other.
    /// </summary>
    private readonly bool isSameDay = ours.DailyTasksUserstate.ResetDateTime == theirs.DailyTasksUserstate.ResetDateTime;

    private void AddDay(QvPrivateUserStateData whole)
    {
        TakeGift(whole);
        TakeChallenge(whole);
        AddTasks(whole.DailyTasksUserstate);
        AddChest(whole);
    }

    /// <summary>A machine that has slept for days wakes with a lost streak, and with a gift that may have been taken.</summary>
    private void TakeGift(QvPrivateUserStateData whole)
    {
        // The later claim day wins, then the longer streak; on a tie it is the service's copy. All
        // four members come from one copy, so that dates and streak fit together.
        var latest = Later(data => (data.DailyRewardNextClaimDate?.Date, data.DailyRewardStreak));
        (whole.DailyRewardLastClaimDate, whole.DailyRewardNextClaimDate) = (latest.DailyRewardLastClaimDate, latest.DailyRewardNextClaimDate);
        (whole.DailyRewardStreak, whole.DailyRewardDoubled) = (latest.DailyRewardStreak, latest.DailyRewardDoubled);
        // With the same next claim day both stand at the same gift. One that waits only here was
        // paid there or given there under another id, so it goes, lest the day pay twice.
        if (ours.DailyRewardNextClaimDate?.Date == theirs.DailyRewardNextClaimDate?.Date)
        {
            whole.WaitingPrizes.RemoveAll(prize => prize.Kind == PrizeKind.DailyReward && !theirs.WaitingPrizes.Exists(other => other.Id == prize.Id));
        }
    }

    private void TakeChallenge(QvPrivateUserStateData whole)
    {
        // Compared in this order: the day last completed, the reset day, the streak. A missing
        // date ranks lowest.
        var latest = Later(data =>
            (data.DailyChallengeLastCompletedDate?.Date, data.DailyChallengeResetDate?.Date, data.DailyChallengeStreak));
        whole.DailyChallengeLastCompletedDate = latest.DailyChallengeLastCompletedDate;
        (whole.DailyChallengeStreak, whole.DailyChallengeOldStreak) = (latest.DailyChallengeStreak, latest.DailyChallengeOldStreak);
    }

    private void AddTasks(DailyTasksUserstate whole)
    {
        var (mine, others) = (ours.DailyTasksUserstate, theirs.DailyTasksUserstate);
        // On the same day this is the service's copy, which is why our own claim is asked for
        // separately below.
        var today = Later(data => data.DailyTasksUserstate.ResetDateTime).DailyTasksUserstate;
        (whole.ResetDateTime, whole.ActiveTaskStats) = (today.ResetDateTime, today.ActiveTaskStats);
        whole.DailyRewardClaimed = today.DailyRewardClaimed || (isSameDay && mine.DailyRewardClaimed);
        // Tokens for a task claimed on both machines are in both counts but were earned once. Say
        // a task gives 10, and both went from 0 to 10 by claiming it: 10 + 10 - 0 counts 20, and
        // TokensOfBoth takes 10 off again.
        whole.TaskTokensCollected = SumSince(data => data.DailyTasksUserstate.ResetDateTime, data => data.DailyTasksUserstate.TaskTokensCollected)
            - (isSameDay ? TokensOfBoth() : 0);

        // Only levels claimed on both since the last common copy count: with -1 before and 0 on
        // both, min(0, 0) - (-1) is one level's reward.
        int TokensOfBoth() => DailyTasksController.Settings.TasksAndRewards.Where(task => others.ActiveTaskStats.Contains(task.TaskStatName))
            .Sum(task => task.TokenRewardAmount * (Math.Min(Claimed(task, ours), Claimed(task, theirs)) - Claimed(task, before)));

        // -1 stands for nothing claimed. It also serves for a copy of another day, whose claims
        // say nothing about today.
        int Claimed(DailyTasksSettings.TaskRewards task, QvPrivateUserStateData data) =>
            data.DailyTasksUserstate.ResetDateTime != mine.ResetDateTime ? -1
            : data.TrackedStatsUserstates.GetValueOrDefault(task.TaskStatName)?.LastLevelClaimed ?? -1;
    }

    /// <summary>The chest that is further up the day's ladder; after the last one the level is -1.</summary>
    private void AddChest(QvPrivateUserStateData whole)
    {
        var further = Later(Place);
        (whole.PvPChestResetDate, whole.PvPChestLevel) = (further.PvPChestResetDate, further.PvPChestLevel);
        // Progress is added up only if both stand at the same chest of the same day. From 2 in the
        // common copy, 3 and 4 make 5; otherwise the value of the further chest is taken alone.
        whole.PvPChestValue = SumSince(Place, data => data.PvPChestValue);

        // As uint, -1 becomes the largest number, so a finished ladder ranks above every chest on
        // it.
        static (DateTime?, uint) Place(QvPrivateUserStateData data) => (data.PvPChestResetDate?.Date, (uint)data.PvPChestLevel);
    }
}
