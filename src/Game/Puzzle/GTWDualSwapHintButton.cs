/*
 * Plays a rewarded video and, if the reward was earned, has the controller give a hint at a price
 * of 0. WatchAdClick turns the button off and starts the ad; RewardVideoWatchedCallback books the
 * result, then either ends the matter or goes on to GiveHint. Both ways must reach EndWatching,
 * because isWatching keeps the button off until then.
 */
using MatchMain;

namespace GuessTheWord;

/// <summary>Gives a hint for a video.</summary>
public sealed class GTWDualSwapHintButton : SceneComponent
{
    private const float TIME_AFTER_AD_TO_SWAP = 0.4f;
    private const float CHECK_VIDEO_AVAILABLE_RESET_TIMER = 5;

    /// <summary>
    /// Stays true through the delay after the ad as well, so that no second video starts before the
    /// first hint is given.
    /// </summary>
    private bool isWatching;

    public required Button Button { get; init; }

    private static bool IsUnlocked => GTWModel.getInstance().lockState == GTWModel.LockState.unlocked;

    public void CheckVideoAvailability() =>
        Button.Interactable = !isWatching && AdManager.Instance.CanWatchRewardedAdTypeBasedOnAppSettings(RewardedAdType.PvpSwapOrHint);

    public void WatchAdClick()
    {
        if (isWatching || !IsUnlocked)
        {
            return;
        }

        isWatching = true;
        CheckVideoAvailability();
        // The same ID goes to the ad and to the report after it, so the two can be matched.
        var transaction = AnalyticsInterface.GetNewLinkID();
        AdManager.Instance.SaveAdWatched(
            RewardedAdType.PvpSwapOrHint, AdManager.Instance.GetSwapHintSubType(InterstitialGameType.DailyChallenge));
        AdManager.Instance.PlayRewardedVideo(
            "FreeHint",
            "Hint",
            1,
            RewardedAdType.DailyChallengeHint,
            WhileAlive<bool>(isEarned => RewardVideoWatchedCallback(isEarned, transaction)),
            rewardedTransactionId: transaction);
    }

    protected override void Wake()
    {
        Button.Clicked += WatchAdClick;
        AdManager.Instance.VideoAvailabilityChanged += WhileAlive<bool>(_ => CheckVideoAvailability());
    }

    protected override void Enable() => Run(KeepChecking());

    private IEnumerable<Wait?> KeepChecking()
    {
        while (true)
        {
            CheckVideoAvailability();
            // Looks again every 5 seconds, besides the event that Wake listens to.
            yield return Wait.Seconds(CHECK_VIDEO_AVAILABLE_RESET_TIMER);
        }
    }

    private void RewardVideoWatchedCallback(bool isEarned, string transaction)
    {
        SwapReport.Paid(isSwap: false, null, isEarned ? null : "no reward", transaction);
        if (isEarned)
        {
            UserStateUtil.Data.PvpVideosWatchedToday++;
            UserStateUtil.WriteDataToDisk(UserStateUtil.Data);
            After(TIME_AFTER_AD_TO_SWAP, GiveHint);
        }
        else
        {
            EndWatching();
        }
    }

    /// <summary>A tile that is on its way lands first, so that nobody has watched for nothing.</summary>
    private void GiveHint()
    {
        if (!IsUnlocked)
        {
            // Tries again every 0.4 seconds while the puzzle is locked; the button stays off
            // meanwhile.
            After(TIME_AFTER_AD_TO_SWAP, GiveHint);
            return;
        }

        // The stage may have changed during the wait. Then no hint is given, but the button is
        // still freed.
        if (GTWMainCanvasScript.HasHint)
        {
            GTWController.getInstance()!.BonusHintClick(0);
        }

        EndWatching();
    }

    private void EndWatching()
    {
        isWatching = false;
        CheckVideoAvailability();
    }
}
