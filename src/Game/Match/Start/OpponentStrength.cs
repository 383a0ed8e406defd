namespace Global;

/// <summary>How strong the next opponent is whom the game picks. That follows how well the player did lately.</summary>
internal static class OpponentStrength
{
    private const int LowestUsualScore = 100;

    private static DifficultySettings Difficulty => ClientProperties.Get("DifficultySettings", new DifficultySettings());

    private static OnboardingSettings Onboarding => GameModel.getInstance().OnboardingSettings;

    private static bool IsLearning => UserStateUtil.Data.CurrentLevel <= Onboarding.InstantFirstGamesScalingCutoffLevel;

    private static IEnumerable<double> RecentPoints => UserStateUtil.Data.RecentPvPScores
        .Select(score => Math.Abs((double)score))
        .DefaultIfEmpty(UserStateUtil.Data.ScoreAgainstEasyOpponent);

    /// <summary>Newcomers' first journeys are easier.</summary>
    private static float FirstJourneysScaling
    {
        get
        {
            const int lastLevelOfNewcomers = 15;
            var data = UserStateUtil.Data;
            var scaling = Onboarding.JourneysFirstGamesScaling;
            return data.CurrentLevel <= lastLevelOfNewcomers && data.TotalJourneysEventsCompleted < scaling.Length
                ? scaling[data.TotalJourneysEventsCompleted]
                : 1;
        }
    }

    /// <summary>The next bot's strength, and the points that it keeps to where the player is new: nobody learns from a wall.</summary>
    public static (int Strength, int? Aim) NextBot()
    {
        var points = NextAim();
        return (StrengthFor(points), IsLearning ? points : null);
    }

    /// <summary>The points that the next opponent should make.</summary>
    public static int NextAim() =>
        EasyAim(UserStateUtil.Data.TotalInstantGamesPlayed) is > 0 and var easy ? easy
        : IsLearning ? LearnersAim()
        : UsualScore(log: true);

    /// <summary>What an opponent aims at who is there to be beaten, or 0.</summary>
    /// <param name="game">Matches of this kind that the player had played before.</param>
    public static int EasyAim(int game) => IsLearning ? Onboarding.InstantFirstGamesScoreTargets.ElementAtOrDefault(game) : 0;

    /// <summary>The points that the opponent of a journey's round should make.</summary>
    public static float AimIn(JourneysConfig round) => UsualScore(log: true) * round.AIDifficulty * FirstJourneysScaling;

    public static int StrengthFor(float targetScore) => BotUtil.GetBotDifficulty(targetScore, Difficulty);

    /// <summary>What the player usually scores: less after losses, more after many wins.</summary>
    public static int UsualScore(bool log) => InForm((int)RecentPoints.Average(), log);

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
            Log.Info($"[{nameof(OpponentStrength)}]: scores ({string.Join(", ", scores)}) usual {usual}, "
                + $"{wins} wins in a row, less {deduction:P0}, more {increase:P0}: {result}");
        }

        return result;
    }
}
