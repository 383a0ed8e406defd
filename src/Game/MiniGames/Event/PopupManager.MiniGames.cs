/*
 * Opens the mini-game's popups through the shared Show method, each under its own popup type. The
 * intro and the explanation receive their happening in a callback that runs Initialize; the popup
 * for missing tickets needs no data.
 */
using BrastelApi.Happenings;

namespace Global;

public sealed partial class PopupManager
{
    public void ShowMiniGamesIntroPopup(HappeningData activeHappening) =>
        Show<MiniGamesIntroPopup>(PopupTypes.MiniGamesIntroPopup, popup => popup.Initialize(activeHappening));

    /// <summary>It follows its intro, whatever else waits.</summary>
    public void ShowMiniGamesExplanationPopup(HappeningData activeHappening) => Show<MiniGamesExplanationPopup>(
        PopupTypes.MiniGamesExplanationPopup, popup => popup.Initialize(activeHappening), priority: Priority.LEVEL_60);

    public void ShowMiniGamesOutOfTicketsPopup() => Show<MiniGamesOutOfTicketsPopup>(PopupTypes.MiniGamesOutOfTicketsPopup);
}
