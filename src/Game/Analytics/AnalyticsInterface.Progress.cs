/// <summary>What happens around matches: progress, rewards, adverts and other players.</summary>
public sealed partial class AnalyticsInterface
{
    public void OnTutorialStageCompleted(TutorialTerms.Section tutorialSection, string stepName, int subStep, int totalSteps)
    {
    }

    public void OnLevelUp(IReadOnlyList<EventReward> rewards)
    {
    }

    public void OnAchievementComplete(string statName, int statLevel, EventCurrencies currency, int amount)
    {
    }

    public void RecoverStreakDecision(
        bool didRecover, int dailyChallengeOldStreak, int dailyChallengeRePurchaseCount, int recoveryCost)
    {
    }

    /// <summary>A popup was asked for; it may have to wait for its turn.</summary>
    public void OnOpenPopup(PopupTypes popupType)
    {
    }

    /// <summary>The player came back by a click on a reminder.</summary>
    public void OnOpenedFromNotification(string notificationType) =>
        LogEvent(
            "OpenedFromNotification",
            notificationType == "" ? null : new Dictionary<string, object> { ["NotificationType"] = notificationType });

    public void OnShopOpened(bool popupShop, bool fromTab)
    {
    }

    public void OnConnectionStatusChanged(bool connected)
    {
    }

    /// <summary>Somebody who played a lot stands at the first level again.</summary>
    public void OnPlayerResetCatchDisk(string callStack)
    {
    }

    public void OnPlayerResetCatchServer(string callStack)
    {
    }

    public void OnStartSpendCurrency(BrastelApi.ProductData product, int amount, string fromLocation, string? linkID)
    {
    }

    public void OnStartGiveCurrency(BrastelApi.ProductData product, int amount, string fromLocation, string? linkID)
    {
    }

    public void OnSpendCurrencyComplete(
        bool spending,
        BrastelApi.ProductData product,
        int amount,
        BrastelApi.RequestPurchaseProduct2Params parameters,
        string fromLocation,
        string? linkID)
    {
    }

    public void OnRewardedVideoSwapOffered()
    {
    }

    public void OnRewardedVideoShown(string videoType, string rewardCurrency, int rewardAmount, bool clicked)
    {
    }

    public void OnInterstitialWatched(bool clicked)
    {
    }

    public void OnAdClick(string adType)
    {
    }

    public void OnShowAd(bool generatedRev, string adInfo, string adType)
    {
    }

    /// <summary>The player doubled the gems of a won match.</summary>
    public void OnMatchEndAdRewarded(int baseGems, int extraGems)
    {
    }

    public void OnSendChatKeywordAlert(long recipientId, string message)
    {
    }

    public void OnReportUser(long userId, string reason)
    {
    }

    public void OnBlockedUser(long userId)
    {
    }

    public void OnUnblockedUser(long userId)
    {
    }
}
