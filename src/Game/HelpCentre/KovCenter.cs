/*
 * Registers one centre for the scene and gives static access to its wrappers, which are found
 * inside Container. A game calls Init once the centre has woken, which hands the executor and the
 * player's data to privacy and support. Each wrapper that opens or closes raises an event; the
 * handlers here keep the list of open ones, set the language and user, and switch the overlay.
 * What happens is passed to the listeners of OnInteraction, which are kept in the current World.
 */
using BrastelApi;
using Game.Analytics;
using Kov.Core.Utils;
using MorlenConnector;

namespace KovCenterTool;

/// <summary>The way into help, terms and privacy. Its overlay lies above scenes and popups while any of them is open.</summary>
public sealed class KovCenter : SceneComponent
{
    public const string Tag = "KOV Center";

    /// <summary>
    /// The wrappers open now. The overlay goes only when the last one leaves the list.
    /// </summary>
    private readonly List<AbstractViewWrapper> viewWrappers = [];
    private IQueueExecutor? queueExecutor;

    public static event KovCenterEvent OnInteraction
    {
        add => World.Current.Get<Interactions>().Listeners += value;
        remove => World.Current.Get<Interactions>().Listeners -= value;
    }

    /// <summary>
    /// Null, with an error in the log, if no centre is registered. Init and TriggerEvent then do
    /// nothing, but IsOpen and the wrappers throw.
    /// </summary>
    public static KovCenter? Instance
    {
        get
        {
            if (InScene<KovCenter>.Instance == null)
            {
                KovLogger.LogError("There is no KOV Center in the scene. Add its template to it.");
            }

            return InScene<KovCenter>.Instance;
        }
    }

    /// <summary>
    /// Reads the scene's instance directly, so that asking before there is a centre logs no error.
    /// </summary>
    public static bool IsInitialised => InScene<KovCenter>.Instance?.queueExecutor != null;

    public static bool IsOpen => Instance!.Container.ActiveInScene;

    public static HelpCenterWrapper HelpCenter => Wrapper<HelpCenterWrapper>();

    public static TermsWrapper TermsOfService => Wrapper<TermsWrapper>();

    public static DataManagementWrapper DataManagement => Wrapper<DataManagementWrapper>();

    public static TrackingWrapper Tracking => Wrapper<TrackingWrapper>();

    public static TermsTextWrapper TermsText => Wrapper<TermsTextWrapper>();

    public static LicensesWrapper Licenses => Wrapper<LicensesWrapper>();

    /// <summary>Holds the wrappers; active exactly while one is open.</summary>
    public required SceneObject Container { get; init; }

    public required PrivacyManager PrivacyManager { get; init; }

    public ISupportChatApi SupportChatApi { get; init; } = new SupportChatApiStub();

    internal ICorePlayerPersistedDataAdapter PlayerData { get; private set; } = new CorePlayerPersistedDataAdapter();

    /// <summary>
    /// The centre must be in the scene already; otherwise the call only leaves an error in the log.
    /// </summary>
    public static void Init(IQueueExecutor queueExecutor, SegmentationPersistedData? segmentation, CorePlayerPersistedData? player) =>
        Instance?.Init(queueExecutor, segmentation, player, null);

    /// <summary>For a game that asks for its settings with a request of its own.</summary>
    public static void Init<T>(IQueueExecutor queueExecutor, SegmentationPersistedData? segmentation, CorePlayerPersistedData? player) =>
        Instance?.Init(queueExecutor, segmentation, player, typeof(T));

    public static void TriggerEvent(KovCenterEventArgs args)
    {
        // Listeners are checked first, so with none the centre isn't looked up and nothing is
        // logged.
        if (World.Current.Get<Interactions>().Listeners is { } listeners && Instance is { } centre)
        {
            KovLogger.LogEvent(args.ToString(), centre);
            listeners(centre, args);
        }
    }

    /// <summary>Goes to the service's log of events, like all others only once the terms are accepted.</summary>
    public static void TrackCustomEvent(string eventName, IEnumerable<KeyValue>? tracksData = null) =>
        Reports.Safely(eventName, () => Reports.Current.Send(
            ReportChannel.EventLog,
            eventName,
            (tracksData ?? []).Aggregate(TrackVars.Create(), (values, pair) => values.Add(pair.key ?? "", pair.value))));

