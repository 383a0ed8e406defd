using Backend;
using MorlenMultiplayer.RoundBased;

namespace MatchMain;

/// <summary>Decides how a match ended, and who won it.</summary>
internal sealed class MatchOutcome(MatchModel model, MatchReport report, QvRoom? room)
{
    private static long Me => MatchController.getInstance().MyUserId;

    /// <summary>Here, or on another machine.</summary>
    private bool HasResigned =>
        report.CompletionType == CompletionType.resignation || room?.GetMyPlayerStatus() == PlayerStatus.Resigned;

    private bool HasTimedOut => report.IsOfflineMatch
        ? report.TimeLimitType == TimeLimitTypes.Game && model.timeLeft <= 0
        : room?.GetMyPlayerStatus() == PlayerStatus.TimedOut;

    /// <summary>The totals must stand in the report.</summary>
    public void WriteIntoReport()
    {
        (report.CompletionType, var hasWon) = Decide();
        report.WinnerId = hasWon ? Me : report.IsOfflineMatch ? -1 : room?.OtherPlayer()?.UserId ?? 0;
    }

    private (CompletionType Completion, bool HasWon) Decide()
    {
        var theyResigned = room?.TheirStatus() == PlayerStatus.Resigned;
        if (theyResigned || HasResigned)
        {
            return (CompletionType.resignation, theyResigned);
        }

        // When both have let the time run out, the points decide.
        var theyTimedOut = room?.TheirStatus() == PlayerStatus.TimedOut;
        if (theyTimedOut != HasTimedOut)
        {
            return (CompletionType.serverTimeOut, theyTimedOut);
        }

        if (model.HasGoal)
        {
            return (report.CompletionType, model.HasReachedGoal);
        }

        return report.TotalScore1 != report.TotalScore2
            ? (CompletionType.pointsVictory, report.TotalScore1 > report.TotalScore2)
            : (CompletionType.tiebreakerVictory, model.HasBetterLines ?? WinsFullTie());
    }

    /// <summary>Two people must name the same winner: the one who was challenged.</summary>
    private bool WinsFullTie() => room?.LiveOpponent()?.UserId == report.ChallengerUserId;
}
