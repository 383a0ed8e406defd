/*
 * Sits between AdManager and the network: requests go down as load and show calls, and the
 * network's events come back up as this class's own. Init starts the network; once that is ready,
 * Initialised attaches the handlers and loads the first advert of each format. A reward during a
 * video is only noted in a field, and is handed on when the video hides or fails to display.
 */
using System.Globalization;
using BrastelApi;
using Game.Adverts;
using ServiceWrappers;

namespace Global;

/// <summary>Turns what the network says into the game's events, and loads the next advert when one is used up.</summary>
public sealed class AdMediatorSdk(AdNetwork network) : IAdMediator
{
    private const string Platform = "QuintleHouseAdverts";
    private const string AdUnitID_IS_PROD = "1a00000000000001";
    private const string AdUnitID_RV_PROD = "1a00000000000002";
    private const string AdUnitID_IS_TEST = "7e00000000000001";
    private const string AdUnitID_RV_TEST = "7e00000000000002";

    /// <summary>
    /// Set when the network grants a reward, then read and cleared when the video ends.
    /// </summary>
    private bool getReward;
    private bool rewardedVideoClick;
    private bool interstitialClick;
    /// <summary>
    /// Looked at when an advert hides; a failed display loads the next one even when this is off.
    /// </summary>
    private bool autoLoad = true;

    /// <summary>
    /// The empty handler lets this event and those below be raised without a null check.
    /// </summary>
    public event Action InterstitialLoadedAction = () => { };

    public event Action InterstitialFailedLoadAction = () => { };

    public event Action InterstitialShownAction = () => { };

    public event Action InterstitialFailedShowAction = () => { };

    public event Action InterstitialClickedEvent = () => { };

    public event Action<bool> InterstitialClosedAction = _ => { };

    public event Action<AdRevenue> InterstitialAdRevenuePaidEvent = _ => { };

    public event Action RewardedLoadedAction = () => { };

    public event Action RewardedFailedLoadAction = () => { };

    public event Action<bool> RewardedAvailabilityChanged = _ => { };

    public event Action RewardedClicked = () => { };

    public event Action<bool, bool> RewardFromAd = (_, _) => { };

    public event Action<bool, bool, string, string> RewardedFailedDisplayAction = (_, _, _, _) => { };

    public event Action<AdRevenue> RewardedAdRevenuePaidEvent = _ => { };

    public string AdUnitID_IS => IsProduction ? AdUnitID_IS_PROD : AdUnitID_IS_TEST;

    public string AdUnitID_RV => IsProduction ? AdUnitID_RV_PROD : AdUnitID_RV_TEST;

    private static bool IsProduction => BrastelConfig.Instance.GetEnvironment() == BrastelConfig.Environment.Production;

    public void Init()
    {
        // Attached before Initialise, so that the answer cannot come too early to be heard.
        network.Initialised += Initialised;
        network.UserId = Brastel.Instance?.Get<UserMethods>()?.GetUserId().ToString(CultureInfo.InvariantCulture);
        network.Initialise();
    }

    public void LoadInterstitial() => network.Interstitials.Load(AdUnitID_IS);

    public void LoadRewardedAd()
    {
        // Listeners are told that there is no video until Loaded reports true, even if one was
        // ready before.
        RewardedAvailabilityChanged(false);
        network.Videos.Load(AdUnitID_RV);
    }

    public bool IsRewardedVideoAvailable() => network.Videos.IsReady(AdUnitID_RV);

    public bool IsInterstitialAvailable() => network.Interstitials.IsReady(AdUnitID_IS);

    public void ShowRewardedVideo(string placement, bool muted)
    {
        // A reward left from an earlier video must not pay for this one.
        getReward = false;
        network.IsMuted = muted;
        network.Videos.Show(AdUnitID_RV, placement);
    }

    public void ShowInterstitial(string placementId, bool muted)
    {
        interstitialClick = false;
        network.IsMuted = muted;
        network.Interstitials.Show(AdUnitID_IS, placementId);
    }

    public void EnableAutoLoad(bool enable) => autoLoad = enable;

    private static void Tell(string line) => Log.Info($"<color=yellow>Ads</color> [{AdNetwork.Name}] {line}");

    /// <summary>
    /// Logs first and then acts, so the line stands before whatever the handler logs.
    /// </summary>
    private static void Tell(string line, Action then)
    {
        Tell(line);
        then();
    }

