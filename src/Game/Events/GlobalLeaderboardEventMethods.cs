/// <summary>A leaderboard for everybody's match points.</summary>
[Awaits(Feature.Events, "points are dropped")]
public sealed class GlobalLeaderboardEventMethods : EventMethodsBase
{
    /// <summary>
    /// Asks World.Current on each call, so the result belongs to the world that is current then.
    /// </summary>
    public static GlobalLeaderboardEventMethods Get() => World.Current.Get<GlobalLeaderboardEventMethods>();

    public void CommitValueToLeaderboards(int value)
    {
    }
}
