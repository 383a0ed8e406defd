/*
 * Leads a returning player through popups, rewards and tutorials one at a time, as a routine on
 * the home component. Run starts the routine, and Steps pauses on IsBusy between things that may
 * cover the home screen. At its end it queues what the service knows of, sets IsFinished and
 * raises Ending for listeners. If the service was missing then, a later call of Run queues that
 * part again once it is there.
 */
using Global.PlayerSurvey;

namespace Game.Home;

/// <summary>
/// All that is due when a player comes home, in its order. Each thing waits until the player is done with the one before,
/// wherever that has led. It reaches its end once in a scene; what only the service knows of may follow later.
/// </summary>
internal sealed class PopupPass(SceneComponent home)
{
    private const int FewGems = 10;

    /// <summary>Seconds that the starter coins take into the purse, with nothing before it.</summary>
    private const float CoinsRunIn = 1.2f;

    /// <summary>
    /// The pass under way, or the last one. Run looks at it so that two never go side by side.
    /// </summary>
    private Routine? steps;
    /// <summary>
    /// Set only at the end of a pass without service, and cleared by the Run that makes up for it.
    /// </summary>
    private bool isServiceAwaited;

    /// <summary>
    /// Belongs to the world and not to one pass, so a listener needs no hold on the pass itself.
    /// </summary>
    public static Ending Ends => World.Current.Get<Ending>();

    public bool IsFinished { get; private set; }

    private static QvPrivateUserStateData Data => UserStateUtil.Data;

    private static PopupManager Popups => PopupManager.Instance!;

    private static bool UsesRoad => GameData.Instance.UseProgressionRoad();

    private static bool HasService => ConnectionManager.HasConnection && GameShell.getInstance().AreEssentialServicesReady();

    /// <summary>
    /// Status and end date are written to disk before the toast and the tutorial start, so both
    /// find the player already on the road. The end lies seven days ahead by the server's clock.
    /// </summary>
    public static void ActivateProgressionMigration()
    {
        Log.Info("WELCOME TO NEW PROGRESSION!");
        Data.ProgressionRoadStatus = QvPrivateUserStateData.OnTheRoad;
        Data.CompletedProgressionRoadTutorial = true;
        Data.ProgressionMigrationUserstate.EndDate = ServerTimeUtil.GetServerTime().AddDays(7);
        Data.ProgressionMigrationUserstate.TourStatus = ProgressionMigrationUserstate.TOUR_TOAST_ACTIVE;
        UserStateUtil.WriteDataToDisk(Data);
        ToastsContainer.Instance?.GetManager<ProgressionMigrationToastsManager>()?.GetOrCreateToast();
        TutorialManager.Instance.StartProgressionMigrationIntroductionTutorial();
    }

    public void Run()
    {
        // True with no routine yet or one that is done, but not while one is under way. After the
        // finish only the branch below can act, and only once.
        if (!IsFinished && steps is not { IsDone: false })
        {
            steps = home.Run(Steps());
        }
        else if (isServiceAwaited && HasService)
        {
            isServiceAwaited = false;
            WhenFree(QueueWhatIsDue);
        }
    }

    /// <summary>Once nothing is before the home screen. In a match it is forgotten: the next pass knows.</summary>
    public void WhenFree(Action then)
    {
        home.Run(Later());

        IEnumerable<Wait?> Later()
        {
            yield return Wait.While(IsBusy);
            then();
        }
    }

    /// <summary>
    /// Another tab counts as busy too, so the pass stands still until the player is back on the
    /// home tab.
    /// </summary>
    private static bool IsBusy() =>
        !Popups.IsAtRest
        || SlidesScript.IsSlideOpen
        || HomeModel.getInstance().currentView != HomeTab.home
        || TutorialManager.Instance.TutorialRunning
        || GameShell.getInstance().LoadingMatchIntroScene;

