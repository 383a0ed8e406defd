using System.Text.Json.Serialization;

namespace MorlenConnector;

/// <summary>Every room and invite of the player.</summary>
public sealed class MultiplayerRefreshResponse : CachedResponse
{
    public List<MultiplayerRoom>? rooms { get; set; }

    public List<MultiplayerReceivedInvite>? receivedInvites { get; set; }

    public List<MultiplayerSentInvite>? sentInvites { get; set; }

    [JsonIgnore]
    public override object CacheIdentifier => nameof(MultiplayerRefreshResponse);

    /// <summary>
    /// Puts the stored copies in place of the rooms that are still good. A room whose copy got lost is left out
    /// until the next refresh, which brings it whole.
    /// </summary>
    public override void ExtraCache(IResponseCache cache)
    {
        rooms = rooms?.Select(room => cache.DoCache<MultiplayerRoom>(room)).OfType<MultiplayerRoom>().ToList();
        receivedInvites = receivedInvites?.Where(invite => (invite.room = Kept(invite.room)) != null).ToList();
        sentInvites = sentInvites?.Where(invite => (invite.room = Kept(invite.room)) != null).ToList();

        MultiplayerRoom? Kept(MultiplayerRoom? room) => room == null ? null : cache.DoCache<MultiplayerRoom>(room);
    }

    public List<MultiplayerRoom> GetAllRooms() =>
    [
        .. rooms ?? [],
        .. (sentInvites ?? []).Select(invite => invite.room).OfType<MultiplayerRoom>(),
        .. (receivedInvites ?? []).Select(invite => invite.room).OfType<MultiplayerRoom>(),
    ];
}

public sealed class MultiplayerReceivedInvite
{
    public MultiplayerRoom? room { get; set; }

    public MultiplayerRoomParticipant? inviter { get; set; }

    public override string ToString() => $"[MultiplayerReceivedInvite] inviter:{inviter}, room:{room}";
}

public sealed class MultiplayerSentInvite
{
    public MultiplayerRoom? room { get; set; }

    public MultiplayerRoomParticipant? invitee { get; set; }

    public override string ToString() => $"[MultiplayerSentInvite] invitee:{invitee} room:{room} ";
}
