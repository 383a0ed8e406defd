/*
 * Shows the popups of the daily challenge: a plain notice that needs no data, and one about
 * recovering a streak, initialised with the old count.
 */
namespace Global;

public sealed partial class PopupManager
{
    /// <summary>Today's challenge is done already.</summary>
    public void ShowDailyChallengeCompletedPopup() => Show<NoticePopup>(PopupTypes.DailyChallengeCompletePopup);

    public void ShowRecoverStreakPopup(int oldStreakCount) =>
        Show<RecoverStreakPopup>(PopupTypes.RecoverStreakPopup, popup => popup.Init(oldStreakCount), Priority.LEVEL_40);
}
