/*
 * Fills the gaps in a refresh answer from the rooms held before, matching them by id. The answer's
 * own rooms are changed in place, and rooms without a held copy stay as sent.
 */
using MorlenConnector;

namespace MorlenMultiplayer;

/// <summary>Puts back into an answer what the service left out because the client has it.</summary>
public static class RoomParticipantMergeHelper
{
    public static MultiplayerRefreshResponse MergeLocallyCachedPlayersIntoResult(
        MultiplayerRefreshResponse cached, MultiplayerRefreshResponse answer)
    {
        // A lookup accepts an id that occurs twice, and gives an empty group for an unknown one.
        var held = cached.GetAllRooms().ToLookup(room => room.id);
        foreach (var room in answer.GetAllRooms())
        {
            if (held[room.id].FirstOrDefault() is { } before)
            {
                MergeRoomParticipants(before, room);
                MultiplayerGameStateUtils.MergeRoomStates(before, room);
            }
        }

        return answer;
    }

    public static void MergeRoomParticipants(MultiplayerRoom cached, MultiplayerRoom refreshed)
    {
        refreshed.participants ??= [];
        refreshed.participantHistory ??= [];
        // The history counts as sent too: with 1, 2 and 3 held, and 2 sent as participant and 3 in
        // the history, only 1 is put back.
        var sent = refreshed.participants.Concat(refreshed.participantHistory).Select(one => one.userId).ToHashSet();
        refreshed.participants.AddRange((cached.participants ?? []).Where(one => !sent.Contains(one.userId)));
    }
}
