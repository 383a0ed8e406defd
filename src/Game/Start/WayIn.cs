/*
 * Takes the player from the end of loading to the first scene. Begin starts GetReady, which waits
 * for the wallets and a username, raises the game's start and ends in ChooseFirstScene. That leads
 * to the language selection, the puzzle or tutorial, the second tutorial game, or FirstScene. The
 * last is loaded but held back until Continue lets it appear, either at once or when the start
 * button is pressed.
 */
using BrastelApi;

namespace Game.Start;

/// <summary>From the end of loading to the player's first scene.</summary>
internal sealed class WayIn : SceneComponent
{
    private const float SecondsOfThePuzzlesIntro = 1;

    private readonly GuestProfile guest = new();
    /// <summary>
    /// Its active state carries meaning: switched off, it uncovers the start button, and
    /// ChooseFirstScene takes that as a sign to wait for the press.
    /// </summary>
    private SceneObject? loadingScreen;
    /// <summary>
    /// Stays null unless ChooseFirstScene gets as far as loading FirstScene.
    /// </summary>
    private SceneLoad? home;

    /// <summary>
    /// Has to be set before ChooseFirstScene runs, and matters only to players who are past the
    /// tutorial and have played a game.
    /// </summary>
    public string FirstScene { get; set; } = SceneNames.Home;

    public bool Initialized { get; private set; }

    private static GameShell Shell => GameShell.getInstance();

    private static StartupSettings Settings => GameModel.getInstance().StartupSettings;

    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    public void Begin(SceneObject startButton)
    {
        GameShell.LogTiming("Global.Controller - Start");
        loadingScreen = Find.Tag(LoadingScreen.Tag);
        // Has to come before the next line, which already reads the settings.
        GameModel.getInstance().ReadSettings();
        startButton.Active = Settings.WaitForButtonPress;
        Run(GetReady());
    }

    /// <summary>The start button, where the settings ask for one.</summary>
    public void Continue()
    {
        GameShell.LogTiming("Global.Controller Continue");
        if (loadingScreen.Alive() && Settings.WaitForButtonPress)
        {
            Log.Info($"[{nameof(GameShell)}]: Loading screen activated");
            loadingScreen.Active = true;
        }

        // The field is read when the wait is over, not now, so a scene whose load begins in
        // between is still let in. With none there, nothing happens.
        RunMethodWhenFullyLoaded(() => home?.MayActivate = true);
        Log.Info($"[{nameof(GameShell)}]: Continue - End");
    }

    public void StartFirstPlayingExperience()
    {
        // The puzzle comes first for those who haven't completed it, if it can be played and
        // exists in their language; everyone else gets the tutorial.
        if (!Data.GtwProgressUserState.IsCompleted
            && GTWPuzzleData.CanBePlayed
            && GameModel.getInstance().GuessTheWordSettings.AvailableLocales.Contains(Data.Preferences.PlayerLocale))
        {
            PlayGuessTheWord();
        }
        else
        {
            TutorialManager.Instance.StartGameTutorial();
        }
    }

    public void PlayGuessTheWord() => Run(LoadPuzzle());

    protected override void Frame()
    {
        if (GameEvents.Current.HasStarted)
        {
            guest.SetupGuestModeProfile();
        }
    }

    private static void UpdateLaunchDates()
    {
        var now = ServerTimeUtil.GetServerTime();
        // A first launch that was never set, or that lies ahead of the server's time, becomes now.
        // Any earlier one is kept.
        Data.FirstLaunchDate = Data.FirstLaunchDate == DateTime.MinValue || Data.FirstLaunchDate > now ? now : Data.FirstLaunchDate;
        Data.LastLaunchDate = now;
        UserStateUtil.WriteDataToDisk(Data);
    }

    private IEnumerable<Wait?> GetReady()
    {
        var money = MoneyManager.getInstance();
        yield return Wait.Until(() => money.DiamondWalletData.IsSet() && money.CoinWalletData.IsSet() && money.DustWalletData.IsSet());
        GameShell.LogTiming("INIT WAITING DONE");
        QvUserStateValidation.ValidatePrivateData(Data);
        Shell.SetupLocale(Data.Preferences.PlayerLocale);
        // Tried again in each frame, without a time limit, so nothing below runs for a player
        // without a name.
        while (!Shell.PlayerData.HasUsername())
        {
            guest.SetupGuestModeProfile();
            yield return Wait.Frame;
        }

        // Newcomers never get to see the start button; they go straight on to their tutorial.
        if (Data is { CompletedGameTutorial: true, TotalGamesPlayed: > 0 } && loadingScreen.Alive() && Settings.WaitForButtonPress)
        {
            GameShell.LogTiming("Global.Controller Activate Start Screen");
            loadingScreen.Active = false;
        }

        GameShell.LogTiming("Global.Controller Start - Backend loading");
        UpdateLaunchDates();
        GameEvents.Current.RaiseStarted();
        TestLoadingComplete();
    }

