using BrastelApi;

/// <summary>What one player has achieved against another within a period.</summary>
public sealed class RivalStats : Stats
{
    [Stat(Prefix = "migrated_stats", AggregateType = StatisticAggregateType.Set, Rivalry = true)]
    public StatisticEntry MigratedStats { get; set; } = null!;

    [Stat(Prefix = "rival_wins", AggregateType = StatisticAggregateType.Add, Rivalry = true)]
    public StatisticEntry Wins { get; set; } = null!;

    [Stat(Prefix = "rival_currentwinstreak", AggregateType = StatisticAggregateType.Streak, Rivalry = true)]
    public StatisticEntry CurrentWinstreak { get; set; } = null!;

    [Stat(Prefix = "rival_highestwinstreak", AggregateType = StatisticAggregateType.Max, Rivalry = true)]
    public StatisticEntry HighestWinstreak { get; set; } = null!;

    [Stat(Prefix = "rival_averagescore", AggregateType = StatisticAggregateType.Avg, Rivalry = true)]
    public StatisticEntry AverageGameScore { get; set; } = null!;

    [Stat(Prefix = "rival_highestscore", AggregateType = StatisticAggregateType.Max, Rivalry = true)]
    public StatisticEntry HighestScore { get; set; } = null!;

    [Stat(Prefix = "rival_totalscore", AggregateType = StatisticAggregateType.Add, Rivalry = true)]
    public StatisticEntry TotalScore { get; set; } = null!;

    [Stat(Prefix = "rival_quintlesachieved", AggregateType = StatisticAggregateType.Add, Rivalry = true)]
    public StatisticEntry QuintleAchieved { get; set; } = null!;

    /// <summary>Each match that the player has booked has touched the streak once, and had one winner.</summary>
    public int Losses => Math.Max(0, (int)CurrentWinstreak.Updates - Wins.Value);
}

/// <summary>Both sides of a rivalry: for all time, and period by period with the newest first.</summary>
public sealed class RivalStatsBundle
{
    public List<RivalStats> YourRivalStats { get; set; } = [];

    public List<RivalStats> YourRivalStatsOverTime { get; set; } = [];

    public List<RivalStats> TheirRivalStats { get; set; } = [];

    public List<RivalStats> TheirRivalStatsOverTime { get; set; } = [];
}
