/// <summary>A goal of which the last part is reached before the player's eyes.</summary>
public sealed class DailyTasksCompletedNotification : SceneComponent
{
    /// <summary>
    /// Initialise sets all five fields, and the two Trigger methods and IsClaimed read them, so it
    /// has to run first.
    /// </summary>
    private float start;
    private float target;
    /// <summary>
    /// The divisor of both bar fractions. It stays 1 for a stat without levels, and Initialise
    /// never sets it below 1, so no division by zero can occur.
    /// </summary>
    private float threshold = 1;
    private string name = "";
    private int level;

    public required Picture Icon { get; init; }

    public required Text Description { get; init; }

    public required Bar Progress { get; init; }

    /// <summary>Springs up when the goal is reached.</summary>
    public required SceneObject Completed { get; init; }

    /// <summary>The player has had its reward before it could be told.</summary>
    public bool IsClaimed => LevelOf(name) > level;

    public void Initialise(string statName, float fromValue, float toValue)
    {
        var stats = StatsManager.Instance;
        (name, level) = (statName, LevelOf(statName));
        if (stats.GetTrackedStatInfo(statName) is { Levels.Length: > 0 } info)
        {
            Description.Content = info.GetTranslatedDescription(level);
            // A level beyond MaxLevel uses the threshold at MaxLevel, and a negative one the
            // first, so a finished stat still has a goal to show.
            threshold = Math.Max(1, info.Levels[Math.Clamp(level, 0, info.MaxLevel)].Threshold);
        }

        (start, target) = (fromValue, Math.Min(toValue, threshold));
        Icon.Name = stats.GetStatIcon(statName);
        Progress.Jump(fromValue / threshold);
        Progress.Label = $"{Texts.Number(fromValue)} / {Texts.Number(threshold)}";
        Completed.Active = false;
    }

    public void TriggerProgressBarAnim()
    {
        // The target was capped at the threshold, so a stat that goes from 15 to 26 with a
        // threshold of 20 fills from 0.75 to 1 and counts up to "20 / 20".
        Progress.Value = target / threshold;
        Object.Count(start, target, Motion.Fill, value => Progress.Label = $"{Texts.Number(value)} / {Texts.Number(threshold)}")
            .Then(() => Progress.Text.Key = "daily_tasks_notification_completed_title");
    }

    public void TriggerTransitionToCompletedAnim()
    {
        Completed.Active = true;
        AudioManager.instance?.PlaySound("DailyTasks_ClaimedPop");
    }

    /// <summary>
    /// A stat without a user state counts as level 0.
    /// </summary>
    private static int LevelOf(string statName) =>
        StatsManager.Instance.GetTrackedStatUserstate(statName, UserStateUtil.Data)?.CurrentLevel ?? 0;
}
