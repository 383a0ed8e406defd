/*
 * Opens the daily tasks popup and has Initialise fill it.
 */
namespace Global;

public sealed partial class PopupManager
{
    public void ShowDailyTasksPopup() => Show<DailyTasksPopup>(PopupTypes.DailyTasksPopup, popup => popup.Initialise());
}
