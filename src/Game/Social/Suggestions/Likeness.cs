/*
 * Finds, for each of several reasons, the opponent whose numbers lie closest to the player's. Both
 * players' statistics are wrapped by StatsOf as functions from a name to a number, so a reason's
 * Value works alike on either. Suggest goes through the reasons in the order given and lets
 * Compare turn away opponents who are too far apart. JustForYouController supplies the data, and
 * uses the names in AllTime and Logins to request it.
 */
using BrastelApi;

/// <summary>One way in which two players can be alike.</summary>
/// <param name="Value">Works it out from a player's statistics, which it asks for by name.</param>
/// <param name="Least">Below this the other's value is nothing to speak of.</param>
internal sealed record Likeness(string Label, Func<Func<string, int>, int> Value, int Least = 1)
{
    public const string Logins = "logins";

    /// <summary>
    /// A share of the player's own value, not of the opponent's.
    /// </summary>
    private const float FarthestApart = 0.25f;

    /// <summary>
    /// Each statistic named by a reason must be Logins or a key of AllTime. The player's own lookup
    /// would throw on another name, and the service would not be asked for it.
    /// </summary>
    public static readonly IReadOnlyList<Likeness> All =
    [
        new("jfy_label_similar_average_game_score", stat => stat("averagegamescore")),
        new("jfy_label_similar_highest_game_score", stat => stat("highestgamescore")),
        new("jfy_label_similar_current_win_streak", stat => stat("winstreak"), Least: 2),
        new(Reasons.QuintleRate, QuintleRate),
        new(Reasons.AtYourPace, stat => stat(Logins)),
        new("jfy_label_similar_highest_win_streak", stat => stat("highestwinstreak"), Least: 2),
        new("jfy_label_similar_best_pvp_word_score", stat => stat("pvpbestword")),
    ];

    /// <summary>What is compared over all time; logins count by the week.</summary>
    public static readonly IReadOnlyDictionary<string, Func<RegularStats, StatisticEntry?>> AllTime =
        new Dictionary<string, Func<RegularStats, StatisticEntry?>>
        {
            ["averagegamescore"] = stats => stats.AverageGameScore,
            ["highestgamescore"] = stats => stats.HighestGameScore,
            ["pvpbestword"] = stats => stats.PvpBestWord,
            ["roldosachieved"] = stats => stats.QuintlesAchieved,
            ["totalwins"] = stats => stats.TotalWins,
            ["totallosses"] = stats => stats.TotalLosses,
            ["leaderboardmatchesplayed"] = stats => stats.LeaderboardMatchesPlayed,
            ["winstreak"] = stats => stats.Winstreak,
            ["highestwinstreak"] = stats => stats.HighestWinstreak,
        };

    /// <summary>
    /// Needs at least one element in both lists, which the controller checks before it keeps a
    /// bundle. A missing entry counts as 0, and Compare then drops the reason.
    /// </summary>
    public static Func<string, int> StatsOf(RegularStatsBundle own) =>
        name => (name == Logins ? own.RegularStatsOverTime[0].LoginsSuccessful : AllTime[name](own.RegularStats[0]))?.Value ?? 0;

    public static Func<string, int> StatsOf(UserWithStatEntries other) =>
        name => other.EntryForName(StatisticName.FromName(name))?.Value ?? 0;

    /// <summary>For each reason, in their order, the closest opponent who isn't suggested yet.</summary>
    public static List<JustForYouItem> Suggest(
        IEnumerable<Likeness> reasons, Func<string, int> ours, IReadOnlyList<(DisplayUser User, Func<string, int> Stats)> others)
    {
        var chosen = new List<JustForYouItem>();
        foreach (var reason in reasons)
        {
            // Opponents whom Compare refuses come out as null and are dropped by OfType. On equal
            // deltas the one listed first wins, as OrderBy is stable. ToList finishes the query
            // before the list that its filter reads is added to.
            chosen.AddRange(others
                .Where(other => !chosen.Exists(item => item.Opponent.ID == other.User.ID))
                .Select(other => reason.Compare(ours, other.User, other.Stats))
                .OfType<JustForYouItem>()
                .OrderBy(item => item.Delta)
                .Take(1)
                .ToList());
        }

        return chosen;
    }

    /// <summary>Full cards in a hundred matches.</summary>
    private static int QuintleRate(Func<string, int> stat)
    {
        // The cast avoids whole-number division: 12 in 60 + 80 + 60 matches gives 6. With no
        // matches the result is NaN or infinity, which the next line turns into 0.
        var rate = stat("roldosachieved") / ((float)stat("totalwins") + stat("totallosses") + stat("leaderboardmatchesplayed")) * 100;
        return float.IsFinite(rate) && rate > 0 ? (int)MathF.Round(rate) : 0;
    }

    private JustForYouItem? Compare(Func<string, int> ours, DisplayUser opponent, Func<string, int> theirs)
    {
        var (own, other) = (Value(ours), Value(theirs));
        // The player's own value must be above 0, which also rules out a division by zero; Least
        // applies to the opponent alone. With an own value of 100, opponents from 75 to 125 pass
        // and 126 doesn't. Small numbers leave little room: for a streak of 2 only another 2 will
        // do, since 1 / 2 is over a quarter.
        return own > 0 && other >= Least && Math.Abs(own - other) is var delta && (float)delta / own <= FarthestApart
            ? new JustForYouItem("", opponent, Label, other, delta, own)
            : null;
    }
}
