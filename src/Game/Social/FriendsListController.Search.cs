using BrastelApi;

namespace Global;

/// <summary>Finds people by name and number.</summary>
public sealed partial class FriendsListController
{
    /// <param name="done">Gets null where nobody can be added; the player has been told why by then.</param>
    public void SearchFriend(string? name, string? tag, Action<CorePlayerData?> done)
    {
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
            AnalyticsInterface.Instance.OnFoundFriend(player.UserId);
            if (LocalProfileManager.ReadPublicData(player.PublicClientReadWriteState) is { IsPlayable: false })
            {
                Refused(null);
                return;
            }

            RefreshFriendsList();
            SpinnerCanvasScript.Instance?.HideSpinner();
            done(player);
        }

        void Refused(Exception? error)
        {
            HandleError(error);
            NotFound();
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

    private static bool IsNamed(CorePlayerData? player, string username) =>
        string.Equals(player?.Username, username, StringComparison.OrdinalIgnoreCase);
}
