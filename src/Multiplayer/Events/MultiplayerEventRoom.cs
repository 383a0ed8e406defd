/*
 * Presents one room of a multiplayer event: reads are worked out from the room held at that
 * moment, and writes go out as commands through the multiplayer client. After a write the object
 * at once takes up the client's current copy of the room, so a predicted change shows before the
 * answer comes. The answer then replaces that copy if the caller asked for this and there was no
 * error. Callbacks receive this same object, not a new one.
 */
using System.Text.Json;
using Base;

namespace MorlenMultiplayer.MultiplayerEvent;

public enum EventStatus
{
    Ongoing = 0,
    Ended = 1,
    Finished = 2,
}

public class MultiplayerEventParticipant<TPlayerState>
{
    public required TPlayerState State { get; set; }

    public required RoomParticipant RoomParticipant { get; set; }
}

/// <summary>
/// A room in which many players each keep a state, as it stood when this object was made. Only its own operations bring
/// it up to date.
/// </summary>
public abstract class MultiplayerEventRoom<TPlayerState, TSelf, TBytePayload>(MultiplayerMethods multiplayerMethods, IRoom room)
    where TPlayerState : notnull
    where TSelf : MultiplayerEventRoom<TPlayerState, TSelf, TBytePayload>
{
    protected IRoom Room { get; private set; } = room;

    private EventDictionaryState Times => Room.Game.GenericState.GetPayload<EventDictionaryState>();

    public string GetRoomId() => Room.Id;

    /// <summary>A state that another player's game has spoilt is left out.</summary>
    public Dictionary<long, TPlayerState> GetAllPlayerStates()
    {
        var states = new Dictionary<long, TPlayerState>();
        foreach (var player in Room.Game.ParticipantStates.GetAllParticipantState().Where(player => !player.State.Empty))
        {
            // The catch sits inside the loop, so a state with bad JSON costs only its own entry.
            // An exception of another kind still ends the whole call.
            try
            {
                states[player.UserId] = BytePayloadUtil.FromJson<TPlayerState>(player.State);
            }
            catch (JsonException error)
            {
                Log.Warning($"The state of {player.UserId} in room {Room.Id} can't be read: {error.Message}");
            }
        }

        return states;
    }

    /// <summary>Those who compete for places.</summary>
    public List<MultiplayerEventParticipant<TPlayerState>> GetAllParticipants()
    {
        var states = GetAllPlayerStates();
        // A player who has left but still has a readable state counts too, since AllParticipants
        // also holds former members. The ContainsKey test comes first, so the lookup by user id
        // below can't miss.
        return Room.AllParticipants
            .FindAll(one => one.HasAccount && states.ContainsKey(one.UserId))
            .ConvertAll(one => new MultiplayerEventParticipant<TPlayerState> { State = states[one.UserId], RoomParticipant = one });
    }

    /// <summary>
    /// The order of the tests matters: a finished room that also has an EndEvent command in its
    /// history is Finished, not Ended. Ended needs at least one such command in a room that isn't
    /// finished yet.
    /// </summary>
    public EventStatus GetStatus() =>
        Room.IsFinished ? EventStatus.Finished
        : Room.Game.CommandInvocationStack.GetAllAvailableInvocations(CommandName.EndEvent).Count > 0 ? EventStatus.Ended
        : EventStatus.Ongoing;

    public TBytePayload GetBytePayload() => BytePayloadUtil.FromJson<TBytePayload>(Room.Game.State);

    public string? GetEventId() => Room.Game.GameMetadata.ClientParameters.Get(RoomParameter.EventId);

    public DateTime GetStartedAtTime() => Utils.ToDateTime(Times.StartedEventAtUtc);

    public DateTime GetEndTime() => Utils.ToDateTime(Times.WillEndEventAtUtc);

    public DateTime GetFinishTime() => Utils.ToDateTime(Times.WillFinishAtUtc);

    public void UpdateMyPlayerState(TPlayerState state, Action<MorlenResult<TSelf>>? callback, bool updateRoomWithResult) =>
        Send(MultiplayerEventCommands.CreatePlayerUpdateCommand(state), callback, updateRoomWithResult);

    public void Leave(Action<MorlenResult<TSelf>>? callback = null)
    {
        // The answer is adopted whenever it has no error; the caller has no say in it as with
        // Send.
        multiplayerMethods.LeaveRoom(new() { RoomId = Room.Id }, answer => Answered(answer, callback, adopt: true));
        AdoptPrediction();
    }

    /// <summary>
    /// A room with an empty id equals nothing, not even itself. The types must match exactly, which
    /// also makes the cast to TSelf hold.
    /// </summary>
    public override bool Equals(object? obj) => Room.Id != "" && obj?.GetType() == GetType() && ((TSelf)obj).Room.Id == Room.Id;

    public override int GetHashCode() => Room.Id.GetHashCode();

    protected void Send(IEngineCommandRequest command, Action<MorlenResult<TSelf>>? callback, bool adopt)
    {
        multiplayerMethods.InvokeEngineCommands(
            new() { RoomId = Room.Id, InvokedCommands = AsyncInvokedCommand.ListOf(command) },
            answer => Answered(answer, callback, adopt));
        AdoptPrediction();
    }

    /// <summary>
    /// When the client no longer finds the room, for example after a predicted leave, the last
    /// known copy stays, so Room doesn't become null here.
    /// </summary>
    private void AdoptPrediction() => Room = multiplayerMethods.FindRoom(Room.Id) ?? Room;

    private void Answered(MorlenResult<IRoom> answer, Action<MorlenResult<TSelf>>? callback, bool adopt)
    {
        // HasError has to be asked before Result, which throws otherwise. Without adopt, Room
        // keeps what AdoptPrediction put there.
        Room = adopt && !answer.HasError() ? answer.Result : Room;
        callback?.Invoke(answer.Select(_ => (TSelf)this));
    }
}
