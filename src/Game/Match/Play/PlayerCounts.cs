/*
 * Turns what happens in a match into tracked stats and flags in the player's document. Each method
 * fetches the document, changes it and has it written itself, so callers need no save of their
 * own. Words and swaps are written to disk only, while the first paid swap and the daily video
 * reset go to the server too.
 */
namespace MatchMain;

/// <summary>Counts what the player does in a match towards tasks, achievements and daily allowances.</summary>
internal static class PlayerCounts
{
    public static void CountWord(MatchReport report, ScoreLineData? line, string? word, int points)
    {
        if (line == null || string.IsNullOrEmpty(word))
        {
            return;
        }

        var data = UserStateUtil.Data;
        // Only squares under the word count: a word of 4 letters on a line of 6 takes the first 4
        // bonuses.
        var covered = line.bonuses.Take(word.Length).ToList();
        Count("gameplay_playdouble", covered.Count(square => square == TileType.DW));
        Count("gameplay_playtriple", covered.Count(square => square == TileType.TW));
        Count("achievement_pointsscored", points);
        Count("gameplay_pointsscored", points);
        string[] byLength = ["three", "four", "five", "six", "seven"];
        // The array starts at three letters, so a word of 5 reads index 2, "five". Other lengths
        // would fall outside it.
        if (word.Length is >= 3 and <= 7)
        {
            Count("gameplay_play" + byLength[word.Length - 3], 1);
        }

        if (report.LeaderBoardType == LeaderBoardTypes.AdditiveScore)
        {
            Count("gameplay_scoretotaliser", points);
        }

        UserStateUtil.WriteDataToDisk(data);

        // Amounts of zero or less never reach the stats.
        void Count(string stat, int amount)
        {
            if (amount > 0)
            {
                StatsManager.Instance.UpdateTrackedStat(stat, amount, data);
            }
        }
    }

    public static void RememberFirstPaidSwap()
    {
        var data = UserStateUtil.Data;
        if (ServerTimeUtil.IsDayZero() && !data.MadePaidSwapOnDayZero)
        {
            data.MadePaidSwapOnDayZero = true;
            UserStateUtil.WriteDataToDiskAndServer(data);
        }
    }

    public static void CountSwap()
    {
        var data = UserStateUtil.Data;
        StatsManager.Instance.UpdateTrackedStat("achievement_madeswaps", 1, data);
        StatsManager.Instance.UpdateTrackedStat("gameplay_madeswaps", 1, data);
        UserStateUtil.WriteDataToDisk(data);
    }

    /// <summary>Each day brings new videos to watch for a swap. The service's clock says when.</summary>
    public static void ValidateNeverpayerSettings()
    {
        var data = UserStateUtil.Data;
        var now = ServerTimeUtil.GetServerTime();
        // The stored date becomes the next midnight of the server's clock, so the counter isn't
        // cleared again on every call. Until that clock is ready, nothing is reset.
        if (ServerTimeUtil.ServerTimeReady && !now.IsBefore(data.SwapVideosResetDate?.Date, TimeSpan.FromDays(1)))
        {
            data.SwapVideosResetDate = new() { Date = now.Date.AddDays(1) };
            data.PvpVideosWatchedToday = 0;
            UserStateUtil.WriteDataToDiskAndServer(data);
        }
    }
}
