using Global.PlayerSurvey;

namespace Game.Home;

/// <summary>
/// All that is due when a player comes home, in its order. A step that needs the screen ends the pass, which begins again
/// when that is over. It reaches its end once in a scene.
/// </summary>
internal sealed class PopupPass(SceneComponent home)
{
    private const int FewGems = 10;

    private bool hasOfferedMatchRewards;
    private bool isListening;
    private bool awaitsLastPopup;
    private bool awaitsLastPage;

    public static Ending Ends => World.Current.Get<Ending>();

    public bool IsFinished { get; private set; }

    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    private static PopupManager Popups => PopupManager.Instance!;

    private static bool UsesRoad => GameData.Instance.UseProgressionRoad();

    public static void ActivateProgressionMigration()
    {
        Log.Info("WELCOME TO NEW PROGRESSION!");
        Data.ProgressionRoadStatus = QvPrivateUserStateData.OnTheRoad;
        Data.CompletedProgressionRoadTutorial = true;
        Data.ProgressionMigrationUserstate.EndDate = Clock.Current.LocalNow.AddDays(7);
        Data.ProgressionMigrationUserstate.TourStatus = ProgressionMigrationUserstate.TOUR_TOAST_ACTIVE;
        UserStateUtil.WriteDataToDisk(Data);
        ToastsContainer.Instance?.GetManager<ProgressionMigrationToastsManager>()?.GetOrCreateToast();
        TutorialManager.Instance.StartProgressionMigrationIntroductionTutorial();
    }

    public void Run()
    {
        if (IsFinished || GameShell.getInstance().LoadingMatchIntroScene || TutorialManager.Instance.TutorialRunning)
        {
            return;
        }

        Listen();
        Log.Info($"[Controller]: ReadyForPopups. BEFORE data.ProgressionRoadStatus: {Data.ProgressionRoadStatus}");
        if (UsesRoad && Data.ProgressionRoadStatus < QvPrivateUserStateData.OnTheRoad)
        {
            ActivateProgressionMigration();
            return;
        }

        if (ShowsMatchRewards() || (UsesRoad && ProgressionManager.Instance.AnnounceLevel()) || StartsGuideChallenge())
        {
            return;
        }

        GiveStarterCoins();
        if (StartsLaterChapter())
        {
            return;
        }

        if (!Data.CompletedNotificationTutorial)
        {
            Data.CompletedNotificationTutorial = true;
            UserStateUtil.WriteDataToDisk(Data);
        }

        awaitsLastPage = SlidesScript.IsSlideOpen;
        if (awaitsLastPage)
        {
            return;
        }

        ShowNews();
        if (InvitesToSurvey())
        {
            return;
        }

        QueueWhatIsDue();
        UpdateHints();
        IsFinished = true;
        ReturnGiftController.Instance.CheckGift();
        Ends.Raise();
    }

    private static bool StartsGuideChallenge()
    {
        if (!Data.CompletedTobiroChallengeTutorial)
        {
            Popups.DismissAllPopups();
            TutorialManager.Instance.StartTobiroChallengeTutorial();
        }

        return !Data.CompletedTobiroChallengeTutorial;
    }

    /// <summary>They wait for a visit on which the service can pay them.</summary>
    private static void GiveStarterCoins()
    {
        if (Data.ClaimedStarterCoinsNew || !Purse.Coins.CanBeGiven)
        {
            return;
        }

        Data.ClaimedStarterCoinsNew = true;
        RewardManager.Instance.AwardVarious(
            [new EventReward(EventCurrencies.CraftingDust, GameData.Instance.ProgressionSettings.NewUserCoins)],
            "StarterDust",
            AnalyticsInterface.GetNewLinkID(),
            Data,
            triggerUiUpdate: true,
            transparentBackgrounds: false,
            autoOpenLootboxes: true,
            awardShardsWithPopup: false);
        UserStateUtil.WriteDataToDiskAndServer(Data);
    }

    private static void ShowNews()
    {
        WhatsNewController.Instance.CheckShowWhatsNewPopup();
        if (Data.GetHandyHintData(TutorialTerms.HINT_TILES_HUB_ARRIVAL, TutorialTerms.COUNTER_LEVEL) >= 0)
        {
            GameShell.getInstance().SetBadgeAlertLevel(BadgeType.TilesHub, 1);
        }
    }

