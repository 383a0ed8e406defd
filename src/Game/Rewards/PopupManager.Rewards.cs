/*
 * Opens the popups that present rewards, each filled by the callback passed to Show. Unclaimed
 * rewards use a higher priority level than currency chests.
 */
namespace Global;

public sealed partial class PopupManager
{
    /// <summary>
    /// AwardCurrencyBarRewards calls this once per reward, letting at most the first animate in and
    /// only the last animate out.
    /// </summary>
    public void ShowUnclaimedRewardsPopup(EventReward reward, bool animateIn, bool animateOut, string? fromLocation, string? linkID) =>
        Show<UnclaimedRewardPopup>(
            PopupTypes.UnclaimedRewardPopup, popup => popup.Initialise(reward, animateIn, animateOut, fromLocation, linkID),
            Priority.LEVEL_80);

    public SceneObject ShowCurrencyChestBoxPopUp(WaitingPrize prize) =>
        Show<Default.CurrencyChestPopup>(PopupTypes.CurrencyChestPopup, popup => popup.Initialize(prize), Priority.LEVEL_70).Object;

    public PopUp ShowUnlockableChestPopup(string title, ProgressionRewardUnlockableContainer reward, string closedSprite, string openSprite) =>
        Show<Default.UnlockableChestPopup>(PopupTypes.UnlockableChest, popup => popup.Initialize(title, reward, closedSprite, openSprite));
}
