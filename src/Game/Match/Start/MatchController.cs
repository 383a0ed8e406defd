using BrastelApi;
using BrastelApi.Happenings;

namespace Global;

/// <summary>
/// Starts every kind of match: makes its rules current, finds or makes its report, and opens the match intro, which
/// does the rest.
/// </summary>
public sealed partial class MatchController
{
    private const float WeakestBot = 40;
    private const float StrongestBot = 70;

    private readonly SeededRandom luck = new(MatchReportUtil.GetSimpleSeed());

    public static MatchController getInstance() => World.Current.Get<MatchController>();

    /// <summary>0 before the first login.</summary>
    public long MyUserId => Brastel.Instance?.QueueExecutor.UserId ?? 0;

    private static Model Shared => Model.getInstance();

    /// <summary>Today's challenge, or what is left of it. Whoever gave it up may try again.</summary>
    public void StartDailyChallenge(StartLocation startLocation)
    {
        var configuration = EventController.getInstance().DailyChallengeEventConfiguration;
        SetEvent(configuration);
        var day = DailyChallengeController.GetInstance();
        day.CheckResetDate();
        day.BeginFirstDay();
        var id = day.GetDailyMatchId();
        if (day.HasCompletedToday()
            && !AwaitsResult(Shared.activeMatchReports.GetValueOrDefault(id)))
        {
            PopupManager.Instance?.ShowDailyChallengeCompletedPopup();
            return;
        }

        foreach (var old in Shared.activeMatchReports.Keys.Where(day.IsExpiredDailyChallengeId).ToList())
        {
            DeleteMatchReport(null, old);
        }

        if (!Shared.activeMatchReports.TryGetValue(id, out var report) || BeginsAnew(report))
        {
            report = MakeReport(configuration, MatchType.standAloneOffline, -1, OpponentType.None);
            report.RoomId = id;
            report.AnalyticsGameStartState = StartState.Regular;
            AddMatchReport(id, report);
        }

        Open(report, startLocation);
    }

    /// <summary>A match against a bot of average strength.</summary>
    public void StartDefaultOfflineBotMatch(StartLocation startLocation, StartState startState) => StartBotMatch(
        luck.Range(WeakestBot, StrongestBot),
        EventController.getInstance().StandardBotEventConfiguration,
        startLocation,
        startState);

    /// <summary>Replaces the match against the same event's bot that was left in the same language.</summary>
    public void StartBotMatch(
        float botDifficulty,
        EventConfigurationBase configuration,
        StartLocation startLocation,
        StartState startState,
        DictionaryCode? language = null)
    {
        SetEvent(configuration);
        var report = MakeReport(
            configuration, MatchType.standAloneOffline, MatchReportUtil.GetSimpleSeed(), OpponentType.Bot, language);
        MeetSomebodyElse(report);
        report.AIDifficulty = botDifficulty;
        report.AnalyticsGameStartState = startState;
        report.RoomId = BotMatchId(configuration.EventName ?? "", report.DictionaryCode);
        AddMatchReport(report.RoomId, report);
        Log.Info($"StartBotMatch: {configuration.EventName}   dictionaryCodeAsString:  "
            + LocaleUtil.GetDictionaryCodeAsString(report.DictionaryCode));
        Open(report, startLocation);
    }

    public void ContinueBotMatch(string botEventId, StartLocation startLocation, StartState startState)
    {
        SetEvent(EventController.getInstance().StandardBotEventConfiguration);
        Open(Shared.activeMatchReports[botEventId], startLocation);
    }

    /// <summary>Goes on with an event's match, whose rules and happening the caller has made current.</summary>
    public void ContinueEvent(string eventId, StartLocation startLocation, StartState startState) =>
        Open(Shared.activeMatchReports[eventId], startLocation);

