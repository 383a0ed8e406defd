/*
 * Takes the player from arrival at home to the popups that are due. Start settles the view and an
 * unfinished tutorial; Init may reopen an event, checks rewards and daily state, subscribes to the
 * sources and then tests them. A source's refresh, a return from a pause and the fallback wait all
 * lead to EssentialServicesRefreshed, which does nothing until TestAllSourcesReady agrees, and
 * then tells its listeners and may start the popup pass. The other public methods answer buttons
 * or update badges and the avatar.
 */
using Backend;
using BrastelApi.Happenings;
using Game.Home;

namespace Default;

/// <summary>Runs the home screen: brings all up to date on arrival, waits for what feeds it, and answers its buttons.</summary>
public sealed class Controller : SceneComponent
{
    private const float FallbackSeconds = 10;

    private readonly PopupPass pass;
    /// <summary>
    /// Never goes back to false in this component. From then on TestAllSourcesReady is true
    /// whatever the sources say, so each later refresh passes straight through.
    /// </summary>
    private bool hasGivenUpWaiting;

    public Controller() => pass = new PopupPass(this);

    public event Action<HomeTab>? OnTabClicked;

    /// <summary>Again with each refresh of a source.</summary>
    public event Action? OnEssentialServicesReady;

    /// <summary>Once in each home scene, when all that was due has been queued.</summary>
    public static event Action OnReadyForPopupsFinished
    {
        // The handlers are held by PopupPass.Ends and not by an instance, so one can subscribe
        // while no home screen exists.
        add => PopupPass.Ends.Finished += value;
        remove => PopupPass.Ends.Finished -= value;
    }

    public required ViewContainerScript Views { get; init; }

    public required TabsScript Tabs { get; init; }

    public required Avatar OwnAvatar { get; init; }

    public bool IsReadyForPopups => pass.IsFinished;

    /// <summary>After an event's match its page opens again, unless a new level comes first.</summary>
    public static bool ReturnsToEvent =>
        (Shared.currentMatchReport is { IsMatchTypeEvent: true } || Shared.CurrentEventConfig?.EventGameType == EventGameType.MiniGames)
        && Data.CompletedMenuMatchTutorial
        && !(GameData.Instance.UseProgressionRoad() && ProgressionManager.Instance.WillLevelUpFromRewards(Data.UnclaimedMatchRewards));

    private static GameModel Shared => GameModel.getInstance();

    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    /// <summary>Null outside the home screen.</summary>
    public static Controller? getInstance() => InScene<Controller>.Instance;

    /// <summary>
    /// While the views are locked a click is dropped whole: no tutorial condition, no event, no
    /// reward popup. The view changes before TestInitFallbackTimer is called, because that goes by
    /// the current tab.
    /// </summary>
    public void TabClicked(HomeTab view)
    {
        if (Views.ViewLocked)
        {
            return;
        }

        Views.ChangeView(view);
        TutorialManager.Instance.AddOrModifyCurrentStepConditions(TutorialTerms.TRIGGER_TAB_CLICKED);
        OnTabClicked.Raise("[Default.Controller] tab", view);
        TestInitFallbackTimer();

        // The day may have turned while another tab was open.
        DailyRewardController.Instance.TryShowDailyRewardPopup();
    }

    public void ShowTilesHub() => SlidesScript.getInstance().ShowTilesHub();

    public void ShowInventory() => SlidesScript.getInstance().ShowInventory();

    /// <summary>
    /// The first case that fits wins: no connection gives an offline bot match even to a newcomer,
    /// a newcomer gets a random match, an unlocked player the page for creating a game, and anyone
    /// else an instant match, new or rejoined. A press while a match intro is loading does nothing,
    /// so it can't start a second match.
    /// </summary>
    public void ShowCreateGame()
    {
        if (GameShell.getInstance().LoadingMatchIntroScene)
        {
            return;
        }

        TutorialManager.Instance.AddOrModifyCurrentStepConditions(TutorialTerms.TRIGGER_START_CLICKED);
        if (!ConnectionManager.HasConnection)
        {
            MatchController.getInstance().StartDefaultOfflineBotMatch(StartLocation.HomeScreen, StartState.Regular);
        }
        else if (MatchController.IsNewcomer())
        {
            MatchController.getInstance().StartRandomInstantMatch(StartLocation.HomeScreen, StartState.Random);
        }
        else if (MatchController.IsUnlocked())
        {
            SlidesScript.getInstance().ShowCreateGame();
        }
        else
        {
            MatchController.getInstance().StartOrRejoinInstantMatch(StartLocation.HomeScreen, StartState.Random);
        }
    }

