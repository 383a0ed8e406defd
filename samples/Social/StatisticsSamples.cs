/*
 * Brings up the statistics slides with figures made for the purpose, and the badge of a rivalry.
 * Show sends one Day for each score and then opens the local player's slide; Week sends one week
 * of matches against a rival, and Open shows one player's statistics to another. The singletons
 * take no player as an argument, so the code enters the right player before it uses them. Time is
 * skipped before the figures are sent, which gives each set a day or a week of its own.
 */
using BrastelApi;

namespace Samples;

internal static class StatisticsSamples
{
    [Sample("StatisticsEmpty", Ready = 2)]
    public static void Empty() => SlidesScript.getInstance().ShowStats(LocalProfileManager.Instance.GetLocalDisplayUser(), "Profile");

    [Sample("Statistics", Level = 12, Ready = 2)]
    public static void Own(Player robin) => Show(robin, 248, 312, 286);

    /// <summary>
    /// The null leaves the middle day with points, wins and losses but no average, between days of
    /// 248 and 286.
    /// </summary>
    [Sample("StatisticsDayOfJourneys", Level = 12, Ready = 2)]
    public static void DayOfJourneys(Player robin) => Show(robin, 248, null, 286);

    /// <summary>
    /// The only average, 286, is sent first, and three days without one follow it.
    /// </summary>
    [Sample("StatisticsOfLastWeek", Level = 12, Ready = 2)]
    public static void OfLastWeek(Player robin) => Show(robin, 286, null, null, null);

    [Sample("StatisticsRival", Level = 12, Ready = 2)]
    public static void Rival(Player robin)
    {
        var (me, maya) = (new Duellist(robin), Duellist.Join(robin.Table, "Maya"));
        // Robin's average comes first in each pair, so Maya leads in the first and third week and
        // Robin in the second and fourth. The wins, 3 and 2, add up to the 5 matches that Week
        // takes by default.
        foreach (var (mine, hers) in new[] { (220, 330), (325, 250), (270, 345), (352, 262) })
        {
            robin.Table.Skip(TimeSpan.FromDays(7));
            Week(maya, me.Id, hers, wins: 2);
            Week(me, maya.Id, mine, wins: 3);
        }

        Open(robin, maya.Player);
    }

    [Sample("StatisticsStranger", Level = 12, Ready = 2)]
    public static void Stranger(Player robin) => Open(robin, Duellist.Join(robin.Table, "Maya").Player);

    [Sample("PopupRivalryBadge", Ready = 2.5f)]
    public static void Badge() => PopupManager.Instance!.ShowRivalryBadgePopup(
        GameData.Instance.RivalryBadges.GetCurrentRivalryBadgeInfo(RivalryBadgeType.Wintle, 15), "Maya");

    /// <param name="scores">The player's average of each day; null where there were only events.</param>
    private static void Show(Player robin, params int?[] scores)
    {
        foreach (var score in scores)
        {
            robin.Table.Skip(TimeSpan.FromDays(1));
            StatsManager.Instance.Send<Day>(day =>
            {
                (day.Points, day.Wins, day.Losses, day.Quintles) = (Entry(9000), Entry(29), Entry(16), Entry(8));
                day.Word = StatisticEntry.Create(225, new() { ["word_submitted"] = "rainbow" });
                // Without a score, Average and Best stay unset. With 248 the average is 248 and
                // the best game 443.
                if (score is { } average)
                {
                    (day.Average, day.Best) = (Entry(average), Entry(average + 195));
                }
            });
            robin.Wait(0.5f);
        }

        (UserStateUtil.Data.CurrentExp, UserStateUtil.PublicData.CollectionEventMedals) = (100, [2, 5, 11]);
        // Empty only opens the slide and clears nothing, so it serves for the filled statistics
        // too.
        Empty();
    }

    private static StatisticEntry Entry(int value) => StatisticEntry.Create(value);

    /// <summary>
    /// The user has to be read while the other player is entered, because the profile manager gives
    /// the local one. Robin is entered again before the slide opens, else it would open for the
    /// other player.
    /// </summary>
    internal static void Open(Player robin, Player other)
    {
        other.Enter();
        var user = LocalProfileManager.Instance.GetLocalDisplayUser();
        robin.Enter();
        SlidesScript.getInstance().ShowStats(user, "HomeScreen");
    }

    /// <summary>
    /// Derives a whole week from a few numbers: a score of 220 over 5 matches gives a highest score
    /// of 370 and a total of 1100. The wins also serve as the longest streak and as the count of
    /// quintles.
    /// </summary>
    internal static void Week(Duellist player, long rivalId, int score, int wins, int matches = 5)
    {
        player.Player.Enter();
        StatsManager.Instance.Send<MatchEndRivalStatTransaction>(
            week =>
            {
                (week.MigratedStats, week.Wins, week.HighestWinstreak, week.QuintleAchieved) = (Entry(1), Entry(wins), Entry(wins), Entry(wins));
                (week.AverageScore, week.HighestScore, week.TotalScore) = (Entry(score), Entry(score + 150), Entry(matches * score));
            },
            rivalId);
        player.Player.Wait(0.5f);
    }

    /// <summary>
    /// The attributes tell how days are put together: counts add up, the average is averaged, and
    /// the best game and word keep the highest value.
    /// </summary>
    private sealed class Day : StatTransaction
    {
        [Stat(Prefix = "pointsscored", AggregateType = StatisticAggregateType.Add)]
        public StatisticEntry Points { get; set; } = null!;

        [Stat(Prefix = "averagegamescore", AggregateType = StatisticAggregateType.Avg)]
        public StatisticEntry Average { get; set; } = null!;

        [Stat(Prefix = "highestgamescore", AggregateType = StatisticAggregateType.Max)]
        public StatisticEntry Best { get; set; } = null!;

        [Stat(Prefix = "bestword", AggregateType = StatisticAggregateType.Max)]
        public StatisticEntry Word { get; set; } = null!;

        [Stat(Prefix = "totalwins", AggregateType = StatisticAggregateType.Add)]
        public StatisticEntry Wins { get; set; } = null!;

        [Stat(Prefix = "totallosses", AggregateType = StatisticAggregateType.Add)]
        public StatisticEntry Losses { get; set; } = null!;

        [Stat(Prefix = "roldosachieved", AggregateType = StatisticAggregateType.Add)]
        public StatisticEntry Quintles { get; set; } = null!;
    }
}
