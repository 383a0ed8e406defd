/*
 * Shows GTWFinishedPopup, whose Confirm reports back to GTWController.
 */
using GuessTheWord;

namespace Global;

public sealed partial class PopupManager
{
    public void ShowGTWFinishedPopup() => Show<GTWFinishedPopup>(PopupTypes.GTWFinishedPopup);
}