    /// <summary>Starts a match of the event whose rules and happening the caller has made current.</summary>
    public void EventClicked(StartLocation startLocation, StartState startState)
    {
        if (Shared.CurrentEventConfig is not { } configuration)
        {
            Log.Error($"[{nameof(MatchController)}]: no event is chosen");
            return;
        }

        var isSeeded = configuration.TileOrderSettings.OrderType == TileOrderTypes.Seeded;
        var seed = isSeeded
            ? MatchReportUtil.GetDailySeed(new DateTimeOffset(ServerTimeUtil.GetServerTime()).ToUnixTimeMilliseconds())
            : MatchReportUtil.GetSimpleSeed();
        var round = CurrentJourneyRound;
        var type = round?.GamePlayType == GamePlayType.Instant ? MatchType.eventOnline : MatchType.eventOffline;
        var report = MakeReport(configuration, type, seed, configuration.OpponentType);
        report.AlternateSeed = MatchReportUtil.GetSimpleSeed();
        if (round?.GamePlayType == GamePlayType.Bot)
        {
            report.UseAlternateSeed = Shared.PlayerOrderSetting.OpponentPlaysFirstJourneysTobiro;
            report.AIDifficulty = StrengthFor(GetRecentAverageScore(true) * round.AIDifficulty * FirstJourneysScaling);
        }

        if (!UserStateUtil.Data.CompletedCurrencyTutorial)
        {
            report.AIDifficulty = Shared.OnboardingSettings.SecondGameBotDifficulty;
        }

        report.RoomId = startLocation == StartLocation.Tutorial
            ? configuration.EventName
            : Shared.CurrentHappeningData?.Id ?? configuration.EventName;
        report.AnalyticsGameStartState = startState;
        AddMatchReport(report.RoomId ?? "", report);
        Open(report, startLocation);
        if (type == MatchType.eventOnline)
        {
            FindRecordingForEvent(report, configuration);
        }
    }

    public void SetEvent(EventConfigurationBase? configuration) => Shared.CurrentEventConfig = configuration;

    public EventConfigurationBase? GetCurrentEvent() => Shared.CurrentEventConfig;

    public void SetHappening(HappeningData? happening) => Shared.CurrentHappeningData = happening;

    public HappeningData? GetCurrentHappeningData() => Shared.CurrentHappeningData;

    /// <summary>The points that end the match, 0 where the card must be filled.</summary>
    public int GetScoreTarget() =>
        CurrentJourneyRound is { GamePlayType: GamePlayType.ScoreTarget } round ? round.ScoreTarget : 0;

    private static JourneysConfig? CurrentJourneyRound =>
        Shared.CurrentEventConfig is MapEventConfiguration { EventGameType: EventGameType.Journey } map
            ? map.GetCurrentRound(Shared.CurrentHappeningData)
            : null;

    private static MatchReport MakeReport(
        EventConfigurationBase configuration,
        MatchType matchType,
        int masterSeed,
        OpponentType opponent,
        DictionaryCode? language = null,
        bool isInstant = false) => new(
            language ?? UserStateUtil.WordLanguage,
            matchType,
            masterSeed,
            configuration.TimeInSeconds,
            opponent,
            configuration,
            AdManager.Instance.GetInterstitialType(configuration, isInstant));

    /// <summary>The seed decides whose face the bot wears, and nobody meets the same stranger twice running.</summary>
    private static void MeetSomebodyElse(MatchReport report)
    {
        var people = LocalProfileManager.Instance;
        var last = people.GetDisplayUserForCurrentMatch();
        while (people.GetDisplayUserForMatch(report) == last)
        {
            report.MasterSeed = (report.MasterSeed + 1) & int.MaxValue;
        }
    }

    /// <summary>Until something was done in it, a challenge follows the player's language.</summary>
    private static bool BeginsAnew(MatchReport report) =>
        report.CompletionType == CompletionType.resignation
        || (report.DictionaryCode != UserStateUtil.WordLanguage
            && report is { RoundData1.Count: 0, TotalHintsBought: 0, TotalHintsRewardedVideo: 0 });

    /// <summary>Matches in several languages may wait side by side; the first one has the event's own name.</summary>
    private static string BotMatchId(string eventName, DictionaryCode language)
    {
        var matches = Shared.activeMatchReports;
        var sameLanguage = matches.FirstOrDefault(match =>
            match.Value is { Opponent: OpponentType.Bot, MatchType: MatchType.standAloneOffline } report
            && report.EventName == eventName
            && report.DictionaryCode == language);
        return sameLanguage.Key
            ?? (matches.ContainsKey(eventName) ? $"{eventName};{LocaleUtil.GetDictionaryCodeAsString(language)}" : eventName);
    }

    private static void Open(MatchReport report, StartLocation startLocation)
    {
        report.AnalyticsGameStartLocation = startLocation;
        Shared.currentMatchReport = report;
        Controller.getInstance().GoToMatchIntroScene();
    }
}
