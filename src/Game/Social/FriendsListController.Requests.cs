/*
 * Follows and unfollows players through the service, and keeps the list, the saved versus records,
 * statistics and analytics in step. Requests by user and by name meet in Add, which is told how to
 * recognise a known friend and how to follow; invitations from links take a quieter way of their
 * own. RemoveFriend and TerminateFriend share Remove. Successes pass through CountAdded or Remove
 * and failures of the service through HandleError, and all three refresh the friends list. A done
 * callback gets true only once the service has agreed.
 */
using BrastelApi;

namespace Global;

/// <summary>Adds people to the player's friends, and takes them off.</summary>
public sealed partial class FriendsListController
{
    public event Action? errorOccured;

    /// <summary>With the friend's full name.</summary>
    public event Action<string>? favouriteAdded;

    /// <summary>Goes by the id: the name may be an old one. Whom the player has blocked no list would show.</summary>
    public void SendFavouriteRequestUsingDisplayUser(DisplayUser user, string addMethod, Action<bool>? done = null)
    {
        // Turned down before Add, so neither the service nor analytics hears of it.
        if (Complaints.HasBlocked(user.ID))
        {
            done?.Invoke(false);
            PopupManager.Instance?.ShowGenericPopup(Texts.Get("match_you_blocked_player"));
            return;
        }

        // Recognising and following both go by user.ID; the name serves analytics and the
        // favouriteAdded event alone.
        Add(user.Username, friend => friend.UserId == user.ID, () => Friends.Follow(user.ID), addMethod, silent: false, done);
    }

    /// <param name="username">With its tag, as in "Anna#0042".</param>
    public void SendFavouriteRequest(string username, string addMethod, bool silent, Action<bool>? done = null) => Add(
        username,
        friend => IsNamed(friend, username),
        () => Friends.FindFriend(username).Then(found => Friends.Follow(found.UserId)),
        addMethod,
        silent,
        done);

    /// <summary>Shows nothing, and leaves a block alone: the player didn't press anything for it.</summary>
    public void SendFavouriteRequestDynamicLink(long userId, string addMethod, Action<bool>? done = null)
    {
        // Somebody who is a friend already counts as a failure here: done gets false, and no
        // request is made.
        if (Complaints.HasBlocked(userId) || FriendList.Friends.Exists(friend => friend.UserId == userId))
        {
            done?.Invoke(false);
            return;
        }

        AnalyticsInterface.Instance.OnAddFriend($"{userId}", addMethod);
        var following = Friends.Follow(userId);
        // Finally comes after CountAdded or HandleError, so done is called on either outcome. The
        // success is read from the first promise, because HandleError has already dealt with the
        // rejection in the one that follows it.
        following.Then(friend => CountAdded(friend, addMethod), HandleError).Finally(() => done?.Invoke(following.IsResolved));
    }

    public void RemoveFriend(long userId, string? name, Action<bool>? done) => Remove(Friends.Unfollow(userId), userId, done);

    public void TerminateFriend(long userId, string? name, Action<bool>? done) => Remove(Friends.TerminateFriendship(userId), userId, done);

    /// <summary>
    /// Changes the record in place and tells listeners without asking the service for the list
    /// again. An id without a record changes nothing, yet the records are still saved and the event
    /// is raised.
    /// </summary>
    public void DismissRematch(long userId)
    {
        var records = SaveDataManager.Instance.UserVersusInfos;
        records.GetValueOrDefault(userId)?.ShowRematchTile = false;
        SaveDataManager.Instance.SaveUserVersusInfos(records);
        RaiseFriendsRefreshed(true);
    }

    /// <summary>
    /// Tidies up after a failure but shows the player no message: callers add the one that fits.
    /// Null is allowed, and SearchFriend passes it for a player who was found but can't be
    /// challenged yet.
    /// </summary>
    public void HandleError(Exception? error)
    {
        errorOccured.Raise("[FriendsListController] error");
        Log.Warning($"[FriendsListController] {error?.Message ?? "That player can't be challenged yet."}");
        SpinnerCanvasScript.Instance?.HideSpinner();
        RefreshFriendsList();
    }

    private void Add(
        string username, Predicate<CorePlayerData> isKnown, Func<Promise<CorePlayerData>> follow, string addMethod, bool silent, Action<bool>? done)
    {
        // The cached list is asked first, so a known friend costs neither a request nor an
        // analytics entry. isKnown compares ids or names, as the caller chose.
        if (FriendList.Friends.Exists(isKnown))
        {
            Fail("error_send_favourite_request");
            return;
        }

        AnalyticsInterface.Instance.OnAddFriend(username, addMethod);
        if (!silent)
        {
            SpinnerCanvasScript.Instance?.ShowSpinner();
        }

        follow().Then(Followed, Refused);

        void Followed(CorePlayerData friend)
        {
            CountAdded(friend, addMethod);
            if (!silent)
            {
                SpinnerCanvasScript.Instance?.HideSpinner();
                TellOfNewFriend(friend);
            }

            done?.Invoke(true);
            favouriteAdded.Raise("[FriendsListController] new friend", username);
        }

        void Refused(Exception error)
        {
            // Comes before Fail, so the spinner is gone by the time the error is shown. With
            // silent, HandleError still logs and refreshes, and only the popup is left out.
            HandleError(error);
            Fail("failed_find_player");
        }

        void Fail(string term)
        {
            done?.Invoke(false);
            if (!silent)
            {
                PopupManager.Instance?.ShowError(term);
            }
        }
    }

    private static void TellOfNewFriend(CorePlayerData friend)
    {
        // The popup with the offer of a match appears on the home scene alone; elsewhere a plain
        // message names the friend.
        if (Stage.Current.Scenes.Active == SceneNames.Home)
        {
            PopupManager.Instance?.ShowNewFriendAddedPopup(LocalProfileManager.Instance.GetDisplayUserFromCorePlayerData(friend));
        }
        else
        {
            PopupManager.Instance?.ShowGenericPopup(Texts.Get("added_favourite", friend.Username ?? ""));
        }
    }

    private void Remove(Promise request, long userId, Action<bool>? done) => request.Then(
        () =>
        {
            RefreshFriendsList();
            var records = SaveDataManager.Instance.UserVersusInfos;
            // The refresh above has only been started, so the saved record is put right here
            // without waiting for it. Once the new list arrives, MarkRecords compares the records
            // with it again.
            records.GetValueOrDefault(userId)?.IsFriend = false;
            SaveDataManager.Instance.SaveUserVersusInfos(records);
            AnalyticsInterface.Instance.OnFriendRemove(userId);
            done?.Invoke(true);
        },
        error =>
        {
            HandleError(error);
            PopupManager.Instance?.ShowError("unexpected_error");
            done?.Invoke(false);
        });

    /// <summary>
    /// Shared by Add and the link's way, so each follow that the service confirms adds 1 to
    /// social_invitefriend. It leaves achievement_makefriends alone: CountNewFriends raises that
    /// when the refreshed list arrives.
    /// </summary>
    private void CountAdded(CorePlayerData friend, string addMethod)
    {
        AnalyticsInterface.Instance.OnAddedFriend(friend.UserId, addMethod);
        RefreshFriendsList();
        StatsManager.Instance.UpdateTrackedStat("social_invitefriend", 1, UserStateUtil.Data);
        UserStateUtil.WriteDataToDiskAndServer(UserStateUtil.Data);
    }
}
