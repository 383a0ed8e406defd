/*
 * Adds to an event what a match tells of itself: its start, scores, helps, collectibles and
 * rankings. The extension methods keep no state; they read the objects handed in and return the
 * event for chaining, and WithStart ends by calling WithSuggestion. Side 1 is the player reported
 * on, side 2 the opponent. Keys for a missing suggestion, opponent or leaderboard entry are left
 * out, whereas a missing collection event leaves null values under its keys.
 */
using MorlenConnector;

namespace Game.Analytics;

/// <summary>The values that say how a match began and how it ended.</summary>
internal static class ResultValues
{
    /// <summary>
    /// Reported as the start count and also taken off the board's total to get the paid count, so
    /// both values move with it.
    /// </summary>
    private const int FreeCollectibles = 5;

    public static EventData WithStart(this EventData data, MatchReport report, StartState state) =>
        data.With("StartLocation", report.AnalyticsGameStartLocation).With("StartState", state).WithSuggestion(report);

    /// <summary>Those who evaluate the events know the last key with its bracket.</summary>
    public static EventData WithSuggestion(this EventData data, MatchReport report) => string.IsNullOrEmpty(report.AnalyticsJFYName)
        ? data
        : data.With("JFYName", report.AnalyticsJFYName)
            .With("JFYOpponentStat", report.AnalyticsJFYOpponentStat)
            .With("JFYPlayerStat)", report.AnalyticsJFYPlayerStat);

    public static EventData WithVictory(this EventData data, bool won) => data.With("GameWon", won).With("is_victory", won);

    /// <summary>
    /// Without an opponent the two opponent keys are absent rather than 0 or false.
    /// </summary>
    public static EventData WithScores(this EventData data, MatchReport report, MatchModel match) => data
        .With("Score", report.TotalScore1)
        .With("RoldoAchieved", match.HasAchievedRoldoBonus(1))
        .If(report.Opponent != OpponentType.None, all => all
            .With("OpponentsScore", report.TotalScore2)
            .With("OpponentRoldoAchieved", match.HasAchievedRoldoBonus(2)));

    /// <summary>
    /// Free swaps are what remains: 7 used, 2 bought and 1 from a video leave 4. Hints have no such
    /// remainder, as their total is the sum of bought and video ones.
    /// </summary>
    public static EventData WithHelps(this EventData data, MatchReport report) => data
        .With("TotalSwapsUsed", report.TotalSwapsUsed)
        .With("FreeSwapsUsed", report.TotalSwapsUsed - report.TotalSwapsBought - report.TotalSwapsRewardedVideo)
        .With("PaidSwapsUsed", report.TotalSwapsBought)
        .With("RewardedVideoSwapsUsed", report.TotalSwapsRewardedVideo)
        .With("TotalHintsUsed", report.TotalHintsBought + report.TotalHintsRewardedVideo)
        .With("PaidHintsUsed", report.TotalHintsBought)
        .With("RewardedVideoHintsUsed", report.TotalHintsRewardedVideo)
        .With("TotalWildcardsUsed", report.TotalWildcardsUsed);

    /// <summary>
    /// The paid count adds up the first maxLetterCount places of each line, the collected count
    /// only as many as the word has letters, so a line without a word adds 0. For places 1, 0, 2, 1
    /// and a three-letter word, 4 are on the line and 3 are collected. A lost match has a win bonus
    /// of 0.
    /// </summary>
    public static EventData WithCollectibles(
        this EventData data, MatchModel match, CollectionEventContent? collection, bool won) => data
        .With("CollectiblesStartCount", FreeCollectibles)
        .With("CollectiblesPaidCount", match.scoreLines1.Sum(line => line.collectibles.Take(line.maxLetterCount).Sum()) - FreeCollectibles)
        .With("CollectiblesCollectedCount", match.scoreLines1.Sum(line => line.collectibles.Take(line.word?.Length ?? 0).Sum()))
        .With("CollectiblesWinBonus", won ? collection?.WinBonus : 0)
        .With("CollectiblesLayoutForceRight", collection?.ForceRight);

    /// <summary>
    /// Position and score go in together or not at all: the cached view must be there, be online,
    /// exist and hold an entry.
    /// </summary>
    public static EventData WithEntry(this EventData data, string which, GlobalLeaderboardHandler? leaderboard) =>
        leaderboard?.ViewCache is { } view && view.IsOnline() && view.DoesExist() && view.GetEntry() is { } entry
            ? data.With(which + "LeaderboardPosition", entry.Rank).With(which + "LeaderboardScore", entry.Value)
            : data;

    /// <summary>
    /// The index is raised by one in the keys, whereas WithNumbered in RewardValues uses it as it
    /// comes.
    /// </summary>
    public static EventData WithRankings(this EventData data, string whose, IEnumerable<RankingUpdate>? rankings) =>
        data.Each(rankings, (all, ranking, i) => all
            .With($"{whose}_ranking_{i + 1}_template", ranking.templateName)
            .With($"{whose}_ranking_{i + 1}_namespace", ranking.rankingNamespace)
            .With($"{whose}_ranking_{i + 1}_value_before", ranking.ratingBefore)
            .With($"{whose}_ranking_{i + 1}_value_after", ranking.ratingAfter));
}
