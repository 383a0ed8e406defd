namespace Global;

/// <summary>The settings document "DailyTasksSettings": the same tasks each day, and what they give.</summary>
public sealed class DailyTasksSettings
{
    public bool Enabled { get; set; }

    public string PopupTitleKey { get; set; } = "daily_tasks_popup_title";

    /// <summary>So many tokens earn the day's reward.</summary>
    public int RewardTokensThreshold { get; set; } = 5;

    public EventReward? DailyReward { get; set; }

    public List<TaskRewards> TasksAndRewards { get; set => field = value?.FindAll(task => task?.TaskStatName != null) ?? []; } = [];

    public sealed class TaskRewards
    {
        /// <summary>The tracked statistic that is the task.</summary>
        public string TaskStatName { get; set; } = "";

        public int TokenRewardAmount { get; set; } = 1;

        public List<EventReward> Rewards { get; set => field = value?.FindAll(reward => reward != null) ?? []; } = [];
    }
}
