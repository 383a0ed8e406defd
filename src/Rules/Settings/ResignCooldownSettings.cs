namespace Global;

/// <summary>The settings document "ResignCooldownSettings".</summary>
public sealed class ResignCooldownSettings
{
    /// <summary>Too many resignations close the random match for a while.</summary>
    public bool FeatureEnabled { get; set; }

    /// <summary>The limit; below 1 there is none.</summary>
    public int TrackedResignationsPerPeriod { get; set; } = 5;

    public int PeriodLengthHours { get; set; } = 24;
}
