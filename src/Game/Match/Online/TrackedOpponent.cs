/*
 * Reduces a room to the values that tracking takes; with no room, or no other person in it, the id
 * becomes "0".
 */
using System.Globalization;
using Backend;

namespace MatchMain;

/// <summary>What tracking is told about the opponent of the current match.</summary>
internal readonly record struct TrackedOpponent(string UserId, bool IsFriend, bool IsRecorded)
{
    public static TrackedOpponent Current => Of(MatchController.getInstance().GetCurrentRoom());

    public static TrackedOpponent Of(QvRoom? room)
    {
        // A recording whose owner's account is gone also gives 0, while IsRecorded stays true.
        var id = room?.OtherPlayer()?.UserId ?? 0;
        var isFriend = FriendsListController.Instance.FriendUserIds.Contains(id);
        return new(id.ToString(CultureInfo.InvariantCulture), isFriend, room?.IsRecordedGame() == true);
    }
}
