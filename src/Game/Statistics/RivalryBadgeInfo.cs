/// <summary>How far a player is with one badge.</summary>
public sealed class RivalryBadgeInfo
{
    /// <summary>The number of thresholds reached.</summary>
    public int CurrentLevel { get; init; }

    /// <summary>The level at which the last threshold lies ahead.</summary>
    public int MaxLevel { get; init; }

    public int CurrentValue { get; init; }

    /// <summary>The next one, or the last when all are reached.</summary>
    public int CurrentThreshold { get; init; }

    public RivalryBadgeSprites? Sprites { get; init; }

    /// <summary>In the player's language.</summary>
    public string BadgeName { get; init; } = "";

    public bool BadgeMaxed => CurrentLevel >= MaxLevel && CurrentValue >= CurrentThreshold;
}

/// <summary>The names of a badge's pictures at one level.</summary>
public sealed record RivalryBadgeSprites(string RivalryBadgeSmall, string RivalryBadgeLarge);