    internal static void Report(string element, KovCenterEventType type = KovCenterEventType.Interaction) =>
        TriggerEvent(new KovCenterEventArgs(element, type));

    protected override void Wake()
    {
        // Only the first centre stays. A second one, as when its scene is loaded again, destroys
        // itself and returns before it subscribes, so no wrapper is handled twice.
        if (InScene<KovCenter>.Instance != null)
        {
            KovLogger.LogWarning(
                "Clone KOV Center instance destroyed. To avoid this, add KOV Center to a scene that will NOT be loaded again", this);
            Object.Destroy();
            return;
        }

        InScene<KovCenter>.Instance = this;
        if (KovCenterSettings.UseDontDestroyOnLoad)
        {
            Stage.Scenes.Keep(Object);
        }

        AbstractViewWrapper.OnWrapperOpened += OnWrapperOpenedHandler;
        AbstractViewWrapper.OnWrapperClosed += WhileAlive<AbstractViewWrapper>(OnWrapperClosedHandler);
    }

    protected override void Destroyed()
    {
        // A destroyed clone still finds the first centre registered and must leave the shared
        // texts and handlers alone. Only when none is left are they released.
        if (InScene<KovCenter>.Instance == null)
        {
            AbstractViewWrapper.OnWrapperOpened -= OnWrapperOpenedHandler;
            KovLogger.Log("Kov Center static ref. released", this);
            Localisation.Dispose();
        }
    }

    /// <summary>
    /// Searches inactive objects too, since a wrapper is switched off until it opens.
    /// </summary>
    private static T Wrapper<T>() where T : AbstractViewWrapper => Instance!.Container.Find<T>(inactive: true)!;

    private void Init(IQueueExecutor executor, SegmentationPersistedData? segmentation, CorePlayerPersistedData? player, Type? settings)
    {
        // From here on IsInitialised is true, even while the rest of this method is still running.
        queueExecutor = executor;
        PrivacyManager.Init(executor, settings);
        // A missing value is logged but doesn't stop the start: the adapters below are made with
        // the null.
        if (segmentation == null)
        {
            CoreLogger.LogError("segmentation persisted data is null", nameof(CoreLogger));
        }

        if (player == null)
        {
            CoreLogger.LogError("player persisted data is null", nameof(CoreLogger));
        }

        // Replaces the empty adapter from construction, and must come before support gets
        // PlayerData on the next line.
        PlayerData = new CorePlayerPersistedDataAdapter(player);
        SupportChatApi.Init(new SegmentationPersistedDataAdapter(segmentation), PlayerData);
    }

    private void OnWrapperOpenedHandler(AbstractViewWrapper wrapper, ICorePlayerPersistedDataAdapter playerData, Language language)
    {
        viewWrappers.Add(wrapper);
        // Language and user are set before the container is turned on, because elements read them
        // when they are enabled, as UserIdElement does with the id.
        Localisation.SetLanguage(language);
        KovLogger.LogEvent($"UserId {playerData.GetUserId()} Lang {language} UserName {playerData.GetUsername()}", this);
        KovCenterSettings.UserId = playerData.GetUserId();
        KovCenterSettings.Username = playerData.GetUsername();
        KovCenterSettings.Language = language;
        // A second wrapper that opens over the first finds the overlay there, so the opening is
        // reported once and not per wrapper.
        if (!IsOpen)
        {
            Container.Active = true;
            Report("main", KovCenterEventType.KovCenterOpen);
        }
    }

    private void OnWrapperClosedHandler(AbstractViewWrapper wrapper)
    {
        viewWrappers.Remove(wrapper);
        // With two wrappers open, closing one leaves a count of 1 and nothing happens; closing the
        // other gives 0, which reports the close and hides the overlay.
        if (viewWrappers.Count == 0)
        {
            // Reported while the container is still on, so listeners still see the centre as open.
            Report("main", KovCenterEventType.KovCenterClose);
            Container.Active = false;
        }
    }

    private sealed class Interactions
    {
        public KovCenterEvent? Listeners { get; set; }
    }
}
