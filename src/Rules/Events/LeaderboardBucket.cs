namespace Global;

/// <summary>What a band of places pays, its first and last place included.</summary>
public sealed class LeaderboardBucket
{
    public int PayoutBestPosition { get; set; }

    public int PayoutWorstPosition { get; set; }

    public List<EventReward> Rewards { get; set; } = [];
}
