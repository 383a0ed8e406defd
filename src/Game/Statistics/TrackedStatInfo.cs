using System.Text.Json.Serialization;

public enum TrackedStatType
{
    Achievement = 0,
    TimedGoalSocial = 1,
    TimedGoalGameplay = 2,
}

/// <summary>Something that is counted, and the goals on the way.</summary>
public sealed class TrackedStatInfo
{
    /// <summary>Without it the statistic is counted, but never drawn as a goal nor offered for claiming.</summary>
    public bool Usable { get; set; }

    /// <summary>The term of a text that may name the goal as {0}.</summary>
    public string Description { get; set; } = "";

    public TrackedStatType Type { get; set; }

    public string OverrideIconKey { get; set; } = "";

    public bool ShowNotification { get; set; }

    public TrackedStatLevel[] Levels { get; set; } = [];

    [JsonIgnore]
    public int MaxLevel => Levels.Length - 1;

    /// <summary>What to do for that level, in the player's language.</summary>
    public string GetTranslatedDescription(int level) =>
        Texts.Get(Description, Levels[Math.Clamp(level, 0, MaxLevel)].Threshold);

    /// <summary>Whether a value is enough for the level; never once all levels are behind the player.</summary>
    public bool Reaches(int level, int value) => level <= MaxLevel && value >= Levels[Math.Max(level, 0)].Threshold;
}

public sealed class TrackedStatLevel
{
    public int Threshold { get; set; }

    public EventReward? Reward { get; set; }
}
