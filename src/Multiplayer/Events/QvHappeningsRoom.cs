using BrastelApi.Happenings;
using MorlenMultiplayer;
using MorlenMultiplayer.Happenings;
using MorlenMultiplayer.MultiplayerEvent;

namespace Backend;

/// <summary>One leaderboard of a happening.</summary>
public sealed class QvHappeningsRoom(MultiplayerMethods multiplayerMethods, IRoom room)
    : HappeningsRoom<QvEventPlayerState, QvHappeningsRoom, Unused>(multiplayerMethods, room);

public sealed class QvEventRoom(MultiplayerMethods multiplayerMethods, IRoom room)
    : MultiplayerEventRoom<QvEventPlayerState, QvEventRoom, Unused>(multiplayerMethods, room);

/// <summary>Names the leaderboard of a happening.</summary>
/// <param name="Partition">Players meet only within the same one.</param>
public sealed record HappeningRoomData(HappeningData Happening, string Partition)
{
    /// <summary>What the room's own event id says.</summary>
    public string GetRoomEventID() => $"{Happening.Id}-{Partition}";
}
