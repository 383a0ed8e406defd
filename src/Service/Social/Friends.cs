/*
 * Keeps the one-sided list of players whom the caller follows, and tells who of them is online.
 * Requests to add, invite and accept all end in Follow, those to remove and terminate in Unfollow,
 * and both resolve the other player through Other first. Each change tells the caller's own
 * clients that the friend list is new, and nothing is sent to the player followed.
 */
using MorlenConnector;
using Service.Http;
using Service.Players;
using Service.Push;
using Service.Store;

namespace Service.Social;

/// <summary>Friends are players whom one follows; they needn't agree. There are no invitations.</summary>
public sealed class Friends(Database database, Presence presence)
{
    public void Map(Routes routes)
    {
        routes.Add<RequestFindFriend, SessionUser>(Find);
        routes.Add<RequestAddFriend, SessionUser>((request, caller) => Follow(request.user?.userId, caller));
        routes.Add<RequestRemoveFriend, SessionUser>((request, caller) => Unfollow(request.user?.userId, caller));
        routes.Add<RequestListFriends, CacheableFriendshipList>(List);
        routes.Add<RequestCheckOnlineStatusForUsers, OnlineStatusResponse>(CheckOnline);
        // Invitations exist only as requests: inviting follows at once, accepting follows back,
        // and declining below has nothing to undo. A refusal in Follow leaves through the await,
        // so Done is reached only after success.
        routes.Add<RequestInviteToFriendship, Response>(async (request, caller) =>
        {
            await Follow(request.friendUserId, caller);
            return Done;
        });
        routes.Add<RequestAcceptFriendshipInvite, Response>(async (request, caller) =>
        {
            await Follow(request.friendUserId, caller);
            return Done;
        });
        routes.Add<RequestDeclineFriendshipInvite, Response>((_, _) => Done);
        routes.Add<RequestTerminateFriendship, Response>(async (request, caller) =>
        {
            await Unfollow(request.friendUserId, caller);
            return Done;
        });
    }

    /// <summary>
    /// Builds a new object at each use, so no two replies share one.
    /// </summary>
    private static Response Done => new() { status = CachedResponse.Fresh };

    /// <summary>
    /// A name may fit several players, and only a single match is answered. With two or more the
    /// client learns that there are several, not who they are.
    /// </summary>
    private SessionUser Find(RequestFindFriend request, Caller caller) => database.Read(tables =>
        tables.Players.FindByAnyName(Names.Plain(request.user?.username)) switch
        {
            [] => throw new Refused(ServerError.USER_NOT_FOUND),
            [var found] => People.PublicAsSession(tables, found, caller.Address),
            _ => throw new Refused(ServerError.SEVERAL_USERS_FOUND),
        });

    private Task<SessionUser> Follow(long? friendId, Caller caller) => database.Change(tables =>
    {
        var friend = Other(tables, friendId, caller);
        tables.Follows.Add(caller.Id, friend.Id, Utils.GetEpochTimestamp());
        // Counted after the add, so the new friend is included and exactly Limits.Follows are
        // allowed. The refusal relies on Change dropping the work of a function that throws;
        // otherwise the friend too many would stay.
        if (tables.Follows.Count(caller.Id) > Limits.Follows)
        {
            throw Refused.Bad("Those are too many friends.");
        }

        News.Tell(tables, caller.Id, News.FriendList, caller);
        return People.PublicAsSession(tables, friend, caller.Address);
    });

    private Task<SessionUser> Unfollow(long? friendId, Caller caller) => database.Change(tables =>
    {
        // The player is needed for the reply as well, so an unknown id is refused before anything
        // is removed.
        var friend = Other(tables, friendId, caller);
        tables.Follows.Remove(caller.Id, friend.Id);
        News.Tell(tables, caller.Id, News.FriendList, caller);
        return People.PublicAsSession(tables, friend, caller.Address);
    });

    private CacheableFriendshipList List(RequestListFriends request, Caller caller) => database.Read(tables =>
    {
        // The two pending lists stay empty because following needs nobody's consent, so nothing
        // ever waits for an answer.
        var list = new CacheableFriendshipList
        {
            users = [.. tables.Follows.Of(caller.Id).Select(friend => People.Public(tables, friend, caller.Address))],
            pendingFriendshipRequestsReceived = [],
            pendingFriendshipRequestsSent = [],
        };
        return Freshness.Mark(list, request.cacheTimestamp) ? list : Freshness.StillGood(new CacheableFriendshipList(), list);
    });

    /// <summary>Whoever has blocked the caller is away. Of those who have removed their account nothing is said.</summary>
    private OnlineStatusResponse CheckOnline(RequestCheckOnlineStatusForUsers request, Caller caller) => database.Read(tables => new OnlineStatusResponse
    {
        status = CachedResponse.Fresh,
        onlineStatuses = request.friendsToCheck.AtMost(Limits.Follows)
            .FindAll(id => tables.Players.Find(id) != null)
            .ConvertAll(friendId => tables.Blocks.Has(friendId, caller.Id) ? Presence.Gone(friendId) : presence.Of(friendId)),
    });

    /// <summary>
    /// Null passes the first test and is looked up as 0. The caller's own id is refused just like
    /// an unknown one, so nobody follows himself.
    /// </summary>
    private static Player Other(Tables tables, long? id, Caller caller) =>
        id != caller.Id && tables.Players.Find(id ?? 0) is { } player ? player : throw new Refused(ServerError.USER_NOT_FOUND);
}
