/*
 * Splits a refresh answer for storage: Serialize replaces its rooms by stubs, and Deserialize
 * looks each stub up in the cache again. Both go through WithRooms, which builds a new answer and
 * takes the replacement as a function, so the answer passed in keeps its full rooms.
 */
using MorlenConnector;

namespace MorlenMultiplayer;

/// <summary>Stores a refresh's answer with only the ids of its rooms; each room is stored once, by itself.</summary>
public sealed class MultiplayerRefreshResponseCacheSerializer
    : ICacheSerializerV2<MultiplayerRefreshResponse, MultiplayerRefreshResponse>
{
    /// <summary>
    /// The room passed in serves only to find the entry; null means that the room is not held.
    /// </summary>
    public static MultiplayerRoom? RebuildRoomFromCache(MultiplayerRoom room, MorlenCache cache) =>
        cache.GetCacheEntry<MultiplayerRoom>(room.CacheIdentifier);

    public MultiplayerRefreshResponse Serialize(MultiplayerRefreshResponse response, MorlenCache cache) =>
        WithRooms(response, StripRoom);

    /// <summary>
    /// Nothing stored counts as a new, blank answer. A room whose entry was cleared disappears from
    /// the lists, together with its invites.
    /// </summary>
    public MultiplayerRefreshResponse Deserialize(MultiplayerRefreshResponse? stored, MorlenCache cache) =>
        WithRooms(stored ?? new(), room => RebuildRoomFromCache(room, cache));

    /// <summary>
    /// The stub's cacheKey is filled from the id, not from the room's own cacheKey.
    /// </summary>
    private static MultiplayerRoom StripRoom(MultiplayerRoom room) =>
        new() { id = room.id, cacheKey = room.id, cacheTimestamp = room.cacheTimestamp };

    /// <summary>A copy with other rooms in their places; where there is none, the entry is left out.</summary>
    private static MultiplayerRefreshResponse WithRooms(MultiplayerRefreshResponse answer, Func<MultiplayerRoom, MultiplayerRoom?> other)
    {
        // Lists that are null stay null, and only these three lists are carried over.
        return new MultiplayerRefreshResponse
        {
            rooms = answer.rooms?.Select(other).OfType<MultiplayerRoom>().ToList(),
            sentInvites = answer.sentInvites
                ?.Select(invite => new MultiplayerSentInvite { room = Other(invite.room), invitee = invite.invitee })
                .Where(invite => invite.room != null).ToList(),
            receivedInvites = answer.receivedInvites
                ?.Select(invite => new MultiplayerReceivedInvite { room = Other(invite.room), inviter = invite.inviter })
                .Where(invite => invite.room != null).ToList(),
        };

        MultiplayerRoom? Other(MultiplayerRoom? room) => room == null ? null : other(room);
    }
}
