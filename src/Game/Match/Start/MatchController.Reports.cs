namespace Global;

/// <summary>The matches that are still played, and how well the player did lately.</summary>
public sealed partial class MatchController
{
    private const int ScoresKept = 10;
    private const int LowestUsualScore = 100;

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

    /// <summary>What the player usually scores: less after losses, more after many wins.</summary>
    public int GetRecentAverageScore(bool log) => InForm((int)RecentPoints.Average(), log);

    /// <summary>
    /// A little less than the player makes in every other match. An average won't do for beginners: one full card lifts
    /// it above most of their matches.
    /// </summary>
    private static int LearnersAim()
    {
        const float easier = 0.95f;
        var points = RecentPoints.Order().ToList();
        return (int)(easier * InForm((int)points[(points.Count - 1) / 2], log: true));
    }

    private static IEnumerable<double> RecentPoints => UserStateUtil.Data.RecentPvPScores
        .Select(score => Math.Abs((double)score))
        .DefaultIfEmpty(UserStateUtil.Data.ScoreAgainstEasyOpponent);

    /// <summary>Less after losses, more after many wins.</summary>
    private static int InForm(int points, bool log)
    {
        var settings = Difficulty;
        var scores = UserStateUtil.Data.RecentPvPScores;
        var usual = Math.Max(LowestUsualScore, points);
        var newestFirst = Enumerable.Reverse(scores).ToList();
        var wins = newestFirst.TakeWhile(score => score >= 1).Count();

        var (deduction, increase) = (0f, 0f);
        if (wins < settings.WinStreakThreshold)
        {
            var deductions = settings.ConsecutiveLossPercentageDeductions;
            var losses = newestFirst.Take(deductions.Count).Count(score => score <= 0);
            deduction = deductions.Take(losses).Sum();
        }
        else if (wins % Math.Max(1, settings.WinStreakIncreaseMatchFrequency) == 0)
        {
            increase = settings.WinStreakPercentageIncrease;
        }

        var result = usual - Math.Max(0, (int)(deduction * usual)) + Math.Max(0, (int)(increase * usual));
        if (log)
        {
            Log.Info($"[{nameof(MatchController)}]: GetRecentAverageScore ({string.Join(", ", scores)}) usual {usual}, "
                + $"{wins} wins in a row, less {deduction:P0}, more {increase:P0}: {result}");
        }

        return result;
    }

    /// <summary>The points that the next opponent should make whom the game picks.</summary>
    internal int NextAim() =>
        EasyAim(UserStateUtil.Data.TotalInstantGamesPlayed) is > 0 and var easy ? easy
        : IsLearning ? LearnersAim()
        : GetRecentAverageScore(true);

    /// <summary>The next bot's strength, and the points that it keeps to where the player is new: nobody learns from a wall.</summary>
    internal (int Strength, int? Aim) NextBot()
    {
        var points = NextAim();
        return (StrengthFor(points), IsLearning ? points : null);
    }

    /// <summary>What an opponent aims at who is there to be beaten, or 0.</summary>
    /// <param name="game">Matches of this kind that the player had played before.</param>
    internal static int EasyAim(int game) =>
        IsLearning ? Shared.OnboardingSettings.InstantFirstGamesScoreTargets.ElementAtOrDefault(game) : 0;

    /// <summary>The points that the opponent of a journey's round should make.</summary>
    internal float AimIn(JourneysConfig round) => GetRecentAverageScore(true) * round.AIDifficulty * FirstJourneysScaling;

    private static DifficultySettings Difficulty => ClientProperties.Get("DifficultySettings", new DifficultySettings());

    private static bool IsLearning =>
        UserStateUtil.Data.CurrentLevel <= Shared.OnboardingSettings.InstantFirstGamesScalingCutoffLevel;

    /// <summary>Newcomers' first journeys are easier.</summary>
    private static float FirstJourneysScaling
    {
        get
        {
            const int lastLevelOfNewcomers = 15;
            var data = UserStateUtil.Data;
            var scaling = Shared.OnboardingSettings.JourneysFirstGamesScaling;
            return data.CurrentLevel <= lastLevelOfNewcomers && data.TotalJourneysEventsCompleted < scaling.Length
                ? scaling[data.TotalJourneysEventsCompleted]
                : 1;
        }
    }

    internal static int StrengthFor(float targetScore) => BotUtil.GetBotDifficulty(targetScore, Difficulty);
}
