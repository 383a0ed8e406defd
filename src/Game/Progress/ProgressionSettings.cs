namespace Global;

/// <summary>The settings document "ProgressionRoadSettings".</summary>
public sealed class ProgressionRoadSettings
{
    public bool ProgressionRoadEnabled { get; set; }
}

/// <summary>One level of the plain table.</summary>
public sealed class ProgressionLevel
{
    public int ExpToNextLevel { get; set; }

    public List<EventReward> Rewards { get; set; } = [];
}

/// <summary>The settings document "NewProgressionSettings": what new players get and are told.</summary>
[Awaits(Feature.Progress, "NewUserGems is never read")]
public sealed class ProgressionSettings
{
    public int NewUserGems { get; set; } = 10;

    public int NewUserTickets { get; set; } = 3;

    public int NewUserCoins { get; set; } = 70;

    public bool EnableHandyHints { get; set; } = true;

    public List<HandyHintSettings> HandyHintSettingsList { get; set; } = [];
}

/// <summary>When a hint comes: tier by tier, as soon as its counter reaches the tier's number.</summary>
public sealed class HandyHintSettings
{
    public string HintName { get; set; } = "Hint";

    public bool Enabled { get; set; } = true;

    public int[] Tiers { get; set; } = [0];

    public bool LoopLastTier { get; set; }

    public bool AllowDisplayOnPopups { get; set; }

    public List<string> CompletionDependencies { get; set; } = [];
}
