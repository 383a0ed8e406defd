/*
 * Defines what can be written to the history between two players. Both transactions are filled and
 * committed through StatsManager, which needs the rival's ID for them. Their prefixes and
 * aggregate types match those of RivalStats, where the same entries are read back.
 */
using BrastelApi;

/// <summary>What a finished match adds to the player's history with the opponent.</summary>
public sealed class MatchEndRivalStatTransaction : StatTransaction
{
    /// <summary>
    /// Also present in WinMigrationRivalStatTransaction, so either transaction can set it.
    /// </summary>
    [Stat(Prefix = "migrated_stats", AggregateType = StatisticAggregateType.Set, Rivalry = true)]
    public StatisticEntry MigratedStats { get; set; } = null!;

    [Stat(Prefix = "rival_wins", AggregateType = StatisticAggregateType.Add, Rivalry = true)]
    public StatisticEntry Wins { get; set; } = null!;

    /// <summary>
    /// Has to be touched once per match, lost ones included, since RivalStats.Losses counts its
    /// updates: 7 updates and 4 wins make 3 losses.
    /// </summary>
    [Stat(Prefix = "rival_currentwinstreak", AggregateType = StatisticAggregateType.Streak, Rivalry = true)]
    public StatisticEntry CurrentWinstreak { get; set; } = null!;

    [Stat(Prefix = "rival_highestwinstreak", AggregateType = StatisticAggregateType.Max, Rivalry = true)]
    public StatisticEntry HighestWinstreak { get; set; } = null!;

    /// <summary>
    /// RivalStats calls this AverageGameScore; the shared prefix is what links the two.
    /// </summary>
    [Stat(Prefix = "rival_averagescore", AggregateType = StatisticAggregateType.Avg, Rivalry = true)]
    public StatisticEntry AverageScore { get; set; } = null!;

    [Stat(Prefix = "rival_highestscore", AggregateType = StatisticAggregateType.Max, Rivalry = true)]
    public StatisticEntry HighestScore { get; set; } = null!;

    [Stat(Prefix = "rival_totalscore", AggregateType = StatisticAggregateType.Add, Rivalry = true)]
    public StatisticEntry TotalScore { get; set; } = null!;

    [Stat(Prefix = "rival_quintlesachieved", AggregateType = StatisticAggregateType.Add, Rivalry = true)]
    public StatisticEntry QuintleAchieved { get; set; } = null!;
}

/// <summary>Hands the wins that only this machine has counted over to the service.</summary>
public sealed class WinMigrationRivalStatTransaction : StatTransaction
{
    [Stat(Prefix = "migrated_stats", AggregateType = StatisticAggregateType.Set, Rivalry = true)]
    public StatisticEntry MigratedStats { get; set; } = null!;

    /// <summary>
    /// Adds to the same total as a finished match does, but without touching the streak. Wins
    /// brought in this way therefore have no update to match them, and Losses stops at 0 instead of
    /// going negative.
    /// </summary>
    [Stat(Prefix = "rival_wins", AggregateType = StatisticAggregateType.Add, Rivalry = true)]
    public StatisticEntry Wins { get; set; } = null!;
}
