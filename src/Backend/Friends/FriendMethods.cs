/*
 * Gives the game its calls for friendships and for following, each of which becomes one queued
 * request whose answer arrives through a promise. FriendMethods is the side that the game calls:
 * it turns the service's users into CorePlayerData and handles the cached friend list.
 * FriendsRequests below it only fills in the request objects and passes them to Send, so a failed
 * request rejects the promise that the caller holds.
 */
using Base;
using MorlenConnector;

namespace BrastelApi;

/// <summary>Finds, follows and invites other players. The friend list is fetched again only when it changed.</summary>
public sealed class FriendMethods : BrastelMethods<FriendsRequests>
{
    public Promise<Response> SendFriendRequest(long friendUserId) => Requests.SendFriendRequest(friendUserId);

    public Promise<Response> AcceptFriendRequest(long friendUserId) => Requests.AcceptFriendRequest(friendUserId);

    public Promise<Response> DeclineFriendRequest(long friendUserId) => Requests.DeclineFriendRequest(friendUserId);

    public Promise<Response> TerminateFriendship(long friendUserId) => Requests.TerminateFriendship(friendUserId);

    /// <summary>
    /// The cached copy, if there is one, lends its cache keys to the request, and the reply then
    /// goes through MorlenCache before it is turned into players. Both steps are needed: without
    /// the keys the service cannot tell which list this machine has, and the raw reply need not be
    /// the list to show.
    /// </summary>
    public Promise<FriendshipListData> GetFriendshipList()
    {
        // The blank list is made only to read the identifier under which the cache files this
        // type.
        var copy = MorlenCache.GetCacheEntry<CacheableFriendshipList>(new CacheableFriendshipList().CacheIdentifier);
        return Requests.GetFriendshipList(copy)
            .Select(reply => new FriendshipListData(MorlenCache.DoCacheOrFail<CacheableFriendshipList>(reply)));
    }

    public Promise<OnlineStatusResponse> CheckOnlineStatusForUsers(List<long> friendUserIds) =>
        Requests.CheckOnlineStatusForUsers(friendUserIds);

    public Promise<CorePlayerData> FindFriend(string friendUsername) => Requests.FindFriend(friendUsername).Select(CorePlayerData.Of);

    /// <summary>
    /// Following uses requests of its own, apart from the invitations above, and answers with the
    /// player concerned.
    /// </summary>
    public Promise<CorePlayerData> Follow(long userId) => Requests.AddFriend(userId).Select(CorePlayerData.Of);

    public Promise<CorePlayerData> Unfollow(long userId) => Requests.RemoveFriend(userId).Select(CorePlayerData.Of);
}

public sealed class FriendsRequests(QueueExecutor queueExecutor, Utils utils) : BrastelRequests(queueExecutor, utils)
{
    public Promise<Response> SendFriendRequest(long friendUserId) =>
        Send(new RequestInviteToFriendship { friendUserId = friendUserId });

    public Promise<Response> AcceptFriendRequest(long friendUserId) =>
        Send(new RequestAcceptFriendshipInvite { friendUserId = friendUserId });

    public Promise<Response> DeclineFriendRequest(long friendUserId) =>
        Send(new RequestDeclineFriendshipInvite { friendUserId = friendUserId });

    public Promise<Response> TerminateFriendship(long friendUserId) =>
        Send(new RequestTerminateFriendship { friendUserId = friendUserId });

    /// <summary>
    /// The copy is null when nothing has been cached yet.
    /// </summary>
    public Promise<CacheableFriendshipList> GetFriendshipList(CacheableFriendshipList? copy) =>
        Send(new RequestListFriends().CopyCacheKeys(copy));

    public Promise<OnlineStatusResponse> CheckOnlineStatusForUsers(List<long> friendUserIds) =>
        Send(new RequestCheckOnlineStatusForUsers { friendsToCheck = friendUserIds });

    /// <summary>
    /// Only the username is filled in here, while AddFriend and RemoveFriend fill in only the user
    /// id.
    /// </summary>
    public Promise<SessionUser> FindFriend(string friendUsername) =>
        Send(new RequestFindFriend { user = new SessionUser { username = friendUsername } });

    public Promise<SessionUser> AddFriend(long userId) => Send(new RequestAddFriend { user = new SessionUser { userId = userId } });

    public Promise<SessionUser> RemoveFriend(long userId) => Send(new RequestRemoveFriend { user = new SessionUser { userId = userId } });
}
