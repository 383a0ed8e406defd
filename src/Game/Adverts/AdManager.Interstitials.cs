using Kov.Core.Tracking;

/// <summary>Adverts between matches and rounds. Whatever becomes of one, the game goes on.</summary>
public sealed partial class AdManager
{
    private const string Refused = "Can't watch interstitial due to ad settings";

    private string? interstitialPlacement;
    private Action<bool>? onInterstitialCallback;

    /// <summary>Raised with true when one was closed, with false when it could not be shown.</summary>
    public event Action<bool>? InterstitialClosedAction;

    /// <summary>Shows one at the first placement that allows it.</summary>
    /// <param name="done">Called once, with whether one was watched; what comes next belongs there.</param>
    /// <param name="startShow">Called when one begins.</param>
    public void TryPlayInterstitial(InterstitialSettings settings, Action<bool>? done = null, Action? startShow = null)
    {
        if (settings.InterstitialPlacements.FindAll(CanPlayInterstitialAtPlacement) is [var placement, ..])
        {
            TryPlayInterstitial(placement, settings, done, startShow);
        }
        else
        {
            done?.Invoke(false);
        }
    }

    public void TryPlayInterstitial(InterstitialPlacement placement, InterstitialSettings settings, Action<bool>? done, Action? startShow)
    {
        // Listening comes first: a network may fail inside the call.
        var earlier = onInterstitialCallback;
        onInterstitialCallback = done;
        if (!ShowInterstitial(settings.InterstitialGameType, force: false))
        {
            onInterstitialCallback = earlier;
            done?.Invoke(false);
            return;
        }

        startShow?.Invoke();
        DisplayMatchOverlay(placement);
    }

    /// <summary>Says whether one was begun. A forced one skips the rules, and counts all the same.</summary>
    public bool ShowInterstitial(InterstitialGameType gameType, bool force)
    {
        if (adNetwork == null || (!force && !CanWatchInterstitialAdBasedOnAppSettings()))
        {
            Tell(Refused);
            TrackInterstitial(Refused, isImpression: false);
            return false;
        }

        if (SaveAdWatched(RewardedAdType.Interstitial).AmountWatched == 1 && (ServerTimeUtil.IsDayZero() || ServerTimeUtil.IsDayOne()))
        {
            AttributionManager.Instance.PostUniqueEvent(ServerTimeUtil.IsDayZero() ? "1 ad on day 0" : "1 ad on day 1");
        }

        SaveDataManager.Instance.SaveTotalAdsWatched(SaveDataManager.Instance.TotalAdsWatched + 1);
        BeginAd();
        interstitialPlacement = AdPlacements.GetInterstitialPlacementFromGameType(gameType);
        adNetwork.ShowInterstitial(interstitialPlacement, IsMuted);
        return true;
    }

    /// <summary>After an advert before a match, the screen that was left shall not be seen again.</summary>
    public void DisplayMatchOverlay(InterstitialPlacement placement)
    {
        if (placement == InterstitialPlacement.BeforeMatch)
        {
            PreMatchOverlay.Instance?.ShowPreMatchOverlay();
        }
    }

    private static void OnInterstitialClickedAction()
    {
        AnalyticsInterface.Instance.OnAdClick("Interstitial");
        AnalyticsInterface.Instance.OnShowAd(true, "InterstitialClickedEvent", "interstitials");
    }

    private void ListenToInterstitials(IAdMediator network)
    {
        InterstitialClosedAction += TryPlayInterstitialDone;
        network.InterstitialLoadedAction += interstitials.Loaded;
        network.InterstitialFailedLoadAction += interstitials.Failed;
        network.InterstitialShownAction += OnInterstitialShownAction;
        network.InterstitialFailedShowAction += OnInterstitialFailedShowAction;
        network.InterstitialClickedEvent += OnInterstitialClickedAction;
        network.InterstitialClosedAction += OnInterstitialClosedAction;
        network.InterstitialAdRevenuePaidEvent += OnAdRevenuePaidEvent;
    }

    private void OnInterstitialShownAction()
    {
        AnalyticsInterface.Instance.OnShowAd(true, "InterstitialShowSucceededEvent", "interstitials");
        TrackInterstitial(null, isImpression: true);
    }

    private void OnInterstitialFailedShowAction()
    {
        ResetJustWatchedAd();
        TrackInterstitial(null, isImpression: false);
        InterstitialClosedAction.Raise("[AdManager] failed interstitial", false);
    }

    private void OnInterstitialClosedAction(bool clicked)
    {
        AnalyticsInterface.Instance.OnInterstitialWatched(clicked);
        InterstitialClosedAction.Raise("[AdManager] end of an interstitial", true);
    }

    private void TryPlayInterstitialDone(bool watched)
    {
        var done = onInterstitialCallback;
        onInterstitialCallback = null;
        done?.Invoke(watched);
    }

    private void TrackInterstitial(string? info, bool isImpression) => TrackingApi.Trackshow_ad(
        "interstitials", ad_id: null, info, ad_is_generating_rev: true, isImpression,
        interstitialPlacement, ad_reason: null, $"{Guid.NewGuid()}");
}
