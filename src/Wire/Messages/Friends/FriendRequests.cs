/*
 * Describes the calls about friendships, from inviting and accepting to listing friends and asking
 * who is online. Invites and their answers name the other player by number and get a bare
 * Response, whereas finding, adding and removing pass a SessionUser and get one back. Most wait in
 * the queue "friends"; finding a player and updating the presence name no queue.
 */
namespace MorlenConnector;

[API("friends/inviteFriend", queueId = "friends")]
public sealed class RequestInviteToFriendship : Request<Response>
{
    public long friendUserId { get; set; }
}

/// <summary>
/// The bare Response does not carry the changed lists; those come with RequestListFriends.
/// </summary>
[API("friends/acceptInvite", queueId = "friends")]
public sealed class RequestAcceptFriendshipInvite : Request<Response>
{
    public long friendUserId { get; set; }
}

[API("friends/declineInvite", queueId = "friends")]
public sealed class RequestDeclineFriendshipInvite : Request<Response>
{
    public long friendUserId { get; set; }
}

[API("friends/terminateFriendship", queueId = "friends")]
public sealed class RequestTerminateFriendship : Request<Response>
{
    public long friendUserId { get; set; }
}

/// <summary>
/// As a CacheableRequest it has no fields of its own here; the reply holds friends and pending
/// invites in one cached object.
/// </summary>
[API("friends/listFriends", queueId = "friends")]
public sealed class RequestListFriends : CacheableRequest<CacheableFriendshipList>;

/// <summary>
/// Marked as not to be duplicated, so callers that poll should not count on each equal request
/// being sent.
/// </summary>
[API("friends/checkOnlineStatus", queueId = "friends", allowDuplicate = false)]
public sealed class RequestCheckOnlineStatusForUsers : Request<OnlineStatusResponse>
{
    public List<long>? friendsToCheck { get; set; }
}

/// <summary>Finds a player by name.</summary>
[API("user/findFriend")]
public sealed class RequestFindFriend : Request<SessionUser>
{
    public SessionUser? user { get; set; }
}

/// <summary>Follows a player, who need not agree.</summary>
[API("friends/addFriend", queueId = "friends")]
public sealed class RequestAddFriend : Request<SessionUser>
{
    public SessionUser? user { get; set; }
}

[API("friends/removeFriend", queueId = "friends")]
public sealed class RequestRemoveFriend : Request<SessionUser>
{
    public SessionUser? user { get; set; }
}

/// <summary>Says nothing itself: the activity that every request carries is the message.</summary>
[API("user/updateOnlinePresence")]
public sealed class RequestUpdateOnlinePresence : Request<UserStateResponse>;
