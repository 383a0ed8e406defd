/*
 * Keeps the outcome of one match together with the opponent's details, which Of copies from the
 * match report and the room's participant.
 */
using MorlenMultiplayer;

namespace MatchMain;

/// <summary>What of a match between two people goes into their history with each other.</summary>
public sealed record FinishedDuel(bool HasWon, bool EndedEarly, int Score, bool HasQuintle)
{
    public long OpponentId { get; init; }

    public string? Username { get; init; }

    public string? AvatarUrl { get; init; }

    public string? PublicWriteState { get; init; }

    public bool IsFriend { get; init; }

    /// <summary>
    /// Score and full card are the report's side 1. Friendship is looked up at the time of the
    /// call, so a record doesn't follow later changes to the friends list.
    /// </summary>
    public static FinishedDuel Of(MatchReport report, RoomParticipant opponent) =>
        new(report.IsWon(), report.EndedEarly, report.TotalScore1, report.HasRoldo1)
        {
            OpponentId = opponent.UserId,
            Username = opponent.Username,
            AvatarUrl = opponent.AvatarUrl,
            PublicWriteState = opponent.PublicWriteState,
            IsFriend = FriendsListController.Instance.FriendUserIds.Contains(opponent.UserId),
        };
}
