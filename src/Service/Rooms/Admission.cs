using MorlenConnector;
using MorlenMultiplayer;
using Service.Http;
using Service.Store;

namespace Service.Rooms;

/// <summary>Who may get a further room.</summary>
public static class Admission
{
    public const string BlockedByInvitee = "invitees_blocked_inviter";
    public const string TooManyRooms = "too many rooms";
    public const int MostListed = 300;

    private const int MostRunning = 100;
    private const int MostWaiting = 5;
    private const int MostInvitations = 100;
    private const int MostInvitationsFromOne = 10;

    /// <param name="toWait">Whether the player would wait in it for a random opponent.</param>
    public static void CheckNewRoom(Tables tables, long playerId, bool toWait = false)
    {
        var running = tables.Rooms.Running(playerId).FindAll(seat => seat.Standing == Standing.Present);
        if (running.Count >= MostRunning || (toWait && running.Count(seat => seat is { IsWaiting: true, GameType: GameType.RoundBased }) >= MostWaiting))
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
            throw tables.Blocks.Has(invitee, inviter) ? new Refused(BlockedByInvitee) : Refused.Bad("The player is blocked.");
        }

        var invitations = tables.Rooms.Running(invitee).FindAll(seat => seat.Standing == Standing.Invited);
        if (invitations.Count >= MostInvitations || invitations.Count(seat => seat.HostId == inviter) >= MostInvitationsFromOne)
        {
            throw new Refused(TooManyRooms);
        }
    }
}
