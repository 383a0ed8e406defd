/*
 * Opens the badge popup and has Initialize fill it before use.
 */
namespace Global;

public sealed partial class PopupManager
{
    public void ShowRivalryBadgePopup(RivalryBadgeInfo badgeInfo, string opponentName) =>
        Show<RivalryBadgePopup>(PopupTypes.RivalryBadge, popup => popup.Initialize(badgeInfo, opponentName));
}
