/// <summary>The player's tasks of the day.</summary>
public sealed class DailyTasksUserstate
{
    /// <summary>In UTC.</summary>
    public DateTime ResetDateTime { get; set; }

    public int TaskTokensCollected { get; set; }

    public bool DailyRewardClaimed { get; set; }

    /// <summary>The names of the statistics that count as tasks today.</summary>
    public List<string> ActiveTaskStats { get; set; } = [];
}
