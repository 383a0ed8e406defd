using LuneroCommon;

/// <summary>How often adverts of one kind were watched, or offered, on the last day of any.</summary>
public sealed class RewardedAdUsage
{
    public RewardedAdType AdType { get; set; }

    /// <summary>The kind of game, where it has settings of its own; else 0.</summary>
    public int SubType { get; set; }

    /// <summary>By the clock on the wall.</summary>
    public SerializableDateTime TimeWatched { get; set; } = new();

    public int AmountWatched { get; set; }
}
