using BrastelApi.Singleton;

/// <summary>The tasks of the day: each gives its reward and tokens, enough tokens give the day's. All ends at midnight UTC.</summary>
public sealed class DailyTasksController : Singleton<DailyTasksController>
{
    /// <summary>A machine may sleep, so the countdown never trusts itself for longer.</summary>
    private const int LongestWait = 60;

    /// <summary>The countdown ends a moment before midnight, which must not begin a day of two seconds.</summary>
    private static readonly TimeSpan Earliest = TimeSpan.FromSeconds(3);

    private Routine? timer;

    public event Action? OnTokensAwarded;

    public event Action? OnDailyRewardClaimed;

    /// <summary>A new day has begun while the game runs.</summary>
    public event Action? OnTasksReset;

    public static DailyTasksSettings Settings => GameModel.getInstance().DailyTasksSettings;

    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    private static DailyTasksUserstate Today => Data.DailyTasksUserstate;

    /// <summary>The same on all of the player's machines.</summary>
    private static string Day => $"until {Today.ResetDateTime:yyyy-MM-dd}";

    private static bool IsDayOver =>
        !ServerTimeUtil.GetServerTime().IsBefore(Today.ResetDateTime, TimeSpan.FromDays(1) + Earliest);

    private static bool AwaitsService =>
        ConnectionManager.HasConnection && !(GameData.Instance.DataImported && UserStateUtil.AreUserStatesMergedAndValidated);

    internal static void Join(GameEvents game)
    {
        game.SettingsChanged += () => Instance?.Initialise();
        game.DocumentsMerged += () => Instance?.Initialise();
        game.ArrivedHome += () => Instance?.Initialise();
    }

    /// <summary>Begins a new day if the stored one is over. While the service can be asked, it waits for its word.</summary>
    public void Initialise()
    {
        if (AwaitsService)
        {
            return;
        }

        if (IsDayOver || Today.ActiveTaskStats.Count == 0)
        {
            ResetDailyTasks();
        }

        RestartTimer();
    }

    public void ResetDailyTasks()
    {
        if (!Settings.Enabled)
        {
            return;
        }

        Log.Info($"[{nameof(DailyTasksController)}]: Daily tasks expired, resetting");
        UserStateUtil.InOneWrite(() =>
        {
            var (day, stats) = ((ServerTimeUtil.GetServerTime() + Earliest).Date, StatsManager.Instance);
            Data.DailyTasksUserstate = new()
            {
                ResetDateTime = day.AddDays(1),
                ActiveTaskStats = [.. Settings.TasksAndRewards.Select(task => task.TaskStatName).Where(name => !stats.IsOutOfReach(name))],
            };
            Today.ActiveTaskStats.ForEach(name => stats.ResetStat(name, Data));
            stats.TrackLoginStat();
            UserStateUtil.WriteDataToDiskAndServer(Data);
        });
        OnTasksReset.Raise("[DailyTasksController] new day");
    }

    public void RestartTimer()
    {
        timer?.Stop();
        timer = Run(TimerRoutine());
    }

    /// <summary>Today's tasks in their order, without those that the settings or the statistics no longer know.</summary>
    public List<DailyTasksSettings.TaskRewards> GetActiveTasks() =>
    [
        .. Today.ActiveTaskStats.Where(name => GameData.Instance.TrackedStatsTable.HasTrackedStatInfo(name, out _))
            .Select(name => Settings.TasksAndRewards.Find(task => task.TaskStatName == name))
            .OfType<DailyTasksSettings.TaskRewards>(),
    ];

    public int GetClaimableTasksCount() => GetActiveTasks().Count(task => StatsManager.Instance.IsStatClaimable(task.TaskStatName, Data));

    public bool AreTokensAtMax() => Today.TaskTokensCollected >= Settings.RewardTokensThreshold;

    public void IncrementCollectedTokens(int modifier)
    {
        Today.TaskTokensCollected += modifier;
        UserStateUtil.WriteDataToDisk(Data);
        UserStateUtil.OnceWritten(() => OnTokensAwarded.Raise("[DailyTasksController] tokens"));
    }

    public void MarkDailyRewardClaimed()
    {
        Today.DailyRewardClaimed = true;
        UserStateUtil.WriteDataToDisk(Data);
        UserStateUtil.OnceWritten(() => OnDailyRewardClaimed.Raise("[DailyTasksController] the day's reward"));
    }

    /// <summary>Gives a task's rewards and tokens at once, so that a screen only has to show it. False when it isn't due.</summary>
    public bool ClaimTask(DailyTasksSettings.TaskRewards task)
    {
        var stats = StatsManager.Instance;
        if (!Today.ActiveTaskStats.Contains(task.TaskStatName) || !stats.IsStatClaimable(task.TaskStatName, Data))
        {
            return false;
        }

        var wonWith = $"task {task.TaskStatName} {Data.TrackedStatsUserstates[task.TaskStatName].CurrentLevel} {Day}";
        UserStateUtil.InOneWrite(() =>
        {
            stats.IncrementLastLevelClaimed(task.TaskStatName, Data);
            RewardManager.Instance.AwardVarious(
                MoneyGift.Name(task.Rewards, wonWith), "DailyTasks", AnalyticsInterface.GetNewLinkID(), Data, triggerUiUpdate: false);
            IncrementCollectedTokens(task.TokenRewardAmount);
        });
        AnalyticsInterface.Instance.OnDailyTasksTaskClaimed(task);
        return true;
    }

    /// <summary>Gives the day's reward. False when tokens are missing or it was given already.</summary>
    public bool ClaimDailyReward()
    {
        if (Today.DailyRewardClaimed || !AreTokensAtMax() || Settings.DailyReward is not { } setting)
        {
            return false;
        }

        var reward = MoneyGift.Name([setting], $"tasks {Day}").Single();

        AnalyticsInterface.Instance.OnDailyTasksDailyRewardClaimed(reward);
        UserStateUtil.InOneWrite(() =>
        {
            var (rewards, linkID) = (RewardManager.Instance, AnalyticsInterface.GetNewLinkID());
            if (RewardUtil.IsRewardTopBarCurrency(reward.Currency))
            {
                rewards.AwardCurrencyBarRewards(Data, [reward]);
            }
            else if (reward.Currency == EventCurrencies.TileBack)
            {
                rewards.AwardSingleTileback(reward, "Daily Tasks", linkID, showPopup: true);
            }
            else
            {
                rewards.AwardVarious([reward], "Daily Tasks", linkID, Data);
            }

            MarkDailyRewardClaimed();
        });
        return true;
    }

    protected override void Paused(bool paused)
    {
        if (!paused && timer != null)
        {
            RestartTimer();
        }
    }

    private IEnumerable<Wait?> TimerRoutine()
    {
        while (Settings.Enabled && !AwaitsService)
        {
            var seconds = Math.Floor((Today.ResetDateTime - ServerTimeUtil.GetServerTime()).TotalSeconds) - 1;
            if (seconds > 0 && !IsDayOver)
            {
                yield return Wait.RealSeconds((float)Math.Min(seconds, LongestWait));
            }
            else
            {
                ResetDailyTasks();
                yield return null;
            }
        }
    }
}
