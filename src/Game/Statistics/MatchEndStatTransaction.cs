/*
 * Declares the counters that a finished match can change, each with the prefix it is counted under
 * and the way a new entry joins the stored value. Add sums, Max keeps the larger, Avg averages and
 * Set replaces. So the sender gives this match's share for Add and Avg, but the full present value
 * for Set. The properties start as null and have to be given entries before they are read.
 */
using BrastelApi;

/// <summary>What a finished match adds to its player's statistics.</summary>
public sealed class MatchEndStatTransaction : StatTransaction
{
    [Stat(Prefix = "totalwins", AggregateType = StatisticAggregateType.Add)]
    public StatisticEntry TotalWins { get; set; } = null!;

    [Stat(Prefix = "totallosses", AggregateType = StatisticAggregateType.Add)]
    public StatisticEntry TotalLosses { get; set; } = null!;

    /// <summary>
    /// Set replaces the stored value, so send the whole length of the streak, not 1 for a win. This
    /// also lets it return to 0, which adding wins couldn't do.
    /// </summary>
    [Stat(Prefix = "winstreak", AggregateType = StatisticAggregateType.Set)]
    public StatisticEntry Winstreak { get; set; } = null!;

    /// <summary>
    /// Takes the same kind of length as Winstreak but never falls: after streaks of 4 and 2 it
    /// stays at 4.
    /// </summary>
    [Stat(Prefix = "highestwinstreak", AggregateType = StatisticAggregateType.Max)]
    public StatisticEntry HighestWinstreak { get; set; } = null!;

    /// <summary>
    /// The prefix differs from the property's name. Keep it when renaming the property, or the
    /// count goes on under another prefix.
    /// </summary>
    [Stat(Prefix = "roldosachieved", AggregateType = StatisticAggregateType.Add)]
    public StatisticEntry QuintlesAchieved { get; set; } = null!;

    [Stat(Prefix = "regularmatchesplayed", AggregateType = StatisticAggregateType.Add)]
    public StatisticEntry RegularMatchesPlayed { get; set; } = null!;

    [Stat(Prefix = "showdownmatchesplayed", AggregateType = StatisticAggregateType.Add)]
    public StatisticEntry ShowdownMatchesPlayed { get; set; } = null!;

    /// <summary>
    /// Counted apart from SoloMatchesPlayed: neither follows from the other, so a match that
    /// belongs in both needs an entry in both.
    /// </summary>
    [Stat(Prefix = "solomatchescompleted", AggregateType = StatisticAggregateType.Add)]
    public StatisticEntry SoloMatchesCompleted { get; set; } = null!;

    [Stat(Prefix = "solomatchesplayed", AggregateType = StatisticAggregateType.Add)]
    public StatisticEntry SoloMatchesPlayed { get; set; } = null!;

    [Stat(Prefix = "journeymatchescompleted", AggregateType = StatisticAggregateType.Add)]
    public StatisticEntry JourneyMatchesCompleted { get; set; } = null!;

    [Stat(Prefix = "journeymatchesplayed", AggregateType = StatisticAggregateType.Add)]
    public StatisticEntry JourneyMatchesPlayed { get; set; } = null!;

    [Stat(Prefix = "leaderboardmatchesplayed", AggregateType = StatisticAggregateType.Add)]
    public StatisticEntry LeaderboardMatchesPlayed { get; set; } = null!;

    /// <summary>
    /// Send the score of the one match, not an average worked out here: 200 and then 300 give 250.
    /// </summary>
    [Stat(Prefix = "averagegamescore", AggregateType = StatisticAggregateType.Avg)]
    public StatisticEntry AverageGameScore { get; set; } = null!;

    [Stat(Prefix = "highestgamescore", AggregateType = StatisticAggregateType.Max)]
    public StatisticEntry HighestGameScore { get; set; } = null!;

    /// <summary>
    /// GlobalLeaderboardTotalScoreStatsTransaction adds under this prefix too, and
    /// GlobalLeaderboardStats reads its leaderboard by it, so change the prefix in all three
    /// together.
    /// </summary>
    [Stat(Prefix = "totalscore", AggregateType = StatisticAggregateType.Add)]
    public StatisticEntry TotalScore { get; set; } = null!;

    [Stat(Prefix = "averagewordscore", AggregateType = StatisticAggregateType.Avg)]
    public StatisticEntry AverageWordScore { get; set; } = null!;

    /// <summary>The points of the best word, with the word in "word_submitted" and the tiles in "equipped_tileback".</summary>
    [Stat(Prefix = "bestword", AggregateType = StatisticAggregateType.Max)]
    public StatisticEntry BestWord { get; set; } = null!;

    /// <summary>
    /// A maximum of its own: an entry here doesn't raise BestWord, nor the other way round.
    /// </summary>
    [Stat(Prefix = "pvpbestword", AggregateType = StatisticAggregateType.Max)]
    public StatisticEntry PvpBestWord { get; set; } = null!;

    /// <summary>
    /// Has its own prefix, so points added here don't reach TotalScore.
    /// </summary>
    [Stat(Prefix = "pointsscored", AggregateType = StatisticAggregateType.Add)]
    public StatisticEntry PointsScored { get; set; } = null!;
}
