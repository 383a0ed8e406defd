/*
 * Plays one rewarded video at a time and reports how it ended. PlayRewardedVideo stores the
 * request in video and asks the network to show it. The end arrives as RewardFromAd or
 * OnRewardedDisplayFailedEvent, which takes the request out again and calls its callback.
 * SaveAdWatched comes before PlayRewardedVideo, so that a video that fails can have its count
 * undone. ListenToVideos attaches the network's events during Init.
 */
using Game.Adverts;
using Kov.Core.Tracking;
using ServiceWrappers;

/// <summary>Videos that the player chooses to watch. Whoever asked for one pays its reward.</summary>
public sealed partial class AdManager
{
    /// <summary>
    /// Null while no video is pending.
    /// </summary>
    private Video? video;

    /// <summary>Shows a video. The caller has asked whether it may, and has counted it.</summary>
    /// <param name="callback">Told once whether the reward was earned.</param>
    public void PlayRewardedVideo(
        string rewardType,
        string rewardCurrency,
        int rewardAmount,
        RewardedAdType adType,
        Action<bool>? callback,
        string? placementSuffix = null,
        string? rewardedTransactionId = null) => PlayRewardedVideo(
        rewardType, rewardCurrency, rewardAmount, adType, (isEarned, _) => callback?.Invoke(isEarned),
        placementSuffix, rewardedTransactionId);

    /// <param name="callback">Told also whether the video could not be shown.</param>
    public void PlayRewardedVideo(
        string rewardType,
        string rewardCurrency,
        int rewardAmount,
        RewardedAdType adType,
        Action<bool, bool> callback,
        string? placementSuffix = null,
        string? rewardedTransactionId = null)
    {
        Tell("Show rewarded video");
        // A suffix of "round" adds "_round" to the placement; a null or blank one adds nothing.
        var placement = AdPlacements.GetRewardedPlacementFromGameType(adType)
            + (string.IsNullOrWhiteSpace(placementSuffix) ? "" : "_" + placementSuffix);
        // Must come before BeginAd, which clears counted.
        video = new(
            rewardType, rewardCurrency, rewardAmount, placement,
            rewardedTransactionId ?? AnalyticsInterface.GetNewLinkID(), callback, counted);
        BeginAd();
        if (adNetwork == null)
        {
            // Before Init there is no network to report the failure, so it is reported here: the
            // caller hears false for earned and true for not shown.
            OnRewardedDisplayFailedEvent(false, false, "", placement);
        }

        adNetwork?.ShowRewardedVideo(placement, IsMuted);
    }

    private static void OnRewardedClicked()
    {
        AttributionManager.Instance.PostEventToAttributionAndAppEvents("ad clicked");
        AnalyticsInterface.Instance.OnAdClick("RewardedVideo");
        AnalyticsInterface.Instance.OnShowAd(false, "RewardedVideoClickedEvent", "videos");
    }

    /// <summary>
    /// Init calls this once; a second call on the same network would have each event handled twice.
    /// </summary>
    private void ListenToVideos(IAdMediator network)
    {
        network.RewardedLoadedAction += videos.Loaded;
        network.RewardedFailedLoadAction += videos.Failed;
        network.RewardedAvailabilityChanged += RewardedAvailabilityChanged;
        network.RewardedClicked += OnRewardedClicked;
        network.RewardFromAd += RewardFromAd;
        network.RewardedAdRevenuePaidEvent += OnAdRevenuePaidEvent;
        network.RewardedFailedDisplayAction += OnRewardedDisplayFailedEvent;
    }

    private void RewardedAvailabilityChanged(bool available)
    {
        Tell($"rewarded video availability change: {available}");
        // The first moment without a video is kept. LoadRewardedAd reports false at each load, so
        // false at 10:00 and again at 10:05 still counts from 10:00.
        timeWithoutRV = available ? null : timeWithoutRV ?? Clock.Current.LocalNow;
        VideoAvailabilityChanged.Raise("[AdManager] availability of videos", available);
    }

    private void RewardFromAd(bool rewarded, bool clicked)
    {
        // With no pending video there is nobody to pay, so a second report of the same end does
        // nothing.
        if (TakeVideo() is not { } watched)
        {
            return;
        }

        // A video closed early comes here too. It is tracked like the others but leaves the
        // statistic alone.
        if (rewarded)
        {
            StatsManager.Instance.UpdateTrackedStat("gameplay_watchvideo", 1, UserStateUtil.Data);
            UserStateUtil.WriteDataToDiskAndServer(UserStateUtil.Data);
        }

        AnalyticsInterface.Instance.OnRewardedVideoShown(watched.RewardType, watched.Currency, watched.Amount, clicked);
        AnalyticsInterface.Instance.OnShowAd(rewarded, "RewardedVideoRewardedEvent", "videos");
        watched.Track("RewardedVideoRewardedEvent", rewarded, isImpression: true);
        // Both outcomes reach the caller: rewarded may be false here, and the second value says
        // that the video did show.
        watched.Callback.Raise("[AdManager] end of a video", rewarded, false);
    }

    private void OnRewardedDisplayFailedEvent(bool rewarded, bool clicked, string network, string placement)
    {
        // Nothing covered the game, so no return to it will end this.
        ResetJustWatchedAd();
        if (TakeVideo() is { } failed)
        {
            // Done before the callback, so that a caller who checks the limits again finds the
            // count already undone.
            GiveBack(failed);
            failed.Callback.Raise("[AdManager] failed video", rewarded, true);
            failed.Track("OnRewardedDisplayFailedEvent", rewarded, isImpression: false);
            PopupManager.Instance?.ShowError("unexpected_error", forceActive: true);
        }

        CrashReportWrapper.Log($"OnRewardedDisplayFailedEvent: clicked={clicked}, network={network}, placement={placement}");
    }

    /// <summary>What nobody has seen is none of the day's few.</summary>
    private static void GiveBack(Video failed)
    {
        // Counted is null when SaveAdWatched has not run since the last advert began, and then
        // there is nothing to undo. Before is null when the records held no earlier watch.
        if (failed.Counted is var (usage, before))
        {
            Save.RewardedAdWatches.Exchange(usage, before);
            Save.SaveRewardedAdWatched(Save.RewardedAdWatches);
        }
    }

    /// <summary>Taken before its caller hears of it, who may ask for the next at once.</summary>
    private Video? TakeVideo()
    {
        var taken = video;
        video = null;
        return taken;
    }

    private sealed record Video(
        string RewardType,
        string Currency,
        int Amount,
        string Placement,
        string TransactionId,
        Action<bool, bool> Callback,
        (RewardedAdUsage Usage, RewardedAdUsage? Before)? Counted)
    {
        public void Track(string info, bool rewarded, bool isImpression) =>
            TrackingApi.Trackshow_ad("videos", ad_id: null, info, rewarded, isImpression, Placement, RewardType, TransactionId);
    }
}
