using BrastelApi;

namespace Global;

/// <summary>
/// Looks after what belongs to no scene: the remote settings, the language, the player's switches and the badges.
/// </summary>
public sealed class Controller
{
    public event Action? BadgeAlertsRefreshed;

    public static Controller getInstance() => World.Current.Get<Controller>();

    /// <summary>From the call for the scene until it is there.</summary>
    public bool LoadingMatchIntroScene { get; private set; }

    /// <summary>Called once, before the first scene.</summary>
    public void Start()
    {
        var events = GameEvents.Current;
        foreach (var join in GameAreas.InOrder)
        {
            join(events);
        }

        Stage.Current.Scenes.Loaded += OnSceneLoaded;
        DictionaryManager.getInstance().ReadFilters = () => ClientProperties.Get("DictionaryFilters", new DictionaryFilters());
        if (Brastel.Instance?.Get<CommonMethods>() is { } common)
        {
            common.OnSettingsUpdated += SettingsArrivedFromServer;
        }

        if (Brastel.Instance?.Get<UserMethods>() is { } user)
        {
            user.OnLoginSuccess += _ => NameGuest(user);
            user.OnLoginSuccess += _ => events.RaiseLoggedIn();
        }

        if (Brastel.Instance?.Get<QvUserStateModule>() is { } documents)
        {
            documents.UserstatesMergedAndValidated += TakeOverDocuments;
            documents.UserstatesMergedAndValidated += events.RaiseDocumentsMerged;
        }

        TakeOverDocuments();
        events.RaiseStarted();
    }

    /// <summary>Called every frame.</summary>
    public void Update()
    {
        DictionaryManager.getInstance().Update();
        ConnectionManager.getInstance().Update();
        GameEvents.Current.RaiseFrame();
    }

    public void GoToMatchIntroScene()
    {
        LoadingMatchIntroScene = true;
        Log.Info($"[{GetType().Name}]: Initiating MatchIntro scene load");
        Stage.Current.Scenes.Load(SceneNames.MatchIntro);
    }

    public void SoundToggle()
    {
        var data = UserStateUtil.Data;
        data.Preferences.MuteSound = !data.Preferences.MuteSound;
        UserStateUtil.WriteDataToDisk(data);
    }

    /// <summary>Changes the language of texts and words.</summary>
    public void ToggleLanguage(LocaleUtil.LOCALE locale)
    {
        SetupLocale(locale);
        LoadDictionary();
    }

    /// <summary>Changes the language of texts; without one the machine's language is taken, if the game has it.</summary>
    public void SetupLocale(LocaleUtil.LOCALE locale)
    {
        if (locale == LocaleUtil.LOCALE.none)
        {
            locale = LocaleUtil.GetSuggestedFirstRunLocale(System.Globalization.CultureInfo.CurrentUICulture.Name);
        }

        if (!LocaleUtil.SUPPORTED_LOCALES.Contains(locale))
        {
            locale = LocaleUtil.LOCALE.en_US;
        }

        var data = UserStateUtil.Data;
        if (data.Preferences.PlayerLocale != locale)
        {
            Log.Info($"Locale ENUM: {locale}");
            data.Preferences.PlayerLocale = locale;
            UserStateUtil.WriteDataToDisk(data);
        }

        Texts.Current.Language = LocaleUtil.GetSpreadsheetLanguageCode(locale);
    }

    public void JFYResetConsecutiveRejections()
    {
        UserStateUtil.Data.ConsecutiveJFYRejections = 0;
        UserStateUtil.WriteDataToDisk(UserStateUtil.Data);
    }

    public void IncrementEventPermissionAskCount()
    {
        var checks = Model.getInstance().iOSPermissionChecks;
        checks.CountsToEventAsk++;
        SaveDataManager.Instance.SaveIOSPermissionChecks(checks);
    }

    public void IncrementPvPPermissionAskCount()
    {
        var checks = Model.getInstance().iOSPermissionChecks;
        checks.CountsToPvPAsk++;
        SaveDataManager.Instance.SaveIOSPermissionChecks(checks);
    }

    public void SetBadgeAlertLevel(BadgeType type, int level)
    {
        var levels = Model.getInstance().BadgeAlertLevels;
        if (levels.ContainsKey(type))
        {
            levels[type] = level;
        }

        BadgeAlertsRefreshed.Raise("[Controller] badges");
    }

    public int GetBadgeAlertLevel(BadgeType type) => Model.getInstance().BadgeAlertLevels.GetValueOrDefault(type);

    /// <summary>Goes by the player's documents: those of this machine at first, then the merged ones.</summary>
    private void TakeOverDocuments()
    {
        QvUserStateValidation.ValidatePrivateData(UserStateUtil.Data);
        ToggleLanguage(UserStateUtil.Data.Preferences.PlayerLocale);
        UpdateLaunchDates();
    }

    /// <summary>Others shall see a name too; players change it when they like.</summary>
    private static void NameGuest(UserMethods user)
    {
        if (!user.CorePlayerData.HasUsername())
        {
            user.RequestUpdateUsername(Texts.Get("guest_name"))
                .Catch(error => Log.Warning($"[Controller] The guest has no name yet: {error.Message}"));
        }
    }

    /// <summary>A match keeps the words that it began with; the next one loads its own.</summary>
    private void LoadDictionary()
    {
        if (LoadingMatchIntroScene || Stage.Current.Scenes.Active is SceneNames.MatchIntro or SceneNames.Match)
        {
            return;
        }

        var code = LocaleUtil.GetDictionaryCodeForLocale(UserStateUtil.Data.Preferences.PlayerLocale);
        var dictionary = DictionaryManager.getInstance();
        if (dictionary.CurrentBoardLanguageSetting?.GetDictionaryCode() != code)
        {
            dictionary.InitializeDictionary(code);
        }
    }

    private static void SettingsArrivedFromServer(SettingsData settings)
    {
        ServerTimeUtil.UpdateServerOffset(settings);
        GameEvents.Current.RaiseSettingsChanged();
    }

    private static void UpdateLaunchDates()
    {
        var data = UserStateUtil.Data;
        var now = ServerTimeUtil.GetServerTime();
        if (data.FirstLaunchDate == DateTime.MinValue)
        {
            data.FirstLaunchDate = now;
        }

        data.LastLaunchDate = now;
        UserStateUtil.WriteDataToDisk(data);
    }

    private void OnSceneLoaded(string scene)
    {
        Log.Info($"[{GetType().Name}]: New scene {scene} loaded");
        LoadingMatchIntroScene = false;
        if (scene == SceneNames.Home)
        {
            GameEvents.Current.RaiseArrivedHome();
        }
    }
}
