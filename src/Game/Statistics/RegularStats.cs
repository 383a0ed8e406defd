/*
 * Describes the statistics kept for a single player, each tied by its Stat attribute to a prefix
 * and a way of combining values. StatsManager fetches lists of RegularStats and packs them into a
 * RegularStatsBundle, from which StatsSlide takes the first all-time entry for head and figures.
 * Several prefixes recur in the small transactions that report changes, so prefix and aggregate
 * type have to agree on both sides.
 */
using BrastelApi;

/// <summary>What a player has achieved within a period.</summary>
public sealed class RegularStats : Stats
{
    /// <summary>
    /// Scores of 300, 200 and 400 show how the kinds differ: Avg gives 300, Max gives 400 and Add
    /// gives 900.
    /// </summary>
    [Stat(Prefix = "averagegamescore", AggregateType = StatisticAggregateType.Avg)]
    public StatisticEntry AverageGameScore { get; set; } = null!;

    [Stat(Prefix = "highestgamescore", AggregateType = StatisticAggregateType.Max)]
    public StatisticEntry HighestGameScore { get; set; } = null!;

    [Stat(Prefix = "totalscore", AggregateType = StatisticAggregateType.Add)]
    public StatisticEntry TotalScore { get; set; } = null!;

    [Stat(Prefix = "averagewordscore", AggregateType = StatisticAggregateType.Avg)]
    public StatisticEntry AverageWordScore { get; set; } = null!;

    [Stat(Prefix = "bestword", AggregateType = StatisticAggregateType.Max)]
    public StatisticEntry BestWord { get; set; } = null!;

    /// <summary>
    /// Min, because a smaller place is the better one: after places 5, 2 and 7 the value is 2.
    /// LeaderboardCompletedStatTransaction writes under the same prefix.
    /// </summary>
    [Stat(Prefix = "leaderboardhighestplace", AggregateType = StatisticAggregateType.Min)]
    public StatisticEntry LeaderboardHighestPlace { get; set; } = null!;

    [Stat(Prefix = "leaderboardmatchesplayed", AggregateType = StatisticAggregateType.Add)]
    public StatisticEntry LeaderboardMatchesPlayed { get; set; } = null!;

    /// <summary>
    /// Set replaces the old value, so ExpUpdateStatTransaction has to send the full level and not
    /// the gain.
    /// </summary>
    [Stat(Prefix = "level", AggregateType = StatisticAggregateType.Set)]
    public StatisticEntry Level { get; set; } = null!;

    /// <summary>
    /// StatsSlide takes a Null entry here as the sign of a player without a finished match; a score
    /// of 0 isn't Null and counts as played.
    /// </summary>
    [Stat(Prefix = "pointsscored", AggregateType = StatisticAggregateType.Add)]
    public StatisticEntry PointsScored { get; set; } = null!;

    [Stat(Prefix = "regularmatchesplayed", AggregateType = StatisticAggregateType.Add)]
    public StatisticEntry RegularMatchesPlayed { get; set; } = null!;

    [Stat(Prefix = "showdownmatchesplayed", AggregateType = StatisticAggregateType.Add)]
    public StatisticEntry ShowdownMatchesPlayed { get; set; } = null!;

    [Stat(Prefix = "showdownscompleted", AggregateType = StatisticAggregateType.Add)]
    public StatisticEntry ShowdownsCompleted { get; set; } = null!;

    [Stat(Prefix = "soloeventscompleted", AggregateType = StatisticAggregateType.Add)]
    public StatisticEntry SoloEventsCompleted { get; set; } = null!;

    [Stat(Prefix = "solomatchescompleted", AggregateType = StatisticAggregateType.Add)]
    public StatisticEntry SoloMatchesCompleted { get; set; } = null!;

    [Stat(Prefix = "solomatchesplayed", AggregateType = StatisticAggregateType.Add)]
    public StatisticEntry SoloMatchesPlayed { get; set; } = null!;

    [Stat(Prefix = "totalwins", AggregateType = StatisticAggregateType.Add)]
    public StatisticEntry TotalWins { get; set; } = null!;

    [Stat(Prefix = "totallosses", AggregateType = StatisticAggregateType.Add)]
    public StatisticEntry TotalLosses { get; set; } = null!;

    /// <summary>
    /// Holds the latest value only; HighestWinstreak keeps the peak through Max. The rivalry's own
    /// streak uses the type Streak instead.
    /// </summary>
    [Stat(Prefix = "winstreak", AggregateType = StatisticAggregateType.Set)]
    public StatisticEntry Winstreak { get; set; } = null!;

    /// <summary>
    /// Sent together with the level by ExpUpdateStatTransaction, also as a full value.
    /// </summary>
    [Stat(Prefix = "xp", AggregateType = StatisticAggregateType.Set)]
    public StatisticEntry Xp { get; set; } = null!;

    /// <summary>
    /// The prefix differs from the property's name. Entries are stored under the prefix, so it
    /// can't be changed to match without losing touch with them.
    /// </summary>
    [Stat(Prefix = "roldosachieved", AggregateType = StatisticAggregateType.Add)]
    public StatisticEntry QuintlesAchieved { get; set; } = null!;

    [Stat(Prefix = "journeymatchescompleted", AggregateType = StatisticAggregateType.Add)]
    public StatisticEntry JourneyMatchesCompleted { get; set; } = null!;

    [Stat(Prefix = "journeymatchesplayed", AggregateType = StatisticAggregateType.Add)]
    public StatisticEntry JourneyMatchesPlayed { get; set; } = null!;

    [Stat(Prefix = "journeyeventscompleted", AggregateType = StatisticAggregateType.Add)]
    public StatisticEntry JourneyEventsCompleted { get; set; } = null!;

    /// <summary>
    /// LoginStatTransaction adds to this prefix.
    /// </summary>
    [Stat(Prefix = "logins", AggregateType = StatisticAggregateType.Add)]
    public StatisticEntry LoginsSuccessful { get; set; } = null!;

    [Stat(Prefix = "highestwinstreak", AggregateType = StatisticAggregateType.Max)]
    public StatisticEntry HighestWinstreak { get; set; } = null!;

    [Stat(Prefix = "pvpbestword", AggregateType = StatisticAggregateType.Max)]
    public StatisticEntry PvpBestWord { get; set; } = null!;
}

/// <summary>A player's statistics: for all time, and period by period with the newest first.</summary>
public sealed class RegularStatsBundle
{
    /// <summary>
    /// Filled from the all-time query. Readers must expect an empty list, as StatsSlide does with
    /// its pattern.
    /// </summary>
    public List<RegularStats> RegularStats { get; set; } = [];

    /// <summary>
    /// GetRegularStatsBundle asks with an offset of 2, which makes three periods: the current one
    /// and two before it.
    /// </summary>
    public List<RegularStats> RegularStatsOverTime { get; set; } = [];
}
