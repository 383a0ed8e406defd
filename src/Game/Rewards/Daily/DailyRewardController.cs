/*
 * Decides when the daily gift is due, counts the streak and puts the gift among the player's
 * waiting prizes. Several events lead to TryShowDailyRewardPopup: settings, merged documents, a
 * new day, an unloaded slide, video availability and the home screen being ready. It may be called
 * at any time, since it checks all its conditions anew and returns if one fails. When they hold,
 * it first waits a while for a rewarded video, then updates the streak, adds the prize and renews
 * the reminder.
 */
using Kov.Core.Utils;

/// <summary>The gift for coming back: once each day of the service's clock, and better with each day in a row.</summary>
public sealed class DailyRewardController
{
    private const string WaitForVideo = nameof(DailyRewardController);

    private bool canShowPopup;
    /// <summary>
    /// Set once the wait for a video has run out without one. The wait starts only while this is
    /// false, so once true it stays true for this controller.
    /// </summary>
    private bool ignoreRewardVideoRequirement;

    /// <summary>While this is set none comes by itself.</summary>
    public bool IsWithheld { get; set; }

    public static DailyRewardController Instance => RewardManager.Instance.DailyRewardController;

    private static DailyRewardTable Table => GameData.Instance.DailyRewardTable;

    private static bool IsOnHomeTab => Stage.Current.Scenes.Active == SceneNames.Home
        && HomeModel.getInstance().currentView == HomeTab.home
        && !SlidesScript.IsSlideOpen;

    internal static void Join(GameEvents game)
    {
        // A method group binds the controller that exists at this moment, so the reward manager
        // must have its DailyRewardController before Join is called.
        game.SettingsChanged += Instance.TryShowDailyRewardPopup;
        game.DocumentsMerged += Instance.TryShowDailyRewardPopup;
        game.DayTurned += Instance.TryShowDailyRewardPopup;

        // The day may have turned, or the level that opens the gift been reached, while a page covered the home tab.
        SlidesScript.getInstance().SlideUnloaded += _ => Instance.TryShowDailyRewardPopup();
        AdManager.Instance.VideoAvailabilityChanged += Instance.VideoAvailabilityChanged;
    }

    public static string GetUnlockKey() => Table.DailyRewardUnlockKey;

    public static int GetUnlockLevel() => GameData.Instance.UnlockLevelOf(GetUnlockKey());

    public static bool IsUnlocked() => UserStateUtil.Data.CurrentLevel >= GetUnlockLevel();

    public static FeaturePanelPair GetFeatureUnlockInfo() => new()
    {
        RewardRoadTitleKey = "reward_road_daily_reward_unlocked_title",
        RewardRoadIconName = "icon_unlock_daily_reward",
    };

    /// <summary>The home screen is ready for it.</summary>
    public void SetDailyRewardAsShowable()
    {
        canShowPopup = true;
        TryShowDailyRewardPopup();
    }

    /// <summary>
    /// False for a player without a stored claim, as both dates must be present. UpdateUserstate
    /// moves the next claim date on, which is what stops further events of the same day from
    /// offering a second gift.
    /// </summary>
    public bool HasSeenPopupToday() =>
        UserStateUtil.Data is { DailyRewardLastClaimDate.Date: not null, DailyRewardNextClaimDate.Date: var next }
        && ServerTimeUtil.GetServerTime().IsBefore(next, TimeSpan.FromDays(1));

