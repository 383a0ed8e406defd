namespace Global;

/// <summary>What a start screen needs.</summary>
public sealed partial class MatchController
{
    /// <summary>Matches to go on with, those that were played last first.</summary>
    public IReadOnlyList<MatchReport> RunningMatches =>
    [
        .. Shared.activeMatchReports.Values.Where(CanGoOn).Reverse(),
    ];

    /// <summary>
    /// A match against the bot, by default in the player's language. The first opponents are easy to beat, later ones
    /// are of any strength.
    /// </summary>
    public void StartBotMatch(
        DictionaryCode? language = null,
        StartLocation startLocation = StartLocation.HomeScreen,
        StartState startState = StartState.Regular)
    {
        var targets = Shared.OnboardingSettings.InstantFirstGamesScoreTargets;
        var games = UserStateUtil.Data.TotalPvpGamesPlayed;
        StartBotMatch(
            games < targets.Length ? StrengthFor(targets[games]) : AnyStrength(),
            EventController.getInstance().StandardBotEventConfiguration,
            startLocation,
            startState,
            language);
    }

    public void Resume(MatchReport report)
    {
        if (report.EventGameType == EventGameType.DailyChallenge)
        {
            StartDailyChallenge(StartLocation.HomeScreen);
        }
        else if (report.Opponent == OpponentType.Bot && report.MatchType == MatchType.standAloneOffline)
        {
            ContinueBotMatch(report.RoomId ?? "", StartLocation.HomeScreen, StartState.Continue);
        }
    }

    private static bool CanGoOn(MatchReport report) =>
        report.CompletionType == CompletionType.incomplete
        && (report.EventGameType == EventGameType.DailyChallenge
            ? report.RoomId == DailyChallengeController.GetInstance().GetDailyMatchId()
                && !DailyChallengeController.GetInstance().HasCompletedToday()
            : report is { Opponent: OpponentType.Bot, MatchType: MatchType.standAloneOffline });
}
