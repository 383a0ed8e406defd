/*
 * Pairs a room with the other player of an invite, either from the service's data or from parts at
 * hand, which lets a prediction build an invite around its mutable room.
 */
using MorlenConnector;

namespace MorlenMultiplayer;

public sealed class SentInvite(IRoom room, RoomParticipant invitee)
{
    /// <summary>
    /// The invite must have a room, which RefreshResult ensures by dropping invites without one. A
    /// missing invitee becomes a blank participant instead of null.
    /// </summary>
    public SentInvite(MultiplayerSentInvite invite)
        : this(new RoomFromMorlenConnector(invite.room!), new RoomParticipant(invite.invitee ?? new()))
    {
    }

    public IRoom Room { get; set; } = room;

    public RoomParticipant Invitee { get; set; } = invitee;
}

public sealed class ReceivedInvite(IRoom room, RoomParticipant inviter)
{
    public ReceivedInvite(MultiplayerReceivedInvite invite)
        : this(new RoomFromMorlenConnector(invite.room!), new RoomParticipant(invite.inviter ?? new()))
    {
    }

    public IRoom Room { get; set; } = room;

    public RoomParticipant Inviter { get; set; } = inviter;
}
