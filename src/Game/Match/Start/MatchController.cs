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

    private static GameModel Shared => GameModel.getInstance();

    /// <summary>Today's challenge, or what is left of it. Whoever gave it up may try again.</summary>
    public void StartDailyChallenge(StartLocation startLocation)
    {
        var configuration = EventController.getInstance().DailyChallengeEventConfiguration;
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

        Open(new(report, configuration), startLocation);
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
        DictionaryCode? language = null,
        int? aim = null)
    {
        var report = MakeReport(
            configuration, MatchType.standAloneOffline, MatchReportUtil.GetSimpleSeed(), OpponentType.Bot, language);
        MeetSomebodyElse(report);
        (report.AIDifficulty, report.BotAim) = (botDifficulty, aim);
        report.AnalyticsGameStartState = startState;
        report.RoomId = BotMatchId(configuration.EventName ?? "", report.DictionaryCode);
        AddMatchReport(report.RoomId, report);
        Log.Info($"StartBotMatch: {configuration.EventName}   dictionaryCodeAsString:  "
            + LocaleUtil.GetDictionaryCodeAsString(report.DictionaryCode));
        Open(new(report, configuration), startLocation);
    }

    public void ContinueBotMatch(string botEventId, StartLocation startLocation, StartState startState) => Open(
        new(Shared.activeMatchReports[botEventId], EventController.getInstance().StandardBotEventConfiguration), startLocation);

    /// <summary>Goes on with the match of the event that the caller has made current.</summary>
    public void ContinueEvent(string eventId, StartLocation startLocation, StartState startState)
    {
        var report = Shared.activeMatchReports[eventId];
        report.JourneyRound ??= NextJourneyRound;
        Open(Shared.InPlay with { Report = report }, startLocation);
    }

    /// <summary>A match of the event was begun and can go on, or its result wasn't seen.</summary>
    public static bool IsLeftOpen(HappeningData? happening) =>
        happening?.Id is { } id && Shared.activeMatchReports.GetValueOrDefault(id)
            is { UnseenResult: not null } or { CompletionType: CompletionType.incomplete, RoundData1.Count: > 0 };

    /// <summary>Starts a match of the event that the caller has made current, or goes on with the one that was left.</summary>
    public void EventClicked(StartLocation startLocation, StartState startState)
    {
        var chosen = Shared.InPlay;
        if (chosen.Rules is not { } configuration)
        {
            Log.Error($"[{nameof(MatchController)}]: no event is chosen");
            return;
        }

        if (IsLeftOpen(chosen.Happening))
        {
            ContinueEvent(chosen.Happening!.Id!, startLocation, startState);
            return;
        }

        var isSeeded = configuration.TileOrderSettings.OrderType == TileOrderTypes.Seeded;
        var seed = isSeeded
            ? MatchReportUtil.GetDailySeed(new DateTimeOffset(ServerTimeUtil.GetServerTime()).ToUnixTimeMilliseconds())
            : MatchReportUtil.GetSimpleSeed();
        var place = NextJourneyRound;
        var round = place is { } at ? ((MapEventConfiguration)configuration).RoundConfigurations.ElementAtOrDefault(at) : null;
        var (type, opponent) = round?.GamePlayType switch
        {
            GamePlayType.Instant => (MatchType.eventOnline, OpponentType.Human),
            GamePlayType.Bot => (MatchType.eventOffline, OpponentType.Bot),
            _ => (MatchType.eventOffline, configuration.OpponentType),
        };
        var report = MakeReport(configuration, type, seed, opponent);
        report.JourneyRound = place;
        report.AlternateSeed = MatchReportUtil.GetSimpleSeed();
        report.UseAlternateSeed = round?.GamePlayType == GamePlayType.Bot && Shared.PlayerOrderSetting.OpponentPlaysFirstJourneysTobiro;
        var theirScore = round == null ? 0 : OpponentStrength.AimIn(round);
        report.AIDifficulty = round == null ? 0 : OpponentStrength.StrengthFor(theirScore);

        if (!UserStateUtil.Data.CompletedCurrencyTutorial)
        {
            report.AIDifficulty = Shared.OnboardingSettings.SecondGameBotDifficulty;
        }

        var id = (startLocation == StartLocation.Tutorial ? null : chosen.Happening?.Id) ?? configuration.EventName ?? "";
        report.AnalyticsGameStartState = startState;
        Open(chosen with { Report = report }, startLocation);
        if (type == MatchType.eventOnline)
        {
            FindRecordingForEvent(id, report, configuration, (int)theirScore);
        }
        else
        {
            report.RoomId = id;
            AddMatchReport(id, report);
        }
    }

    /// <summary>The player has chosen an event; its match may follow.</summary>
    public void SetEvent(EventConfigurationBase? configuration, HappeningData? happening = null) =>
        Shared.InPlay = new(null, configuration, happening);

    public EventConfigurationBase? GetCurrentEvent() => Shared.CurrentEventConfig;

    public HappeningData? GetCurrentHappeningData() => Shared.CurrentHappeningData;

    /// <summary>The points that end the match, 0 where the card must be filled.</summary>
    public int GetScoreTarget() =>
        Shared.InPlay.JourneyRound is { GamePlayType: GamePlayType.ScoreTarget } round ? round.ScoreTarget : 0;

    /// <summary>The place on the map of the journey that the player has chosen.</summary>
    private static int? NextJourneyRound =>
        Shared.InPlay is { Rules: MapEventConfiguration { EventGameType: EventGameType.Journey } map } chosen
            ? map.GetCurrentRoundNumber(chosen.Happening)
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
        report.UnseenResult == null
        && (report.CompletionType == CompletionType.resignation
            || (report.DictionaryCode != UserStateUtil.WordLanguage
                && report is { RoundData1.Count: 0, TotalHintsBought: 0, TotalHintsRewardedVideo: 0 }));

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

    private static void Open(MatchInPlay match, StartLocation startLocation)
    {
        // What waits for the home screen could lead elsewhere from within the match.
        PopupManager.Instance?.DropAllButRewards();
        RewardUtil.PvPChestController.ResetIfDue();
        match.Report!.AnalyticsGameStartLocation = startLocation;
        Shared.InPlay = match;
        GameShell.getInstance().GoToMatchIntroScene();
    }
}
