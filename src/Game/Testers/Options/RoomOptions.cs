/*
 * Starts a match against a recording and clears out the rooms the player is in. Both resign
 * options share ResignAndLeave, which sorts rooms by whether they are recorded games; event rooms
 * come from another backend and are simply left. ResetOptions calls the resign options too.
 */
using Backend;

namespace Game.Testers;

[Page(PageAttribute.Options)]
internal sealed class RoomOptions : OptionGroup
{
    [Category("Matchmaking")]
    public void StartRecordingGame()
    {
        Log.Info("StartRandomRecordingMatch() vs recording");
        if (QvBackend.getInstance() != null)
        {
            var matches = MatchController.getInstance();
            matches.StartRecordingMatch(matches.GetRecentAverageScore(log: true), StartLocation.HomeScreen, StartState.Random);
        }
    }

    public void ResignAndLeavePvpRooms() => ResignAndLeave(recorded: false, "No rooms to resign");

    public void ResignAndLeaveRecordingRooms() => ResignAndLeave(recorded: true, "No rooms to leave");

    public void LeaveEventRooms()
    {
        var rooms = QvHappeningsBackend.Get()?.GetAllRooms();
        // The empty list pattern does not match null, so a missing backend gives no message.
        if (rooms is [])
        {
            Tell("No happening rooms to leave");
        }

        foreach (var room in rooms ?? [])
        {
            Tell($"Leaving happening room {room.GetEventId()}");
            room.Leave();
        }
    }

    private static void ResignAndLeave(bool recorded, string withoutRooms)
    {
        var rooms = QvBackend.getInstance()?.GetAllCurrentRooms();
        if (rooms is [])
        {
            Tell(withoutRooms);
        }

        // FindAll makes a new list, so a room that leaves does not disturb the one being walked. A
        // missing backend gives an empty loop.
        foreach (var room in rooms?.FindAll(room => room.IsRecordedGame() == recorded) ?? [])
        {
            // A finished room can be left at once. An open one must be resigned first, and is left
            // only when the answer comes back without an error, through the room which that answer
            // carries.
            if (room.IsFinished())
            {
                Tell($"Leaving room {room.Id}");
                room.LeaveRoom();
                continue;
            }

            Tell($"Resigned from room {room.Id}");
            room.Resign(answer =>
            {
                if (!answer.HasError())
                {
                    answer.Result.LeaveRoom();
                }
            });
        }
    }

    private static void Tell(string what) => Log.Warning("[Debugger]: " + what);
}
