/*
 * Holds the rules of the bot, player, daily challenge and tutorial matches, and answers at which
 * level each type of event opens. The rules start from built-in ones, and Read replaces them with
 * settings documents of the right kind. Join ties RefreshEvents to new settings, a restored
 * connection and a change of language. The static methods keep no state: they look the type up in
 * EventKinds and compare with the player's level.
 */
using BrastelApi.Happenings;

namespace Global;

/// <summary>The rules of the matches that are always there, and the levels at which timed events open.</summary>
public sealed class EventController
{
    /// <summary>
    /// Each holder starts with built-in rules, so EventConfig is never null when Read takes it as
    /// the fallback, or when a property casts it.
    /// </summary>
    private readonly PelvaneEvent bot = new() { EventConfig = BuiltInEvents.Bot() };
    private readonly PelvaneEvent pvp = new() { EventConfig = BuiltInEvents.Pvp() };
    private readonly PelvaneEvent dailyChallenge = new() { EventConfig = BuiltInEvents.DailyChallenge() };
    private readonly PelvaneEvent tutorial = new() { EventConfig = BuiltInEvents.Tutorial() };

    public EventController() => SetupStandaloneEvents();

    public static EventController getInstance() => World.Current.Get<EventController>();

    public static EventSettings Settings => ClientProperties.Get("EventSettings", new EventSettings());

    /// <summary>The rules stay as they are, whatever settings come.</summary>
    public bool UseLocalEventData { get; set; }

    /// <summary>
    /// The cast holds as long as the built-in rules and the type given to Read for this holder are
    /// both StandardEventConfiguration.
    /// </summary>
    public StandardEventConfiguration StandardBotEventConfiguration => (StandardEventConfiguration)bot.EventConfig!;

    public StandardEventConfiguration StandardPvpEventConfiguration => (StandardEventConfiguration)pvp.EventConfig!;

    public DailyChallengeEventConfiguration DailyChallengeEventConfiguration =>
        (DailyChallengeEventConfiguration)dailyChallenge.EventConfig!;

    public EventConfigurationBase TutorialEventConfiguration => tutorial.EventConfig!;

    public static string GetUnlockKey(QVEventType type) => Unlock(type)?.Key(Settings) ?? "";

    /// <summary>
    /// A type without an unlock passes an empty key and level 0 as its fallback.
    /// </summary>
    public static int GetUnlockLevel(QVEventType type) =>
        GameData.Instance.UnlockLevelOf(GetUnlockKey(type), Unlock(type)?.Level(Settings) ?? 0);

    /// <summary>
    /// Min throws on an empty sequence, so at least one kind must be listed.
    /// </summary>
    public static int GetEarliestEventUnlockLevel() => EventKinds.Listed.Min(kind => GetUnlockLevel(kind.Type));

    public static bool IsUnlocked(QVEventType type) => UserStateUtil.Data.CurrentLevel >= GetUnlockLevel(type);

    public static FeaturePanelPair GetFeatureUnlockInfo(QVEventType type)
    {
        var unlock = Unlock(type);
        // An unlock can only come from a kind that was found, so the second lookup cannot give
        // null here. Without an unlock, the events and the happening stay null and the names below
        // become empty.
        var events = unlock == null ? null : EventKinds.Of(type)!.Events;
        var happening = events?.GetActiveEventByEventType(type);
        return new FeaturePanelPair
        {
            UnlockPopupTitleKey = "feature_level_unlocked_title_event",
            UnlockPopupDescKey = "feature_level_unlocked_desc_event",
            UnlockPopupImageName = unlock?.PopupImage ?? "",
            RewardRoadTitleKey = unlock?.RoadTitle ?? "",
            RewardRoadIconName = unlock?.RoadIcon ?? "",
            HappeningData = happening,
            EventConfig = events?.GetEventContent<EventConfigurationBase>(happening),
        };
    }

    public void EventPanelClicked(HappeningData? happening, EventConfigurationBase? eventConfig, string fromLocation) =>
        HomeScreen.getInstance()?.ShowEvent(happening, eventConfig, fromLocation, fromHomeScreen: true, completedEvent: false);

    /// <summary>Takes over the settings as they are now.</summary>
    public void RefreshEvents()
    {
        if (!UseLocalEventData)
        {
            SetupStandaloneEvents();
        }

        // Runs even when local rules are kept, since it does not depend on them.
        QvTrackingHelpers.TrackLingeringHappeningsFinished();
    }

    internal static void Join(GameEvents game)
    {
        game.SettingsChanged += Refresh;
        ConnectionManager.getInstance().AppReConnected += Refresh;
        Texts.Current.LanguageChanged += Refresh;

        // Looks the controller up on each call instead of holding on to one, so the refresh
        // reaches the one that belongs to the current World.
        static void Refresh() => getInstance().RefreshEvents();
    }

    private static EventUnlock? Unlock(QVEventType type) => EventKinds.Of(type)?.Unlock;

    /// <summary>A document of another kind of match would leave this one without rules, so the last good ones stay.</summary>
    private static void Read<T>(string key, PelvaneEvent holder) where T : EventConfigurationBase
    {
        // The present rules are passed as the default, so a missing document does not bring back
        // the built-in ones after a good one has been read.
        var configuration = ClientProperties.Get(key, (T)holder.EventConfig!);
        if (configuration.EventGameType == holder.GameType)
        {
            holder.EventConfig = configuration;
        }
        else
        {
            TableCheck.Report($"[EventController]: '{key}' must have the EventGameType {(int)holder.GameType}.");
        }

        // Runs in both cases, so rules that were kept are set up again on each refresh.
        // SetUpForUseInGame must therefore bear being repeated on the same object.
        holder.EventConfig!.SetUpForUseInGame();
    }

    private void SetupStandaloneEvents()
    {
        Read<StandardEventConfiguration>("StandardBotEvent", bot);
        Read<StandardEventConfiguration>("StandardPvpEvent", pvp);
        Read<DailyChallengeEventConfiguration>("DailyChallengeEvent", dailyChallenge);
        // The tutorial has no settings document, so its built-in rules are only set up.
        TutorialEventConfiguration.SetUpForUseInGame();
    }
}
