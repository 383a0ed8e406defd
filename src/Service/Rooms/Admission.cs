using MorlenConnector;
using MorlenMultiplayer;
using Service.Http;
using Service.Store;

namespace Service.Rooms;

/// <summary>Who may get a further room.</summary>
public static class Admission
{
    public const string BlockedByInvitee = "invitees_blocked_inviter";
    public const string BlockedByInviter = "inviter_blocked_invitee";
    public const string TooManyRooms = "too many rooms";
    public const string InviteeIsBusy = "invitee has too many rooms";

    /// <summary>Challenges of others don't count, or a player whom many like could start nothing.</summary>
    /// <param name="toWait">Whether the player would wait in it for a random opponent.</param>
    public static void CheckNewRoom(Tables tables, long playerId, bool toWait = false)
    {
        var running = tables.Rooms.Running(playerId).FindAll(seat => seat is { Standing: Standing.Present, IsOwn: true });
        var waiting = running.Count(seat => seat is { IsWaiting: true, GameType: GameType.RoundBased });
        if (running.Count >= Limits.RunningRooms || (toWait && waiting >= Limits.WaitingRooms))
        {
            throw new Refused(TooManyRooms);
        }
    }

    public static void CheckInvitation(Tables tables, long inviter, long invitee)
    {
        if (tables.Players.Find(invitee) is not { Banned: false })
        {
            throw new Refused(ServerError.USER_NOT_FOUND);
        }

        if (tables.Blocks.Between(inviter, invitee))
        {
            throw new Refused(tables.Blocks.Has(invitee, inviter) ? BlockedByInvitee : BlockedByInviter);
        }

        // However many strangers ask, there is room for friends.
        var isFriend = tables.Follows.Has(invitee, inviter);
        var challenges = tables.Rooms.Running(invitee).FindAll(seat => !seat.IsOwn && seat.IsHostFollowed == isFriend);
        if (challenges.Count >= Limits.Challenges)
        {
            throw new Refused(InviteeIsBusy);
        }

        if (challenges.Count(seat => seat.Standing == Standing.Invited && seat.HostId == inviter) >= Limits.InvitationsFromOne)
        {
            throw new Refused(TooManyRooms);
        }
    }
}