    /// <summary>Opens an event's page; without a happening or rules, those of the current match are taken.</summary>
    public void ShowEvent(
        HappeningData? happening, EventConfigurationBase? eventConfig, string fromLocation, bool fromHomeScreen, bool completedEvent)
    {
        // Each argument is replaced on its own, so a caller who gives only the rules gets them
        // paired with the current match's happening. If either is still null, or the event type
        // has no entry in EventKinds, no page opens.
        eventConfig ??= MatchController.getInstance().GetCurrentEvent();
        Log.Info($"[SlideScript]: Showing slide for happening event of type: {EventUtil.GetEventType(eventConfig)}");
        happening ??= MatchController.getInstance().GetCurrentHappeningData();
        if (happening != null && eventConfig != null)
        {
            EventKinds.Of(EventUtil.GetEventType(eventConfig))?.Open(happening, eventConfig, fromLocation, fromHomeScreen, completedEvent);
        }
    }

    public void RunIOSPermissionChecks()
    {
        var checks = GameModel.getInstance().iOSPermissionChecks;
        // Either count standing at one of the stages is enough to ask. If both do, the popup is
        // the one for PvP, since only this count decides its kind.
        var isForPvP = IOSPermissionChecks.CountDownStages.Contains(checks.CountsToPvPAsk);
        if (!checks.HasSaidYes && (isForPvP || IOSPermissionChecks.CountDownStages.Contains(checks.CountsToEventAsk)))
        {
            PopupManager.Instance?.ShowIOSPermissionPopup(isForPvP);
        }
    }

    public void RefreshProfile() => OwnAvatar.Refresh();

    public void SetEventBadgeLevel() => GameShell.getInstance()
        .SetBadgeAlertLevel(BadgeType.Events, LeaderboardMatchEventMethods.Get().GetRewardStateHappenings().Count);

    public void SetTotalGamesBadgeLevel() => GameShell.getInstance()
        .SetBadgeAlertLevel(BadgeType.Home, Duels.ShownInvites.Count);

    /// <summary>Without a connection nothing will come, so the stored tables have to do.</summary>
    public bool TestAllSourcesReady() => hasGivenUpWaiting
        || !ConnectionManager.HasConnection
        || (GameData.Instance.DataImported && GameShell.getInstance().AreEssentialServicesReady());

    public bool OKToShowCarousel() => TestAllSourcesReady();

    /// <summary>
    /// Goes on at once if the sources are ready, else starts a wait of at most FallbackSeconds. On
    /// another tab nothing happens; TabClicked calls this again when the player comes home.
    /// </summary>
    public void TestInitFallbackTimer()
    {
        if (HomeModel.getInstance().currentView != HomeTab.home)
        {
            return;
        }

        if (TestAllSourcesReady())
        {
            EssentialServicesRefreshed();
        }
        else
        {
            Run(WaitForSources());
        }
    }

    /// <summary>
    /// Called by each source as it refreshes, in whatever order they come. Those that arrive too
    /// early are dropped here, and the one that completes the set gets through. Later calls raise
    /// the event again, while ReadyForPopups may be called repeatedly.
    /// </summary>
    public void EssentialServicesRefreshed()
    {
        if (!TestAllSourcesReady())
        {
            return;
        }

        // Raised before the popups, so that listeners such as the carousel have been told of the
        // new data first.
        OnEssentialServicesReady.Raise("[Default.Controller] services ready");
        var followsLink = FacebookDynamicLinkReceiver.Instance.ConsumeAppLink();
        // A followed link starts the popups without a look at the left matches, since the
        // condition stops at its first true part. Without a link they start only if no match intro
        // is loading and the check for ongoing event matches returns false.
        if (followsLink
            || (!GameShell.getInstance().LoadingMatchIntroScene && !LeftMatches.CheckMatchReportsForOngoingEventMatches()))
        {
            ReadyForPopups();
        }
    }

    /// <summary>Begins with what is due at home, unless that has begun.</summary>
    public void ReadyForPopups() => pass.Run();

    public void WhenFree(Action then) => pass.WhenFree(then);

    public void ActivateProgressionMigration() => PopupPass.ActivateProgressionMigration();

    protected override void Wake() => InScene<Controller>.Instance = this;

    protected override void Start()
    {
        Log.Info("Default.Controller Start()");
        if (!Data.CompletedGameTutorial)
        {
            // A first match that failed only leads through here, and what is blocked now would stay so.
            return;
        }

        // Has to come before Init, whose TestInitFallbackTimer does nothing unless the current
        // view is home.
        HomeModel.getInstance().currentView = HomeTab.home;
        Tabs.UpdateTab(HomeTab.none);
        Views.SyncToModelView();
        if (!Data.CompletedTobiroChallengeTutorial)
        {
            // A resumed match ends the start here: Init doesn't run, so nothing is subscribed and
            // no popups are due. If there is none to resume, the input is blocked but Init still
            // follows.
            if (LeftMatches.ResumeTutorialMatch())
            {
                TutorialManager.Instance.ResumeTobiroChallengeTutorial();
                return;
            }

            ScreenBlockerManager.getInstance().BlockEverything();
        }

        Init();
    }

