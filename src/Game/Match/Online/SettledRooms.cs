using Backend;

namespace Global;

/// <summary>
/// A finished room can be opened again, and pays only once. The room itself remembers that; until the service has heard
/// of it, this machine does.
/// </summary>
internal static class SettledRooms
{
    public static bool Has(QvRoom room) =>
        room.HasClaimedRewards() || BookedMatches.Has(room.Id) || SaveDataManager.Instance.SettledRooms.Contains(room.Id);

    public static void Add(QvRoom room)
    {
        SaveDataManager.Instance.SaveSettledRoom(room.Id);
        if (!room.HasClaimedRewards())
        {
            room.SetMyEndState(new(room.GetMyEndState()) { [EndState.HasCollectedRewards] = "1" });
        }
    }
}
