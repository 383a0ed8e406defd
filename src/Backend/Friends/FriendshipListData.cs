/*
 * Turns the service's friend list reply into three lists of players, once, when the object is
 * made. The Has properties count those lists.
 */
using MorlenConnector;

namespace BrastelApi;

/// <summary>The player's friends, and the invitations that wait for an answer.</summary>
public sealed class FriendshipListData(CacheableFriendshipList reply)
{
    public List<CorePlayerData> Friends { get; } = ToPlayers(reply.users);

    public List<CorePlayerData> PendingFriendRequestsReceived { get; } = ToPlayers(reply.pendingFriendshipRequestsReceived);

    public List<CorePlayerData> PendingFriendRequestsSent { get; } = ToPlayers(reply.pendingFriendshipRequestsSent);

    public bool HasFriends => Friends.Count > 0;

    public bool HasPendingFriendRequestsReceived => PendingFriendRequestsReceived.Count > 0;

    public bool HasPendingFriendRequestsSent => PendingFriendRequestsSent.Count > 0;

    /// <summary>
    /// A list missing from the reply becomes an empty one, so callers can count and loop without
    /// checking for null.
    /// </summary>
    private static List<CorePlayerData> ToPlayers(List<User>? users) => (users ?? []).ConvertAll(CorePlayerData.Of);
}
