namespace MatchMain;

/// <summary>The match that is being started or played, as its screens ask for it.</summary>
internal static class CurrentMatch
{
    public static MatchReport? Report => GameModel.getInstance().currentMatchReport;

    public static bool IsDailyChallenge => Report is { IsDailyChallenge: true };
}
