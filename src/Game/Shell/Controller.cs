/*
 * Connects the game's services with its events and holds actions that several scenes need. Start
 * subscribes to settings, login, merged documents and loaded scenes, and passes most of them on
 * through GameEvents; Update drives the dictionary, the connection and the frame event. The
 * methods for switches change the player's stored data, save it and tell whoever depends on it.
 * Language takes two steps, SetupLocale for texts and LoadDictionary for words, and the second is
 * held back around a match. The choice of the first scene is left to WayIn.
 */
using BrastelApi;
using Game.Start;

namespace Global;

/// <summary>
/// Looks after what belongs to no scene: the remote settings, the language, the player's switches and the badges.
/// </summary>
public sealed class Controller
{
    /// <summary>
    /// Raised by each call of SetBadgeAlertLevel, even if the level stays the same.
    /// </summary>
    public event Action? BadgeAlertsRefreshed;

    public static Controller getInstance() => World.Current.Get<Controller>();

    /// <summary>From the call for the scene until it is there.</summary>
    public bool LoadingMatchIntroScene { get; private set; }

    /// <summary>
    /// Needs Brastel.Instance and its UserMethods; without them the access throws.
    /// </summary>
    public CorePlayerPersistedData PlayerData => Brastel.Instance!.Get<UserMethods>()!.CorePlayerData;

    /// <summary>Loading is complete, and the first scene is chosen.</summary>
    public bool Initialized => WayIn.Initialized;

    internal WayIn WayIn { get; } = new();

    private static string DeviceLocale => Brastel.Instance!.Utils.GetLocale();

    public static void LogTiming(string message) => Log.Info($"[Global.Controller]: {StartupTracker.Timed(message)}");

    /// <summary>Called once, before the loading scene.</summary>
    /// <param name="firstScene">Where a player arrives who has played before.</param>
    public void Start(string firstScene)
    {
        ServerTimeUtil.Begin();
        var (events, root) = (GameEvents.Current, Brastel.Instance!);
        // The areas get the events in the order of the list, before this class adds its own
        // handlers.
        foreach (var join in GameAreas.InOrder)
        {
            join(events);
        }

        events.Started += TestPlayableState;
        events.SettingsChanged += TestPlayableState;
        events.SettingsChanged += TakeOverWordFilters;
        events.DocumentsMerged += TakeOverDocuments;
        Stage.Current.Scenes.Loaded += OnSceneLoaded;
        // Set before BeginWithStoredLanguage, which may load the dictionary at once. Being a
        // delegate, it looks the filters up whenever it is called, and falls back to new
        // DictionaryFilters.
        DictionaryManager.getInstance().ReadFilters = () => ClientProperties.Get("DictionaryFilters", new DictionaryFilters());
        root.Get<CommonMethods>()!.OnSettingsUpdated += SettingsArrivedFromServer;
        root.Get<UserMethods>()!.OnLoginSuccess += _ => events.RaiseLoggedIn();
        root.Get<QvUserStateModule>()!.UserstatesMergedAndValidated += events.RaiseDocumentsMerged;
        WayIn.FirstScene = firstScene;
        // WayIn sits in an object that is given to Keep, because its work spans more than one
        // scene.
        Stage.Current.Scenes.Keep(new SceneObject(nameof(WayIn)) { WayIn });
        // Comes last, when the filters and the handlers are in place.
        BeginWithStoredLanguage();
    }

    /// <summary>Called every frame.</summary>
    public void Update()
    {
        DictionaryManager.getInstance().Update();
        ConnectionManager.getInstance().Update();
        // Raised after the connection's update, so its listeners see this frame's state of the
        // connection.
        GameEvents.Current.RaiseFrame();
    }

    public void Continue() => WayIn.Continue();

    public void StartFirstPlayingExperience() => WayIn.StartFirstPlayingExperience();

    public void PlayGuessTheWord() => WayIn.PlayGuessTheWord();

    /// <summary>
    /// True only when suggestions, campaigns and happenings are all ready; happenings that don't
    /// exist yet count as not ready.
    /// </summary>
    public bool AreEssentialServicesReady() =>
        JustForYouController.GetInstance().IsOKToDisplay()
        && CampaignsController.Instance.ReceivedSettings
        && QuintleHappeningsMethods.Get() is { Initialised: true };

    public Dictionary<string, int> GetMatchCountBreakdown() => AppStartReport.CountMatches();

    /// <summary>Others may challenge only who has come far enough to play them.</summary>
    public void TestPlayableState()
    {
        var shown = UserStateUtil.PublicData;
        // Writes only on a difference, since this runs at the start and again whenever settings
        // arrive. If matches are unlocked and IsPlayable is false, it is flipped to true and
        // saved; at the next call both agree and nothing is sent.
        if (shown.IsPlayable != MatchController.IsUnlocked())
        {
            shown.IsPlayable = !shown.IsPlayable;
            UserStateUtil.WriteDataToDiskAndServer(shown);
        }
    }

