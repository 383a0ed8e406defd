using MorlenMultiplayer.Matchmaking;

namespace MorlenMultiplayer.MultiplayerEvent;

/// <summary>What the backends of events, leagues and happenings have in common. None of them holds rooms.</summary>
/// <typeparam name="TRoomObject">Is made from the room client and a room.</typeparam>
public abstract class SharedRoomsBackend<TRoomObject>(MultiplayerMethods multiplayerMethods) where TRoomObject : class
{
    protected MultiplayerMethods Client => multiplayerMethods;

    /// <summary>Whatever its game type.</summary>
    public TRoomObject? GetRoom(string? roomId) => Wrap(multiplayerMethods.FindRoom(roomId));

    public TRoomObject CreateRoom(IRoom room) => (TRoomObject)Activator.CreateInstance(typeof(TRoomObject), multiplayerMethods, room)!;

    /// <summary>Fails when an extra parameter would replace one of the others.</summary>
    protected static Dictionary<string, string> Together(Dictionary<string, string> parameters, Dictionary<string, string>? extra) =>
        new(parameters.Concat(extra ?? []));

    protected List<TRoomObject> Rooms(Predicate<IRoom> which) =>
        multiplayerMethods.CurrentRefreshResult.Rooms.FindAll(which).ConvertAll(CreateRoom);

    /// <summary>Hands on the room that the matchmaker chose, or null when it chose none.</summary>
    protected Action<MorlenResult<MatchmakingResult>> WithRoom(Action<MorlenResult<TRoomObject?>>? callback) =>
        answer => callback?.Invoke(answer.Select(result => Wrap(result.Room)));

    private TRoomObject? Wrap(IRoom? room) => room == null ? null : CreateRoom(room);
}
