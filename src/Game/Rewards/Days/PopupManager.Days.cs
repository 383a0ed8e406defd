/*
 * Shows the daily reward popup for a waiting prize, at priority LEVEL_10.
 */
namespace Global;

public sealed partial class PopupManager
{
    public SceneObject ShowDailyRewardPopup(WaitingPrize prize) =>
        Show<DailyRewardPopup>(PopupTypes.DailyRewardPopup, popup => popup.Initialize(prize), Priority.LEVEL_10).Object;
}