    public void GoToMatchIntroScene()
    {
        // Set before the load begins, so that LoadDictionary already holds back; OnSceneLoaded
        // clears it.
        LoadingMatchIntroScene = true;
        Log.Info($"[{GetType().Name}]: Initiating MatchIntro scene load");
        Stage.Current.Scenes.Load(SceneNames.MatchIntro);
    }

    /// <summary>
    /// Flips and stores the preference; the volume isn't touched here.
    /// </summary>
    public void SoundToggle()
    {
        var data = UserStateUtil.Data;
        data.Preferences.MuteSound = !data.Preferences.MuteSound;
        UserStateUtil.WriteDataToDisk(data);
    }

    /// <summary>Changes the language of texts and words.</summary>
    public void ToggleLanguage(LocaleUtil.LOCALE locale)
    {
        // Stores the new locale first, because LoadDictionary takes no language from here but asks
        // UserStateUtil for it.
        SetupLocale(locale);
        LoadDictionary();
        EventController.getInstance().RefreshEvents();
    }

    public void SettingsClosedWithNewLanguage() => JustForYouController.GetInstance().LanguageChanged();

    /// <summary>Changes the language of texts; without one the machine's language is taken, if the game has it.</summary>
    public void SetupLocale(LocaleUtil.LOCALE locale)
    {
        if (locale == LocaleUtil.LOCALE.none)
        {
            locale = LocaleUtil.GetSuggestedFirstRunLocale(DeviceLocale);
            AnalyticsInterface.Instance.FirstRunLocale(locale.ToString(), DeviceLocale);
        }

        // Checked after the suggestion, so that one is tested too: none becomes the suggested
        // locale, and if the game doesn't have it, en_US.
        if (!LocaleUtil.SUPPORTED_LOCALES.Contains(locale))
        {
            locale = LocaleUtil.LOCALE.en_US;
        }

        var data = UserStateUtil.Data;
        // The disk is written only when the locale changes; the texts and the account below are
        // brought in line either way.
        if (data.Preferences.PlayerLocale != locale)
        {
            Log.Info($"Locale ENUM: {locale}");
            data.Preferences.PlayerLocale = locale;
            UserStateUtil.WriteDataToDisk(data);
        }

        Texts.Current.Language = LocaleUtil.GetSpreadsheetLanguageCode(locale);
        TellLanguage();
    }

    public void ToggleChat()
    {
        var shown = UserStateUtil.PublicData;
        // 1 becomes 0 and 0 becomes 1. This goes to disk only; the settings slide writes the
        // public data to the server when it is destroyed.
        shown.ChatPermissionLevel = shown.ChatPermissionLevel == 1 ? 0 : 1;
        UserStateUtil.WriteDataToDisk(shown);
        AnalyticsInterface.Instance.OnChatPermissionChanged(shown.ChatPermissionLevel == 1);
    }

    public void JFYChallengeToggle()
    {
        var receives = !UserStateUtil.Data.Preferences.ReceiveJFYChallenges;
        // No snooze end goes along, so a switch by hand holds until it is changed again.
        JustForYouController.UpdateJFYPreferences(receives, snoozeEnd: null);
        JFYResetConsecutiveRejections();
        JustForYouController.GetInstance().OptInStatusChanged();
        AnalyticsInterface.Instance.OnChangeJFYSetting(receives);
    }

    /// <summary>Nobody is suggested this player for a day.</summary>
    public void JFYChallengeSnooze()
    {
        // Counted from the server's time: a snooze at 14:00 ends at 14:00 the next day.
        var end = ServerTimeUtil.GetServerTime().AddDays(1);
        Log.Info($"Snooze end: {end}");
        JustForYouController.UpdateJFYPreferences(receiveChallenges: false, new() { Date = end });
        JFYResetConsecutiveRejections();
        JustForYouController.GetInstance().OptInStatusChanged();
        AnalyticsInterface.Instance.OnSnoozeJFYSetting();
    }

    /// <summary>
    /// Called whenever the player switches or snoozes challenges, so that rejections are counted
    /// afresh from that choice.
    /// </summary>
    public void JFYResetConsecutiveRejections()
    {
        UserStateUtil.Data.ConsecutiveJFYRejections = 0;
        UserStateUtil.WriteDataToDisk(UserStateUtil.Data);
    }

    public void IncrementEventPermissionAskCount()
    {
        var checks = GameModel.getInstance().iOSPermissionChecks;
        checks.CountsToEventAsk++;
        SaveDataManager.Instance.SaveIOSPermissionChecks(checks);
    }

