using BrastelApi;

/// <summary>What a streak gives, and what it costs to get it back.</summary>
public sealed partial class DailyChallengeController
{
    /// <summary>What there is to win is never that far away.</summary>
    private const int NoReward = 1_000_000;

    private bool isPaying;

    /// <summary>Hands out the tile backs that the streak has earned, and finds the next.</summary>
    /// <param name="daysUntilNextReward">One million when nothing is left.</param>
    public void RewardCheck(
        int streakCount,
        QvPrivateUserStateData data,
        out int daysUntilNextReward,
        out EventReward? nextReward,
        out ProgressionRewardUnlockable? nextTileBack)
    {
        (daysUntilNextReward, nextReward, nextTileBack) = (NoReward, null, null);
        foreach (var entry in GameData.Instance.RewardTable.DailyChallengeRewards)
        {
            if (entry.Reward is not { Currency: EventCurrencies.TileBack } reward
                || RewardUtil.GetUnlockable(reward.ItemId) is not { } tileBack
                || RewardUtil.IsUnlockableAcquired(tileBack.UnlockableID, data))
            {
                continue;
            }

            if (entry.ClaimDay < streakCount)
            {
                RewardManager.Instance.AwardSingleTileback(
                    reward, "DailyChallengeOutro", AnalyticsInterface.GetNewLinkID(), showPopup: true);
            }
            else if (entry.ClaimDay - streakCount < daysUntilNextReward)
            {
                (daysUntilNextReward, nextReward, nextTileBack) = (entry.ClaimDay - streakCount, reward, tileBack);
            }
        }
    }

    /// <summary>In gems. Each streak bought back in a row costs more, up to a limit.</summary>
    public int GetRecoveryCost() =>
        Math.Min(Settings.MaxRecoveryCost, Settings.BaseRecoveryCost * (Data.DailyChallengeRePurchaseCount + 1));

    /// <summary>The player wants the lost streak back for its price, or lets it go. If the payment fails the offer stays.</summary>
    public void RecoverStreakDecision(bool recover)
    {
        var cost = GetRecoveryCost();
        if (isPaying || !ConnectionManager.HasConnectionElsePopup())
        {
            return;
        }

        if (recover && !Purse.Gems.CanPay(cost))
        {
            PopupManager.Instance?.ShowShopPopup(forceActive: false);
            return;
        }

        var count = Data.DailyChallengeRePurchaseCount + 1;
        AnalyticsInterface.Instance.RecoverStreakDecision(recover, Data.DailyChallengeOldStreak, count, cost);
        if (!recover)
        {
            EndOffer(rePurchaseCount: 0);
            BeginChallenge();
            return;
        }

        isPaying = true;
        var streak = new StreakGoods(Data.DailyChallengeOldStreak, count);
        Purchases.Instance.Spend(BrastelConfig.CurrencyId.Gem, cost, "DailyChallengeStreakRecover", streak, isPaid =>
        {
            isPaying = false;
            if (isPaid)
            {
                BeginChallenge();
            }
        });
    }

    /// <summary>Reminds the player of tomorrow's challenge.</summary>
    public void UpdateReminders()
    {
        var notifications = LocalNotificationController.Instance;
        notifications?.CancelNotificationsInChannel(LocalNotificationChannel.DailyChallenge);
        RewardCheck(Data.DailyChallengeStreak, Data, out var days, out _, out _);
        if (!Settings.ReminderEnabled)
        {
            return;
        }

        var isTileNext = days == 1;
        var now = Clock.Current.LocalNow;
        notifications?.ScheduleNotification(
            Texts.Get(isTileNext ? "daily_challenge_tile_notification_title" : "daily_challenge_notification_title_new"),
            Texts.Get(isTileNext ? "daily_challenge_tile_notification_body" : "daily_challenge_notification_body_new"),
            now.Date.AddDays(1).AddHours(Settings.ScheduleToShowHour) - now,
            LocalNotificationChannel.DailyChallenge,
            NotificationUtil.NotificationPriority[LocalNotificationType.DailyChallenge],
            applyMaxLimit: true,
            LocalNotificationType.DailyChallenge);
    }

    internal void EndOffer(int rePurchaseCount)
    {
        var data = Data;
        data.DailyChallengeRePurchaseCount = rePurchaseCount;
        data.DailyChallengeOldStreak = 0;
        data.DailyChallengeEditCounter++;
        UserStateUtil.WriteDataToDiskAndServer(data);
        UserStateUtil.OnceWritten(() =>
        {
            DailyChallengeDateUpdated.Raise("[DailyChallengeController] decision about the streak");
            DailyChallengeStreakRecoveryDecisionMade.Raise("[DailyChallengeController] decision about the streak");
        });
    }

    /// <summary>The service may answer late, when the player has gone on to something else.</summary>
    private static void BeginChallenge()
    {
        if (Stage.Current.Scenes.Active == SceneNames.Home)
        {
            MatchController.getInstance().StartDailyChallenge(StartLocation.HomeScreen);
        }
    }
}