    protected override void Paused(bool paused)
    {
        if (paused)
        {
            return;
        }

        if (QuintleHappeningsMethods.Get() is { Initialised: true } happenings)
        {
            Log.Info($"[{GetType().Name}]: Returning from paused, refreshing happenings caches");
            happenings.RefreshAllHappeningsCaches();
        }

        // Sources may have changed during the pause, so listeners are told again even if the
        // happenings weren't initialised.
        EssentialServicesRefreshed();
        if (IsReadyForPopups)
        {
            // A reminder promises it also to who has only minimised the window.
            WhenFree(ReturnGiftController.Instance.CheckGift);
        }
    }

    /// <summary>
    /// Cleared on leaving and not on arrival, so the flag keeps its value throughout the first stay
    /// at home.
    /// </summary>
    protected override void Destroyed() => Shared.FreshStart = false;

    private void Init()
    {
        ReturnToEvent();
        Log.Info("Default Start() UserStateUtil.Data.PlayerLocale: " + Data.Preferences.PlayerLocale);
        if (!GameData.Instance.UseProgressionRoad())
        {
            ProgressionManager.Instance.CashOutLevelRewards();
        }

        var chests = RewardManager.Instance.PvPChestController;
        chests.CheckPayout(cashOutAndReset: true);
        chests.CheckResetChests();
        DailyChallengeController.GetInstance().CheckResetDate();
        if (QuintleHappeningsMethods.Get() is { Initialised: true } happenings)
        {
            happenings.RefreshAllHappeningsCaches();
        }

        SetEventBadgeLevel();
        SetTotalGamesBadgeLevel();
        // Subscribes before the backend is asked to refresh and before the sources are tested, so
        // that an answer finds its handlers in place.
        Listen();
        QvBackend.getInstance()?.Refresh();
        QvBackend.getInstance()?.UnpauseAutomaticRefresh();
        TestInitFallbackTimer();
        LeftMatches.CheckMatchReportsForOngoingDailyChallenge();
        KOV.Quintle.Controllers.DebuggerController.getInstance()?.InitDebuggerInfoPane();
    }

    private void Listen()
    {
        // One handler serves all the sources, as none of them is enough alone. WhileAlive ties it
        // to this component, since the sources can outlast the home scene.
        var refreshed = WhileAlive(EssentialServicesRefreshed);
        GameData.Instance.OnDataImported += refreshed;
        CrossPromoManager.GetInstance().OnCrossPromoRefresh += refreshed;
        CampaignsController.Instance.OnCampaignSettingsLoaded += refreshed;
        QuintleHappeningsMethods.Get()?.OnUpdated += refreshed;
        JustForYouController.GetInstance().OnJustForYouRefresh += refreshed;
        // Offline, TestAllSourcesReady is satisfied by the missing connection alone. With the
        // connection back, the sources themselves must be ready again, unless the wait was given
        // up.
        ConnectionManager.getInstance().AppReConnected += refreshed;
        GameEvents.Current.DocumentsMerged += WhileAlive(RewardManager.Instance.TriggerRewardUiUpdate);
        LeaderboardMatchEventMethods.Get().OnHappeningsCacheRefreshed += WhileAlive(SetEventBadgeLevel);
        QvBackend.getInstance()?.OnRefresh += WhileAlive(SetTotalGamesBadgeLevel);
    }

    private void ReturnToEvent()
    {
        if (!ReturnsToEvent)
        {
            return;
        }

        // The happening may be null here; ShowEvent then takes that of the current match.
        ShowEvent(Shared.CurrentHappeningData, Shared.CurrentEventConfig, "FinishedGame", fromHomeScreen: false, completedEvent: false);
        if (!ConnectionManager.HasConnection && Shared.CurrentEventConfig?.EventGameType == EventGameType.Leaderboard)
        {
            PopupManager.Instance?.ShowGenericPopup(Texts.Get("score_submit_offline_error"));
        }
    }

    private IEnumerable<Wait?> WaitForSources()
    {
        // A connection that is found missing meanwhile, or a source that fails without a word, ends the wait too.
        var end = Clock.Current.GameTime + FallbackSeconds;
        yield return Wait.Until(() => Clock.Current.GameTime >= end || TestAllSourcesReady());
        // Must precede the call below, which would otherwise return at its own test. If the wait
        // begins at 100 and nothing comes, it ends at 110 and the flag is set; sources ready at
        // 104 end it then and leave the flag as it was. A plain assignment would let a second wait
        // clear the flag, because the test is already true once it is set.
        hasGivenUpWaiting |= !TestAllSourcesReady();
        EssentialServicesRefreshed();
    }
}