    public void IncrementPvPPermissionAskCount()
    {
        var checks = GameModel.getInstance().iOSPermissionChecks;
        checks.CountsToPvPAsk++;
        SaveDataManager.Instance.SaveIOSPermissionChecks(checks);
    }

    public void IOSPermissionYes(bool isPvP)
    {
        // Set before the call below, which saves these checks, so that the yes is stored together
        // with the raised count.
        GameModel.getInstance().iOSPermissionChecks.HasSaidYes = true;
        IOSPermissionLater(isPvP);
        Brastel.Instance!.Get<FirebaseMessagingModule>()!.Subscribe();
    }

    /// <summary>
    /// Raises and saves the count of the kind that was asked about; a yes comes through here too.
    /// </summary>
    public void IOSPermissionLater(bool isPvP)
    {
        if (isPvP)
        {
            IncrementPvPPermissionAskCount();
        }
        else
        {
            IncrementEventPermissionAskCount();
        }
    }

    public void SetBadgeAlertLevel(BadgeType type, int level)
    {
        var levels = GameModel.getInstance().BadgeAlertLevels;
        // A type that the model doesn't hold is not added, but the badges are refreshed all the
        // same.
        if (levels.ContainsKey(type))
        {
            levels[type] = level;
        }

        BadgeAlertsRefreshed.Raise("[Controller] badges");
    }

    /// <summary>
    /// Gives 0 for a type that has no level.
    /// </summary>
    public int GetBadgeAlertLevel(BadgeType type) => GameModel.getInstance().BadgeAlertLevels.GetValueOrDefault(type);

    /// <summary>A match keeps the words that it began with; the next one loads its own.</summary>
    internal void LoadDictionary()
    {
        // The flag covers the time between the call for the intro and its arrival, when the active
        // scene is still the old one.
        if (LoadingMatchIntroScene || Stage.Current.Scenes.Active is SceneNames.MatchIntro or SceneNames.Match)
        {
            return;
        }

        DictionaryManager.getInstance().InitializeDictionary(UserStateUtil.WordLanguage);
    }

    private static void SettingsArrivedFromServer(SettingsData settings)
    {
        KOV.Quintle.Controllers.DebuggerController.CheckSuperUser();
        // The clock offset and the game data are taken over before the event is raised, so that
        // its listeners read the new values.
        ServerTimeUtil.UpdateServerOffset(settings);
        GameData.Instance.ImportGameData(settings);
        GameEvents.Current.RaiseSettingsChanged();
    }

    /// <summary>So that the service's mails come in it.</summary>
    private static void TellLanguage()
    {
        var user = Brastel.Instance!.Get<UserMethods>()!;
        // Asks the service only if the account has another language, so repeated calls with the
        // same one send nothing.
        if (user.CorePlayerData.GetLocale() != Texts.Current.Language)
        {
            user.RequestUpdateUser(new() { ["locale"] = Texts.Current.Language });
        }
    }

    /// <summary>The loading screen speaks it, and its words load while the service is asked.</summary>
    private void BeginWithStoredLanguage()
    {
        var stored = UserStateUtil.Data.Preferences.PlayerLocale;
        var isKnown = stored != LocaleUtil.LOCALE.none;
        // A suggested language is used for the texts but not stored here, and no words are loaded
        // for it; that waits until SetupLocale has settled the locale.
        Texts.Current.Language = LocaleUtil.GetSpreadsheetLanguageCode(
            isKnown ? stored : LocaleUtil.GetSuggestedFirstRunLocale(DeviceLocale));
        if (isKnown)
        {
            LoadDictionary();
        }
    }

    private void TakeOverWordFilters()
    {
        // Without a stored language there is no dictionary to load again.
        if (UserStateUtil.Data.Preferences.PlayerLocale != LocaleUtil.LOCALE.none)
        {
            LoadDictionary();
        }
    }

    /// <summary>After a start without the service, its copy may bring another language.</summary>
    private void TakeOverDocuments()
    {
        // Does nothing before the first scene is chosen. Later, a merge that leaves the locale as
        // it was writes nothing to disk, but the words are still loaded anew outside a match.
        if (Initialized)
        {
            SetupLocale(UserStateUtil.Data.Preferences.PlayerLocale);
            LoadDictionary();
        }
    }

    private void OnSceneLoaded(string scene)
    {
        Log.Info($"[{GetType().Name}]: New scene {scene} loaded");
        // Cleared for whichever scene arrives, and before the home event, so that a listener there
        // can load the dictionary again.
        LoadingMatchIntroScene = false;
        if (scene == SceneNames.Home)
        {
            GameEvents.Current.RaiseArrivedHome();
        }
    }
}