    private static string Failure(string name, AdError error) => $"{name}:\nCode={error.Code}\nMessage={error.Message}";

    private static AdRevenue RevenueOf(AdInfo ad) => new(Platform, ad.NetworkName, ad.AdUnit, ad.Placement, ad.Revenue, "USD");

    private void Initialised()
    {
        Tell("The network is ready, and adverts begin to load.");
        // Consent is set before the first load. Each format's handlers are attached before its
        // load, so that the result is heard.
        network.HasUserConsent = KovCenterTool.KovCenter.Tracking.HasConsented();
        ListenToInterstitials(network.Interstitials);
        LoadInterstitial();
        ListenToVideos(network.Videos);
        LoadRewardedAd();
    }

    private void ListenToInterstitials(AdFormat ads)
    {
        // The event is read when the network reports, not here, so handlers added later are called
        // too.
        ads.Loaded += () => Tell("OnInterstitialLoadedEvent", InterstitialLoadedAction);
        ads.LoadFailed += error => Tell(Failure("OnInterstitialLoadFailedEvent", error), InterstitialFailedLoadAction);
        ads.Displayed += () => Tell("OnInterstitialDisplayedEvent", InterstitialShownAction);
        ads.RevenuePaid += ad => Tell("OnInterstitialAdRevenuePaidEvent", () => InterstitialAdRevenuePaidEvent(RevenueOf(ad)));
        ads.Clicked += () =>
        {
            interstitialClick = true;
            Tell("OnInterstitialClickedEvent", InterstitialClickedEvent);
        };
        ads.DisplayFailed += (error, _) =>
        {
            // The next load is asked for before the failure is passed on; for videos it is the
            // other way round.
            Tell(Failure("OnInterstitialAdFailedToDisplayEvent", error), LoadInterstitial);
            InterstitialFailedShowAction();
        };
        ads.Hidden += () =>
        {
            Tell("OnInterstitialHiddenEvent");
            // With autoLoad off, LoadInterstitial has to be called from outside before another can
            // show.
            if (autoLoad)
            {
                LoadInterstitial();
            }

            InterstitialClosedAction(interstitialClick);
            interstitialClick = false;
        };
    }

    private void ListenToVideos(AdFormat ads)
    {
        ads.Loaded += () =>
        {
            Tell("OnRewardedAdLoadedEvent");
            // Availability goes out first, so listeners to RewardedLoadedAction find it already up
            // to date.
            RewardedAvailabilityChanged(true);
            RewardedLoadedAction();
        };
        ads.LoadFailed += error => Tell(Failure("OnRewardedAdLoadFailedEvent", error), RewardedFailedLoadAction);
        ads.Displayed += () => Tell("OnRewardedAdDisplayedEvent");
        ads.RevenuePaid += ad => Tell("OnRewardedAdRevenuePaidEvent", () => RewardedAdRevenuePaidEvent(RevenueOf(ad)));
        // Only noted here, as the reward is passed on when the video hides. A video closed before
        // this event ends with false.
        ads.RewardReceived += () => Tell("OnRewardedAdReceivedRewardEvent", () => getReward = true);
        ads.Clicked += () =>
        {
            rewardedVideoClick = true;
            Tell("OnRewardedAdClickedEvent", RewardedClicked);
        };
        ads.DisplayFailed += VideoFailed;
        ads.Hidden += VideoHidden;
    }

    private void VideoFailed(AdError error, AdInfo ad)
    {
        var line = Failure("OnRewardedAdFailedToDisplayEvent", error);
        Tell(line);
        CrashReportWrapper.Log(line);
        // The flags must be passed on before they are cleared. LoadRewardedAd comes last, so the
        // failure is out before availability turns false.
        RewardedFailedDisplayAction(getReward, rewardedVideoClick, ad.NetworkName, ad.Placement);
        getReward = rewardedVideoClick = false;
        LoadRewardedAd();
    }

    private void VideoHidden()
    {
        Tell("OnRewardedAdHiddenEvent");
        // Goes out before the next load, so the end of this video is reported before availability
        // turns false.
        RewardFromAd(getReward, rewardedVideoClick);
        getReward = rewardedVideoClick = false;
        if (autoLoad)
        {
            LoadRewardedAd();
        }
    }
}
