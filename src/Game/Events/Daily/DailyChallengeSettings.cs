/// <summary>The settings document "DailyChallengeSettings".</summary>
public sealed class DailyChallengeSettings
{
    public bool ReminderEnabled { get; set; }

    /// <summary>By the clock on the wall.</summary>
    public int ScheduleToShowHour { get; set; } = 19;

    /// <summary>In gems, for the first streak bought back.</summary>
    public int BaseRecoveryCost { get; set; } = 10;

    public int MaxRecoveryCost { get; set; } = 50;

    /// <summary>For players without the progression road.</summary>
    public int UnlockLevel { get; set; } = 3;

    public string DailyChallengeUnlockKey { get; set; } = "UnlockDailyChallenge";
}
