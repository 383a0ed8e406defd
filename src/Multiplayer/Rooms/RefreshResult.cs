using Base;
using MorlenConnector;

namespace MorlenMultiplayer;

/// <summary>The client's whole picture of rooms and invites. Changes go into a copy.</summary>
public sealed class RefreshResult
{
    public RefreshResult() => Default = true;

    public RefreshResult(RefreshResult other)
    {
        Rooms = [.. other.Rooms];
        ReceivedInvites = [.. other.ReceivedInvites];
        SentInvites = [.. other.SentInvites];
    }

    public RefreshResult(MultiplayerRefreshResponse answer)
    {
        Rooms = [.. Whole(answer.rooms, room => room).Select(room => new RoomFromMorlenConnector(room))];
        ReceivedInvites = [.. Whole(answer.receivedInvites, invite => invite.room).Select(invite => new ReceivedInvite(invite))];
        SentInvites = [.. Whole(answer.sentInvites, invite => invite.room).Select(invite => new SentInvite(invite))];
    }

    public List<IRoom> Rooms { get; } = [];

    public List<ReceivedInvite> ReceivedInvites { get; } = [];

    public List<SentInvite> SentInvites { get; } = [];

    /// <summary>Stands in where nothing is known.</summary>
    public bool Default { get; }

    /// <summary>The rooms, then those of the sent invites, then those of the received ones.</summary>
    internal IEnumerable<IRoom> AllRooms =>
        Rooms.Concat(SentInvites.Select(invite => invite.Room)).Concat(ReceivedInvites.Select(invite => invite.Room));

    private static IEnumerable<T> Whole<T>(List<T>? entries, Func<T, MultiplayerRoom?> roomOf)
    {
        foreach (var entry in entries ?? [])
        {
            if (roomOf(entry)?.gameState == null)
            {
                Log.Warning($"Empty gameState: {entry}");
            }
            else
            {
                yield return entry;
            }
        }
    }
}
