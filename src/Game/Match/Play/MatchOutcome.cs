namespace MatchMain;

/// <summary>Decides how a match ended, and who won it.</summary>
internal sealed class MatchOutcome(Model model, MatchReport report)
{
    public (CompletionType Completion, bool HasWon) Decide()
    {
        if (report.CompletionType == CompletionType.resignation)
        {
            return (CompletionType.resignation, false);
        }

        if (report.TimeLimitType == TimeLimitTypes.Game && model.timeLeft <= 0)
        {
            return (CompletionType.serverTimeOut, false);
        }

        if (model.scoreTarget > 0)
        {
            return (report.CompletionType, report.TotalScore1 >= model.scoreTarget);
        }

        return report.TotalScore1 != report.TotalScore2
            ? (CompletionType.pointsVictory, report.TotalScore1 > report.TotalScore2)
            : (CompletionType.tiebreakerVictory, HasBetterLines());
    }

    /// <summary>On equal totals the best line decides, then the next.</summary>
    private bool HasBetterLines() =>
        model.GetDescendingScores(1)
            .Zip(model.GetDescendingScores(2))
            .Where(pair => pair.First != pair.Second)
            .Select(pair => pair.First > pair.Second)
            .FirstOrDefault();
}
