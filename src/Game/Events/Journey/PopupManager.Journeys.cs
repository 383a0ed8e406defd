/*
 * Shows the journey popup and hands it the happening through the initialising callback.
 */
using BrastelApi.Happenings;

namespace Global;

public sealed partial class PopupManager
{
    public void ShowJourneyPopup(HappeningData activeHappening) =>
        Show<JourneyPopup>(PopupTypes.JourneyPopup, popup => popup.Initialize(activeHappening));
}
