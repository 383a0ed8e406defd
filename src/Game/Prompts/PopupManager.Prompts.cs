/*
 * Opens the prompts by pairing each popup class with its PopupTypes entry; those that need data
 * get it through a callback that runs their Init, Initialize or Initialise.
 */
namespace Global;

public sealed partial class PopupManager
{
    public void ShowRateGamePopup() => Show<RateGamePopup>(PopupTypes.RateGame);

    public void ShowWhatsNewPopup(WhatsNewSettings whatsNewSettings) =>
        Show<WhatsNewPopup>(PopupTypes.WhatsNewPopup, popup => popup.Init(whatsNewSettings));

    /// <summary>
    /// The flag picks the question and later goes back to the shell with the answer.
    /// </summary>
    public void ShowIOSPermissionPopup(bool isPvP) =>
        Show<IOSPermissionPopup>(PopupTypes.IOSPermissionPopup, popup => popup.Initialize(isPvP));

    public void ShowJFYSnoozePopup() => Show<JustForYouSnoozePopup>(PopupTypes.JustForYouSnooze);

    public void ShowDUZEPledgePopup() => Show<DUZEPledgePopup>(PopupTypes.DUZEPledgePopup);

    public void ShowTreePlantedPopup(int amount) => Show<TreePlantedPopup>(PopupTypes.TreePlantedPopup, popup => popup.Initialise(amount));
}
