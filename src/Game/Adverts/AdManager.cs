/*
 * Holds the state that the rules, settings and videos share, and ties them to the network. The
 * constructor only reads settings and builds two loaders. Join has Init run when the game starts,
 * which creates adNetwork, attaches the listeners and begins to load. Until then adNetwork is
 * null, so no advert is available and requests to load do nothing.
 */
using Game.Adverts;
using Kov.Core.Ads;
using ServiceWrappers;

/// <summary>The one place where the game meets adverts: what may be shown when, and what comes of it.</summary>
public sealed partial class AdManager
{
    private const float BackFromAd = 1;

    private readonly AdLoader interstitials;
    private readonly AdLoader videos;
    private IAdMediator? adNetwork;
    /// <summary>
    /// Counts from creation, as there is no video yet at that point.
    /// </summary>
    private DateTime? timeWithoutRV = Clock.Current.LocalNow;
    private Tween? reset;
    /// <summary>
    /// Passed from SaveAdWatched to the next PlayRewardedVideo, and dropped by BeginAd.
    /// </summary>
    private (RewardedAdUsage Usage, RewardedAdUsage? Before)? counted;

    public AdManager()
    {
        // The lambdas read adNetwork when they run, so the loaders can exist before Init has set
        // it.
        interstitials = new("interstitial", () => InterstitialAvailable, () => adNetwork?.LoadInterstitial());
        videos = new("rewarded", () => RewardedAdAvailable, () => adNetwork?.LoadRewardedAd());
        ReadSettings();
    }

    /// <summary>Raised with whether there is a video now.</summary>
    public event Action<bool>? VideoAvailabilityChanged;

    public static AdManager Instance => World.Current.Get<AdManager>();

    public bool RewardedAdAvailable => adNetwork?.IsRewardedVideoAvailable() ?? false;

    /// <summary>
    /// The subtraction binds before ??, so a null timeWithoutRV, which means that a video is there,
    /// gives zero.
    /// </summary>
    public TimeSpan RewardedAdUnavailableTime => Clock.Current.LocalNow - timeWithoutRV ?? TimeSpan.Zero;

    /// <summary>From the call for an advert until a moment after it: coming back from one is no return to the game.</summary>
    public bool JustWatchedAd { get; set; }

    private static bool IsMuted => UserStateUtil.Data.Preferences.MuteSound;

    private bool InterstitialAvailable => adNetwork?.IsInterstitialAvailable() ?? false;

    public static void OnAdRevenuePaidEvent(AdRevenue paid)
    {
        AnalyticsServiceWrapper.LogEvent("custom_ad_impression",
        [
            new("ad_platform", paid.Platform),
            new("ad_source", paid.NetworkName),
            new("ad_unit_name", paid.AdUnit),
            new("ad_format", paid.Placement),
            new("value", paid.Revenue),
            new("currency", paid.Currency),
        ]);
        AttributionManager.PostAdRevenueData(paid.NetworkName, paid.AdUnit, paid.Placement, paid.Revenue, paid.Currency);
        Tell("The impression and its revenue were sent");
    }

    /// <summary>
    /// To be run once: a second run would add another driver and subscribe to the events again.
    /// adNetwork has to be set before CheckSettings, which loads nothing without it.
    /// </summary>
    public void Init()
    {
        Tell("Creating the mediation adapter");
        Stage.Current.Scenes.Keep(new SceneObject("Adverts") { new Driver() });
        adNetwork = new AdMediatorSdk(AdNetwork.Current);
        adNetwork.Init();
        VideoAvailabilityChanged.Raise("[AdManager] availability of videos", RewardedAdAvailable);
        ListenToInterstitials(adNetwork);
        ListenToVideos(adNetwork);
        GameEvents.Current.SettingsChanged += CheckSettings;
        ConnectionManager.getInstance().AppReConnected += OnReconnect;
        CheckSettings();
    }

    public void LoadAllIfNeeded(string reason)
    {
        if (adNetwork != null)
        {
            interstitials.LoadIfNeeded(reason);
            videos.LoadIfNeeded(reason);
        }
    }

    public void LoadInterstitial() => Load(interstitials);

    public void LoadRewarded() => Load(videos);

    public void OnReconnect()
    {
        interstitials.Forget();
        videos.Forget();
        LoadAllIfNeeded("reconnect");
    }

    public void EnableAutoLoad(bool enable)
    {
        Tell($"EnableAutoLoad: {enable}");
        // Before Init the wish is lost, and the adapter starts with automatic loading on.
        adNetwork?.EnableAutoLoad(enable);
    }

    public void OnApplicationPause(bool paused)
    {
        if (!paused && JustWatchedAd)
        {
            // The flag outlives the return by BackFromAd, so whoever asks in that moment still
            // sees it. The tween is kept so that BeginAd can stop it if another advert starts
            // first.
            reset = Stage.Current.Tweens.After(Stage.Current.Root, BackFromAd, ResetJustWatchedAd);
        }
    }

    public void ResetJustWatchedAd()
    {
        Tell("Reset JustWatchedAd");
        JustWatchedAd = false;
    }

    internal static void Join(GameEvents game) => game.Started += () =>
    {
        // Instance is looked up when the game starts, not when Join is called.
        Instance.Init();
        AdsApi.Instance.Init(BrastelApi.Brastel.Instance?.QueueExecutor);
    };

    private static void Tell(string line) => Log.Info($"[{nameof(AdManager)}]: {line}");

    private void Load(AdLoader loader)
    {
        if (adNetwork != null)
        {
            loader.Load();
        }
    }

    /// <summary>The moment after the last advert must not end in the middle of this one.</summary>
    private void BeginAd()
    {
        reset?.Stop();
        JustWatchedAd = true;
        // An advert that was not counted must not inherit the count of an earlier one.
        counted = null;
    }

    private sealed class Driver : SceneComponent
    {
        protected override void Frame() => AdNetwork.Current.Step();

        protected override void Paused(bool paused) => Instance.OnApplicationPause(paused);
    }
}
