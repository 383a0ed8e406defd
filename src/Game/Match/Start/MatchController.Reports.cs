namespace Global;

/// <summary>The matches that are still played, and how well the player did lately.</summary>
public sealed partial class MatchController
{
    private const int ScoresKept = 10;

    public void AddMatchReport(string uniqueId, MatchReport report)
    {
        var reports = Shared.activeMatchReports;
        BookedMatches.OwnIdOf(report);
        if (!reports.TryGetValue(uniqueId, out var known) || known != report)
        {
            reports[uniqueId] = report;
            SaveDataManager.Instance.SaveActiveMatches(reports);
        }
    }

    /// <summary>Forgets a match, by its id or by itself.</summary>
    public void DeleteMatchReport(MatchReport? report, string? uniqueId = null)
    {
        var reports = Shared.activeMatchReports;
        var id = uniqueId ?? reports.FirstOrDefault(entry => entry.Value == report).Key;
        if (id != null && reports.Remove(id))
        {
            SaveDataManager.Instance.SaveActiveMatches(reports);
        }
    }

    /// <summary>Ends a match whose result was seen. The day's challenge stays to be looked at until the next one.</summary>
    public void CloseMatch(MatchReport report)
    {
        report.UnseenResult = null;
        if (report.IsDailyChallenge)
        {
            SaveDataManager.Instance.SaveActiveMatches(Shared.activeMatchReports);
        }
        else
        {
            DeleteMatchReport(report);
        }
    }

    public void DeleteActiveReport() => DeleteMatchReport(Shared.currentMatchReport);

    /// <param name="score">Negative for a match that was lost.</param>
    public void AddScoreToAverages(int score)
    {
        var data = UserStateUtil.Data;
        data.RecentPvPScores.Add(score);
        data.RecentPvPScores.RemoveRange(0, Math.Max(0, data.RecentPvPScores.Count - ScoresKept));
        UserStateUtil.WriteDataToDisk(data);
    }

    /// <summary>What the player usually scores.</summary>
    public int GetRecentAverageScore(bool log) => OpponentStrength.UsualScore(log);
}