    private static void QueueWhatIsDue()
    {
        MatchMain.Rivalries.Current.ShowNewBadges();
        RewardManager.Instance.RedeemDiplomaPack();
        DailyRewardController.Instance.SetDailyRewardAsShowable();
        QuintleHappeningsMethods.Get()?.TriggerHomeScenePopups(refreshBefore: false);
        RewardUtil.SeasonalRewardController.CheckAwardSeasonalBundles();
        CampaignsController.Instance.ReadyForPopups();
    }

    private static bool InvitesToSurvey() =>
        GameModel.getInstance().currentMatchReport != null && Data.LastLevelCashedOut == Data.CurrentLevel
        && !Popups.IsAnyPopupQueued() && !Popups.HasPopup && PlayerSurveyController.Instance.CheckSurveyEligibility();

    private static void UpdateHints()
    {
        if (Purse.Gems.Amount <= FewGems)
        {
            Count(TutorialTerms.HINT_SHOP_GEMS);
        }

        Set(TutorialTerms.HINT_SHOP_DUST, (int)Purse.Coins.Amount);
        Set(TutorialTerms.HINT_CLAIM_EVENT_REWARDS, LeaderboardMatchEventMethods.Get().GetRewardStateHappenings().Count);
        Set(TutorialTerms.HINT_CLAIM_REWARDS, RewardManager.Instance.TotalRewardsClaimable);
        Count(TutorialTerms.HINT_VIEW_STATS);
        TutorialManager.Instance.CheckShowHandyHint(TutorialTerms.HINT_UNLOCKED_TILES, Data);
        Count(TutorialTerms.HINT_RIVALRIES_PROFILE_CONTINUED, checkShow: false);
        Count(TutorialTerms.HINT_EDIT_PROFILE);

        static void Count(string hint, bool checkShow = true) => TutorialManager.Instance.UpdateHandyHint(hint, 1, false, checkShow, Data);

        static void Set(string hint, int value) => TutorialManager.Instance.UpdateHandyHint(hint, value, true, true, Data);
    }

    /// <summary>The popup that presents them runs the pass again; without one it goes straight on.</summary>
    private bool ShowsMatchRewards()
    {
        if (hasOfferedMatchRewards || Data.UnclaimedMatchRewards.Count == 0)
        {
            return false;
        }

        hasOfferedMatchRewards = true;
        if (ScreenBlockerManager.HasInstance)
        {
            ScreenBlockerManager.getInstance().UnblockArea();
        }

        RewardManager.Instance.AwardCurrencyBarRewards(Data);
        return Popups.HasPopupTypeActive(PopupTypes.UnclaimedRewardPopup);
    }

    private bool StartsLaterChapter()
    {
        if (!Data.CompletedProgressionRoadTutorial && !PopupManager.IsPopupOpen && Data.CurrentLevel == 2 && UsesRoad)
        {
            TutorialManager.Instance.StartProgressionRoadTutorial();
            return true;
        }

        awaitsLastPopup = !Data.CompletedMenuMatchTutorial && Popups.HasPopup;
        if (!Popups.HasPopup)
        {
            TutorialManager.Instance.StartRealPlayerMatchTutorial();
        }

        return !Data.CompletedMenuMatchTutorial;
    }

    private void Listen()
    {
        if (!isListening)
        {
            isListening = true;
            Popups.OnLastPopupDismissed += home.WhileAlive<PopupTypes>(RetryReadyForPopups);
            SlidesScript.getInstance().SlideUnloaded += home.WhileAlive<SlideType>(ReadyForPopupsPostSlideUnload);
        }
    }

    private void RetryReadyForPopups(PopupTypes dismissed)
    {
        if (awaitsLastPopup)
        {
            awaitsLastPopup = false;
            Run();
        }
    }

    /// <summary>The road decides for itself whether the pass goes on.</summary>
    private void ReadyForPopupsPostSlideUnload(SlideType closed)
    {
        if (awaitsLastPage && !SlidesScript.IsSlideOpen && closed != SlideType.ProgressionRoad)
        {
            awaitsLastPage = false;
            Run();
        }
    }

    internal sealed class Ending
    {
        public event Action? Finished;

        public void Raise() => Finished.Raise("[Default.Controller] popups finished");
    }
}
