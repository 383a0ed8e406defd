/*
 * Compares rooms, reads their state and lists their people, with a clock helper beside them.
 * Nothing is cached: each member works on the room it is given. The comparison runs from cheap
 * tests to the participant lists and looks at game states by reference only, so equal states that
 * were parsed separately count as different.
 */
using Base;

namespace MorlenMultiplayer;

public static class RoomUtils
{
    extension(IRoom room)
    {
        /// <summary>The game state, for those who can't do without.</summary>
        internal IMultiplayerGameState Game =>
            room.GameState ?? throw new InvalidOperationException($"Room {room.Id} has no game state.");

        internal bool IsFinished => room.Status == MultiplayerMethods.FinishedGame;
    }

    /// <summary>Cheap, because equal documents share one parsed state.</summary>
    public static bool IsDeepEqual(IRoom one, IRoom other) =>
        ReferenceEquals(one, other)
        || ((one.Id, one.Type, one.Status, one.Visibility, one.GameId, one.GameType)
            == (other.Id, other.Type, other.Status, other.Visibility, other.GameId, other.GameType)
            && ReferenceEquals(one.GameState, other.GameState)
            && one.Participants.SequenceEqual(other.Participants)
            && one.ParticipantHistory.SequenceEqual(other.ParticipantHistory));

    /// <summary>
    /// Current participants come first. A former one is added only if no current one has that
    /// UserId, so somebody who left and came back isn't repeated from the history.
    /// </summary>
    internal static List<RoomParticipant> Everybody(IRoom room) =>
    [
        .. room.Participants,
        .. room.ParticipantHistory.Where(former => !room.Participants.Exists(current => current.UserId == former.UserId)),
    ];
}

internal static class Utils
{
    /// <summary>Milliseconds since 1970 as local time.</summary>
    public static DateTime ToDateTime(long utcMilliseconds) =>
        Clock.Current.ToLocal(DateTime.UnixEpoch.AddMilliseconds(utcMilliseconds));
}
