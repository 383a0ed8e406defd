/*
 * Takes a click on a video button from the offer to the reward. OfferVideo counts the video
 * through BeginWatching and plays it; Ended takes the count back on failure, and VideoEnded either
 * gives up or goes on to Reward, UseReward and EndWatching, with a pause before each of the last
 * two.
 */
namespace MatchMain;

/// <summary>The way through a video: counted before it plays, rewarded after it.</summary>
public sealed partial class DualSwapHintButton
{
    private const float AfterVideo = 0.4f;

    /// <summary>Rewards as if a video had been watched.</summary>
    public void DebugWatchAdClick()
    {
        BeginWatching();
        Reward(AnalyticsInterface.GetNewLinkID());
    }

    private void OfferVideo()
    {
        if (!AdManager.Instance.RewardedAdAvailable)
        {
            return;
        }

        AnalyticsInterface.Instance.OnRewardedVideoSwapOffered();
        // Read before BeginWatching overwrites the time. Holding the report itself lets Ended
        // correct the right match even if another is current by then.
        var (report, lastVideo) = (CurrentMatch.Report, CurrentMatch.Report?.RewardedVideoSwapsHintsShowDateTime);
        BeginWatching();
        var transaction = AnalyticsInterface.GetNewLinkID();
        AdManager.Instance.PlayRewardedVideo(
            IsSwap ? "FreeSwap" : "FreeHint",
            IsSwap ? "Swap" : "Hint",
            1,
            IsSwap ? RewardedAdType.PvpVideoSwap : RewardedAdType.DailyChallengeHint,
            Ended,
            rewardedTransactionId: transaction);

        void Ended(bool isEarned, bool hasFailed)
        {
            // Stands before the check for a living screen, so the report is corrected even when
            // the button is gone. A video merely broken off still counts.
            if (hasFailed && report != null)
            {
                report.RewardedVideoSwapsHintsUsed--;
                report.RewardedVideoSwapsHintsShowDateTime = lastVideo!;
            }

            VideoEnded(isEarned, transaction);
        }
    }

    private void BeginWatching()
    {
        Screen.BeginVideo();
        var save = SaveDataManager.Instance;
        var watches = save.RewardedAdWatches;
        watches.RemoveAll(watch => watch.AdType is RewardedAdType.PvpVideoSwap or RewardedAdType.DailyChallengeHint);
        save.SaveRewardedAdWatched(watches);
        if (CurrentMatch.Report is { } report)
        {
            AdManager.Instance.SaveAdWatched(RewardedAdType.PvpSwapOrHint, AdManager.Instance.GetSwapHintSubType(report.InterstitialType));
            report.RewardedVideoSwapsHintsUsed++;
            report.RewardedVideoSwapsHintsShowDateTime = new() { Date = Clock.Current.LocalNow };
        }
    }

    private void VideoEnded(bool isEarned, string transaction)
    {
        // The match's screen may be gone by now.
        if (!this.Alive())
        {
            return;
        }

        if (isEarned)
        {
            Reward(transaction);
            return;
        }

        SwapReport.Paid(IsSwap, null, "no reward", transaction);
        Screen.FreeInputAfterVideo();
        Screen.WatchingVideo = false;
    }

    private void Reward(string transaction)
    {
        // IsBusy is what keeps clicks out: CheckVideo may make the button interactable again
        // during the pause.
        IsBusy = true;
        Button.Interactable = false;
        After(AfterVideo, () => UseReward(transaction));
    }

    private void UseReward(string transaction)
    {
        Screen.FreeInputAfterVideo();
        SwapReport.Paid(IsSwap, null, null, transaction);
        // Zero gems, since the video has paid.
        Use(0);
        UserStateUtil.Data.PvpVideosWatchedToday++;
        UserStateUtil.WriteDataToDisk(UserStateUtil.Data);
        After(SecondsBetweenClicks, EndWatching);
    }

    private void EndWatching()
    {
        // Starts a full interval, as the check is made right here. IsBusy falls 0.9 seconds after
        // the reward began: 0.4 before its use and 0.5 after.
        nextCheck = SecondsBetweenChecks;
        IsBusy = false;
        CheckVideo();
        Screen.WatchingVideo = false;
    }
}
