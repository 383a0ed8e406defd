/*
 * Fills the panels that compare the local player with one opponent. Show takes the totals from the
 * first entry of each side's statistics, the averages from the weekly lists, and the wins from the
 * separate record. The two totals lists and the two weekly lists each need at least one entry.
 */
using BrastelApi;

namespace Game.Statistics;

/// <summary>The panels that set the player against one opponent.</summary>
public sealed class RivalryPanels : SceneComponent
{
    /// <summary>
    /// Both lines get this many points, whatever the service sends. Two known weeks become null,
    /// null, older, newer.
    /// </summary>
    private const int Weeks = 4;

    /// <summary>The two facing each other.</summary>
    public required SceneObject Header { get; init; }

    public required Text HeaderWins { get; init; }

    public required RivalSide You { get; init; }

    public required RivalSide Them { get; init; }

    public required BadgeShelf Badges { get; init; }

    public required LineChart Chart { get; init; }

    public required Comparison Wins { get; init; }

    public required IReadOnlyList<(Comparison Row, Func<RivalStats, StatisticEntry> Of)> Comparisons { get; init; }

    public void Show(DisplayUser opponent, UserVersusInfo record, RivalStatsBundle bundle)
    {
        var (yours, theirs) = (bundle.YourRivalStats[0], bundle.TheirRivalStats[0]);
        // The weekly lists run from the newest to the oldest, so the first entry is this week's.
        You.Show(LocalProfileManager.Instance.GetLocalDisplayUser(), bundle.YourRivalStatsOverTime[0]);
        Them.Show(opponent, bundle.TheirRivalStatsOverTime[0]);
        HeaderWins.Content = $"{Texts.Number(record.YourWins)} : {Texts.Number(record.TheirWins)}";
        // The wins come from the record and not from RivalStats, so their row can't be one of the
        // Comparisons.
        Wins.Show(record.YourWins, record.TheirWins);
        foreach (var (row, of) in Comparisons)
        {
            row.Show(of(yours).Value, of(theirs).Value);
        }

        Chart.Show(Line(bundle.YourRivalStatsOverTime), Line(bundle.TheirRivalStatsOverTime));
        Badges.Show(BadgesOf(record.YourWins, yours), BadgesOf(record.TheirWins, theirs));
    }

    private static int?[] Line(List<RivalStats> weeks) => Figures.Points(weeks.Select(week => week.AverageGameScore), Weeks);

    /// <summary>
    /// Combines wins from the record with quintles and total score from the statistics, so both
    /// must belong to the same side.
    /// </summary>
    private static RivalryBadgeInfo[] BadgesOf(int wins, RivalStats side) =>
        GameData.Instance.RivalryBadges.All(wins, side.QuintleAchieved.Value, side.TotalScore.Value);
}
