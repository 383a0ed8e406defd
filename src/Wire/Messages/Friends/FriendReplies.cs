/*
 * Carries the answers to listing friends and to asking who is online. The friend list is cached as
 * a whole, with friends and both directions of pending invites together, while online statuses are
 * a plain reply with no cache key.
 */
using System.Text.Json.Serialization;

namespace MorlenConnector;

public sealed class CacheableFriendshipList : CachedResponse
{
    public List<User>? users { get; set; }

    public List<User>? pendingFriendshipRequestsReceived { get; set; }

    public List<User>? pendingFriendshipRequestsSent { get; set; }

    /// <summary>
    /// A constant, so there is one key for the list and a newer list takes the same place as the
    /// older.
    /// </summary>
    [JsonIgnore]
    public override object CacheIdentifier => "friendshipList";

    [JsonIgnore]
    public bool HasUsers => users is { Count: > 0 };

    [JsonIgnore]
    public bool HasPendingFriendshipRequestsReceived => pendingFriendshipRequestsReceived is { Count: > 0 };

    [JsonIgnore]
    public bool HasPendingFriendshipRequestsSent => pendingFriendshipRequestsSent is { Count: > 0 };
}

public sealed class OnlineStatusResponse : Response
{
    public List<OnlineStatus>? onlineStatuses { get; set; }
}

public sealed class OnlineStatus
{
    /// <summary>
    /// Match a status to a friend by this id, as nothing here promises the order in which
    /// friendsToCheck was sent.
    /// </summary>
    public long userId { get; set; }

    public bool online { get; set; }

    public int applicationActivityId { get; set; }

    public long timeSinceLastSeen { get; set; }
}
