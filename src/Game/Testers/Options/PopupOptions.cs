/*
 * Shows single popups, hints and overlays so that testers can look at them without playing up to
 * them. Most calls go straight to the popup manager or the match canvas and do nothing when that
 * object is missing. Only some go through Watch and hide the panel. The unclaimed rewards options
 * differ from the rest, since they add real rewards to the user's data in order to have something
 * to show.
 */
using MatchMain;
using static Global.EventCurrencies;

namespace Game.Testers;

[Page(PageAttribute.PopupTest)]
internal sealed class PopupOptions : OptionGroup
{
    /// <summary>
    /// Null when no match canvas exists, in which case the options for match overlays show nothing.
    /// </summary>
    private static TopCanvasScript? MatchTop => TopCanvasScript.getInstance();

    [Category("General")]
    public void DismissCurrentPopup() => Popups?.DismissPopup();

    public void TriggerReadyForPopups() => HomeScreen.getInstance()?.ReadyForPopups();

    [Category("Rewards")]
    public void ShowUnclaimedRewardsPopupXP() => ShowUnclaimed(XP);

    public void ShowUnclaimedRewardsPopupMulti() => ShowUnclaimed(XP, Ticket, Gem, CraftingDust, Collectable);

    public void ShowReturnGift() =>
        Popups?.ShowGenericPopup(Texts.Get("return_gift_body"), Texts.Get("return_gift_title"), showError: false);

    /// <summary>
    /// The null check is inside the action, so the panel hides even when there is no canvas to show
    /// the bonus on.
    /// </summary>
    [Category("Popup Testing")]
    public void ShowQuintleBonusPopup() => Watch(() => MatchTop?.ShowRoldoBonus(CheerType.Roldo, EventGameType.Standard));

    /// <summary>
    /// Calls the controller instead of the popup manager, with force set so that the usual check is
    /// overridden.
    /// </summary>
    public void ShowWhatsNewPopup() => WhatsNewController.Instance.CheckShowWhatsNewPopup(force: true);

    public void ShowAllowNotifications() => Popups?.ShowIOSPermissionPopup(isPvP: false);

    public void ShowForceUpdate() => Popups?.ShowForceUpdate("force_update", dismissable: false);

    public void ShowGenericMessage() => Popups?.ShowGenericPopup("Generic Description");

    public void ShowGenericError() => Popups?.ShowGenericPopup("Error Description", showError: true);

    /// <summary>
    /// The currency and amount are sample values for the popup's text and differ from those of the
    /// shop variant.
    /// </summary>
    public void ShowIncentivisedAdLeaderboard() => Popups?.ShowWatchAdPopup(RewardedAdType.Leaderboard, Ticket, 1);

    public void ShowIncentivisedAdShop() => Popups?.ShowWatchAdPopup(RewardedAdType.ShopClose, Gem, 5);

    public void ShowTilesOverviewPopup() => Popups?.ShowTilesOverviewPopup();

    /// <summary>
    /// A second name for the option above; a change there applies to both.
    /// </summary>
    public void ShowOverview() => ShowTilesOverviewPopup();

    public void ShowMiniShop() => Popups?.ShowShopPopup();

    public void ShowOutOfTime() => MatchTop?.ShowOutOfTime();

    public void ShowRoundIntro() => MatchTop?.ShowRoundIntro();

    public void ShowSkippedRound() => MatchTop?.ShowSkippedRound();

    /// <summary>
    /// Borrowed from TileOptions through an instance made for this one call, so nothing set on the
    /// panel's own TileOptions carries over.
    /// </summary>
    public void ShowUnlockableChest() => new TileOptions().AwardTileWithoutCards();

    public void ShowThemedSetPopup() => new TileOptions().ShowTileThemedSetPopup();

    public void ShowTutorialComplete() => Popups?.ShowTutorialCompletePopup();

    public void ShowHintQuintlePopup() => Popups?.ShowHintQuintlePopup();

    public void ShowHintMakeWordsPopup() => Popups?.ShowHintMakeWordsPopup();

    public void ShowHintSubmitWordsPopup() => Popups?.ShowHintSubmitWordsPopup();

    public void ShowHintMakeSwapsPopup() => Popups?.ShowHintMakeSwapsPopup();

    public void ShowHintFindFriendsPopup() => Popups?.ShowHintFindFriendPopup();

    public void ShowRateGame() => Popups?.ShowRateGamePopup();

    /// <summary>
    /// The badge is looked up only if there is a popup manager, because the arguments of a skipped
    /// call are not evaluated.
    /// </summary>
    public void ShowRivalryBadgePopup() =>
        Popups?.ShowRivalryBadgePopup(GameData.Instance.RivalryBadges.GetCurrentRivalryBadgeInfo(RivalryBadgeType.Wintle, 5), "Tobiro");

    /// <summary>
    /// The frame follows the player's current level, so setting another level first shows another
    /// frame.
    /// </summary>
    [Category("Leveling")]
    public void ShowFrameUnlocked() => Popups?.ShowFrameUnlockedPopup(ProgressionUtils.GetProgressionFrameForLevel(Data.CurrentLevel));

    public void ShowDailyChallengeUnlocked() => Popups?.ShowFeatureUnlockedPopup(DailyChallengeController.GetFeatureUnlockInfo());

    public void ShowTotaliserUnlocked() => ShowUnlocked(QVEventType.Totaliser);

    public void ShowHighscoreUnlocked() => ShowUnlocked(QVEventType.Highscore);

    public void ShowJourneysUnlocked() => ShowUnlocked(QVEventType.Journey);

    [Category("Handy Hints")]
    public void TryEditProfileHint() =>
        TutorialManager.Instance.UpdateHandyHint(
            TutorialTerms.HINT_EDIT_PROFILE, 100, modifierSetsValueDirectly: true, checkShow: true, Data);

    /// <summary>
    /// Showing and hiding are separate options, and neither starts a timer here.
    /// </summary>
    [Category("Spinner")]
    public void ShowSpinnerOverlay() => SpinnerCanvasScript.Instance?.ShowSpinner();

    public void HideSpinnerOverlay() => SpinnerCanvasScript.Instance?.HideSpinner();

    /// <summary>
    /// Fixed sample numbers, 4500 of 5000, stand in the notification; no tracked stat is changed by
    /// this line.
    /// </summary>
    [Category("Daily Tasks")]
    public void ShowTrackedStatCompletedOverlay() =>
        Watch(() => MatchOverlayController.Instance?.ShowTrackedStatNotification("gameplay_pointsscored", 4500, 5000));

    /// <summary>
    /// Adds 100 of each currency to the unclaimed rewards, then has them awarded. Rewards that were
    /// already waiting stay in the list and are handed over with them. Unlike AwardThroughPopups,
    /// this does not save the document between the two steps.
    /// </summary>
    private static void ShowUnclaimed(params EventCurrencies[] currencies)
    {
        Data.UnclaimedMatchRewards.AddRange(currencies.Select(currency => new EventReward(currency, 100)));
        Watch(() => Rewards.AwardCurrencyBarRewards(Data));
    }

    private static void ShowUnlocked(QVEventType type) => Popups?.ShowFeatureUnlockedPopup(EventController.GetFeatureUnlockInfo(type));
}
