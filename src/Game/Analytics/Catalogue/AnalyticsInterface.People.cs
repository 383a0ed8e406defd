/*
 * Reports the player's dealings with others (friends, chat, blocking, invitations, rivalry) and
 * changes to the player's own picture and name. Handlers with values pass Send a function that
 * fills the EventData; plain clicks call LogEvent with a name alone. Friend events add the
 * player's level, while chat, block and report events add the match or timed event in view through
 * GetEventAndAddGameData. The one piece of shared state read here is the friend list, whose size
 * decides whether a friendship milestone is posted.
 */
using Game.Analytics;

/// <summary>Friends, chat, links and the player's own face and name.</summary>
public sealed partial class AnalyticsInterface
{
    /// <summary>Called before the list has the new friend.</summary>
    public void OnAddFriend(string friendID, string addMethod) => Send(
        "AddFavourite",
        data => data.With("FriendID", friendID).With("AddMethod", addMethod).WithLevel(),
        () =>
        {
            Attribution.PostEventToAttributionAndAppEvents("AddFriend");
            // The list does not hold the new friend yet, hence the 1: with 4 listed, 4 + 1 is 5
            // and the milestone is posted; with 5 listed it is not. Nothing here records the post,
            // so removing a friend and adding another can reach 5 again. Calling this after the
            // list is updated would shift the milestone to the fourth friend.
            if (FriendsListController.Instance.FriendUserIds.Count + 1 == 5)
            {
                Attribution.PostEventToAttributionAndAppEvents("Added 5 friends");
            }
        });

    public void OnFoundFriend(long userID) => Send("FoundFavouriteToAdd", data => data.With("UserID", userID).WithLevel());

    public void OnAddedFriend(long userID, string addMethod) =>
        Send("AddedFavourite", data => data.With("UserID", userID).With("AddMethod", addMethod).WithLevel());

    /// <summary>
    /// From here on the other player's id goes under FriendID, whereas the found and added events
    /// above use UserID.
    /// </summary>
    public void OnFriendAccepted(long userID) => Send("FriendRequestAccepted", data => data.With("FriendID", userID).WithLevel());

    public void OnFriendRejected(long userID) => Send("FriendRequestRejected", data => data.With("FriendID", userID).WithLevel());

    public void OnFriendRemove(long userID) => Send("FavouriteRemoved", data => data.With("FriendID", userID).WithLevel());

    public void ChatMessagesSentThisGame(long recipient, int amountOfMessages) => Send("ChatMessagesSent", data => data
        .With("ChatThreadRecipient", recipient).With("AmountOfMessagesSent", amountOfMessages).GetEventAndAddGameData());

    public void OnSendChatMessage(long recipient, string message) => SendChat("sendChatMsg2", recipient, message);

    /// <summary>
    /// Sends the same values as an ordinary message, under its own event name, and also writes them
    /// to the log first.
    /// </summary>
    public void OnSendChatKeywordAlert(long recipient, string message)
    {
        Log.Info($"ChatKeywordAlert {recipient}: {message}");
        SendChat("ChatKeywordAlert", recipient, message);
    }

    public void OnChatPermissionChanged(bool enabledChat) => Send("ChatPermissionChange", data => data.With("ChatEnabled", enabledChat));

    /// <summary>
    /// With no match or timed event in view, GetEventAndAddGameData adds nothing and the event
    /// carries the blocked id alone.
    /// </summary>
    public void OnBlockedUser(long blockedUser) =>
        Send("BlockedUser", data => data.With("BlockedUser", blockedUser).GetEventAndAddGameData());

    public void OnUnblockedUser(long unblockedUser) =>
        Send("UnblockedUser", data => data.With("UnblockedUser", unblockedUser).GetEventAndAddGameData());

    public void OnReportUser(long reportedUser, string reason) =>
        Send("ReportedUser", data => data.With("ReportedUser", reportedUser).With("Reason", reason).GetEventAndAddGameData());

    public void OnInviteFriendDeeplink(string fromLocation) =>
        Send("DeeplinkInviteFriend", data => data.With("FromLocation", fromLocation));

    public void OnOpenFromDeeplink(string sentFromUser, DynamicLinkTypes linkType) =>
        Send("OpenedFromDeeplink", data => data.With("FromUser", sentFromUser).With("LinkType", linkType));

    /// <summary>
    /// Ids count from 1 here: for an opponentId of 0 or less the page is still reported, but
    /// without any values. With a real opponent, a null fromLocation just loses its key.
    /// </summary>
    public void OnStatsPageOpened(long opponentId, string? fromLocation, bool hasRivalry) => LogEvent(
        "StatsPageOpened",
        opponentId < 1
            ? null
            : new EventData().With("OpponentId", opponentId).With("FromLocation", fromLocation).With("HasRivalry", hasRivalry));

    public void OnToggleRivalButton() => LogEvent("ToggleRivalButton", new EventData());

    /// <summary>
    /// NewLevel is read from the badge passed in, so it has to be the badge as it stands after the
    /// rise.
    /// </summary>
    public void OnRivalryBadgeLevelUp(RivalryBadgeInfo newBadge) => Send("RivalryBadgeLevelUp", data => data
        .With("BadgeName", newBadge.BadgeName).With("NewLevel", newBadge.CurrentLevel).With("MaxLevel", newBadge.MaxLevel));

    public void OnClickedProfilePicture() => LogEvent("ClickedProfilePicture");

    public void OnProfileChoosePhoto() => LogEvent("ProfileChoosePhoto");

    public void OnProfileTakePhoto() => LogEvent("ProfileTakePhoto");

    public void OnProfileDeletePhoto() => LogEvent("ProfileDeletePhoto");

    public void OnProfilePictureSet() => LogEvent("ProfilePictureSet");

    public void OnProfilePickerShown(ProfileAvatarNameInitType initType)
    {
        // A number outside the enum sends nothing. Any defined value except Avatar counts as the
        // name picker, so a new member of the enum would be reported as "NamePickerShown" until it
        // gets a case.
        if (Enum.IsDefined(initType))
        {
            LogEvent(initType == ProfileAvatarNameInitType.Avatar ? "AvatarPickerShown" : "NamePickerShown");
        }
    }

    /// <summary>
    /// Sent whether or not the name changed; names that are null are left out, and ChangedName
    /// tells the outcomes apart.
    /// </summary>
    public void OnNamePickerDismissed(bool changedName, string? oldName, string? newName, int gemsRewarded) =>
        Send("NamePickerDismissed", data => data
            .With("ChangedName", changedName).With("OldName", oldName).With("NewName", newName).With("GemsRewarded", gemsRewarded));

    public void OnAvatarPickerDismissed(string avatarSelected, string? premadeAvatar) =>
        Send("AvatarPickerDismissed", data => data.With("AvatarSelectType", avatarSelected).With("PremadeAvatarName", premadeAvatar));

    public void OnAvatarPicked(string chooseType, string avatarRef) =>
        Send("AvatarPicked", data => data.With("AvatarChooseType", chooseType).With("AvatarReference", avatarRef));

    /// <summary>
    /// Keeps the keys of both chat events the same, so a change here reaches ordinary messages and
    /// keyword alerts alike.
    /// </summary>
    private void SendChat(string name, long recipient, string message) =>
        Send(name, data => data.With("ChatThreadRecipient", recipient).With("ChatMessage", message).GetEventAndAddGameData());
}
