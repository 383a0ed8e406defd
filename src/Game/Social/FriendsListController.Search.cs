/*
 * Joins a name and a number into a full name and finds the player who bears it. SearchFriend first
 * settles what needs no request: an empty name, the player's own name, somebody who is a friend
 * already. Otherwise the service is asked, and Found or Refused sorts out the answer. Every way
 * through ends in one call of done, with the player or with null.
 */
using BrastelApi;
using MorlenConnector;
using Utils = MorlenConnector.Utils;

namespace Global;

/// <summary>Finds people by name and number.</summary>
public sealed partial class FriendsListController
{
    /// <param name="done">Gets null where nobody can be added; the player has been told why by then.</param>
    public void SearchFriend(string? name, string? tag, Action<CorePlayerData?> done)
    {
        // "Anna" and "0042" become "anna#0042"; without a number "anna" goes out alone, which
        // several players may share.
        var searched = CreateUserNameFromBits((name ?? "").ToLowerInvariant(), tag);
        if (string.IsNullOrEmpty(name) || IsNamed(Brastel.Instance!.Get<UserMethods>()!.CorePlayerData.Get(), searched))
        {
            NotFound();
        }
        else if (FriendList.Friends.Exists(friend => IsNamed(friend, searched)))
        {
            PopupManager.Instance?.ShowError("error_send_favourite_request");
            done(null);
        }
        else
        {
            SpinnerCanvasScript.Instance?.ShowSpinner();
            Friends.FindFriend(searched).Then(Found, Refused);
        }

        void Found(CorePlayerData player)
        {
            // By the name alone, one may find oneself.
            if (player.UserId == MatchController.getInstance().MyUserId)
            {
                NotFound();
                return;
            }

            AnalyticsInterface.Instance.OnFoundFriend(player.UserId);
            // Turns down only a profile that says it isn't playable. A null result doesn't match
            // the pattern, so that player passes.
            if (LocalProfileManager.ReadPublicData(player.PublicClientReadWriteState) is { IsPlayable: false })
            {
                // Called for its tidying: it hides the spinner, logs the reason and refreshes the
                // list, as after a refusal.
                HandleError(null);
                Explain("player_still_learning", LocalProfileManager.GetSafeUserNameForTag(player));
                return;
            }

            RefreshFriendsList();
            SpinnerCanvasScript.Instance?.HideSpinner();
            done(player);
        }

        void Refused(Exception error)
        {
            HandleError(error);
            // A name that fits several players gets a message of its own, since adding the number
            // can help there; other errors count as not found. The name can't be null here,
            // because an empty one never gets as far as the request.
            if (Utils.IsServerError((error as BrastelRequestException)?.Error, ServerError.SEVERAL_USERS_FOUND))
            {
                Explain("several_players_found", name!);
            }
            else
            {
                NotFound();
            }
        }

        void Explain(string term, string who)
        {
            PopupManager.Instance?.ShowGenericPopup(Texts.Get(term, Text.AsTyped(who)), showError: true);
            done(null);
        }

        void NotFound()
        {
            SearchFailed();
            done(null);
        }
    }

    public void SearchFailed()
    {
        SpinnerCanvasScript.Instance?.HideSpinner();
        PopupManager.Instance?.ShowError("failed_find_player");
    }

    /// <summary>
    /// A null player, or one without a name, is a plain false, so callers needn't check first.
    /// </summary>
    private static bool IsNamed(CorePlayerData? player, string username) =>
        string.Equals(player?.Username, username, StringComparison.OrdinalIgnoreCase);
}