    private IEnumerable<Wait?> Steps()
    {
        // Takes the method, not its result, so the question is asked afresh wherever this wait is
        // used.
        var untilFree = Wait.While(IsBusy);
        if (!Contact.Current.IsExplained && !ConnectionManager.getInstance().HasBeenConnected)
        {
            // Until the service has answered, a missing connection may only be a slow one, and the
            // popup would come too early.
            yield return Wait.While(() => Contact.Current.Answer == MorlenConnector.ServiceAnswer.Awaited);
            ConnectionManager.HasConnectionElsePopup();
            yield return untilFree;
        }

        if (SaveDataManager.Instance.IsNewsThatNothingIsKept())
        {
            Popups.ShowError("disk_full");
            yield return untilFree;
        }

        Log.Info($"[Controller]: ReadyForPopups. BEFORE data.ProgressionRoadStatus: {Data.ProgressionRoadStatus}");
        if (UsesRoad && Data.ProgressionRoadStatus < QvPrivateUserStateData.OnTheRoad)
        {
            // When neither branch above was taken, this is the first wait of the pass. Without it
            // the migration could start over an open slide.
            yield return untilFree;
            ActivateProgressionMigration();
            yield return untilFree;
        }

        // An event's match leads back to its page, and these come over it.
        HandOverMatchRewards();
        yield return untilFree;
        if (UsesRoad)
        {
            // Comes after the match rewards and their wait, so the level is told once those are
            // done with.
            ProgressionManager.Instance.AnnounceLevel();
            yield return untilFree;
        }

        FeatureUnlocks.TellWhatWasLeft();
        yield return untilFree;

        // Whoever has had a chapter doesn't get it again. The first and the last lead into a match.
        TutorialManager.Instance.StartTobiroChallengeTutorial();
        yield return untilFree;
        if (GiveStarterCoins())
        {
            // Nothing covers the screen while the coins run in, so IsBusy alone would let the next
            // step start at once.
            yield return Wait.Seconds(CoinsRunIn);
            yield return untilFree;
        }

        // Only at level 2 exactly; a player who comes home at level 3 is past it.
        if (UsesRoad && Data.CurrentLevel == 2)
        {
            TutorialManager.Instance.StartProgressionRoadTutorial();
            yield return untilFree;
        }

        TutorialManager.Instance.StartRealPlayerMatchTutorial();
        yield return untilFree;
        if (!Data.CompletedNotificationTutorial)
        {
            Data.CompletedNotificationTutorial = true;
            UserStateUtil.WriteDataToDisk(Data);
        }

        ShowNews();
        // No wait comes between the two on purpose of order: a popup that the news has opened
        // keeps the survey away.
        InviteToSurvey();
        yield return untilFree;
        // Noted before the queue runs. The queue runs now in either case, and once more if the
        // service turns up later.
        isServiceAwaited = !HasService;
        QueueWhatIsDue();
        UpdateHints();
        // Set before the listeners are told, so one that calls Run in answer doesn't begin the
        // pass again.
        IsFinished = true;
        ReturnGiftController.Instance.CheckGift();
        Ends.Raise();
    }

    private static void HandOverMatchRewards()
    {
        if (Data.UnclaimedMatchRewards.Count == 0)
        {
            return;
        }

        // A blocked area is freed first, or it would still be in force while the rewards are
        // handed over.
        if (ScreenBlockerManager.HasInstance)
        {
            ScreenBlockerManager.getInstance().UnblockArea();
        }

        RewardManager.Instance.AwardCurrencyBarRewards(Data);
    }

    /// <summary>They wait for a visit on which the service can pay them.</summary>
    private static bool GiveStarterCoins()
    {
        // While coins can't be given, the flag stays unset, and a later pass tries again.
        if (Data.ClaimedStarterCoinsNew || !Purse.Coins.CanBeGiven)
        {
            return false;
        }

        // Marked before the award and saved after it, so the data that is written holds both the
        // claim and its result.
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
        return true;
    }

    private static void ShowNews()
    {
        WhatsNewController.Instance.CheckShowWhatsNewPopup();
        // Zero is enough for the badge; only a negative value leaves it alone.
        if (Data.GetHandyHintData(TutorialTerms.HINT_TILES_HUB_ARRIVAL, TutorialTerms.COUNTER_LEVEL) >= 0)
        {
            GameShell.getInstance().SetBadgeAlertLevel(BadgeType.TilesHub, 1);
        }
    }

    /// <summary>
    /// Can run twice in one pass object, without service and then with it. The campaigns are
    /// guarded by their own flag, so a second run passes them by if they have been triggered.
    /// </summary>
    private static void QueueWhatIsDue()
    {
        MatchMain.Rivalries.Current.ShowNewBadges();
        RewardManager.Instance.RedeemDiplomaPack();
        DailyRewardController.Instance.SetDailyRewardAsShowable();
        QuintleHappeningsMethods.Get()?.TriggerHomeScenePopups(refreshBefore: false);
        RewardUtil.SeasonalRewardController.CheckAwardSeasonalBundles();
        if (CampaignsController.Instance is { ReadyForPopupsTriggered: false } offers)
        {
            offers.ReadyForPopups();
        }
    }

    /// <summary>After a match, unless there was news.</summary>
    private static void InviteToSurvey()
    {
        // The level must already be cashed out, so no invitation comes while a new level is still
        // owed.
        if (GameModel.getInstance().currentMatchReport != null && Data.LastLevelCashedOut == Data.CurrentLevel && Popups.IsAtRest)
        {
            PlayerSurveyController.Instance.CheckSurveyEligibility();
        }
    }

    private static void UpdateHints()
    {
        // Ten gems still count as few; eleven don't.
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

        // Count hands over a step of 1, Set the present amount; the first flag tells the two
        // apart.
        static void Count(string hint, bool checkShow = true) => TutorialManager.Instance.UpdateHandyHint(hint, 1, false, checkShow, Data);

        static void Set(string hint, int value) => TutorialManager.Instance.UpdateHandyHint(hint, value, true, true, Data);
    }

    internal sealed class Ending
    {
        public event Action? Finished;

        public void Raise() => Finished.Raise("[Default.Controller] popups finished");
    }
}