    /// <summary>
    /// Shows today's gift when it is due. Another machine may have taken it, so the service must have been heard. In a
    /// window that is left alone they don't pile up.
    /// </summary>
    public void TryShowDailyRewardPopup()
    {
        // An unpaid gift blocks the next one, so the streak isn't counted on while one still
        // waits. DailyRewardPopup calls this again after paying, which brings today's gift after
        // an older one.
        if (IsWithheld
            || !canShowPopup
            || !GameData.Instance.DataImported
            || !UserStateUtil.AreUserStatesMergedAndValidated
            || !IsUnlocked()
            || HasSeenPopupToday()
            || UserStateUtil.Data.WaitingPrizes.Exists(prize => prize is { Kind: PrizeKind.DailyReward, IsWaiting: true })
            || !UserStateUtil.Data.CompletedMenuMatchTutorial)
        {
            return;
        }

        // Each attempt drops the earlier wait, so repeated events leave a single timer that starts
        // over. If the home tab is required but not open, nothing is written and a later event has
        // to try again.
        CoroutineRunner.Stop(WaitForVideo);
        if (!AdManager.Instance.RewardedAdAvailable && !ignoreRewardVideoRequirement)
        {
            Tell($"No RV available, trying again in {Table.IgnoreRewardedVideoRequirementAfterSeconds} seconds.");
            CoroutineRunner.Run(GiveUpOnVideo(), WaitForVideo);
        }
        else if (!Table.LockToHomeTab || IsOnHomeTab)
        {
            // The streak must be updated first, because OfferRewardOfStreak picks the reward by
            // it. The id is built from the service's date, so machines that offer the same day's
            // gift give it the same id.
            UserStateUtil.InOneWrite(() =>
            {
                UpdateUserstate();
                OfferRewardOfStreak($"gift of {ServerTimeUtil.GetServerTime():yyyy-MM-dd}");
            });
            SetupNotifications();
        }
    }

    /// <param name="wonWith">The same on all of the player's machines.</param>
    public void OfferRewardOfStreak(string? wonWith = null) =>
        RewardManager.Instance.Prizes.Add(new WaitingPrize(PrizeKind.DailyReward, "DailyReward", AnalyticsInterface.GetNewLinkID())
        {
            Id = wonWith ?? WaitingPrize.NewId(),
            Rewards = [Table.GetRewardForStreak(UserStateUtil.Data.DailyRewardStreak)],
        });

    /// <summary>Counts today into the streak, which one day away ends.</summary>
    public void UpdateUserstate()
    {
        var data = UserStateUtil.Data;
        var now = ServerTimeUtil.GetServerTime();
        if (data is { DailyRewardLastClaimDate.Date: { } last, DailyRewardNextClaimDate.Date: { } due })
        {
            // The due date is the midnight after the last claim. A claim on the 3rd at 10:00 is
            // due from the 4th at 00:00, and the streak goes on until the 5th at 00:00; any later
            // it falls back to 0.
            var isLate = now > due.AddDays(1);
            Tell($"LastClaimDate: {last}\nNextClaimDate: {due}");
            Tell(isLate ? "Gift not claimed in 24hrs, resetting streak." : "Gift claimed within 24h, streak continue.");
            data.DailyRewardStreak = isLate ? 0 : data.DailyRewardStreak + 1;
        }
        else
        {
            Tell("First time gift claim, setting streak.");
            data.DailyRewardStreak = 0;
        }

        var next = now.Date.AddDays(1);
        data.DailyRewardLastClaimDate = new() { Date = now };
        data.DailyRewardNextClaimDate = new() { Date = next };
        // The doubling belongs to one gift, so a new one starts without it; the popup sets it
        // again after a watched video.
        data.DailyRewardDoubled = false;
        Tell($"New LastClaimDate: {now} NextClaimDate: {next}");
        UserStateUtil.WriteDataToDiskAndServer(data);
    }

    public void SetupNotifications()
    {
        var reminders = LocalNotificationController.Instance;
        // The old reminder goes first, so that offering a gift moves the reminder to 23 hours 45
        // minutes from now instead of adding another.
        reminders?.CancelNotificationsInChannel(LocalNotificationChannel.DailyReward);
        reminders?.Remind(
            "daily_notification_title_new",
            "daily_notification_body",
            new TimeSpan(23, 45, 0),
            LocalNotificationChannel.DailyReward,
            LocalNotificationType.DailyReward);
    }

    private static void Tell(string step) => Log.Info($"[{nameof(DailyRewardController)}]:<color=lightblue> {step}</color>");

    private void VideoAvailabilityChanged(bool available)
    {
        if (available)
        {
            Tell("RV available, trying to show popup again.");
            TryShowDailyRewardPopup();
        }
    }

    private IEnumerable<Wait?> GiveUpOnVideo()
    {
        yield return Wait.Seconds(Table.IgnoreRewardedVideoRequirementAfterSeconds);
        // A video that arrived in the meantime leaves the requirement in force, and the attempt
        // below then passes because the video is there.
        ignoreRewardVideoRequirement = !AdManager.Instance.RewardedAdAvailable;
        TryShowDailyRewardPopup();
    }
}
