namespace Backend;

/// <summary>How a player stands on an event's leaderboard.</summary>
public sealed class QvEventPlayerState(long score)
{
    public long Score { get; set; } = score;

    public bool ClaimedRewards { get; set; }

    public DateTime ClaimTime { get; set; }
}
