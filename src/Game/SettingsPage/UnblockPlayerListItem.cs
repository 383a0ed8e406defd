/*
 * Shows one blocked player, opens the profile and lifts the block. Setup must run before a click,
 * because both click handlers use its user; Wake only connects the buttons.
 */
using BrastelApi;
using MorlenConnector;

/// <summary>A blocked player. The row stays when the block is lifted.</summary>
public sealed class UnblockPlayerListItem : SceneComponent
{
    private User user = null!;
    /// <summary>
    /// Made at the first look at the profile and used again after that.
    /// </summary>
    private DisplayUser? displayUser;

    public required Text UserName { get; init; }

    public required Button UserProfileButton { get; init; }

    public required Button UnblockUserButton { get; init; }

    public required SceneObject Unblocked { get; init; }

    public void Setup(User blocked)
    {
        user = blocked;
        UserName.Content = user.username ?? "";
    }

    public void ViewUserProfileClick() =>
        SlidesScript.getInstance().ShowStats(displayUser ??= LocalProfileManager.Instance.GetDisplayUserFromMorLenUser(user), "Unblock Player");

    public void UnblockPlayerClick()
    {
        if (!ConnectionManager.HasConnectionElsePopup())
        {
            return;
        }

        // Hidden before the request goes out, so that it can't be sent twice while the answer is
        // pending. On success it stays hidden and the Unblocked label takes its place;
        // UnblockUserCatch brings it back.
        UnblockUserButton.Object.Active = false;
        Brastel.Instance!.Get<UserMethods>()!.UnblockUserRequest(user.userId).Then(
            _ =>
            {
                AnalyticsInterface.Instance.OnUnblockedUser(user.userId);
                Unblocked.Active = true;
                // The friends list is refreshed only once the service has confirmed.
                FriendsListController.Instance.RefreshFriendsList();
            },
            UnblockUserCatch);
    }

    protected override void Wake()
    {
        UserProfileButton.Clicked += ViewUserProfileClick;
        UnblockUserButton.Clicked += UnblockPlayerClick;
    }

    private void UnblockUserCatch(Exception error)
    {
        Log.Error($"[{nameof(UnblockPlayerListItem)}] {error.Message}");
        UnblockUserButton.Object.Active = true;
    }
}
