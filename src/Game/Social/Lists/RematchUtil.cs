/*
 * Filters the versus records down to at most five recent opponents, leaving out those who are
 * blocked, in a running match with the player or waiting with an invitation.
 */
using Backend;
using MorlenMultiplayer.RoundBased;

namespace Global;

/// <summary>Chooses whom the player is asked to play again.</summary>
public static class RematchUtil
{
    private const int Most = 5;
    /// <summary>
    /// Days drops the hours, so a match 7 days and 23 hours ago still counts and one 8 days ago
    /// doesn't. A record without a date gives null, which fails the comparison.
    /// </summary>
    private const int WholeDays = 7;

    /// <summary>The latest live opponents with whom nothing is going on, newest first.</summary>
    public static List<UserVersusInfo> GetRematchList(
        IReadOnlyDictionary<long, UserVersusInfo> records, IEnumerable<QvRoom> currentRooms, IEnumerable<QvRoom> receivedInvites)
    {
        var now = Clock.Current.LocalNow;
        var busy = currentRooms
            .Where(Duels.IsRunning)
            .Concat(receivedInvites)
            .Select(room => room.OtherPlayer()?.UserId)
            .ToHashSet();
        return
        [
            .. records.Values
                .Where(record => record is { HasPlayedClassic: true, ShowRematchTile: true, UserID: not 0 })
                .Where(record => !busy.Contains(record.UserID) && !Complaints.HasBlocked(record.UserID))
                .Where(record => (now - record.LastPlayedDate.Date)?.Days <= WholeDays)
                .OrderByDescending(record => record.LastPlayedDate.Date)
                .Take(Most),
        ];
    }
}
