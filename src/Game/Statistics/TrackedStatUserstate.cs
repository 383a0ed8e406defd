/// <summary>How far the player is with one tracked statistic.</summary>
public sealed class TrackedStatUserstate
{
    /// <summary>Never below 0.</summary>
    public int CurrentValue { get; set; }

    /// <summary>The level that is worked on; the number of levels once all are claimed.</summary>
    public int CurrentLevel { get; set; }

    public int LastLevelClaimed { get; set; } = -1;

    /// <summary>When the day's goal ends; the largest date for statistics that go on for ever.</summary>
    public DateTime ResetDate { get; set; } = DateTime.MaxValue;

    public void ResetState() => (CurrentValue, CurrentLevel, LastLevelClaimed, ResetDate) = (0, 0, -1, DateTime.MaxValue);
}
