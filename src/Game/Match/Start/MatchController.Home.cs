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
    /// A match against the bot, by default in the player's language.
    /// </summary>
    public void StartBotMatch(
        DictionaryCode? language = null,
        StartLocation startLocation = StartLocation.HomeScreen,
        StartState startState = StartState.Regular)
    {
        var (strength, aim) = OpponentStrength.NextBot();
        StartBotMatch(
            strength,
            EventController.getInstance().StandardBotEventConfiguration,
            startLocation,
            startState,
            language,
            aim);
    }

    /// <summary>Goes on with the match against the bot that was played last, or begins one.</summary>
    public void PlayTheBot()
    {
        if (RunningMatches.FirstOrDefault(match => match.Opponent == OpponentType.Bot) is { } left)
        {
            Resume(left);
        }
        else
        {
            StartDefaultOfflineBotMatch(StartLocation.HomeScreen, StartState.Regular);
        }
    }

    public void Resume(MatchReport report)
    {
        if (report.IsDailyChallenge)
        {
            StartDailyChallenge(StartLocation.HomeScreen);
        }
        else if (report.Opponent == OpponentType.Bot && report.MatchType == MatchType.standAloneOffline)
        {
            var id = Shared.activeMatchReports.First(entry => entry.Value == report).Key;
            ContinueBotMatch(id, StartLocation.HomeScreen, StartState.Continue);
        }
    }

    private static bool CanGoOn(MatchReport report) =>
        report.Version >= MatchReport.MinimumVersion
        && (report.CompletionType == CompletionType.incomplete || AwaitsResult(report))
        && (report.IsDailyChallenge
            ? report.RoomId == DailyChallengeController.GetInstance().GetDailyMatchId()
                && (!DailyChallengeController.GetInstance().HasCompletedToday() || AwaitsResult(report))
            : report is { Opponent: OpponentType.Bot, MatchType: MatchType.standAloneOffline });

    /// <summary>All words were laid, but the game was closed before the player could see the result.</summary>
    private static bool AwaitsResult(MatchReport? report) =>
        report is { UnseenResult: not null }
        || (report is { CompletionType: CompletionType.incomplete, BoardRows: { } rows } && report.RoundData1.Count == rows.Count);
}