    private void TestLoadingComplete()
    {
        Initialized = true;
        EventController.getInstance().RefreshEvents();
        StatsManager.Instance.Send<LoginStatTransaction>(logins => logins.LoginsSuccessful += StatisticEntry.Create(1));
        AppStartReport.SendWhenFriendsAreKnown();
        AttributionManager.Instance.PostEventToAttributionAndAppEvents("app open");
        // Subscribed before a scene is chosen, so that the first unloading isn't missed.
        Stage.Scenes.Unloaded += RemoveSplash;
        ChooseFirstScene();
    }

    private void ChooseFirstScene()
    {
        if (!Data.CompletedGameTutorial)
        {
            Log.Info($"[{nameof(GameShell)}]:TestLoadingComplete - Go To Language Selection");
            SaveDataManager.Instance.WipeAllData();
            if (!Data.SelectedLanguageFirstTime)
            {
                Stage.Scenes.Load(SceneNames.FirstLanguageSelect);
                return;
            }

            if (Data.TotalGamesPlayed > 0)
            {
                // The game was closed at the first match's result.
                TutorialManager.Instance.FinishFirstGameTutorial();
            }
        }

        Shell.LoadDictionary();
        Log.Info($"[{nameof(GameShell)}]: Global.Controller TestLoadingComplete - Dictionary Loaded");
        // Asked anew, since finishing the tutorial above can change the answer.
        if (!Data.CompletedGameTutorial)
        {
            RunMethodWhenFullyLoaded(StartFirstPlayingExperience);
            return;
        }

        if (Data.TotalGamesPlayed < 1)
        {
            RunMethodWhenFullyLoaded(TutorialManager.Instance.StartSecondGameTutorial);
            return;
        }

        home = Stage.Scenes.Load(FirstScene, hold: true);
        // Also true when there is no loading screen at all. Only one that exists and is switched
        // off leaves the next step to the button.
        if (loadingScreen is not { Active: false })
        {
            Continue();
        }
    }

    /// <summary>
    /// Returns at once; the action follows when the dictionary has finished loading and, if the
    /// settings ask for it, the essential services are ready.
    /// </summary>
    private void RunMethodWhenFullyLoaded(Action action)
    {
        Run(Later());

        IEnumerable<Wait?> Later()
        {
            // Words that can't be read cost the matches, not the start.
            yield return Wait.Until(() => DictionaryManager.getInstance().IsLoadingOver);
            if (Settings.WaitForEventView)
            {
                ConnectionManager.HasConnectionElsePopup();
                yield return Wait.Until(Shell.AreEssentialServicesReady);
            }

            GameShell.LogTiming("Global.Controller Fully Loaded");
            action();
        }
    }

    private IEnumerable<Wait?> LoadPuzzle()
    {
        var puzzle = Stage.Scenes.Load(SceneNames.GuessTheWord, hold: true);
        // The intro is started only when the held scene is nearly there, so that its second isn't
        // spent on loading. The scene may take over after that.
        yield return Wait.Until(() => puzzle.Progress >= 0.9f);
        MatchOverlayController.Instance?.SpawnGuessTheWordIntro();
        yield return Wait.Seconds(SecondsOfThePuzzlesIntro);
        puzzle.MayActivate = true;
    }

    private void RemoveSplash(string scene)
    {
        // Unsubscribes first, so that only the first unloaded scene brings it here.
        Stage.Scenes.Unloaded -= RemoveSplash;
        loadingScreen?.Destroy();

        // The suggestions say more than "online", and this would take it back.
        if (!JustForYouController.GetInstance().IsJFYEnabled())
        {
            Brastel.Instance!.Get<UserMethods>()!.RequestUpdatePlayerApplicationActivity(JustForYouController.Online, sendRequest: false);
        }
    }
}
