using BrastelApi;

/// <summary>Points for a leaderboard of everybody; the answer tells the player's new place.</summary>
public sealed class GlobalLeaderboardTotalScoreStatsTransaction : StatTransaction
{
    [Stat(Prefix = "totalscore", AggregateType = StatisticAggregateType.Add)]
    [StatFetchOptions(
        true, true, StatisticTimeType.Utc,
        StatisticAggregationPeriod.Daily, StatisticAggregationPeriod.Weekly, StatisticAggregationPeriod.Monthly)]
    public StatisticEntry TotalScore { get; set; } = null!;
}

/// <summary>The leaderboard of everybody's points, around the player.</summary>
public sealed class GlobalLeaderboardStats : Stats
{
    [LeaderboardPos(Prefix = "totalscore")]
    public LeaderboardView? TotalScoreLeaderboard { get; set; }
}
