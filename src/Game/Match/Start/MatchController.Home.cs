namespace Global;

/// <summary>What a start screen needs.</summary>
public sealed partial class MatchController
{
    /// <summary>Matches to go on with, those that were played last first.</summary>
    public IReadOnlyList<MatchReport> RunningMatches =>
    [
        .. Shared.activeMatchReports.Values.Where(CanGoOn).Reverse(),
    ];

    /// <summary>A match against a bot that suits the player, by default in the player's language.</summary>
    public void StartBotMatch(DictionaryCode? language = null) => StartBotMatch(
        SuitableStrength(),
        EventController.getInstance().StandardBotEventConfiguration,
        StartLocation.HomeScreen,
        StartState.Regular,
        language);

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

    /// <summary>The first opponents are easy to beat, later ones play about as well as the player.</summary>
    private float SuitableStrength()
    {
        var games = UserStateUtil.Data.TotalPvpGamesPlayed;
        var firstTargets = Shared.OnboardingSettings.InstantFirstGamesScoreTargets;
        return StrengthFor(games < firstTargets.Length ? firstTargets[games] : GetRecentAverageScore(true));
    }
}
