/*
 * Shows the popup of the day's chests, filled by its Init.
 */
namespace Global;

public sealed partial class PopupManager
{
    public void ShowPvPChestExplanationPopup() =>
        Show<PvPChestExplanationPopup>(PopupTypes.PvPChestExplanation, popup => popup.Init());
}
