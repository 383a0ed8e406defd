using BrastelApi;

namespace MatchMain;

/// <summary>The most points that the player has made in a match, stored for each kind of match.</summary>
internal static class BestScores
{
    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    public static void Join(GameEvents game) => game.DocumentsMerged += AskForEarlierOnes;

    /// <summary>Says whether the match beats all before it, of whatever kind. The very first beats none.</summary>
    public static bool Take(MatchReport report)
    {
        if (report.EndedEarly || report.IsDailyChallenge)
        {
            return false;
        }

        var (kind, score) = (report.EventGameType, report.TotalScore1);
        var best = Data.BestScores.Values.DefaultIfEmpty(int.MaxValue).Max();
        Data.BestScores[kind] = Math.Max(Data.BestScores.GetValueOrDefault(kind), score);
        return score > best;
    }

    /// <summary>Of players from before records were kept, the service knows the best match.</summary>
    private static void AskForEarlierOnes()
    {
        if (Data.TotalGamesPlayed > 1 && !Data.BestScores.ContainsKey(EventGameType.Standard))
        {
            StatsManager.Instance.GetRegularStatsBundle(MatchController.getInstance().MyUserId, StatisticAggregationPeriod.Daily, Take);
        }

        static void Take(RegularStatsBundle known)
        {
            if (known.RegularStats is [{ HighestGameScore.Value: > 0 and var best }, ..])
            {
                Data.BestScores[EventGameType.Standard] = Math.Max(best, Data.BestScores.GetValueOrDefault(EventGameType.Standard));
                UserStateUtil.WriteDataToDisk(Data);
            }
        }
    }
}
