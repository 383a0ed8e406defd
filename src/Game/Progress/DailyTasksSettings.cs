namespace Global;

/// <summary>The settings document "DailyTasksSettings".</summary>
public sealed class DailyTasksSettings
{
    public bool Enabled { get; set; }

    public string PopupTitleKey { get; set; } = "daily_tasks_popup_title";

    /// <summary>The tokens that the day's reward takes.</summary>
    public int RewardTokensThreshold { get; set; } = 5;

    public EventReward? DailyReward { get; set; }

    public List<TaskRewards> TasksAndRewards { get; set => field = value ?? []; } = [];

    /// <summary>One task, and what each claim of it pays.</summary>
    public sealed class TaskRewards
    {
        /// <summary>The tracked statistic that is the task.</summary>
        public string TaskStatName { get; set; } = "";

        public int TokenRewardAmount { get; set; } = 1;

        public List<EventReward> Rewards { get; set => field = value ?? []; } = [];
    }
}
