/// <summary>The statistics that have goals.</summary>
public sealed class TrackedStatsTable
{
    /// <summary>Reaching a goal in a match is shown after it.</summary>
    public bool CompletedNotificationsEnabled { get; set; }

    public Dictionary<string, TrackedStatInfo> TrackedStats { get; set; } = [];
}

public enum TrackedStatType
{
    Achievement = 0,
    TimedGoalSocial = 1,
    TimedGoalGameplay = 2,
}

public sealed class TrackedStatInfo
{
    public bool Usable { get; set; }

    /// <summary>The term of a text that may name the goal as {0}.</summary>
    public string Description { get; set; } = "";

    public TrackedStatType Type { get; set; }

    public string OverrideIconKey { get; set; } = "";

    public bool ShowNotification { get; set; }

    public TrackedStatLevel[] Levels { get; set; } = [];

    public int MaxLevel => Levels.Length - 1;

    /// <summary>What to do for that level, in the player's language.</summary>
    public string GetTranslatedDescription(int level) =>
        Texts.Get(Description, Levels[Math.Clamp(level, 0, MaxLevel)].Threshold);
}

public sealed class TrackedStatLevel
{
    public int Threshold { get; set; }

    public EventReward? Reward { get; set; }
}
