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

    /// <summary>However many strangers ask, there is room for friends, and among strangers the newest takes the oldest's place.</summary>
    /// <returns>The room whose invitation has to go for this one.</returns>
    public static string? CheckInvitation(Tables tables, long inviter, long invitee)
    {
        if (tables.Players.Find(invitee) is not { Banned: false })
        {
            throw new Refused(ServerError.USER_NOT_FOUND);
        }

        if (tables.Blocks.Between(inviter, invitee))
        {
            throw new Refused(tables.Blocks.Has(invitee, inviter) ? BlockedByInvitee : BlockedByInviter);
        }

        var isFriend = tables.Follows.Has(invitee, inviter);
        var challenges = tables.Rooms.Running(invitee).FindAll(seat => !seat.IsOwn && seat.IsHostFollowed == isFriend);
        var open = challenges.FindAll(seat => seat.Standing == Standing.Invited);
        if (open.Count(seat => seat.HostId == inviter) >= Limits.InvitationsFromOne)
        {
            throw new Refused(TooManyRooms);
        }

        if (challenges.Count < Limits.Challenges)
        {
            return null;
        }

        return !isFriend && open is [var oldest, ..] ? oldest.RoomId : throw new Refused(InviteeIsBusy);
    }
}
