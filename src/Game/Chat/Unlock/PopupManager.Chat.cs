/*
 * Opens the two chat popups: Show gets the popup's type and a callback that passes the caller's
 * values to Init, and whether to open one is decided by the caller.
 */
namespace Global;

public sealed partial class PopupManager
{
    public void ShowChatChecklistPopup(
        bool chatEnabled, int currentLevel, int requiredLevel, int matchesPlayed, int requiredMatches, DisplayUser opponent) =>
        Show<ChatChecklistPopop>(
            PopupTypes.ChatChecklist,
            popup => popup.Init(chatEnabled, currentLevel, requiredLevel, matchesPlayed, requiredMatches, opponent));

    public void ShowChatExplanationPopup(int requiredLevel) =>
        Show<ChatExplanationPopup02>(PopupTypes.ChatExplanation, popup => popup.Init(requiredLevel));
}
