namespace Global;

/// <summary>The settings document "ProgressionRoadSettings".</summary>
public sealed class ProgressionRoadSettings
{
    public bool ProgressionRoadEnabled { get; set; }
}

/// <summary>The settings document "NewProgressionSettings": what new players get and are told.</summary>
public sealed class ProgressionSettings
{
    public int NewUserTicketsPreEvent { get; set; } = 1;

    public int NewUserTicketsPostEvent { get; set; } = 2;

    public int NewUserGems { get; set; } = 10;

    public int NewUserTickets { get; set; } = 3;

    public int NewUserCoins { get; set; } = 70;

    public bool SkipGameTutorialSequence { get; set; }

    public bool AllowSkipTutorial { get; set; }

    public bool EnableHandyHints { get; set; } = true;

    public List<HandyHintSettings> HandyHintSettingsList { get; set; } = [];

    internal ProgressionSettings Checked()
    {
        TableCheck.Require(
            HandyHintSettingsList?.TrueForAll(
                hint => hint is { HintName: not null, Tiers: [_, ..], CompletionDependencies: not null }) == true,
            "A hint is incomplete.");
        return this;
    }
}

/// <summary>When a hint comes: tier by tier, as soon as its counter reaches the tier's number.</summary>
public sealed class HandyHintSettings
{
    public string HintName { get; set; } = "Hint";

    public bool Enabled { get; set; } = true;

    /// <summary>For those who edit the table.</summary>
    public string TierDescription { get; set; } = "This is what the tier numbers mean.";

    public int[] Tiers { get; set; } = [0];

    public bool LoopLastTier { get; set; }

    public bool AllowDisplayOnPopups { get; set; }

    public List<string> CompletionDependencies { get; set; } = [];
}
