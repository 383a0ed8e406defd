/*
 * Builds one record for each kind of match event and finds the right one from an event's rules,
 * its type or its page. The records carry data and delegates, while the work is done by the
 * members that RankingKind and MapKind override. Static properties are initialised in the order of
 * the text, so All has to stay below the records it lists, or it would hold nulls. The filtered
 * sequences run over All again at each use, and every lookup returns the first match, or null when
 * none fits.
 */
using Game.Maps;

/// <summary>
/// The kinds of events that are played in matches. Cards, lists, pages, unlocks, adverts and reminders walk over them,
/// so a new kind is one more record here.
/// </summary>
public static class EventKinds
{
    /// <summary>
    /// Points add up: 300 before and a match of 120 make 420. Count has to agree with Scoring,
    /// because Scoring is what HasRules compares to tell this kind from CrownCup.
    /// </summary>
    public static RankingKind LuckyWeek { get; } = new()
    {
        Type = QVEventType.Totaliser,
        Scoring = LeaderBoardTypes.AdditiveScore,
        Count = (before, match) => before + match,
        StandingTitle = "total_score_today",
        Unlock = new(
            settings => settings.TotaliserUnlockKey, settings => settings.TotaliserUnlockLevel,
            "popupUnlock_totaliser", "icon_unlock_totaliser", "reward_road_totaliser_unlocked_title"),
        Advert = InterstitialGameType.Totaliser,
        EndReminder = LocalNotificationType.Totaliser,
        Art = "lucky-week",
        Emblem = "objects/four-leaf-clover",
        Sky = Fill.Down("#6CC6E8", "#D5F5F2"),
        MatchLook = EventDisplaySettings.Wearing("lucky-week", "#2BA592", "#FBFFFD"),
        Page = SlideType.Totaliser,
        Show = pages => pages.ShowTotaliser,
        Ending = PopupTypes.LeaderboardTotaliserScoreComplete,
    };

    /// <summary>
    /// The better result stays: 300 before and a match of 120 leave 300, while a match of 350 makes
    /// it 350.
    /// </summary>
    public static RankingKind CrownCup { get; } = new()
    {
        Type = QVEventType.Highscore,
        Scoring = LeaderBoardTypes.BestScore,
        Count = Math.Max,
        StandingTitle = "outro_best_score",
        Unlock = new(
            settings => settings.HighScoreUnlockKey, settings => settings.HighScoreUnlockLevel,
            "popupUnlock_highscore", "icon_unlock_highscore", "reward_road_highscore_unlocked_title"),
        Advert = InterstitialGameType.Highscore,
        EndReminder = LocalNotificationType.Highscore,
        Art = "crown-cup",
        Emblem = "objects/crown",
        Sky = Fill.Down("#F58ABB", "#FFD9EA"),
        MatchLook = EventDisplaySettings.Wearing("crown-cup", "#D9609E", "#FFFCFE"),
        Page = SlideType.Highscore,
        Show = pages => pages.ShowHighscore,
        Ending = PopupTypes.LeaderboardBestScoreComplete,
    };

    /// <summary>
    /// Its rules have the same class as those of MiniGame, so GameType alone separates the two.
    /// Keeper and ProgressIn are delegates, so the world is asked for its methods when they are
    /// called and not while these records are built.
    /// </summary>
    public static MapKind Journey { get; } = new()
    {
        Type = QVEventType.Journey,
        GameType = EventGameType.Journey,
        Keeper = JourneysMatchEventMethods.Get,
        ProgressIn = happening => JourneysMatchEventMethods.Get().GetCreateJourneysProgressUserState(happening, writeMissingToServer: false),
        Unlock = new(
            settings => settings.JourneysUnlockKey, settings => settings.JourneysUnlockLevel,
            "popupUnlock_journeys_alt", "icon_unlock_journeys", "event_journeys_name"),
        Advert = InterstitialGameType.Journey,
        EndReminder = LocalNotificationType.JourneyEnding,
        Emblem = "objects/world-map",
        Theme = MapTheme.OfJourney,
        MatchLook = EventDisplaySettings.Wearing("journey", "#7C73DB", "#FDFCFF"),
        Page = SlideType.Journeys,
        Show = pages => pages.ShowJourneys,
        Ending = PopupTypes.JourneyChallengeComplete,
    };

    /// <summary>
    /// Without an Unlock it stays out of Listed and Keepers, yet each Of still finds it. Its theme
    /// ignores the rules, so its events share one landmark and one sky.
    /// </summary>
    public static MapKind MiniGame { get; } = new()
    {
        Type = QVEventType.MiniGame,
        GameType = EventGameType.MiniGames,
        Keeper = MiniGameEventMethods.Get,
        ProgressIn = happening => MiniGameEventMethods.Get().GetCreateMiniGamesProgressUserState(happening, writeMissingToServer: false),
        Theme = _ => MapTheme.Garden,
        Page = SlideType.MiniGames,
        Show = pages => pages.ShowMiniGame,
        Ending = PopupTypes.MiniGameChallengeComplete,
    };

    /// <summary>In the order in which their unlocks are announced.</summary>
    public static IReadOnlyList<EventKind> All { get; } = [LuckyWeek, CrownCup, Journey, MiniGame];

    /// <summary>
    /// Both of these return the same LeaderboardMatchEventMethods from Events, which is why Keepers
    /// needs Distinct.
    /// </summary>
    public static IEnumerable<RankingKind> Rankings => All.OfType<RankingKind>();

    /// <summary>Those that stand among the events.</summary>
    public static IEnumerable<EventKind> Listed => All.Where(kind => kind.Unlock != null);

    /// <summary>They keep the happenings of the listed kinds.</summary>
    public static IEnumerable<MatchEventMethods> Keepers => Listed.Select(kind => kind.Events).Distinct();

    /// <summary>Null for rules of no such event.</summary>
    public static EventKind? Of(EventConfigurationBase? rules) => All.FirstOrDefault(kind => rules != null && kind.HasRules(rules));

    /// <summary>
    /// Two kinds with the same type would hide the later one, since the search stops at the first
    /// in the order of All.
    /// </summary>
    public static EventKind? Of(QVEventType type) => All.FirstOrDefault(kind => kind.Type == type);

    /// <summary>The kind whose page that is.</summary>
    public static EventKind? Of(SlideType page) => All.FirstOrDefault(kind => kind.Page == page);
}
