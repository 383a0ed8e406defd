using Backend;
using BrastelApi;

namespace Global;

/// <summary>Leads home from a match that can't go on, and says why.</summary>
public sealed partial class MatchController
{
    private const string Unreadable = "Cannot read data.";

    /// <summary>The match that trouble led home from. It would again, so it goes on only when the player asks for it.</summary>
    internal MatchReport? Troubled { get; private set; }

    /// <summary>The match's data make no sense: it ends here, and no other match suffers.</summary>
    public void CorruptGameAbort()
    {
        Log.Warning($"[{nameof(MatchController)}]: the match '{Shared.currentMatchReport?.RoomId}' can't be read");
        if (GetCurrentRoom() is { } room)
        {
            var me = Brastel.Instance?.Get<UserMethods>()?.CorePlayerData.GetUsername();
            AnalyticsInterface.Instance.CorruptMatchFound(room.Id, me, room.OtherPlayer()?.Username ?? "");
            BookedMatches.Close(room);
            Post?.Resign(_ => { });
        }

        ResetMatchToHomeScreen(Unreadable);
    }

    public void ResetMatchToHomeScreen(string errorMessage, string? serverMessage = null)
    {
        DeleteActiveReport();
        GoHomeAnd(() => ShowMatchError(errorMessage, serverMessage));
    }

    /// <summary>The player reads why in their own language; what the service said goes to the log.</summary>
    public void ShowMatchError(string errorMessage, string? serverMessage = null)
    {
        Log.Info($"[{nameof(MatchController)}]: {errorMessage}");
        Tell(Texts.Get(serverMessage switch
        {
            "invitees_blocked_inviter" => "chat_player_blocked_you",
            "inviter_blocked_invitee" => "match_you_blocked_player",
            "too many rooms" => "match_too_many_rooms",
            "invitee has too many rooms" => "match_opponent_too_busy",
            _ => "unexpected_error",
        }));
    }

    /// <summary>The words of its language can't be read now. The match waits for a better day.</summary>
    public void LeaveUnreadyMatch() => LeaveTroubledMatch(() => Tell(Texts.Get(
        UserStateUtil.Data.CompletedGameTutorial ? "words_not_loaded" : "words_not_loaded_first")));

    /// <summary>The service doesn't answer. When it does, the match will be among the player's.</summary>
    internal void LeaveMatchWithoutRoom() => LeaveTroubledMatch(ConnectionManager.ShowPopup);

    internal void LeaveDeclinedMatch(QvRoom room)
    {
        var name = LocalProfileManager.Instance.GetDisplayUserFromOpponentInRoom(room).DisplayName;
        BookedMatches.Close(room);
        DeleteActiveReport();
        GoHomeAnd(() => Tell(Texts.Get("match_declined", name)));
    }

    /// <summary>A player who has gone on to something else is told, and stays there.</summary>
    internal void MatchFailed(MatchReport report, string errorMessage, string? serverMessage = null)
    {
        var isOnScreen = GameShell.getInstance().LoadingMatchIntroScene
            || Stage.Current.Scenes.Active is SceneNames.MatchIntro or SceneNames.Match;
        if (report == Shared.currentMatchReport && isOnScreen)
        {
            ResetMatchToHomeScreen(errorMessage, serverMessage);
        }
        else
        {
            DeleteMatchReport(report);
            ShowMatchError(errorMessage, serverMessage);
        }
    }

    private void LeaveTroubledMatch(Action atHome)
    {
        Troubled = Shared.currentMatchReport;
        GoHomeAnd(atHome);
    }

    private static void Tell(string message) => PopupManager.Instance?.ShowGenericPopup(message);

    private static void GoHomeAnd(Action atHome)
    {
        var scenes = Stage.Current.Scenes;
        scenes.Load(SceneNames.Home);
        scenes.ActiveChanged += Arrived;

        void Arrived(string left, string entered)
        {
            scenes.ActiveChanged -= Arrived;
            atHome();
        }
    }
}
