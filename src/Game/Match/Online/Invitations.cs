/*
 * Declines a challenge in two steps: Decline shows the spinner, counts the refusal and asks the
 * room, and InviteDeclinedResponse handles the answer.
 */
using Backend;
using MorlenMultiplayer;

namespace Global;

/// <summary>Saying no to a challenge.</summary>
internal static class Invitations
{
    public static void Decline(QvRoom room)
    {
        // Checked before the spinner is shown, because without a request no answer would come to
        // hide it.
        if (room.IsFinished())
        {
            return;
        }

        SpinnerCanvasScript.Instance?.ShowSpinner();
        var data = UserStateUtil.Data;
        // Counted and saved before the request goes out, so the answer already sees the new
        // number: the third refusal in a row brings up the snooze popup.
        if (room.IsJustForYou() && data.Preferences.ReceiveJFYChallenges)
        {
            data.ConsecutiveJFYRejections++;
            UserStateUtil.WriteDataToDisk(data);
            Log.Warning($"Consecutive JFY Rejections: {data.ConsecutiveJFYRejections}");
        }

        room.DeclineInvite(InviteDeclinedResponse);
    }

    /// <summary>A failure is only told: it has nothing to do with the match that the player may be in.</summary>
    private static void InviteDeclinedResponse(MorlenResult<QvRoom> answer)
    {
        // Comes before the error check, so that the spinner goes away on failure too.
        SpinnerCanvasScript.Instance?.HideSpinner();
        if (answer.HasError())
        {
            MatchController.getInstance().ShowMatchError(answer.Error!);
            return;
        }

        Log.Info($"INVITE DECLINED {answer.Result.Id}");
        MatchController.getInstance().RefreshBackend();
        if (answer.Result.IsJustForYou()
            && UserStateUtil.Data is { Preferences.ReceiveJFYChallenges: true, ConsecutiveJFYRejections: >= 3 })
        {
            PopupManager.Instance?.ShowJFYSnoozePopup();
        }
    }
}
