/// <summary>A goal of which the last part is reached before the player's eyes.</summary>
public sealed class DailyTasksCompletedNotification : SceneComponent
{
    private float start;
    private float target;
    private float threshold = 1;

    public required Picture Icon { get; init; }

    public required Text Description { get; init; }

    public required Bar Progress { get; init; }

    /// <summary>Springs up when the goal is reached.</summary>
    public required SceneObject Completed { get; init; }

    public void Initialise(string statName, float fromValue, float toValue)
    {
        var stats = StatsManager.Instance;
        var level = stats.GetTrackedStatUserstate(statName, UserStateUtil.Data)?.CurrentLevel ?? 0;
        if (stats.GetTrackedStatInfo(statName) is { Levels.Length: > 0 } info)
        {
            Description.Content = info.GetTranslatedDescription(level);
            threshold = Math.Max(1, info.Levels[Math.Clamp(level, 0, info.MaxLevel)].Threshold);
        }

        (start, target) = (fromValue, Math.Min(toValue, threshold));
        Icon.Name = stats.GetStatIcon(statName);
        Progress.Jump(fromValue / threshold);
        Progress.Label = $"{fromValue:G} / {threshold:G}";
        Completed.Active = false;
    }

    public void TriggerProgressBarAnim()
    {
        Progress.Value = target / threshold;
        Object.Count(start, target, Motion.Fill, value => Progress.Label = $"{MathF.Round(value):G} / {threshold:G}")
            .Then(() => Progress.Text.Key = "daily_tasks_notification_completed_title");
    }

    public void TriggerTransitionToCompletedAnim()
    {
        Completed.Active = true;
        AudioManager.instance?.PlaySound("DailyTasks_ClaimedPop");
    }
}
