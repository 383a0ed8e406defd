using Backend;

namespace Global;

public sealed partial class PopupManager
{
    public void ShowGameInDifferentLanguagePopup(QvRoom room, StartLocation startLocation) =>
        Show<GameInDifferentLanguagePopup>(PopupTypes.GameInDifferentLanguage, popup => popup.Init(room, startLocation));

    /// <param name="onClose">Is told whether the challenge was declined.</param>
    public void ShowDeclineDecisionPopup(string fullUserName, long userId, QvRoom room, Action<bool>? onClose) =>
        Show<DeclineDecisionPopup>(PopupTypes.DeclineDecisionPopup, popup => popup.Initialize(fullUserName, userId, room, onClose));
}
