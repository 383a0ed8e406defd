namespace Global;

/// <summary>Leads home from a match that can't go on, and says why.</summary>
public sealed partial class MatchController
{
    /// <summary>The match's data make no sense: it ends here, and no other match suffers.</summary>
    public void CorruptGameAbort()
    {
        Log.Warning($"[{nameof(MatchController)}]: the match '{Shared.currentMatchReport?.RoomId}' can't be read");
        ResetMatchToHomeScreen("Cannot read data.");
    }

    public void ResetMatchToHomeScreen(string errorMessage, string? serverMessage = null)
    {
        DeleteActiveReport();
        GoHomeWithMessage(serverMessage == "invitees_blocked_inviter"
            ? Translations.Get("chat_player_blocked_you")
            : $"{Translations.Get("unexpected_error")} [{errorMessage}]");
    }

    /// <summary>The words of its language can't be read now. The match waits for a better day.</summary>
    public void LeaveUnreadyMatch() => GoHomeWithMessage(Translations.Get("words_not_loaded"));

    private static void GoHomeWithMessage(string message)
    {
        var scenes = Stage.Current.Scenes;
        scenes.Load(SceneNames.Home);
        scenes.ActiveChanged += ShowAtHome;

        void ShowAtHome(string left, string entered)
        {
            scenes.ActiveChanged -= ShowAtHome;
            PopupManager.Instance?.ShowGenericPopup(message);
        }
    }
}
