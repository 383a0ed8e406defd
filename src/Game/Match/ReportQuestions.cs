namespace Global;

/// <summary>What a match's report means for the player of this machine.</summary>
internal static class ReportQuestions
{
    public static bool IsWon(this MatchReport? report) => report?.WinnerId == MatchController.getInstance().MyUserId;
}
