using BrastelApi.Happenings;

namespace Global;

public sealed partial class PopupManager
{
    public void ShowMiniGamesIntroPopup(HappeningData activeHappening) =>
        Show<MiniGamesIntroPopup>(PopupTypes.MiniGamesIntroPopup, popup => popup.Initialize(activeHappening));

    public void ShowMiniGamesExplanationPopup(HappeningData activeHappening) =>
        Show<MiniGamesExplanationPopup>(PopupTypes.MiniGamesExplanationPopup, popup => popup.Initialize(activeHappening));

    public void ShowMiniGamesOutOfTicketsPopup() => Show<MiniGamesOutOfTicketsPopup>(PopupTypes.MiniGamesOutOfTicketsPopup);
}
